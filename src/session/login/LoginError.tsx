/*
 * Shows the store's login error below the submit button, in a box that fades. Names or credentials
 * the server does not know get a text with a link to the course library; other codes go to the
 * general message.
 */
import { appConfig } from '@/core/config/appConfig';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import { useTexts } from '@/core/texts/useTexts';
import { FadeInOutBox } from '../forms/FadeInOutBox';
import { ErrorLine, ServerErrorMessage } from '../forms/ServerErrorMessage';
import * as styles from './Login.css';

/**
 * The type admits `undefined` so that `includes` accepts a missing error, which matches neither
 * code.
 */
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
    <ErrorLine>
      {UNKNOWN_LEARNER.includes(error) ? <UnknownLearner /> : <ServerErrorMessage errorCode={error} />}
    </ErrorLine>
  </FadeInOutBox>
);
