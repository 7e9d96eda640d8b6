import type { FrameLocator, Page } from '@playwright/test';
import { expect } from './fixtures';

/** The player, once nothing covers it: a press before that would miss it. */
export const playerOf = (page: Page) =>
  page.frameLocator('body:not(:has([data-testid=lesson-loading-dialog])) main:not([inert]) #lesson-iframe');

export async function startLesson(page: Page, id: string): Promise<FrameLocator> {
  await page.goto(`/lesson/${id}`);
  await page.getByTestId('start-lesson').click();
  const player = playerOf(page);
  await expect(player.locator('.slide.active')).toBeVisible();
  return player;
}

/** From the title through one question to the card at the end. */
export async function answer(player: FrameLocator, choice: string) {
  await player.locator('.slide.active').getByRole('button', { name: "let's go" }).click();
  await answerQuestion(player, choice);
}

export async function answerQuestion(player: FrameLocator, choice: string) {
  const slide = player.locator('.slide.active');
  await slide.getByRole('button', { name: choice }).click();
  await slide.getByRole('button', { name: 'Continue' }).click();
  await player.getByRole('dialog').getByRole('button', { name: 'Continue' }).click();
}
