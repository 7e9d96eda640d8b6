/*
 * Shows a table with uneven rows and checks its cells, its caption, the alignment of numbers and
 * the classes on the table.
 */
import { showSlide } from '@pellum/slide/testing';
import { expect, test, vi } from 'vitest';
import { TableView } from './view';

test('each row gets as many cells as the longest one, and numbers stand under each other', () => {
  vi.useFakeTimers();
  const rows = [['Mug', 'Price', '2024'], ['Owl'], ['Bird', '$7.50'], ['Cat', '12 %', 'from 3']];
  const { element } = showSlide(TableView, {
    rows: rows.map((cells) => ({ cells })),
    style: { header: true, condensed: true },
    caption: 'Cheap',
  });
  const cells = [...element.querySelectorAll('tr')].map((row) => [...row.cells]);
  // Four rows filled up to three cells, then the caption in a row of its own.
  expect(cells.map(({ length }) => length)).toEqual([3, 3, 3, 3, 1]);
  expect(cells[4]?.[0]?.colSpan).toBe(3);
  const right = cells.flat().filter((cell) => cell.getAttribute('align') === 'right');
  // “2024” stands in the header, which is not aligned, and “from 3” begins with a word.
  expect(right.map(({ textContent }) => textContent)).toEqual(['$7.50', '12 %']);
  expect(element.querySelector('table')?.className).toBe('table slide-up table-condensed');
  vi.useRealTimers();
});
