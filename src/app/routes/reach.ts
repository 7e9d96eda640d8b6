import { configActions } from '@/core/config/actions';
import { onlyScreen } from '@/core/router/onlyScreen';
import { isSameItem, type RouteMatch, type RouteQuery } from '@/core/router/routes';
import type { AppStore } from '@/core/store/createAppStore';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';
import { isSignedIn } from './guards';
import { routeLayoutSelectors } from './layoutSelectors';
import { routeRecords } from './records';

const switchesOf = ({ restrictToCourseScreen, restrictToLessonScreen }: RouteQuery = {}) => ({
  restrictToCourseScreen,
  restrictToLessonScreen,
});

/** The screen for which alone the app was opened. It ends with the session. */
export function findOnlyScreen(state: RootState): RouteMatch | undefined {
  const address = isSignedIn(state) ? onlyScreen.getAddress(userSelectors.getId(state)) : undefined;
  return address ? __router.findMatch(address) : undefined;
}

/** What stands in the menus: without them nothing leads on from there. */
const isInMenus = ({ routeName }: RouteMatch, state: RootState) =>
  !routeRecords[routeName].locked && routeLayoutSelectors.getStackIndex(routeName)(state) === 0;

/**
 * Where the way to a route ends: in an app that was opened for one screen, whatever lies beyond leads back to that
 * screen, and its address keeps the switch.
 */
export function findWithinReach(match: RouteMatch, state: RootState): RouteMatch {
  const only = findOnlyScreen(state);
  const ownSwitches = Object.values(switchesOf(match.params.query)).filter(Boolean);
  // Home says why the learner has no access.
  if (!only || ownSwitches.length || !userSelectors.hasAccess(state)) return match;
  const switches = switchesOf(only.params.query);
  if (isSameItem(match, only))
    return { ...match, params: { ...match.params, query: { ...match.params.query, ...switches } } } as RouteMatch;
  const isBeyond =
    isInMenus(match, state) || (match.routeName === 'course' && switches.restrictToLessonScreen === 'true');
  return isBeyond ? only : match;
}

/** Some of what belongs to a course has no address that says so. */
function belongsTo(only: RouteMatch, match: RouteMatch, state: RootState): boolean {
  const levelOf = ({ routeName }: RouteMatch) => routeLayoutSelectors.getStackIndex(routeName)(state);
  const idOf = ({ params }: RouteMatch) => (params as { id?: string }).id;
  return levelOf(match) > levelOf(only) && (only.routeName === 'course' || idOf(match) === idOf(only));
}

/** An address beyond the one screen, once entered, opens the whole app. A reload and the way back ask for nothing new. */
export function endBeyondReach(match: RouteMatch, { getState, dispatch }: AppStore): void {
  const state = getState();
  const only = findOnlyScreen(state);
  if (!only || isSameItem(match, only) || belongsTo(only, match, state)) return;
  onlyScreen.forget();
  dispatch(configActions.setRestrictToCourseScreen(false));
  dispatch(configActions.setRestrictToLessonScreen(false));
}
