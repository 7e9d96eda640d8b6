/*
 * Draws the page that follows a request for a mail with a link, for the forgotten password as for
 * the magic link. The link state picks one of three views: a spinner while loading, the refusal if
 * there is an error, otherwise the animation, the caller's words and a link to send again. Nothing
 * is stored here; sending again is left to onResend.
 */
import type { ReactNode } from 'react';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import { routeUrls } from '@/core/router/routes';
import { useTexts } from '@/core/texts/useTexts';
import sending from '@/design/animations/lottie-email-send.json';
import { Button } from '@/design/controls/Button';
import { CentredLoading } from '@/design/feedback/Loading';
import { Typography } from '@/design/primitives/Typography';
import { AuthCardAnimation, AuthCardLayout } from '../forms/layouts';
import { ServerErrorMessage } from '../forms/ServerErrorMessage';
import * as styles from './passwordRecovery.css';
import type { EmailLinkState } from './state';

/**
 * These two refusals get a button to the SSO login, as another mail would be refused too.
 */
const signsInElsewhere = (code?: string) =>
  code === ServerErrorCode.MagicLinkIsNotAllowed || code === ServerErrorCode.ResetPasswordIsNotAllowed;

function ResendEmailLink({ onClick, children }: { onClick: () => void; children: ReactNode }) {
  return (
    <button type="button" aria-label="resend email" onClick={onClick} className={styles.resend}>
      {children}
    </button>
  );
}

/**
 * Offers at most one way on: the SSO button for the two codes above, nothing for an invited user
 * who is not verified, and the resend link passed as children for other codes, a missing one
 * included.
 */
function Refusal({ link, children }: { link: EmailLinkState; children: ReactNode }) {
  const { t } = useTexts();
  const code = link.error?.code;
  return (
    <>
      <Typography variant="paragraph" as="p" role="alert">
        <ServerErrorMessage errorCode={code} />
      </Typography>
      {signsInElsewhere(code) && (
        <Button
          variant="pale-dark"
          size="lg"
          mt={3}
          onClick={() => __router.navigate('ssoLogin', { query: { businessId: link.ssoCompanyId } })}
        >
          {t('login.options.single-sign-on')}
        </Button>
      )}
      {!signsInElsewhere(code) && code !== ServerErrorCode.InvitedUserIsNotVerified && children}
    </>
  );
}

type Props = {
  link: EmailLinkState;
  onResend: () => void;
  /** The words of the link that sends the mail again, and those after a failure. */
  resendText: string;
  /**
   * Falls back to resendText, as it does for the forgotten password.
   */
  retryText?: string;
  /** What there is to say once the mail is on its way. */
  children: ReactNode;
};

/** A mail is on its way, or why not. */
export function EmailLinkPage({ link, onResend, resendText, retryText = resendText, children }: Props) {
  // Takes the place of the whole page, so the resend link can't be pressed again while a request
  // runs.
  if (link.loading) return <CentredLoading />;
  return (
    <AuthCardLayout parentPath={routeUrls.login.create({})}>
      <div className={styles.message}>
        {link.error ? (
          <Refusal link={link}>
            <ResendEmailLink onClick={onResend}>{retryText}</ResendEmailLink>
          </Refusal>
        ) : (
          <>
            <AuthCardAnimation data={sending} autoplay loop />
            {children}
            <ResendEmailLink onClick={onResend}>{resendText}</ResendEmailLink>
          </>
        )}
      </div>
    </AuthCardLayout>
  );
}
