/*
 * Lets a learner choose a new password after following a mailed link. ResetPassword takes email
 * and token from the store, looks at the query of the address when there is no token, and shows a
 * page for a broken link, a spinner or the form. React Final Form holds what is typed and checks
 * that both entries match, while the form component tracks separately whether the password is
 * acceptable. Submitting dispatches the request, and its progress and error come back through the
 * same slice.
 */
import { type FormEventHandler, useState } from 'react';
import { Form, useFormState } from 'react-final-form';
import { useDispatch, useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import { useRouteParams } from '@/core/router/hooks';
import { Link } from '@/core/router/Link';
import { routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { CentredLoading } from '@/design/feedback/Loading';
import { AnimatedCollapse } from '@/design/motion/AnimatedCollapse';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { AuthCardLayout } from '../forms/layouts';
import { NewPasswordFields } from '../forms/NewPasswordFields';
import { ErrorLine } from '../forms/ServerErrorMessage';
import { resetLostPasswordActions } from './actions';
import * as styles from './passwordRecovery.css';

type Values = { newPassword: string; confirmPassword: string };

/**
 * The starting point from which the form tells whether anything has been typed; until then it is
 * pristine and the button stays disabled.
 */
const noValues: Values = { newPassword: '', confirmPassword: '' };

function ResetPasswordForm({ email, onSubmit }: { email: string; onSubmit: FormEventHandler }) {
  const { t } = useTexts();
  const isMobile = useIsMobile();
  // Starts as bad, so the button stays disabled until NewPasswordFields reports otherwise through
  // the setter. The form's own validation does not cover this: it only compares the two entries.
  const [isBadPassword, setIsBadPassword] = useState(true);
  const { submitting, pristine, invalid } = useFormState<Values>({
    subscription: { submitting: true, pristine: true, invalid: true },
  });
  return (
    <form data-testid="reset-password-form" noValidate onSubmit={onSubmit} className={styles.form}>
      <WebUiTypography variant="titleLarge" component="h1" textAlign={isMobile ? 'left' : 'center'}>
        {t('reset-password.reset-your-password')}
      </WebUiTypography>
      {/* Password managers learn whose password this is. */}
      <input type="email" autoComplete="username" value={email} readOnly hidden />
      <NewPasswordFields isBadPassword={isBadPassword} setIsBadPassword={setIsBadPassword} />
      <Button
        type="submit"
        variant="primary"
        size="lg"
        isFullWidth
        testId="reset-button"
        isDisabled={submitting || pristine || invalid || isBadPassword}
        mt={3}
      >
        {t('reset-password.reset-password')}
      </Button>
    </form>
  );
}

/** A mail program may have cut the address off. With the learner's own, another mail is a press away. */
function BrokenLink({ email }: { email?: string }) {
  const { t } = useTexts();
  // Serves as the parent page, and as the target of the link when no email is known.
  const login = routeUrls.login.create({});
  return (
    <AuthCardLayout parentPath={login}>
      <Typography variant="paragraph" as="p" textAlign="center" role="alert">
        {t('server-error.not-specified-title')}
      </Typography>
      <Link to={email ? routeUrls.forgotPassword.create({ query: { email } }) : login} className={styles.backToLogin}>
        {t('login.forgot-password')}
      </Link>
    </AuthCardLayout>
  );
}

/** Where the link of the mail leads that a learner without a password has asked for. */
export function ResetPassword() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const { email, token, loading, error } = useSelector(({ resetPassword }: RootState) => resetPassword);
  // The error belongs to the confirmation, and an empty one fails even if both are empty: "" with
  // "" is refused, "abc" with "abc" passes.
  const validate = ({ newPassword, confirmPassword }: Values) =>
    confirmPassword && confirmPassword === newPassword ? {} : { confirmPassword: t('validation.passwords-dont-match') };
  const submit = ({ newPassword }: Values) => {
    // The request needs both values from the link; with either missing, submitting does nothing.
    if (email && token) dispatch(resetLostPasswordActions.resetPassword(email, token, newPassword));
  };
  // With neither value in the store the page waits too: the address may hold them while setParams
  // has yet to bring them into the slice.
  const isWaiting = loading || !(token || email);
  // The query counts only while the store has no token. Then it must hold both email and secret,
  // or the link is taken as broken; an email alone still lets BrokenLink point to another mail.
  const { query } = useRouteParams<'resetPassword'>();
  // Once it is used, the address has forgotten the secret.
  if (!token && !(query?.email && query.secret)) return <BrokenLink email={query?.email} />;
  return (
    <>
      {isWaiting && <CentredLoading bgColor="white" />}
      {/* The form outlasts the wait: what was typed is there again after a refusal. */}
      <div hidden={isWaiting} className={styles.page}>
        <AuthCardLayout parentPath={routeUrls.login.create({})}>
          <Form<Values> initialValues={noValues} validate={validate} onSubmit={submit}>
            {({ handleSubmit }) => <ResetPasswordForm email={email} onSubmit={handleSubmit} />}
          </Form>
          <AnimatedCollapse show={Boolean(error)}>
            <ErrorLine>{error}</ErrorLine>
          </AnimatedCollapse>
          <Link to={routeUrls.login.create({})} className={styles.backToLogin}>
            {t('reset-password.back-to-login')}
          </Link>
        </AuthCardLayout>
      </div>
    </>
  );
}
