/*
 * Bare, borderless flex styling for a star, plus centring and a taller touch target for stars that
 * can be pressed.
 */
import { controlStyle } from '../theme/layers.css';

export const star = controlStyle({ display: 'flex', border: 0, background: 'none' }, 'StarRating__StyledStar');
export const pressable = controlStyle(
  { alignItems: 'center', cursor: 'pointer', '@media': { '(pointer: coarse)': { minHeight: 44 } } },
  'StarRating__Pressable',
);
