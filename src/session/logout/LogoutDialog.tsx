import { useDispatch, useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { SmallDialog } from '@/design/dialogs/SmallDialog';
import { Box } from '@/design/primitives/Box';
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
    dispatch(logoutActions.userLogout(true, false));
    close();
  };
  return (
    <SmallDialog isOpen={isOpen} onClose={close} aria-label={t('logout.title')}>
      <Box p={3} textAlign="center">
        <WebUiTypography variant="titleLarge" component="h2">
          {t('logout.title')}
        </WebUiTypography>
        <Typography variant="paragraph" textAlign="center" my={2}>
          {t('logout.main')}
        </Typography>
        <Button variant="transparent" isFullWidth onClick={signOut}>
          {t('logout.confirm')}
        </Button>
        <Button variant="transparent" isFullWidth onClick={close}>
          {t('logout.cancel')}
        </Button>
      </Box>
    </SmallDialog>
  );
}
