import { HostedWebviewUtils } from '@/core/hostingPage';
import { AppRouter } from '@/core/router/AppRouter';
import type { AppStore } from '@/core/store/createAppStore';
import { appTracker } from '@/core/tracking/tracking';
import { userSelectors } from '@/session/user/selectors';
import { routeDefinitions } from './definitions';
import { getFallbackRoute } from './guards';
import { findParentRoute } from './parents';

const basename = import.meta.env.BASE_URL.replace(/\/$/, '');

export const createRouter = (store: AppStore) =>
  new AppRouter(store, basename, {
    layouts: routeDefinitions,
    findParentRoute,
    getFallbackRoute,
    trackView: appTracker.trackView,
    onLocationChange: (path) =>
      HostedWebviewUtils.triggerLocationChange(
        path,
        userSelectors.hasPostMessageWindowLocationEnabled(store.getState()),
      ),
  });
