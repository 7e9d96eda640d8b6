/*
 * Pins the two rules for how comments look: where a time stands above them, and which messages
 * count as nothing but emoji.
 */
import type { PlayerComment } from '@slides/messages';
import { expect, test } from 'vitest';
import { findTimeHeaders, isEmojiOnly } from './commentLook';

test('a time stands above the first comment, and above each that is more than a minute older than the last time', () => {
  // 60.9 seconds is still under the limit of 61, which is reached at 61. From there counting
  // starts anew, so 100 is only 39 later and 122 is 61 later.
  const secondsAgo = [0, 30, 60.9, 61, 100, 122];
  const comments = secondsAgo.map((seconds) => {
    const timestamp = new Date(Date.parse('2026-12-22T16:40:00Z') - seconds * 1000).toISOString();
    return { id: String(seconds), timestamp } as PlayerComment;
  });
  expect([...findTimeHeaders(comments)]).toEqual(['0', '61', '122']);
});

test.each([
  ['👍', true],
  ['👍🏽', true],
  ['❤️', true],
  ['❤', false],
  ['☝🏽', true],
  ['👩‍👩‍👧', true],
  ['🏳️‍🌈', true],
  ['🏴󠁧󠁢󠁥󠁮󠁧󠁿', true],
  ['🇦🇺', true],
  ['1️⃣', true],
  ['1', false],
  ['👍 yes', false],
  ['👍'.repeat(7), true],
  ['👍'.repeat(8), false],
  ['', false],
])('"%s" is only emoji: %s', (message, expected) => {
  expect(isEmojiOnly(message)).toBe(expected);
});
