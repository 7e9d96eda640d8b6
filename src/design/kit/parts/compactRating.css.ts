/*
 * Styles a small rating, a star with its words, that changes colour as a whole when pointed at.
 */
import { colors } from '../../theme/colors';
import { part } from './part';

export const Rating__StyledStarIcon = part(
  'StarIcon',
  'Rating__StyledStarIcon',
  { position: 'relative', bottom: 2 },
  { defaults: { size: 'xs' } },
);
export const Rating__StyledTypography = part('Typography', 'Rating__StyledTypography', {
  marginInlineStart: 2,
  color: 'var(--pointed-at, var(--color))',
});
/**
 * The hover is on the wrapper, and the custom properties are inherited by star and words, so both
 * react wherever the pointer is. While unset, `--pointed-at` leaves the words their own `--color`.
 * In dark mode they turn white instead.
 */
const pointedAt = (words: string) => ({
  selectors: { '&:hover': { vars: { '--pointed-at': words, '--icon-color': colors.blueHover } } },
});
export const Rating__RatingWrapper = part(
  'Typography',
  'Rating__RatingWrapper',
  {
    display: 'flex',
    alignItems: 'center',
    ...pointedAt(colors.text),
    ':hover': { color: colors.blueHover },
  },
  { states: { darkMode: pointedAt(colors.white) } },
);
