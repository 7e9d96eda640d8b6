/*
 * Pins down which ids and metadata `normalizeSlide` replaces and which it leaves, and how
 * `withDefaultWeighting` fills in a weight. The small `slide` helper uses the type as the id too,
 * which is why a question is expected to have the slideId 'carousel'.
 */
import { expect, test } from 'vitest';
import type { Slide } from './lesson';
import { normalizeSlide, withDefaultWeighting } from './normalizeSlide';

const guid = /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/;

const slide = (type: string, data = {}): Slide => ({ id: type, type, data });

test('a new slide gets ids for its placeholders; a kept one keeps its ids unless forced', () => {
  const survey = slide('multiple-choice-survey', {
    question: { id: '#GENUUID#' },
    answers: [{ id: 'mine' }, { content: 'without id' }],
  });
  const { subtype, data } = normalizeSlide(survey);
  expect(subtype).toBe('default');
  // The second answer gets an `id` that is undefined. `toEqual` overlooks such a property;
  // `toStrictEqual` would not.
  expect(data).toEqual({ question: { id: expect.stringMatching(guid) }, answers: survey.data.answers });
  expect(normalizeSlide(survey, true).data.answers).toEqual([
    { id: expect.stringMatching(guid) },
    { id: expect.stringMatching(guid), content: 'without id' },
  ]);
  // The work is done on a clone, so the slide passed in keeps its placeholder.
  expect(survey.data.question).toEqual({ id: '#GENUUID#' });
});

test('normalising lists the questions anew, but leaves a question pool its metadata', () => {
  const metadata = { oskvarId: 'engine' };
  expect(normalizeSlide({ ...slide('carousel', { title: 'Q' }), metadata }).metadata).toEqual({
    questions: [expect.objectContaining({ slideId: 'carousel' })],
  });
  const normalized = normalizeSlide({ ...slide('question-pool', { content: [{}, {}] }), metadata });
  expect(normalized.metadata).toEqual(metadata);
  // Two items without ids must get two different ones.
  expect(new Set((normalized.data.content as Slide[]).map(({ id }) => id)).size).toBe(2);
});

test.each([
  [undefined, 1],
  [{ weighting: null }, 1],
  [{ weighting: 0 }, 0],
])('a slide with %o weighs %s', (challenge_configuration, weighting) => {
  // Null falls back to 1, but 0 is a weight of its own and stays.
  const weighted = withDefaultWeighting(slide('carousel', { challenge_configuration }));
  expect(weighted.data.challenge_configuration).toEqual({ weighting });
});
