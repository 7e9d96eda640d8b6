import { expect, test } from 'vitest';
import { assessmentActions as actions } from './actions';
import { assessmentsReducer } from './reducer';
import { initialAssessmentsState, SubmissionStatus } from './state';

const ids = { assessmentId: 'a', postId: 'p' };
const tryAgain = { status: SubmissionStatus.TRYAGAIN, postId: 'p', hasCommented: false };

test('an empty answer is no feedback', () => {
  expect(assessmentsReducer(undefined, actions.fetchFeedbackSuccess(ids, {})).feedback).toEqual({});
});

test('what is handed in again waits for another grade, and only a word to others counts as a comment', () => {
  const own = { id: 'p', userId: 'ada' } as never;
  const comment = (userId: string) =>
    actions.saveCommentSuccess({ ...ids, commentText: '' }, { id: userId, userId, content: '' });
  const steps = [
    actions.fetchPostItemSuccess(ids, own),
    comment('ada'),
    actions.editPostSuccess({ ...ids, textContent: '', media: [] }, own),
  ];
  const start = { ...initialAssessmentsState, progress: { a: tryAgain } };
  const before = steps.reduce(assessmentsReducer, start);
  expect(before.progress.a).toEqual({ ...tryAgain, status: SubmissionStatus.SUBMITTED });
  expect(assessmentsReducer(before, comment('ben')).progress.a?.hasCommented).toBe(true);
});
