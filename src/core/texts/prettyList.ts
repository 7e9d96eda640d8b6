import { escaped, type Markup, markup, trusted } from '@slides/markup/markup';

/** The first names as a written list, each in an element of its own, with the number of those left out. */
export function prettyList(names: string[], limit: number, { wrap, amp }: { wrap: string; amp: string }): Markup {
  const shown = names.slice(0, limit).map((name) => trusted(`<${wrap}>${escaped(name)}</${wrap}>`));
  const more = names.length - shown.length;
  const parts = more > 0 ? [...shown, escaped(`${more} more`)] : shown;
  const last = parts.pop();
  return parts.length ? markup`${trusted(parts.join(', '))} ${escaped(amp)} ${last}` : markup`${last}`;
}
