/*
 * Runs pages under a simulated browser translation, which swaps text nodes for elements of its own
 * while the app goes on updating. The tests look for the translated form of a text after it has
 * changed, which shows that an update reaches what the learner sees.
 */
import { expect, test } from './fixtures';
import { translated, translatePages } from './translation';

test.use({ viewport: { width: 390, height: 844 } });
// The script is added to the context before a test opens its first address, since it runs only in
// documents loaded afterwards.
test.beforeEach(({ context }) => translatePages(context));

test('in a page that the browser translates, a second refusal takes the place of the first', async ({ page }) => {
  const name = page.getByTestId('input-username');
  const password = page.getByTestId('input-password');
  await page.goto('/login');
  await name.fill('nobody');
  await name.press('Enter');
  await password.fill('wrong');
  await password.press('Enter');
  await expect(page.getByRole('link', { name: translated('Browse courses') })).toBeVisible();
  await name.fill('lotte@example.com');
  await password.fill('learn');
  await password.press('Enter');
  const refusal = 'Account locked for 1 hour due to too many failed login attempts.';
  // The whole text of the alert is compared, so remains of the first refusal would fail this.
  await expect(page.getByRole('alert')).toHaveText(translated(refusal));
});

test('in a page that the browser translates, buttons say what they do now', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/lesson/advising');
  // Four letters are padded to six, as 4 * 4 / 3 is rounded up: "More" is looked for as "More··".
  const more = page.getByRole('button', { name: translated('More') });
  await more.click();
  await page.getByRole('button', { name: translated('Less') }).click();
  await expect(more).toBeVisible();
  await page.goto('/assignment/say-it-back');
  const submit = page.getByRole('button', { name: translated('Submit') });
  await submit.click();
  await page.getByRole('textbox').fill('Mine');
  // Passing the locator on looks for the same button inside the dialog, apart from the one that
  // opened it.
  await page.getByRole('dialog').locator(submit).click();
  await expect(page.getByRole('button', { name: translated('Review Submission') })).toBeVisible();
});
