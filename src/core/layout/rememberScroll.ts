import type { RefCallback } from 'react';

const positions = new Map<string, number>();

/**
 * For the element of a screen that scrolls: `<div ref={rememberScroll}>`. Whoever comes back to a screen finds it as they
 * left it; whoever opens it anew starts at the top.
 */
export const rememberScroll: RefCallback<HTMLElement> = (element) => {
  if (!element) return;
  const { location, isReturn } = __router.getHistory();
  const position = (isReturn && positions.get(location.pathname)) || 0;
  const gone = new AbortController();

  const remember = () => positions.set(location.pathname, element.scrollTop);
  const follow = () => {
    returning.disconnect();
    element.addEventListener('scroll', remember, { passive: true, signal: gone.signal });
  };
  const scrollBack = () => {
    element.scrollTop = position;
    // Browsers round the position, so it may differ by less than a pixel.
    if (element.scrollTop > position - 1) follow();
  };
  const returning = new MutationObserver(scrollBack);

  // Setting the position forces a layout of the whole page, so it is left alone at 0.
  if (!position) {
    positions.delete(location.pathname);
    follow();
  } else {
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
};
