import type { RefCallback } from 'react';

const positions = new Map<string, number>();

/**
 * For the element of a screen that scrolls: `<div ref={rememberScroll}>`. Whoever comes back to a screen finds it as they
 * left it; whoever opens it anew starts at the top.
 */
export const rememberScroll: RefCallback<HTMLElement> = (element) => {
  if (!element) return;
  const { location, isReturn } = __router.getHistory();
  element.scrollTop = (isReturn && positions.get(location.pathname)) || 0;
  return () => void positions.set(location.pathname, element.scrollTop);
};
