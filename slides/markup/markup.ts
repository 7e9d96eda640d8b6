import { listOf } from '../utilities';

declare const clean: unique symbol;

/**
 * Text that may be inserted into a slide as it stands: what a template returned, what `escaped` made safe, and authors'
 * rich text, which the player cleans before any template sees it. Any other text has to go through `escaped`.
 */
export type Markup = string & { readonly [clean]: true };

type Insertable = Markup | '' | false | null | undefined;

const characters: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

export const escaped = (value: string | number): Markup =>
  String(value).replace(/[&<>"']/g, (character) => characters[character] ?? '') as Markup;

/** For the system's own texts that carry entities or tags. */
export const trusted = (text: string) => text as Markup;

/** Line breaks of the source and the indentation after them are layout of the code, not of the slide. */
const withoutIndentation = (text: string) => text.replace(/\n\s*/g, '');

/** What is absent renders as nothing; lists render their entries in order. */
export function markup(texts: TemplateStringsArray, ...values: (Insertable | Insertable[])[]): Markup {
  const insert = (value: Insertable | Insertable[]): string =>
    Array.isArray(value) ? value.map(insert).join('') : value || '';
  return texts.map((text, i) => withoutIndentation(text) + insert(values[i])).join('') as Markup;
}

export const each = <Item>(list: Item[] | undefined, render: (item: Item, index: number) => Markup): Markup[] =>
  listOf(list).map((item, i) => render(item, i));

export type ClassNames = string | false | null | undefined | ClassNames[];

const classNames = (...names: ClassNames[]): string =>
  names
    .map((name) => (Array.isArray(name) ? classNames(...name) : name))
    .filter(Boolean)
    .join(' ');

/** What an author has chosen, as a class name: "Transparent Light Text" as "transparent-light-text". */
export const hyphenated = (choice: string | null | undefined): string =>
  (choice ?? '').trim().toLowerCase().replace(/\s+/g, '-');

type Attributes = {
  class?: ClassNames;
  style?: Record<string, string | number | undefined>;
  [name: string]: unknown;
};

const styleText = (style: Record<string, unknown>) =>
  Object.entries(style)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}: ${value};`)
    .join(' ');

/**
 * The attributes of a tag, each after a blank. `true` writes the bare name; false, null and undefined leave the
 * attribute out, and so do an empty class list and an empty style.
 */
export function attributes({ class: names, style, ...others }: Attributes): Markup {
  const all = { class: classNames(names) || false, style: (style && styleText(style)) || false, ...others };
  return Object.entries(all)
    .filter(([, value]) => value !== false && value !== null && value !== undefined)
    .map(([name, value]) => (value === true ? ` ${name}` : ` ${name}="${escaped(String(value))}"`))
    .join('') as Markup;
}
