import { type ReactNode, useCallback, useSyncExternalStore } from 'react';

export function useMediaQuery(query: string): boolean {
  const follow = useCallback(
    (listener: () => void) => {
      const media = matchMedia(query);
      media.addEventListener('change', listener);
      return () => media.removeEventListener('change', listener);
    },
    [query],
  );
  return useSyncExternalStore(follow, () => matchMedia(query).matches);
}

type MediaQueryProps = { query: string; children?: (matches: boolean) => ReactNode };

export const MediaQuery = ({ query, children }: MediaQueryProps) => children?.(useMediaQuery(query));
