/** Plain text out of authors' rich text, and sentences cut into words. Needs a browser. */

const blocks = 'address, blockquote, br, dd, div, dt, h1, h2, h3, h4, h5, h6, hr, li, p, pre, td, th, tr';

/** What a reader sees of a rich text, in one line. Non-breaking blanks stay. It has to be escaped to be inserted again. */
export function plainText(richText: string): string {
  // Where an author wrote nothing but a number, a lesson may hold a number.
  let text = String(richText ?? '');
  if (/[<&]/.test(text)) {
    const parsed = document.createElement('template');
    parsed.innerHTML = richText;
    for (const code of parsed.content.querySelectorAll('script, style')) code.remove();
    for (const block of parsed.content.querySelectorAll(blocks)) block.after(' ');
    text = parsed.content.textContent ?? '';
  }
  return text.replace(/[ \t\r\n]+/g, ' ').replace(/^ | $/g, '');
}

/** Whether one of the texts needs a denser layout than short answers. */
export const isLong = (texts: (string | undefined)[]): boolean =>
  texts.some((text) => text !== undefined && plainText(text).length > 20);

/** A word, or a phrase that was looked for, with what stands around it in the sentence. */
export interface SentenceWord {
  text: string;
  /** Punctuation. */
  before: string;
  after: string;
  /** The blank that follows: none at the end, and in scripts that write without blanks. */
  blank: string;
  /** Which of the phrases it is. */
  phrase?: number;
}

interface Range {
  start: number;
  end: number;
  phrase?: number;
}

/** What is no punctuation: it belongs to the word beside it, as in -18 °C, or is one of its own, as in 2 + 2. */
const sign = String.raw`[\p{S}%‰&@#*/\\§†‡′″]`;
const opening = String.raw`(?:${sign}|[-–.](?=[\p{S}\p{N}]))*`;
const letters = String.raw`[\p{L}\p{N}](?:(?:[^ —–…]|–(?=\p{N}))*(?:[\p{L}\p{N}\p{M}]|${sign}))?`;
const alone = String.raw`(?:${sign}\p{M}*)+|-(?= \p{N})`;
/** From the first letter, digit or sign to the last one. Only a real blank or a dash ends a word. */
const wordPattern = new RegExp(`${opening}${letters}|${alone}`, 'gu');
const onlySigns = new RegExp(`^(?:${sign}|-)+$`, 'u');
const withoutBlanks =
  /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Thai}\p{Script=Lao}\p{Script=Khmer}\p{Script=Myanmar}]/u;
const letter = /[\p{L}\p{N}\p{M}]/u;

const rangesIn = (text: string, start: number): Range[] =>
  [...text.matchAll(wordPattern)].flatMap(({ 0: word, index }) => {
    const range = { start: start + index, end: start + index + word.length };
    if (!withoutBlanks.test(word)) return [range];
    if (!('Segmenter' in Intl)) return [...word].map((_, i) => ({ start: range.start + i, end: range.start + i + 1 }));
    return [...new Intl.Segmenter(undefined, { granularity: 'word' }).segment(word)]
      .filter(({ isWordLike, segment }) => isWordLike || onlySigns.test(segment))
      .map(({ segment, index: at }) => ({ start: range.start + at, end: range.start + at + segment.length }));
  });

/** A phrase begins and ends where words do; where there are no blanks, it can be anywhere. */
function isWhole(text: string, { start, end }: Range): boolean {
  const isJoined = (before = '', after = '') =>
    letter.test(before) && letter.test(after) && !withoutBlanks.test(before) && !withoutBlanks.test(after);
  return !isJoined(text[start - 1], text[start]) && !isJoined(text[end - 1], text[end]);
}

/** Where the phrases stand, the longest first: none overlaps another, and equal ones take one place each. */
function findPhrases(text: string, phrases: string[]): Range[] {
  const found: Range[] = [];
  // To readers, a non-breaking blank is a blank.
  const blanksAlike = (one: string) => one.replace(/\u00a0/g, ' ');
  const sentence = blanksAlike(text);
  const wanted = phrases.map((phrase, i) => ({ phrase: blanksAlike(plainText(phrase)).trim(), i }));
  for (const { phrase, i } of wanted.sort((one, other) => other.phrase.length - one.phrase.length)) {
    for (let start = phrase ? sentence.indexOf(phrase) : -1; start >= 0; start = sentence.indexOf(phrase, start + 1)) {
      const range = { start, end: start + phrase.length, phrase: i };
      if (!isWhole(text, range) || found.some(({ start: from, end }) => start < end && range.end > from)) continue;
      found.push(range);
      break;
    }
  }
  return found.sort((one, other) => one.start - other.start);
}

/** What closes the word before, the blank, and what opens the next word. */
const between = /^(.*?)( ?)(["'“‘„«¿¡([{「『（《]*)$/u;

/**
 * The words of a sentence in their order, with their punctuation beside them; the phrases that are looked for stay in one
 * piece, and so do words that a non-breaking blank holds together.
 */
export function splitSentence(richText: string, phrases: string[] = []): SentenceWord[] {
  const text = plainText(richText);
  const found = findPhrases(text, phrases);
  const ranges = found.flatMap((phrase, i) => {
    const start = found[i - 1]?.end ?? 0;
    return [...rangesIn(text.slice(start, phrase.start), start), phrase];
  });
  const rest = found.at(-1)?.end ?? 0;
  ranges.push(...rangesIn(text.slice(rest), rest));

  let before = text.slice(0, ranges[0]?.start);
  return ranges.map(({ start, end, phrase }, i) => {
    const next = ranges[i + 1];
    const [, after = '', blank = '', opening = ''] = next
      ? (text.slice(end, next.start).match(between) ?? [])
      : ['', text.slice(end)];
    const word = { text: text.slice(start, end), before, after, blank, phrase };
    before = opening;
    return word;
  });
}

/** The characters of a text as readers count them: accents and vowel signs stay with their letters. */
export const charactersOf = (text: string): string[] =>
  'Segmenter' in Intl
    ? [...new Intl.Segmenter(undefined, { granularity: 'grapheme' }).segment(text)].map(({ segment }) => segment)
    : [...text];
