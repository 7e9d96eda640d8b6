/*
 * Checks that what a learner sees agrees with what is stored, even if requests get lost, others
 * delete comments or taps follow quickly. Some tests call `toPlayerComments` or the reducer
 * directly; others go through the service or dispatch actions in a running session. Failures are
 * made by replacing the global `fetch` on top of the one in use, so the remaining requests still
 * get their usual answers.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { type LearnerSession, startLearner } from '@/app/testing';
import { AppEventBus } from '@/core/eventBus';
import { begun, hasNextPage, type Reading } from '@/core/requests/pages';
import { __store } from '@/core/store/createAppStore';
import { lessonActions } from '@/courseware/lessons/actions';
import { socialLearningActions } from './actions';
import { likeOnItsWay } from './keepLike';
import { toPlayerComments } from './playerComments';
import { socialLearningReducer } from './reducer';
import { SocialLearningCommentService } from './SocialLearningCommentService';
import { socialLearningApi } from './socialLearningApi';

const lessonId = 'greeting';
const slideId = 'greeting-2';

let learner: LearnerSession;

beforeEach(() => {
  learner = startLearner();
  // `keepLike` and `toPlayerComments` read `__store` themselves, so it has to be the session of
  // this test.
  Object.assign(__store, learner);
});

/** The next request gets no answer. */
function loseNextRequest(): void {
  const { fetch } = globalThis;
  // Puts the former `fetch` back before it fails, so exactly one request is lost.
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

test('comments stay readable when one lacks its author, its text or its time, and another is deleted', () => {
  const comment = { commentId: 'c', user: null as never, likes: [], flags: [] } as never;
  const readable = [{ author: 'Anonymous', isFromCurrentLearner: false, message: '', timestamp: '' }];
  // `toMatchObject` compares the length of arrays too, so the `null` entry must be gone and not
  // merely blank.
  expect(toPlayerComments([null as never, comment])).toMatchObject(readable);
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
  // Taken before posting. The learner's comment is deleted again below, so the number holds at the
  // end.
  const total = service.slideCommentCount;
  await service.postComment(lessonId, slideId, { text: 'Mine' });
  const [mine] = service.comments;
  expect(mine).toMatchObject({ message: 'Mine', author: 'Ada', isFromCurrentLearner: true });
  await service.deleteComment({ lessonId, slideId, commentId: mine?.id ?? '' });
  expect(service.comments).toHaveLength(10);

  // Empties the array that the listeners write to, so only the events of the next two calls are
  // compared.
  events.length = 0;
  loseNextRequest();
  // This request is lost, which must leave the position unchanged: the second call asks for the
  // same page and completes the list.
  await service.getSlideCommentsNextPage({ lessonId, slideId });
  await service.getSlideCommentsNextPage({ lessonId, slideId });
  // Counts different ids, so a comment that came twice can't hide one that is missing.
  expect(new Set(service.comments.map(({ id }) => id)).size).toBe(total);
  expect(events).toEqual(['error-sl', 'nomore-comments', 'comment-loaded']);
});

test('comments that others delete while the learner reads on hide none of those that follow', async () => {
  learner.dispatch(lessonActions.fetchLessonWithProgress(lessonId));
  await learner.until('FETCH_LESSON_WITH_PROGRESS_SUCCESS');
  let there = Array.from({ length: 25 }, (_, i) => ({ commentId: `c${i}` }));
  // Reads `there` at each call, so the deletion below shows in the next reply. Pages count from 1.
  vi.spyOn(socialLearningApi, 'getCommentsForLessonSlide').mockImplementation(async (_lesson, _slide, page, size) => ({
    items: there.slice(size * (page - 1), size * page) as never,
    totalCount: there.length,
  }));
  const service = new SocialLearningCommentService();
  await service.getCommentsForSlide(lessonId, slideId);
  // Leaves c12 to c24. Page 2 now holds only c22 to c24, while c12 to c21 have moved to page 1,
  // which was already read. The service must go back for them.
  there = there.slice(12);
  while (service.hasMorePage) await service.getSlideCommentsNextPage({ lessonId, slideId });
  // Allows more than is left, since deleted comments may still be on the screen.
  expect(service.comments.map(({ id }) => id)).toEqual(expect.arrayContaining(there.map(({ commentId }) => commentId)));
});

test('comments deleted before the second page is asked for hide none on the screen of a slide', () => {
  const there = Array.from({ length: 25 }, (_, i) => ({ commentId: `c${i}` })) as never[];
  const first = { slideId, slideTitle: '', comments: there.slice(0, 10) };
  const { fetchAllCommentsForALessonSuccess, fetchCommentsForSlideSuccess } = socialLearningActions;
  let state = socialLearningReducer(
    undefined,
    fetchAllCommentsForALessonSuccess({ lessonId }, { activeCommentsCount: 25, slides: [first] }),
  );
  // Removes c2, c3 and c4, which leaves 22. Page 2 then runs from c13 to c22, and c10 to c12 are
  // found only by reading page 1 again.
  there.splice(2, 3);
  // The slide has no `reading` yet, so the loop starts with page 2 itself. After that it follows
  // what the reducer says is next.
  for (let reading: Reading = { nextPage: 2, count: 25 }; hasNextPage(reading, 10); ) {
    const page = reading.nextPage;
    const reply = { items: there.slice(10 * (page - 1), 10 * page), totalCount: there.length };
    state = socialLearningReducer(state, fetchCommentsForSlideSuccess({ lessonId, slideId, page }, reply));
    reading = state.commentsByLesson[lessonId]?.[0]?.reading ?? begun;
  }
  // Stricter than the test above: the order must match, and the deleted comments must be gone.
  expect(state.commentsByLesson[lessonId]?.[0]?.comments).toEqual(toPlayerComments(there));
});

/**
 * The two losses look alike to the sender. They differ in whether the back end has stored the
 * like.
 */
type Fate = 'taken' | 'lost before it arrives' | 'lost with its reply' | 'refused';

/** The first request for a like meets this fate. Counts how many are on their way at once. */
function watchLikes(fate: Fate) {
  const { fetch } = globalThis;
  const likes = { atOnce: 0, most: 0, isFirst: true };
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    // Requests for anything else pass unchanged and aren't counted.
    if (!url.endsWith('/likes')) return fetch(url, init);
    // Copied before it is cleared, since the checks after the pause must still know whether this
    // request was the first.
    const { isFirst } = likes;
    likes.isFirst = false;
    likes.atOnce += 1;
    likes.most = Math.max(likes.most, likes.atOnce);
    try {
      // Keeps the request on its way long enough for the remaining taps to arrive meanwhile.
      await new Promise((done) => setTimeout(done, 10));
      if (isFirst && fate === 'refused') return new Response('{}', { status: 403 });
      if (isFirst && fate === 'lost before it arrives') throw new TypeError('Failed to fetch');
      const reply = await fetch(url, init);
      if (isFirst && fate === 'lost with its reply') throw new TypeError('Failed to fetch');
      return reply;
    } finally {
      // In `finally`, so that lost and refused requests are subtracted too.
      likes.atOnce -= 1;
    }
  });
  return likes;
}

// With the taps true, false, true, the first request stores true, which is also wanted last, so
// `keepLike` sends no second one. With true, false and a lost reply, it can't know what is stored
// and sends the unlike. A refusal isn't tried again, so the like is taken back.
test.each<[boolean[], Fate, boolean]>([
  [[true, false, true], 'taken', true],
  [[true], 'lost before it arrives', true],
  [[true], 'lost with its reply', true],
  [[true, false], 'lost with its reply', false],
  [[true], 'refused', false],
])('after the taps %j, the first of them %s, a like shows as it is stored', async (taps, fate, isLiked) => {
  const { dispatch, until, getState } = learner;
  dispatch(socialLearningActions.fetchAllCommentsForALesson(lessonId));
  await until('FETCH_ALL_COMMENTS_FOR_A_LESSON_SUCCESS');
  const shown = () => getState().social_learning.commentsByLesson[lessonId]?.[0]?.comments[0];
  const before = shown();
  const ids = { lessonId, slideId: 'greeting-1', commentId: before?.id ?? '' };
  const likes = watchLikes(fate);
  for (const tap of taps) {
    const { likeSocialLearningComment, dislikeSocialLearningComment } = socialLearningActions;
    const act = tap ? likeSocialLearningComment : dislikeSocialLearningComment;
    dispatch(act(ids.lessonId, ids.slideId, ids.commentId));
    // Checked right after dispatching, before any reply: the reducer alone must show the tap.
    expect(shown()?.isLikedByLearner).toBe(tap);
  }
  // The entry goes when `keepLike` is done. Reading earlier would prove nothing, since
  // `toPlayerComments` lays a like that is on its way over the reply.
  await vi.waitFor(() => expect(likeOnItsWay(ids.commentId)).toBeUndefined());
  const { items = [] } = await socialLearningApi.getCommentsForLessonSlide(lessonId, ids.slideId, 1, 10);
  const [stored] = toPlayerComments(items);
  // Relies on a comment that the learner hadn't liked before, so a stored like adds exactly one.
  expect(stored).toMatchObject({ isLikedByLearner: isLiked, likes: (before?.likes ?? 0) + Number(isLiked) });
  // Compares the whole comment, so a count that drifted while likes were set and taken back would
  // show.
  expect(shown()).toEqual(stored);
  // However quick the taps, no request for a like may start before the last one has ended.
  expect(likes.most).toBe(1);
});

test('a page that failed can be asked for again', async () => {
  const { dispatch, until, getState } = learner;
  loseNextRequest();
  dispatch(socialLearningActions.fetchCommentsForSlide(lessonId, slideId, 2));
  await until('FETCH_COMMENTS_FOR_SLIDE_FAILURE');
  // Were it still true, the slide would seem to be loading for good.
  expect(getState().social_learning.isLoadingSlideComments[slideId]).toBe(false);
});
