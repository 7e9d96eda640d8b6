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
    // Browsers round it.
    if (element.scrollTop > position - 1) follow();
  };
  const returning = new MutationObserver(scrollBack);

  // Touching it makes the browser lay out the whole page at once.
  if (!position) {
    positions.delete(location.pathname);
    follow();
  } else {
    // What stood there may come later than the screen. Until then its place is kept, unless the learner moves on.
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
