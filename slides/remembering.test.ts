/*
 * Compares the hand-kept list of remembering types with what the source text of the loaded views
 * shows; the list has to be sorted.
 */
import { expect, test } from 'vitest';
import { slideViews } from './all/views';
import { rememberingTypes } from './remembering';
import { loadSlideViews, type SlideViewClass } from './views';

/**
 * A class has its parent class as prototype, so inherited calls are found too; Function.prototype
 * ends the climb.
 */
const hasMemory = (View: object): boolean =>
  /\bthis\.remember\(/.test(String(View)) || (View !== Function.prototype && hasMemory(Object.getPrototypeOf(View)));

test('each type whose view remembers something is listed', async () => {
  const views = new Map<string, SlideViewClass>();
  await loadSlideViews(Object.keys(slideViews), views);
  const types = [...views].flatMap(([type, View]) => (hasMemory(View) ? type : []));
  // The player itself remembers which questions it has drawn.
  expect(rememberingTypes).toEqual([...types, 'question-pool'].sort());
});
