/*
 * Signs a learner in with one form in two steps. Final Form holds the typed name and password,
 * while the store holds the step, the loading flag and the server's error. `Login` turns a submit
 * into an action that fits the step; `LoginForm` reads the store again to choose fields, labels
 * and messages. `LoginHead` leads back to the first step, so it has to be rendered inside `Form`,
 * whose context `useForm` needs.
 */
import { type FormEventHandler, useEffect } from 'react';
import { Form, useForm, useFormState } from 'react-final-form';
import { useDispatch, useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { Button, IconButton } from '@/design/controls/Button';
import { ChevronLeftIcon } from '@/design/icons/firstIcons';
import { AnimatedCollapse } from '@/design/motion/AnimatedCollapse';
import { Typography } from '@/design/primitives/Typography';
import { useColorScheme } from '@/design/theme/ColorSchemeProvider';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { FadeInOutBox } from '../forms/FadeInOutBox';
import { SignInLayout } from '../forms/layouts';
import { useConsent } from '../forms/useConsent';
import { useFocusAfterRefusal } from '../forms/useFocusAfterRefusal';
import { sessionActions } from './actions';
import { isEmail } from './isEmail';
import * as styles from './Login.css';
import { LoginError } from './LoginError';
import { PasswordFields, UsernameField } from './LoginFields';
import { OtherWaysIn } from './OtherWaysIn';
import { sessionSelectors } from './selectors';
import { takeOverStartForm } from './startForm';

type Values = { username?: string; password?: string };

/**
 * Both the first render and the way back start from these values. As a constant it stays the same
 * object, so a new render of `Login` gives the form no reason to start over.
 */
const noValues: Values = { username: '', password: '' };

/** The logo, and in the second step the way back in its place. */
function LoginHead({ hasPasswordStep }: { hasPasswordStep: boolean }) {
  const { t } = useTexts();
  const { isDarkMode } = useColorScheme();
  const dispatch = useDispatch();
  const form = useForm();
  const goBack = () => {
    // First, because it leaves the password field.
    document.getElementById('username')?.focus();
    // Unlike a change of the values alone, a restart also forgets which fields were touched or
    // submitted, so no old message stays. The name is emptied too, which brings the other ways in
    // back into view.
    form.restart(noValues);
    dispatch(sessionActions.setLoginFormStep('initial'));
  };
  return (
    <div className={styles.head} data-has-back={hasPasswordStep || undefined}>
      <AnimatedCollapse show={!hasPasswordStep}>
        <img
          src={`${import.meta.env.BASE_URL}images/${isDarkMode ? 'logo-white' : 'logo'}.svg`}
          alt="Kestova"
          width={120}
          height={48}
          className={styles.logo}
        />
      </AnimatedCollapse>
      <AnimatedCollapse show={hasPasswordStep}>
        <IconButton
          type="button"
          variant="transparent"
          icon={ChevronLeftIcon}
          iconSize="md"
          iconColor="text"
          aria-label={t('generic.back')}
          onClick={goBack}
          className={styles.back}
        />
      </AnimatedCollapse>
    </div>
  );
}

function LoginForm({ onSubmit }: { onSubmit: FormEventHandler }) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  // Typing renders this component again, because `values` is subscribed to. `submitting` ends as
  // soon as `submit` returns, since nothing waits for the dispatch; the request itself shows
  // through `isLoading`.
  const { values, submitting } = useFormState<Values>({ subscription: { values: true, submitting: true } });
  const hasPasswordStep = useSelector(sessionSelectors.getLoginFormStep) === 'show-password';
  const isLoading = useSelector(sessionSelectors.getLoginLoading);
  const loginError = useSelector(sessionSelectors.getLoginError);
  const { hasConsent, consentBox } = useConsent();
  // The hook acts when the error changes, and the form must carry its ref. It moves the focus only
  // from the page body or a form button, so somebody typing in a field is not interrupted.
  const form = useFocusAfterRefusal(loginError);
  // The ref object stays the same from render to render, so this runs after mounting and not on
  // each keystroke.
  useEffect(() => {
    if (form.current) takeOverStartForm(form.current);
  }, [form]);
  // An emptied field may be missing from the values, hence the default.
  const { username = '' } = values;
  const email = isEmail(username) ? username : undefined;

  return (
    <>
      <LoginHead hasPasswordStep={hasPasswordStep} />
      <form ref={form} data-testid="login-form" noValidate onSubmit={onSubmit} className={styles.form}>
        <div>
          <WebUiTypography variant="titleLarge" component="h2">
            {t('login.kestova')}
          </WebUiTypography>
          <UsernameField />
          <AnimatedCollapse show={hasPasswordStep}>
            <PasswordFields email={email} />
          </AnimatedCollapse>
          {consentBox}
          <Button
            type="submit"
            variant="primary"
            size="lg"
            isFullWidth
            testId="login-button"
            isLoading={isLoading}
            isDisabled={submitting || (hasPasswordStep && !hasConsent)}
            mt={3}
          >
            {t(hasPasswordStep ? 'login.login' : 'login.continue')}
          </Button>
          <LoginError error={loginError} />
          <FadeInOutBox show={hasPasswordStep && Boolean(email)}>
            <Typography variant="small" color="textMuted" as="p" textAlign="center" mt={3} mb={1}>
              {t('login.sign-in-magic-link')}
            </Typography>
            <Button
              type="button"
              variant="light"
              size="lg"
              isFullWidth
              isDisabled={isLoading}
              onClick={(event) => {
                event.stopPropagation();
                // The box around this button shows only while `email` is set, so `username` has
                // the shape of an address here.
                dispatch(sessionActions.magicLink(username));
              }}
            >
              {t('login.email-me-magic-link')}
            </Button>
          </FadeInOutBox>
        </div>
        <FadeInOutBox show={!username} className={styles.otherWays}>
          <OtherWaysIn />
        </FadeInOutBox>
      </form>
    </>
  );
}

/** Asks for the name first, and for the password once the server has seen the name. */
export function Login() {
  const dispatch = useDispatch();
  const hasPasswordStep = useSelector(sessionSelectors.getLoginFormStep) === 'show-password';

  // A later visit starts with the name again.
  useEffect(() => () => void dispatch(sessionActions.setLoginFormStep('initial')), [dispatch]);

  // With "anna" typed, the first submit dispatches `loginCheck("anna")`; in the password step the
  // next one dispatches `login` with the name and the password. An empty name in the first step
  // dispatches nothing.
  const submit = ({ username = '', password = '' }: Values) => {
    if (hasPasswordStep) dispatch(sessionActions.login(username, password));
    else if (username) dispatch(sessionActions.loginCheck(username));
  };
  // The empty subscription keeps `Form` from rendering on each change; `LoginForm` subscribes to
  // what it needs.
  return (
    <SignInLayout>
      <Form<Values> onSubmit={submit} initialValues={noValues} subscription={{}}>
        {({ handleSubmit }) => <LoginForm onSubmit={handleSubmit} />}
      </Form>
    </SignInLayout>
  );
}
