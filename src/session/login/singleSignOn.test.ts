/*
 * Runs the real single sign-on watchers against a fake device, browser and router, and follows one
 * redirect to a company from the opened browser to its closing. The order matters: the load
 * listener can be fetched from the mock only after the workflow has added it.
 */
import { expect, test, vi } from 'vitest';
import { appConfig } from '@/core/config/appConfig';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { startWatchers } from '@/core/testing/startWatchers';
import { initialUserState } from '../user/state';
import { sessionActions } from './actions';
import { singleSignOnWatchers } from './singleSignOn';

test('the browser inside the app closes at the page for the token, not at one that only names it', async () => {
  Object.assign(appConfig, { WEB: 'https://learn.example' });
  const browser = { close: vi.fn(), addEventListener: vi.fn() };
  const open = vi.fn(() => browser);
  fakeDevice({ open } as object);
  const [trigger, navigate] = [vi.fn(), vi.fn()];
  vi.stubGlobal('__router', {
    trigger,
    navigate,
    getMain: () => ({ routeName: 'course', params: { id: '5' } }),
    findMatch: (path: string) => (path === '/sso-login' ? { routeName: 'ssoLogin', params: {} } : undefined),
  });
  startWatchers(singleSignOnWatchers, { getState: () => ({ user: initialUserState }) })(
    sessionActions.redirectToSSO('a/b', false),
  );
  await vi.waitFor(() => expect(browser.addEventListener).toHaveBeenCalled());
  // The slash in the code is encoded; left as it is, it would split the path in two.
  expect(open).toHaveBeenCalledWith(expect.stringMatching(/\/sso\/a%2Fb$/), '_blank', expect.anything());
  // Under the browser lies a form, not a course that nobody may see.
  expect(navigate).toHaveBeenCalledWith('ssoLogin', {}, true);

  const [, load] = browser.addEventListener.mock.lastCall ?? [];
  // Each address breaks one condition: the first has the app's page only in its query, the second
  // has the right path on another host, and the third has the right host but a path that matches
  // no route.
  for (const url of [
    'https://provider.example/?back=https://learn.example/sso-login',
    'https://provider.example/sso-login?token=1',
    'https://learn.example/sso-login-failure?token=1',
  ]) {
    load({ url });
  }
  expect(browser.close).not.toHaveBeenCalled();
  load({ url: 'https://learn.example/sso-login?token=1' });
  expect(trigger).toHaveBeenCalledWith('/sso-login?token=1');
  expect(browser.close).toHaveBeenCalled();
});
