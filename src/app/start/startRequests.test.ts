// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { httpFetch } from '@/core/requests/httpClient';
import { listenApiUnauthorized } from './startRequests';

const token = (type: string, value: string) => ({ type, value, expiresAt: '' });
const user = { tokens: [token('AccessToken', 'short'), token('CampusToken', 'long')] };
const dispatch = vi.fn();
listenApiUnauthorized({ dispatch, getState: () => ({ user }) as never });

test.each([
  ['the access token', 'api/users/sync', token('AccessToken', 'short'), 1],
  ['the long-lived token', 'api/users/sync', token('CampusToken', 'long'), 1],
  ['the token of a learner who is gone', 'api/users/sync', token('AccessToken', 'old'), 0],
  ['no token', 'api/feature-flags', null, 1],
  ['a password that is tried', 'api/login/learner', null, 0],
  ['the token, where accounts are linked', 'api/accounts/link-account', token('AccessToken', 'short'), 0],
])('a server that refuses %s at %s', async (_, path, credential, signOuts) => {
  dispatch.mockClear();
  vi.stubGlobal('fetch', async () => new Response('', { status: 401 }));
  await expect(httpFetch('GET', `http://api/${path}`, credential)).rejects.toMatchObject({ statusCode: 401 });
  expect(dispatch).toHaveBeenCalledTimes(signOuts);
});
