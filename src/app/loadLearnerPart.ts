import { retryPromise } from '@/core/lazyWithRetry';
import { addRoutes } from '@/core/router/records';
import { setLearnerReducers } from './rootReducer';

type LearnerPart = typeof import('./learnerPart');

let arrive: (part: LearnerPart) => void;

/** Resolves once the part is there, whoever has asked for it. */
export const learnerPart = new Promise<LearnerPart>((resolve) => {
  arrive = resolve;
});

let loading: Promise<void> | undefined;

/** Nobody is let in before this has ended. */
export function loadLearnerPart(): Promise<void> {
  loading ??= retryPromise(() => import('./learnerPart')).then(
    (part) => {
      setLearnerReducers(part.learnerReducers);
      addRoutes(part.learnerRoutes);
      arrive(part);
    },
    (error) => {
      loading = undefined;
      throw error;
    },
  );
  return loading;
}
