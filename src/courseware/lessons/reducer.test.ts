/*
 * Replays actions through lessonsReducer from the initial state and checks what is left. The
 * helper `after` applies them in the order given, so that order is part of each case. The first
 * cases follow an attempt from its start to its finish, with replies from the back end arriving in
 * between; the last two cover unchanged state and load errors.
 */
import { expect, test } from 'vitest';
import type { Action } from '@/core/store/actions';
import { lessonActions } from './actions';
import type { LessonProgress } from './progress';
import { lessonsReducer } from './reducer';
import { initialLessonsState, type LessonsState } from './state';

const after = (...actions: Action[]): LessonsState => actions.reduce(lessonsReducer, initialLessonsState);

const interaction = (id: string, weightedScore: number) => ({ id, weightedScore });
/**
 * Its score of 80 lies above the best score of 50 in `progress`, so finishing it shows a rise.
 */
const attempt = { attemptId: 'run', interactions: [interaction('s1', 2)], score: 80, successful: true };
const progress: LessonProgress = {
  lessonId: 'a',
  unlocked: true,
  opened: true,
  completed: true,
  completedDate: '2026-03-02T10:00:00.000Z',
  bestScore: 50,
};

test('a slide’s view does not take the score of its interaction away', () => {
  // The second action on s1 carries no score, yet the 2 stays. The one for s3 names another run
  // and adds nothing.
  const { lessonsAttempts } = after(
    lessonActions.startAttemptLesson('a', { attemptId: 'run', interactions: [] }),
    lessonActions.attemptSlide('a', 'run', interaction('s1', 2)),
    lessonActions.attemptSlide('a', 'run', { id: 's1' }),
    lessonActions.attemptSlide('a', 'run', { id: 's2' }),
    lessonActions.attemptSlide('a', 'another run', { id: 's3' }),
  );
  expect(lessonsAttempts.a).toMatchObject({ attemptId: 'run', slides: [{ id: 's1', weightedScore: 2 }, { id: 's2' }] });
});

test('an attempt that goes on keeps what the back end has not heard of yet', () => {
  const { lessonsAttempts } = after(
    lessonActions.fetchLessonAttemptSuccess({ lessonId: 'a' }, { attemptId: 'run', slides: [interaction('s1', 1)] }),
    lessonActions.startAttemptLesson('a', attempt),
    lessonActions.attemptSlide('a', 'run', interaction('s2', 4)),
    lessonActions.fetchLessonAttemptSuccess({ lessonId: 'a' }, { attemptId: 'run', slides: [interaction('s1', 1)] }),
  );
  // For s1 the 1 from the replies stands, not the 2 given at the start. The interaction s2 stays
  // although neither reply mentions it.
  expect(lessonsAttempts.a?.slides).toEqual([interaction('s1', 1), interaction('s2', 4)]);
});

test('a reply about another attempt replaces only one that is not under way', () => {
  const elsewhere = lessonActions.fetchLessonAttemptSuccess({ lessonId: 'a' }, { attemptId: 'elsewhere', slides: [] });
  const newer = lessonActions.fetchLessonAttemptSuccess({ lessonId: 'a' }, { attemptId: 'newer', slides: [] });
  // An attempt known only from a reply gives way to the next reply.
  expect(after(elsewhere, newer).lessonsAttempts.a?.attemptId).toBe('newer');
  // One started here holds its place against a reply about another.
  expect(after(lessonActions.startAttemptLesson('a', attempt), newer).lessonsAttempts.a?.attemptId).toBe('run');
  // Starting here also takes the place of an attempt that a reply brought.
  expect(after(elsewhere, lessonActions.startAttemptLesson('a', attempt)).lessonsAttempts.a?.attemptId).toBe('run');
});

test('a finished attempt is no longer open: the summary shows it with the scores before and after', () => {
  // The last two actions come after the finish and name the same run: neither a late slide nor a
  // late reply may open it again.
  const state = after(
    lessonActions.fetchLessonsProgressSuccess({ ids: ['a'] }, [progress]),
    lessonActions.startAttemptLesson('a', attempt),
    lessonActions.finishAttemptLesson('a', attempt),
    lessonActions.attemptSlide('a', 'run', { id: 's9' }),
    lessonActions.fetchLessonAttemptSuccess({ lessonId: 'a' }, { attemptId: 'run', slides: [] }),
  );
  expect(state.lessonsAttempts).toEqual({});
  expect(state.lastAttempt).toEqual(attempt);
  // The 50 comes from the progress record as it was before the finish, the 80 from the attempt.
  expect(state.lastLessonsScore.a).toEqual({ prevBestScore: 50, currBestScore: 80 });
});

test('what changes nothing leaves the same state', () => {
  const state = after(lessonActions.fetchLessonsProgressSuccess({ ids: ['a'] }, [progress]));
  // `toBe` asks for the same object, not an equal one. The reply here brings a fresh copy with
  // equal content, which must not count as a change.
  for (const action of [
    lessonActions.updateLessonCompleted('unknown', 80),
    lessonActions.fetchLessonsProgressSuccess({ ids: ['a'] }, [{ ...progress }]),
    lessonActions.updateLessonFailed('a', 10),
  ])
    expect(lessonsReducer(state, action)).toBe(state);
});

test('a failure covers the screen only until its next load, also one without a reply', () => {
  const failed = after(lessonActions.fetchLessonFailure({ lessonId: 'a' }));
  // Loading another lesson leaves the error of this one in place. A failure that came with no
  // reply is kept as NullResponse.
  expect(lessonsReducer(failed, lessonActions.fetchLesson('b')).fetchLessonErrorCode.a).toBe('NullResponse');
  expect(lessonsReducer(failed, lessonActions.fetchLesson('a')).fetchLessonErrorCode.a).toBeUndefined();
  // A successful reply without items counts as a failure too, with a code of its own.
  const gone = after(lessonActions.fetchLessonSuccess({ lessonId: 'a' }, { items: [] }));
  expect(gone.fetchLessonErrorCode.a).toBe('NotSpecified');
});
