import { HostedWebviewUtils } from '@/core/hostingPage';
import { Monitoring } from '@/core/monitoring/monitoring';
import { endpoints } from '@/core/requests/endpoints';
import { NetworkMonitor } from '@/core/requests/NetworkMonitor';
import { setRequestSession } from '@/core/requests/requestSession';
import type { AppStore } from '@/core/store/createAppStore';
import type { RootState } from '@/core/store/state';
import { logoutActions } from '@/session/logout/actions';
import { userSelectors } from '@/session/user/selectors';

/** There a refused credential is the learner's mistake, not the end of the session. */
const TRIED_CREDENTIALS = [endpoints.linkAccount(), endpoints.login(), endpoints.me()];

const signOut = () => logoutActions.userLogout(true, false);

/** A slow refusal may belong to a session that has ended; whoever is signed in by now stays. */
function isOfEndedSession({ headers }: RequestInit, { user }: RootState): boolean {
  const sent = new Headers(headers);
  const credential = sent.get('token') ?? sent.get('Authorization')?.replace(/^Bearer /, '');
  return Boolean(credential) && !user.tokens.some(({ value }) => value === credential);
}

export function listenApiUnauthorized(store: Pick<AppStore, 'getState' | 'dispatch'>): void {
  addEventListener('api-unauthorized', ({ detail: { url, options } }) => {
    if (TRIED_CREDENTIALS.some((path) => url.includes(path)) || isOfEndedSession(options, store.getState())) return;
    Monitoring.captureEvent('Unauthorized', 'info', { url });
    HostedWebviewUtils.triggerEvent('unauthorized');
    HostedWebviewUtils.triggerBootstrapError('unauthorized');
    store.dispatch(signOut());
  });
}

/** Tells the request layer about the learner, and listens to what it finds out. */
export function startRequests(store: AppStore): void {
  setRequestSession({ getToken: userSelectors.getToken, getId: userSelectors.getId, signOut });
  globalThis.__networkMonitor = new NetworkMonitor(store);
  listenApiUnauthorized(store);
}
