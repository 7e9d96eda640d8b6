/*
 * Holds the route of a quiz and the watchers for playing it. On entry, a quiz known from the list
 * is checked against a fresh list, while one opened by its address alone is fetched by itself. If
 * the fresh list has dropped it, the learner is led to the session now due in that course, or
 * home. Otherwise the leaderboard is asked for.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { waitForOutcome } from '@/core/requests/loads';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { playerRegistry } from '@/playback/player/playerRegistry';
import { quizLayout } from '@/session/routeParts';
import { leaderboardActions } from '../leaderboards/actions';
import { leaderboardFeature } from '../leaderboards/feature';
import { rapidRefreshActions } from './actions';
import { rapidRefreshPlayWatchers } from './playWorkflows';
import { rapidRefreshSelectors } from './selectors';

export const watchers = [rapidRefreshPlayWatchers];

/** The session was played elsewhere since it was offered here. */
function* leadOn(courseId: string) {
  // If session 2 was played elsewhere and the list now offers 3, this finds 3. While the app is
  // cut off the selector gives no items, so the way leads home.
  const due = (yield* select(rapidRefreshSelectors.getRapidRefreshItems)).find((item) => item.courseId === courseId);
  if (due) __router.navigate('rapidRefresh', { id: courseId, session: String(due.currentSession) }, true);
  else __router.navigate('home', {}, true);
}

export const routes = [
  route('rapidRefresh', {
    component: lazyWithRetry(() => import('./RapidRefresh'), 'RapidRefresh'),
    stackIndex: 1,
    locked: true,
    needs: [leaderboardFeature],
    splitViewLayout: {
      ...quizLayout,
      main: {
        ...quizLayout.main,
        getTitle: (state, { id, session }) =>
          rapidRefreshSelectors.getRapidRefreshItem(id, Number(session))(state)?.title ??
          __l10n.t('rapid-refresh.title'),
      },
    },
    entered: ({ id, session }) => did.didNavigateToRapidRefresh(id, Number(session)),
    *load({ id, session }) {
      // The address gives a string, but items are compared with === against a number.
      const number = Number(session);
      // The line is back. The learner plays, or the ranking doesn't know yet what they read of.
      if (playerRegistry.hasPlayer(id) || (yield* select(rapidRefreshSelectors.getSummaryDialogOpen))) return;
      const getItem = rapidRefreshSelectors.getRapidRefreshItem(id, number);
      // Remembered before the list is loaded anew, because afterwards a session that has gone
      // can't be told from one that was never listed.
      const wasOffered = yield* select(getItem);
      if (wasOffered) yield* waitForOutcome(rapidRefreshActions.fetchRapidRefreshList());
      // A failed load leaves the items as they were, so an offered quiz survives it and gets past
      // this check.
      if (!(yield* select(getItem))) {
        if (wasOffered) {
          yield* leadOn(id);
          return false;
        }
        yield* waitForOutcome(rapidRefreshActions.fetchRapidRefreshItem(id, number));
      }
      // Put without waiting for its outcome, so a slow ranking doesn't hold up the quiz.
      yield* put(leaderboardActions.fetchRapidRefreshLeaderboards(id));
    },
    loaded: ({ id, session }) => put(rapidRefreshActions.didOpenRapidRefresh(id, Number(session))),
  }),
] as const;
