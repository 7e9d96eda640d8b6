/*
 * Takes a company's identifier and dispatches `ssoCheck` with it, without the spaces around it.
 * The field starts with the company from the route, if there is one. Progress and refusal come
 * back through the store, where the check and the sign-in after it have separate loading flags;
 * the button shows both as one wait.
 */
import type { FormEventHandler } from 'react';
import { Form, useFormState } from 'react-final-form';
import { useDispatch, useSelector } from 'react-redux';
import { routeUrls } from '@/core/router/routes';
import { getCompanyId } from '@/core/router/selectors';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { FormLabel, FormTextField } from '../forms/fields';
import { SignInBackLink, SignInLayout } from '../forms/layouts';
import { useConsent } from '../forms/useConsent';
import { useFocusAfterRefusal } from '../forms/useFocusAfterRefusal';
import { sessionActions } from './actions';
import { sessionSelectors } from './selectors';

type Values = { businessId?: string };

/**
 * The refusal is shown as the text it is, with a capital: "unknown company" becomes "Unknown
 * company". An empty text stays empty.
 */
const upperFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

function SSOLoginForm({ onSubmit }: { onSubmit: FormEventHandler }) {
  const { t } = useTexts();
  // These flags tell whether the field still holds what was refused. On arrival with "acme" and an
  // error nothing was submitted, so `pristine` keeps the message until the first edit. After a
  // submit, `dirtySinceLastSubmit` takes over, because the submitted value then differs from the
  // initial one.
  const { submitting, pristine, submitSucceeded, dirtySinceLastSubmit } = useFormState({
    subscription: { submitting: true, pristine: true, submitSucceeded: true, dirtySinceLastSubmit: true },
  });
  const isChecking = useSelector(sessionSelectors.getSSOCheckLoading);
  const isSigningIn = useSelector(sessionSelectors.getSSOLoginLoading);
  const error = useSelector(sessionSelectors.getSSOCheckError);
  // There is only one step here, so consent is needed before the first submit, not just for a
  // password.
  const { hasConsent, consentBox } = useConsent();
  const form = useFocusAfterRefusal(error);
  // An address may have brought the refusal, without any submit.
  const isAsRefused = submitSucceeded ? !dirtySinceLastSubmit : pristine;

  return (
    <form ref={form} data-testid="sso-login-form" noValidate onSubmit={onSubmit}>
      <WebUiTypography variant="titleLarge" component="h2" testId="sso-login-title">
        {t('sso-login.title')}
      </WebUiTypography>
      <FormLabel htmlFor="businessId">{t('sso-login.form.label')}</FormLabel>
      <FormTextField
        id="businessId"
        name="businessId"
        isFullWidth
        autoCapitalize="none"
        placeholder={t('sso-login.form.placeholder')}
        validate={(value) => (value ? undefined : t('sso-login.form.required'))}
        refusal={error && isAsRefused ? upperFirst(error) : undefined}
      />
      {consentBox}
      <Button
        type="submit"
        variant="primary"
        size="lg"
        isFullWidth
        isLoading={isChecking || isSigningIn}
        isDisabled={submitting || !hasConsent}
        mt={3}
      >
        {t('login.continue')}
      </Button>
    </form>
  );
}

/** Asks for the company whose identity provider signs the learner in. */
export function SSOLogin() {
  const dispatch = useDispatch();
  // Final Form compares initial values by their content, so the new object on each render does not
  // wipe what was typed. A different company id does start the form over.
  const companyId = useSelector(getCompanyId);
  return (
    <SignInLayout>
      <SignInBackLink to={routeUrls.login.create({})} data-testid="back-action" />
      <Form<Values>
        initialValues={{ businessId: companyId }}
        onSubmit={({ businessId = '' }) => void dispatch(sessionActions.ssoCheck(businessId.trim()))}
      >
        {({ handleSubmit }) => <SSOLoginForm onSubmit={handleSubmit} />}
      </Form>
    </SignInLayout>
  );
}
