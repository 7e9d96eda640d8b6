import i18next from 'i18next';
import { use, useSyncExternalStore } from 'react';
import { weakMapMemoize } from 'reselect';
import type { LearnerTexts, Namespace } from './keys';
import { createLookups, type Lookups, type Translate } from './lookups';

const followLanguage = (listener: () => void) => {
  i18next.on('languageChanged', listener);
  return () => i18next.off('languageChanged', listener);
};

const getLanguage = () => i18next.language;

/** The catalogue of the authoring tool serves a few parts that only its screens use. */
type AnyNamespace = Namespace | 'translation';

const load = weakMapMemoize((namespace: AnyNamespace) => i18next.loadNamespaces(namespace));

/** Shared by all screens, and the same until the language changes. */
const textsOf = weakMapMemoize((language: string, namespace?: AnyNamespace) => {
  const translate = i18next.getFixedT(language, namespace ?? null) as Translate;
  return { translate, lookups: createLookups(translate) };
});

/** The library's own lookup, for parts of texts. */
export function useTranslate(namespace?: AnyNamespace) {
  const language = useSyncExternalStore(followLanguage, getLanguage, getLanguage);
  if (namespace && !i18next.hasLoadedNamespace(namespace)) use(load(namespace));
  return textsOf(language, namespace);
}

/**
 * The texts of a screen: `const { t, html } = useTexts()`. The screen renders again when the language changes, and waits
 * for a catalogue that is not loaded yet.
 */
export const useTexts = <N extends Namespace = LearnerTexts>(namespace?: N) =>
  useTranslate(namespace).lookups as Lookups<N>;
