/*
 * Opens links that carry a token, an email address or an invitation, and checks where the learner
 * ends up and whose session the browser then holds. Learners come from the signIn, learner and
 * backend fixtures; a test opens its link and judges the outcome by the address, the visible text
 * and the state that readSavedState returns. Failures are mostly made in the browser with
 * page.route, which has to be set before the navigation whose request it should catch.
 */
import type { Route } from '@playwright/test';
import { enter, expect, test } from './fixtures';
import { keptInBrowser, readSavedState } from './savedState';

const exchange = '/api/authentication/login-sso';

/**
 * Handlers for page.route: a 401, a successful reply whose JSON holds no tokens, and a cut
 * connection, which gives the app no status at all.
 */
const failures = {
  refuse: (route: Route) => route.fulfill({ status: 401, json: {} }),
  answer: (route: Route) => route.fulfill({ json: {} }),
  lose: (route: Route) => route.abort(),
};

test('a link with a token that does not hold signs nobody out, and opens its page', async ({
  page,
  context,
  signIn,
}) => {
  const { id } = await signIn();
  // A second tab of the same browser shares the stored session, so its address at the end shows
  // whether one of the links signed her out there.
  const other = await context.newPage();
  await other.goto('/profile');
  // All rows run in one browser, so each also shows that the rows before it left the session
  // whole. Rows without a third entry get the back end's own answer.
  const links = [
    ['a spent one', '/course/5?token=spent'],
    ['in a mail', '/sso-login?magicLink=true&token=spent'],
    ['refused like a credential', '/course/5?token=spent&tq_user_id=7', 'refuse'],
    ['the same again', '/course/5?token=spent&tq_user_id=7'],
    ['a reply without tokens', '/course/5?token=spent', 'answer'],
    ['a lost line', '/course/5?token=spent', 'lose'],
  ] as const;
  for (const [reason, link, failure] of links) {
    await test.step(reason, async () => {
      // Not a switch of the back end: nobody is signed in here, so it would also meet other tests.
      if (failure) await page.route(`**${exchange}`, failures[failure], { times: 1 });
      // Waiting starts before goto, because the request goes out while the page loads and would be
      // missed afterwards.
      const asked = page.waitForRequest(`**${exchange}`);
      await page.goto(link);
      // A session that has ended would be refused in place of the token.
      expect(await (await asked).allHeaders()).not.toHaveProperty('authorization');
      await expect(page.getByText('is still signed in')).toBeVisible();
      await expect(page.getByTestId('sso-authentication-overlay')).toBeHidden();
    });
  }
  expect((await readSavedState(page)).user).toMatchObject({ id });
  await expect(other).toHaveURL('/profile');
});

test('a token that holds ends the session of whoever was here, and the next one knows how it began', async ({
  page,
  context,
  backend,
  signIn,
}) => {
  // An identity provider would be asked to sign her out.
  await signIn({ user: { ssoLogoutUrl: 'https://sso.example' } });
  const ben = await backend.addLearner();
  let openedPages = 0;
  await page.goto('/home');
  // Listens only from here on, so what is counted is a window opened by the mailed link, such as
  // one for the provider's sign-out.
  context.on('page', () => openedPages++);
  await page.goto(`/course/5?tq_user_id=7&token=${await backend.mailedToken(ben.username)}`);
  // The token has gone from the address, while the other parameter has stayed.
  await expect(page).toHaveURL('/course/5?tq_user_id=7');
  await expect
    .poll(async () => (await readSavedState(page)).user)
    .toMatchObject({ id: ben.id, hasLoggedInWithSSO: true });
  await expect.poll(() => page.evaluate(() => localStorage.getItem('tq_user_id'))).toBe('7');
  expect(openedPages).toBe(0);
});

// Each row holds the link, the address that "Go back" leads to, and the page wanted after signing
// in.
for (const [link, wayOn, wanted] of [
  ['/course/5?token=spent', '/login', '/course/5'],
  ['/sso-login?magicLink=true&token=spent', '/login', '/home'],
  ['/sso-login?token=spent', '/sso-login', ''],
]) {
  test(`whom ${link} does not sign in goes on at ${wayOn}`, async ({ page, learner }) => {
    await page.goto(link ?? '');
    await expect(page.getByText('there was a problem signing you in')).toBeVisible();
    // The button is pressed only after a reload, so the message and the way on must not depend on
    // the memory of the first load.
    await page.reload();
    await page.getByRole('button', { name: 'Go back' }).click();
    await expect(page).toHaveURL(wayOn ?? '');
    if (!wanted) return;
    await enter(page, learner.username, learner.password);
    await expect(page).toHaveURL(wanted);
  });
}

test('whose session has ended comes back to the wanted page, nobody else does', async ({ page, backend, signIn }) => {
  const [ada, ben] = [await signIn(), await backend.addLearner()];
  // Needs Ada to be signed in, so each call follows a sign-in of hers. Both tokens expire on the
  // back end, and the next visit to the course has to end at the login page.
  const endSession = async () => {
    await backend.expire(ada.username, 'AccessToken');
    await backend.expire(ada.username, 'CampusToken');
    await page.goto('/course/5?x=1');
    await expect(page).toHaveURL('/login');
  };
  await endSession();
  await enter(page, ada.username, ada.password);
  await expect(page).toHaveURL('/course/5?x=1');

  await endSession();
  // The mail opens in a tab of its own, yet finds the page that was wanted in the first one.
  const mail = await page.context().newPage();
  await mail.goto(`/sso-login?magicLink=true&token=${await backend.mailedToken(ada.username)}`);
  await expect(mail).toHaveURL('/course/5?x=1');
  await mail.close();

  // The wanted page was Ada's, so Ben, who signs in next, has to land on the home page instead.
  await endSession();
  await enter(page, ben.username, ben.password);
  await expect(page).toHaveURL('/home');
});

test('a link signs in whom it was sent to, also where an ended session is still kept', async ({
  page,
  backend,
  signIn,
}) => {
  const [ada, ben] = [await signIn(), await backend.addLearner()];
  // Expired only on the back end: the browser still keeps Ada's state when the link for Ben is
  // opened.
  for (const type of ['AccessToken', 'CampusToken'] as const) await backend.expire(ada.username, type);
  // On a slow line the app learns that the session has ended before the first screen has loaded.
  await page.route('**/api/feature-flags', async (route) => {
    const { authorization, token } = route.request().headers();
    // Only requests that carry one of Ada's tokens are refused; Ben's pass. The header is compared
    // by its end, so a scheme in front of the token does not matter.
    const isAda = ada.tokens.some(({ value }) => authorization?.endsWith(value) || token === value);
    await (isAda ? route.fulfill({ status: 401, json: {} }) : route.continue());
  });
  await page.route(/assets\/SSOLogin-/, async (route) => {
    // Holds the code of the sign-in page back until the app has gone to the login page. Waiting
    // for "commit" is enough, and does not depend on a load that this held file may delay.
    await page.waitForURL('/login', { waitUntil: 'commit' });
    await route.continue();
  });
  await page.goto(`/sso-login?magicLink=true&token=${await backend.mailedToken(ben.username)}`);
  await expect(page).toHaveURL('/home');
  await expect.poll(async () => (await readSavedState(page)).user).toMatchObject({ id: ben.id });
});

for (const [link, secret] of [
  ['/sso-login?magicLink=true&token=secret-0815', 'secret-0815'],
  ['/reset-password?email=ada@example.com&secret=secret-4711', 'secret-4711'],
]) {
  test(`a learner who waits to be verified leaves no secret of ${link} behind`, async ({ page, signIn }) => {
    await signIn({ user: { invitationStatus: 'pending' } });
    await page.goto(link ?? '');
    await expect(page.getByText('needs to be verified')).toBeVisible();
    // Looked at only once the notice is visible, when the app has dealt with the link.
    expect(await keptInBrowser(page)).not.toContain(secret);
  });
}

test('the address that mails a new secret does so once', async ({ page, backend, learner }) => {
  const path = '/api/v2/email/forgot-password';
  let mails = 0;
  // Counts requests as the browser sends them, so one that gets lost on its way counts too.
  page.on('request', (request) => {
    if (request.url().endsWith(path) && request.method() === 'POST') mails++;
  });
  await backend.set({ path, times: 1, lost: 'request' });
  await page.goto(`/forgot-password?email=${learner.username}`);
  await expect(page.getByRole('alert')).toContainText('There was a problem connecting');
  await page.reload();
  const sent = page.getByTestId('sent-email');
  await expect(sent).toContainText(learner.username);
  await page.reload();
  await expect(sent).toContainText(learner.username);
  // Goes through the app's own router, without loading the document anew as page.goto would.
  await page.evaluate(() => __router.navigate('login', {}));
  await enter(page, learner.username, learner.password);
  await expect(page).toHaveURL('/home');
  await page.goBack();
  await expect(sent).toContainText(learner.username);
  // The lost request and the one after the first reload make two; the second reload, the sign-in
  // and the step back add none.
  expect(mails).toBe(2);
});

test('an invitation outlasts a lost line', async ({ page }) => {
  // Only the first check is cut off, so the one that "Retry" sends gets through.
  await page.route('**/api/authentication/invite-check', failures.lose, { times: 1 });
  await page.goto('/register/EXAMPLE-2027?email=noor@example.com');
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByLabel('Email')).toHaveValue('noor@example.com');
  await expect(page).toHaveURL(/\/register\/EXAMPLE-2027/);
});

test('whom a company signs out too goes on where they were: with another account, or with an invitation', async ({
  page,
  backend,
  signIn,
}) => {
  const ben = await backend.addLearner();
  const accounts = [{ userId: ben.id, userName: ben.username, applicationName: 'Other' }];
  await signIn({ user: { accounts, ssoLogoutUrl: 'https://sso.example', hasLoggedInWithSSO: true } as object });
  await page.goto('/account-settings');
  // The popup opens during the selection, so waiting for it has to begin before.
  const opening = page.waitForEvent('popup');
  await page.getByLabel('Switch accounts').selectOption(ben.id);
  await opening;
  await expect.poll(async () => (await readSavedState(page)).user).toMatchObject({ id: ben.id });
  await expect(page.getByText('Select language')).toBeVisible();

  // The second half starts from a fresh sign-in, again with a company address for signing out, and
  // opens an invitation instead of switching accounts.
  await signIn({ user: { ssoLogoutUrl: 'https://sso.example', hasLoggedInWithSSO: true } as object });
  await page.goto('/register/content-library');
  await expect(page.getByTestId('registerButton')).toBeVisible();
});
