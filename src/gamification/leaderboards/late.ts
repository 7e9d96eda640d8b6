/*
 * Holds what the feature needs only once it is in use: reducer, watchers and the two routes, whose
 * screens are imported later still. Both routes follow one pattern: opened dispatches the load,
 * and load repeats it only after a failure.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { afterSummary } from '@/playback/lessonRoad/afterSummary';
import { titled, to, toProfile, withNewNavbar } from '@/session/routeParts';
import { leaderboardActions } from './actions';
import { leaderboardReducer } from './reducer';
import { leaderboardSelectors } from './selectors';
import { leaderboardWatchers } from './workflows';

// Runs as soon as this module is imported. The playback code gets the selector this way without
// importing the leaderboards itself.
afterSummary.hasRanking = leaderboardSelectors.hasRanking;

export const reducers = { leaderboards: leaderboardReducer };

export const watchers = [leaderboardWatchers];

/** What the learner reads stays: loading it anew would take it away for a moment. */
const hasFailed = ({ leaderboards }: RootState) => Boolean(leaderboards.error);

export const routes = [
  route('leaderboards', {
    component: lazyWithRetry(() => import('./Leaderboards'), 'Leaderboards'),
    stackIndex: withNewNavbar(1, 0),
    viewLayout: titled('menu.item.leaderboards.title'),
    opened: () => put(leaderboardActions.fetchLeaderboards()),
    *load() {
      if (yield* select(hasFailed)) yield* put(leaderboardActions.fetchLeaderboards());
    },
    parent: toProfile,
  }),
  route('leaderboard', {
    component: lazyWithRetry(() => import('./LeaderboardScreen'), 'LeaderboardScreen'),
    stackIndex: withNewNavbar(2, 1),
    viewLayout: { getTitle: leaderboardSelectors.getTitle },
    opened: ({ id }) => put(leaderboardActions.fetchLeaderboard(id)),
    // hasFailed reads one error for the whole slice, so a failure that the list of rankings left
    // there makes this ranking load again too.
    *load({ id }) {
      if (yield* select(hasFailed)) yield* put(leaderboardActions.fetchLeaderboard(id));
    },
    parent: to('leaderboards'),
  }),
] as const;
