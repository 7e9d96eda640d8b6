/*
 * Runs the requests and checks around assessments. assessmentWatchers is the way in: it hands the
 * selectors, the routes and the check before sending to the watchers shared by all posts, then
 * adds those for assessments alone. The check asks the back end for the progress again instead of
 * reading it from the store, and its answer is a text that explains the obstacle, or undefined if
 * there is none.
 */
import { describeFailure } from '@/core/requests/errors';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { put, select, takeEvery } from '@/core/store/effects';
import { unsentActions } from '@/session/unsent/unsent';
import { userSelectors } from '@/session/user/selectors';
import { syncCourse } from '../activities/workflows';
import { statusText } from '../posts/detail/status';
import { placeOf } from '../posts/places';
import type { PostContent } from '../posts/records';
import { clearWhenLeft, postWatchers, waitForActivity } from '../posts/workflows';
import { assessmentActions } from './actions';
import { assessmentSelectors } from './selectors';
import { SubmissionStatus } from './state';

type WithProgress = ReturnType<typeof assessmentActions.fetchAssessmentWithProgress>;

function* fetchAssessmentWithProgressWorkflow({ payload }: WithProgress) {
  const { id } = payload;
  const { fetchAssessment, fetchAssessmentProgress } = assessmentActions;
  // Both requests end in a single outcome: without an assessment it is the failure action. The
  // payload goes along, so that the outcome can be matched to its request.
  const assessment = yield* waitForActivity(fetchAssessment(id), fetchAssessmentProgress(id));
  yield* put(
    assessment
      ? assessmentActions.fetchAssessmentWithProgressSuccess(payload, { assessment })
      : assessmentActions.fetchAssessmentWithProgressFailure(payload),
  );
}

/**
 * The learner may have handed in something elsewhere, such as in another tab. There is one submission for each learner, so
 * these words wait until they change it. And an assessor may have passed it meanwhile: sent again, it would lose its grade.
 * Nothing is sent as long as nobody can tell.
 */
function* findClosingStatus(assessmentId: string, words: PostContent, editedId?: string) {
  const outcome = yield* waitForOutcome(assessmentActions.fetchAssessmentProgress(assessmentId));
  if (!hasSucceeded(outcome)) return describeFailure(outcome.payload).message;
  const { postId, status } = outcome.payload;
  // An edit is stopped only by Passed, so work marked Submitted or TryAgain can still be changed.
  // A new submission is stopped once there is a post with any status but NoSubmission.
  const isClosed = editedId ? status === SubmissionStatus.PASSED : postId && status !== SubmissionStatus.NOSUBMISSION;
  if (!isClosed) return undefined;
  // Words meant for a new submission are kept under the place for editing the existing one, as
  // that is where they can still be used.
  if (postId && !editedId) {
    const learnerId = yield* select(userSelectors.getId);
    yield* put(unsentActions.keepUnsent(learnerId, placeOf.edit(postId), words));
  }
  return `${__l10n.t('assessments.post.submission')}: ${__l10n.t(statusText(status))}`;
}

export function* assessmentWatchers() {
  yield* postWatchers(assessmentActions, {
    idName: 'assessmentId',
    selectors: assessmentSelectors,
    // The assignment route calls the assessment id, the submission route assessmentId.
    activityRoute: (id) => ({ routeName: 'assignment', params: { id } }),
    postRoute: (assessmentId, postId) => ({ routeName: 'submission', params: { assessmentId, postId } }),
    findObstacle: findClosingStatus,
  });
  yield* takeEvery(assessmentActions.fetchAssessmentWithProgress, fetchAssessmentWithProgressWorkflow);
  yield* takeEvery(assessmentActions.fetchAssessmentSuccess, syncCourse);
  yield* clearWhenLeft('assignment', assessmentActions.clearAssessmentPosts);
}
