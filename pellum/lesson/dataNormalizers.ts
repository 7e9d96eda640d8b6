/**
 * Lessons are written by many hands, and their rich text goes into the page as markup. It is cleaned here, once, before
 * any template sees it.
 */

import type { SlideMetadata } from '@slides/lesson';
import type { Markup } from '@slides/markup/markup';
import DOMPurify from 'dompurify';

/** An opening bracket at the very end could begin a tag together with the text that a template puts after it. */
const mayHoldTags = /<(?:[a-z!/?]|$)/i;

DOMPurify.addHook('uponSanitizeElement', (node) => {
  if (!(node instanceof HTMLIFrameElement)) return;
  const address = (node.getAttribute('src') ?? '').trim().replace(/^\/\//, 'https://');
  if (/^https:\/\//i.test(address)) node.setAttribute('src', address);
  else node.remove();
});

/** Classes, styles, tables, links and embedded pages stay; whatever could run as code goes. */
const cleanText = (text: string): string =>
  mayHoldTags.test(text)
    ? DOMPurify.sanitize(text, {
        ADD_TAGS: ['iframe'],
        ADD_ATTR: ['allow', 'allowfullscreen', 'frameborder', 'scrolling', 'target'],
      })
    : text;

/** The same value with every text in it cleaned. */
function clean<Value>(value: Value): Value {
  if (typeof value === 'string') return cleanText(value) as Value;
  if (Array.isArray(value)) return value.map(clean) as Value;
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, clean(entry)])) as Value;
}

export const dataNormalizers = {
  one: <Data extends object>(data: Data): Data => clean(data),
  oneMD: (metadata: SlideMetadata = {}) => clean(metadata) as SlideMetadata<Markup>,
};
