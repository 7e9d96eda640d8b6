/*
 * A button on the lesson's start screen that opens the breathing exercise in a full-screen dialog,
 * for users who have it enabled. The dialog is not closable by itself, so the modal inside decides
 * when to leave and calls `onClose`. `onStartLesson` is handed through to the modal's last screen.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { IconButton } from '@/design/controls/Button';
import { Dialog } from '@/design/dialogs/Dialog';
import { CalmIcon, RightSmIcon } from '@/design/icons/icons';
import { userSelectors } from '@/session/user/selectors';
import { MindfulLearningModal } from './MindfulLearningModal';
import * as styles from './mindful.css';

/**
 * The colour is set on the button, and both icons take it over through `currentColor`.
 */
type MindfulLearningButtonProps = { /** Any colour. */ textColor: string; onStartLesson: () => void };

/** The way into a short breathing exercise, for who wants to begin a lesson with a clear head. */
export function MindfulLearningButton({ textColor, onStartLesson }: MindfulLearningButtonProps) {
  const { t } = useTexts();
  const isEnabled = useSelector(({ user }: RootState) => userSelectors.hasMindfulLearningEnabled(user));
  const [isOpen, setIsOpen] = useState(false);
  // This return stays below the hooks: React needs the same hooks in the same order at each
  // render, also when the setting changes.
  if (!isEnabled) return null;
  const open = () => {
    // Tracked at each opening; the modal tracks the leaving.
    trackingPlan.openMindfulLearning();
    setIsOpen(true);
  };
  return (
    <>
      <IconButton
        type="button"
        variant="pale"
        icon={CalmIcon}
        iconColor="currentColor"
        className={styles.entry}
        style={{ color: textColor }}
        onClick={open}
      >
        {t('mindful.focus')}
        <RightSmIcon size="xs" color="currentColor" />
      </IconButton>
      <Dialog
        isOpen={isOpen}
        isClosable={false}
        isFullScreen
        animationType="fadeIn"
        aria-label={t('mindful.title')}
        className={styles.dialog}
      >
        <MindfulLearningModal onClose={() => setIsOpen(false)} onStartLesson={onStartLesson} />
      </Dialog>
    </>
  );
}
