/*
 * Builds the app's router by handing the general AppRouter what is particular to this app: the
 * route records, the rules for where a route leads, and the tracking.
 */
import { HostedWebviewUtils } from '@/core/hostingPage';
import { AppRouter } from '@/core/router/AppRouter';
import type { AppStore } from '@/core/store/createAppStore';
import { appTracker } from '@/core/tracking/tracking';
import { userSelectors } from '@/session/user/selectors';
import { getFallbackRoute } from './guards';
import { findParentRoute } from './parents';
import { endBeyondReach, findWithinReach } from './reach';
import { routeRecords } from './records';

/**
 * Drops one closing slash: '/learn/' becomes '/learn', and '/' becomes ''.
 */
const basename = import.meta.env.BASE_URL.replace(/\/$/, '');

export const createRouter = (store: AppStore) =>
  new AppRouter(store, basename, {
    layouts: routeRecords,
    findParentRoute(match, state) {
      const parent = findParentRoute(match, state);
      // The parent is narrowed as well, so that the way back also ends at the one screen the app
      // was opened for.
      return parent && findWithinReach(parent, state);
    },
    findWithinReach,
    onEntered: (match) => endBeyondReach(match, store),
    getFallbackRoute,
    trackView: appTracker.trackView,
    onLocationChange: (path) =>
      HostedWebviewUtils.triggerLocationChange(
        path,
        userSelectors.hasPostMessageWindowLocationEnabled(store.getState()),
      ),
  });
