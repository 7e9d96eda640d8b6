import { lazyWithRetry } from '@/core/lazyWithRetry';
import { waitForOutcome } from '@/core/requests/loads';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { quizLayout } from '@/session/routeParts';
import { leaderboardActions } from '../leaderboards/actions';
import { leaderboardFeature } from '../leaderboards/feature';
import { rapidRefreshActions } from './actions';
import { rapidRefreshPlayWatchers } from './playWorkflows';
import { rapidRefreshSelectors } from './selectors';

export const watchers = [rapidRefreshPlayWatchers];

export const routes = [
  route('rapidRefresh', {
    component: lazyWithRetry(() => import('./RapidRefresh'), 'RapidRefresh'),
    stackIndex: 1,
    locked: true,
    needs: [leaderboardFeature],
    splitViewLayout: quizLayout,
    entered: ({ id, session }) => did.didNavigateToRapidRefresh(id, Number(session)),
    *load({ id, session }) {
      const number = Number(session);
      // The line is back, and the ranking doesn't know yet what the learner reads of.
      if (yield* select(rapidRefreshSelectors.getSummaryDialogOpen)) return;
      if (!(yield* select(rapidRefreshSelectors.getRapidRefreshItem(id, number)))) {
        yield* waitForOutcome(rapidRefreshActions.fetchRapidRefreshItem(id, number));
      }
      yield* put(leaderboardActions.fetchRapidRefreshLeaderboards(id));
      yield* put(rapidRefreshActions.didOpenRapidRefresh(id, number));
    },
  }),
] as const;
