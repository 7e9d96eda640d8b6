/*
 * Checks the star balance on the home page: what a lesson adds to it, where a press on it leads,
 * and what it says without a connection. Each test signs in with `newNavbarEnabled` off before it
 * opens `/home`.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { answer, playerOf, startLesson } from './lessons';

/**
 * Needs a lesson that has been answered. It leaves the player and closes the summaries in the
 * order in which they come, stars before ranking. The texts are fixed to 2 stars and a score of
 * 100.
 */
async function closeSummaries(page: Page) {
  await playerOf(page).getByRole('button', { name: 'Exit Lesson' }).click();
  const summary = page.getByTestId('lesson-summary');
  await expect(summary).toContainText('You’ve earned 2 out of 2 stars this time.');
  await summary.getByRole('button', { name: 'Close' }).click();
  const ranking = page.getByTestId('leaderboard-summary');
  await expect(ranking.getByTestId('leaderboard-podium')).toContainText('100Ada Moreau');
  await expect(ranking.getByTestId('ranking-my-score')).toHaveText('100');
  await ranking.getByRole('button', { name: 'Close' }).click();
  await expect(ranking).toBeHidden();
}

test('an answer brings stars once, and the podium shows the new score', async ({ page, signIn }) => {
  await signIn({ user: { ks: { newNavbarEnabled: false } } });
  const balance = page.getByTestId('star-balance-view-token-count');
  const seeBalance = async (stars: string) => {
    await page.goto('/home');
    await expect(balance).toHaveText(stars);
  };
  await seeBalance('16');

  const player = await startLesson(page, 'greeting');
  // The display may be gone soon, so the watch starts together with the answer, not after it.
  await Promise.all([
    expect(player.locator('#stars-earned.display')).toContainText('2 out of 2 stars'),
    answer(player, 'Look up and say hello'),
  ]);
  await closeSummaries(page);
  await seeBalance('18');

  // The summary speaks of 2 stars again, but the balance stays at 16 + 2 = 18.
  await answer(await startLesson(page, 'greeting'), 'Look up and say hello');
  await closeSummaries(page);
  await seeBalance('18');
});

test('without a line the stars lead nowhere, and say so', async ({ page, context, signIn }) => {
  await signIn({ user: { ks: { newNavbarEnabled: false } } });
  await page.goto('/home');
  const stars = page.getByTestId('star-view');
  await expect(stars).toContainText('16');
  await context.setOffline(true);
  await stars.click();
  const dialog = page.getByRole('dialog');
  await expect(dialog).toContainText('Star bar is not available while you are offline.');
  await dialog.getByRole('button', { name: 'OK' }).click();
  await expect(dialog).toBeHidden();
});

test('the stars lead to their games also on a device that is never idle', async ({ page, signIn }) => {
  await page.addInitScript(() => {
    // A callback without a timeout never runs here; one with a timeout runs when that is over.
    // Work left to idle time alone would thus never happen.
    window.requestIdleCallback = (run, { timeout } = {}) =>
      timeout ? window.setTimeout(run, timeout, { didTimeout: true, timeRemaining: () => 0 }) : 0;
  });
  await signIn({ user: { ks: { newNavbarEnabled: false } } });
  await page.goto('/home');
  // An early press may lead nowhere, so it is repeated until the address changes within a second.
  await expect(async () => {
    await page.getByTestId('star-view').click();
    await expect(page).toHaveURL('/game', { timeout: 1000 });
  }).toPass({ timeout: 30_000 });
});
