import { expect, test } from './fixtures';

test('an address chooses the colour scheme, and the browser keeps it', async ({ page }) => {
  const view = page.locator('#route-view-login');
  await page.goto('/login');
  await expect(view).toHaveCSS('background-color', 'rgb(255, 255, 255)');
  await page.goto('/login?theme=ks-dark');
  await expect(view).toHaveCSS('background-color', 'rgb(21, 22, 30)');
  await page.goto('/login');
  await expect(view).toHaveCSS('background-color', 'rgb(21, 22, 30)');
});

test('a stray "%" in a cookie or the address does not stop the start', async ({ page, context, baseURL }) => {
  await context.addCookies([
    { name: 'other', value: '100%', url: baseURL },
    { name: 'ks-lms:theme', value: '%zz', url: baseURL },
  ]);
  await page.goto('/login?name=100%');
  await expect(page.getByTestId('login-form')).toBeVisible();
});

test('words are drawn in the font of the app', async ({ page }) => {
  await page.goto('/login');
  const loadedWeights = () =>
    page.evaluate(() => [...document.fonts].filter(({ status }) => status === 'loaded').map(({ weight }) => weight));
  await expect.poll(loadedWeights).toEqual(expect.arrayContaining(['400', '500', '600']));
});
