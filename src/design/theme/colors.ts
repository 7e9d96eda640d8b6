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

/** They are the same in every scheme. */
const fixed: Record<string, string> = {
  [colors.fixedBlack]: baseColors.fixedBlack,
  [colors.fixedWhite]: baseColors.fixedWhite,
};

/**
 * A colour with an opacity from 0 to 1. Takes six-digit colours and the variables of `colors`. Those that change with the
 * scheme are mixed by the browser; before Safari 16.2 and Chrome 111 they are missing.
 */
export function withAlpha(colour: string, alpha: number): string {
  const value = fixed[colour] ?? colour;
  if (!/^#[\da-f]{6}$/i.test(value)) return `color-mix(in srgb, ${colour} ${alpha * 100}%, transparent)`;
  const opacity = Math.round(alpha * 255);
  return value + opacity.toString(16).padStart(2, '0');
}
