import { appConfig } from '@/core/config/appConfig';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import { useTexts } from '@/core/texts/useTexts';
import { WarningIcon } from '@/design/icons/icons';
import { Box } from '@/design/primitives/Box';
import { Typography } from '@/design/primitives/Typography';
import { FadeInOutBox } from '../forms/FadeInOutBox';
import { ServerErrorMessage } from '../forms/ServerErrorMessage';
import * as styles from './Login.css';

const UNKNOWN_LEARNER: (string | undefined)[] = [ServerErrorCode.InvalidUsername, ServerErrorCode.InvalidCredentials];

function UnknownLearner() {
  const { t } = useTexts();
  return (
    <>
      {t('login.invalid-email-or-username')} {t('login.self-enrol')}{' '}
      <a
        href={appConfig.websiteUrl('/course-library/')}
        target="_blank"
        rel="noopener noreferrer"
        className={styles.link}
      >
        {t('login.browse')}
      </a>
    </>
  );
}

/** Why the server refused. A wrong password shows at its field instead. */
export const LoginError = ({ error }: { error?: string }) => (
  <FadeInOutBox show={Boolean(error) && error !== ServerErrorCode.InvalidPassword}>
    <Box flex gap={1} mt={2} role="alert">
      <Box mt={0.5}>
        <WarningIcon color="red" />
      </Box>
      <Typography variant="small" color="red">
        {UNKNOWN_LEARNER.includes(error) ? <UnknownLearner /> : <ServerErrorMessage errorCode={error} />}
      </Typography>
    </Box>
  </FadeInOutBox>
);
