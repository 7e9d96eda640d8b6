import { createContext, type ReactNode, Suspense, useContext, useLayoutEffect, useMemo } from 'react';
import { Loading } from '../feedback/Loading';
import { useColorScheme } from './ColorSchemeProvider';
import '../fonts/fonts.css';
import './classes.css';
import './global.css';
import './schemes.css';
import { appTheme, themeForScheme } from './theme';

const ThemeContext = createContext(appTheme);

/** For code that calculates with design values. Style sheets read the CSS variables instead, and need no new render. */
export const useTheme = () => useContext(ThemeContext);

export function AppThemeProvider({ children }: { children: ReactNode }) {
  const { scheme } = useColorScheme();
  const theme = useMemo(() => themeForScheme(scheme, appTheme), [scheme]);
  useLayoutEffect(() => {
    document.documentElement.dataset.scheme = scheme;
  }, [scheme]);
  return (
    <ThemeContext value={theme}>
      <Suspense fallback={<Loading />}>{children}</Suspense>
    </ThemeContext>
  );
}
