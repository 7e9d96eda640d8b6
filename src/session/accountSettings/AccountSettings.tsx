/*
 * Draws the account settings: the language, and with a connection also switching, linking, the
 * password and deletion. What may be shown is worked out from the user and the connection in the
 * store. The language picker and the delete dialog dispatch for themselves, while the switch
 * picker reports back to a callback here. A running switch replaces the whole screen with a status
 * card.
 */
import { type ReactNode, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { isChinaEdition } from '@/core/config/appConfig';
import { configSelectors } from '@/core/config/selectors';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { userSelectors } from '../user/selectors';
import { linkAccountActions } from './actions';
import { DeleteAccountDialog } from './DeleteAccountDialog';
import { LanguagePicker } from './LanguagePicker';
import { SettingsCard, SettingsGroup, SettingsRow } from './SettingsRow';
import { SwitchAccountPicker } from './SwitchAccountPicker';
import { accountSettingsSelectors, profileSelectors } from './selectors';
import * as styles from './settings.css';

/**
 * Defined outside of `AccountSettings`, so that it stays the same component between renders: one
 * made anew each time would remount everything inside it.
 */
const Screen = ({ children }: { children: ReactNode }) => (
  <div className={styles.ground}>
    <div className={styles.screen}>{children}</div>
  </div>
);

/** Without a connection only the language can be changed. */
export function AccountSettings() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const accounts = useSelector(profileSelectors.getAccounts);
  const user = useSelector(userSelectors.getUser);
  const isOnline = useSelector(configSelectors.isOnline);
  const isSwitchLoading = useSelector(accountSettingsSelectors.getIsSwitchAccountLoading);
  // Kept here and not in the dialog, which is unmounted while there is no connection: if it was
  // open, it is open again once the connection is back.
  const [isDeleteOpen, setIsDeleteOpen] = useState(false);

  // The outcome is not awaited: it comes back through the store, as `isSwitchLoading`.
  const switchAccount = (userId: string) => void dispatch(linkAccountActions.switchAccount(userId));
  // This return must stay below the hooks, since React needs the same hooks in the same order on
  // each render.
  if (isSwitchLoading) {
    return (
      <Screen>
        <SettingsCard className={styles.switching} role="status">
          <WebUiTypography variant="titleLarge" component="h2" textAlign="center">
            {t('profile.switching-accounts')}
          </WebUiTypography>
        </SettingsCard>
      </Screen>
    );
  }
  // Either is enough: an individual learner in any edition, or any user in the China edition.
  const canDelete = userSelectors.isIndividualLearner(user) || isChinaEdition();
  return (
    <Screen>
      <SettingsGroup>
        <SettingsRow>
          {t('profile.select-language')}
          <LanguagePicker />
        </SettingsRow>
        {isOnline && Boolean(accounts?.length) && (
          <SettingsRow>
            {t('profile.switch-account')}
            <SwitchAccountPicker accounts={user.accounts} selectedUser={user.name} onSwitchAccount={switchAccount} />
          </SettingsRow>
        )}
        {isOnline && !userSelectors.isDemo(user) && (
          <SettingsRow onClick={() => __router.navigate('linkAccounts', {})}>{t('profile.sync.link')}</SettingsRow>
        )}
        {isOnline && !user.ssoDetails && (
          <SettingsRow onClick={() => __router.navigate('changePassword', {})}>
            {t('profile.change-password.title')}
          </SettingsRow>
        )}
      </SettingsGroup>
      {isOnline && canDelete && (
        <>
          <Button
            type="button"
            variant="transparent"
            size="lg"
            className={styles.deleteAccount}
            onClick={() => setIsDeleteOpen(true)}
          >
            {t('profile.delete-account')}
          </Button>
          <DeleteAccountDialog isOpen={isDeleteOpen} onClose={() => setIsDeleteOpen(false)} />
        </>
      )}
    </Screen>
  );
}
