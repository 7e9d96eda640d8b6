/*
 * Checks that hidden words can be read back from a full square grid, and that only straight or
 * diagonal lines give letters.
 */
import { expect, test } from 'vitest';
import { hideWords, lettersBetween, lettersOf } from './grid';

test.each([
  [['Sundial', 'Moth', 'Harbour']],
  [['a', 'b', 'c']],
  [['Coffee-mug to go', 'Crème brûlée', 'Otto', '東京']],
  [['level', 'leve', 'lev', 'le', 'vel', 'el', 'one', 'two', 'three', 'four', 'five', 'six']],
])('%o stand in a square, each in one line', (words) => {
  // Grids are random, so one pass proves little; each list of words is tried 20 times.
  for (let i = 0; i < 20; i++) {
    const { grid, hidden } = hideWords(words);
    expect(grid.every((row) => row.length === grid.length && row.every(Boolean))).toBe(true);
    for (const { word, from, to } of hidden) expect(lettersBetween(grid, from, to)).toEqual(lettersOf(word));
    expect(hidden).toHaveLength(words.length);
  }
});

test('letters that are not in one line are no word', () => {
  const grid = [
    ['A', 'B', 'C'],
    ['D', 'E', 'F'],
    ['G', 'H', 'I'],
  ];
  // Two columns but one row apart is neither straight nor diagonal.
  expect(lettersBetween(grid, { column: 0, row: 0 }, { column: 2, row: 1 })).toEqual([]);
  expect(lettersBetween(grid, { column: 2, row: 2 }, { column: 0, row: 0 })).toEqual(['I', 'E', 'A']);
});
