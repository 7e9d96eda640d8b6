/*
 * Checks that a merged reference fills every kind of reference and ends each as it expects.
 */
import { expect, test, vi } from 'vitest';
import { mergeRefs } from './mergeRefs';

test('each reference ends in its own way', () => {
  const element = document.body;
  // A bare `vi.fn()` returns undefined, so it is ended by a call with null.
  const [object, emptied, ended] = [{ current: null as HTMLElement | null }, vi.fn(), vi.fn()];
  const end = mergeRefs<HTMLElement>([object, emptied, () => ended, undefined])(element);
  expect(object.current).toBe(element);
  end?.();
  expect(object.current).toBeNull();
  expect(emptied.mock.calls).toEqual([[element], [null]]);
  expect(ended).toHaveBeenCalledOnce();
});
