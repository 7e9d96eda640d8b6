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

/** Answers a slide of the pool: each letter is one answer, right or wrong. */
const answer = (processor: SlideProcessor, { id, metadata }: Slide, letters: string) =>
  processor.processInteraction({
    id,
    metadata,
    slideData: {},
    correct: !letters.includes('w'),
    answerDetails: [...letters].map((letter) => ({ answer: { correct: letter === 'r' } })),
  } as unknown as PlayerInteraction);

test('a pool asks some of its questions, comes back with the same ones, and gives one score', () => {
  const slides = [slide('first'), pool(), slide('exit', 'exit')];
  const { processor, shown } = open(slides);
  const asked = shown.slice(1, 4);
  expect(shown).toHaveLength(5);
  expect(asked.every(({ data, metadata }) => !data.challenge_configuration && metadata?.oskvarId === 'pool')).toBe(
    true,
  );
  answer(processor, asked[0] as Slide, 'r');
  expect(sent).toMatchObject([{ id: asked[0]?.id }, { isLessonUserState: true }]);

  const { state } = sent[1] as { state: object };
  const later = open(slides, JSON.parse(JSON.stringify(state)));
  expect(later.shown.map(({ id }) => id)).toEqual(shown.map(({ id }) => id));
  answer(later.processor, asked[1] as Slide, 'w');
  answer(later.processor, asked[2] as Slide, 'r');
  expect(sent.at(-2)).toMatchObject({ id: 'pool', questionPoolAttempt: true, score: 2 / 3 });
  expect(sent.at(-2)).not.toHaveProperty('correct');
});

test.each([
  [{ content: null }, []],
  [{ content: [slide('a'), { ...slide('b'), data: null }, null], nbQuestionsToAsk: null }, ['a']],
])('a lesson opens with a pool as far as it is written: %j', (data, asked) => {
  expect(open([slide('first'), pool(data)]).shown.map(({ id }) => id)).toEqual(['first', ...asked]);
});

test.each([
  ['Slide', 1 / 3],
  ['Answer', 2 / 3],
  ['Slide Negative Marking', 0],
  ['Answer Negative Marking', 1 / 3],
  ['Answer Negative Marking II', 1 / 3],
])('by "%s", one slide that is right and two that are half right are worth %f', (scoringMethod, score) => {
  const { processor, shown } = open([
    pool({ scoringMethod, showAllSlidesInOrder: true, content: content.slice(0, 3) }),
  ]);
  for (const [i, letters] of ['rr', 'rw', 'rw'].entries()) answer(processor, shown[i] as Slide, letters);
  expect((sent.at(-2) as { score: number }).score).toBeCloseTo(score);
});

test('the last slide is the last one shown, and in a quiz also the one before its closing card', () => {
  const last = (slides: Slide[], config = {}) =>
    open(slides, {}, config)
      .shown.filter(({ isLastSlide }) => isLastSlide)
      .map(({ id }) => id);
  expect(last([slide('a'), pool({ content: [] })])).toEqual(['a']);
  expect(last([slide('a'), slide('b', 'exit')], { isQuiz: true })).toEqual(['a', 'b']);
  expect(last([])).toEqual([]);
});

test('a setting that the lesson leaves at null is not set', () => {
  expect(open([], {}, { language: null, direction: 'rtl' }).processor.slides().config).toEqual({ direction: 'rtl' });
});
