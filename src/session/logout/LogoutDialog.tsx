/*
 * Asks whether to sign out although something could not be sent. Whether it shows is read from the
 * store, so the sign-out workflow opens it with an action, and both buttons, like dismissing it,
 * end in the action that closes it. Confirming starts a new sign-out.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { DialogActionButton, SmallDialog } from '@/design/dialogs/SmallDialog';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { logoutActions } from './actions';
import { logoutSelectors } from './selectors';

/** What the learner did could not be saved: they choose between staying and losing it. */
export function LogoutDialog() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const isOpen = useSelector(logoutSelectors.getDialogOpen);
  const close = () => dispatch(logoutActions.closeLogoutDialog());
  const signOut = () => {
    // Leads to the login page and does not wait for the queue: waiting again could fail the same
    // way and open this dialog once more.
    dispatch(logoutActions.userLogout(true, false));
    close();
  };
  return (
    <SmallDialog isOpen={isOpen} onClose={close} aria-label={t('logout.title')}>
      <WebUiTypography variant="titleLarge" component="h2">
        {t('logout.title')}
      </WebUiTypography>
      <Typography variant="paragraph" mt={2}>
        {t('logout.main')}
      </Typography>
      <DialogActionButton variant="transparent" onClick={signOut}>
        <Typography variant="button" color="red">
          {t('logout.confirm')}
        </Typography>
      </DialogActionButton>
      <DialogActionButton variant="transparent" onClick={close}>
        {t('logout.cancel')}
      </DialogActionButton>
    </SmallDialog>
  );
}
