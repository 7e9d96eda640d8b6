import type { Ref } from 'react';

/** One reference that fills all of them: a component needs the element itself and passes on the caller's reference. */
export const mergeRefs =
  <T>(refs: (Ref<T> | undefined)[]) =>
  (element: T | null) => {
    for (const ref of refs) {
      if (typeof ref === 'function') ref(element);
      else if (ref) ref.current = element;
    }
  };
