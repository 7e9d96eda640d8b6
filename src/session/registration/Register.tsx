/*
 * Leads from an opened invitation to the request for an account. Depending on the store, the
 * visitor sees a loading sign, an error with a way to try again, or the page with the form. The
 * form builds its inputs from the groups of fields in the organisation's settings, keeps the
 * answers in react-final-form and sends them in one action together with the invite code.
 * Progress, errors and refused fields come back through the selectors, so the request itself is
 * never handled here.
 */
import { cssUrl } from '@slides/addresses';
import { getIn } from 'final-form';
import { useState } from 'react';
import { Form } from 'react-final-form';
import { useDispatch, useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import { useRouteParams } from '@/core/router/hooks';
import { SPLIT_VIEW_SIZES } from '@/core/router/layouts';
import { routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { Button, IconButton } from '@/design/controls/Button';
import { CentredLoading } from '@/design/feedback/Loading';
import { CrossIcon } from '@/design/icons/icons';
import { AnimatedLogo } from '@/design/motion/AnimatedLogo';
import { Box } from '@/design/primitives/Box';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { keepFocus } from '../forms/keepFocus';
import { SignInBackLink, SignInLayout } from '../forms/layouts';
import { ErrorLine, ServerErrorMessage } from '../forms/ServerErrorMessage';
import { TermsAndPrivacyConsent } from '../forms/TermsAndPrivacyConsent';
import { useFocusAfterRefusal } from '../forms/useFocusAfterRefusal';
import { userSelectors } from '../user/selectors';
import { INVITED, registerActions } from './actions';
import * as styles from './Register.css';
import { RegistrationFieldInput } from './RegistrationFields';
import { registerSelectors } from './selectors';

/**
 * Nested wherever a field's name has a dot: the answer `0417` to `work.store` is kept as `{ work:
 * { store: '0417' } }`.
 */
type Values = Record<string, unknown>;

const openLogin = () => __router.navigate('login', {});

/** Where the learner came from the wrong way, and whose app this is. */
function Footer({ isMobile }: { isMobile: boolean }) {
  const { t } = useTexts();
  if (isMobile) {
    const logo = <img src={`${import.meta.env.BASE_URL}images/icon.svg`} alt="Kestova logo" width={24} height={24} />;
    return (
      <div className={styles.footer}>
        <AnimatedLogo color="black" horizontal customLogo={logo} />
      </div>
    );
  }
  // The wide layout has no band with a close button, so this line is its way to the sign-in form.
  return (
    <button type="button" className={styles.login} onClick={openLogin}>
      {t('login.already-have-account')} <span className={styles.loginWords}>{t('login.sign-in')}</span>
    </button>
  );
}

/**
 * Has one input for each field in the store's groups, and one button to send them. Sending happens
 * through the button's click; the form's own submit event is just stopped, so that the browser
 * does not load the page anew. The button stays disabled while a request runs or while a rule of
 * some field is broken.
 */
function RegisterForm({ isMobile }: { isMobile: boolean }) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const { code: inviteCode, query } = useRouteParams<'register'>();
  const registerEmail = query?.email;
  // A map from the name of a group to its fields. Its order is the order on the page.
  const groups = useSelector(registerSelectors.getRegistrationFields);
  const error = useSelector(registerSelectors.getError);
  const refused = useSelector(registerSelectors.getRefusedFields);
  const isLoading = useSelector(registerSelectors.getIsLoading);
  const form = useFocusAfterRefusal(error);
  // It takes both, an address in the query and the code `INVITED`. With another code the address
  // from the query is a suggestion that the learner can change.
  const isEmailLocked = Boolean(registerEmail) && inviteCode === INVITED;

  // Turns the nested values back into flat keys: `{ work: { store: '0417' } }` becomes `{
  // 'work.store': '0417' }`. `email` is named by hand, so it is sent even if the settings do not
  // list it; if they do, the repeated name still gives one key. An untouched box goes out as
  // undefined.
  const register = (values: Values) => {
    const names = [...groups.values()].flat().map(({ name }) => name);
    // The form reads a name with a dot as a path.
    const fields = Object.fromEntries(['email', ...names].map((name) => [name, getIn(values, name)]));
    dispatch(registerActions.registerWithInviteCode(inviteCode, fields));
  };
  // The initial values are a new object at each render, but react-final-form compares them by
  // content, so what has been typed survives. An empty address in the query counts as none.
  return (
    <Form<Values> initialValues={{ email: registerEmail || undefined }} onSubmit={register}>
      {({ handleSubmit, invalid }) => (
        <form ref={form} noValidate onSubmit={(event) => event.preventDefault()}>
          {[...groups].map(([group, fields]) => (
            <div key={group} className={group === 'account' ? styles.column : styles.pairs}>
              {fields.map((field) => (
                <RegistrationFieldInput
                  key={field.name}
                  field={field}
                  isDisabled={isLoading || (field.name === 'email' && isEmailLocked)}
                />
              ))}
            </div>
          ))}
          {error && !isLoading && (
            <ErrorLine>
              {refused.length > 0 && `${refused.join(', ')}: `}
              <ServerErrorMessage errorCode={error} />
            </ErrorLine>
          )}
          <TermsAndPrivacyConsent
            textColor="textMuted"
            textAlign="left"
            variant="subtext"
            justifyContent="flex-start"
            maxWidth="none"
            className={styles.terms}
          />
          <Button
            id="register"
            type="button"
            variant="primary"
            size="lg"
            isFullWidth
            testId="registerButton"
            isDisabled={isLoading || invalid}
            onClick={() => void handleSubmit()}
          >
            {t(isLoading ? 'register.success.submitting' : 'login.options.create-account')}
          </Button>
          <Footer isMobile={isMobile} />
        </form>
      )}
    </Form>
  );
}

/** Shown when the form could not be loaded. The invitation can be tried again. */
function NotLoaded({ error }: { error: string }) {
  const { t } = useTexts();
  // True again during a new try. The error stays on the screen meanwhile, because `Register`
  // remembers it, and the button is what shows the progress.
  const isLoading = useSelector(registerSelectors.getIsLoading);
  return (
    <SignInLayout>
      <SignInBackLink to={routeUrls.login.create({})} />
      <WebUiTypography variant="titleLarge" component="h2">
        {t('register.title')}
      </WebUiTypography>
      <ErrorLine>
        <ServerErrorMessage errorCode={error} />
      </ErrorLine>
      <Button
        type="button"
        variant="primary"
        size="lg"
        isFullWidth
        isLoading={isLoading}
        mt={3}
        onClick={() => __router.loadAgain()}
      >
        {t('common.retry')}
      </Button>
    </SignInLayout>
  );
}

/**
 * Frames the form for both layouts. The picture is used once in either: as a band above the form
 * on mobile, otherwise as a pane that fills the room beside it.
 */
function RegisterPage() {
  const { t } = useTexts();
  const isMobile = useIsMobile();
  const logo = useSelector(registerSelectors.getCustomLogo);
  // Set inline, since the address is known only at run time, while the classes of the style sheet
  // are fixed when the app is built.
  const picture = { backgroundImage: cssUrl(useSelector(registerSelectors.getBackgroundImg)) };
  return (
    <div className={styles.page}>
      <div className={styles.scroller} style={isMobile ? undefined : { width: SPLIT_VIEW_SIZES.lg.width }}>
        {isMobile && (
          <div className={styles.band} style={picture}>
            <IconButton
              icon={CrossIcon}
              iconColor="fixedWhite"
              aria-label={t('lesson-summary.actions.close')}
              onClick={openLogin}
              className={styles.close}
            />
          </div>
        )}
        <Box className={styles.content} onMouseDown={keepFocus}>
          <img src={logo} alt="" className={styles.logo} data-testid="logo-img" />
          <WebUiTypography variant="titleLarge" component="h2">
            {t('register.title')}
          </WebUiTypography>
          <Typography variant="small" color="textMuted" as="p" mt={1}>
            {t('register.main')}
          </Typography>
          <RegisterForm isMobile={isMobile} />
        </Box>
      </div>
      {!isMobile && (
        <div className={styles.picture} style={picture}>
          <AnimatedLogo color="fixedWhite" />
        </div>
      )}
    </div>
  );
}

/** Members who open an invitation of their own organisation are led home, and need no form on the way. */
function useIsMember(code: string): boolean {
  // Only its value at the first render starts the state below. Somebody who arrives signed out
  // therefore never becomes a member here, even when a token appears later.
  const isSignedIn = Boolean(useSelector(userSelectors.getToken));
  // Registering signs the learner in, too, but leaves the form in view.
  const [wasSignedIn, setWasSignedIn] = useState(isSignedIn);
  // Goes from true to false and not back: after signing out, a new sign-in does not count until
  // the screen is mounted anew. Setting state during a render makes React repeat it at once, and
  // the condition is false by then, so this cannot loop.
  if (wasSignedIn && !isSignedIn) setWasSignedIn(false);
  // Compared inside the selector, so that the component renders again when the result changes and
  // not at each change of an id.
  const isOwn = useSelector(
    (state: RootState) => registerSelectors.getApplicationId(state) === userSelectors.getApplicationId(state),
  );
  // The code `INVITED` is left out: whoever opens it while signed in still gets the form.
  return wasSignedIn && isOwn && code !== INVITED;
}

/** Asks for what the organisation wants to know of a new learner. */
export function Register() {
  // The order of the checks matters. Settings for this code win, then a remembered failure, and
  // the loading sign is left for the time when there is neither.
  const { code } = useRouteParams<'register'>();
  const isMember = useIsMember(code);
  // For a member the settings count as absent, so the form does not flash up before the way home
  // is taken.
  const hasSettings = useSelector(registerSelectors.hasSettings(code)) && !isMember;
  const error = useSelector(registerSelectors.getError);
  // It stays in view while the learner tries again.
  const [failure, setFailure] = useState(error);
  // An error that goes away changes nothing; another one replaces the first. With the errors A,
  // none, B in a row, the screen shows A, A, B. The comparison ends the repeated render that
  // setting the state brings about.
  if (error && error !== failure) setFailure(error);
  // A failed registration sets `failure` too, but with the settings at hand the page stays, and
  // the form shows that error itself.
  if (hasSettings) return <RegisterPage />;
  return failure ? <NotLoaded error={failure} /> : <CentredLoading />;
}
