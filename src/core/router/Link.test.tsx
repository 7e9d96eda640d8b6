// @vitest-environment jsdom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { Link } from './Link';

test.each<[string, MouseEventInit, boolean]>([
  ['a click opens it in the app', {}, true],
  ['a click for another tab is left to the browser', { ctrlKey: true }, false],
])('%s', (_, click, isOpenedHere) => {
  const trigger = vi.fn();
  vi.stubGlobal('__router', { trigger, getHistory: () => ({ createHref: (url: string) => `/app${url}` }) });
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const page = document.createElement('div');
  act(() => createRoot(page).render(<Link to="/home">Home</Link>));
  const link = page.querySelector('a');
  expect(link?.getAttribute('href')).toBe('/app/home');
  const event = new MouseEvent('click', { bubbles: true, cancelable: true, ...click });
  link?.dispatchEvent(event);
  expect(event.defaultPrevented).toBe(isOpenedHere);
  expect(trigger.mock.calls).toEqual(isOpenedHere ? [['/home', false]] : []);
});
