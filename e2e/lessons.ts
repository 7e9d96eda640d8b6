import type { FrameLocator, Locator, Page } from '@playwright/test';
import type { SlideData } from '../slides/lesson';
import { expect } from './fixtures';

/** The player, once nothing covers it: a press before that would miss it. */
export const playerOf = (page: Page) =>
  page.frameLocator('body:not(:has([data-testid=lesson-loading-dialog])) main:not([inert]) #lesson-iframe');

/** Puts other slides between the title of the lesson "greeting" and its closing card, or in place of them all. */
export async function fillLesson(page: Page, slides: (SlideData & { type: string })[], isBare = false) {
  await page.route('**/api/lessons/sync*', async (route) => {
    const response = await route.fetch();
    const { items } = await response.json();
    for (const { id, configuration } of items) {
      if (id !== 'greeting') continue;
      const own = slides.map(({ type, ...data }, i) => ({ id: `${id}-${i + 2}`, type, templateName: type, data }));
      const [title, , exit] = configuration.slides;
      configuration.slides = isBare ? own : [title, ...own, { ...exit, id: 'exit' }];
    }
    await route.fulfill({ response, json: { items } });
  });
}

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

/** Opens the lesson "to-take-along", whose second slide holds a picture, a film and a sound. */
export async function expectFilesToShow(slide: Locator): Promise<void> {
  await slide.getByRole('button', { name: "let's go" }).click();
  for (const name of ['The counter.', 'A parcel comes.', 'The bell at the door.']) {
    await slide.getByRole('button', { name }).click();
    await slide.press('Escape');
  }
  const areThere = () =>
    slide
      .locator('.details-parent')
      .evaluate((parent) => [
        ...Array.from(parent.querySelectorAll('img'), ({ naturalWidth }) => naturalWidth > 0),
        ...Array.from(parent.querySelectorAll<HTMLMediaElement>('video, audio'), ({ readyState }) => readyState > 1),
      ]);
  await expect.poll(areThere).toEqual([true, true, true]);
}
