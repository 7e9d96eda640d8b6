/*
 * Fills the screen with a notice about the unverified account and leaves signing out as the one
 * action. The button dispatches the logout and shows its progress from the logout state.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { Box } from '@/design/primitives/Box';
import { Typography } from '@/design/primitives/Typography';
import { logoutActions } from '../logout/actions';
import { logoutSelectors } from '../logout/selectors';
import { notice } from './UserNotVerified.css';

/** The learner's account waits for an administrator. Meanwhile somebody else may use the device. */
export function UserNotVerified() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  // The `useSelector` among the button's props is a hook of this component, so the button must not
  // become conditional and no early return may come before it.
  return (
    <div className={notice}>
      <Box textAlign="center" style={{ maxWidth: 480 }}>
        <Typography color="fixedWhite" as="p">
          {t('user-not-verified.body1')}
          <br />
          {t('user-not-verified.body2')}
        </Typography>
        <Button
          variant="pale"
          size="lg"
          mt={3}
          testId="signOut"
          isLoading={useSelector(logoutSelectors.getLoading)}
          onClick={() => dispatch(logoutActions.userLogout(true, true))}
        >
          {t('profile.sign-out.action')}
        </Button>
      </Box>
    </div>
  );
}
