import type { Locator, Page } from '@playwright/test';

export type Place = [x: number, y: number];

/** Until whatever comes, goes or moves around it has done so. Some things turn for ever. */
export function settle(element: Element): Promise<unknown> {
  const screen = element.closest('.slide, main') ?? element;
  const passing = screen
    .getAnimations({ subtree: true })
    .filter(({ effect, playState }) => playState === 'running' && effect?.getComputedTiming().endTime !== Infinity);
  // One that is taken back refuses to finish.
  return Promise.allSettled(passing.map(({ finished }) => finished));
}

/** Where something is once it rests: its middle, or so many pixels beside it. */
export async function placeOf(target: Locator, [aside, below]: Place = [0, 0]): Promise<Place> {
  await target.scrollIntoViewIfNeeded();
  await target.evaluate(settle);
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  return [x + width / 2 + aside, y + height / 2 + below];
}

/** Some fingers rest, and one goes from place to place. */
export async function slideFinger(
  page: Page,
  [start, ...way]: Place[],
  resting: Place[] = [],
  pause = 0,
): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', places: Place[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints: places.map(([x, y]) => ({ x, y })) });
  if (resting.length) await touch('touchStart', resting);
  await touch('touchStart', [...resting, start as Place]);
  await page.waitForTimeout(pause);
  for (const place of way) await touch('touchMove', [...resting, place]);
  await touch('touchEnd', []);
}
