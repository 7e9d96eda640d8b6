/*
 * Checks what the app keeps in the browser's database when tabs, learners and reloads get in each
 * other's way. Tabs of one browser context share that database, so a tab can be used to read what
 * another has saved. `readSavedState` looks at the stored data directly, while `writeSavedState`
 * replaces it and needs the app to be closed first. Checks on saved data poll where the app may
 * still be writing.
 */
import type { Page } from '@playwright/test';
import { enter, expect, test } from './fixtures';
import { readSavedState, writeSavedState } from './savedState';

const isOpen = (tab: Page) => expect(tab.getByTestId('launch-screen')).toBeHidden();

test('of two learners in two tabs the device is the last one’s, and the tab of the other says so', async ({
  page,
  context,
  backend,
  learner: ada,
}) => {
  const ben = await backend.addLearner();
  const other = await context.newPage();
  // Both tabs are opened before anyone signs in, so the first one is still running with its own
  // learner when the second learner takes over the device.
  for (const tab of [page, other]) await tab.goto('/login');
  await enter(page, ada.username, ada.password);
  await expect(page).toHaveURL('/home');
  await page.evaluate(() => __router.navigate('profile', {}));
  await enter(other, ben.username, ben.password);
  await expect(other).toHaveURL('/home');

  await expect(page.getByRole('alert')).toContainText('Someone else has signed in');
  await page.getByRole('button', { name: 'Retry' }).click();
  await isOpen(page);
  await expect(page).toHaveURL('/home');
  for (const tab of [page, other]) {
    await tab.reload();
    await isOpen(tab);
    expect((await readSavedState(tab)).user).toMatchObject({ id: ben.id });
  }
});

test('two tabs of one learner keep what was done in either', async ({ page, context, signIn }) => {
  await signIn();
  const other = await context.newPage();
  for (const tab of [page, other]) {
    await tab.goto('/home');
    await isOpen(tab);
  }
  const search = async (tab: Page, term: string) => {
    await tab.getByPlaceholder('Search for content').first().fill(term);
    await tab.keyboard.press('Enter');
  };
  // Reads through `page` even for a search made in `other`. The slice may not be saved yet, hence
  // the `?.`: the poll then sees `undefined` and tries again.
  const savedTerms = async () =>
    ((await readSavedState(page)).search as { recentSearchesTerms: string[] })?.recentSearchesTerms;
  await search(page, 'coffee');
  await expect.poll(savedTerms).toEqual(['coffee']);
  await search(other, 'tea');
  await expect.poll(savedTerms).toEqual(['tea', 'coffee']);
});

test('what changes right before a reload is kept', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/home');
  await isOpen(page);
  // Both statements run in one call, which leaves the app no pause between the change and the
  // unloading of its page.
  await page.evaluate(() => {
    __router.navigate('profile', {});
    location.assign('/settings.js');
  });
  await page.waitForURL('/settings.js');
  expect((await readSavedState(page)).navigation).toMatchObject({ route: 'profile' });
});

test('a learner whose record is damaged goes on with what is left', async ({ page, signIn }) => {
  const { id } = await signIn();
  await page.goto('/home');
  await isOpen(page);
  // Leaves the app for a plain page of the same origin, so that the running app cannot write over
  // the damaged record.
  await page.goto('/settings.js');
  const { user, _persist } = await readSavedState(page);
  // The store is emptied first, so these two slices are all that remains. The user keeps its id
  // but has lost `ks` and `roles`.
  await writeSavedState(page, { _persist, user: { ...(user as object), ks: undefined, roles: undefined } });
  await page.goto('/home');
  await isOpen(page);
  await expect(page).toHaveURL('/home');
  expect((await readSavedState(page)).user).toMatchObject({ id });
});
