/** Finds where a sentence has its number. Needs a browser. */

import type { Markup } from './markup/markup';
import { escapeRegExp } from './utilities';

interface Sentence {
  /** The parsed markup, to be cut or filled. */
  content: DocumentFragment;
  /** From where to where its number is written: a run of hashes, or else the number itself. */
  place?: Range;
}

interface NumberWriting {
  value?: number;
  /** What stands around the number, as plain text: it belongs to it. */
  prefix?: string;
  suffix?: string;
}

/** 1999 is also written 1,999 or 1.999. */
const written = (value: number) => escapeRegExp(String(value)).replace(/\B(?=(?:\d{3})+$)/g, "[.,'’\\s]?");

function* textsIn(content: DocumentFragment): Generator<Text> {
  const texts = document.createTreeWalker(content, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) yield texts.currentNode as Text;
}

/** Looks in text alone: a colour or an address may have a hash, too. */
export function findNumber(sentence: string, { value, prefix = '', suffix = '' }: NumberWriting = {}): Sentence {
  const parsed = document.createElement('template');
  parsed.innerHTML = sentence;
  const { content } = parsed;
  const patterns = [/()#+/, ...(value === undefined ? [] : [new RegExp(`(^|\\D)${written(value)}(?!\\d)`)])];
  for (const pattern of patterns) {
    for (const text of textsIn(content)) {
      const found = pattern.exec(text.data);
      if (!found) continue;
      const [whole, before = ''] = found;
      const [start, end] = [found.index + before.length, found.index + whole.length];
      const place = document.createRange();
      place.setStart(text, text.data.slice(0, start).endsWith(prefix) ? start - prefix.length : start);
      place.setEnd(text, text.data.startsWith(suffix, end) ? end + suffix.length : end);
      return { content, place };
    }
  }
  return { content };
}

export function markupOf(content: DocumentFragment): Markup {
  const box = document.createElement('div');
  box.append(content);
  return box.innerHTML.trim() as Markup;
}
