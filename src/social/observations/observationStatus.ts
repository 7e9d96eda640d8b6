/*
 * Turns a status into the translated text and the palette colour of its tag.
 */
import { useTexts } from '@/core/texts/useTexts';
import type { ColorName } from '@/design/theme/palettes';
import { ObservationStatus } from './state';

/** How an attempt went, in a word and a colour. */
export function useObservationStatusLabel(status: ObservationStatus): { text: string; color: ColorName } {
  const { t } = useTexts();
  switch (status) {
    case ObservationStatus.Passed:
      return { text: t('filters.passed'), color: 'green' };
    // Shares its text key with the filters, as `Passed` does.
    case ObservationStatus.Failed:
      return { text: t('filters.tryAgain'), color: 'orange' };
    case ObservationStatus.InProgress:
      return { text: t('lesson.scoring.in-progress'), color: 'blue' };
    // Takes `Unattempted` and also a value outside the enum, so the caller gets a label in either
    // case.
    default:
      return { text: t('observations.unattempted'), color: 'text' };
  }
}
