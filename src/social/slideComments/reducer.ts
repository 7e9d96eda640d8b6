/*
 * Keeps the summaries and comments of lessons, and merges further pages into the comments of a
 * slide. The first page comes with the whole lesson; later pages go through `readPage`, which
 * needs to know how far reading has come. Likes show at once, and `takeBackLike` sets them to what
 * is stored if the request fails.
 */
import { createReducer } from '@reduxjs/toolkit';
import { readPage } from '@/core/requests/pages';
import { socialLearningActions as actions } from './actions';
import { withLike } from './playerComments';
import type { CommentIds } from './socialLearningApi';
import {
  initialSocialLearningState,
  type SlideComments,
  SOCIAL_LEARNING_PAGE_SIZE,
  type SocialLearningState,
} from './state';

/**
 * Stands in while a slide has no `reading` yet: its first page came with the lesson, so the second
 * is next.
 */
const secondPage = { nextPage: 2, count: 0 };

type SlideIds = Omit<CommentIds, 'commentId'>;

/**
 * Replaces only the fields that `edit` returns. A slide that isn't in the lesson's list is not
 * added, so a page for it is dropped.
 */
function editSlide(
  { commentsByLesson }: SocialLearningState,
  { lessonId, slideId }: SlideIds,
  edit: (slide: SlideComments) => Partial<SlideComments>,
): void {
  const slides = commentsByLesson[lessonId] ?? [];
  commentsByLesson[lessonId] = slides.map((slide) => (slide.id === slideId ? { ...slide, ...edit(slide) } : slide));
}

/**
 * Passes on the undefined of `editSlide`, as a case that changes the draft must not return another
 * value. A like that is already set isn't counted twice, thanks to `withLike`.
 */
const setLike = (state: SocialLearningState, ids: CommentIds, isLiked: boolean) =>
  editSlide(state, ids, ({ comments }) => ({
    comments: comments.map((comment) => (comment.id === ids.commentId ? withLike(comment, isLiked) : comment)),
  }));

export const socialLearningReducer = createReducer(initialSocialLearningState, (on) => {
  on.addCase(actions.fetchSocialLearningSummarySuccess, (state, { payload: { lessonId, ...summary } }) => {
    state.lessons[lessonId] = summary;
  });
  on.addCase(actions.fetchSocialLearningSummaryFailure, (state, { askedFor }) => {
    // A summary from before survives a failure. Without one, an empty record ends the waiting that
    // `isSummaryComing` reports.
    state.lessons[askedFor.lessonId] ??= { hasUnreadComments: false, activeCommentsCount: 0 };
  });
  on.addCase(actions.fetchAllCommentsForALesson, (state) => {
    state.failedLessonId = undefined;
  });
  on.addCase(actions.fetchAllCommentsForALessonSuccess, (state, { payload }) => {
    state.commentsByLesson[payload.lessonId] = payload.slides;
  });
  on.addCase(actions.fetchAllCommentsForALessonFailure, (state, { askedFor }) => {
    state.failedLessonId = askedFor.lessonId;
  });

  on.addCase(actions.likeSocialLearningComment, (state, { payload }) => setLike(state, payload, true));
  on.addCase(actions.dislikeSocialLearningComment, (state, { payload }) => setLike(state, payload, false));
  on.addCase(actions.takeBackLike, (state, { payload }) => setLike(state, payload, payload.isLiked));

  on.addCase(actions.fetchCommentsForSlide, (state, { payload }) => {
    state.isLoadingSlideComments[payload.slideId] = true;
    editSlide(state, payload, () => ({ hasFailed: false }));
  });
  on.addCase(actions.fetchCommentsForSlideSuccess, (state, { payload }) => {
    const { slideId, slideComments, page, totalCount } = payload;
    state.isLoadingSlideComments[slideId] = false;
    editSlide(state, payload, ({ comments, reading }) => {
      const reply = { items: slideComments, totalCount };
      const read = readPage(comments, reading ?? secondPage, page, SOCIAL_LEARNING_PAGE_SIZE, reply);
      // Nobody knew how many there were before. Where some are gone since, others have moved to the first page.
      const mayLack = !reading && page > 1 && comments.length >= SOCIAL_LEARNING_PAGE_SIZE;
      // Going back to page 1 picks up comments that moved there. Once `reading` is stored,
      // `mayLack` is false, so this happens once for a list.
      return { comments: read.items, reading: mayLack ? { ...read.reading, nextPage: 1 } : read.reading };
    });
  });
  on.addCase(actions.fetchCommentsForSlideFailure, (state, { askedFor }) => {
    state.isLoadingSlideComments[askedFor.slideId] = false;
    editSlide(state, askedFor, () => ({ hasFailed: true }));
  });
});
