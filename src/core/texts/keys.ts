import type components from '../../../www/locales/en/ks-components.json';
import type learner from '../../../www/locales/en/learners-experience.json';
import type uiKit from '../../../www/locales/en/tq-web-ui.json';

type Catalogues = {
  'learners-experience': typeof learner;
  'tq-web-ui': typeof uiKit;
  'ks-components': typeof components;
};

export type Namespace = keyof Catalogues;
export const NAMESPACES: readonly string[] = [
  'learners-experience',
  'tq-web-ui',
  'ks-components',
] satisfies Namespace[];
export type LearnerTexts = 'learners-experience';

type KeysOf<Group, Leaf> = {
  [Name in keyof Group & string]: Group[Name] extends Leaf
    ? Name
    : Group[Name] extends string | string[]
      ? never
      : `${Name}.${KeysOf<Group[Name], Leaf>}`;
}[keyof Group & string];

type StoredKey<N extends Namespace> = KeysOf<Catalogues[N], string>;

/** A text in plural forms, asked for by what its forms have in common and a `count`. */
export type PluralKey<N extends Namespace = LearnerTexts> =
  StoredKey<N> extends infer Key ? (Key extends `${infer Base}_other` ? Base : never) : never;

/** Every text that English has. A single plural form cannot be asked for: other languages have other forms. */
export type TextKey<N extends Namespace = LearnerTexts> =
  Exclude<StoredKey<N>, `${PluralKey<N>}_${'zero' | 'one' | 'two' | 'few' | 'many' | 'other'}`> | PluralKey<N>;

/** A list of alternatives, of which one is shown. */
export type ListKey = KeysOf<Catalogues[LearnerTexts], string[]>;
