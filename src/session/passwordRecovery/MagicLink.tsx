/*
 * Tells a learner that a sign-in link has been mailed, with the address in bold inside the
 * translated sentence. EmailLinkPage gets the magicLink slice and chooses what to show.
 */
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { magicLinkActions } from './actions';
import { EmailLinkPage } from './EmailLinkPage';

export function MagicLink() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const link = useSelector(({ magicLink }: RootState) => magicLink);
  const { email } = link;
  // Cuts the sentence at the address, wherever the language puts it: for an address A, "Sent to A
  // today" gives "Sent to " and " today".
  const [before, after] = t('magic-link.to-sign-in', { email }).split(email);
  return (
    <EmailLinkPage
      link={link}
      onResend={() => dispatch(magicLinkActions.sendMagicLink(email))}
      resendText={t('magic-link.resend-email')}
      retryText={t('forgot-password.screens.resendEmail')}
    >
      <WebUiTypography variant="titleLarge" component="h1">
        {t('magic-link.check-email')}
      </WebUiTypography>
      <Typography variant="paragraph" as="p" mt={2}>
        {before}
        <strong>{email}</strong>
        {after}
      </Typography>
    </EmailLinkPage>
  );
}
