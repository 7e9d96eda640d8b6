/*
 * Tells a learner that the mail for a new password is on its way and offers to send it again. The
 * whole forgotPassword slice goes to EmailLinkPage, which decides between the spinner, the refusal
 * and the words given here. Sending again uses the address kept in the slice; the reducer then
 * sets loading and clears the error, which brings the spinner back.
 */
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { forgotPasswordActions } from './actions';
import { EmailLinkPage } from './EmailLinkPage';

export function ForgotPassword() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const link = useSelector(({ forgotPassword }: RootState) => forgotPassword);
  return (
    <EmailLinkPage
      link={link}
      onResend={() => dispatch(forgotPasswordActions.resetPassword(link.email))}
      resendText={`${t('forgot-password.screens.didntGetIt')} ${t('forgot-password.screens.resendEmail')}`}
    >
      <WebUiTypography variant="titleLarge" component="h1">
        {t('forgot-password.screens.help')}
      </WebUiTypography>
      <Typography variant="paragraph" as="p" mt={2} testId="sent-email">
        {t('forgot-password.screens.sentEmailTo')} <strong>{link.email}</strong>
      </Typography>
      <Typography variant="paragraph" as="p" mt={2}>
        {t('forgot-password.screens.checkJunk')}
      </Typography>
      <Typography variant="paragraph" as="p" mt={2}>
        {t('forgot-password.screens.checkEmail')}
      </Typography>
    </EmailLinkPage>
  );
}
