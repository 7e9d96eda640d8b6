import { globalStyle } from '@vanilla-extract/css';
import { globalRules } from './layers.css';
import { baseColors, type ColorScheme, isDarkScheme, schemeColors } from './palettes';

const variables = (colors: Record<string, string>) =>
  Object.fromEntries(Object.entries(colors).map(([name, value]) => [`--color-${name}`, value]));

// On the root element, since dialogs live outside the app's container.
globalStyle(':root', globalRules({ vars: variables(baseColors) }));
for (const [scheme, overrides] of Object.entries(schemeColors)) {
  // The browser draws scroll bars and filled-in fields to match.
  const colorScheme = isDarkScheme(scheme as ColorScheme) ? 'dark' : 'light';
  globalStyle(`:root[data-scheme="${scheme}"]`, globalRules({ vars: variables(overrides), colorScheme }));
}
