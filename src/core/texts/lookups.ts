import { escaped, type Markup } from '@slides/markup/markup';
import i18next from 'i18next';
import type { LearnerTexts, Namespace, PluralKey, TextKey } from './keys';
import { formatDecimal } from './numbers';

/** What stands in a text's placeholders. A `count` also chooses the plural form. */
export type Values = { count?: number; [name: string]: unknown };

/** A plural text needs its `count`. */
export type ValuesFor<Key, N extends Namespace = LearnerTexts> =
  Key extends PluralKey<N> ? Values & { count: number } : Values;

type ValuesArgument<Key, N extends Namespace> =
  Key extends PluralKey<N> ? [values: ValuesFor<Key, N>] : [values?: ValuesFor<Key, N>];

interface Lookup<N extends Namespace, Result> {
  <Key extends TextKey<N>>(key: Key, ...values: ValuesArgument<Key, N>): Result;
  <Other extends Namespace>(key: TextKey<Other>, values: Values & { ns: Other }): Result;
}

export type Lookups<N extends Namespace = LearnerTexts> = {
  /** Plain text: values stand in it as typed. */
  t: Lookup<N, string>;
  /** Text for HTML: values are escaped, but for markup that the app built itself, given as `{ markup }`. */
  html: Lookup<N, Markup>;
};

/** The library's own lookup, for one language or always the current one. */
export type Translate = (key: string, options: object) => string;

const isFraction = (value: unknown): value is number => typeof value === 'number' && !Number.isInteger(value);

/** In a text, whole numbers look the same in every language; others take its comma or point. */
const asWritten = (values: Values): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(values).map(([name, value]) => [name, isFraction(value) ? formatDecimal(value) : value]),
  );

function lookUp(translate: Translate, key: string, values: Values = {}, options = {}): string {
  const { ns, ...named } = values;
  return translate(key, { ns, count: values.count, replace: asWritten(named), ...options });
}

function asMarkup(value: unknown): Markup {
  if (typeof value === 'object' && value && 'markup' in value) return value.markup as Markup;
  return escaped(String(value ?? ''));
}

const escapeAll = ({ ns, count, ...values }: Values = {}): Values => ({
  ...Object.fromEntries(Object.entries(asWritten(values)).map(([name, value]) => [name, asMarkup(value)])),
  ns,
  count,
});

export const createLookups = <N extends Namespace>(translate: Translate): Lookups<N> => ({
  t: (key: string, values?: Values) => lookUp(translate, key, values),
  html: (key: string, values?: Values) => lookUp(translate, key, escapeAll(values)) as Markup,
});

const TAGGED_PART = /<(\w+)>(.*?)<\/\1>/s;

/** The tagged and untagged parts of a text. Values are inserted last, so that a tag in a value is only text. */
export function richParts(translate: Translate, key: string, values: Values = {}): { tag?: string; text: string }[] {
  const { interpolator } = i18next.services;
  const insertValues = (text = '') => interpolator.interpolate(text, asWritten(values), i18next.language, {});
  const pieces = lookUp(translate, key, values, { skipInterpolation: true }).split(TAGGED_PART);
  return pieces.flatMap((piece, i) => {
    if (i % 3 === 0) return piece ? [{ text: insertValues(piece) }] : [];
    return i % 3 === 1 ? [{ tag: piece, text: insertValues(pieces[i + 1]) }] : [];
  });
}
