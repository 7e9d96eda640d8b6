import { plainText } from '@slides/text';
import { i18n } from '../phrases/PlayerI18n';

/** What a part says: its text, and the words that its author has given to its pictures. */
export function wordsOf({ innerHTML }: Element): string {
  const copy = document.createElement('template');
  copy.innerHTML = innerHTML;
  for (const picture of copy.content.querySelectorAll('img')) picture.replaceWith(` ${picture.alt} `);
  return plainText(copy.innerHTML).trim();
}

/** What screen readers call a part. */
export const nameOf = (part: Element): string => part.getAttribute('aria-label') ?? wordsOf(part);

/** The second of four is "2 / 4", in every language. */
export const placeAmong = (index: number, { length }: { length: number }): string => `${index + 1} / ${length}`;

/** Where a part lies now: at home, if nowhere else. Its name is read out already where it has the focus. */
export const moveText = (part: Element, place = i18n('heard.taken-back')): string =>
  part === document.activeElement ? place : `${nameOf(part)}: ${place}`;

/** Pictures and colours without words are called by their place. */
export function nameParts(parts: HTMLElement[]): void {
  for (const [i, part] of parts.entries()) if (!nameOf(part)) part.setAttribute('aria-label', placeAmong(i, parts));
}

/** Adds to the name of a part where it lies, or with what it is joined. */
export function noteWhere(part: HTMLElement, words: string | undefined): void {
  if (words) part.setAttribute('aria-description', words);
  else part.removeAttribute('aria-description');
}
