/*
 * Chooses the last of three ids, changes the list and checks which id `usePlace` then points to.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { usePlace } from './usePlace';

test.each([
  ['one before it goes', ['b', 'c'], 'c'],
  ['one comes before it', ['new', 'a', 'b', 'c'], 'c'],
  ['it goes itself', ['a', 'b'], 'b'],
  ['another has the same id', ['a', 'c', 'c'], 'c'],
])('what the learner looks at stays in view when %s', (_, later, shown) => {
  const { result, rerender } = renderHook(({ ids }) => usePlace(ids), { initialProps: { ids: ['a', 'b', 'c'] } });
  // Has to come before the new list, because the id is remembered from the current one.
  act(() => result.current[1](2));
  rerender({ ids: later });
  expect(later[result.current[0]]).toBe(shown);
});
