import type { Locator } from '@playwright/test';

export type Place = [x: number, y: number];

/** The middle of what is there and stands still. */
export async function placeOf(target: Locator): Promise<Place> {
  await target.scrollIntoViewIfNeeded();
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  return [x + width / 2, y + height / 2];
}
