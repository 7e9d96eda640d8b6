import { HostedWebviewUtils } from '@/core/hostingPage';
import { Monitoring } from '@/core/monitoring/monitoring';
import { NetworkMonitor } from '@/core/requests/NetworkMonitor';
import { pathTo } from '@/core/requests/paths';
import { type RequestSession, setRequestSession } from '@/core/requests/requestSession';
import type { AppStore } from '@/core/store/createAppStore';
import type { RootState } from '@/core/store/state';
import { logoutActions } from '@/session/logout/actions';
import { userActions } from '@/session/user/actions';
import { userSelectors } from '@/session/user/selectors';

type Store = Pick<AppStore, 'getState' | 'dispatch'>;

const leadsTo = (url: string, ...paths: string[]) => paths.some((path) => url.includes(path));

/** At these addresses a 401 refuses a password or a link's token. It says nothing about the session. */
const triesWayIn = (url: string) =>
  leadsTo(
    url,
    pathTo('api/accounts/link-account'),
    pathTo('api/users/changePassword'),
    pathTo('api/login/learner'),
    pathTo('api/authentication/login-sso'),
  );

const signOut = () => logoutActions.userLogout(true, false, 'refused');

/** A slow refusal may belong to a session that has ended; whoever is signed in by now stays. */
function isOfEndedSession({ headers }: RequestInit, { user }: RootState): boolean {
  const sent = new Headers(headers);
  const credential = sent.get('token') ?? sent.get('Authorization')?.replace(/^Bearer /, '');
  return Boolean(credential) && !user.tokens.some(({ value }) => value === credential);
}

/** An access token that has ended is no reason to sign in again: the long-lived one goes on in its place. */
const replaceToken =
  ({ getState, dispatch }: Store): RequestSession['replaceToken'] =>
  (refused, url) => {
    const isOfSession = getState().user.tokens.some(({ value }) => value === refused.value);
    // A wrong password that is sent twice locks the account sooner. Only what came too late has not been tried.
    const isTried = triesWayIn(url) && Date.parse(refused.expiresAt) > Date.now();
    if (refused.type !== 'AccessToken' || !isOfSession || isTried) return undefined;
    dispatch(userActions.tokenRefused(refused.value));
    return userSelectors.getToken(getState());
  };

export function listenApiUnauthorized(store: Store): void {
  addEventListener('api-unauthorized', ({ detail: { url, options } }) => {
    if (triesWayIn(url) || leadsTo(url, pathTo('api/users/me')) || isOfEndedSession(options, store.getState())) return;
    Monitoring.captureEvent('Unauthorized', 'info', { url });
    HostedWebviewUtils.triggerEvent('unauthorized');
    HostedWebviewUtils.triggerBootstrapError('unauthorized');
    // Without a session there is nothing to end, least of all that of another tab.
    if (userSelectors.getToken(store.getState())) store.dispatch(signOut());
  });
}

/** Tells the request layer about the learner, and listens to what it finds out. */
export function startRequests(store: AppStore): void {
  const { getToken, getId, getApplicationId } = userSelectors;
  setRequestSession({ getToken, getId, getApplicationId, signOut, replaceToken: replaceToken(store) });
  globalThis.__networkMonitor = new NetworkMonitor(store);
  listenApiUnauthorized(store);
}
