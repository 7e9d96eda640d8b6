/*
 * Draws the top of the profile: the avatar with its picker, the name and, where the flags allow
 * it, the star balance. A chosen file goes to the media upload, and the address that comes back is
 * dispatched as the new avatar; removing the picture skips the upload and dispatches a change at
 * once. A failed upload and a failed save share one error line and one retry button.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import type { MediaFile } from '@/core/device/fileSystem';
import { useNewOnReturn } from '@/core/layout/newOnReturn';
import { useMediaUpload } from '@/core/requests/useMediaUpload';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { Box } from '@/design/primitives/Box';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { accountSettingsActions } from '@/session/accountSettings/actions';
import { accountSettingsSelectors } from '@/session/accountSettings/selectors';
import { ErrorLine } from '@/session/forms/ServerErrorMessage';
import { authorDisplayName } from '@/session/user/authorDisplayName';
import { userSelectors } from '@/session/user/selectors';
import { StarBalanceView } from '../stars/StarBalanceView';
import { useStarBalance } from '../stars/useStarBalance';
import { AvatarPicker } from './AvatarPicker';
import * as styles from './Profile.css';

/** Sends a chosen picture and makes it the learner's. What fails on the way can be tried again. */
function useAvatarUpload() {
  const dispatch = useDispatch();
  const [file, setFile] = useState<MediaFile>();
  // It would be sent again.
  useNewOnReturn(Boolean(file));
  const { isUploading, progress, hasFailed, resolved, retry } = useMediaUpload(file);
  // Compared with null and not by truthiness, so whatever string is held here counts as a save
  // that didn't get through.
  const unsavedUrl = useSelector(accountSettingsSelectors.getUnsavedAvatarUrl);
  const save = (avatarUrl: string) => dispatch(accountSettingsActions.updateAvatar(avatarUrl));

  const location = resolved?.location;
  // Depends on the address and not on the resolved object, so a new object with the same address
  // doesn't save the picture twice.
  useEffect(() => {
    if (location) dispatch(accountSettingsActions.updateAvatar(location));
  }, [location, dispatch]);

  return {
    isUploading,
    progress,
    hasFailed: hasFailed || unsavedUrl !== null,
    // Picks up where it failed: with an unsaved address the picture has already been sent and only
    // the save is repeated, otherwise the upload runs again.
    retry: () => (unsavedUrl === null ? retry() : save(unsavedUrl)),
    // A call without a file leaves the earlier choice as it is.
    choose: (chosen?: MediaFile) => chosen && setFile(chosen),
    remove() {
      // Lets go of the file as well: while it is held, choosing the same object again would change
      // no state and start nothing.
      setFile(undefined);
      save('');
    },
  };
}

/** Who the learner is, and how many stars they have. */
export function ProfileHeader() {
  const { t } = useTexts();
  const user = useSelector(userSelectors.getUser);
  const isOnline = useSelector(configSelectors.isOnline);
  const hasNewNavbar = useSelector(userSelectors.hasNewNavbarEnabled);
  const { balance, shouldShowStarBalance } = useStarBalance();
  const upload = useAvatarUpload();
  const name = authorDisplayName(user);
  return (
    <header className={styles.header}>
      <Box testId="profile-avatar" className={styles.avatar}>
        <AvatarPicker
          avatarUrl={user.avatarUrl}
          name={name}
          disabled={!userSelectors.hasAvatarUploadEnabled(user) || !isOnline}
          loading={upload.isUploading}
          progress={upload.progress}
          onChange={upload.choose}
          onRemove={upload.remove}
        />
      </Box>
      {upload.hasFailed && (
        <Box flex flexDirection="column" alignItems="center">
          <ErrorLine>{t('dialog.error.message')}</ErrorLine>
          <Button type="button" variant="tertiary" isDisabled={!isOnline} onClick={upload.retry}>
            {t('common.retry')}
          </Button>
        </Box>
      )}
      <WebUiTypography variant="titleLarge" component="h2" textAlign="center" className={styles.name}>
        {name}
      </WebUiTypography>
      {shouldShowStarBalance && hasNewNavbar && <StarBalanceView balance={balance} />}
    </header>
  );
}
