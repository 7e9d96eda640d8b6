/** Cuts a sentence at its number: at the hashes, or else where the number itself is written. */
export function splitAtNumber(
  sentence: string,
  { value, prefix = '', suffix = '' }: { value?: number; prefix?: string; suffix?: string },
): { before: string; after: string } {
  // Behind "&", a hash belongs to a character.
  const hashes = /(^|[^&])#+/.exec(sentence);
  const written = value === undefined ? null : new RegExp(`(^|\\D)${value}(?!\\d)`).exec(sentence);
  const place = hashes ?? written;
  if (!place) return { before: sentence, after: '' };
  const [found, start = ''] = place;
  const before = sentence.slice(0, place.index + start.length);
  const after = sentence.slice(place.index + found.length);
  // What stands beside the wheels isn't repeated in the sentence.
  const isAround = Boolean(prefix) && before.endsWith(prefix);
  const isBehind = Boolean(suffix) && after.startsWith(suffix);
  return {
    before: (isAround ? before.slice(0, -prefix.length) : before).trim(),
    after: (isBehind ? after.slice(suffix.length) : after).trim(),
  };
}
