/*
 * Tests how a pool of questions is drawn, answered and scored, and how the processor flags last
 * slides and drops null settings. The tests open a processor with open(), give answers with
 * answer(), and read what the host would get from the shared list sent. One answer to a pool slide
 * adds three messages: the answer, the pool's record and the state, so sent.at(-2) is the pool's
 * latest record.
 */
import type { Slide } from '@slides/lesson';
import type { PlayerInteraction } from '@slides/messages';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SlideProcessor } from './SlideProcessor';

const sent: unknown[] = [];

beforeEach(() => {
  sent.length = 0;
  globalThis.__ = { slidedeck: { id: 'lesson-1' } } as typeof globalThis.__;
  vi.spyOn(window.parent, 'postMessage').mockImplementation((message) => void sent.push(JSON.parse(message).payload));
});
afterEach(() => {
  globalThis.__ = undefined;
  vi.restoreAllMocks();
});

const slide = (id: string, type = 'list', data = {}): Slide => ({ id, type, data });
const content = ['a', 'b', 'c', 'd', 'e'].map((id) => slide(id, 'dial', { challenge_configuration: { weighting: 3 } }));
const pool = (data: object = {}) => slide('pool', 'question-pool', { content, nbQuestionsToAsk: 3, ...data });

const open = (slides: Slide[], userState = {}, config = {}) => {
  const processor = new SlideProcessor({ slides, userState, config });
  return { processor, shown: processor.slides().slides };
};

/**
 * Answers a slide of the pool: each letter is an answer, right or wrong, or "-" for a right one that was not chosen. "late"
 * is right and too slow, and nothing is what a text reports.
 */
function answer(processor: SlideProcessor, { id, metadata }: Slide, letters: string) {
  const given = letters === 'late' ? ['r'] : [...letters].filter((letter) => letter !== '-');
  // A "-" counts among the right answers but not among the given ones: "r-" makes two selectable,
  // two right and one chosen, while "rw" makes two selectable, one right and two chosen.
  const right = [...letters].filter((letter) => letter !== 'w').map(() => ({ correct: true }));
  processor.processInteraction({
    ...{ id, metadata, tooSlow: letters === 'late', correct: letters ? /^r+$/.test(letters) : null },
    slideData: { selectable: letters.length, answers: right },
    answerDetails: given.map((letter) => ({ answer: { correct: letter === 'r' } })),
  } as unknown as PlayerInteraction);
}

test('a pool asks some of its questions, and reports with each answer, also when the lesson goes on later', () => {
  const slides = [slide('first'), pool({ challenge_configuration: { nb_stars: 3 } }), slide('exit', 'exit')];
  const { processor, shown } = open(slides);
  const asked = shown.slice(1, 4);
  expect(shown).toHaveLength(5);
  // processInteraction() finds the pool's engine by this oskvarId; without it, the answer would be
  // passed on alone, with no pool record.
  expect(asked.every(({ data, metadata }) => !data.challenge_configuration && metadata?.oskvarId === 'pool')).toBe(
    true,
  );
  processor.trackOpening();
  expect(sent).toMatchObject([{ state: { pool: { slides: asked.map(({ id }) => id) } } }]);
  answer(processor, asked[0] as Slide, 'r');
  // One right out of three is 1/3. That share of three stars would be one, but 0 are expected
  // while the pool is incomplete.
  expect(sent.slice(1)).toMatchObject([
    { id: asked[0]?.id },
    { id: 'pool', questionPoolAttempt: true, score: 1 / 3, isCompleted: false, nb_stars_earned: 0 },
    { isLessonUserState: true },
  ]);

  const { state } = sent[3] as { state: object };
  // The copy keeps the second opening from changing the state that the third one below starts
  // from.
  const later = open(slides, JSON.parse(JSON.stringify(state)));
  expect(later.shown.map(({ id }) => id)).toEqual(shown.map(({ id }) => id));
  answer(later.processor, asked[1] as Slide, 'w');
  answer(later.processor, asked[2] as Slide, 'r');
  // The right answer of the first opening counts through the state: right, wrong, right gives 2/3,
  // now with two of the three stars.
  expect(sent.at(-2)).toMatchObject({ id: 'pool', score: 2 / 3, isCompleted: true, nb_stars_earned: 2 });
  expect(sent.at(-2)).not.toHaveProperty('correct');

  // Another attempt starts the pool afresh. Had the old right answer still counted, the score
  // would be 1/3 and not 0.
  globalThis.__ = { slidedeck: { id: 'lesson-1', attempt: 'next' } } as typeof globalThis.__;
  const next = open(slides, state);
  answer(next.processor, next.shown[1] as Slide, 'w');
  expect(sent.at(-2)).toMatchObject({ id: 'pool', score: 0 });
});

test.each([
  [{ content: null }, []],
  [{ content: [slide('a'), { ...slide('b'), data: null }, null], nbQuestionsToAsk: null }, ['a']],
])('a lesson opens with a pool as far as it is written: %j', (data, asked) => {
  // An engine that renders an empty list removes its slide from the lesson; the slide stands for
  // itself only where no engine gives a list.
  expect(open([slide('first'), pool(data)]).shown.map(({ id }) => id)).toEqual(['first', ...asked]);
});

/**
 * The order has to match the scores in each row below. "rr", "rw", "rw" is worth 1 + 1/2 + 1/2 by
 * Answer, so 2/3, but 1 + 0 + 0 by its negative forms, so 1/3. "r", "w", "w" tells those two
 * apart: 1 - 1 - 1 ends at 0 in the first, while in the second a wrong slide takes nothing from
 * the others.
 */
const methods = ['Slide', 'Answer', 'Slide Negative Marking', 'Answer Negative Marking', 'Answer Negative Marking II'];

/** What the pool holds, what the learner did, and the score by each method in turn. */
test.each<[string, string, string[], number[]]>([
  ['all are right', 'dial dial dial', ['r', 'rr', 'r'], [1, 1, 1, 1, 1]],
  ['one is right and two are half right', 'dial dial dial', ['rr', 'rw', 'rw'], [1 / 3, 2 / 3, 0, 1 / 3, 1 / 3]],
  ['one of two right answers was chosen', 'dial dial', ['r', 'r-'], [1 / 2, 3 / 4, 0, 3 / 4, 3 / 4]],
  ['most are wrong', 'dial dial dial', ['r', 'w', 'w'], [1 / 3, 1 / 3, 0, 0, 1 / 3]],
  ['two are too slow', 'dial dial dial', ['r', 'late', 'late'], [1 / 3, 1 / 3, 1 / 3, 1 / 3, 1 / 3]],
  ['the learner leaves after two', 'dial dial dial', ['r', 'r'], [2 / 3, 2 / 3, 2 / 3, 2 / 3, 2 / 3]],
  ['a text stands between them', 'dial list dial', ['r', '', 'r'], [1, 1, 1, 1, 1]],
  ['the learner leaves before a text', 'dial dial list', ['r', 'w'], [1 / 2, 1 / 2, 0, 0, 1 / 2]],
  ['nothing is asked', 'list list', ['', ''], [1, 1, 1, 1, 1]],
])('the score of a pool when %s', (_, types, answers, scores) => {
  const questions = types.split(' ').map((type, i) => slide(String(i), type));
  const scoreBy = (scoringMethod: string) => {
    const { processor, shown } = open([pool({ scoringMethod, showAllSlidesInOrder: true, content: questions })]);
    for (const [i, letters] of answers.entries()) answer(processor, shown[i] as Slide, letters);
    return (sent.at(-2) as { score: number }).score;
  };
  expect(methods.map(scoreBy)).toEqual(scores.map((score) => expect.closeTo(score)));
});

test('the last slide is the last one shown, and in a quiz also the one before its closing card', () => {
  const last = (slides: Slide[], config = {}) =>
    open(slides, {}, config)
      .shown.filter(({ isLastSlide }) => isLastSlide)
      .map(({ id }) => id);
  // The flag is set after pools are replaced by their slides, so an empty pool at the end leaves
  // it to the slide before.
  expect(last([slide('a'), pool({ content: [] })])).toEqual(['a']);
  expect(last([slide('a'), slide('b', 'exit')], { isQuiz: true })).toEqual(['a', 'b']);
  expect(last([])).toEqual([]);
});

test('a setting that the lesson leaves at null is not set', () => {
  expect(open([], {}, { language: null, direction: 'rtl' }).processor.slides().config).toEqual({ direction: 'rtl' });
});
