/*
 * Sets up the quiz's route, whose screen is imported on demand, and passes on its watchers.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { quizLayout } from '@/session/routeParts';
import { brainBoostActions } from './actions';
import { brainBoostSelectors } from './selectors';
import { brainBoostWatchers } from './workflows';

export const watchers = [brainBoostWatchers];

export const routes = [
  route('brainBoost', {
    component: lazyWithRetry(() => import('./Brainboost'), 'Brainboost'),
    stackIndex: 1,
    locked: true,
    splitViewLayout: { ...quizLayout, main: { ...quizLayout.main, getTitle: () => __l10n.t('brain-boost.title') } },
    // A new session would replace slideCount and availableFrom, from which the open summary's
    // sessionAvailable is derived, so nothing is fetched while it is open.
    *load() {
      // The line is back, and the learner reads on.
      if (yield* select(brainBoostSelectors.getIsBrainBoostSummaryOpen)) return;
      yield* put(brainBoostActions.fetchBrainBoostSession());
    },
    renew: () => put(brainBoostActions.fetchBrainBoostSession()),
  }),
] as const;
