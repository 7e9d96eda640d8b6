/*
 * Checks which scheme the provider starts with and what it stores. `startWith` prepares the
 * address, the storage and the cookie, and `show` then renders the provider and reads the scheme
 * from the page. That order is needed, because the provider looks at these sources only for its
 * first state.
 */
import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { ColorSchemeProvider, useColorScheme } from './ColorSchemeProvider';
import type { ColorScheme } from './palettes';

const COOKIE = 'ks-lms:theme';

type Found = { address?: string; stored?: string; cookie?: string };

/**
 * Clears what an earlier test left behind: without a cookie given, an empty value is written,
 * which the provider takes as none.
 */
function startWith({ address = '/', stored, cookie = '' }: Found) {
  history.replaceState(null, '', address);
  localStorage.clear();
  if (stored) localStorage.setItem('ks:theme', stored);
  // biome-ignore lint/suspicious/noDocumentCookie: older web views have no other way
  document.cookie = `${COOKIE}=${cookie}`;
}

const Scheme = () => useColorScheme().scheme;

/** The scheme that the app shows. */
function show(props: { initialScheme?: ColorScheme; isLocked?: boolean; onSchemeChange?: () => void } = {}) {
  // `render` also runs the effects, so the scheme is already stored when it returns.
  const { container } = render(
    <ColorSchemeProvider {...props}>
      <Scheme />
    </ColorSchemeProvider>,
  );
  return container.textContent;
}

// Names that aren't schemes are passed over: with `pink` in the address and `blue` stored, the
// cookie decides, and its `%2D` is decoded to a hyphen. `toString` is there because every plain
// object inherits that name, and a lone `%` because decoding it throws.
test.each<[string, Found, ColorScheme]>([
  ['the address before what is stored', { address: '/?theme=ks-dark', stored: 'tq-light' }, 'ks-dark'],
  ['the address of a route in the hash', { address: '/#/course?theme=tq-dark?x=1' }, 'tq-dark'],
  ['what is stored before the cookie', { stored: 'tq-light', cookie: 'tq-dark' }, 'tq-light'],
  ['the cookie', { address: '/?theme=pink', stored: 'blue', cookie: 'tq%2Ddark' }, 'tq-dark'],
  ['no scheme of that name', { address: '/?theme=toString' }, 'ks-light'],
  ['a broken cookie', { cookie: '%' }, 'ks-light'],
])('%s', (_, found, scheme) => {
  startWith(found);
  expect(show()).toBe(scheme);
  // The scheme is stored on mount even when it is only the default.
  expect(localStorage.getItem('ks:theme')).toBe(scheme);
});

// The address and the storage both name other schemes, so reading either would show.
test('a locked scheme reads and writes nothing', () => {
  startWith({ address: '/?theme=ks-dark', stored: 'tq-light' });
  const onSchemeChange = vi.fn();
  expect(show({ initialScheme: 'tq-dark', isLocked: true, onSchemeChange })).toBe('tq-dark');
  expect(localStorage.getItem('ks:theme')).toBe('tq-light');
  expect(onSchemeChange).not.toHaveBeenCalled();
});
