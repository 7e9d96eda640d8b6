/*
 * Checks which addresses can be framed and where the timestamp goes: behind an existing query and
 * before the anchor. The clock stands still at 5, so that whole addresses can be compared.
 */
import { expect, test, vi } from 'vitest';
import { freshAddress } from './template';

test.each([
  ['https://example.com/a', 'https://example.com/a?timestamp=5'],
  ['https://example.com/?a=1#part', 'https://example.com/?a=1&timestamp=5#part'],
  ['pages/help.html', 'pages/help.html?timestamp=5'],
  ['javascript:alert(1)', undefined],
  [' JavaScript:alert(1)', undefined],
  ['https://example.com/drawing.svg', 'https://example.com/drawing.svg?timestamp=5'],
  ['files/drawing.svg?a', undefined],
  ['', undefined],
])('the page at "%s" is framed as %s', (address, expected) => {
  vi.spyOn(Date, 'now').mockReturnValue(5);
  expect(freshAddress(address)).toBe(expected);
});
