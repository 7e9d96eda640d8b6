/**
 * Lessons are written by many hands, and their rich text goes into the page as markup. It is made into clean markup
 * here, once, before any template sees it.
 */

import type { SlideMetadata } from '@slides/lesson';
import type { Markup } from '@slides/markup/markup';
import createPurifier from 'dompurify';

/** An opening bracket at the very end could begin a tag together with the text that a template puts after it. */
const mayHoldTags = /<(?:[a-z!/?]|$)/i;

const purifier = createPurifier();

purifier.addHook('uponSanitizeElement', (node) => {
  if (!(node instanceof HTMLIFrameElement)) return;
  const address = (node.getAttribute('src') ?? '').trim().replace(/^\/\//, 'https://');
  if (/^https:\/\//i.test(address)) node.setAttribute('src', address);
  else node.remove();
});

/** Classes, styles, tables, links and embedded pages stay; whatever could run as code goes. */
const withoutCode = (text: string): string =>
  mayHoldTags.test(text)
    ? purifier.sanitize(text, {
        ADD_TAGS: ['iframe'],
        ADD_ATTR: ['allow', 'allowfullscreen', 'frameborder', 'scrolling', 'target'],
      })
    : text;

/** Authors may also write "# " or "## " before a heading, and bold text between "**". */
const withHeadings = (text: string): string =>
  text.replace(
    /^(##?) +(.+)$/gm,
    (_, { length }, heading) => `<span class="heading ${length === 1 ? 'text-xxl' : 'text-lg'}">${heading}</span>`,
  );

const withBold = (text: string): string => text.replace(/\*\*(\S(?:.*?\S)?)\*\*/g, '<strong>$1</strong>');

/** In the titles of these slides, "#" is the place of a number. */
const numberSentences = ['number-picker', 'number-sentence'];

/** The same value with every text in it changed. */
function mapTexts<Value>(value: Value, change: (text: string) => string): Value {
  if (typeof value === 'string') return change(value) as Value;
  if (Array.isArray(value)) return value.map((entry) => mapTexts(entry, change)) as Value;
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, mapTexts(entry, change)])) as Value;
}

/** Some stored lessons say null where an author has left something out. */
export function withoutNull<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.map(withoutNull) as Value;
  if (typeof value !== 'object' || value === null) return value;
  const known = Object.entries(value).filter(([, entry]) => entry !== null);
  return Object.fromEntries(known.map(([name, entry]) => [name, withoutNull(entry)])) as Value;
}

/** What the lesson holds, by what is shown in its place: in the whole lesson, and in the data of each slide. */
const storedTexts = new Map<string, string>();
const storedTextsOf = new WeakMap<object, Map<string, string>>();

const shown =
  (hasHeadings: boolean, ofSlide?: Map<string, string>) =>
  (stored: string): string => {
    const text = withoutCode(withBold(hasHeadings ? withHeadings(stored) : stored));
    if (text !== stored) storedTexts.set(text, stored);
    ofSlide?.set(text, stored);
    return text;
  };

export const dataNormalizers = {
  one<Data extends { title?: unknown }>(stored: Data, type: string): Data {
    const data = withoutNull(stored);
    const texts = new Map<string, string>();
    const normalized = mapTexts(data, shown(true, texts));
    if (numberSentences.includes(type)) normalized.title = mapTexts(data.title, shown(false, texts));
    storedTextsOf.set(normalized, texts);
    return normalized;
  },

  oneMD: (metadata: SlideMetadata = {}) => mapTexts(metadata, shown(true)) as SlideMetadata<Markup>,

  /** The way back, for reports: the texts as the lesson holds them, and the slide's own before those of others. */
  stored<Value extends object>(value: Value): Value {
    const texts = 'slideData' in value ? storedTextsOf.get(value.slideData as object) : undefined;
    return mapTexts(value, (text) => texts?.get(text) ?? storedTexts.get(text) ?? text);
  },
};
