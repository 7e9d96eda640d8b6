/*
 * Offers one button in two forms: on a device it opens the library through `MediaPicker`,
 * elsewhere it is a label around a hidden file input. Both hand the chosen file to `onChange`, and
 * `place` goes along with the device's pick as well as to `useLatePick`, which gets the same
 * `onChange`.
 */
import type { ChangeEvent } from 'react';
import type { MediaFile } from '@/core/device/fileSystem';
import { MediaPicker } from '@/core/device/mediaPicker';
import { platform } from '@/core/device/platform';
import { useLatePick } from '@/core/device/useLatePick';
import { useTexts } from '@/core/texts/useTexts';
import { IconButton } from '@/design/controls/Button';
import { ImageIcon } from '@/design/icons/icons';
import { visuallyHidden } from '@/design/theme/visuallyHidden.css';
import * as styles from './composer.css';

type MediaFileButtonProps = {
  /** Whose it is, and for which post. */
  place: string;
  /**
   * Only the browser's dialog heeds this; the device's library is asked for all types.
   */
  accept: string;
  disabled: boolean;
  onChange: (file?: MediaFile) => void;
};

/** Attaches a picture or a video: from the device's library, or with the browser's file dialog. */
export function MediaFileButton({ place, accept, disabled, onChange }: MediaFileButtonProps) {
  const { t } = useTexts();
  const label = t('common.choose-photo');
  // Stands before the branch because hooks must run in the same order on every render.
  useLatePick(place, onChange);
  if (platform.isDevice()) {
    const pick = async () => {
      try {
        const file = await MediaPicker.pickFile({ source: 'library', type: 'all', place });
        // A pick that ends without a file leaves what was chosen before as it is.
        if (file) onChange(file);
      } catch (error) {
        console.error(error);
      }
    };
    return (
      <IconButton
        type="button"
        variant="transparent"
        size="lg"
        icon={ImageIcon}
        iconColor="text"
        disabled={disabled}
        aria-label={label}
        onClick={pick}
      />
    );
  }
  const choose = ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
    // The file has to be read first, since clearing the input's value also empties its list of
    // files.
    onChange(currentTarget.files?.[0]);
    // Without this, choosing the same file again would fire no event.
    currentTarget.value = '';
  };
  return (
    <label className={styles.fileButton} data-disabled={disabled || undefined}>
      <input
        type="file"
        accept={accept}
        disabled={disabled}
        className={visuallyHidden}
        aria-label={label}
        onChange={choose}
      />
      <ImageIcon size="lg" color={disabled ? 'greyHover' : 'text'} />
    </label>
  );
}
