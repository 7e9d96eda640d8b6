/*
 * Shows the learner's avatar as a button with a menu to take, choose or remove a picture. On a
 * device the file comes from the media picker, in a browser from a hidden file input that the menu
 * item clicks, and both hand it to onChange. Sending and removing are left to the parent, which
 * answers through avatarUrl, loading and progress.
 */
import { supportedFormatsAsString } from '@slides/uploads';
import { type ChangeEvent, useRef } from 'react';
import { useSelector } from 'react-redux';
import type { MediaFile } from '@/core/device/fileSystem';
import { MediaPicker, type MediaSource } from '@/core/device/mediaPicker';
import { platform } from '@/core/device/platform';
import { useLatePick } from '@/core/device/useLatePick';
import { Monitoring } from '@/core/monitoring/monitoring';
import { useTexts } from '@/core/texts/useTexts';
import { Avatar } from '@/design/feedback/Avatar';
import { Loading } from '@/design/feedback/Loading';
import { PencilIcon, UserIcon } from '@/design/icons/icons';
import { Dropdown } from '@/design/menus/Dropdown';
import { DropdownItem } from '@/design/menus/DropdownItem';
import { colors } from '@/design/theme/colors';
import { userSelectors } from '@/session/user/selectors';
import * as styles from './Profile.css';

type AvatarPickerProps = {
  avatarUrl?: string;
  name: string;
  /**
   * Leaves the plain avatar, without button or menu.
   */
  disabled: boolean;
  /**
   * Lays the progress ring over the picture, where a progress of 0.456 is announced as 46. The
   * menu can still be opened meanwhile.
   */
  loading: boolean;
  /** How much of a new picture has been sent, from 0 to 1. */
  progress?: number;
  /**
   * Has to cope with undefined, which comes when the browser's input holds no file.
   */
  onChange: (file?: MediaFile) => void;
  onRemove: () => void;
};

/** The learner's picture, and what they can do about it. */
export function AvatarPicker({ avatarUrl, name, disabled, loading, progress = 0, ...props }: AvatarPickerProps) {
  const { t } = useTexts();
  const { t: tUploader } = useTexts('tq-web-ui');
  const { onChange, onRemove } = props;
  const input = useRef<HTMLInputElement>(null);

  // pickFile and useLatePick have to be given the same string. The user's id in it keeps the
  // places of two learners apart.
  const place = `avatar ${useSelector(userSelectors.getId)}`;
  useLatePick(place, onChange);

  const pickOnDevice = async (source: MediaSource) => {
    try {
      const file = await MediaPicker.pickFile({ source, type: 'image', place });
      // A pick that brings no file ends here without a call, unlike in pickOnWeb.
      if (file) onChange(file);
    } catch (error) {
      // The menu items do not await this function, so an error that left it would become an
      // unhandled rejection. The picture stays as it was.
      Monitoring.captureException(error);
    }
  };
  const pickOnWeb = ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
    // The file has to be read before the value is emptied, as that empties the list of files too.
    onChange(currentTarget.files?.[0]);
    // The same file may be chosen again.
    currentTarget.value = '';
  };
  const isDevice = platform.isDevice();

  // Made once for both returns below. The icon is handed over only when there is no name.
  const avatar = (
    <Avatar size="xlg" src={avatarUrl} alt={name}>
      {!name && <UserIcon size="xl" />}
    </Avatar>
  );
  // Stands below the hooks, because React needs them called in the same order on each render, even
  // when disabled changes.
  if (disabled) return avatar;
  return (
    <>
      <Dropdown
        closeOnClickItem
        matchTriggerWidth={false}
        placement="bottom"
        trigger={
          <button
            type="button"
            id="profile-avatar"
            className={styles.avatarButton}
            aria-label={t('common.choose-photo')}
          >
            {avatar}
            {loading && (
              <span
                role="progressbar"
                aria-label={tUploader('uploader.uploading')}
                aria-valuenow={Math.round(100 * progress)}
                className={styles.upload}
                style={{ '--progress': progress } as React.CSSProperties}
              >
                <Loading color={colors.fixedWhite} />
              </span>
            )}
            <span className={styles.pencil}>
              <PencilIcon size="sm" color="textBlue" />
            </span>
          </button>
        }
      >
        {isDevice && <DropdownItem onClick={() => pickOnDevice('camera')}>{t('common.take-photo')}</DropdownItem>}
        <DropdownItem onClick={() => (isDevice ? pickOnDevice('library') : input.current?.click())}>
          {t('common.choose-photo')}
        </DropdownItem>
        {avatarUrl && <DropdownItem onClick={onRemove}>{t('common.remove')}</DropdownItem>}
      </Dropdown>
      <input ref={input} type="file" accept={supportedFormatsAsString('image')} hidden onChange={pickOnWeb} />
    </>
  );
}
