/*
 * Checks what becomes of lists of posts and replies when pages, new writings, edits and deletions
 * cross each other. The first tests feed finished actions straight to the reducer and read the
 * result through the selectors, so the order of replies is set by hand. The last two start a
 * learner and change the comments in the back end behind the learner's back, waiting for the
 * action that ends each request.
 */
import { randomUUID } from 'node:crypto';
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { decodeReply } from '@/core/requests/encoding';
import { WatchingStatus } from '@/courseware/records';
import { findPost } from '../../../backend/posts';
import { setSwitch } from '../../../backend/switches';
import { discussionActions as actions } from '../discussions/actions';
import { discussionsReducer } from '../discussions/reducer';
import { discussionSelectors } from '../discussions/selectors';
import type { DiscussionsState } from '../discussions/state';
import type { Post, PostComment } from './records';

/** The higher the number, the newer the post. */
const post = (number: number, content = ''): Post =>
  ({
    id: `p${number}`,
    userId: 'ben',
    content,
    timestamp: new Date(number * 60_000).toISOString(),
    watchingStatus: WatchingStatus.NOT_SPECIFIED,
  }) as Post;

/** A page of a discussion that has posts up to this number. */
const page = (number: number, newest: number) => {
  // Newest first, as the list is read: page(2, 44) holds p24 down to p5.
  const all = Array.from({ length: newest }, (_, i) => post(newest - i));
  return actions.fetchPostsSuccess(
    { discussionId: 'd', page: number },
    { items: all.slice(20 * (number - 1), 20 * number), totalCount: newest },
  );
};

const fewer = ({ payload, askedFor }: ReturnType<typeof page>) =>
  actions.fetchPostsSuccess(askedFor, { ...payload, totalCount: payload.totalCount - 1 });

const after = (...done: Parameters<typeof discussionsReducer>[1][]) => {
  // Starting from undefined, the reducer supplies its own first state. No workflow runs, so only
  // the actions given here have an effect.
  const discussions = done.reduce<DiscussionsState | undefined>(discussionsReducer, undefined);
  return { courseware: { discussions }, navigation: { postId: '' } } as never;
};
const listIn = (state: never) => {
  const { posts, ...list } = discussionSelectors.getPosts('d')(state);
  return { numbers: posts.map(({ id }) => Number(id.slice(1))), ...list };
};

test('posts that arrive while pages come neither repeat others nor hide the oldest', () => {
  const written = actions.savePostSuccess({ discussionId: 'd', textContent: '', media: [] }, post(44));
  // Four posts have come since page 1, of which the learner wrote 44. Page 2 now begins at p24, so
  // 24 to 21 come a second time.
  const begun = [page(1, 40), written, page(2, 44)] as const;
  expect(listIn(after(...begun))).toMatchObject({ hasMore: true, nextPage: 3 });
  // Page 3 holds just 4 to 1. That makes 41 numbers, without 43 to 41, which came above the first
  // page after it was read.
  const { numbers, hasMore } = listIn(after(...begun, page(3, 44)));
  expect(numbers).toEqual([44, ...Array.from({ length: 40 }, (_, i) => 40 - i)]);
  expect(hasMore).toBe(false);
});

// The loop at the end has two cases. A total of 39 against 40 held means that one is gone, so page
// 2 is due again while the old items stay. A page of 70 to 51 doesn't touch the old 40, so only
// its 20 remain.
test('the first page, asked for anew, brings what is new and leaves what the learner has seen behind it', () => {
  const begun = [page(1, 40), page(2, 40)] as const;
  expect(listIn(after(...begun, page(1, 43)))).toMatchObject({
    numbers: Array.from({ length: 43 }, (_, i) => 43 - i),
    hasMore: false,
  });
  // Something behind the first page is gone, or so much is new that there is a gap.
  for (const [anew, length] of [[fewer(page(1, 40)), 40] as const, [page(1, 70), 20] as const])
    expect(listIn(after(...begun, anew))).toMatchObject({ numbers: { length }, hasMore: true, nextPage: 2 });
});

test('posts that are gone, which the back end sends as null, leave no gap and no page out', () => {
  const { payload, askedFor } = page(1, 40);
  const items = payload.items.map((item, i) => (i % 3 ? item : null));
  // Of 20 items, 7 are null, at 0, 3 and so on up to 18. The 13 that are left must not pass for a
  // last page.
  const reply = decodeReply(JSON.stringify({ ...payload, items })) as typeof payload;
  const state = after(actions.fetchPostsSuccess(askedFor, reply));
  expect(listIn(state)).toMatchObject({ numbers: { length: 13 }, hasMore: true, nextPage: 2 });
  // A whole page.
  const second = page(2, 60);
  const none = actions.fetchPostsSuccess(second.askedFor, { ...second.payload, items: [] });
  expect(listIn(after(page(1, 60), none))).toMatchObject({ numbers: { length: 20 }, hasMore: true, nextPage: 3 });
});

test('a post that was asked for alone does not make the list begin with it, and an edit reaches every copy', () => {
  const ids = { discussionId: 'd', postId: 'p3' };
  const alone = actions.fetchPostItemSuccess(ids, post(3));
  // The post is held in alone, which the list leaves out.
  expect(listIn(after(alone)).numbers).toEqual([]);
  const state = after(
    alone,
    page(1, 5),
    actions.editPostSuccess({ ...ids, textContent: '', media: [] }, post(3, 'Changed')),
    actions.editPostSubscriptionSuccess({ ...ids, isWatching: true }, undefined),
  );
  const changed = { content: 'Changed', watchingStatus: WatchingStatus.WATCHING };
  // Index 2 is p3, behind p5 and p4. The edit and the later change of status both have to show.
  expect(discussionSelectors.getPosts('d')(state).posts[2]).toMatchObject(changed);
  expect(discussionSelectors.getPost('p3')(state)).toMatchObject(changed);
});

test('what a learner wrote shows until the list is asked for again: then its newest words count, or it is gone', () => {
  const written = actions.savePostSuccess({ discussionId: 'd', textContent: '', media: [] }, post(4, 'Short'));
  // No list exists yet when it is asked for, so nothing is marked as counted. The post written
  // after that isn't among the 3 of the reply, and stays as the fourth.
  const begun = [actions.fetchPosts('d'), written, page(1, 3)] as const;
  // This page was on its way before.
  expect(listIn(after(...begun))).toMatchObject({ numbers: [4, 3, 2, 1], totalCount: 4 });
  // This request marks the post as written before it, so the reply decides whether it stays.
  const anew = [...begun, actions.fetchPosts('d')] as const;
  expect(listIn(after(...anew, page(1, 3)))).toMatchObject({ numbers: [3, 2, 1], totalCount: 3 });
  const { payload, askedFor } = page(1, 4);
  const items = payload.items.map((item) => (item.id === 'p4' ? post(4, 'Short, and longer') : item));
  const state = after(...anew, actions.fetchPostsSuccess(askedFor, { ...payload, items }));
  expect(discussionSelectors.getPosts('d')(state)).toMatchObject({
    posts: [{ content: 'Short, and longer' }, {}, {}, {}],
    totalCount: 4,
  });
});

test('a post that the back end no longer has leaves the list, and its number', () => {
  const gone = { type: 'Error', statusCode: 404 } as const;
  const state = after(page(1, 3), actions.fetchPostItemFailure({ discussionId: 'd', postId: 'p2' }, gone));
  expect(listIn(state)).toMatchObject({ numbers: [3, 1], totalCount: 2 });
});

/** A thread with this many replies of the learner's own, and what happens there. */
async function startThread(count: number) {
  // The workflow that follows a saved post asks the router for the layout, and doesn't navigate
  // when it isn't split.
  vi.stubGlobal('__router', { isSplitViewLayout: () => false });
  const { dispatch, until, getState } = startLearner();
  dispatch(actions.savePost('wish-list', 'A question', []));
  const { id, userId } = (await until('SAVE_DISCUSSION_POST_SUCCESS')).payload as Post;
  // This is the back end's own array, so changes to it reach the learner only by reading again.
  const { comments } = findPost('wish-list', id);
  const reply = (content: string) => {
    const timestamp = new Date().toISOString();
    comments.push({ id: randomUUID(), userId, content, timestamp } as PostComment);
  };
  for (let number = 1; number <= count; number++) reply(`Reply ${number}`);
  const read = async (page = 1, outcome = 'SUCCESS') => {
    dispatch(actions.fetchPostComments('wish-list', id, page));
    await until(`FETCH_DISCUSSION_POST_COMMENTS_${outcome}`);
  };
  const send = async (content: string, outcome: string) => {
    dispatch(actions.saveComment('wish-list', id, content));
    await until(`SAVE_DISCUSSION_POST_COMMENT_${outcome}`);
  };
  const shown = () => discussionSelectors.getPostComments(id)(getState());
  return { until, comments, reply, read, send, shown };
}

test.each([
  { outcome: 'SUCCESS', where: 'out of sight' },
  { outcome: 'FAILURE', where: 'which did not come' },
])('a reply that was refused is sent again, though the learner said the same once, $where', async ({ outcome }) => {
  const { comments, reply, read, send } = await startThread(20);
  // With 22 replies, page 1 ends at the 20th, so the earlier Thanks! isn't in the list here.
  for (const text of ['Thanks!', 'One more thing']) reply(text);
  const path = '/api/discussions/*/posts/*/comments';
  if (outcome === 'FAILURE') setSwitch('down', { path, method: 'GET', status: 503, times: 1 });
  await read(1, outcome);
  setSwitch('busy', { path, method: 'POST', status: 503, times: 1 });
  // The first try notes which replies of the learner are there already. So the second doesn't take
  // the old Thanks! for its own and sends it: 22 and 1 make 23.
  await send('Thanks!', 'FAILURE');
  await send('Thanks!', 'SUCCESS');
  expect(comments).toHaveLength(23);
});

test('replies stay whole while others delete and add, and a new one shows after a return', async () => {
  const { until, comments, reply, read, shown } = await startThread(40);
  const texts = () => shown().items.map(({ content }) => content);
  const there = () => comments.map(({ content }) => content);
  await read();
  // Reply 5 goes, so Reply 21 moves up to page 1, which was read before, and page 2 begins with
  // Reply 22. Only reading page 1 again brings Reply 21.
  comments.splice(4, 1);
  reply('New');
  await read(2);
  await until('REREAD_DISCUSSION_POST_COMMENTS_SUCCESS');
  expect(texts()).toEqual(there());
  expect(shown().hasMore).toBe(false);
  // One goes and one comes, so the total stays 40 and can't give the change away.
  comments.splice(30, 1);
  reply('Newer');
  await read();
  await read(shown().nextPage);
  expect(texts()).toEqual(there());
});
