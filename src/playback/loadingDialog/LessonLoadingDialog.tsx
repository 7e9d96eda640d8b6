import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Monitoring } from '@/core/monitoring/monitoring';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { Dialog } from '@/design/dialogs/Dialog';
import { appTheme } from '@/design/theme/theme';
import { lessonDialogActions } from './actions';
import * as styles from './loadingDialog.css';

const TIMEOUT = 10_000;
/** A dialog that was there for less than this would only flash. */
const SHORT = 2400;
const MORE = 800;

/** The state of the store, slowed down to what eyes can follow. */
function useIsVisible(): boolean {
  const dispatch = useDispatch();
  const isOpen = useSelector(({ lessonDialog }: RootState) => lessonDialog.loadingDialogIsOpen);
  const openedAt = useSelector(({ lessonDialog }: RootState) => lessonDialog.loadingDialogOpenTimestamp);
  const [isVisible, setIsVisible] = useState(isOpen);
  // At once: it would otherwise cover a player that has come quickly, as the first press is made.
  if (isOpen && !isVisible) setIsVisible(true);
  useEffect(() => {
    if (isOpen) {
      const timer = setTimeout(() => dispatch(lessonDialogActions.setLessonLoadingDialogState('timeout')), TIMEOUT);
      return () => clearTimeout(timer);
    }
    const timer = setTimeout(() => setIsVisible(false), Date.now() - openedAt < SHORT ? MORE : 0);
    return () => clearTimeout(timer);
  }, [isOpen, openedAt, dispatch]);
  return isVisible;
}

/** Covers the screen while a player opens, and offers a way out when that takes long. */
export function LessonLoadingDialog({ onCancel }: { onCancel?: () => void }) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const dialog = useSelector(({ lessonDialog }: RootState) => lessonDialog);
  const isLate = dialog.loadingDialogState === 'timeout';
  const text = isLate ? t('dialog.loader.timeout') : dialog.loadingDialogTitle;

  const cancel = () => {
    Monitoring.captureEvent('Canceled to load pellum', 'warning', dialog);
    dispatch(lessonDialogActions.closeLessonLoadingDialog());
    onCancel?.();
  };
  return (
    <Dialog
      isOpen={useIsVisible()}
      isFullScreen
      animationType="fadeIn"
      className={styles.layer}
      dialogWrapperStyle={{ zIndex: appTheme.zIndex.LESSON_LOADING_DIALOG }}
      aria-label={text}
      testId="lesson-loading-dialog"
    >
      <div className={styles.animation} aria-hidden>
        <span className={styles.card} />
        <span className={styles.card} />
        <span className={styles.card} />
      </div>
      <p key={text} className={styles.text} role="status">
        {text}
      </p>
      <Button
        type="button"
        variant="pale-dark"
        className={styles.cancel}
        data-hidden={isLate ? undefined : ''}
        onClick={cancel}
      >
        {t('dialog.loader.cancel')}
      </Button>
    </Dialog>
  );
}
