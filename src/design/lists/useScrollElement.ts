import { useMemo, useState } from 'react';
import { rememberScroll } from '@/core/layout/rememberScroll';
import { mergeRefs } from '../utilities/mergeRefs';

/** The element of a screen that scrolls, for its `EndlessList`, and the reference that it takes. */
export function useScrollElement() {
  const [scrollElement, setScrollElement] = useState<HTMLElement | null>(null);
  const ref = useMemo(() => mergeRefs<HTMLDivElement>([setScrollElement, rememberScroll]), []);
  return [scrollElement, ref] as const;
}
