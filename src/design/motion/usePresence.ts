import { useEffect, useRef, useState } from 'react';

/**
 * Keeps an element in the page until the movement with which it leaves has ended. The movement itself is CSS: the element
 * takes `isLeaving` as an attribute or class.
 */
export function usePresence<T extends HTMLElement>(isShown: boolean) {
  const ref = useRef<T>(null);
  const [isPresent, setIsPresent] = useState(isShown);
  if (isShown && !isPresent) setIsPresent(true);
  const isLeaving = isPresent && !isShown;

  useEffect(() => {
    if (!isLeaving) return;
    let isCalledBack = false;
    const movements = ref.current?.getAnimations?.() ?? [];
    Promise.allSettled(movements.map(({ finished }) => finished)).then(() => {
      if (!isCalledBack) setIsPresent(false);
    });
    return () => {
      isCalledBack = true;
    };
  }, [isLeaving]);

  return { ref, isPresent, isLeaving };
}
