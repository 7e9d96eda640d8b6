/*
 * Caps the message panel at 720px and centres it once the window is at least `screenMdMin` wide;
 * below that the panel sets no width of its own.
 */
import { componentStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { screens, space } = appTheme;

export const panel = componentStyle(
  { '@media': { [`(min-width: ${screens.screenMdMin}px)`]: { maxWidth: 720, margin: `${space(2)}px auto` } } },
  'InfoPanel',
);
