import { useLayoutEffect, useRef } from 'react';
import { wantsLessMotion } from './lessMotion';

const lastPlaces = new Map<string, DOMRect>();

/**
 * For a mark that stands at one of several places, such as the ground of the chosen row: it glides from the last place to
 * this one. Marks of the same name follow each other.
 */
export function useGlide<T extends HTMLElement>(name: string) {
  const ref = useRef<T>(null);
  useLayoutEffect(() => {
    const element = ref.current;
    if (!element) return;
    const here = element.getBoundingClientRect();
    const before = lastPlaces.get(name);
    if (before && !wantsLessMotion()) {
      const from = `translate(${before.left - here.left}px, ${before.top - here.top}px)`;
      element.animate?.([{ transform: from }, { transform: 'none' }], { duration: 250, easing: 'ease-in-out' });
    }
    return () => {
      const place = element.getBoundingClientRect();
      lastPlaces.set(name, place);
      // Forgotten at once: only a mark that appears in the same update glides from here.
      setTimeout(() => lastPlaces.get(name) === place && lastPlaces.delete(name));
    };
  }, [name]);
  return ref;
}
