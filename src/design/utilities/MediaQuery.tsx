import { type ReactNode, useMemo, useSyncExternalStore } from 'react';
import { appTheme } from '../theme/theme';

/** Media queries, one a line. */
function followQueries(queries: string) {
  const medias = queries ? queries.split('\n').map((query) => matchMedia(query)) : [];
  return {
    listen: (listener: () => void) => {
      for (const media of medias) media.addEventListener('change', listener);
      return () => {
        for (const media of medias) media.removeEventListener('change', listener);
      };
    },
    read: () => medias.findLastIndex(({ matches }) => matches),
  };
}

/** The place of the last query that holds, as in a style sheet; -1 when none does. */
export function useLastMatch(queries: string[]): number {
  const joined = queries.join('\n');
  const { listen, read } = useMemo(() => followQueries(joined), [joined]);
  return useSyncExternalStore(listen, read);
}

export const useMediaQueryMatch = (query: string): boolean => useLastMatch([query]) === 0;

/** Whether the window is at most, or at least, as wide as a breakpoint of the theme. */
export const useBreakpointQuery = (
  breakpoint: keyof typeof appTheme.breakpoints,
  feature: 'max-width' | 'min-width',
): boolean => useMediaQueryMatch(`only screen and (${feature}: ${appTheme.breakpoints[breakpoint]}rem)`);

type MediaQueryProps = { query: string; children?: (matches: boolean) => ReactNode };

export const MediaQuery = ({ query, children }: MediaQueryProps) => children?.(useMediaQueryMatch(query));
