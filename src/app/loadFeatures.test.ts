/*
 * Checks that features loaded in stages end up complete: late ones catch up on missed actions, and
 * routes, reducers and persisted slices match what the features declare. The fake IndexedDB is
 * imported first so that its globals exist before the other modules are evaluated. Loading is done
 * once per feature and kept in module state, so later tests find features already there.
 */
import 'fake-indexeddb/auto';
import { expect, test, vi } from 'vitest';
import { loadWatchers } from '@/core/requests/loads';
import type { RouteName } from '@/core/router/routes';
import { lessonActions } from '@/courseware/lessons/actions';
import { leaderboardActions } from '@/gamification/leaderboards/actions';
import { logoutActions } from '@/session/logout/actions';
import { configureStore } from './configureStore';
import { features } from './features';
import { featureWatchers, loadEarlyFeatures, loadLateFeatures } from './loadFeatures';
import { persistConfig } from './persistedState';
import { routeRecords } from './routes/records';
import { watchForEachLearner } from './watchLists';

test('a late feature catches up with what this learner has done, not the one before', async () => {
  const { store, runSaga } = await configureStore();
  await loadEarlyFeatures();
  const tasks = [runSaga(loadWatchers), runSaga(watchForEachLearner, featureWatchers)];
  store.dispatch(leaderboardActions.fetchLeaderboard('of Ada'));
  // Logging out empties the list of missed actions. Had Ada's fetch stayed in it, its replay would
  // leave `loading` true below; only the two actions after this line reach the late feature.
  store.dispatch(logoutActions.userDidLogout());
  store.dispatch(leaderboardActions.fetchRapidRefreshLeaderboardsSuccess({ courseId: '5' }, []));
  store.dispatch(lessonActions.finishedPellumLesson('40'));
  expect(store.getState().leaderboards.rapidRefresh).toEqual({});

  await loadLateFeatures();
  expect(store.getState().leaderboards).toMatchObject({ rapidRefresh: { 5: [] }, loading: false });
  // The workflow of the late feature has run too: it asks for achievements, which fails without a credential.
  await vi.waitFor(() => expect(store.getState().customAchievements).toHaveProperty('error'));
  // The reducer is in place by now, so this action takes effect directly and without a replay.
  store.dispatch(leaderboardActions.fetchLeaderboard('of Ben'));
  expect(store.getState().leaderboards.loading).toBe(true);
  for (const task of tasks) task.cancel();
});

test('every address leads somewhere', async () => {
  await loadLateFeatures();
  const names = Object.keys(routeRecords) as RouteName[];
  // Keeps the next check from passing merely because there are no records to filter.
  expect(names).toContain('leaderboards');
  expect(names.filter((name) => routeRecords[name].isComing)).toEqual([]);
});

test('every slice has its reducer', async () => {
  const codes = await Promise.all(features.flatMap(({ early, late }) => [early?.(), late?.()]));
  const reducers = codes.flatMap((code) => Object.entries<object>(code?.reducers ?? {}));
  // A reducer given as a function covers its whole slice, while an object of reducers covers only
  // the parts it names: one with just `lessons` would leave `courses` reported as missing.
  const isReduced = (slice: string, part: string) =>
    reducers.some(
      ([name, reducer]) => name === slice && (typeof reducer === 'function' || Object.hasOwn(reducer, part)),
    );
  const slices = features.flatMap((feature) => Object.entries<object>(feature.slices ?? {}));
  const parts = slices.flatMap(([name, slice]) => Object.keys(slice).map((part) => [name, part] as const));
  expect(parts.filter(([slice, part]) => !isReduced(slice, part))).toEqual([]);
});

test('what survives a restart is kept from the start', async () => {
  const { whitelist } = persistConfig({});
  const codes = await Promise.all(features.map(({ late }) => late?.()));
  const lateSlices = codes.flatMap((code) => Object.keys(code?.reducers ?? {}));
  // Makes sure that late reducers were really found, as an empty list would pass the check below.
  expect(lateSlices).toContain('leaderboards');
  expect(lateSlices.filter((name) => whitelist.includes(name))).toEqual([]);
});
