/*
 * Plays the sign-in in a browser, from the first key to the sign-out, and checks the address, the
 * messages and what the browser keeps. The tests get an account from `learner` or a running
 * session from `signIn`, and use `backend` to add learners, end tokens or set replies. Where
 * timing matters, a route handler waits on a promise whose resolve function the test keeps, so
 * that a reply or script comes at a chosen moment. Such a route has to be set before the step that
 * sends the request, because it does not catch what is already under way.
 */
import type { Page } from '@playwright/test';
import { enter, expect, test } from './fixtures';
import { holdSavedState, readSavedState, writeSavedState } from './savedState';

// The wanted address must survive the detour over `/login` with its query: the last check asks for
// the same `/course/5?x=1`.
test('a learner signs in by keyboard and comes back to the wanted page', async ({ page, learner }) => {
  await page.goto('/course/5?x=1');
  await expect(page).toHaveURL('/login');
  await page.getByTestId('input-username').focus();
  await page.keyboard.type(learner.username);
  await page.keyboard.press('Enter');
  // Typing goes to whatever has the focus, so without this wait the password could end up in the
  // username field.
  await expect(page.getByTestId('input-password')).toBeFocused();
  await page.keyboard.type('wrong');
  await page.keyboard.press('Enter');
  const refusal = page.getByText('Incorrect password.');
  await expect(refusal).toBeVisible();
  // No field is focused anew here: the password field must have kept the focus, and one more
  // character must take the message away.
  await page.keyboard.type('x');
  await expect(refusal).toBeHidden();
  // `fill` replaces whatever is left in the field of the wrong password, where typing would add to
  // it.
  await page.getByTestId('input-password').fill(learner.password);
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL('/course/5?x=1');
});

test('a name is needed, and can be changed in the second step', async ({ page, learner }) => {
  await page.goto('/login');
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByText('Please enter your username or email.')).toBeVisible();
  await enter(page, 'nobody', learner.password);
  await expect(page.getByText('Incorrect email/username')).toBeVisible();
  // The password is not entered again, so the one sent along with `nobody` has to outlast the
  // correction of the name.
  await page.getByTestId('input-username').fill(learner.username);
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
  await expect(page).toHaveURL('/home');
});

// Two answers are late in turn: the check of the name, while the learner moves to the SSO form,
// and the SSO check, while they go back. The full sign-in at the end shows that neither has taken
// them elsewhere.
test('a late answer leads nobody away from the form that they have gone to meanwhile', async ({ page, learner }) => {
  /** The learner goes on before what they have sent is answered. */
  const goOnBeforeAnswer = async (path: string, send: () => Promise<void>, goOn: () => Promise<void>) => {
    // The executor of a promise runs at once, so `answer` is already the resolve function when the
    // route is set.
    let answer = () => {};
    const isWanted = new Promise<void>((resolve) => {
      answer = resolve;
    });
    // With `times: 1` the handler serves one request, and a later one to the same path is not
    // held.
    await page.route(path, (route) => isWanted.then(() => route.continue()), { times: 1 });
    // The wait begins before `send`, as a request that has already gone out would not be noticed.
    // `waitForResponse` stands before `answer()` for the same reason.
    const asked = page.waitForRequest(path);
    await send();
    // The learner may go on only when the request is out; otherwise nothing would be late.
    await asked;
    await goOn();
    const answered = page.waitForResponse(path);
    answer();
    await answered;
  };
  await page.goto('/login');
  const name = page.getByTestId('input-username');
  const businessId = page.getByLabel('Business ID');
  await goOnBeforeAnswer(
    '**/api/users/verify',
    async () => {
      await name.fill(learner.username);
      await name.press('Enter');
    },
    async () => {
      // The name is emptied too, so the answer that is still to come concerns a name that no
      // longer stands in the field.
      await name.fill('');
      await page.getByRole('link', { name: 'Log in via SSO' }).click();
      await businessId.fill('example-sso');
    },
  );
  await goOnBeforeAnswer(
    '**/api/authentication/sso-check',
    () => businessId.press('Enter'),
    () => page.getByTestId('back-action').click(),
  );
  await enter(page, learner.username, learner.password);
  await expect(page).toHaveURL('/home');
});

test('on a low window a press meets the link that it was meant for', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 420 });
  await page.goto('/login');
  // The focus must be in the empty field first: it is the press on the link that takes it away.
  await page.getByTestId('input-username').click();
  // The field that is left empty must not say so, and move the link away, before the press is over.
  await page.getByRole('link', { name: 'Register here' }).click({ delay: 50 });
  await expect(page).toHaveURL('/sign-up');
});

for (const [like, message] of [
  ['lotte@example.com', 'Account locked for 1 hour'],
  ['vera@example.com', 'Your account verification is pending'],
]) {
  test(`${like} reads: ${message}`, async ({ page, backend }) => {
    // The address only serves as `like`; the form gets the username of the learner that was added.
    const learner = await backend.addLearner({ like });
    await page.goto('/login');
    await enter(page, learner.username, learner.password);
    await expect(page.getByRole('alert')).toContainText(message ?? '');
  });
}

test('a lost connection is told in words; an invited learner registers first', async ({ page, backend }) => {
  const learner = await backend.addLearner({ like: 'ines@example.com' });
  await page.goto('/login');
  // The request fails without any reply, and only once: the second press on `Log in` gets through
  // with what the form still holds.
  await page.route('**/api/login/learner', (route) => route.abort(), { times: 1 });
  await enter(page, learner.username, learner.password);
  await expect(page.getByRole('alert')).toContainText('There was a problem connecting');
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
  await expect(page).toHaveURL(/\/register\/invited\?email=/);
});

for (const path of ['/api/login/learner', '/api/users/sync']) {
  test(`an empty reply of ${path} ends the wait, and nothing is left of the sign-in`, async ({ page, learner }) => {
    let isEmpty = true;
    // The reply has status 200 and the body `{}`, so only the missing content can tell the app
    // that the step has failed. The handler reads `isEmpty` at each request, which lets one route
    // serve both halves of the test.
    await page.route(`**${path}`, (route) => (isEmpty ? route.fulfill({ json: {} }) : route.continue()));
    await page.goto('/login');
    await enter(page, learner.username, learner.password);
    await expect(page.getByRole('alert')).toContainText('There was a problem connecting');
    await page.reload();
    // While the app is still starting, the address proves nothing. Once the launch screen is gone,
    // `/login` shows that the failed attempt left no session to start from.
    await expect(page.getByTestId('launch-screen')).toBeHidden();
    await expect(page).toHaveURL('/login');
    // A route that is taken away can leave what is under way without an answer.
    isEmpty = false;
    await enter(page, learner.username, learner.password);
    await expect(page).toHaveURL('/home');
  });
}

for (const [kind, reply] of Object.entries({ odd: { json: {} }, late: undefined })) {
  test(`${kind} feature flags do not hold up the sign-in`, async ({ page, learner }) => {
    await page.goto('/login');
    // For `late` there is no `reply`: the handler neither fulfils nor continues the route, and the
    // request hangs. For `odd` the body is `{}`. Since the route is set after `/login` has loaded,
    // it concerns the requests that come with the sign-in.
    await page.route('**/api/feature-flags', (route) => reply && route.fulfill(reply));
    await enter(page, learner.username, learner.password);
    await expect(page).toHaveURL('/home');
  });
}

test('a second press sends no second sign-in, also after the name was corrected', async ({ page, learner }) => {
  let logins = 0;
  await page.route('**/api/login/learner', async (route) => {
    logins++;
    // The key is pressed while the first request is still held in this handler, so it surely falls
    // into the wait. A second sign-in would run the handler again and raise `logins` above 1.
    await page.keyboard.press('Enter');
    await route.continue();
  });
  await page.goto('/login');
  await page.getByTestId('input-username').fill('nobody');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByTestId('input-username').fill(learner.username);
  await page.getByTestId('input-password').fill(learner.password);
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL('/home');
  expect(logins).toBe(1);
});

// The saved state is held by a second tab while the first signs in. If `/home` appeared before the
// session was kept, the crash right after it would lose the session, and the second tab, which has
// only the storage to go by, would end on `/login`.
test('who sees home after signing in stays signed in, also where the device is slow to keep it', async ({
  page,
  context,
  learner,
}) => {
  await page.goto('/login');
  // The app doesn't start where nothing can be kept.
  await expect(page.locator('#start-form')).toBeHidden();
  const other = await context.newPage();
  // This address has the same origin but does not run the app, so the tab can reach the storage
  // without an app of its own writing to it.
  await other.goto('/settings.js');
  const release = await holdSavedState(other);
  // The two seconds count from the reply to `sync`, not from the start of the test, so the storage
  // stays held beyond the reply however long the typing takes.
  page.on('response', (reply) => reply.url().endsWith('/api/users/sync') && setTimeout(release, 2000));
  await enter(page, learner.username, learner.password);
  await expect(page).toHaveURL('/home');
  // The crash ends the page without a chance to save anything more. The navigation itself can not
  // succeed, so it is not awaited and its rejection is swallowed; the `crash` event tells when the
  // page is gone.
  page.goto('chrome://crash').catch(() => undefined);
  await page.waitForEvent('crash');
  await other.goto('/home');
  await expect(other.getByTestId('launch-screen')).toBeHidden();
  await expect(other).toHaveURL('/home');
});

test('an access token that has ended signs nobody out, the end of the long-lived one does', async ({
  page,
  backend,
  signIn,
}) => {
  const { username } = await signIn();
  await backend.expire(username, 'AccessToken');
  // `reply.ok()` passes over a `sync` that is refused for the ended token: the wait is over only
  // when one succeeds.
  const renewed = page.waitForResponse((reply) => reply.url().endsWith('/api/users/sync') && reply.ok());
  await page.goto('/home');
  await renewed;
  await expect(page).toHaveURL('/home');

  // The access token could be replaced while this one lasted. Without it the reload has to end on
  // the login page.
  await backend.expire(username, 'CampusToken');
  await page.reload();
  await expect(page).toHaveURL('/login');
});

test('expired credentials end in one sign-out, and the next learner finds nothing of the last', async ({
  page,
  backend,
  signIn,
}) => {
  // Ada gets a session, Ben only an account, so he has to come in through the form later.
  const [ada, ben] = [await signIn(), await backend.addLearner()];
  const saved = await readSavedState(page);
  const user = { ...(saved.user as object), ssoLogoutUrl: 'https://example.com', hasLoggedInWithSSO: true };
  // The mark `of Ada` goes into two further parts of the state, beside her user record. Later the
  // whole state is searched as text for the mark and for her id, so a remnant is found wherever it
  // lies.
  await writeSavedState(page, { ...saved, user, search: { recent: 'of Ada' }, star: { balance: 'of Ada' } });
  const signOuts: string[] = [];
  page.on('console', (message) => message.text().startsWith('USER_LOGOUT') && signOuts.push(message.text()));
  // The sign-out at the identity provider is refused as well.
  await backend.set({ path: '/api/**', username: ada.username, status: 401 });
  await page.goto('/home');
  await expect(page).toHaveURL('/login');

  await enter(page, ben.username, ben.password);
  await expect(page).toHaveURL('/home');
  // The first round reads the state after the sign-in, the second after the reload that ends the
  // first. The poll waits for Ben's record, as saving can lag behind the page.
  for (const _ of ['at once', 'after a reload']) {
    await expect.poll(async () => (await readSavedState(page)).user).toMatchObject({ id: ben.id });
    const state = JSON.stringify(await readSavedState(page));
    expect(state).not.toContain('of Ada');
    expect(state).not.toContain(ada.id);
    await page.reload();
    await expect(page).toHaveURL('/home');
  }
  expect(signOuts).toHaveLength(1);
});

test('neither the address nor the title nor what the browser keeps tells the next learner of the last', async ({
  page,
  context,
  backend,
  signIn,
}) => {
  await signIn();
  const ben = await backend.addLearner();
  // The entry is planted by hand, so that the check for null after the sign-out has something to
  // find.
  await page.evaluate(() => localStorage.setItem('tq_user_id', 'of Ada'));
  await page.goto('/course/5');
  await expect(page.locator('#route-view-course')).toBeVisible();
  // The router changes the page without loading the document again, so the title has to follow
  // inside the running app.
  await page.evaluate(() => __router.navigate('profile', {}));
  await expect(page).toHaveTitle('Kestova · My Profile');
  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect(page).toHaveURL('/login');
  await expect(page).toHaveTitle('Welcome to Kestova');
  expect(await context.cookies()).toEqual([]);
  expect(await page.evaluate(() => localStorage.getItem('tq_user_id'))).toBeNull();

  // Going back leads towards a page of the last learner. It must end on `/login`, and Ben must
  // then come to `/home`, not to the page that was asked for by going back.
  await page.goBack();
  await expect(page).toHaveURL('/login');
  await enter(page, ben.username, ben.password);
  await expect(page).toHaveURL('/home');
});

test('signing out in one tab signs out the other, which leaves the next session alone', async ({
  page,
  context,
  backend,
  signIn,
}) => {
  await signIn();
  const ben = await backend.addLearner();
  const other = await context.newPage();
  // Both tabs must have finished their start with the session; a tab that starts after the
  // sign-out would reach `/login` anyway.
  for (const tab of [page, other]) {
    await tab.goto('/home');
    await expect(tab.getByTestId('launch-screen')).toBeHidden();
  }
  await page.evaluate(() => __router.navigate('profile', {}));
  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect(page).toHaveURL('/login');
  await expect(other).toHaveURL('/login');

  await enter(page, ben.username, ben.password);
  await expect(page).toHaveURL('/home');
  // Input wakes the tab that was signed out. If it now saved its own state, Ben's record would be
  // overwritten, which the poll and the reload in the first tab would show.
  await other.getByTestId('input-username').fill('somebody');
  await expect.poll(async () => (await readSavedState(page)).user).toMatchObject({ id: ben.id });
  await page.reload();
  await expect(page.getByTestId('launch-screen')).toBeHidden();
  await expect(page).toHaveURL('/home');
});

test('a tab without a session signs nobody out, and a sign-in goes on while another tab signs out', async ({
  page,
  context,
  backend,
  learner: ada,
}) => {
  const ben = await backend.addLearner();
  const other = await context.newPage();
  let refuse = () => {};
  const refused = new Promise<void>((resolve) => {
    refuse = resolve;
  });
  // This tab asks for the flags before anybody is signed in, and gets its 401 only after Ada has a
  // session in the other tab. The refusal must not end her session.
  await other.route('**/api/feature-flags', (route) => refused.then(() => route.fulfill({ status: 401, json: {} })), {
    times: 1,
  });
  await other.goto('/login');
  await page.goto('/login');
  await enter(page, ada.username, ada.password);
  await expect(page).toHaveURL('/home');
  const refusal = other.waitForResponse('**/api/feature-flags');
  refuse();
  await refusal;

  let answer = () => {};
  const answered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  // Ben's sign-in is stopped halfway, at `sync`, until Ada has signed out in the first tab. Then
  // it has to go on to `/home`.
  await other.route('**/api/users/sync', (route) => answered.then(() => route.continue()), { times: 1 });
  const sync = other.waitForRequest('**/api/users/sync');
  await enter(other, ben.username, ben.password);
  await sync;
  await expect(page).toHaveURL('/home');
  await page.evaluate(() => __router.navigate('profile', {}));
  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect(page).toHaveURL('/login');
  answer();
  await expect(other).toHaveURL('/home');
  // Both tabs share the cookies of the context. Exactly one may be left, with Ben's id: Ada's
  // sign-out has neither removed it nor left her own.
  expect(await context.cookies()).toMatchObject([{ name: 'user', value: ben.id }]);
});

test('the sign-out of the organisation opens with the press, however long it takes', async ({ page, signIn }) => {
  await signIn({ user: { ssoLogoutUrl: 'https://sso.example', hasLoggedInWithSSO: true } as object });
  let answer = () => {};
  const answered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  // The token is held until the popup is there. An app that waited for the token before it opened
  // the window would never cause the `popup` event, and the test would run into its timeout.
  await page.route('**/api/manage/single-use-token', (route) => answered.then(() => route.continue()));
  await page.goto('/profile');
  const opening = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Sign out' }).click();
  const provider = await opening;
  answer();
  // The window that is already open must reach the provider's page once the token has come.
  await expect(provider).toHaveTitle('Signed out');
  await expect(page).toHaveURL('/login');
});

/** Holds the app back until the function that it returns is called. */
async function holdApp(page: Page): Promise<() => void> {
  let come = () => {};
  const isWanted = new Promise<void>((resolve) => {
    come = resolve;
  });
  // Only the start script is held, so the page shows what it can without the app. Call this before
  // `goto`. Once released, the promise stays resolved, and later loads are not delayed.
  await page.route(/assets\/start-.*js/, (route) => isWanted.then(() => route.continue()));
  return come;
}

for (const [width, address] of [
  [360, '/login?lang=ar&theme=ks-dark'],
  [1280, '/'],
] as const) {
  test(`who begins before the app is there goes on in it, ${width} px`, async ({ page, learner }) => {
    await page.setViewportSize({ width, height: 740 });
    const come = await holdApp(page);
    // `commit` returns when the reply begins to arrive; waiting for the load event could take
    // forever while a script is held.
    await page.goto(address, { waitUntil: 'commit' });
    const name = page.getByTestId('input-username');
    // Text and rectangle of each part become one string, so another word or the slightest shift
    // makes the lists differ.
    const places = () =>
      page
        .getByTestId('login-simplified')
        .locator('h2, label, input, button, a, img')
        .evaluateAll((parts) =>
          parts.map((part) => `${part.textContent} ${JSON.stringify(part.getBoundingClientRect())}`),
        );
    await name.click();
    const before = await places();
    // Two empty lists would be equal as well, so there must be something to compare.
    expect(before.length).toBeGreaterThan(6);
    // Four characters go into the early form and the rest into the app's. The full name appears
    // only if neither text nor focus is lost in between.
    await page.keyboard.type(learner.username.slice(0, 4));
    come();
    await expect(page.locator('#start-form')).toBeHidden();
    await expect(name).toBeFocused();
    await page.keyboard.type(learner.username.slice(4));
    await expect(name).toHaveValue(learner.username);
    // `before` was measured with an empty field, so the field is emptied for the comparison.
    await name.fill('');
    await expect.poll(places).toEqual(before);
  });
}

test('an Enter that was too early counts once the app is there', async ({ page, learner }) => {
  const come = await holdApp(page);
  await page.goto('/login', { waitUntil: 'commit' });
  await page.getByTestId('input-username').fill(learner.username);
  // The app can not have heard this Enter; the focus on the password field shows that it was made
  // up for.
  await page.keyboard.press('Enter');
  come();
  await expect(page.getByTestId('input-password')).toBeFocused();
});

for (const end of ['before', 'after']) {
  test(`a press counts that begins before the app is there and ends ${end}`, async ({ page }) => {
    const come = await holdApp(page);
    await page.goto('/login', { waitUntil: 'commit' });
    await page.getByRole('button', { name: 'Continue' }).hover();
    await page.mouse.down();
    if (end === 'before') await page.mouse.up();
    come();
    if (end === 'after') {
      // Two login forms mean that the app's form is there while the early one has not gone yet.
      // The button is released just then, in the middle of the change.
      await expect(page.getByTestId('login-form')).toHaveCount(2);
      await page.mouse.up();
    }
    await expect(page.getByText('Please enter your username or email.')).toBeVisible();
  });
}
