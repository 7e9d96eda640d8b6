/*
 * Checks the reminders a phone keeps for its learner, read from and written to local storage here:
 * they appear after login, one that falls due opens its lesson and is dropped, and signing out
 * clears the rest.
 */
import type { Page } from '@playwright/test';
import { enter, expect, phoneTest as test } from './fixtures';

type Reminder = { id: number; at: string; text: string };

/** What the phone holds. */
const heldBy = (page: Page): Promise<Reminder[]> =>
  page.evaluate(() => JSON.parse(localStorage.getItem('device:reminders') ?? '[]'));

test('a phone reminds of the next lesson, opens it, and forgets it with the session', async ({ page, learner }) => {
  await page.addInitScript(() => {
    // Who sees a reminder taps it.
    window.Notification = class {
      static requestPermission = async () => 'granted';
      set onclick(tap: () => void) {
        tap();
      }
    } as unknown as typeof Notification;
  });
  await page.goto('/login');
  await enter(page, learner.username, learner.password);
  await expect(page).toHaveURL('/home');
  await expect.poll(async () => (await heldBy(page)).length).toBe(8);
  expect((await heldBy(page)).find(({ id }) => id === 7)?.text).toBe(
    'Complete Who we are to progress through your content.',
  );

  // A day passes.
  const due = (await heldBy(page)).map((held) => (held.id === 7 ? { ...held, at: '2020-01-01' } : held));
  // Only number 7 is moved into the past, so the other seven stay: 8 before, 7 after.
  await page.evaluate((reminders) => localStorage.setItem('device:reminders', JSON.stringify(reminders)), due);
  // No question mark may come before the lesson's path, so an address that merely carries it in
  // its query doesn't match.
  await expect(page).toHaveURL(/^[^?]*\/lesson\/who-we-are/);
  expect(await heldBy(page)).toHaveLength(7);
  await page.goto('/profile');
  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect(page).toHaveURL('/login');
  expect(await heldBy(page)).toEqual([]);
});
