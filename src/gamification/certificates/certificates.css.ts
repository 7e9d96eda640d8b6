/*
 * Holds the styles of the certificates screen: the centred column, the cards, the empty state and
 * the loading row. Sizes and spaces come from the theme, and the cards share their look with the
 * empty state.
 */
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

const { mixins, screenMaxWidth, shadows, sizes, space } = appTheme;

export const column = screenStyle(
  {
    display: 'grid',
    gap: space(),
    boxSizing: 'border-box',
    maxWidth: screenMaxWidth,
    marginInline: 'auto',
    padding: space(2),
  },
  'AwardedCertificates__Column',
);
export const loading = screenStyle(
  { display: 'flex', justifyContent: 'center', padding: space(3) },
  'AwardedCertificates__Loading',
);

/**
 * Spread into both the card and the empty state, so a change here alters both.
 */
const sheet = {
  border: `1px solid ${colors.grey}`,
  borderRadius: 2 * sizes.borderRadius,
  background: colors.white,
  color: colors.text,
} as const;

/**
 * The card is a button, which would otherwise bring its own font and centred text.
 */
export const card = screenStyle(
  {
    ...sheet,
    display: 'flex',
    alignItems: 'center',
    gap: space(2),
    boxSizing: 'border-box',
    width: '100%',
    padding: space(2),
    boxShadow: shadows.shallow,
    font: 'inherit',
    textAlign: 'left',
    cursor: 'pointer',
  },
  'AwardedCertificateCard',
);
/**
 * Without the zero minimum width, a long word in a title could push the icon out of the card.
 */
export const words = screenStyle(
  { ...mixins.wordBreak, flex: 1, minWidth: 0, display: 'grid', gap: space(0.5) },
  'AwardedCertificateCard__Words',
);
export const icon = screenStyle({ flex: 'none' }, 'AwardedCertificateCard__Icon');
/**
 * Three paddings in one string need their px written out.
 */
export const empty = screenStyle(
  {
    ...sheet,
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    padding: `${space(4)}px ${space(3)}px ${space(3)}px`,
    textAlign: 'center',
  },
  'AwardedCertificatesEmptyState',
);
