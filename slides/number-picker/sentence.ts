/** Cuts a sentence at its number: at the hashes, or else where the number itself is written. */
export function splitAtNumber(
  sentence: string,
  { value, prefix = '', suffix = '' }: { value?: number; prefix?: string; suffix?: string },
): { before: string; after: string } {
  const hashes = sentence.match(/(?<!&)#+/);
  const written = value === undefined ? null : sentence.match(new RegExp(`(?<!\\d)${value}(?!\\d)`));
  const place = hashes ?? written;
  if (place?.index === undefined) return { before: sentence, after: '' };
  const before = sentence.slice(0, place.index);
  const after = sentence.slice(place.index + place[0].length);
  // What stands beside the wheels isn't repeated in the sentence.
  const isAround = Boolean(prefix) && before.endsWith(prefix);
  const isBehind = Boolean(suffix) && after.startsWith(suffix);
  return {
    before: (isAround ? before.slice(0, -prefix.length) : before).trim(),
    after: (isBehind ? after.slice(suffix.length) : after).trim(),
  };
}
