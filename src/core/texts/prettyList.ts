import { escaped, type Markup, markup, trusted } from '@slides/markup/markup';

type Writing = {
  /** The element that each name stands in. */
  wrap: string;
  /** What joins the last two. */
  amp: string;
  /** What is counted at the end. */
  noun?: 'lesson' | 'course';
};

const NUMBERS = ['', 'one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight', 'nine', 'ten'];

/** "two more lessons" */
const rest = (count: number, noun?: string) =>
  `${noun ? (NUMBERS[count] ?? count) : count} more${noun ? ` ${noun}${count === 1 ? '' : 's'}` : ''}`;

/** The first names as a written list, each in an element of its own, with the number of those left out. */
export function prettyList(names: string[], limit: number, { wrap, amp, noun }: Writing): Markup {
  const shown = names.slice(0, limit).map((name) => trusted(`<${wrap}>${escaped(name)}</${wrap}>`));
  const more = names.length - shown.length;
  const parts = more > 0 ? [...shown, escaped(rest(more, noun))] : shown;
  const last = parts.pop();
  return parts.length ? markup`${trusted(parts.join(', '))} ${escaped(amp)} ${last}` : markup`${last}`;
}
