import { put, takeEvery } from '@/core/store/effects';
import { syncCourse } from '../activities/workflows';
import { clearWhenLeft, postWatchers, waitForActivity } from '../posts/workflows';
import { assessmentActions } from './actions';
import { assessmentSelectors } from './selectors';

type WithProgress = ReturnType<typeof assessmentActions.fetchAssessmentWithProgress>;

export function* fetchAssessmentWithProgressWorkflow({ payload }: WithProgress) {
  const { id } = payload;
  const { fetchAssessment, fetchAssessmentProgress } = assessmentActions;
  const assessment = yield* waitForActivity(fetchAssessment(id), fetchAssessmentProgress(id));
  yield* put(
    assessment
      ? assessmentActions.fetchAssessmentWithProgressSuccess(payload, { assessment })
      : assessmentActions.fetchAssessmentWithProgressFailure(payload),
  );
}

export function* assessmentWatchers() {
  yield* postWatchers(assessmentActions, {
    idName: 'assessmentId',
    getPost: assessmentSelectors.getPost,
    activityRoute: (id) => ({ routeName: 'assignment', params: { id } }),
    postRoute: (assessmentId, postId) => ({ routeName: 'submission', params: { assessmentId, postId } }),
  });
  yield* takeEvery(assessmentActions.fetchAssessmentWithProgress, fetchAssessmentWithProgressWorkflow);
  yield* takeEvery(assessmentActions.fetchAssessmentSuccess, syncCourse);
  yield* clearWhenLeft('assignment', assessmentActions.clearAssessmentPosts);
}
