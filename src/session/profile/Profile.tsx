/*
 * Draws the signed-in user's picture, name and e-mail address, a button to sign out and the
 * version of the app. All of the user's data comes from the store through selectors. The button
 * just dispatches an action; the progress of signing out comes back as a loading flag.
 */
import { useDispatch, useSelector } from 'react-redux';
import { APP_VERSION, appConfig } from '@/core/config/appConfig';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { Avatar } from '@/design/feedback/Avatar';
import { UserIcon } from '@/design/icons/icons';
import { Box } from '@/design/primitives/Box';
import { Typography } from '@/design/primitives/Typography';
import { logoutActions } from '../logout/actions';
import { logoutSelectors } from '../logout/selectors';
import { userSelectors } from '../user/selectors';

/** Who is signed in, and the way out. The learner's records and settings are still to come. */
export function Profile() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const user = useSelector(userSelectors.getUser);
  // Held in the store and not in this component, so the button shows the progress wherever the
  // sign-out was started.
  const isSigningOut = useSelector(logoutSelectors.getLoading);
  // The name may be empty. The avatar then gets the icon as its child, and the heading below it
  // stays empty.
  const name = userSelectors.getUserFriendlyName(user);
  return (
    <Box flex flexDirection="column" alignItems="center" p={3} style={{ maxWidth: 480, margin: '0 auto' }}>
      <Avatar size="xxlg" src={user.avatarUrl && appConfig.imageUrl(user.avatarUrl)} alt={name}>
        {!name && <UserIcon width={64} height={64} />}
      </Avatar>
      <Typography variant="title3" as="h2" mt={2} textAlign="center" wordBreak="break-word">
        {name}
      </Typography>
      <Typography color="textMuted" mb={4} textAlign="center" wordBreak="break-word">
        {user.email}
      </Typography>
      <Button
        type="button"
        variant="primary"
        size="lg"
        isFullWidth
        testId="signOut"
        isLoading={isSigningOut}
        onClick={() => dispatch(logoutActions.userLogout(true, true))}
      >
        {t('profile.sign-out.action')}
      </Button>
      <Typography variant="subtext" color="textMuted" mt={2}>
        {APP_VERSION}
      </Typography>
    </Box>
  );
}
