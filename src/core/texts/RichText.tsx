import { cloneElement, Fragment, type ReactElement } from 'react';
import type { TextKey } from './keys';
import { richParts, type ValuesFor } from './lookups';
import { useTranslate } from './useTexts';

type Props<Key> = {
  text: Key;
  values?: ValuesFor<Key>;
  /** The element that stands for a tag and takes the tagged words: `{ a: <Link … /> }`. */
  tags?: Record<string, ReactElement>;
};

/** A text with tags, such as a sentence with a link in it. `<strong>` is bold without being listed. */
export function RichText<Key extends TextKey>({ text, values, tags }: Props<Key>) {
  const { translate } = useTranslate();
  const elements: Record<string, ReactElement> = { strong: <strong />, ...tags };
  return richParts(translate, text, values).map(({ tag, text: words }, i) => {
    const element = (tag && elements[tag]) || <Fragment />;
    // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a sentence have no other identity
    return cloneElement(element, { key: i }, words);
  });
}
