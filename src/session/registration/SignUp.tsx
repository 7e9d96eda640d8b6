/*
 * Asks for an e-mail address and an invite code and hands both to the store to be verified.
 * `SignUp` sets up the form, and `SignUpForm` is a component of its own because `useFormState`
 * works only beneath it. Submitting dispatches one action, and its progress and error come back
 * through the `inviteCodeSignUp` state. An unknown code is reported at its field, other errors in
 * a line below the button.
 */
import type { FormEventHandler } from 'react';
import { Form, useFormState } from 'react-final-form';
import { useDispatch, useSelector } from 'react-redux';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import { routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { FadeInOutBox } from '../forms/FadeInOutBox';
import { FormLabel, FormTextField } from '../forms/fields';
import { formValidators } from '../forms/formValidators';
import { SignInBackLink, SignInLayout } from '../forms/layouts';
import { ErrorLine, ServerErrorMessage } from '../forms/ServerErrorMessage';
import { useConsent } from '../forms/useConsent';
import { useFocusAfterRefusal } from '../forms/useFocusAfterRefusal';
import { inviteCodeSignUpActions } from './actions';

/**
 * Both may be missing: by default react-final-form removes a field from the values when it is
 * emptied.
 */
type Values = { email?: string; inviteCode?: string };

const noValues: Values = { email: '', inviteCode: '' };

function SignUpForm({ onSubmit }: { onSubmit: FormEventHandler }) {
  const { t } = useTexts();
  // Only a change of these two renders the form again through this hook. Another part of the
  // form's state has to be added to the subscription before it can be read here.
  const { submitting, dirtySinceLastSubmit } = useFormState({
    subscription: { submitting: true, dirtySinceLastSubmit: true },
  });
  const { loading, error } = useSelector(({ inviteCodeSignUp }: RootState) => inviteCodeSignUp);
  const { hasConsent, consentBox } = useConsent();
  const form = useFocusAfterRefusal(error);
  // Decides where the error appears. The same flag fills the message at the code field and holds
  // back the general line, so the learner does not read it twice.
  const isUnknownCode = error === ServerErrorCode.InviteCodeNotFound;

  // The error stays in the store after a refusal, so `dirtySinceLastSubmit` is what removes the
  // message at the code: it goes as soon as either field differs from what was sent, and returns
  // if the old values are typed again. The button depends on the consent but not on the rules, so
  // it can be pressed with a field empty; react-final-form then marks the fields as touched and
  // does not call `submit`.
  return (
    <form ref={form} data-testid="invite-code-form" noValidate onSubmit={onSubmit}>
      <WebUiTypography variant="titleLarge" component="h1">
        {t('sign-up.invite-code')}
      </WebUiTypography>
      <FormLabel htmlFor="email">{t('claim.form.email.label')}</FormLabel>
      <FormTextField
        id="email"
        name="email"
        type="email"
        isFullWidth
        autoComplete="email"
        placeholder={t('sign-up.email-placeholder')}
        validate={(value) => formValidators.validateEmail(value)[0]}
      />
      <FormLabel htmlFor="invite-code">{t('sign-up.invite-code')}</FormLabel>
      <FormTextField
        id="invite-code"
        name="inviteCode"
        isFullWidth
        autoComplete="off"
        autoCapitalize="none"
        placeholder={t('sign-up.invite-code-placeholder')}
        validate={(value) => (value ? undefined : t('sign-up.invite-code-required'))}
        refusal={isUnknownCode && !dirtySinceLastSubmit ? t('invite-code.error.credentials') : undefined}
      />
      {consentBox}
      <Button
        type="submit"
        variant="primary"
        size="lg"
        isFullWidth
        isLoading={loading}
        isDisabled={submitting || !hasConsent}
        mt={3}
      >
        {t('login.continue')}
      </Button>
      <FadeInOutBox show={Boolean(error) && !isUnknownCode}>
        <ErrorLine>
          <ServerErrorMessage errorCode={error} />
        </ErrorLine>
      </FadeInOutBox>
    </form>
  );
}

/** For learners who have an invite code and no account. */
export function SignUp() {
  const dispatch = useDispatch();
  // Spaces around a pasted code are cut off, so ` K7 ` is sent as `K7`, while the address goes out
  // as typed. Nothing is returned, so for react-final-form the submit is over at once; the button
  // follows `loading` from the store while the request runs.
  const submit = ({ email = '', inviteCode = '' }: Values) =>
    void dispatch(inviteCodeSignUpActions.verifyInviteCodeSignUp(email, inviteCode.trim()));
  return (
    <SignInLayout>
      <SignInBackLink to={routeUrls.login.create({})} />
      <Form<Values> onSubmit={submit} initialValues={noValues}>
        {({ handleSubmit }) => <SignUpForm onSubmit={handleSubmit} />}
      </Form>
    </SignInLayout>
  );
}
