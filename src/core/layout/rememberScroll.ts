import type { RefCallback } from 'react';
import { recall, remember } from '../texts/remembered';

type Side = 'scrollTop' | 'scrollLeft';

/** Scrolls an element to where it was left, and tells where the learner scrolls it from there. */
function goOnFrom(
  position: number,
  element: HTMLElement,
  tell: (position: number) => void,
  side: Side = 'scrollTop',
): () => void {
  const gone = new AbortController();

  const follow = () => {
    returning.disconnect();
    element.addEventListener('scroll', () => tell(element[side]), { passive: true, signal: gone.signal });
  };
  const scrollBack = () => {
    element[side] = position;
    // Browsers round the position, so it may differ by less than a pixel.
    if (element[side] > position - 1) follow();
  };
  const returning = new MutationObserver(scrollBack);

  // Setting the position forces a layout of the whole page, so it is left alone at 0.
  if (!position) follow();
  else {
    // The content may arrive later than the screen: scrolls back with every change until it is long enough, or until
    // the learner scrolls.
    returning.observe(element, { childList: true, subtree: true });
    for (const type of ['pointerdown', 'wheel', 'keydown'])
      window.addEventListener(type, follow, { capture: true, passive: true, once: true, signal: gone.signal });
    scrollBack();
  }
  return () => {
    returning.disconnect();
    gone.abort();
  };
}

const positions = new Map<string, number>();

const remembering =
  (side: Side, row = ''): RefCallback<HTMLElement> =>
  (element) => {
    if (!element) return;
    const { location, isReturn } = __router.getHistory();
    const place = location.pathname + row;
    if (!isReturn) positions.delete(place);
    return goOnFrom(positions.get(place) ?? 0, element, (position) => positions.set(place, position), side);
  };

/**
 * For the element of a screen that scrolls: `<div ref={rememberScroll}>`. Whoever comes back to a screen finds it as they
 * left it; whoever opens it anew starts at the top.
 */
export const rememberScroll = remembering('scrollTop');

/** The same for a row that scrolls sideways, by its name in the screen. */
export const rememberRow = (name: string) => remembering('scrollLeft', `#${name}`);

const KEPT = 'ks-persisted-scroll';

/** For a list that is read little by little: also whoever opens it anew, or on another day, goes on where they were. */
export function stayScrolled(element: HTMLElement, list: string): () => void {
  const key = `${KEPT}-${list}`;
  return goOnFrom(Number(recall(key) ?? 0), element, (position) => remember(key, String(position)));
}

export function resetPersistedScrolls(): void {
  positions.clear();
  for (const key of Object.keys(localStorage)) {
    if (key.includes(KEPT)) localStorage.setItem(key, '0');
  }
}
