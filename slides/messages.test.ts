/*
 * Checks which characters the player's context loses, and when a message has a payload.
 */
import { expect, test } from 'vitest';
import { createPlayerMessage, sanitizePlayerJson } from './messages';

test('the context loses the characters that break web views, and no others', () => {
  // Two emoji held together by U+200D, which has to survive or they would fall apart.
  const joined = '\u{1F468}\u200D\u{1F469}';
  const text = `one\u2028two\u2029\u200B\uFEFF\u200E\u200F\u200C ${joined}`;
  expect(JSON.parse(sanitizePlayerJson({ text }))).toEqual({ text: `onetwo ${joined}` });
});

test('a message carries a payload only when there is one', () => {
  // Page 0 is falsy but still a payload: only undefined and null are left out.
  expect(createPlayerMessage('subscribe:event:goToPage', 0)).toEqual({ event: 'subscribe:event:goToPage', payload: 0 });
  expect(createPlayerMessage('ks-closed')).toEqual({ event: 'ks-closed' });
});
