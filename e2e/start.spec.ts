/*
 * Follows the app from the first byte to its shell, and through what can go wrong on the way: an
 * old saved record, blocked storage, files that do not load and a device service that throws. Each
 * fault is set up before the page is opened, by a route, a script that runs ahead of the page's
 * own, or a record written into the storage.
 */
import { expect, test } from './fixtures';
import { readSavedState, writeSavedState } from './savedState';

const launchScreen = 'launch-screen';

test('the launch screen gives way to the app', async ({ page }) => {
  let goOn = () => {};
  const isSeen = new Promise<void>((resolve) => {
    goOn = resolve;
  });
  // Holding this script keeps the launch screen up until it has been seen; a quick start could be
  // over before the check.
  await page.route(/assets\/drawing.*js/, (route) => isSeen.then(() => route.continue()));
  await page.goto('/', { waitUntil: 'commit' });
  await expect(page.getByTestId(launchScreen)).toHaveText('Loading...');
  goOn();
  await expect(page.getByTestId('shell')).toBeAttached();
  await expect(page.getByTestId(launchScreen)).toBeHidden();
});

test('a first start saves the defaults, an old record comes out migrated', async ({ page, learner }) => {
  await page.goto('/');
  await expect
    .poll(() => readSavedState(page))
    .toMatchObject({
      _persist: { version: 11 },
      user: { tokens: [], ks: { notifications: { enabled: false, content: '', prizing: '' } } },
      navigation: { course: { id: '', from: {} }, rapidRefreshSessionId: { rapidRefreshId: '', session: 0 } },
    });
  const saved = await readSavedState(page);

  const campusToken = learner.tokens.find(({ type }) => type === 'CampusToken')?.value;
  // The settings are a page of the same origin without the app.
  await page.goto('/settings.js');
  // The current record is put back in an older shape, marked as version 4. The migration has to
  // turn `courseId: '12'` into `course.id`, join `campusToken` and `campusTokenExpiry` into one
  // entry of `tokens`, and drop `username`. The token is the learner's real one.
  await writeSavedState(page, {
    ...saved,
    _persist: { version: 4, rehydrated: true },
    navigation: { ...(saved.navigation as object), courseId: '12' },
    user: { ...(saved.user as object), username: 'ada', campusToken, campusTokenExpiry: '2099-01-01' },
  });
  await page.goto('/profile');
  // The version is polled first, because the migrated record is saved some time after the page has
  // loaded.
  await expect.poll(() => readSavedState(page)).toMatchObject({ _persist: { version: 11 } });
  const { user, navigation } = await readSavedState(page);
  expect(user).toMatchObject({ tokens: [{ type: 'CampusToken', value: campusToken, expiresAt: '2099-01-01' }] });
  expect(user).not.toHaveProperty('username');
  expect(navigation).toMatchObject({ course: { id: '12', from: {} } });
});

test('blocked storage shows the error card, and its retry starts anew', async ({ page }) => {
  await page.addInitScript(() => {
    // The name of a window outlives a reload: only the first load is blocked.
    if (window.name) return;
    window.name = 'loaded before';
    Object.defineProperty(window, 'localStorage', {
      // The getter throws, so merely touching `localStorage` fails, before any method of it is
      // called.
      get() {
        throw new DOMException('No storage here', 'SecurityError');
      },
    });
  });
  await page.goto('/');
  await expect(page.getByRole('alert')).toContainText('storage being disabled in your browser');
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByTestId('shell')).toBeAttached();
});

for (const [what, address] of [
  ['code', /assets\/.*\.js/],
  ['texts', /locales/],
] as const) {
  test(`an app whose ${what} did not load says so, and can be tried again`, async ({ page }) => {
    await page.route(address, (route) => route.abort());
    await page.goto('/');
    await expect(page.getByRole('alert')).toContainText('could not be loaded');
    // The route must go before the retry, or the files would be aborted again.
    await page.unroute(address);
    await page.getByRole('link', { name: 'Try again' }).click();
    await expect(page.getByTestId('shell')).toBeAttached();
    // Otherwise a start page out of a cache would come again, whose files are gone.
    const [visit] = await page.evaluate(() => performance.getEntriesByType('navigation'));
    expect(visit).toHaveProperty('type', 'reload');
  });
}

test('a device service that fails does not stop the start', async ({ page }) => {
  const reports: string[] = [];
  page.on('console', (message) => reports.push(message.text()));
  await page.addInitScript(() => {
    Object.assign(window, {
      StatusBar: {
        // The error comes from the first call to the status bar. The start must report it on the
        // console and still reach the shell.
        styleDefault: () => {
          throw new Error('No status bar');
        },
      },
    });
  });
  await page.goto('/');
  await expect(page.getByTestId('shell')).toBeAttached();
  expect(reports.join()).toContain('Failed to start app');
});
