/*
 * Sends real `httpFetch` calls to a stubbed `fetch` and checks which credentials go out and how
 * often the learner is signed out. `startRequests` is wired once, to a tiny store around the real
 * `userReducer`. That store reads `user` at each call, so resetting the variable before a test
 * resets the session.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { httpFetch } from '@/core/requests/httpClient';
import type { Action } from '@/core/store/actions';
import { LogoutActionType } from '@/session/logout/actions';
import { userReducer } from '@/session/user/reducer';
import { initialUserState } from '@/session/user/state';
import { startRequests } from './startRequests';

/**
 * Far from its end, so at an address that tries a password or a link's token the refused token
 * counts as tried and isn't replaced.
 */
const token = (type: string, value: string) => ({ type, value, expiresAt: '2099-01-01' });
const signedIn = { ...initialUserState, tokens: [token('AccessToken', 'short'), token('CampusToken', 'long')] };

let user = signedIn;
let signOuts = 0;
startRequests({
  getState: () => ({ user, config: {} }),
  dispatch: (action: Action) => {
    user = userReducer(user, action);
    if (action.type === LogoutActionType.USER_LOGOUT) signOuts++;
  },
} as never);

/** What the back end was sent, while it accepts one credential. */
function accept(accepted: string) {
  const sent: string[] = [];
  vi.stubGlobal('fetch', async (_url: string, { headers }: { headers: Headers }) => {
    // A credential travels in either of two headers; `none` stands for a request without one.
    const credential = headers.get('token') ?? headers.get('Authorization')?.slice('Bearer '.length) ?? 'none';
    sent.push(credential);
    return new Response('{}', { status: credential === accepted ? 200 : 401 });
  });
  return sent;
}

beforeEach(() => {
  user = signedIn;
  signOuts = 0;
});

// Both requests leave with `short` before either is repeated, hence the order of `sent`.
test('requests go on with the long-lived token once the access token has ended, and so do those beside them', async () => {
  const sent = accept('long');
  const request = () => httpFetch('GET', 'http://api/api/users/sync', signedIn.tokens[0]);
  await Promise.all([request(), request()]);
  expect(sent).toEqual(['short', 'short', 'long', 'long']);
  expect(signOuts).toBe(0);
});

// The last two columns are the credentials sent, in order, and the sign-outs. `old` is in no
// session, so it is neither replaced nor a reason to sign out. The avatar's address contains
// `api/users/me`: its token is replaced, but a final refusal signs nobody out.
test.each([
  ['every token', 'api/users/sync', token('AccessToken', 'short'), ['short', 'long'], 1],
  ['the token of a learner who is gone', 'api/users/sync', token('AccessToken', 'old'), ['old'], 0],
  ['no token', 'api/feature-flags', null, ['none'], 1],
  ['a password that is tried', 'api/login/learner', null, ['none'], 0],
  ['the token of a link', 'api/authentication/login-sso', null, ['none'], 0],
  ['every token', 'api/users/me/avatar', token('AccessToken', 'short'), ['short', 'long'], 0],
  ['a wrong password, where it is changed', 'api/users/changePassword', token('AccessToken', 'short'), ['short'], 0],
  ['the token, where accounts are linked', 'api/accounts/link-account', token('AccessToken', 'short'), ['short'], 0],
])('a server that refuses %s at %s', async (_, path, credential, credentials, expected) => {
  // Matches no credential, not even `none`, so each request gets a 401.
  const sent = accept('nothing');
  await expect(httpFetch('GET', `http://api/${path}`, credential)).rejects.toMatchObject({ statusCode: 401 });
  expect(sent).toEqual(credentials);
  expect(signOuts).toBe(expected);
});
