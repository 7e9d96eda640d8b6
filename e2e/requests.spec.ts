import { expect, test } from './fixtures';

test('x', async ({ page, signIn }) => {
  page.on('console', (m) => console.log(m.text()));
  page.on('response', (r) => r.url().includes('/api/') && console.log(r.status(), r.request().method(), r.url()));
  await signIn();
  await page.goto('/home');
  await expect(page).toHaveURL('/home');
  await page.waitForTimeout(1000);
  await page.screenshot({ path: '/tmp/api-home.png' });
});
