import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { put, select, takeEvery } from '@/core/store/effects';
import { unsentActions } from '@/session/unsent/unsent';
import { userSelectors } from '@/session/user/selectors';
import { syncCourse } from '../activities/workflows';
import { statusText } from '../posts/detail/status';
import { placeOf } from '../posts/places';
import type { PostMedia } from '../posts/records';
import { clearWhenLeft, postWatchers, waitForActivity } from '../posts/workflows';
import { assessmentActions } from './actions';
import { assessmentSelectors } from './selectors';
import { SubmissionStatus } from './state';

type WithProgress = ReturnType<typeof assessmentActions.fetchAssessmentWithProgress>;

function* fetchAssessmentWithProgressWorkflow({ payload }: WithProgress) {
  const { id } = payload;
  const { fetchAssessment, fetchAssessmentProgress } = assessmentActions;
  const assessment = yield* waitForActivity(fetchAssessment(id), fetchAssessmentProgress(id));
  yield* put(
    assessment
      ? assessmentActions.fetchAssessmentWithProgressSuccess(payload, { assessment })
      : assessmentActions.fetchAssessmentWithProgressFailure(payload),
  );
}

/**
 * The learner may have handed in something elsewhere, such as in another tab. There is one submission for each learner, so
 * these words wait until they change it.
 */
function* findSubmission(assessmentId: string, content: string, media: PostMedia[]) {
  const outcome = yield* waitForOutcome(assessmentActions.fetchAssessmentProgress(assessmentId));
  if (!hasSucceeded(outcome)) return undefined;
  const { postId, status } = outcome.payload;
  if (!postId || status === SubmissionStatus.NOSUBMISSION) return undefined;
  const learnerId = yield* select(userSelectors.getId);
  yield* put(unsentActions.keepUnsent(learnerId, placeOf.edit(postId), { content, media }));
  return `${__l10n.t('assessments.post.submission')}: ${__l10n.t(statusText(status))}`;
}

export function* assessmentWatchers() {
  yield* postWatchers(assessmentActions, {
    idName: 'assessmentId',
    selectors: assessmentSelectors,
    activityRoute: (id) => ({ routeName: 'assignment', params: { id } }),
    postRoute: (assessmentId, postId) => ({ routeName: 'submission', params: { assessmentId, postId } }),
    findObstacle: findSubmission,
  });
  yield* takeEvery(assessmentActions.fetchAssessmentWithProgress, fetchAssessmentWithProgressWorkflow);
  yield* takeEvery(assessmentActions.fetchAssessmentSuccess, syncCourse);
  yield* clearWhenLeft('assignment', assessmentActions.clearAssessmentPosts);
}
