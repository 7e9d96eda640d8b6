// @vitest-environment jsdom
import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { EndlessList } from './EndlessList';

/**
 * Two items at a `pageSize` of 2 make one full page, so the list works out page 2 as the next one.
 */
const page = [{ id: 'a' }, { id: 'b' }];
const more = [...page, { id: 'c' }];

type State = Partial<Parameters<typeof EndlessList>[0]>;

// The first render already asks once. The count grows to 2 only where `askedWith` was emptied, by
// other items or by a failure, before the plain state returned.
test.each<[string, State[], number]>([
  ['whose next page brings nothing', [{}, { isLoading: true }, {}], 1],
  ['whose next page did not come', [{}, { isLoading: true }, { hasFailed: true }], 1],
  ['that is loaded anew', [{}, { isLoading: true }, { items: more, hasMore: false }, {}], 2],
  ['that is loaded anew after a failure', [{}, { isLoading: true }, { hasFailed: true }, {}], 2],
])('a list %s asks for more as often as that can help', (_, states, times) => {
  const loadPage = vi.fn();
  // jsdom lays nothing out, so all heights are 0 and 0 - 0 - 0 < 250 counts as near the end.
  const scrollElement = document.createElement('div');
  const list = (state: State) => (
    <EndlessList {...{ items: page, pageSize: 2, loadPage, hasMore: true, isLoading: false, scrollElement, ...state }}>
      {() => null}
    </EndlessList>
  );
  const { rerender } = render(list({}));
  for (const state of states) rerender(list(state));
  expect(loadPage).toHaveBeenCalledTimes(times);
});
