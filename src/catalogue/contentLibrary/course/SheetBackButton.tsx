/*
 * Draws the back button of a sheet's view and moves the keyboard focus to it when that view slides
 * in.
 */
import { useEffect, useRef } from 'react';
import { useTexts } from '@/core/texts/useTexts';
import { IconButton } from '@/design/controls/Button';
import { ChevronLeftIcon } from '@/design/icons/icons';
import * as styles from './course.css';

type SheetBackButtonProps = {
  /** Whoever slides to a view goes on there, also by keyboard. */
  isShown: boolean;
  color?: string;
  onClick: () => void;
};

export function SheetBackButton({ isShown, color, onClick }: SheetBackButtonProps) {
  const { t } = useTexts();
  const button = useRef<HTMLButtonElement>(null);
  // Starts with the first isShown, so a view that is shown from the start doesn't grab the focus
  // on mount.
  const wasShown = useRef(isShown);
  useEffect(() => {
    // Focusing would otherwise scroll the button into view by itself and disturb the slide.
    if (isShown && !wasShown.current) button.current?.focus({ preventScroll: true });
    wasShown.current = isShown;
  }, [isShown]);
  return (
    <IconButton
      ref={button}
      type="button"
      variant="transparent"
      icon={ChevronLeftIcon}
      iconColor="currentColor"
      aria-label={t('generic.back')}
      className={styles.back}
      style={{ color }}
      onClick={onClick}
    >
      <span className={styles.backWord}>{t('generic.back')}</span>
    </IconButton>
  );
}
