import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { put } from '@/core/store/effects';
import { quizLayout } from '@/session/routeParts';
import { brainBoostActions } from './actions';
import { brainBoostWatchers } from './workflows';

export const watchers = [brainBoostWatchers];

export const routes = [
  route('brainBoost', {
    component: lazyWithRetry(() => import('./Brainboost'), 'Brainboost'),
    stackIndex: 1,
    locked: true,
    splitViewLayout: quizLayout,
    *load() {
      // Results show once: not to who comes back.
      yield* put(brainBoostActions.closeBrainBoostSummary());
      yield* put(brainBoostActions.fetchBrainBoostSession());
    },
  }),
] as const;
