/*
 * Answers the actions of social learning with requests to its API, as sagas that the watchers at
 * the end start. A closed lesson that was played and a slide noted as read do not load anything
 * themselves: both ask for the lesson's summary by an action, so one saga does all the loading.
 * Likes go their own way and are taken back if need be.
 */
import { call, put, select, takeEvery, takeLatest } from '@/core/store/effects';
import { lessonActions } from '@/courseware/lessons/actions';
import { socialLearningActions } from './actions';
import { keepLike } from './keepLike';
import { socialLearningSelectors } from './selectors';
import { socialLearningApi } from './socialLearningApi';
import './PellumSocialLearningBridge';

type SummaryRequest = ReturnType<typeof socialLearningActions.fetchSocialLearningSummary>;

function* fetchSummaryWorkflow({ payload }: SummaryRequest) {
  const { lessonId } = payload;
  const isOn = yield* select(socialLearningSelectors.isSocialLearningEnabled);
  // Ends without a success or a failure action, so nothing in the store tells that a summary was
  // asked for in vain.
  if (!isOn || !lessonId) return;
  // Both requests run at once, and if either fails, the summary fails as a whole.
  const ask = () =>
    Promise.all([socialLearningApi.checkIfNewComments(lessonId), socialLearningApi.getCommentCountForLesson(lessonId)]);
  try {
    const [{ hasUnreadComments }, { activeCommentsCount }] = yield* call(ask);
    const summary = { hasUnreadComments, activeCommentsCount };
    yield* put(socialLearningActions.fetchSocialLearningSummarySuccess(payload, summary));
  } catch (error) {
    console.error('Social Learning Error', error);
    yield* put(socialLearningActions.fetchSocialLearningSummaryFailure(payload));
  }
}

/** While the lesson was open, the learner may have read or written comments. */
function* updateSummary({ payload }: ReturnType<typeof lessonActions.closeLesson>) {
  if (payload.wasPlayed) yield* put(socialLearningActions.fetchSocialLearningSummary(payload.lessonId));
}

/** The lesson's page calls comments new until all were read. */
function* noteAsRead({ payload: { lessonId, slideId } }: ReturnType<typeof socialLearningActions.readSlideComments>) {
  // A failed request becomes false and not an exception: the saga then ends quietly and the
  // summary stays as it is.
  const note = () =>
    socialLearningApi.postProgress(lessonId, slideId).then(
      () => true,
      () => false,
    );
  if (yield* call(note)) yield* put(socialLearningActions.fetchSocialLearningSummary(lessonId));
}

type LikeRequest = ReturnType<
  typeof socialLearningActions.likeSocialLearningComment | typeof socialLearningActions.dislikeSocialLearningComment
>;

function* likeWorkflow({ type, payload }: LikeRequest) {
  const stored = yield* call(keepLike, payload, type === socialLearningActions.likeSocialLearningComment.type);
  // The check is for undefined alone, so a stored false or 0 would be handed to takeBackLike as
  // well.
  if (stored !== undefined) yield* put(socialLearningActions.takeBackLike(payload, stored));
}

export function* socialLearningWatchers() {
  const { likeSocialLearningComment, dislikeSocialLearningComment } = socialLearningActions;
  yield* takeEvery([likeSocialLearningComment, dislikeSocialLearningComment], likeWorkflow);
  yield* takeEvery(socialLearningActions.readSlideComments, noteAsRead);
  // A newer request cancels the one under way, even one for another lesson, and the cancelled one
  // reports neither success nor failure.
  yield* takeLatest(socialLearningActions.fetchSocialLearningSummary, fetchSummaryWorkflow);
  yield* takeLatest(lessonActions.closeLesson, updateSummary);
}
