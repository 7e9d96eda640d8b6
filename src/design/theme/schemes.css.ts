import { globalStyle } from '@vanilla-extract/css';
import { channelsOf } from './colors';
import { globalRules } from './layers.css';
import { baseColors, type ColorScheme, drawnColors, isDarkScheme, schemeColors } from './palettes';

const variables = (colors: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(colors).flatMap(([name, value]) => {
      const channels = channelsOf(value).join();
      return [[`--color-${name}`, value], ...(channels ? [[`--rgb-${name}`, channels]] : [])];
    }),
  );

/** The browser draws scroll bars and filled-in fields to match, and darkens no light page by itself. */
const nativeScheme = (scheme: ColorScheme) => (isDarkScheme(scheme) ? 'dark' : 'only light');

// On the root element, since dialogs live outside the app's container.
const baseVariables = variables({ ...baseColors, ...drawnColors['ks-light'] });
globalStyle(':root', globalRules({ vars: baseVariables, colorScheme: nativeScheme('ks-light') }));
for (const [scheme, overrides] of Object.entries(schemeColors)) {
  const colorScheme = nativeScheme(scheme as ColorScheme);
  const vars = variables({ ...overrides, ...drawnColors[scheme as ColorScheme] });
  globalStyle(`:root[data-scheme="${scheme}"]`, globalRules({ vars, colorScheme }));
}

// For who asks their device for more contrast. The purple accent carries white words well.
const moreContrast = (selector: string, vars: Record<string, string>) =>
  globalStyle(selector, { '@media': { '(prefers-contrast: more)': globalRules({ vars }) } });
moreContrast(':root', { '--strong-outline': '#6F7B8D', '--on-accent': baseColors.navy });
moreContrast(':root[data-scheme$="-dark"]', { '--strong-outline': '#8C8CA1' });
moreContrast(':root[data-scheme^="tq-"]', { '--on-accent': baseColors.fixedWhite });
