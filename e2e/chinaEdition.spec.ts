/*
 * Runs the app with its China setting switched on and checks the consent dialogs that come before
 * the login. The setting is changed on the way to the browser, in the answer for the settings
 * script, so the served file stays as it is. One test goes on to agree and log in, the other
 * refuses both times.
 */
import { enter, expect, test } from './fixtures';

test.beforeEach(({ page }) =>
  page.route('/settings.js', async (route) => {
    // The real answer is fetched and only this one value is replaced. If the text is not found,
    // replace returns the body unchanged and the dialogs would not be asked for.
    const response = await route.fetch();
    const body = (await response.text()).replace("FOR_CHINA: 'false'", "FOR_CHINA: 'true'");
    await route.fulfill({ response, body });
  }),
);

test('nothing starts before the learner agrees, and the policies are read in the app', async ({
  page,
  backend,
  learner,
}) => {
  const requests: string[] = [];
  // Registered before the first navigation, so that requests made during the start are counted
  // too.
  page.on('request', (request) => request.url().startsWith(backend.address) && requests.push(request.url()));
  await page.goto('/login');
  const question = page.getByTestId('dialog-china-policy-primary');
  await question.getByRole('button', { name: '用户协议' }).click();
  await expect(question).toBeHidden();
  await page.getByTestId('user-agreement-policy-content').getByRole('button', { name: 'Close' }).click();
  await question.getByRole('button', { name: 'Disagree' }).click();
  // This check does not retry: it reads what has been collected up to the first refusal.
  expect(requests).toEqual([]);
  // Without exact, "Agree" would also match "Disagree", since names are compared by substring and
  // without regard to case.
  await page.getByTestId('dialog-china-policy-secondary').getByRole('button', { name: 'Agree', exact: true }).click();

  await expect(page.getByTestId('login-form')).toBeVisible();
  await page.reload();
  await page.getByRole('button', { name: '隐私政策' }).click();
  await page.getByTestId('privacy-policy-policy-content').getByRole('button', { name: 'Close' }).click();
  const consent = page.getByRole('checkbox', { name: '我已阅读并同意' });
  await expect(consent).not.toBeChecked();
  // Clicks near the corner of the label instead of its middle, and not on the box itself.
  await page.getByText('我已阅读并同意').click({ position: { x: 5, y: 5 } });
  await expect(consent).toBeChecked();
  await enter(page, learner.username, learner.password);
  await expect(page).toHaveURL('/home');
});

test('who refuses twice is told so, and asked again at the next start', async ({ page }) => {
  await page.goto('/');
  for (const type of ['primary', 'secondary']) {
    await page.getByTestId(`dialog-china-policy-${type}`).getByRole('button', { name: 'Disagree' }).click();
  }
  await expect(page.getByTestId('dialog-no-consent')).toBeVisible();
  // A refusal is not kept: the questions begin again with the first one.
  await page.reload();
  await expect(page.getByTestId('dialog-china-policy-primary')).toBeVisible();
});
