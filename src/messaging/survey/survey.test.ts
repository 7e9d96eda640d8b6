/*
 * Plays the survey through with a started learner: actions go through the store, and the tests
 * look at the state and the requests that follow. They cover the order of rating and questions, a
 * failed save, a restart with saved state and learners who are not asked. The last tests call the
 * form's functions directly, without a store.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startLearner, stayAt } from '@/app/testing';
import type { RootState } from '@/core/store/state';
import { lessonActions } from '@/courseware/lessons/actions';
import { getUnsent } from '@/session/unsent/unsent';
import { userActions } from '@/session/user/actions';
import { learnerDemographicActions } from './actions';
import { learnerDemographicSelectors } from './selectors';
import {
  answersTo,
  buildSurveyFormState,
  collectDemographicAnswers,
  countCharacters,
  selectSingleChoice,
  valuesOf,
} from './surveyForm';

beforeEach(() => stayAt('lesson'));

/**
 * The synced user sets off the fetching of the questions. The lesson has to be loaded before it is
 * finished, since the prompt looks it up and stops without it. What is passed as saved stands for
 * state from an earlier run.
 */
async function startAfterLesson(like: string, saved?: Partial<RootState>) {
  const learner = startLearner(like, saved);
  const { dispatch, getState, until } = learner;
  dispatch(userActions.syncUserSuccess(getState().user));
  dispatch(lessonActions.fetchLessonWithProgress('greeting'));
  await until('FETCH_LESSON_WITH_PROGRESS_SUCCESS');
  // Closing comes first, because it raises the count that the prompt after finishing reads.
  const finishLesson = () => {
    dispatch(lessonActions.closeLesson('greeting', true, true));
    dispatch(lessonActions.finishedPellumLesson('greeting'));
    return getState().learnerDemographic.isOpen;
  };
  return { ...learner, finishLesson };
}

test('learners on their own rate the course first; then they are asked one question after another', async () => {
  const { dispatch, getState, until, finishLesson } = await startAfterLesson('noa@example.com');
  const asked = () => learnerDemographicSelectors.findNextQuestionAvailable(getState())?.id;
  // The request for the questions was started in the helper and may still be running.
  await expect.poll(asked).toBe('role');
  const isRating = () => getState().ratingDialog.isOpen;
  // While the leaderboard summary is open the prompt waits, so neither dialog shows. Closing the
  // summary lets the same prompt go on to the rating.
  dispatch(lessonActions.setLeaderboardSummaryDialogIsOpen(true));
  expect([finishLesson(), isRating()]).toEqual([false, false]);
  dispatch(lessonActions.setLeaderboardSummaryDialogIsOpen(false));
  expect(isRating()).toBe(true);
  // The rating has been asked for by now, so the next lesson leads to the survey.
  expect(finishLesson()).toBe(true);
  dispatch(learnerDemographicActions.saveAnswer('role', [{ id: 'role-stock' }]));
  expect(getState().learnerDemographic.isOpen).toBe(false);
  await until('SAVE_ANSWER_SUCCESS');
  expect([finishLesson(), asked()]).toEqual([true, 'goal']);
  dispatch(learnerDemographicActions.optOut('goal'));
  await until('OPT_OUT_ANSWER_SUCCESS');
  // With no question left the survey stays shut, whatever the count of lessons says.
  expect([finishLesson(), asked()]).toEqual([false, undefined]);
});

test('questions are asked also where they come as a page of items', async () => {
  const { dispatch, getState, until } = startLearner('noa@example.com');
  // Replaces the reply to any request by a page that holds its questions under items.
  vi.stubGlobal('fetch', async () => Response.json({ items: [{ id: 'role' }] }));
  dispatch(learnerDemographicActions.fetchUnansweredQuestions());
  await until('FETCH_UNANSWERED_QUESTIONS_SUCCESS');
  expect(learnerDemographicSelectors.findNextQuestionAvailable(getState())?.id).toBe('role');
});

test('a question whose answer can not be sent returns to its place, and so does the answer', async () => {
  const { dispatch, getState, until } = await startAfterLesson('noa@example.com');
  const ids = () => getState().learnerDemographic.questions.map(({ id }) => id);
  await expect.poll(ids).toEqual(['role', 'goal']);
  // The questions are loaded by now; from here on requests fail, and with them the answer sent
  // below.
  vi.stubGlobal('fetch', async () => Response.json({ code: 'NotSpecified' }, { status: 500 }));
  const answers = [{ id: 'role-other', freetext: 'I write the rota' }];
  dispatch(learnerDemographicActions.saveAnswer('role', answers));
  // The question leaves the list before the outcome of the request is known.
  expect(ids()).toEqual(['goal']);
  await until('SAVE_ANSWER_FAILURE');
  expect(ids()).toEqual(['role', 'goal']);
  // The words are kept under the question's place in the unsent state, apart from the survey's
  // slice. Building a form from them and collecting it must give back the very answer that was
  // sent.
  const { learnerDemographic, user, unsent } = getState();
  const kept = getUnsent(user.id, answersTo('role'))({ unsent })?.words;
  expect(collectDemographicAnswers(buildSurveyFormState(learnerDemographic.questions[0], kept))).toEqual(answers);
});

test('a course that was not rated when asked is not asked about after a restart', async () => {
  const before = await startAfterLesson('noa@example.com');
  before.finishLesson();
  expect(before.getState().ratingDialog.isOpen).toBe(true);
  // Only this slice is carried into the second start, so it is ratingsAskedFor that has to prevent
  // a second prompt.
  const { learnerDemographic } = before.getState();
  const after = await startAfterLesson('noa@example.com', { learnerDemographic });
  after.finishLesson();
  expect(after.getState().ratingDialog.isOpen).toBe(false);
});

test('learners of an organisation are asked nothing', async () => {
  const { requests, finishLesson } = await startAfterLesson('ada@example.com');
  expect([finishLesson(), finishLesson()]).toEqual([false, false]);
  // Not even the questions are fetched for them.
  expect(requests.filter((path) => path.includes('demographic'))).toEqual([]);
});

test('one answer takes the place of another, and a text counts once something is written', () => {
  const option = (id: string, rank: number, isFreeText = false) => ({ id, title: id, rank, isFreeText });
  // The ranks run against the order of this list, so the keys a, b, other show that the form sorts
  // by rank.
  const answers = [option('other', 3, true), option('b', 2), option('a', 1)];
  const question = { id: 'q', title: 'Q', type: 'SingleChoice', answers };
  const form = buildSurveyFormState(question);
  expect([...form.keys()]).toEqual(['a', 'b', 'other']);
  const chosen = selectSingleChoice(form, 'a', { type: 'radio', value: true });
  expect(collectDemographicAnswers(chosen)).toEqual([{ id: 'a' }]);
  const other = { type: 'radio-text-area', checked: true } as const;
  // Choosing "other" has cleared "a", and a mere blank is no text, so nothing is collected.
  const opened = selectSingleChoice(chosen, 'other', { ...other, value: ' ' });
  expect(collectDemographicAnswers(opened)).toEqual([]);
  const written = selectSingleChoice(opened, 'other', { ...other, value: 'Both' });
  // The second form is built again from the stored values, which checks the way there and back.
  for (const state of [written, buildSurveyFormState(question, valuesOf(written))])
    expect(collectDemographicAnswers(state)).toEqual([{ id: 'other', freetext: 'Both' }]);
  // The text has to be emptied along with the choice, or it would be collected as a second answer
  // beside "b".
  expect(selectSingleChoice(written, 'b', { type: 'radio', value: true }).get('other')).toMatchObject({ value: '' });
});

test('two lines of ten characters are 22', () => {
  // 10 + 2 + 10, as the line break counts twice.
  expect(countCharacters('0123456789\n0123456789')).toBe(22);
});
