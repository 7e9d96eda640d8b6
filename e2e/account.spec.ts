/*
 * Follows learners through changes to their account: picture, password, language, linked accounts
 * and deletion. Failures are planted with `backend.set` and `times: 1`, so the first attempt meets
 * them and a repeat of the same step gets through. Two tests keep a second tab in the same browser
 * context; it shares the storage, and so has to notice when the session changes or ends. Checks
 * repeated after a reload tell whether a change was really kept and not just shown.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

/**
 * Nine pixels wide, which the test below uses to recognise it.
 */
const picture = {
  name: 'me.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><circle r="9"/></svg>'),
};

const choosePicture = async (page: Page) => {
  const avatar = page.getByTestId('profile-avatar');
  // Waits for the file dialog before the clicks that open it, since the event would otherwise be
  // gone by the time anyone listens.
  const choosing = page.waitForEvent('filechooser');
  await avatar.getByRole('button').click();
  await page.getByRole('menuitem', { name: 'Choose photo' }).click();
  await (await choosing).setFiles(picture);
};

test('a picture that did not arrive is sent again, and can be taken away', async ({ page, backend, signIn }) => {
  const { username } = await signIn();
  const avatar = page.getByTestId('profile-avatar');
  const retry = page.getByRole('button', { name: 'Retry' });
  await page.goto('/profile');
  // The two failures strike one after the other. The first try fails at the file; the retry
  // delivers the file but loses the request for its address; the second retry gets both through.
  // Hence two rounds in the loop below.
  await backend.set({ path: '/api/media', username, status: 500, times: 1 });
  await backend.set({ path: '/api/users/me/avatar', username, lost: 'request', times: 1 });
  await choosePicture(page);
  for (const _ of ['the file', 'its address']) {
    await expect(page.getByRole('alert')).toContainText('Something went wrong');
    await retry.click();
  }
  await expect(retry).toBeHidden();
  // A picture that fails to load has a natural width of 0, so 9 shows that it was fetched and
  // drawn. After the reload, it can no longer be the page's own copy of the chosen file.
  await expect(avatar.locator('img')).toHaveJSProperty('naturalWidth', 9);
  await page.reload();
  await expect(avatar.locator('img')).toHaveJSProperty('naturalWidth', 9);

  await avatar.getByRole('button').click();
  await page.getByRole('menuitem', { name: 'Remove' }).click();
  await expect(avatar.locator('img')).toBeHidden();
  // With the picture gone, the learner's initials take its place.
  await expect(avatar).toContainText('AM');
});

test('a slow upload tells how far it is', async ({ page, signIn }) => {
  await signIn();
  // A handler that does nothing leaves the request open, so the upload never ends and the progress
  // bar stays to be looked at.
  await page.route('**/api/media', () => {});
  await page.goto('/profile');
  await choosePicture(page);
  await expect(page.getByRole('progressbar', { name: 'Uploading' })).toHaveAttribute('aria-valuenow', /\d+/);
});

test('who changes the password stays signed in, and comes in with the new one only', async ({
  page,
  backend,
  signIn,
}) => {
  const { username, password } = await signIn();
  await page.goto('/account-settings');
  await page.getByRole('button', { name: 'Change password' }).click();
  const confirm = page.getByRole('button', { name: 'Confirm' });
  // `again` repeats the new password unless a test wants the two to differ.
  const fill = async (old: string, next: string, again = next) => {
    await page.getByLabel('Current password').fill(old);
    // Labels are matched by parts and without regard to case, so without `exact` this would also
    // find 'Confirm new password'.
    await page.getByLabel('New password', { exact: true }).fill(next);
    await page.getByLabel('Confirm new password').fill(again);
  };
  await fill(password, 'Learning-2', 'Learning-3');
  await expect(confirm).toBeDisabled();
  await fill('wrong', 'Learning-2');
  await confirm.click();
  await expect(page.getByRole('alert')).toContainText('Invalid Password');

  // The password is changed, but the sign-in with it is refused. That ends no session.
  await backend.set({ path: '/api/login/learner', username, status: 401, times: 1 });
  await fill(password, 'Learning-2');
  await confirm.click();
  await expect(page.getByRole('alert')).toContainText('There was a problem connecting');
  await expect(page.getByText('Logging you out')).toBeHidden();
  // The form still holds the old password as the current one, though the server has already
  // replaced it. The same click has to succeed nonetheless.
  await confirm.click();
  await expect(page.getByText('Password updated successfully.')).toBeVisible();
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(page).toHaveURL('/account-settings');

  await page.reload();
  await expect(page.getByRole('button', { name: 'Change password' })).toBeVisible();
  // Asks the server directly, so the answer does not depend on the session that the page still
  // has.
  const signInWith = (tried: string) =>
    page.request.post(`${backend.address}/api/login/learner`, { data: { username, password: tried } });
  await expect(await signInWith(password)).not.toBeOK();
  await expect(await signInWith('Learning-2')).toBeOK();
});

test('another language is there at once, and after a reload', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/account-settings');
  await page.getByLabel('Select language').selectOption('ar');
  await expect(page).toHaveURL('/home');
  const html = page.locator('html');
  // Each round checks first and reloads afterwards, so the second one sees the page as it comes
  // from storage.
  for (const _ of ['at once', 'after a reload']) {
    await expect(html).toHaveAttribute('lang', 'ar');
    await page.reload();
  }
  await page.goto('/account-settings');
  // Found by its test id this time, as its label is no longer in English.
  await page.getByTestId('language-picker').selectOption('en-US');
  await expect(html).toHaveAttribute('lang', 'en-US');
});

test('a learner links an account and switches to it, while another tab is open', async ({
  page,
  context,
  backend,
  signIn,
}) => {
  const ada = await signIn();
  // Creates the second learner without signing in, so the browser still belongs to the first.
  const ben = await backend.addLearner({ like: 'ben@example.com' });
  const other = await context.newPage();
  await other.goto('/profile');
  await expect(other.getByRole('heading', { name: 'Ada Moreau' })).toBeVisible();

  await page.goto('/account-settings');
  await page.getByRole('button', { name: 'Link an account' }).click();
  await page.getByLabel('Username').fill(ben.username);
  await page.getByLabel('Password').fill('wrong');
  const link = page.getByRole('button', { name: 'Link this account' });
  await link.click();
  await expect(page.getByRole('alert')).toContainText('your username or password is incorrect');
  await page.getByLabel('Password').fill(ben.password);
  await link.click();
  await expect(page).toHaveURL('/account-settings');

  const picker = page.getByLabel('Switch accounts');
  await backend.set({ path: '/api/accounts/switch-account', username: ada.username, status: 500, times: 1 });
  // The switch is refused once; the toast must appear, and the picker must still be usable for the
  // second try.
  await picker.selectOption(ben.id);
  await expect(page.getByTestId('toast')).toContainText('Something went wrong');
  // The new session is stored only after this question, which takes its time.
  await page.route('/', () => {});
  // The empty handler leaves requests for `/` unanswered, so the checks that follow take place
  // while that question is still open.
  await picker.selectOption(ben.id);
  // Once the switch is done, the picker stands on the account in use, whose value is the username
  // and not the id it was picked by.
  await expect(picker).toHaveValue(ben.username);
  // The other tab must not go on showing the first learner's data under the new session.
  await expect(other).toHaveURL('/login');
  await expect(other.getByText('Ada')).toBeHidden();

  for (const _ of ['at once', 'after a reload']) {
    await page.goto('/profile');
    await expect(page.getByRole('heading', { name: 'Ben Okafor' })).toBeVisible();
    await expect(page.getByText('Ada')).toBeHidden();
  }
  // A reload finds the stored session of the second learner and goes in without a new sign-in.
  await other.reload();
  await expect(other).toHaveURL('/home');
});

/** All that this browser keeps for the app. */
const readEverything = (page: Page) =>
  page.evaluate(async () => {
    const kept: unknown[] = [{ ...localStorage }, { ...sessionStorage }, document.cookie, await caches.keys()];
    // IndexedDB answers by events; this turns one request into a promise that can be awaited.
    const settle = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    for (const { name = '' } of await indexedDB.databases()) {
      const database = await settle(indexedDB.open(name));
      for (const store of database.objectStoreNames) {
        const entries = database.transaction(store).objectStore(store);
        // The second request follows directly on the first one's success, while the transaction is
        // still active. Waiting for anything else in between would let it finish, and `getAll`
        // would throw.
        kept.push(await settle(entries.getAllKeys()), await settle(entries.getAll()));
      }
      // An open connection would hold up the app when it wants to delete the database, and this
      // function is polled during the deletion.
      database.close();
    }
    return JSON.stringify(kept);
  });

test('an account is deleted after a question, and the device keeps nothing of it', async ({
  page,
  context,
  backend,
  signIn,
}) => {
  const { username, id, password } = await signIn({ like: 'noa@example.com' });
  const other = await context.newPage();
  await other.goto('/profile');
  await expect(other.getByRole('heading', { name: 'Noa Berg' })).toBeVisible();
  // Leaves an unsent post behind, so the device has more to forget than the session alone.
  await page.goto('/discussion/wish-list');
  await page.getByRole('button', { name: 'Add Post' }).click();
  await page.getByRole('dialog').getByRole('textbox').fill('Not sent yet');
  await page.goto('/account-settings');
  // Shows that the id can be found before the deletion. Otherwise its absence afterwards would
  // prove nothing.
  await expect.poll(() => readEverything(page)).toContain(id);
  const open = page.getByRole('button', { name: 'Delete account' });
  await open.click();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await open.click();
  // Bound to `DELETE`, so other requests to this path are answered as usual.
  await backend.set({ path: '/api/users', method: 'DELETE', username, status: 500, times: 1 });
  const confirm = page.getByRole('dialog').getByRole('button', { name: 'Confirm' });
  await confirm.click();
  await expect(page.getByTestId('toast')).toContainText('Something went wrong');
  // Confirms in the same dialog, which has to outlast the failure.
  await confirm.click();
  await expect(page).toHaveURL('/login');
  await expect(other).toHaveURL('/login');
  // Some of it goes after the sign-out, and a reload at once would cut that off.
  for (const _ of ['at once', 'after a reload']) {
    // Polls for each trace on its own; the reload follows only when both are gone, and the second
    // round shows that starting the app does not bring them back.
    for (const trace of [id, username]) await expect.poll(() => readEverything(page)).not.toContain(trace);
    await page.reload();
  }

  // An emptied device could also mean a mere sign-out. That the server refuses the old credentials
  // shows the account itself is gone.
  const data = { username, password };
  await expect(await page.request.post(`${backend.address}/api/login/learner`, { data })).not.toBeOK();
});
