/*
 * Goes through the ways into the app: company sign-in, links from the platform or a mail, password
 * reset, and registration. The tests mostly start at an address, act on the forms it leads to and
 * end by checking the address, the saved user or both. Several also look at what must not remain:
 * a token or secret in the browser, a page wanted by somebody else, or a session that a link has
 * taken over. Requests are intercepted or made to fail where a sign-in has to stop halfway.
 */
import type { Page } from '@playwright/test';
import { enter, expect, test } from './fixtures';
import { keptInBrowser, readSavedState } from './savedState';

test('a business id leads to the provider and back to the wanted page, and the token is kept nowhere', async ({
  page,
  backend,
}) => {
  const sam = await backend.addLearner({ like: 'sam@example.com' });
  // This is the wanted page. Its query has to survive the detour to the provider too.
  await page.goto('/course/5?x=1');
  await page.getByRole('link', { name: 'Log in via SSO' }).click();
  const field = page.getByLabel('Business ID');
  await field.fill('unknown');
  await page.keyboard.press('Enter');
  const refusal = page.getByText('Incorrect business ID');
  await expect(refusal).toBeVisible();
  // The focus stays in the field after a refusal, so the id can be corrected at once; typing then
  // removes the message.
  await expect(field).toBeFocused();
  await field.fill('example-sso');
  await expect(refusal).toBeHidden();
  await page.keyboard.press('Enter');

  await page.getByLabel('Name').fill(sam.username);
  await page.getByLabel('Password').fill(sam.password);
  // The token is read from the body of this request, so the wait must begin before the button is
  // clicked.
  const exchange = page.waitForRequest('**/api/authentication/login-sso');
  await page.getByRole('button', { name: 'Sign in' }).click();
  const { sso_token: token } = (await exchange).postDataJSON();
  await expect(page).toHaveURL('/course/5?x=1');
  // The saved user may arrive later than the address, hence the polling.
  await expect.poll(async () => (await readSavedState(page)).user).toMatchObject({ id: sam.id });
  // Makes sure that there was a token at all, without which the next check would prove nothing.
  expect(token).toBeTruthy();
  expect(await keptInBrowser(page)).not.toContain(token);
});

test('a company in the address starts the sign-in; a wrong one ends at the form', async ({ page, learner }) => {
  await page.goto('/course/5?companyId=example-sso');
  await expect(page).toHaveTitle('Example Stores');
  // With both parameters present, businessId wins: the wrong id is tried and left in the form,
  // although companyId names a known company.
  await page.goto('/course/5?businessId=wrong&companyId=example-sso');
  await expect(page).toHaveURL('/sso-login');
  await expect(page.getByLabel('Business ID')).toHaveValue('wrong');
  await expect(page.getByText('Incorrect business ID')).toBeVisible();
  // Pressing End puts the cursor behind "wrong", so that the next key edits the id and clears the
  // message.
  await page.getByLabel('Business ID').press('End');
  await page.keyboard.type('x');
  await expect(page.getByText('Incorrect business ID')).toBeHidden();
  // Whoever signs in next is not led to its page.
  await page.goto('/login');
  await enter(page, learner.username, learner.password);
  await expect(page).toHaveURL('/home');
});

for (const status of [200, 503]) {
  test(`whom the platform sends again stays signed in, where the back end answers ${status}`, async ({
    page,
    backend,
    signIn,
  }) => {
    const { username } = await signIn();
    // The stored id equals the tq_user_id in the address below, so the link is for the person
    // already signed in. The token is of no use, and the session must go on without it.
    await page.evaluate(() => localStorage.setItem('tq_user_id', '7'));
    // In the second run the back end cannot even confirm the user, which must not end the session
    // either.
    if (status !== 200) await backend.set({ path: '/api/users/me', username, status });
    await page.goto('/course/service?token=spent&tq_user_id=7');
    // The token is taken out of the address while the other parameter stays.
    await expect(page).toHaveURL('/course/service?tq_user_id=7');
    await expect(page.getByTestId('sso-authentication-overlay')).toBeHidden();
    await expect(page.getByTestId('main course')).toContainText('Serving customers');
  });
}

for (const [link, query] of [
  ['a used link in a mail', 'magicLink=true'],
  ['the link of a company for somebody else', 'tq_user_id=8'],
] as const) {
  test(`${link} opens nothing in the session of whoever is signed in`, async ({ page, signIn }) => {
    const { id, user } = await signIn();
    // The stored id is 7. The second link carries 8 and so belongs to somebody else; the first has
    // no id and is marked as a mail link.
    await page.evaluate(() => localStorage.setItem('tq_user_id', '7'));
    await page.goto('/home');
    await page.goto(`/course/service?${query}&token=spent`);
    await expect(page.getByText('there was a problem signing you in')).toBeVisible();
    await expect(page.getByText(`${user.name} is still signed in`)).toBeVisible();
    await page.getByRole('button', { name: `Continue as ${user.name}` }).click();
    await expect(page).toHaveURL(/home/);
    // Going back must not return to the address of the link, which would try it again.
    await page.goBack();
    await expect(page).not.toHaveURL(/course/);
    expect((await readSavedState(page)).user).toMatchObject({ id });
  });
}

test('whom the platform sends after their session has ended is signed in, with one sign-out before', async ({
  page,
  backend,
  learner,
}) => {
  const signOuts: string[] = [];
  // Sign-outs are counted by the messages that the app writes to the console. The listener is
  // attached before the first page opens, so none is missed.
  page.on('console', (message) => message.text().startsWith('USER_LOGOUT') && signOuts.push(message.text()));
  // A plain script of the same origin gives access to its localStorage without starting the app,
  // so the id is there before the app first runs.
  await page.goto('/settings.js');
  await page.evaluate(() => localStorage.setItem('tq_user_id', '7'));
  await page.goto(`/course/5?tq_user_id=7&token=${await backend.mailedToken(learner.username)}`);
  await expect(page).toHaveURL('/course/5?tq_user_id=7');
  await expect.poll(async () => (await readSavedState(page)).user).toMatchObject({ id: learner.id });
  // Exactly one: the remains of the old session are cleared, but the new one is not ended as well.
  expect(signOuts).toHaveLength(1);
});

test('a sign-in that fails after the exchange says so', async ({ page, backend, learner }) => {
  const token = await backend.mailedToken(learner.username);
  // The exchange of the token still reaches the back end; the step after it gets an empty object,
  // without a user to sign in.
  await page.route('**/api/users/sync', (route) => route.fulfill({ json: {} }));
  await page.goto(`/sso-login?token=${token}`);
  await expect(page.getByText('there was a problem signing you in')).toBeVisible();
  await page.getByRole('button', { name: 'Go back' }).click();
  await expect(page.getByLabel('Business ID')).toBeVisible();
});

test('a reload in the middle of a sign-in by mail leads to the form that starts another', async ({
  page,
  backend,
  learner,
}) => {
  // A handler that does nothing leaves the request open for ever, which holds the sign-in at this
  // step until the reload.
  await page.route('**/api/users/sync', () => {});
  // Starts a sign-in, waits until its sync request is out and reloads just then. The wait is set
  // up before begin runs, so a quick request is not missed.
  const reloadMeanwhile = async (begin: () => Promise<unknown>) => {
    const sync = page.waitForRequest('**/api/users/sync');
    await begin();
    await sync;
    await page.reload();
    await expect(page).toHaveURL('/login');
  };
  const token = await backend.mailedToken(learner.username);
  await reloadMeanwhile(() => page.goto(`/sso-login?magicLink=true&token=${token}`));

  // The second way in goes through a password reset, whose mail is asked for directly, without the
  // form. It signs in by the same sync step and is cut off there as well.
  await page.request.post(`${backend.address}/api/v2/email/forgot-password`, { data: { email: learner.username } });
  await page.goto(await backend.mailedLink(learner.username));
  await page.getByTestId('new-password').fill('Cold4chain');
  await page.getByTestId('confirm-password').fill('Cold4chain');
  await reloadMeanwhile(() => page.getByTestId('reset-button').click());
});

test('a link in the mail leads to a new password and signs in; it works once', async ({ page, backend, learner }) => {
  await page.goto('/course/5');
  await page.getByTestId('input-username').fill(learner.username);
  await page.keyboard.press('Enter');
  await page.getByTestId('forgot-password').click();
  await expect(page.getByTestId('sent-email')).toHaveText(`We have sent an email to ${learner.username}`);
  const link = await backend.mailedLink(learner.username);
  await page.goto(link);

  const [first, second] = [page.getByTestId('new-password'), page.getByTestId('confirm-password')];
  const button = page.getByTestId('reset-button');
  // The two entries match but have no capital letter, so the button stays disabled.
  await first.fill('cold4chain');
  await second.fill('cold4chain');
  await expect(button).toBeDisabled();
  await first.fill('Cold4chain');
  // Leaving the second field brings up the message: the first now starts with a capital, the
  // second does not.
  await second.blur();
  await expect(page.getByText('Passwords must match.')).toBeVisible();
  await second.fill('Cold4chain');
  // The password may have been changed or not: the learner can't tell the two failures apart.
  for (const lost of ['request', 'reply'] as const) {
    // One loss at a time: the setting holds for a single call, first dropping the request and then
    // the reply. The message must be the same for both.
    await backend.set({ path: '/api/users/reset-password', lost, times: 1 });
    const failure = page.waitForEvent('requestfailed');
    await button.click();
    await failure;
    await expect(page.getByText('There was a problem connecting')).toBeVisible();
  }
  // The third attempt must still succeed, and it leads to the page asked for at the very start,
  // before the mail.
  await button.click();
  await expect(page).toHaveURL('/course/5');
  expect(await keptInBrowser(page)).not.toContain(new URL(link).searchParams.get('secret'));

  // The same link with another acceptable password: what is refused now is the link, not the
  // entry.
  await page.goto(link);
  await first.fill('Cold5chain');
  await second.fill('Cold5chain');
  await button.click();
  await expect(page.getByRole('alert')).toBeVisible();
});

test('who has not registered yet gets no magic link; whoever signs in at a company is shown the way there', async ({
  page,
  backend,
}) => {
  const ines = await backend.addLearner({ like: 'ines@example.com' });
  await page.goto(`/magic-link?email=${ines.username}`);
  await page.getByRole('button', { name: 'resend email' }).click();
  await expect(page.getByRole('alert')).toContainText('belongs to an unverified account');
  // The refusal is final, so the page offers no button to ask again.
  await expect(page.getByRole('button')).toHaveCount(0);

  const sam = await backend.addLearner({ like: 'sam@example.com' });
  await page.goto(`/forgot-password?email=${sam.username}`);
  // A learner who signs in through a company has no use for a new password here and is led to the
  // provider instead.
  await page.getByRole('button', { name: 'Single Sign-On' }).click();
  await expect(page).toHaveTitle('Example Stores');
});

const checkBox = (page: Page) => page.getByTestId('checkbox-visible').click();

test('an invite code of any letters leads to the fields of the organisation, and what was typed outlasts a refusal', async ({
  page,
}) => {
  // A fresh address for each run, since one that is already registered would be refused, as the
  // next entry shows.
  const email = `${crypto.randomUUID()}@example.com`;
  await page.goto('/sign-up');
  await page.getByLabel('Email').fill('ada@example.com');
  const code = page.getByRole('textbox', { name: 'Invite code' });
  await code.fill('nobody has this');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert')).toContainText('already registered with a different organization');
  await page.getByLabel('Email').fill(email);
  await page.keyboard.press('Enter');
  await expect(page.getByText('Incorrect invite code')).toBeVisible();
  // A code may hold blanks, "%" and "/". In a path such as /register/… the last two would have to
  // be written as 50%25%2Fstaff to be read as one code.
  await code.fill(' 50%/staff ');
  await page.keyboard.press('Enter');

  await expect(page.getByLabel('Email')).toHaveValue(email);
  const [store, button] = [page.getByLabel('Store number'), page.getByTestId('registerButton')];
  await page.getByLabel('First name').fill('Noor');
  await page.getByLabel('Last name').fill('Haddad');
  // The form lets this store number through, and it is questioned only after sending. The
  // postcode, one digit short, is caught in the form and keeps the button disabled.
  await store.fill('9999');
  await page.getByLabel('Postcode').fill('306');
  // The message for the field that is left must not move the box away.
  await checkBox(page);
  await page.getByTestId('password-input').fill('cold4Chain');
  await expect(page.getByText('Please, enter a valid 4-digit AU Zip Code.')).toBeVisible();
  await expect(button).toBeDisabled();
  await page.getByLabel('Postcode').fill('3068');
  await button.click();
  await expect(page.getByText('Some of your information looks unusual.')).toBeVisible();
  // After the refusal the form must still be filled, so that correcting the store number is
  // enough.
  await expect(page.getByLabel('First name')).toHaveValue('Noor');
  await store.fill('0417');
  await button.click();
  await expect(page).toHaveURL('/home');
  await expect.poll(async () => (await readSavedState(page)).user).toMatchObject({ email, firstName: 'Noor' });
});

test('an invited learner registers with the address that they signed in with', async ({ page, backend }) => {
  const ines = await backend.addLearner({ like: 'ines@example.com' });
  await page.goto('/login');
  await enter(page, ines.username, ines.password);
  // Signing in leads this learner to the registration form, with the address filled in and locked,
  // so it cannot be exchanged for another.
  await expect(page.getByLabel('Email')).toHaveValue(ines.username);
  await expect(page.getByLabel('Email')).toBeDisabled();
  await page.getByTestId('password-input').fill('cold4Chain');
  for (const [label, value] of Object.entries({
    'First name': 'Ines',
    'Last name': 'Prado',
    'Store number': '0417',
    Postcode: '3068',
  })) {
    await page.getByLabel(label).fill(value);
  }
  await checkBox(page);
  await page.getByTestId('registerButton').click();
  await expect(page).toHaveURL('/home');

  // Once registered and signed in, a registration link leads home and its address is ignored.
  await page.goto('/register/invited?email=somebody');
  await expect(page).toHaveURL('/home');
});

test('a registration link adds its course for a learner on their own; one with a wrong code leads to the way in', async ({
  page,
}) => {
  await page.goto('/register/wrong');
  await expect(page).toHaveURL('/login');
  await page.getByRole('link', { name: 'Register here' }).click();
  await expect(page.getByRole('textbox', { name: 'Invite code' })).toBeVisible();
  // The wrong code came from the link and was not typed here, so the form starts without a
  // complaint about it.
  await expect(page.getByText('Incorrect invite code')).toBeHidden();
  await page.goto(`/register/content-library?courseId=safety&email=${crypto.randomUUID()}@example.com`);
  await page.getByTestId('password-input').fill('cold4Chain');
  await page.getByLabel('First name').fill('Noor');
  await page.getByLabel('Last name').fill('Haddad');
  // Adding the course is made to fail, yet the request can still be observed, because it is
  // reported before it is aborted.
  await page.route('**/api/my-courses', (route) => route.abort());
  const adding = page.waitForRequest('**/api/my-courses');
  await page.getByTestId('registerButton').click();
  expect((await adding).postDataJSON()).toEqual({ courseIds: ['safety'] });
  // The registration itself holds: the learner gets in and is told that the course is missing.
  await expect(page).toHaveURL('/home');
  await expect(page.getByText('could not be added')).toBeVisible();
});
