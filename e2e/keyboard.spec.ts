/*
 * Walks through screens with the keyboard and checks after each step where the focus has landed.
 * The helper reach() presses a key until its target has the focus, so a test fails when a control
 * can't be got at by keys alone. The tests then press Enter and look at what has the focus next:
 * the screen that opened, the card that led there, or the field that still lacks a value.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './fixtures';

/** Goes on from stop to stop until the element has the focus. */
async function reach(page: Page, target: Locator, key = 'Tab') {
  // The look comes before the press, so a target that already has the focus costs no key. The
  // bound ends the walk where the focus goes round and round without meeting the target.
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
  // The row has the focus when the line goes and is disabled meanwhile. A disabled button can't
  // hold the focus in the usual way, so it has to be given back once the line returns.
  await context.setOffline(true);
  await expect(row).toBeDisabled();
  await context.setOffline(false);
  await expect(row).toBeFocused();
  await page.keyboard.press('Enter');
  const lesson = page.getByRole('region', { name: 'Asking before advising' });
  await expect(lesson).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(lesson.locator(':focus')).toBeVisible();
  // Shift+Tab walks backwards, from inside the lesson to the button that precedes it.
  await reach(page, page.getByTestId('go-back-button'), 'Shift+Tab');
  await page.keyboard.press('Enter');
  await expect(card).toBeFocused();
});

test('what takes the place of a control that goes has the focus, and a button that refuses leads to what is missing', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.goto('/home');
  const next = page.getByRole('button', { name: 'Show next' });
  await next.focus();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('button', { name: '2 / 3' })).toHaveAttribute('aria-current');
  await page.keyboard.press('Enter');
  // The second press reaches the last step, where "Show next" goes away while it has the focus.
  // Without a new holder the focus would fall back to the body, and the next Tab would start from
  // the top of the page.
  await expect(next).toBeHidden();
  await expect(page.getByRole('button', { name: '1 / 3' })).toBeFocused();

  await page.goto('/claim');
  await reach(page, page.getByRole('button', { name: 'Claim your prize', exact: true }));
  await page.keyboard.press('Enter');
  const name = page.getByLabel('First name');
  await expect(name).toBeFocused();
  await expect(name).toHaveAccessibleDescription('This field is required');
});
