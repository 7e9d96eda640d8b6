import { useEffect, useLayoutEffect, useRef, useState } from 'react';

/** The value, once it has stayed the same for `delay` milliseconds. */
export function useDebounce<T>(value: T, delay: number): T {
  const [settled, setSettled] = useState(value);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another delay alone changes nothing
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), delay);
    return () => clearTimeout(timer);
  }, [value]);
  return settled;
}

/** What the value was when the component was last drawn. */
export function usePrevious<T>(value: T): T | undefined {
  const previous = useRef<T>(undefined);
  useEffect(() => {
    previous.current = value;
  });
  return previous.current;
}

/** Nobody waits longer than this for what is only nicer to have at once. */
const PATIENCE = 3000;

/** Whether something is on its way that is still worth waiting for. */
export function useAwaited(isComing: boolean, atMost = PATIENCE): boolean {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (!isComing) return;
    const timer = setTimeout(() => setIsLate(true), atMost);
    return () => {
      clearTimeout(timer);
      setIsLate(false);
    };
  }, [isComing, atMost]);
  return isComing && !isLate;
}

/** Whether something is known, or nobody should wait for it any longer. Once true, it stays so. */
export function useSettled(isKnown: boolean, atMost?: number): boolean {
  const [isSettled, setIsSettled] = useState(isKnown);
  const isAwaited = useAwaited(!isKnown, atMost);
  if (!isAwaited && !isSettled) setIsSettled(true);
  return isSettled || !isAwaited;
}

/** The size of an element's content, as it changes. */
export function useMeasure<T extends Element>() {
  const ref = useRef<T>(null);
  const [bounds, setBounds] = useState<{ width: number; height: number }>();
  useLayoutEffect(() => {
    const observer = new ResizeObserver(([entry]) => {
      if (entry) setBounds({ width: entry.contentRect.width, height: entry.contentRect.height });
    });
    if (ref.current) observer.observe(ref.current);
    return () => observer.disconnect();
  }, []);
  return { ref, bounds };
}
