import { baseColors, type ColorName } from './palettes';

/** The colours as CSS variables of the page, for style sheets. A change of the scheme changes only their values. */
export const colors = Object.fromEntries(
  Object.keys(baseColors).map((name) => [name, `var(--color-${name})`]),
) as Record<ColorName, string>;

/** The line around a box, a field or a button. Who asks for more contrast gets a stronger one. */
export const outline = (colour: string) => `var(--strong-outline, ${colour})`;

/** Words and signs on a fill in the accent colour. */
export const onAccent = `var(--on-accent, ${colors.fixedWhite})`;

export const isColorName = (name?: string): name is ColorName => name !== undefined && name in baseColors;

/** The variable of a token; any other colour as it is. */
export const colorOf = (value: string): string => (isColorName(value) ? colors[value] : value);

/** Red, green and blue of a six-digit colour; nothing of any other. */
export const channelsOf = (value: string): number[] =>
  /^#[\da-f]{6}$/i.test(value) ? [1, 3, 5].map((start) => Number.parseInt(value.slice(start, start + 2), 16)) : [];

/**
 * A colour with an opacity from 0 to 1: one of `colors`, or a six-digit one. Browsers mix colours of any kind only since
 * Safari 16.2 and Chrome 111.
 */
export const withAlpha = (colour: string, alpha: number): string =>
  `rgba(${channelsOf(colour).join() || colour.replace('--color-', '--rgb-')},${alpha})`;
