/*
 * Runs the navigation watchers against a learner's store and checks which events one visit sends.
 * Names passed to the tracking plan and messages posted to the parent window land in one shared
 * list, so the order between the two channels is tested too. Each case dispatches the same
 * navigation three times, yet its events must appear once.
 */
import { expect, test, vi } from 'vitest';
import { navigationActions } from '@/core/router/actions';
import type { RouteMatch, RouteName } from '@/core/router/routes';
import { trackingPlan } from '@/core/tracking/tracking';
import { startLearner, stayAt } from '../testing';
import { navigationWatchers } from './workflows';

// There is no player in a unit test.
vi.mock('@/playback/player/loadPlayerAhead', () => ({ loadPlayerAhead: () => undefined }));

const told: string[] = [];

const nothing = () => undefined;
// Awaited at the top, so that the plan is loaded before the first case runs. Only `track` records;
// the other calls leave no trace in the list.
await trackingPlan.load(async () => ({
  ...{ identify: nothing, group: nothing, page: nothing, reset: nothing, flush: async () => nothing() },
  track: ({ name }) => told.push(name),
}));

function lookAt(routeName: RouteName, params: object) {
  const match = { routeName, params: { ...params, query: {} } } as RouteMatch;
  const getMain = () => match;
  const getHistory = () => ({ isReturn: false }) as ReturnType<typeof __router.getHistory>;
  stayAt(routeName, { getMain, getOpened: getMain, getHistory, findOwner: nothing });
  return match;
}

/** Nothing has happened for a while. */
async function untilQuiet(events: unknown[]) {
  // Starting from -1 forces at least one wait. With 5 actions that become 7 during the first 30 ms
  // it waits again, and ends once 7 stays 7. A longer pause in a workflow counts as quiet too.
  for (let before = -1; before !== events.length; ) {
    before = events.length;
    await new Promise((resolve) => setTimeout(resolve, 30));
  }
}

test.each<[RouteName, object, string[]]>([
  ['home', {}, ['homeScreenRendered']],
  ['course', { id: 'service' }, ['courseScreenRendered', 'open-course']],
  ['course', { id: 'leading' }, ['courseScreenRendered', 'tap-locked-course']],
  ['playlist', { id: 'first-month' }, ['Playlist Opened By Learner']],
  ['lesson', { id: 'greeting' }, ['startLessonRendered']],
  ['discussion', { id: 'what-helped' }, ['open-lesson', 'tap-locked-lesson']],
  ['assignment', { id: 'say-it-back' }, ['open-lesson']],
  ['achievements', {}, ['Achievements Viewed']],
  ['groupTraining', { courseId: 'service', sessionId: 'tuesday' }, ['Group Training Learner Self Register']],
])('%s %j is opened once, however often the line comes back', async (routeName, params, events) => {
  told.length = 0;
  vi.spyOn(window.parent, 'postMessage').mockImplementation((text) => {
    told.push(String(text).replace('KestovaEvents-', ''));
  });
  const { routeName: route, params: given } = lookAt(routeName, params);
  const { dispatch, actions } = startLearner('ada@example.com', {}, [navigationWatchers]);
  // The store stays the same, so from the second round on `visitTo` finds the same visit, whose
  // `isOpened` and `hasLoaded` hold the events back.
  for (let loads = 0; loads < 3; loads++) {
    dispatch(navigationActions.didNavigateRoute(route, given));
    await untilQuiet(actions);
  }
  expect(told).toEqual(events);
});
