/*
 * Plays runs of LessonAttempt on a learner's store and compares what is kept, sent and rewarded.
 * Player messages enter through passOn, the way the attempt listens for them, and play sets up the
 * lesson, the attempt and the helpers that speak for the player. Records are caught at the queue
 * and stars at the event bus, in lists that are renewed before each test. Those lists are shared
 * with the tests, so each test should read them only after its own messages.
 */
import type { ChallengeConfiguration, LessonStyleConfiguration, Slide, SlideData } from '@slides/lesson';
import { type PlayerEvents, type PlayerInteraction, placeOfAnswer } from '@slides/messages';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { type LearnerSession, startLearner } from '@/app/testing';
import { AppEventBus } from '@/core/eventBus';
import { __store } from '@/core/store/createAppStore';
import { endedRuns } from '@/core/tracking/endedRuns';
import { interactionQueue } from '@/core/tracking/interactionQueue';
import type { LearningRecord } from '@/core/tracking/records';
import type { Lesson } from '@/courseware/lessons/state';
import { isLearningRecord } from '../../../backend/learning';
import { passOn } from '../player/playerEvents';
import { UnsentWords } from '../player/UnsentWords';
import { LessonAttempt } from './LessonAttempt';

let learner: LearnerSession;
let records: LearningRecord[];
let stars: number[];

beforeEach(() => {
  learner = startLearner();
  // The attempt imports __store directly, so the object is filled in place with the new learner's
  // store instead of being passed in.
  Object.assign(__store, learner);
  records = [];
  // Catches the records in the order in which they are queued, and nothing goes further.
  vi.spyOn(interactionQueue, 'enqueueInteraction').mockImplementation(async (record) => void records.push(record));
  stars = [];
  // The function that on returns ends the subscription, so stars of a later test don't land in
  // this listener.
  onTestFinished(AppEventBus.on('star', ({ starsRewarded }) => stars.push(starsRewarded.earned)));
});

const slideOf = (id: string, data: SlideData = {}): Slide => ({ id, type: 'question', data });

/** A run through these slides, and what the player says in it. */
function play(slides: Slide[], styleConfiguration: LessonStyleConfiguration = {}, stored: Partial<Lesson> = {}) {
  const lesson = {
    ...{ id: 'a', title: 'Hello', courseId: 'service', courseVersionNumber: 3, externalId: 'A-1' },
    isScoringEnabled: true,
    configuration: { slides, styleConfiguration },
    ...stored,
  } as Lesson;
  // The lesson has to be in the store as well: its minimum score, for one, is looked up there by
  // id and not in the object that the attempt holds.
  learner.dispatch({ type: 'FETCH_LESSON_SUCCESS', payload: { items: [lesson] }, askedFor: {} } as never);
  // A fixed attempt id lets the tests compare whole records.
  const attempt = new LessonAttempt(lesson, 'run');
  attempt.startAttempt();
  attempt.startRecording('a');
  // Every run listens under the same lesson id, so one left listening would also hear the messages
  // of the next test.
  onTestFinished(() => attempt.stopRecording('a'));
  const say = <Name extends keyof PlayerEvents>(event: Name, payload: PlayerEvents[Name]) =>
    passOn({ lessonId: 'a', event, payload } as Parameters<typeof passOn>[0]);
  // With playedSound set, the attempt plays no sound itself. The result is spread last and can
  // replace any of the defaults, such as the duration.
  const answer = ({ id, data }: Slide, result: Partial<PlayerInteraction>) =>
    say('interaction', {
      ...{ id, slide_id: id, lesson_id: 'a', type: 'question', name: 'Slide', duration: 5, playedSound: true },
      ...{ slideData: data, configuration: data.challenge_configuration },
      ...result,
    });
  const see = ({ id }: Slide) => say('view', { id, name: 'Slide', duration: 9, session: 'x' });
  return { attempt, say, answer, see };
}

/**
 * Up to 10 points earn nothing, 50 or more earn the full weight.
 */
const game = { game: { stars: { min: 10, max: 50 } } };

// The columns are the slide's configuration, what the player reports, the expected score, the
// expected stars and, for a game, more slide data. Score and stars are separate: a weighting of 3
// with 2 stars gives a score of 3 but 2 stars, and a late answer keeps its score of 2 without
// earning a star.
test.each<[string, ChallengeConfiguration, Partial<PlayerInteraction>, number, number[], SlideData?]>([
  ['a right answer', { nb_stars: 2 }, { correct: true }, 2, [2]],
  ['a wrong answer', { nb_stars: 2 }, { correct: false }, 0, []],
  ['a right answer that came too late', { nb_stars: 2 }, { correct: true, tooSlow: true }, 2, []],
  ['a slide that only weighs something', { weighting: 3 }, { correct: true }, 3, [3]],
  ['a slide with a weight and stars', { weighting: 3, nb_stars: 2 }, { correct: true }, 3, [2]],
  ['a slide with a weight and no stars', { weighting: 3, nb_stars: 0 }, { correct: true }, 3, []],
  ['half of a question pool', { nb_stars: 2 }, { questionPoolAttempt: true, score: 0.5 }, 1, []],
  ['a question pool at its end', { nb_stars: 2 }, { questionPoolAttempt: true, score: 1, nb_stars_earned: 2 }, 2, [2]],
  ['a package that says nothing of its score', { nb_stars: 2 }, { isScormAttempt: true }, 0, []],
  ['a game', { nb_stars: 4 }, { game: true, score: { total: 20 }, nb_stars_earned: 1 }, 1, [1], game],
  [
    'a game with all its points',
    { nb_stars: 4 },
    { game: true, score: { total: 50 }, nb_stars_earned: 4 },
    4,
    [4],
    game,
  ],
  ['a game with too few points', { nb_stars: 4 }, { game: true, score: { total: 9 }, nb_stars_earned: 0 }, 0, [], game],
])('%s counts', (_, challenge_configuration, result, weightedScore, earned, data) => {
  const slide = slideOf('1', { ...data, challenge_configuration });
  const { attempt, answer } = play([slide]);
  answer(slide, result);
  // Only the listed fields are compared, but the arrays must agree in length, so an extra
  // interaction or star fails the test.
  expect([attempt.interactions, stars]).toMatchObject([[{ weightedScore }], earned]);
});

// After the name come the pass mark, the answers in slide order, whether the last slide is seen,
// and whether the run passes. Both slides weigh 1, so one right answer of two makes 50, which
// passes at 50 and fails at 51. Without a pass mark the last slide decides, whatever the answers.
test.each<[string, number, Partial<PlayerInteraction>[], boolean, boolean]>([
  ['the pass mark is just reached', 50, [{ correct: true }, { correct: false }], true, true],
  ['the pass mark is missed', 51, [{ correct: true }, { correct: false }], true, false],
  ['there is no pass mark', 0, [{ correct: false }, { correct: false }], true, true],
  ['the last slide was not seen', 0, [{ correct: true }, { correct: true }], false, false],
  ['the pass mark is reached before the last slide', 50, [{ correct: true }], false, true],
  ['a package has to be done first', 0, [{ isRequiredForLessonCompletion: true, isCompleted: false }], true, false],
])('whether a lesson is passed when %s', (_, minimumScore, results, hasSeenLast, isPassed) => {
  const slides = ['1', '2'].map((id) => slideOf(id, { challenge_configuration: { weighting: 1 } }));
  // The exit slide stands at the end but doesn't count as the last, so seeing the second slide is
  // enough.
  const { attempt, answer, see } = play([...slides, { ...slideOf('3'), type: 'exit' }], { minimumScore });
  // The null keeps the key correct in each message, so the package row is scored as an ordinary
  // answer and earns 0.
  for (const [i, result] of results.entries()) answer(slides[i] as Slide, { correct: null, ...result });
  if (hasSeenLast) see(slides[1] as Slide);
  // Must follow the answers and views, because score and success are settled here and not updated
  // afterwards.
  attempt.finishAttempt();
  expect(attempt.successful).toBe(isPassed);
});

test('a question pool at the end is seen with its last question', () => {
  const pool: Slide = { id: 'pool', type: 'question-pool', data: { content: [slideOf('1'), slideOf('2')] } };
  const { attempt, answer, see } = play([pool]);
  // The question is seen both times, so only the pool's own report makes the difference: with
  // isCompleted false the end isn't reached, with true it is.
  const seen = [false, true].map((isCompleted) => {
    see(slideOf('1'));
    answer(pool, { questionPoolAttempt: true, score: 1, isCompleted });
    return attempt.hasSeenLastSlide();
  });
  expect(seen).toEqual([false, true]);
});

test('a game that is played again never brings less than before', () => {
  const slide = slideOf('1', { ...game, challenge_configuration: { nb_stars: 4 } });
  const { attempt, answer } = play([slide]);
  // At weight 4 and a range of 10 to 50, these rounds are worth 2, 0, 4 and 1. The second and
  // fourth are worse than what is known, so their records repeat 2 and 4. The last factor reports
  // 0 stars for 0 points and 1 for the others.
  for (const total of [30, 0, 50, 20]) answer(slide, { game: true, score: { total }, nb_stars_earned: total && 1 });
  // The round with 20 points came last but was not kept, although its record was sent.
  expect(attempt.interactions).toMatchObject([{ score: { total: 50 } }]);
  // A run that is taken up again begins with what the back end has heard last.
  expect(records).toMatchObject([
    { score: { total: 30 }, weightedScore: 2 },
    { score: { total: 0 }, weightedScore: 2 },
    { score: { total: 50 }, weightedScore: 4 },
    { score: { total: 20 }, weightedScore: 4 },
  ]);
});

test('an answer in a stored lesson has the name that it has anywhere else', () => {
  const slide = slideOf('1');
  const storedFiles = { 'https://media/sun.png': 'file://a/sun.png', 'https://media/moon.png': 'file://a/moon.png' };
  const { answer } = play([slide], {}, { storedFiles });
  const question = { type: 'text', content: 'Sort' };
  // The files stand in another order than in storedFiles, so this also shows that each is replaced
  // in its place.
  const content = 'file://a/moon.png | file://a/sun.png';
  answer(slide, { correct: true, answerDetails: [{ question, answer: { id: undefined, content, correct: true } }] });
  expect(records).toMatchObject([
    { answerDetails: [{ answer: { content: 'https://media/moon.png | https://media/sun.png' } }] },
  ]);
});

test('a run that has ended in another tab is over here too, with the result that it has', () => {
  const slide = slideOf('1', { challenge_configuration: { nb_stars: 2 } });
  // Stands in for a result that another tab has left behind for this attempt id.
  vi.spyOn(endedRuns, 'find').mockReturnValue({ attempt: 'run', score: 0, successful: false });
  const { attempt, answer } = play([slide]);
  answer(slide, { correct: true });
  attempt.finishAttempt();
  // The right answer alone would have made 100, so the 0 shows that the known result wins.
  expect([attempt.score, attempt.successful]).toEqual([0, false]);
  // There is no record of type attempt: the result was known and must not be sent again.
  expect(records.map(({ type }) => type)).toEqual(['slide']);
  expect(learner.actions.map(({ type }) => type)).not.toContain('UPDATE_LESSON_FAILED');
});

test('a written answer stays until its record is on its way, and what was written since stays longer', () => {
  const { say } = play([slideOf('1'), slideOf('2')]);
  const words = new UnsentWords('a');
  // The words for 1 differ from the state sent below only by the space at the end, so they count
  // as sent. For 2 only "Be" is sent, less than what was written, so its words stay.
  for (const id of ['1', '2']) words.write({ place: placeOfAnswer(id), words: 'Because ' });
  say('interaction', { isLessonUserState: true, state: { 1: 'Because', 2: 'Be' } });
  expect(words.all).toEqual({ [placeOfAnswer('2')]: 'Because ' });
});

test('the back end hears of everything in a run, in its own words', () => {
  const slide = slideOf('1', { challenge_configuration: { nb_stars: 2 } });
  const { attempt, answer, say, see } = play([slide]);
  answer(slide, { correct: true });
  // A survey answer has no id, so it is tracked with the run's details but is neither scored nor
  // kept.
  say('interaction', { survey: true, slide_id: '1', user_input: 'fine', duration: 5 });
  say('interaction', { isLessonUserState: true, state: { 1: 'half done' } });
  see(slide);
  attempt.finishAttempt();

  // Compares the records that fail the check with an empty list, so a failure prints the records
  // themselves.
  expect(records.filter((record) => !isLearningRecord(record))).toEqual([]);
  const run = {
    ...{ lesson_id: 'a', lesson_title: 'Hello', course_id: 'service', courseVersionNumber: 3 },
    ...{ already_completed: false, attempt: 'run' },
  };
  // Slide records and survey answers carry these further fields, while a view has those of run
  // alone.
  const learnerRun = { ...run, is_lesson: true, lesson_external_identifier: 'A-1', user_external_identifier: '' };
  // The order is that of sending. The view's name is "1", the slide's position, though the player
  // called it "Slide". The only weight is 2 and all of it is earned, hence 100. The survey adds
  // nothing to the score.
  expect(records).toMatchObject([
    {
      ...{ type: 'slide', ...learnerRun, id: '1', slide_id: '1', correct: true, weightedScore: 2 },
      starsRewarded: { total: 2, earned: 2, lessonId: 'a', slideId: '1', slideName: 'Slide' },
    },
    { type: 'slide', ...learnerRun, survey: true, slide_id: '1', user_input: 'fine' },
    { type: 'slide-state', newStates: [{ slideId: '1', state: 'half done', lessonId: 'a', courseId: 'service' }] },
    { type: 'view', ...run, id: '1', name: '1', duration: 9, session: 'x', progress: 0 },
    {
      ...{ type: 'attempt', attempt: 'run', score: 100, success: true, successful: true, entity: 'a' },
      ...{ courseId: 'service', courseVersionNumber: 3, lessonExternalIdentifier: 'A-1', needed_score: 0 },
    },
    { type: 'event', name: 'lesson-completed', id: 'a', value: 'Hello', score: 100, courseVersionNumber: 3 },
  ]);
});
