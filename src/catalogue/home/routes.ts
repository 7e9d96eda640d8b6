import { HostedWebviewUtils } from '@/core/hostingPage';
import type { ViewHeadType } from '@/core/layout/contexts';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';
import { titled } from '@/session/routeParts';
import { userSelectors } from '@/session/user/selectors';

export const onPhonesOnly: ViewHeadType = { mobile: 'fixed', desktop: 'none' };

export const homeRoutes = [
  route('home', {
    component: Upcoming,
    stackIndex: 0,
    viewLayout: {
      ...titled('home.courseware'),
      getViewHeadType: (state) => (userSelectors.getProvisioningType(state) === 'external' ? 'none' : onPhonesOnly),
    },
    isAlwaysOpen: true,
    entered: () => did.didNavigateToHome(),
    load: () => HostedWebviewUtils.triggerEvent('homeScreenRendered'),
  }),
  route('homeSection', { component: Upcoming, stackIndex: 1, viewLayout: {} }),
] as const;
