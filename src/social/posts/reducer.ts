/*
 * Keeps the lists of posts and comments in step with what the back end replies and what the
 * learner writes. followPosts ties the actions to helpers that change one list, found by its id.
 * Asking for a first page marks what is written so far, and its reply then drops what was marked.
 * A post may be held in the pages read, among the written or alone, so edits and removals go
 * through all three in every list.
 */
import { type ActionReducerMapBuilder, isDraft, original } from '@reduxjs/toolkit';
import { followLoads } from '@/core/requests/loads';
import { begun, hasNextPage, readPage } from '@/core/requests/pages';
import { recordOf } from '@/core/utilities';
import { WatchingStatus } from '@/courseware/records';
import type { PostActions } from './actions';
import { POSTS_PER_PAGE, type Post, type PostComment, type PostsPage } from './records';
import { findPost } from './selectors';
import type { HeldItems, PostsState } from './state';

type Lists<Item> = Record<string, HeldItems<Item>>;

/** The list of this activity or post, to be changed. */
function listOf<Item>(lists: Lists<Item>, id: string): HeldItems<Item> {
  // A new list goes in as a plain object, and reading it back gives that object and not a draft;
  // asRead allows for both.
  lists[id] ??= { items: [], reading: begun, totalCount: 0, written: [], countedCount: 0, latest: [], alone: [] };
  return lists[id];
}

/** A draft of each of thousands would take its time. */
const asRead = <Item>(list: HeldItems<Item>) => (isDraft(list) ? (original<object>(list) as HeldItems<Item>) : list);

/** The first page is asked for: its reply knows what has become of all that is written here so far. */
export function expectList<Item>(lists: Lists<Item>, id: string, page = 1) {
  // Without a list, nothing is written that could be counted. If a is written before the request
  // and b after it, the count is 1, and the reply drops a and keeps b.
  const list = recordOf(lists, id);
  if (list && page === 1) list.countedCount = list.written.length;
}

export function takePage<Item extends PostComment>(
  lists: Lists<Item>,
  id: string,
  page: number,
  reply: PostsPage<Item>,
  isNewestLast = false,
) {
  const list = listOf(lists, id);
  // These are the values from before this action, so they have to be read before the list changes.
  const { items, reading } = asRead(list);
  // What is new comes behind all that was read: so the end is read again, too.
  const mustMeet = reading.mustMeet || (isNewestLast && page === 1);
  Object.assign(list, readPage(items, { ...reading, mustMeet }, page, POSTS_PER_PAGE, reply));
  list.totalCount = reply.totalCount;
  if (page > 1) return;
  // What was written after the request may still be among the items, and must not be counted
  // twice.
  const isUnread = ({ id }: Item) => !list.items.some((item) => item.id === id);
  const counted = list.written.slice(0, list.countedCount);
  // addWritten adds at the end, so cutting from the front takes the oldest.
  list.written = list.written.slice(list.countedCount).filter(isUnread);
  // Without this, a further reply could drop what was written in the meantime.
  list.countedCount = 0;
  // A reply that counts 3, with one written post it doesn't hold, gives 4.
  list.totalCount += list.written.length;
  // Its page may come much later.
  if (isNewestLast && hasNextPage(list.reading, POSTS_PER_PAGE)) list.latest.push(...counted);
}

function addWritten<Item>(lists: Lists<Item>, id: string, item: Item) {
  const list = listOf(lists, id);
  list.written.push(item);
  list.totalCount += 1;
}

/** Changes a post in every list that holds it. */
function editCopies({ posts }: PostsState, id: string, edit: (post: Post) => Post): void {
  const change = (post: Post) => (post.id === id ? edit(post) : post);
  for (const list of Object.values(posts)) {
    list.items = list.items.map(change);
    list.written = list.written.map(change);
    list.alone = list.alone.map(change);
  }
}

/** The back end no longer has a post. */
function removePost({ posts, missingPosts }: PostsState, id: string): void {
  missingPosts[id] = 'gone';
  const isOther = (post: Post) => post.id !== id;
  for (const list of Object.values(posts)) {
    // Has to be asked before the filters run. A post in both items and written lowers the total by
    // just 1, and one that was only fetched alone leaves it as it is.
    if (![...list.items, ...list.written].every(isOther)) list.totalCount -= 1;
    list.items = list.items.filter(isOther);
    list.written = list.written.filter(isOther);
    list.alone = list.alone.filter(isOther);
  }
}

function putPost(state: PostsState, activityId: string, post: Post): void {
  // The post has come, so no reason for its absence holds any longer. Copies are replaced wherever
  // they are; only a post held nowhere joins alone.
  delete state.missingPosts[post.id];
  if (findPost(state, post.id)) editCopies(state, post.id, () => post);
  else listOf(state.posts, activityId).alone.push(post);
}

/**
 * Keeps the posts of a slice, and the status of their requests. Comes after the cases of its reducer:
 *
 *     followPosts(on, discussionActions, 'discussionId');
 */
export function followPosts<const IdName extends 'discussionId' | 'assessmentId', State extends PostsState>(
  on: ActionReducerMapBuilder<State>,
  actions: PostActions<IdName>,
  idName: IdName,
): void {
  on.addCase(actions.fetchPosts, ({ posts }, { payload }) => expectList(posts, payload[idName], payload.page));
  on.addCase(actions.fetchPostsSuccess, ({ posts }, { payload, askedFor }) =>
    takePage(posts, askedFor[idName], askedFor.page, payload),
  );
  on.addCase(actions.fetchPostItemSuccess, (state, { payload, askedFor }) => putPost(state, askedFor[idName], payload));
  // A new try clears an earlier failure, so the post is awaited again. One that is gone stays so
  // until a reply brings it.
  on.addCase(actions.fetchPostItem, ({ missingPosts }, { payload: { postId } }) => {
    if (missingPosts[postId] === 'failed') delete missingPosts[postId];
  });
  on.addCase(actions.fetchPostItemFailure, (state, { payload, askedFor: { postId } }) => {
    // After any failure but a 404, a copy held here stays, and a mark of gone isn't weakened to
    // failed.
    if (payload?.statusCode === 404) removePost(state, postId);
    else state.missingPosts[postId] ??= 'failed';
  });
  for (const answer of [actions.editPostFailure, actions.saveCommentFailure])
    on.addCase(answer, (state, { payload, askedFor: { postId } }) => {
      if (payload?.statusCode === 404) removePost(state, postId);
    });
  on.addCase(actions.editPostSuccess, (state, { payload, askedFor }) => putPost(state, askedFor[idName], payload));
  on.addCase(actions.savePostSuccess, ({ posts }, { payload, askedFor }) =>
    addWritten(posts, askedFor[idName], payload),
  );
  on.addCase(actions.fetchPostComments, ({ postComments }, { payload }) =>
    expectList(postComments, payload.postId, payload.page),
  );
  // Comments come oldest first, so a new one is at the end, where the first page of a long list
  // doesn't show it.
  on.addCase(actions.fetchPostCommentsSuccess, ({ postComments }, { payload, askedFor }) =>
    takePage(postComments, askedFor.postId, askedFor.page, payload, true),
  );
  on.addCase(actions.rereadPostCommentsSuccess, ({ postComments }, { payload, askedFor: { postId, page } }) => {
    const list = listOf(postComments, postId);
    // Only the items are taken over. The reading stays as it is, or going back a page would also
    // set back which page comes next.
    list.items = readPage(asRead(list).items, begun, page, POSTS_PER_PAGE, payload).items;
  });
  on.addCase(actions.findNewestCommentsSuccess, ({ postComments }, { payload, askedFor: { postId } }) => {
    // The reply has the newest first, while latest holds it last. reverse works in place, so it
    // gets a copy.
    listOf(postComments, postId).latest = [...payload.items].reverse();
  });
  on.addCase(actions.saveCommentSuccess, ({ postComments }, { payload, askedFor }) =>
    addWritten(postComments, askedFor.postId, payload),
  );
  // The action brings no post, so the new status comes from what was asked.
  on.addCase(actions.editPostSubscriptionSuccess, (state, { askedFor: { postId, isWatching } }) =>
    editCopies(state, postId, (post) => ({
      ...post,
      watchingStatus: isWatching ? WatchingStatus.WATCHING : WatchingStatus.NOT_WATCHING,
    })),
  );
  const { fetchPosts, fetchPostItem, savePost, fetchPostComments, saveComment, editPostSubscription } = actions;
  followLoads(on as unknown as ActionReducerMapBuilder<PostsState>, {
    fetchingPosts: fetchPosts,
    fetchingPostItem: fetchPostItem,
    savingPost: savePost,
    fetchingPostComments: fetchPostComments,
    savingPostComment: saveComment,
    editPostSubscription,
  });
  // Changing a post counts as saving one, too.
  followLoads(on as unknown as ActionReducerMapBuilder<PostsState>, { savingPost: actions.editPost });
}
