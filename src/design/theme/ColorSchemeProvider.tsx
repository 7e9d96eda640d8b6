import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react';
import { readQueryParam, recall, remember } from '@/core/texts/remembered';
import { canUseDOM } from '../utilities/canUseDOM';
import { type ColorScheme, isColorScheme, isDarkScheme } from './palettes';

const SCHEME_KEY = 'ks:theme';
const SCHEME_COOKIE = 'ks-lms:theme';

/** Only the one cookie is decoded: a stray "%" in any other is none of our business. */
function readCookie(name: string): string | undefined {
  const pair = document.cookie
    .split(';')
    .map((piece) => piece.split('=').map((part) => part.trim()))
    .find(([key]) => key === name);
  try {
    return decodeURIComponent(pair?.[1] ?? '') || undefined;
  } catch {
    return undefined;
  }
}

/** The address decides, then what this browser showed last, then the host platform's cookie. */
function chooseScheme(initialScheme: ColorScheme): ColorScheme {
  // The key of an older release.
  localStorage.removeItem('theme');
  const candidates = [readQueryParam('theme'), recall(SCHEME_KEY), readCookie(SCHEME_COOKIE)];
  return candidates.find(isColorScheme) ?? initialScheme;
}

const noop = () => undefined;

const ColorSchemeContext = createContext({
  scheme: 'ks-light' as ColorScheme,
  isDarkMode: false,
  useSystemScheme: true,
  setScheme: noop as (scheme: ColorScheme) => void,
  setUseSystemScheme: noop as (use: boolean) => void,
});

export const useColorScheme = () => useContext(ColorSchemeContext);

type Props = {
  initialScheme?: ColorScheme;
  onSchemeChange?: (scheme: ColorScheme) => void;
  /** The scheme is the initial one, whatever the address or the browser say. */
  isLocked?: boolean;
  children: ReactNode;
};

export function ColorSchemeProvider({ initialScheme = 'ks-light', onSchemeChange, isLocked = false, children }: Props) {
  const [scheme, setCurrent] = useState(() => (isLocked || !canUseDOM() ? initialScheme : chooseScheme(initialScheme)));
  const [useSystemScheme, setUseSystemScheme] = useState(false);

  const setScheme = useCallback(
    (next: ColorScheme) => {
      setCurrent(next);
      remember(SCHEME_KEY, next);
      onSchemeChange?.(next);
    },
    [onSchemeChange],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: the chosen scheme is told and kept once
  useEffect(() => {
    if (!isLocked) setScheme(scheme);
  }, []);

  const value = useMemo(
    () => ({ scheme, isDarkMode: isDarkScheme(scheme), useSystemScheme, setScheme, setUseSystemScheme }),
    [scheme, useSystemScheme, setScheme],
  );
  return <ColorSchemeContext value={value}>{children}</ColorSchemeContext>;
}
