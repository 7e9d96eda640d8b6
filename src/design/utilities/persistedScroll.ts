import { type RefObject, useCallback, useEffect } from 'react';
import { recall, remember } from '@/core/texts/remembered';

const PREFIX = 'ks-persisted-scroll';

/** A list that was left is found again where it was: `stayScrolled` goes back there. */
export function usePersistedScroll(key: string, element: RefObject<HTMLElement | null>) {
  const storageKey = `${PREFIX}-${key}`;
  useEffect(() => {
    const area = element.current;
    const keep = () => area && remember(storageKey, String(area.scrollTop));
    area?.addEventListener('scroll', keep, { passive: true });
    return () => area?.removeEventListener('scroll', keep);
    // Without dependencies, so that it runs after each render: the list may appear later than its screen.
  });

  const stayScrolled = useCallback(() => {
    if (element.current) element.current.scrollTop = Number(recall(storageKey) ?? 0);
  }, [element, storageKey]);
  return { stayScrolled };
}

export function resetPersistedScrolls(): void {
  for (const key of Object.keys(localStorage)) {
    if (key.includes(PREFIX)) localStorage.setItem(key, '0');
  }
}
