import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import type { LearnerTexts, Namespace } from './keys';
import { createLookups, type Lookups, type Translate } from './lookups';

/**
 * The texts of a screen: `const { t, html } = useTexts()`. The screen renders again when the language changes, and waits
 * for a catalogue that is not loaded yet.
 */
export function useTexts<N extends Namespace = LearnerTexts>(namespace?: N): Lookups<N> {
  const { t } = useTranslation(namespace);
  return useMemo(() => createLookups<N>(t as Translate), [t]);
}
