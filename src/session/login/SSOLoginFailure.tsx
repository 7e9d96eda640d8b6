/*
 * Explains that signing in with a token has failed and offers one way on. What it offers depends
 * on whether the store still has a user, since a failed token need not end an existing session.
 */
import { useSelector } from 'react-redux';
import { useRouteParams } from '@/core/router/hooks';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { EmptyStateCard } from '@/design/feedback/EmptyStateCard';
import { CardsIllustration } from '@/design/illustrations/CardsIllustration';
import { Typography } from '@/design/primitives/Typography';
import { userSelectors } from '../user/selectors';

/** Where a token ends that the back end does not accept. The way on is the form for whoever came from there. */
export function SSOLoginFailure() {
  const { query } = useRouteParams<'ssoLoginFailure'>();
  const { t } = useTexts();
  // The `id` decides, not the name. With one, the button continues to the home page as that user.
  // Without one, `from=link` in the query leads to the login form, and a different or missing
  // value to the company form.
  const { id, name } = useSelector(userSelectors.getUser);
  return (
    <EmptyStateCard isFullScreen border={false} p={3} gap={3} image={<CardsIllustration width={150} height={150} />}>
      <Typography variant="subtitle1" textTransform="none" style={{ maxWidth: 440 }}>
        {t('sso-login.error.server')}
      </Typography>
      {id && <Typography variant="paragraph">{t('sso-login.still-signed-in', { name })}</Typography>}
      {id ? (
        <Button variant="primary" size="lg" onClick={() => __router.navigate('home', {}, true)}>
          {t('sso-login.continue-as', { name })}
        </Button>
      ) : (
        <Button
          variant="primary"
          size="lg"
          onClick={() => __router.navigate(query?.from === 'link' ? 'login' : 'ssoLogin', {})}
        >
          {t('sso-login.error-action')}
        </Button>
      )}
    </EmptyStateCard>
  );
}
