import type { Markup } from '../markup/markup';
import { findNumber, markupOf } from '../numberPlace';

/** What is cut off may leave elements without a word. */
const partOf = (content: DocumentFragment) =>
  content.textContent?.trim() || content.querySelector('img, video, iframe') ? markupOf(content) : ('' as Markup);

/** Cuts a sentence at its number. What stands beside the wheels isn't repeated in the sentence. */
export function splitAtNumber(sentence: string, number: Parameters<typeof findNumber>[1]) {
  const { content, place } = findNumber(sentence, number);
  if (!place) return { before: partOf(content), after: '' as Markup };
  const after = document.createRange();
  after.setStart(place.endContainer, place.endOffset);
  after.setEnd(content, content.childNodes.length);
  const before = document.createRange();
  before.setStart(content, 0);
  before.setEnd(place.startContainer, place.startOffset);
  return { before: partOf(before.cloneContents()), after: partOf(after.cloneContents()) };
}
