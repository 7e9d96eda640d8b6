import type { Locator, Page } from '@playwright/test';
import { expect, test } from './fixtures';

/** Goes on from stop to stop until the element has the focus. */
async function reach(page: Page, target: Locator, key = 'Tab') {
  for (let stops = 0; stops < 60; stops++) {
    if (await target.evaluate((element) => element === document.activeElement)) return;
    await page.keyboard.press(key);
  }
  throw new Error(`${target} is not on the way`);
}

test('keys go on where a route, a choice or a way back has led, and after a lost line', async ({
  page,
  context,
  signIn,
}) => {
  await signIn();
  await page.goto('/home');
  const card = page.getByTestId('UpNextSection-scroll').getByTestId('CourseCard-service');
  await expect(card).toBeVisible();
  await reach(page, card);
  await page.keyboard.press('Enter');
  await expect(page.getByRole('main', { name: 'Serving customers' })).toBeFocused();
  const row = page.getByTestId('card-advising').getByRole('button');
  await reach(page, row);
  await context.setOffline(true);
  await expect(row).toBeDisabled();
  await context.setOffline(false);
  await expect(row).toBeFocused();
  await page.keyboard.press('Enter');
  const lesson = page.getByRole('region', { name: 'Asking before advising' });
  await expect(lesson).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(lesson.locator(':focus')).toBeVisible();
  await reach(page, page.getByTestId('go-back-button'), 'Shift+Tab');
  await page.keyboard.press('Enter');
  await expect(card).toBeFocused();
});
