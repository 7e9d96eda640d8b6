import { expect, test } from './fixtures';

test('the start page loads', async ({ page }) => {
  await page.goto('/');
  await expect(page).toHaveTitle('Welcome to Kestova');
});
