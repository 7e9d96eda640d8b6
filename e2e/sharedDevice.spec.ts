import type { Page } from '@playwright/test';
import { enter, expect, test } from './fixtures';
import { answer, startLesson } from './lessons';

/** In a tab of its own. */
async function signOutElsewhere(page: Page) {
  const other = await page.context().newPage();
  await other.goto('/profile');
  await other.getByRole('button', { name: 'Sign out' }).click();
  await expect(page).toHaveURL('/login');
  return other;
}

test('a lesson that a sign-out in another tab ends has its result when the learner is back', async ({
  page,
  backend,
  signIn,
}) => {
  const { username, password } = await signIn();
  await backend.set({ path: '/api/feature-flags', username, body: [] });
  await page.setViewportSize({ width: 390, height: 844 });
  await answer(await startLesson(page, 'greeting'), 'Look up and say hello');
  await signOutElsewhere(page);
  await enter(page, username, password);
  await expect(page).toHaveURL('/home');
  await page.goto('/course/service');
  await expect(page.getByTestId('card-greeting').getByTestId('completed-icon')).toBeVisible();
});
