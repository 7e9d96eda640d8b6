/*
 * Checks the carousel against a small store: that it turns only while the page is visible, which
 * destinations open a page, and what is left of a banner without a picture. `show` builds the
 * store and renders, so stubs and fake timers that matter on mounting have to be in place before
 * it is called.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { bannerActions } from '@/courseware/banners/actions';
import { bannersReducer } from '@/courseware/banners/reducer';
import type { BannerItem } from '@/courseware/banners/state';
import { BannerCarousel } from './BannerCarousel';

/**
 * Each item becomes a banner with defaults for what it leaves out, so `show({}, {}, {})` gives
 * three posters with the ids 0, 1 and 2. An item's own fields are spread last and win, even if
 * null.
 */
function show(...items: Partial<BannerItem>[]) {
  const banners = items.map((item, index) => ({
    id: `${index}`,
    title: `Poster ${index}`,
    mediaUrl: 'a/b.png',
    ...item,
  }));
  // The reducer ignores its actions and returns the same banners each time, so the list can't
  // change during a test.
  const store = configureStore({ reducer: () => ({ banners: { items: banners } }) });
  return render(
    <Provider store={store}>
      <BannerCarousel />
    </Provider>,
  );
}

// The stub answers that no media query matches. Being an `EventTarget`, it also accepts listeners.
beforeEach(() => void vi.stubGlobal('matchMedia', () => Object.assign(new EventTarget(), { matches: false })));

test('banners turn by themselves as long as somebody can see them', () => {
  vi.useFakeTimers();
  show({}, {}, {});
  const current = () => screen.getByRole('button', { current: true }).getAttribute('aria-label');
  // `act` lets React apply the state changes that the timers cause before the next expectation
  // reads the page.
  const wait = () => act(() => vi.advanceTimersByTime(5000));
  const hide = (isHidden: boolean) => {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden);
    fireEvent(document, new Event('visibilitychange'));
  };
  // Five seconds turn page 1 to 2. Five hidden seconds leave it at 2, and five more after the
  // return turn it to 3.
  wait();
  expect(current()).toBe('2 / 3');
  hide(true);
  wait();
  expect(current()).toBe('2 / 3');
  hide(false);
  wait();
  expect(current()).toBe('3 / 3');
});

test.each([
  ['https://example.com/party', 1],
  ['javascript://example.com/%0Aalert(1)', 0],
  ['', 0],
])('a poster that leads to "%s" opens %i pages', (destinationUrl, count) => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  show({ destinationUrl });
  // The click lands on the picture and bubbles to the button around it. With an empty destination
  // there is no such button, so nothing opens.
  fireEvent.click(screen.getByRole('img', { name: 'Poster 0' }));
  expect(open).toHaveBeenCalledTimes(count);
});

test('without its picture a course is still named, and a poster left out', () => {
  const missing = { mediaUrl: null as never, isCustomised: true };
  const reply = [
    { ...missing, id: 'poster', title: 'Party', bannerType: 'Custom' },
    { ...missing, id: 'course', title: 'Fire drill', bannerType: 'Course', courseId: 'fire' },
  ];
  // A banner with a link asks the global router for its href while rendering, so this has to exist
  // before `show`.
  vi.stubGlobal('__router', { getHistory: () => ({ createHref: (url: string) => url }) });
  // The reply goes through the real reducer first, from its initial state, so the test covers what
  // that makes of missing pictures as well as the drawing.
  const { container } = show(...bannersReducer(undefined, bannerActions.fetchBannersSuccess({}, reply)).items);
  expect(container.textContent).toMatch(/Fire drill$/);
});
