import type { RouteName } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';
import { routeRecords } from './records';

export const isSignedIn = (state: RootState) => Boolean(userSelectors.getToken(state));

/** Each says whether the learner may enter the route. */
export const routeGuards = {
  isSignedIn,
  checkRouteVerification: (state: RootState, routeName: RouteName) =>
    routeName === 'userNotVerified' || !isSignedIn(state) || !userSelectors.isUserUnverified(state.user),
  checkRouteAccess: (state: RootState, routeName: RouteName) =>
    Boolean(routeRecords[routeName].isAlwaysOpen) || !isSignedIn(state) || userSelectors.hasAccess(state),
  checkRouteLogin: (state: RootState, routeName: RouteName) =>
    Boolean(routeRecords[routeName].isPublic) || isSignedIn(state),
};

/** Where an address leads that the app does not know. */
export const getFallbackRoute = (state: RootState) => (isSignedIn(state) ? 'home' : 'login');
