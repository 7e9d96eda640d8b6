/*
 * Renders a Link against a stubbed global router and checks who handles a click: the app, which
 * cancels the browser's default, or the browser, which keeps it.
 */
import { createEvent, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Link } from './Link';

test.each<[string, MouseEventInit, boolean]>([
  ['a click opens it in the app', {}, true],
  ['a click for another tab is left to the browser', { ctrlKey: true }, false],
])('%s', (_, init, isOpenedHere) => {
  const trigger = vi.fn();
  // The stub has to stand before the render, because Link asks the router for its href while
  // rendering.
  vi.stubGlobal('__router', { trigger, getHistory: () => ({ createHref: (url: string) => `/app${url}` }) });
  render(<Link to="/home">Home</Link>);
  const link = screen.getByRole('link', { name: 'Home' });
  expect(link.getAttribute('href')).toBe('/app/home');
  // The event is created apart from its dispatch so that defaultPrevented can be read afterwards.
  const click = createEvent.click(link, init);
  fireEvent(link, click);
  expect(click.defaultPrevented).toBe(isOpenedHere);
  expect(trigger.mock.calls).toEqual(isOpenedHere ? [['/home', false]] : []);
});
