import type { PlayerComment } from '@slides/messages';

const MINUTE = 60_000;

/** Which comments stand below their time: the first, and each that is more than a minute older than the last time. */
export function findTimeHeaders(comments: PlayerComment[]): Set<string> {
  const headed = new Set<string>();
  let anchor = Number.POSITIVE_INFINITY;
  for (const { id, timestamp } of comments) {
    const time = Date.parse(timestamp);
    // In whole seconds. A comment without a time stands below that of the one before.
    if (!(anchor - time >= MINUTE + 1000)) continue;
    headed.add(id);
    anchor = time;
  }
  return headed;
}

/** A picture of its own, with the signs that change it: another skin, the colourful form, the flag of a region. */
const sign =
  '(?:\\p{Emoji_Presentation}|\\p{Extended_Pictographic}\\uFE0F|\\p{Emoji_Modifier_Base}(?=\\p{Emoji_Modifier}))';
const changed = `${sign}\\p{Emoji_Modifier}?(?:[\\u{E0020}-\\u{E007E}]+\\u{E007F})?`;
const flag = '\\p{Regional_Indicator}{2}';
const keycap = '[#*\\d]\\uFE0F\\u20E3';
/** Some are made of several, such as families. */
const joined = `${changed}(?:\\u200D(?:${changed}|\\p{Extended_Pictographic}\\uFE0F?))*`;
const emojiOnly = new RegExp(`^(?:${flag}|${keycap}|${joined})+$`, 'u');

export const isEmojiOnly = (message: string): boolean => message.length < 16 && emojiOnly.test(message);
