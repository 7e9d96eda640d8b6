/*
 * Supplies the fields for the two steps of the login form. Their values and validation belong to
 * the surrounding Final Form, under the names `username` and `password` that the submit handler
 * reads. A refused password comes from the store instead and is shown at the field until the
 * learner edits the form.
 */
import { useFormState } from 'react-final-form';
import { useDispatch, useSelector } from 'react-redux';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import { useTexts } from '@/core/texts/useTexts';
import { Typography } from '@/design/primitives/Typography';
import { FadeInOutBox } from '../forms/FadeInOutBox';
import { FormLabel, FormPasswordField, FormTextField } from '../forms/fields';
import { sessionActions } from './actions';
import * as styles from './Login.css';
import { sessionSelectors } from './selectors';

/**
 * The e-mail type does not bar plain user names: the form is `noValidate`, and the check here only
 * asks for some text, so "anna" passes. The way back finds this field by its id.
 */
export function UsernameField() {
  const { t } = useTexts();
  return (
    <>
      <FormLabel htmlFor="username">{t('claim.form.email.label')}</FormLabel>
      <FormTextField
        id="username"
        name="username"
        type="email"
        testId="input-username"
        isFullWidth
        autoComplete="username"
        autoCapitalize="none"
        placeholder={t('login.username-placeholder')}
        validate={(value) => (value ? undefined : t('login.required'))}
      />
    </>
  );
}

/** The address of a learner who signs in with one: it can also receive mail. */
export function PasswordFields({ email }: { email?: string }) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const loginError = useSelector(sessionSelectors.getLoginError);
  const { dirtySinceLastSubmit } = useFormState({ subscription: { dirtySinceLastSubmit: true } });
  // The store may keep the error while the learner types, so the form's state decides too. After
  // "abc" is refused the message shows; typing "abcd" makes `dirtySinceLastSubmit` true and takes
  // it away.
  const isRefused = loginError === ServerErrorCode.InvalidPassword && !dirtySinceLastSubmit;
  return (
    <>
      <FormLabel htmlFor="password">{t('login.password')}</FormLabel>
      <FormPasswordField
        id="password"
        name="password"
        testId="input-password"
        isFullWidth
        autoFocus
        autoComplete="current-password"
        placeholder={t('login.password-placeholder')}
        validate={(value) => (value ? undefined : t('login.password-required'))}
        refusal={isRefused ? t(email ? 'login.email-wrong-pass' : 'login.name-wrong-pass') : undefined}
      />
      <FadeInOutBox show={Boolean(email)}>
        <button
          type="button"
          data-testid="forgot-password"
          className={styles.textButton}
          onClick={(event) => {
            event.stopPropagation();
            // The fallback is for the type: the button is only shown while there is an address.
            dispatch(sessionActions.forgotPassword(email ?? ''));
          }}
        >
          <Typography variant="small" color="textMuted">
            {t('login.forgot-password')}
          </Typography>
        </button>
      </FadeInOutBox>
    </>
  );
}
