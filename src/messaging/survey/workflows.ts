/*
 * Decides when a learner is asked something. A synced user or an explicit action starts the
 * fetching of questions, and a finished lesson leads to the rating dialog, to the survey or to
 * nothing, but not to both dialogs in one run. Answers on their way to the back end are also
 * handed over as form values, so that they can be shown again after a failure.
 */
import { carryOut } from '@/core/requests/loads';
import { whileShown } from '@/core/router/leaving';
import { call, put, select, takeEvery, takeLatest, waitForAction } from '@/core/store/effects';
import { courseActions } from '@/courseware/courses/actions';
import { getCourse } from '@/courseware/courses/records';
import { lessonActions } from '@/courseware/lessons/actions';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { ratingDialogActions } from '@/courseware/ratings/actions';
import { keepUntilTaken } from '@/session/unsent/keepUntilTaken';
import { userActions } from '@/session/user/actions';
import { userSelectors } from '@/session/user/selectors';
import { learnerDemographicActions } from './actions';
import { answersTo } from './surveyForm';

/** Only learners on their own are asked, and what is known of their questions comes first. */
function* fetchUnansweredQuestionsSaga() {
  // A successful fetch replaces the whole list, so one is started only when the list is empty.
  const { user, learnerDemographic } = yield* select();
  if (!userSelectors.isIndividualLearner(user) || learnerDemographic.questions.length) return;
  yield* call(carryOut, learnerDemographicActions.fetchUnansweredQuestions());
}

/** After a lesson, learners on their own are asked once what they think of its course, and now and then about themselves. */
function* promptAfterLesson(lessonId: string) {
  // Waits until the ranking of the course has been closed.
  if ((yield* select()).courseware.lessons.leaderboardSummaryDialogIsOpen) {
    yield* waitForAction(lessonActions.setLeaderboardSummaryDialogIsOpen, { open: false });
  }
  // Read afresh, because the state may have changed during the wait above.
  const state = yield* select();
  const lesson = lessonSelectors.getLesson(lessonId, state);
  if (!lesson || !userSelectors.isIndividualLearner(state.user)) return;
  const { numberOfLessonsClosed, questions, ratingsAskedFor = [] } = state.learnerDemographic;
  const course = getCourse(lesson.courseId, state);
  // Either record is enough: the course's own flag can be missing after a restart, while
  // ratingsAskedFor comes back with the saved slice.
  const wasAsked = course?.hasBeenPromptRating || ratingsAskedFor.includes(lesson.courseId);
  if (course && lesson.isRateable && !course.userRating && !wasAsked) {
    yield* put(ratingDialogActions.openRatingDialog(course));
    // Noted when the dialog opens and not when a rating is given, so a learner who gives none is
    // not asked again. The return then keeps the survey from opening as well.
    yield* put(courseActions.hasBeenPromptRating(course.id));
    return;
  }
  // With a frequency of 3 the turn comes after 3, 6 and 9 lessons. Zero lessons need a check of
  // their own, since 0 % 3 is 0 too. A frequency of 0 gives NaN, so the turn does not come at all.
  const isTurn = numberOfLessonsClosed > 0 && numberOfLessonsClosed % state.user.demographicQuestionFrequency === 0;
  if (isTurn && questions.length) yield* put(learnerDemographicActions.open());
}

function* promptAfterLessonSaga({ payload }: ReturnType<typeof lessonActions.finishedPellumLesson>) {
  if (!payload.hasLeft) yield* whileShown(promptAfterLesson(payload.lessonId));
}

export function* learnerDemographicWatchers() {
  // Turns the answers into the values that buildSurveyFormState reads: a plain option "a" becomes
  // a: true, and one with a text keeps that text under its id.
  yield* keepUntilTaken(learnerDemographicActions.saveAnswer, ({ questionId, demographicAnswers }) => [
    answersTo(questionId),
    Object.fromEntries(demographicAnswers.map(({ id, freetext = true }) => [id, freetext])),
  ]);
  // A newer trigger cancels a run that is still going, so two of them do not fetch side by side.
  yield* takeLatest(
    [learnerDemographicActions.fetchUnansweredQuestions, userActions.syncUserSuccess],
    fetchUnansweredQuestionsSaga,
  );
  yield* takeEvery(lessonActions.finishedPellumLesson, promptAfterLessonSaga);
}
