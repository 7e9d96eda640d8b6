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

/** A colour with an opacity from 0 to 1. Takes six-digit colours and the variables of `colors`. */
export const withAlpha = (colour: string, alpha: number): string =>
  /^#[\da-f]{6}$/i.test(colour)
    ? colour +
      Math.round(alpha * 255)
        .toString(16)
        .padStart(2, '0')
    : `color-mix(in srgb, ${colour} ${alpha * 100}%, transparent)`;
