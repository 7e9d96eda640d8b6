import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

const phone = { width: 390, height: 844 };

/** Through the one question of the lesson "The first ten seconds". */
async function playGreeting(page: Page) {
  await page.goto('/lesson/greeting');
  await page.getByTestId('start-lesson').click();
  const player = page.frameLocator('#lesson-iframe');
  const slide = player.locator('.slide.active');
  await slide.getByRole('button', { name: "let's go" }).click();
  await slide.getByRole('button', { name: 'Look up and say hello' }).click();
  await slide.getByRole('button', { name: 'Continue' }).click();
  return player;
}

async function exitLesson(page: Page) {
  const player = page.frameLocator('#lesson-iframe');
  await player.getByRole('dialog').getByRole('button', { name: 'Continue' }).click();
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await page.getByTestId('lesson-summary').getByRole('button', { name: 'Close' }).click();
}

test('an answer brings stars once, and the podium shows the new score', async ({ page, signIn }) => {
  await signIn({ user: { ks: { newNavbarEnabled: false } } });
  await page.setViewportSize(phone);
  const balance = page.getByTestId('star-balance-view-token-count');
  await page.goto('/home');
  await expect(balance).toHaveText('16');

  const player = await playGreeting(page);
  await expect(player.locator('#stars-earned.display')).toBeVisible();
  await exitLesson(page);
  const ranking = page.getByTestId('leaderboard-summary');
  await expect(ranking.getByTestId('leaderboard-podium')).toContainText('100Ada Moreau');
  await expect(ranking.getByTestId('ranking-my-score')).toHaveText('100');
  await ranking.getByRole('button', { name: 'Close' }).click();
  await expect(ranking).toBeHidden();
  await page.goto('/home');
  await expect(balance).toHaveText('18');

  await playGreeting(page);
  await exitLesson(page);
  await expect(ranking.getByTestId('leaderboard-podium')).toContainText('100Ada Moreau');
  await ranking.getByRole('button', { name: 'Close' }).click();
  await page.goto('/home');
  await expect(balance).toHaveText('18');
});
