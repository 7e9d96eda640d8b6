/*
 * Changes a password with two requests in a row: one for the change, one that signs in with the
 * new password and brings the tokens for the session. `usePasswordChange` owns both and tells by
 * flags how far they have come. `ChangePassword` hands its `submit` to the form library, which
 * validates first, and the flags to `ChangePasswordForm`, which draws the fields, the error and
 * the button. If only the sign-in fails, the fields stay locked and the next press repeats that
 * step alone.
 */
import { useState } from 'react';
import { Form, useFormState } from 'react-final-form';
import { useDispatch, useSelector } from 'react-redux';
import { appConfig } from '@/core/config/appConfig';
import { useIsMobile } from '@/core/layout/contexts';
import { pathTo } from '@/core/requests/paths';
import { useQuobbRequest } from '@/core/requests/useQuobbRequest';
import { routeUrls } from '@/core/router/routes';
import { __store } from '@/core/store/createAppStore';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { FadeInOutBox } from '../forms/FadeInOutBox';
import { FormLabel, FormPasswordField } from '../forms/fields';
import { AuthCardLayout } from '../forms/layouts';
import { NewPasswordFields } from '../forms/NewPasswordFields';
import { ErrorLine, ServerErrorMessage } from '../forms/ServerErrorMessage';
import { useFocusAfterRefusal } from '../forms/useFocusAfterRefusal';
import { sessionActions } from '../login/actions';
import { logoutSelectors } from '../logout/selectors';
import { userSelectors } from '../user/selectors';
import * as styles from './settings.css';
import { useSettingsOffline } from './useSettingsOffline';
import { type Values, validateChangePassword } from './validateChangePassword';

/**
 * The form counts as pristine while its values equal these, and its button is disabled for as
 * long.
 */
const noValues: Values = { oldPassword: '', newPassword: '', confirmPassword: '' };

/** Changes the password, and signs in with the new one, so that the learner stays signed in. */
function usePasswordChange() {
  const dispatch = useDispatch();
  const userName = useSelector(userSelectors.getName);
  // Belongs to the render that made `submit`, so after the requests it still tells who began the
  // change. The store is then asked directly for who is signed in now.
  const id = useSelector(userSelectors.getId);
  // Shared by both requests, which are sent by `fetch` inside `submit`. Calling `useSelector`
  // within the literal is fine, as the literal is evaluated on each render without a condition.
  const request = {
    method: 'POST',
    quobbUrl: appConfig.QUOBB_API,
    userToken: useSelector(userSelectors.getToken),
    skip: true,
  } as const;
  const change = useQuobbRequest({ ...request, uri: pathTo('api/users/changePassword') });
  const login = useQuobbRequest({ ...request, uri: pathTo('api/login/learner') });
  // The reply says nothing more, and may be `null`.
  const isChanged = change.data !== undefined;

  // For example, the change succeeds and the sign-in fails: `isChanged` is then true, so a second
  // press skips the first block and goes straight to `login.reset()`.
  const submit = async ({ oldPassword, newPassword, confirmPassword }: Values) => {
    // Once it is changed, the old password would be refused: only the sign-in is tried again.
    if (!isChanged) {
      change.reset();
      // The request calls the repeated password `confirmNewPassword`, the form `confirmPassword`.
      const data = { userName, oldPassword, newPassword, confirmNewPassword: confirmPassword };
      // Compared with `undefined` on purpose: a `null` reply is a success too, and a looser test
      // would stop here with the password changed but no new sign-in.
      if ((await change.fetch(data)) === undefined) return;
    }
    login.reset();
    const reply = await login.fetch({ username: userName, password: newPassword });
    // Not if the learner has signed out in another tab meanwhile.
    if (!reply || userSelectors.getId(__store.getState()) !== id) return;
    // Without a redirect the learner stays on this screen, where the success message and the done
    // button are shown.
    dispatch(sessionActions.sessionLogin(reply.tokens, { redirect: false }));
  };
  // If both hold an error, that of the change is the one shown.
  const failed = [change, login].find(({ error }) => error);
  // `isChanged` without `hasSucceeded` is the state in between: the new password holds, but the
  // sign-in with it has not come through.
  return {
    submit,
    isChanged,
    hasSucceeded: Boolean(login.data),
    isLoading: change.loading || login.loading,
    hasFailed: Boolean(failed),
    errorCode: failed?.errorObject?.errorResponse?.code,
  };
}

/**
 * Derived from the hook, so a flag added there is a prop here at once. `submit` is left out,
 * because the form library wraps it and passes `handleSubmit` instead.
 */
type ChangePasswordFormProps = Omit<ReturnType<typeof usePasswordChange>, 'submit'> & {
  handleSubmit: () => void;
};

function ChangePasswordForm({ handleSubmit, isChanged, hasSucceeded, isLoading, ...request }: ChangePasswordFormProps) {
  const { t } = useTexts();
  const isMobile = useIsMobile();
  // The back end has ended the session: the app is about to leave this screen.
  const isLockedOut = useSelector(logoutSelectors.getLoading);
  // Held here because two places need it: `NewPasswordFields`, which sets it, and the button,
  // which it disables.
  const [isBadPassword, setIsBadPassword] = useState(false);
  // `submitting` lasts until the promise of `submit` settles, so it also covers the gap between
  // the two requests.
  const { submitting, pristine, invalid } = useFormState<Values>({
    subscription: { submitting: true, pristine: true, invalid: true },
  });
  // Goes back to `undefined` while loading, so that a second failure in a row is again a change of
  // value and not the same one.
  const form = useFocusAfterRefusal(isLoading ? undefined : request.hasFailed ? 'failed' : undefined);
  const userName = useSelector(userSelectors.getName);
  // Locks the fields, not the button. After the change the typed password must stay as it is,
  // since the sign-in is tried again with it; the button has its own condition without
  // `isChanged`, so that this remains possible.
  const isDisabled = isLoading || isChanged || isLockedOut;
  return (
    <form
      ref={form}
      noValidate
      onSubmit={(event) => {
        // Otherwise the browser would submit the form itself and load the page anew.
        event.preventDefault();
        handleSubmit();
      }}
      className={styles.form}
    >
      <WebUiTypography variant="titleLarge" component="h1" textAlign={isMobile ? 'left' : 'center'}>
        {t('profile.change-password.title')}
      </WebUiTypography>
      {/* Password managers learn whose password this is. */}
      <input type="text" autoComplete="username" value={userName} readOnly hidden />
      <FormLabel htmlFor="old-password">{t('profile.change-password.current-password-label')}</FormLabel>
      <FormPasswordField
        isFullWidth
        disabled={isDisabled}
        id="old-password"
        name="oldPassword"
        autoComplete="current-password"
        placeholder={t('profile.change-password.current-password-placeholder')}
      />
      <NewPasswordFields disabled={isDisabled} isBadPassword={isBadPassword} setIsBadPassword={setIsBadPassword} />
      <FadeInOutBox show={request.hasFailed}>
        <ErrorLine>
          <ServerErrorMessage errorCode={request.errorCode} />
        </ErrorLine>
      </FadeInOutBox>
      {(isLockedOut || hasSucceeded) && (
        <Typography variant="small" as="p" textAlign="center" mt={2} role="status">
          {t(hasSucceeded ? 'profile.change-password.updated-successfully' : 'profile.change-password.logging-out')}
        </Typography>
      )}
      <Button
        type={hasSucceeded ? 'button' : 'submit'}
        variant="primary"
        size="lg"
        isFullWidth
        mt={3}
        isDisabled={isBadPassword || pristine || invalid || submitting || isLoading}
        onClick={hasSucceeded ? () => __router.navigate('accountSettings', {}) : undefined}
      >
        {t(hasSucceeded ? 'common.done' : 'common.confirm')}
      </Button>
    </form>
  );
}

export function ChangePassword() {
  // Called above `Form`, which needs `submit`; the remaining flags go past it, straight to the
  // drawn form.
  const { submit, ...request } = usePasswordChange();
  useSettingsOffline();
  return (
    <AuthCardLayout parentPath={routeUrls.accountSettings.create({})}>
      <Form<Values> initialValues={noValues} validate={validateChangePassword} onSubmit={submit}>
        {({ handleSubmit }) => <ChangePasswordForm handleSubmit={() => void handleSubmit()} {...request} />}
      </Form>
    </AuthCardLayout>
  );
}
