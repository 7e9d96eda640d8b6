/*
 * Plays a whole round on a rendered slide: it searches the random grid for each word, taps both
 * ends and checks the result.
 */
import { showSlide } from '@pellum/slide/testing';
import { expect, test, vi } from 'vitest';
import { FindAWordView } from './view';

test('a word is found by its first and last letter, from either end, and the last one ends the question', () => {
  vi.useFakeTimers();
  // QUIZ is given twice, yet finding two words ends the question with two details.
  const { element, results } = showSlide(FindAWordView, { words: ['QUIZ', 'QUIZ', 'FROG'] });
  const cells = [...element.querySelectorAll<HTMLElement>('.grid-col')];
  const size = Math.sqrt(cells.length);
  // Past the edge of the list the letter is undefined and joins as nothing, so the text is too
  // short to match.
  const text = (from: number, way: number) => [0, 1, 2, 3].map((i) => cells[from + i * way]?.dataset.letter).join('');
  for (const [i, word] of ['QUIZ', 'FROG'].entries()) {
    expect(element.classList).toContain('state-prompt');
    // Steps in the flat list of cells: right, down, down-right and up-right. With a size of 8 they
    // are 1, 8, 9 and -7.
    const ways = [1, size, size + 1, 1 - size];
    const [from = 0, way = 0] =
      cells
        .flatMap((_, at) => ways.map((one) => [at, one]))
        // A word doesn't go on in the next line.
        .filter(([at = 0, one]) => one === size || (at % size) + 3 < size)
        .find(([at = 0, one = 0]) => text(at, one) === word) ?? [];
    const ends = [cells[from], cells[from + 3 * way]];
    // Many people tap everything twice.
    for (const end of i ? ends.reverse() : ends) for (const _ of 'ab') end?.click();
  }
  expect(results).toMatchObject([{ isCorrect: true, answerDetails: [{}, {}] }]);
  vi.useRealTimers();
});
