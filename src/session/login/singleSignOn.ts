import { appConfig } from '@/core/config/appConfig';
import { externalLinks } from '@/core/device/externalLinks';
import { isNetworkOnline } from '@/core/device/network';
import { platform } from '@/core/device/platform';
import { HostedWebviewUtils } from '@/core/hostingPage';
import { Monitoring } from '@/core/monitoring/monitoring';
import { getAuthed, postUnauthed } from '@/core/requests/actions';
import { isRefusal, type KsErrorResponse } from '@/core/requests/errors';
import { carryOut, hasSucceeded } from '@/core/requests/loads';
import { pathTo } from '@/core/requests/paths';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import { sendRequest } from '@/core/requests/workflows';
import { navigationActions } from '@/core/router/actions';
import { routeRecords } from '@/core/router/records';
import { createUrl, type RouteMatch, type RouteName, type RouteParams } from '@/core/router/routes';
import { all, type Creator, call, delay, put, race, select, spawn, take, takeLatest } from '@/core/store/effects';
import { trackingPlan } from '@/core/tracking/tracking';
import { userSelectors } from '../user/selectors';
import { getTqUserId } from '../user/traces';
import { sessionActions } from './actions';
import { clearLoginRedirect, goToLoginRedirect, storeLoginRedirect } from './redirect';
import { sessionSelectors } from './selectors';
import { enterSession, leaveSession } from './sessionSteps';

/** The overlay would only flash when it went at once. */
const OVERLAY_REST = 300;

/** Covers the app until all the successes have come, in whatever order, or one of the failures. */
function* coverApp(successes: Creator[], failures: Creator[]) {
  yield* put(sessionActions.ssoAuthenticationInProgress());
  yield* race({ success: all(successes.map((success) => take(success))), failure: take(failures) });
  yield* delay(OVERLAY_REST);
  yield* put(sessionActions.ssoAuthenticationFinished());
}

/**
 * Whether the learner is already signed in as the one whom the platform sends. Only the back end can deny it: one that is out
 * of reach has refused nobody.
 */
function* isSignedInAs(platformId?: string) {
  if (!platformId || getTqUserId() !== platformId || !(yield* select(userSelectors.getToken))) return false;
  const outcome = yield* sendRequest(
    getAuthed({
      uri: pathTo('api/users/me'),
      successAction: sessionActions.meSuccess,
      failureAction: sessionActions.meFailure,
    }),
  );
  if (!outcome) return false;
  if (hasSucceeded(outcome)) return outcome.payload?.userId === (yield* select(userSelectors.getId));
  const status = outcome.payload?.statusCode;
  return status !== 401 && !isRefusal(status);
}

/** The page to come back to. The form for single sign-on is none. */
function rememberRoute(match: RouteMatch) {
  if (match.routeName !== 'ssoLogin') storeLoginRedirect(createUrl(match));
}

function* signInWithToken(match: RouteMatch, token: string) {
  const { tq_user_id: platformId, magicLink } = match.params.query ?? {};
  yield* put(sessionActions.ssoAuthenticationInProgress());
  rememberRoute(match);
  // The token is removed from the browser's history: anyone who finds it there could sign in with it.
  __router.removeFromAddress('token');
  // After a reload the token is no longer valid, and the address without it would show the form for companies.
  if (match.routeName === 'ssoLogin') __router.setReloadRoute('login', {});
  if (yield* call(isSignedInAs, platformId)) {
    yield* put(sessionActions.ssoAuthenticationFinished());
    goToLoginRedirect(yield* select(userSelectors.getId));
    return;
  }
  yield* spawn(
    coverApp,
    [sessionActions.loginWithSSOSuccess, sessionActions.sessionLoginSuccess],
    [sessionActions.loginWithSSOFailure, sessionActions.sessionLoginFailure],
  );
  yield* put(navigationActions.didNavigateToSSOLogin(token, magicLink));
  if (magicLink !== undefined) trackingPlan.magicLinkClicked();
  yield* put(sessionActions.loginWithSSO(token, platformId));
}

function* signInAtCompany(match: RouteMatch, code: string) {
  rememberRoute(match);
  yield* spawn(
    coverApp,
    [sessionActions.ssoCheckSuccess, sessionActions.redirectToSSO],
    [sessionActions.ssoCheckFailure, navigationActions.didNavigateToLogin],
  );
  yield* put(navigationActions.didNavigateToSSOLogin(undefined, undefined, code));
  yield* put(sessionActions.ssoCheck(code));
}

/** Signs in whom an address sends with a token, or with the code of their company. Whether it did so. */
export function* handleSsoRouteQuery(routeName: RouteName, params: RouteParams) {
  const match = { routeName, params } as RouteMatch;
  const { token, businessId, companyId, forceSSO } = params.query ?? {};
  if (token) {
    yield* call(signInWithToken, match, token);
    return true;
  }
  const code = businessId || companyId;
  const isSignedIn = Boolean(yield* select(userSelectors.getToken));
  if (!code || (isSignedIn && forceSSO === undefined)) return false;
  yield* call(signInAtCompany, match, code);
  return true;
}

function* ssoCheckSaga({ payload: { businessId } }: ReturnType<typeof sessionActions.ssoCheck>) {
  const { outcome, hasLeft } = yield* race({
    outcome: sendRequest(
      postUnauthed({
        uri: pathTo('api/authentication/sso-check'),
        data: { code: businessId },
        successAction: sessionActions.ssoCheckSuccess,
        failureAction: sessionActions.ssoCheckFailure,
      }),
    ),
    // A learner who has gone back to the sign-in form stays there.
    hasLeft: take(navigationActions.didNavigateToLogin),
  });
  if (hasLeft) return;
  if (hasSucceeded(outcome)) {
    yield* put(sessionActions.redirectToSSO(businessId, outcome.payload.openSsoExternally ?? false));
    return;
  }
  // The next to sign in may be somebody else. After a mistyped code, the form is still there.
  if (__router.getMain().routeName !== 'ssoLogin') clearLoginRedirect();
  __router.navigate('ssoLogin', {}, true);
}

/** The provider's browser has done its work when it comes to the app's own page for the token. */
function takeOverSignIn(address: string) {
  const { host, pathname, search } = new URL(address);
  const isReturn = host === new URL(appConfig.WEB).host && __router.findMatch(pathname)?.routeName === 'ssoLogin';
  if (isReturn) __router.trigger(pathname + search);
  return isReturn;
}

function* redirectToSsoSaga({ payload }: ReturnType<typeof sessionActions.redirectToSSO>) {
  const { code, openSsoExternally } = payload;
  const address = appConfig.ssoRedirectUrl(code);
  trackingPlan.ssoRedirectSuccess({ company: code });
  if (platform.isWeb()) {
    window.location.replace(address);
    return;
  }
  // A learner who comes back without having signed in finds a way to go on.
  const { routeName } = __router.getMain();
  const isSignedIn = Boolean(yield* select(userSelectors.getToken));
  if (!isSignedIn && !routeRecords[routeName].isPublic) __router.navigate('ssoLogin', {}, true);
  if (openSsoExternally) externalLinks.openExternalUrl(address);
  else externalLinks.openUntil(address, takeOverSignIn);
}

/**
 * The learner reads that the token did not hold. Whoever is signed in here stays so, but may be somebody else: the page that
 * the link leads to does not open in their session.
 */
function* handleSsoLoginFailure(error?: KsErrorResponse) {
  Monitoring.captureEvent('Failed sso login', 'warning');
  // A company sends its learners back to this form, a link may lead anywhere.
  const isMagicLink = yield* select(sessionSelectors.getSSOIsMagicLink);
  const isOfCompany = __router.getMain().routeName === 'ssoLogin' && !isMagicLink;
  // A learner who isn't signed in yet may still want the page of a link.
  if (isOfCompany || (yield* select(userSelectors.getId))) clearLoginRedirect();
  const query = { error: error?.message, from: isOfCompany ? undefined : 'link' };
  __router.navigate('ssoLoginFailure', { query }, true);
  HostedWebviewUtils.triggerEvent('loginSSOFailure');
}

const OFFLINE: KsErrorResponse = { type: 'Error', code: ServerErrorCode.InvalidSsoToken, message: '' };

function* loginWithSsoSaga({ payload: { ssoToken, platformId } }: ReturnType<typeof sessionActions.loginWithSSO>) {
  const exchange = isNetworkOnline() ? yield* carryOut(sessionActions.exchangeToken(ssoToken)) : undefined;
  if (!hasSucceeded(exchange)) {
    const error = isNetworkOnline() ? exchange?.payload : OFFLINE;
    yield* put(sessionActions.loginWithSSOFailure(error));
    yield* call(handleSsoLoginFailure, error);
    return;
  }
  yield* call(leaveSession);
  // Only after the old session has ended: the action marks the current learner as signed in by an identity provider.
  yield* put(sessionActions.loginWithSSOSuccess(exchange.payload));
  const hasStarted = yield* call(enterSession, exchange.payload.tokens, { redirect: true, platformId });
  if (hasStarted) HostedWebviewUtils.triggerEvent('loginSSOSuccess');
  else yield* call(handleSsoLoginFailure);
}

export function* singleSignOnWatchers() {
  yield* takeLatest(sessionActions.ssoCheck, ssoCheckSaga);
  yield* takeLatest(sessionActions.redirectToSSO, redirectToSsoSaga);
  yield* takeLatest(sessionActions.loginWithSSO, loginWithSsoSaga);
}
