/*
 * Supplies the parts of group training that load on demand: the reducer and the route with its
 * screen. Opening the route starts the registration; its load step fetches the course and repeats
 * the registration only after a failure.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { trackingPlan } from '@/core/tracking/trackingPlan';
import { courseActions } from '@/courseware/courses/actions';
import { groupTrainingActions } from './actions';
import { groupTrainingReducer } from './reducer';

export const reducers = { courseware: { groupTraining: groupTrainingReducer } };

export const routes = [
  route('groupTraining', {
    component: lazyWithRetry(() => import('./GroupTraining'), 'GroupTraining'),
    stackIndex: 1,
    viewLayout: { getViewHeadType: () => 'subtle', viewHeadComponents: [] },
    *opened({ courseId, sessionId }) {
      yield* put(groupTrainingActions.registerGroupTrainingSession(sessionId));
      // Sent right after the dispatch, without waiting for the reply, so it says nothing about
      // success.
      trackingPlan.groupTrainingLearnerSelfRegister({ course_id: courseId, session_id: sessionId });
    },
    *load({ courseId, sessionId }) {
      yield* put(courseActions.fetchSyncCourse(courseId, false));
      // A registration that is running or has succeeded holds no error, and isn't posted again.
      const hasFailed = yield* select(({ courseware }) => Boolean(courseware.groupTraining.error));
      if (hasFailed) yield* put(groupTrainingActions.registerGroupTrainingSession(sessionId));
    },
  }),
] as const;
