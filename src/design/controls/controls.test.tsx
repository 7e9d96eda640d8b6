// @vitest-environment jsdom
import { act, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { Checkbox } from './Checkbox';
import { SearchInput } from './SearchInput';
import { Toggle } from './Toggle';

beforeEach(() => vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true));

async function draw(element: ReactNode) {
  const page = document.body.appendChild(document.createElement('div'));
  const root = createRoot(page);
  await act(async () => root.render(element));
  const find = <T extends HTMLElement>(testId: string) => page.querySelector(`[data-testid="${testId}"]`) as T;
  return {
    input: () => page.querySelector('input') as HTMLInputElement,
    find,
    redraw: (next: ReactNode) => act(async () => root.render(next)),
  };
}

const click = (element: HTMLElement) => act(async () => element.click());

async function type(input: HTMLInputElement, text: string) {
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(input, text);
  await act(async () => input.dispatchEvent(new Event('input', { bubbles: true })));
}

test.each([
  ['A toggle', Toggle],
  ['A checkbox', Checkbox],
])('%s follows its owner, or the learner when it has none', async (_, Control) => {
  const onChange = vi.fn();
  const owned = await draw(<Control checked={false} onChange={onChange} />);
  await click(owned.input());
  expect(onChange).toHaveBeenCalledOnce();
  expect(owned.input().checked).toBe(false);
  await owned.redraw(<Control checked onChange={onChange} />);
  expect(owned.input().checked).toBe(true);

  const free = await draw(<Control defaultChecked />);
  await click(free.input());
  expect(free.input().checked).toBe(false);
});

test('a search field keeps its text until its parent passes one', async () => {
  const { input, redraw } = await draw(<SearchInput value="" />);
  await type(input(), 'safety');
  expect(input().value).toBe('safety');
  await redraw(<SearchInput value="x" />);
  expect(input().value).toBe('x');
  await redraw(<SearchInput value="" />);
  expect(input().value).toBe('');
});

test('clearing a search tells first that it is cleared, then that the field was clicked', async () => {
  const calls: string[] = [];
  const { input, find } = await draw(
    <SearchInput onClear={() => calls.push('clear')} onClick={() => calls.push('click')} triggerClickOnClearSearch />,
  );
  await type(input(), 'safety');
  await click(find('search-input-clear'));
  expect(calls).toEqual(['clear', 'click']);
  expect(input().value).toBe('');
});
