/*
 * Answers what screens ask about comments by joining the slice with the lesson, the user's
 * settings and the connection. The summary decides whether a lesson shows its comments at all,
 * while the slides with comments come from a separate list. Either may be there without the other.
 */
import { weakMapMemoize } from 'reselect';
import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { Lesson } from '@/courseware/lessons/state';
import { lessonMediaUrl } from '@/courseware/offlineFiles';
import { userSelectors } from '@/session/user/selectors';
import type { SlideComments } from './state';

/** What the lesson's page says of its comments. */
export type SocialLearningSummary = { display: boolean; activeCommentsCount: number; hasUnreadComments: boolean };

const NO_SUMMARY: SocialLearningSummary = { display: false, activeCommentsCount: 0, hasUnreadComments: false };
/**
 * One shared array, so that the memoized selector gets the same argument and returns the same
 * result while nothing is loaded. A new `[]` at each call would defeat that.
 */
const NO_SLIDES: SlideComments[] = [];

/** What is said of slides that the lesson no longer has can't be shown. */
const stillThere = weakMapMemoize((comments: SlideComments[], lesson?: Lesson) =>
  comments.flatMap((said) => {
    // Without a loaded lesson no slide is found, so the list is empty until it arrives.
    const slide = lesson?.configuration.slides.find(({ id }) => id === said.id);
    return slide ? [{ slide, ...said }] : [];
  }),
);

const isSocialLearningEnabled = ({ user }: RootState) => userSelectors.hasSocialLearningEnabled(user);
const getSocialLearningForLesson = ({ social_learning }: RootState, lessonId: string) =>
  recordOf(social_learning.lessons, lessonId);

export const socialLearningSelectors = {
  isSocialLearningEnabled,
  getSocialLearningForLesson,
  // Returns a new object whenever there is a summary, so subscribers need a shallow comparison.
  getSocialLearningForLessonView(state: RootState, lessonId = ''): SocialLearningSummary {
    const summary = getSocialLearningForLesson(state, lessonId);
    if (!summary) return NO_SUMMARY;
    const isOn = configSelectors.isOnline(state) && isSocialLearningEnabled(state);
    // Offline, a lesson with 3 comments still has a count of 3, but `display` is false.
    return { ...summary, display: isOn && summary.activeCommentsCount > 0 };
  },
  /** The back end has still to say whether there are comments on a lesson. */
  isSummaryComing:
    (lessonId: string) =>
    (state: RootState): boolean =>
      configSelectors.isOnline(state) && isSocialLearningEnabled(state) && !getSocialLearningForLesson(state, lessonId),
  /** The slides of a lesson that have comments. */
  getCommentedSlides: (lessonId: string) => (state: RootState) =>
    stillThere(
      recordOf(state.social_learning.commentsByLesson, lessonId) ?? NO_SLIDES,
      lessonSelectors.getLesson(lessonId, state),
    ),
  // Tells "not loaded" from "no comments": an empty list gives true.
  hasCommentsOfLesson:
    (lessonId: string) =>
    ({ social_learning }: RootState) =>
      recordOf(social_learning.commentsByLesson, lessonId) !== undefined,
  isLoadingSlideComments:
    (slideId: string) =>
    ({ social_learning }: RootState) =>
      recordOf(social_learning.isLoadingSlideComments, slideId),

  // A lesson that isn't loaded, or has no background, is looked up with an empty path instead of
  // throwing.
  getBackground(state: RootState, lessonId: string) {
    const lesson = lessonSelectors.getLesson(lessonId, state);
    return lessonMediaUrl(lesson?.configuration.styleConfiguration.background ?? '');
  },
};
