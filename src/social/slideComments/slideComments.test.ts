import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { type LearnerSession, startLearner } from '@/app/testing';
import { AppEventBus } from '@/core/eventBus';
import { __store } from '@/core/store/createAppStore';
import { lessonActions } from '@/courseware/lessons/actions';
import { socialLearningActions } from './actions';
import { toPlayerComments } from './playerComments';
import { SocialLearningCommentService } from './SocialLearningCommentService';

const lessonId = 'greeting';
const slideId = 'greeting-2';

let learner: LearnerSession;

beforeEach(() => {
  learner = startLearner();
  Object.assign(__store, learner);
});

/** The next request gets no answer. */
function loseNextRequest(): void {
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', () => {
    vi.stubGlobal('fetch', fetch);
    return Promise.reject(new TypeError('Failed to fetch'));
  });
}

test.each([
  ['Ada Moreau', 'x@example.com', 'Ada'],
  ['', 'ada.m@example.com', 'ada.m'],
  [' Ada', 'ada.m@example.com', 'ada.m'],
  ['ada@example.com Moreau', '', 'ada'],
  ['@ada', 'ada@example.com', 'Anonymous'],
  [null, '@example.com', 'Anonymous'],
])('"%s" with the address "%s" is shown as %s', (name, email, author) => {
  const comment = { commentId: 'c', text: 'Hi', user: { id: 'b', name, email }, likes: [], flags: [], created: '' };
  expect(toPlayerComments([comment])[0]?.author).toBe(author);
});

test('the whole list comes, although a page fails and a comment is deleted on the way', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  learner.dispatch(lessonActions.fetchLessonWithProgress(lessonId));
  await learner.until('FETCH_LESSON_WITH_PROGRESS_SUCCESS');
  const events: string[] = [];
  for (const name of ['nomore-comments', 'comment-loaded', 'error-sl'] as const)
    onTestFinished(AppEventBus.on(name, () => events.push(name)));

  const service = new SocialLearningCommentService();
  await service.getCommentsForSlide(lessonId, slideId);
  const total = service.slideCommentCount;
  await service.postComment(lessonId, slideId, { text: 'Mine' });
  const [mine] = service.comments;
  expect(mine).toMatchObject({ message: 'Mine', author: 'Ada', isFromCurrentLearner: true });
  await service.deleteComment({ lessonId, slideId, commentId: mine?.id ?? '' });
  expect(service.comments).toHaveLength(10);

  events.length = 0;
  loseNextRequest();
  await service.getSlideCommentsNextPage({ lessonId, slideId });
  await service.getSlideCommentsNextPage({ lessonId, slideId });
  expect(new Set(service.comments.map(({ id }) => id)).size).toBe(total);
  expect(events).toEqual(['error-sl', 'nomore-comments', 'comment-loaded']);
});

test('a like that is refused is taken back, and a page that failed can be asked for again', async () => {
  const { dispatch, until, getState } = learner;
  dispatch(socialLearningActions.fetchAllCommentsForALesson(lessonId));
  await until('FETCH_ALL_COMMENTS_FOR_A_LESSON_SUCCESS');
  const firstComment = () => getState().social_learning.commentsByLesson[lessonId]?.[0]?.comments[0];
  const before = firstComment();
  loseNextRequest();
  dispatch(socialLearningActions.likeSocialLearningComment(lessonId, 'greeting-1', before?.id ?? ''));
  expect(firstComment()).toMatchObject({ likes: (before?.likes ?? 0) + 1, isLikedByLearner: true });
  await until('LIKE_SOCIAL_LEARNING_COMMENT_FAILURE');
  expect(firstComment()).toEqual(before);

  loseNextRequest();
  dispatch(socialLearningActions.fetchCommentsForSlide(lessonId, slideId, 2));
  await until('FETCH_COMMENTS_FOR_SLIDE_FAILURE');
  expect(getState().social_learning.isLoadingSlideComments[slideId]).toBe(false);
});
