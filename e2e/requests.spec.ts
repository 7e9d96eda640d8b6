import type { User } from '../src/session/user/state';
import { expect, test } from './fixtures';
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

  await backend.set({ path, username, times: 1, body: { ...user, firstName: 'Grace' } });
  await page.clock.install();
  await page.goto('/home');
  await expect.poll(firstName).toBe('Grace');
  await page.evaluate(() => __router.navigate('profile', {}));
  await page.evaluate(() => __router.navigate('home', {}));
  await page.clock.runFor(30_000);
  expect(syncs).toBe(1);
  await page.clock.runFor(31_000);
  await expect.poll(firstName).toBe(user.firstName);
  expect(syncs).toBe(2);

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
  await page.clock.runFor(5000);
  await expect(page.getByTestId('launch-screen')).toBeHidden();
});
