/*
 * Offers company sign-in and registration below the login form, for as long as the name field is
 * empty. The links lead to other routes and leave the form's state alone; the one to registration
 * also records the click. The China edition adds a registration link with a fixed code for the
 * content library.
 */
import { isChinaEdition } from '@/core/config/appConfig';
import { useIsMobile } from '@/core/layout/contexts';
import { Link } from '@/core/router/Link';
import { routeUrls } from '@/core/router/routes';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { ButtonLink } from '@/design/controls/Button';
import { Box } from '@/design/primitives/Box';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './Login.css';
import { StillLife } from './StillLife';

/** For learners without a name and password of their own. */
export function OtherWaysIn() {
  const { t } = useTexts();
  const isMobile = useIsMobile();
  // On phones the drawing comes first and takes the height that the shelf leaves over. Its room
  // may shrink to nothing, and below 120px, at 119px for instance, the drawing is hidden rather
  // than squeezed.
  return (
    <>
      {isMobile && (
        <div className={styles.stillLifeRoom}>
          <StillLife className={styles.stillLife} />
        </div>
      )}
      <Box textAlign="center" className={isMobile ? styles.shelf : undefined}>
        <ButtonLink to={routeUrls.ssoLogin.create({})} variant="light" size="lg" isFullWidth>
          {t('sso-login.login')}
        </ButtonLink>
        <Typography variant="small" color="textMuted" as="p" mt={2}>
          {t('invite-code.title')}{' '}
          <Link
            to={routeUrls.signup.create({})}
            className={styles.link}
            onClick={() => trackingPlan.clickRegisterHereOnLogin()}
          >
            {t('register.sign-up-here')}
          </Link>
        </Typography>
        {isChinaEdition() && (
          <Typography variant="small" color="textMuted" as="p" mt={1}>
            <Link to={routeUrls.register.create({ code: 'content-library' })} className={styles.link}>
              {t('register.sign-up-content-library')}
            </Link>
          </Typography>
        )}
      </Box>
    </>
  );
}
