import type { RefCallback } from 'react';

const positions = new Map<string, number>();

/**
 * For the element of a screen that scrolls: `<div ref={rememberScroll}>`. Whoever comes back to a screen finds it as they
 * left it; whoever opens it anew starts at the top.
 */
export const rememberScroll: RefCallback<HTMLElement> = (element) => {
  if (!element) return;
  const { location, isReturn } = __router.getHistory();
  const position = isReturn && positions.get(location.pathname);
  // Touching it makes the browser lay out the whole page at once.
  if (position) element.scrollTop = position;
  else positions.delete(location.pathname);

  const follow = () => positions.set(location.pathname, element.scrollTop);
  element.addEventListener('scroll', follow, { passive: true });
  return () => element.removeEventListener('scroll', follow);
};
