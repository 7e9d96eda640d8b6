/*
 * Links another account by its user name and password. The form library holds what is typed, and
 * submitting dispatches the link action; whether it runs or was refused comes back from the store,
 * not from the form. Starting an attempt clears the old error, a refusal sets a new one, and the
 * hooks then see to the focus and to a lost connection.
 */
import { Form } from 'react-final-form';
import { useDispatch, useSelector } from 'react-redux';
import { routeUrls } from '@/core/router/routes';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { FadeInOutBox } from '../forms/FadeInOutBox';
import { FormLabel, FormTextField } from '../forms/fields';
import { AuthCardLayout } from '../forms/layouts';
import { ErrorLine, ServerErrorMessage } from '../forms/ServerErrorMessage';
import { useFocusAfterRefusal } from '../forms/useFocusAfterRefusal';
import { linkAccountActions } from './actions';
import { accountSettingsSelectors } from './selectors';
import * as styles from './settings.css';
import { useSettingsOffline } from './useSettingsOffline';

type Values = { username: string; password: string };

const noValues: Values = { username: '', password: '' };

/** Signs in to another account of the learner's, so that they can switch between the two. */
export function LinkAccounts() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  // Disables both fields and the button, so that only one request runs at a time and the values on
  // the screen stay those that were sent.
  const isLoading = useSelector(accountSettingsSelectors.getIsLinkAccountLoading);
  // Being in the store, it outlives this screen: it goes when a new attempt starts, or when the
  // `accountSettings` route is opened.
  const error = useSelector(accountSettingsSelectors.getLinkAccountError);
  // The reducer sets the error to null at the start of each attempt, so the same code twice in a
  // row still arrives here as a change.
  const form = useFocusAfterRefusal(error);
  useSettingsOffline();

  // Returns nothing to wait for, so the form library takes the submission as finished at once. Its
  // `submitting` therefore does not cover the request, and `isLoading` is needed beside it.
  const link = ({ username, password }: Values) => void dispatch(linkAccountActions.linkAccount(username, password));
  // There is no `validate`: the button is simply disabled until both values are filled. The Enter
  // key is held back too, as browsers do not submit a form whose submit button is disabled.
  return (
    <AuthCardLayout parentPath={routeUrls.accountSettings.create({})}>
      <Form<Values> initialValues={noValues} onSubmit={link}>
        {({ handleSubmit, values, submitting }) => (
          <form ref={form} noValidate onSubmit={handleSubmit} className={styles.form}>
            <WebUiTypography variant="titleLarge" component="h1">
              {t('link-account.title')}
            </WebUiTypography>
            <Typography variant="small" color="textMuted" as="p" mt={1}>
              {t('link-account.subtitle')}
            </Typography>
            <FormLabel htmlFor="username">{t('link-account.fields.username.name')}</FormLabel>
            <FormTextField
              id="username"
              name="username"
              type="email"
              isFullWidth
              autoComplete="username"
              placeholder={t('link-account.fields.username.placeholder')}
              disabled={isLoading}
            />
            <FormLabel htmlFor="password">{t('link-account.fields.password.name')}</FormLabel>
            <FormTextField
              id="password"
              name="password"
              type="password"
              isFullWidth
              autoComplete="current-password"
              placeholder={t('link-account.fields.password.placeholder')}
              disabled={isLoading}
            />
            <FadeInOutBox show={Boolean(error)}>
              <ErrorLine>
                <ServerErrorMessage errorCode={error ?? undefined} />
              </ErrorLine>
            </FadeInOutBox>
            <Button
              type="submit"
              variant="primary"
              size="lg"
              isFullWidth
              mt={3}
              isDisabled={submitting || isLoading || !values.username || !values.password}
            >
              {t(isLoading ? 'link-account.submitting' : 'link-account.action')}
            </Button>
          </form>
        )}
      </Form>
    </AuthCardLayout>
  );
}
