/**
 * Lessons are written by many hands and with many tools. Here they get the one form that every other part of the player
 * knows, once, before any engine or template sees them: clean markup, and nothing where an author has left nothing.
 */

import type { PlayerLessonStyle, Slide } from '@slides/lesson';
import { questionsOf } from '@slides/numbering';
import { safeAddress } from '@slides/packages';
import createPurifier from 'dompurify';

/** An opening bracket at the very end could begin a tag together with the text that a template puts after it. */
const mayHoldTags = /<(?:[a-z!/?]|$)/i;

const purifier = createPurifier();

/** All that an embedded page may ask for. On phones the player can pass on whatever the learner has granted the app. */
const permissions = [
  'accelerometer',
  'autoplay',
  'clipboard-write',
  'encrypted-media',
  'fullscreen',
  'gyroscope',
  'picture-in-picture',
  'web-share',
];

const withoutDevices = (allowed: string): string =>
  allowed
    .split(';')
    .map((permission) => permission.trim())
    .filter((permission) => permissions.includes(permission.split(/\s/, 1)[0] ?? ''))
    .join('; ');

/** Browsers don't show a PDF inside a lesson, since it may not do all that a page can. */
function linkTo({ href, pathname }: URL, title: string): HTMLAnchorElement {
  const link = document.createElement('a');
  link.href = href;
  link.textContent = title || (pathname.split('/').pop() ?? '').replaceAll('%20', ' ');
  return link;
}

/** This service's player takes commands only where its address says so. */
function withCommands({ origin, pathname, searchParams }: URL): string | undefined {
  if (!/^https:\/\/www\.youtube/.test(origin)) return undefined;
  searchParams.set('enablejsapi', '1');
  return `${origin}${pathname}?${searchParams}`;
}

purifier.addHook('uponSanitizeElement', (node) => {
  if (!(node instanceof HTMLIFrameElement)) return;
  const address = (node.getAttribute('src') ?? '').trim().replace(/^\/\//, 'https://');
  const page = /^https:\/\//i.test(address) ? safeAddress(address, document.baseURI) : undefined;
  if (!page) node.remove();
  else if (/\.pdf$/i.test(page.pathname)) node.replaceWith(linkTo(page, node.title));
  else node.setAttribute('src', withCommands(page) ?? address);
  const allowed = node.getAttribute('allow');
  if (allowed) node.setAttribute('allow', withoutDevices(allowed));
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

/** Pictures and the like say something without a word. */
const media = /<(?:img|picture|svg|video|audio|iframe|object|embed|canvas|hr|input)\b|\burl\(/i;

const hasGround = (text: string): boolean =>
  /\bbackground(?:-color)?:(?!\s*(?:rgba\((?:0, ?){3}0\)|transparent|inherit|initial|none))/i.test(text);

/** An emptied text may keep them. */
const whiteGrounds = /\bbackground(?:-color)?:\s*(?:white\b|#f{3,8}\b|rgba?\((?:255[\s,]+){2}255\b)/gi;

/** An element of which only the line break is left. */
const emptyLine = /<\w[^>]*>\s*<br\b/i;

/** So do swatches: a ground with a width or with a blank on it. A white one takes a width, and nothing that was emptied. */
function isSwatch(text: string): boolean {
  const hasWidth = /[\s;"]width:/i.test(text);
  const mayBeWhite = hasWidth && !emptyLine.test(text);
  return (hasWidth || /&nbsp;|\u00a0/i.test(text)) && hasGround(mayBeWhite ? text : text.replace(whiteGrounds, ''));
}

/** What editors leave of a text that was emptied: "<p></p>", "<p><br></p>", "&nbsp;". */
const isEmptied = (text: string): boolean =>
  !/[^\s\u200b-\u200d\u2060]/.test(text.replace(/<[^>]*>|&nbsp;/g, '')) && !media.test(text) && !isSwatch(text);

/** Editors put one even around a single word; alone it says nothing, and would stand in the way on a button. */
function withoutParagraph(text: string): string {
  const paragraph = text.trim();
  const isAlone = paragraph.startsWith('<p>') && paragraph.indexOf('</p>') === paragraph.length - '</p>'.length;
  return isAlone ? paragraph.slice('<p>'.length, -'</p>'.length) : text;
}

/** A text as learners see it. One that is shown already stays as it is. */
export const shownText = (stored: string, hasHeadings = true): string =>
  withoutParagraph(withoutCode(withBold(hasHeadings ? withHeadings(stored) : stored)));

/** In these lists an entry has its place: what is left out is a gap, and the others don't move up. */
const gaps: Record<string, unknown> = { cells: '', zones: {}, questions: {} };

/** These name things for programs. A learner may read the same word elsewhere on the slide. */
const isName = (field: string) => /^id$|type$/i.test(field);

/** An entry may still have its id and its kind when all that it was made for is gone. */
const isGap = (entry: unknown) =>
  entry === undefined || (typeof entry === 'object' && Object.keys(entry as object).every(isName));

/**
 * What an author has left out or emptied is missing, in whatever form the lesson holds it: null, an empty text, or a
 * paragraph without a word. In a list it is no entry.
 */
export function withoutGaps<Value>(
  value: Value,
  show: (text: string) => string = (text) => text,
  name = '',
): Value | undefined {
  if (typeof value === 'string') {
    const text = show(value);
    return isEmptied(text) ? undefined : (text as Value);
  }
  if (typeof value !== 'object') return value;
  if (value === null) return undefined;
  if (Array.isArray(value)) {
    const entries = value.map((entry) => withoutGaps(entry, show)).map((entry) => (isGap(entry) ? gaps[name] : entry));
    return entries.filter((entry) => entry !== undefined) as Value;
  }
  const fields = Object.entries(value).map(([field, entry]) => [field, withoutGaps(entry, show, field)]);
  return Object.fromEntries(fields.filter(([, entry]) => entry !== undefined)) as Value;
}

/** What the lesson holds, by what is shown in its place, for each slide. */
const storedTexts = new Map<string, Map<string, string>>();

/** A slide as every engine, template and view gets it. */
export function normalizedSlide(stored: Slide): Slide {
  const texts = new Map<string, string>();
  const show = (hasHeadings: boolean) => (text: string) => {
    const shown = shownText(text, hasHeadings);
    texts.set(shown, text);
    return shown;
  };
  const { id, type, data, metadata } = stored;
  storedTexts.set(id, texts);
  const slide: Slide = {
    ...stored,
    data: withoutGaps({ ...data, content: type === 'question-pool' ? null : data?.content }, show(true)) ?? {},
    metadata: withoutGaps({ ...metadata }, show(true)),
  };
  if (numberSentences.includes(type)) slide.data.title = withoutGaps(data?.title, show(false));
  if (type === 'question-pool') {
    slide.data.content = questionsOf(stored).map((question) => {
      const asked = normalizedSlide(question);
      // The pool reports them, too.
      for (const [shown, text] of storedTexts.get(asked.id) ?? []) texts.set(shown, text);
      return asked;
    });
  }
  return slide;
}

/** "pt_BR" as "pt-BR". Writing a date in what browsers take for no language would throw. */
function languageTag(language: string): string | undefined {
  try {
    return Intl.getCanonicalLocales(language.trim().replace(/_/g, '-'))[0];
  } catch {
    return undefined;
  }
}

export function normalizedStyle(stored?: PlayerLessonStyle): PlayerLessonStyle {
  const { language, ...style } = withoutGaps({ ...stored }) ?? {};
  const tag = language && languageTag(language);
  return tag ? { ...style, language: tag } : style;
}

/** Things in their order are one text. */
const partsInStoredWords = (text: string, texts: Map<string, string>) =>
  text
    .split(' | ')
    .map((part) => texts.get(part) ?? part)
    .join(' | ');

function inStoredWords<Value>(value: Value, texts: Map<string, string>, field = ''): Value {
  if (typeof value === 'string')
    return isName(field) ? value : ((texts.get(value) ?? partsInStoredWords(value, texts)) as Value);
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map((entry) => inStoredWords(entry, texts, field)) as Value;
  const fields = Object.entries(value).map(([name, entry]) => [name, inStoredWords(entry, texts, name)]);
  return Object.fromEntries(fields) as Value;
}

/** The parts of a report in which authors' texts are. */
const quoting = ['slideData', 'metadata', 'answerDetails', 'user_input'];

/** The way back, for reports: the slide's texts as the lesson holds them. A text that the learner wrote is their own. */
export function asStored<Report extends object>(report: Report): Report {
  const texts = storedTexts.get((report as { slide_id?: string }).slide_id ?? '');
  if (!texts) return report;
  const parts = Object.entries(report).map(([name, part]) => {
    const isQuoting = quoting.includes(name) && typeof part === 'object';
    return [name, isQuoting ? inStoredWords(part, texts) : part];
  });
  return Object.fromEntries(parts) as Report;
}
