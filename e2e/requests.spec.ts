/*
 * Checks what the app asks of its back end, how often, and what becomes of it when replies are
 * late, refused or failing. Replies are set before the page load that meets them, and the page's
 * clock is moved by hand where a test would have to wait. What the app kept is read through
 * readSavedState, apart from what it shows.
 */
import type { User } from '../src/session/user/state';
import { enter, expect, test } from './fixtures';
import { readSavedState } from './savedState';

test('the record of the learner is renewed every minute by one poll, and outlives a reload', async ({
  page,
  backend,
  signIn,
}) => {
  const { username, user } = await signIn();
  const path = '/api/users/sync';
  const firstName = async () => ((await readSavedState(page)).user as User).firstName;
  let syncs = 0;
  page.on('request', (request) => {
    if (request.url().endsWith(path)) syncs++;
  });

  // The changed record is sent once. When the name goes from Grace back to the first one, a second
  // sync must have been answered and saved.
  await backend.set({ path, username, times: 1, body: { ...user, firstName: 'Grace' } });
  await page.clock.install();
  await page.goto('/home');
  await expect.poll(firstName).toBe('Grace');
  await page.evaluate(() => __router.navigate('profile', {}));
  await page.evaluate(() => __router.navigate('home', {}));
  // Neither the two changes of page nor half a minute may bring another sync. The 31 seconds that
  // follow make 61, just past the minute.
  await page.clock.runFor(30_000);
  expect(syncs).toBe(1);
  await page.clock.runFor(31_000);
  await expect.poll(firstName).toBe(user.firstName);
  expect(syncs).toBe(2);

  // With each further sync failing, the name can only come from what was saved. The counter lives
  // in the test, so it goes on from 2 over the reload.
  await backend.set({ path, username, status: 503 });
  await page.reload();
  await expect(page).toHaveURL('/home');
  await expect.poll(() => syncs).toBe(3);
  expect(await firstName()).toBe(user.firstName);
});

test('flags that fail do not hold up the start, and the failure is kept in words', async ({
  page,
  backend,
  signIn,
}) => {
  const { username } = await signIn();
  await backend.set({ path: '/api/feature-flags', username, status: 503 });
  await page.goto('/home');
  await expect(page.getByTestId('launch-screen')).toBeHidden();
  // The flags count as fetched although the request failed, and the error is kept as text beside
  // them.
  await expect
    .poll(async () => (await readSavedState(page)).featureFlags)
    .toMatchObject({ fetched: true, error: expect.stringContaining('There was a problem connecting') });
});

test('flags that are late do not hold up the start', async ({ page, backend, signIn }) => {
  const { username } = await signIn();
  await backend.set({ path: '/api/feature-flags', username, delay: 60_000 });
  await page.clock.install();
  await page.goto('/home');
  await expect(page.getByTestId('launch-screen')).toBeVisible();
  // This moves the page's clock but not the back end's delay, so the flags are still on their way
  // when the launch screen goes.
  await page.clock.runFor(5000);
  await expect(page.getByTestId('launch-screen')).toBeHidden();
});

test('a server that fails is told in the words of the app', async ({ page, learner }) => {
  const json = { code: 'NotSpecified', message: 'upstream timed out' };
  await page.route('**/api/login/learner', (route) => route.fulfill({ status: 503, json }));
  await page.goto('/login');
  await enter(page, learner.username, learner.password);
  await expect(page.getByRole('alert')).toHaveText(/^There was a problem connecting to Kestova/);
});

test('what a learner still waits for is given up when they go, so that the next one waits for nothing of theirs', async ({
  page,
  backend,
  signIn,
}) => {
  const [ada, ben] = [await signIn(), await backend.addLearner()];
  await backend.set({ path: '/api/users/sync', username: ada.username, delay: 100_000, times: 1 });
  // The next sync is refused and ends her session, while the first is still under way.
  await backend.set({ path: '/api/users/sync', username: ada.username, status: 401 });
  await page.clock.install();
  const firstSync = page.waitForRequest('**/api/users/sync');
  await page.goto('/home');
  // Listened for before the clock moves, since that sends the sync whose refusal ends the session.
  const givenUp = page.waitForEvent('requestfailed');
  const request = await firstSync;
  await page.clock.runFor(60_000);
  // It has to be the very same request. A 401 is a complete reply and raises no requestfailed, so
  // the refused sync can't be taken for it.
  expect(await givenUp).toBe(request);
  await expect(page).toHaveURL('/login');
  await enter(page, ben.username, ben.password);
  await expect(page).toHaveURL('/home');
  await expect.poll(async () => (await readSavedState(page)).user).toMatchObject({ id: ben.id });
});

for (const path of ['/profile', '/game', '/upcoming-prizes']) {
  test(`${path} asks for the prizes once`, async ({ page, signIn }) => {
    await signIn({ like: 'stella@example.com' });
    let questions = 0;
    page.on('request', (request) => {
      if (request.url().endsWith('/api/game')) questions++;
    });
    // Both the counter and this wait are in place before the page loads. The count is read once
    // the reward check has gone out.
    const reward = page.waitForRequest('**/api/stars/check-daily-reward');
    await page.goto(path);
    await reward;
    expect(questions).toBe(1);
  });
}
