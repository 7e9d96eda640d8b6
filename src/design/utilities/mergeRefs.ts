import type { Ref, RefCallback } from 'react';

function fill<T>(ref: Ref<T> | undefined, element: T | null) {
  if (typeof ref === 'function') return ref(element);
  if (ref) ref.current = element;
}

/** One reference that fills all of them: a component needs the element itself and passes on the caller's reference. */
export const mergeRefs =
  <T>(refs: (Ref<T> | undefined)[]): RefCallback<T> =>
  (element) => {
    // Some end by what they have returned, the others by being emptied.
    const ends = refs.map((ref) => fill(ref, element) ?? (() => fill(ref, null)));
    return () => {
      for (const end of ends) end();
    };
  };
