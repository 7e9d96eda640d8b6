/*
 * Lets the learner choose which results to see, working on a draft. Ticking a box or clearing
 * changes the draft alone; the apply button hands it to the parent and closes, while dismissing
 * throws it away. The parent owns the filters that are in force.
 */
import { useState } from 'react';
import { useIsMobile } from '@/core/layout/contexts';
import { useTexts } from '@/core/texts/useTexts';
import { Button, IconButton } from '@/design/controls/Button';
import { Checkbox } from '@/design/controls/Checkbox';
import { Dialog } from '@/design/dialogs/Dialog';
import { CrossIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './observations.css';
import { defaultObservationFilters, type ObservationFilters } from './state';

type ObservationFilterOptionsProps = {
  localFilters: ObservationFilters;
  onClick: (key: keyof ObservationFilters) => void;
};

/**
 * Holds no state: it shows the draft and reports the key of the box that was clicked, and the
 * dialog flips that key.
 */
function ObservationFilterOptions({ localFilters, onClick }: ObservationFilterOptionsProps) {
  const { t } = useTexts();
  return (
    <div className={styles.filterOptions}>
      <Checkbox title={t('filters.passed')} checked={localFilters.passed} onChange={() => onClick('passed')} />
      <Checkbox title={t('filters.tryAgain')} checked={localFilters.tryAgain} onChange={() => onClick('tryAgain')} />
    </div>
  );
}

type ObservationFilterDialogProps = {
  isOpen: boolean;
  onClose: () => void;
  filters: ObservationFilters;
  onApplyFilters: (filters: ObservationFilters) => void;
};

/** Changes count once they are applied. */
export function ObservationFilterDialog({ isOpen, onClose, filters, onApplyFilters }: ObservationFilterDialogProps) {
  const { t } = useTexts();
  const isMobile = useIsMobile();
  // The prop is only the starting value; useState ignores it in later renders, so close has to
  // copy it again.
  const [localFilters, setLocalFilters] = useState(filters);
  // Resets the draft because the parent keeps this component mounted while isOpen is false; the
  // dropped ticks would otherwise be back at the next opening.
  const close = () => {
    setLocalFilters(filters);
    onClose();
  };
  // Needs no reset, since the draft is what the parent has just been given.
  const submitAndClose = () => {
    onApplyFilters(localFilters);
    onClose();
  };
  // Counts the draft and not the filters in force: { passed: true, tryAgain: false } puts a 1 on
  // the button before anything is applied.
  const count = Object.values(localFilters).filter(Boolean).length;
  return (
    <Dialog
      isOpen={isOpen}
      isClosable={false}
      isFullScreen={isMobile}
      animationType={isMobile ? 'fadeIn' : undefined}
      className={styles.filterDialog}
      aria-label={t('filters.title')}
    >
      <header className={styles.filterHead}>
        <IconButton
          type="button"
          variant="transparent"
          icon={CrossIcon}
          iconColor="text"
          aria-label={t('common.dismiss')}
          onClick={close}
          testId="close-dialog-button"
        />
        <Typography as="h2" variant="subtitle1" textTransform="none" m={0}>
          {t('filters.title')}
        </Typography>
        <Button type="button" variant="light" size="sm" onClick={() => setLocalFilters(defaultObservationFilters)}>
          {t('common.clear')}
        </Button>
      </header>
      <ObservationFilterOptions
        localFilters={localFilters}
        onClick={(key) => setLocalFilters({ ...localFilters, [key]: !localFilters[key] })}
      />
      <footer className={styles.filterFoot}>
        <Button type="button" variant="primary" size="lg" className={styles.applyFilters} onClick={submitAndClose}>
          {t('filters.apply')} ({count})
        </Button>
      </footer>
    </Dialog>
  );
}
