import type { RouteName } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';

/** Open to anyone. */
export const PUBLIC_ROUTES: readonly RouteName[] = [
  'register',
  'forgotPassword',
  'resetPassword',
  'login',
  'ssoLogin',
  'ssoLoginFailure',
  'signup',
  'magicLink',
];

/** Open to learners whose organisation has closed the rest. */
const ACCESS_FREE_ROUTES: readonly RouteName[] = ['home', 'profile', 'login', 'userNotVerified'];

const isSignedIn = (state: RootState) => Boolean(userSelectors.getToken(state));

/** Each says whether the learner may enter the route. */
export const routeGuards = {
  checkRouteVerification: (state: RootState, routeName: RouteName) =>
    routeName === 'userNotVerified' || !isSignedIn(state) || !userSelectors.isUserUnverified(state.user),
  checkRouteAccess: (state: RootState, routeName: RouteName) =>
    ACCESS_FREE_ROUTES.includes(routeName) || !isSignedIn(state) || userSelectors.hasAccess(state),
  checkRouteLogin: (state: RootState, routeName: RouteName) => PUBLIC_ROUTES.includes(routeName) || isSignedIn(state),
};

/** Where an address leads that the app does not know. */
export const getFallbackRoute = (state: RootState) => (isSignedIn(state) ? 'home' : 'login');
