/*
 * Checks the reducer alone in the first two tests and whole runs with a started learner in the
 * last two. The reducer tests feed outcome actions in directly, while the runs dispatch requests
 * and wait for their outcomes by type. They cover what is easy to break when state is changed:
 * empty feedback, the return to waiting, a second submission and quick changes in a row.
 */
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import type { Outcome } from '@/core/requests/loads';
import { getUnsent } from '@/session/unsent/unsent';
import { placeOf } from '../posts/places';
import type { Post, PostsPage } from '../posts/records';
import { assessmentActions as actions } from './actions';
import { assessmentsReducer } from './reducer';
import { initialAssessmentsState, SubmissionStatus } from './state';

const ids = { assessmentId: 'a', postId: 'p' };
/**
 * The starting point before handing in again: a graded post 'p' and no comment to others so far.
 */
const tryAgain = { status: SubmissionStatus.TRYAGAIN, postId: 'p', hasCommented: false };

test('an empty answer is no feedback', () => {
  expect(assessmentsReducer(undefined, actions.fetchFeedbackSuccess(ids, {})).feedback).toEqual({});
});

test('what is handed in again waits for another grade, and only a word to others counts as a comment', () => {
  const own = { id: 'p', userId: 'ada' } as never;
  // The author's id doubles as the comment's id, which keeps the two comments in this test apart.
  const comment = (userId: string) =>
    actions.saveCommentSuccess({ ...ids, commentText: '' }, { id: userId, userId, content: '' });
  // The order matters: the post has to be in the state first, so that a comment by 'ada' can be
  // recognised as one on her own work.
  const steps = [
    actions.fetchPostItemSuccess(ids, own),
    comment('ada'),
    actions.editPostSuccess({ ...ids, textContent: '', media: [] }, own),
  ];
  const start = { ...initialAssessmentsState, progress: { a: tryAgain } };
  const before = steps.reduce(assessmentsReducer, start);
  // Only the status has changed. Ada's comment on her own post has left hasCommented at false,
  // whereas the one by 'ben' below turns it to true.
  expect(before.progress.a).toEqual({ ...tryAgain, status: SubmissionStatus.SUBMITTED });
  expect(assessmentsReducer(before, comment('ben')).progress.a?.hasCommented).toBe(true);
});

test('who has handed in something in another tab is told, and finds the new words when they change it', async () => {
  // No router runs here, so the global gets just the one method that this run needs.
  vi.stubGlobal('__router', { isSplitViewLayout: () => false });
  const { dispatch, until, getState } = startLearner();
  dispatch(actions.savePost('say-it-back', 'First', []));
  const { payload } = await until('SAVE_ASSESSMENT_POST_SUCCESS');
  // Sent after the first has succeeded, so the learner already has a submission and this one is
  // refused.
  dispatch(actions.savePost('say-it-back', 'Second', []));
  const failure = await until('SAVE_ASSESSMENT_POST_FAILURE');
  expect(failure.payload).toMatchObject({ message: 'Submission: Pending Grade' });
  const { unsent, user } = getState();
  // The refused words are looked for under the edit place of the first post, not under the place
  // for new posts, since editing is how they can still be handed in.
  const place = placeOf.edit((payload as { id: string }).id);
  expect(getUnsent(user.id, place)({ unsent })?.words.content).toBe('Second');
});

test('two posts that are watched one right after the other are both watched', async () => {
  const { dispatch, until } = startLearner();
  dispatch(actions.fetchPosts('say-it-back'));
  const { payload } = await until('FETCH_ASSESSMENT_POSTS_SUCCESS');
  const posts = (payload as PostsPage<Post>).items.slice(0, 2).map(({ id }) => id);
  // Both requests go out before either outcome is awaited, which is the overlap being tested.
  for (const id of posts) dispatch(actions.editPostSubscription('say-it-back', id, true));
  const changed = [
    await until('EDIT_ASSESSMENT_POST_SUBSCRIPTION_SUCCESS'),
    await until('EDIT_ASSESSMENT_POST_SUBSCRIPTION_SUCCESS'),
  ];
  // Each outcome carries the ids it was asked for, so this shows that neither request replaced the
  // other and that they finished in the order sent.
  expect(changed.map((action) => (action as Outcome<string, typeof ids>).askedFor.postId)).toEqual(posts);
});
