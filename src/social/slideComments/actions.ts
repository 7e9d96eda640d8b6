/*
 * Defines the actions for reading and liking comments outside the player. The loads turn replies
 * into the payloads that the store receives, and both comment loads pass through
 * `toPlayerComments`, so the store gets comments in one shape. Likes, dislikes and reads are plain
 * actions that carry only ids.
 */
import { endpoints } from '@/core/requests/endpoints';
import { inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import { toPlayerComments } from './playerComments';
import type { CommentIds } from './socialLearningApi';
import type { SlideComments } from './state';
import { SOCIAL_LEARNING_PAGE_SIZE } from './state';

/**
 * All three are strings, so the compiler won't notice a swap: callers must keep to lesson, slide,
 * comment.
 */
const ofComment = (lessonId: string, slideId: string, commentId: string): CommentIds => ({
  lessonId,
  slideId,
  commentId,
});

/**
 * Each load repeats what it was asked for in its result, which tells the reducers where a reply
 * belongs even if several are under way. Fields that a reply may lack get a neutral value: missing
 * `slides` become an empty list, a missing `totalCount` becomes 0. The page size sent here is the
 * constant that `CommentPanel` also uses to work out whether more follows, so both must change
 * together.
 */
export const socialLearningActions = {
  ...load(
    'fetchSocialLearningSummary',
    'FETCH_SOCIAL_LEARNING_SUMMARY',
    (lessonId: string) => ({ lessonId }),
    inSteps<{ hasUnreadComments: boolean; activeCommentsCount: number }>(),
    (summary, { lessonId }) => ({ lessonId, ...summary }),
  ),
  ...load(
    'fetchAllCommentsForALesson',
    'FETCH_ALL_COMMENTS_FOR_A_LESSON',
    (lessonId: string) => ({ lessonId }),
    ({ lessonId }) => ({ uri: endpoints.lessonComments(lessonId) }),
    ({ slides }, { lessonId }) => ({
      lessonId,
      slides: (slides ?? []).map(
        ({ slideId: id, slideTitle, comments }): SlideComments => ({
          id,
          slideTitle,
          comments: toPlayerComments(comments),
        }),
      ),
    }),
  ),
  ...load(
    'fetchCommentsForSlide',
    'FETCH_COMMENTS_FOR_SLIDE',
    (lessonId: string, slideId: string, page: number) => ({ lessonId, slideId, page }),
    ({ lessonId, slideId, page }) => ({
      uri: endpoints.slideComments(lessonId, slideId),
      data: { page, pageSize: SOCIAL_LEARNING_PAGE_SIZE },
    }),
    ({ items, totalCount }, askedFor) => ({
      ...askedFor,
      slideComments: toPlayerComments(items),
      totalCount: totalCount ?? 0,
    }),
  ),
  /** The learner has the comments on a slide before them. */
  readSlideComments: actionCreator('READ_SLIDE_COMMENTS', (lessonId: string, slideId: string) => ({
    lessonId,
    slideId,
  })),
  likeSocialLearningComment: actionCreator('LIKE_SOCIAL_LEARNING_COMMENT', ofComment),
  dislikeSocialLearningComment: actionCreator('DISLIKE_SOCIAL_LEARNING_COMMENT', ofComment),
  /** What the back end has, where it didn't take what the learner wanted. */
  takeBackLike: actionCreator('TAKE_BACK_SOCIAL_LEARNING_LIKE', (ids: CommentIds, isLiked: boolean) => ({
    ...ids,
    isLiked,
  })),
};
