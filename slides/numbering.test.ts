/*
 * Checks the counting of learner-visible slides with a question pool between two ordinary ones, so
 * that the slide behind the pool shows how many places it took.
 */
import { expect, test } from 'vitest';
import type { Slide } from './lesson';
import { addDisplayIndices, expandedIndexToSlideIndex, slideIndexToExpandedIndex } from './numbering';

const slide = (type: string, data = {}): Slide => ({ id: type, type, data });

const pool = (size: number, settings: object) =>
  slide('question-pool', { content: Array.from({ length: size }, () => slide('carousel')), ...settings });

// The number to ask is held between 1 and the size of the pool: 9 of 2 gives 2, and null gives 1.
// Showing all in order overrides it, so 4 questions take 2-5.
test.each([
  [pool(5, { nbQuestionsToAsk: 3 }), ['1', '2-4', '5']],
  [pool(5, { nbQuestionsToAsk: 1 }), ['1', '2', '3']],
  [pool(4, { nbQuestionsToAsk: 1, showAllSlidesInOrder: true }), ['1', '2-5', '6']],
  [pool(2, { nbQuestionsToAsk: 9 }), ['1', '2-3', '4']],
  [pool(2, { nbQuestionsToAsk: null }), ['1', '2', '3']],
])('learners count the questions of a pool', (questions, expected) => {
  const slides = addDisplayIndices([slide('title'), questions, slide('list')]);
  expect(slides.map(({ displayIndex }) => displayIndex)).toEqual(expected);
});

test('a learner’s position and the slide it belongs to lead back to each other', () => {
  const slides = [slide('title'), pool(5, { nbQuestionsToAsk: 3 }), slide('list')];
  expect(slides.map((_, i) => slideIndexToExpandedIndex(slides, i))).toEqual([0, 1, 4]);
  // The pool takes positions 1 to 3, which all lead back to its index 1.
  expect([0, 1, 2, 3, 4].map((position) => expandedIndexToSlideIndex(slides, position))).toEqual([0, 1, 1, 1, 2]);
});
