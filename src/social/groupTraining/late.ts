import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { isFirstInVisit } from '@/core/router/visits';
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
    *load({ courseId, sessionId }) {
      yield* put(courseActions.fetchSyncCourse(courseId, false));
      const { registered, sessionId: latest } = yield* select(({ courseware }) => courseware.groupTraining);
      // The line is back. Who is registered stays so.
      if (!isFirstInVisit('register') && registered && latest === sessionId) return;
      yield* put(groupTrainingActions.registerGroupTrainingSession(sessionId));
      trackingPlan.groupTrainingLearnerSelfRegister({ course_id: courseId, session_id: sessionId });
    },
  }),
] as const;
