import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { isFirstInVisit } from '@/core/router/visits';
import { put, select } from '@/core/store/effects';
import { afterSummary } from '@/playback/lessonRoad/afterSummary';
import { titled, to, toProfile, withNewNavbar } from '@/session/routeParts';
import { leaderboardActions } from './actions';
import { leaderboardReducer } from './reducer';
import { leaderboardSelectors } from './selectors';
import { leaderboardWatchers } from './workflows';

afterSummary.hasRanking = leaderboardSelectors.hasRanking;

export const reducers = { leaderboards: leaderboardReducer };

export const watchers = [leaderboardWatchers];

export const routes = [
  route('leaderboards', {
    component: lazyWithRetry(() => import('./Leaderboards'), 'Leaderboards'),
    stackIndex: withNewNavbar(1, 0),
    viewLayout: titled('menu.item.leaderboards.title'),
    *load() {
      const { leaderboardListLength, error } = yield* select(({ leaderboards }) => leaderboards);
      if (isFirstInVisit('load') || !leaderboardListLength || error) yield* put(leaderboardActions.fetchLeaderboards());
    },
    parent: toProfile,
  }),
  route('leaderboard', {
    component: lazyWithRetry(() => import('./LeaderboardScreen'), 'LeaderboardScreen'),
    stackIndex: withNewNavbar(2, 1),
    viewLayout: { getTitle: leaderboardSelectors.getTitle },
    *load({ id }) {
      const { selectedLeaderboard, error } = yield* select(({ leaderboards }) => leaderboards);
      if (isFirstInVisit('load') || !selectedLeaderboard || error) yield* put(leaderboardActions.fetchLeaderboard(id));
    },
    parent: to('leaderboards'),
  }),
] as const;
