/*
 * Styles the card that presents a course certificate and the head and body of the dialog for
 * sharing it. The card is a wrapping row of badge, words and actions, so its parts move to further
 * lines when the space runs out.
 */
import { colors, outline, withAlpha } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

/**
 * `space` gives bare numbers, so the shorthand strings below have to add `px` themselves.
 */
const { space, sizes } = appTheme;

export const card = screenStyle(
  {
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space(1.5),
    boxSizing: 'border-box',
    minHeight: 85,
    margin: `${space(2)}px ${space(3)}px 0`,
    padding: `${space()}px ${space(1.5)}px`,
    border: `1px solid ${colors.grey}`,
    borderRadius: 2 * sizes.borderRadius,
    background: colors.white,
  },
  'CourseCertificateCard',
);
export const badge = screenStyle({ width: 45, height: 45, objectFit: 'contain' }, 'CourseCertificateCard__Badge');
/**
 * The basis is in `rem`, so it grows with the root text size until the actions no longer fit
 * beside the words and wrap. `minWidth: 0` lets the words become narrower than their longest
 * content.
 */
export const words = screenStyle({ flex: `1 1 ${rem(88)}`, minWidth: 0 }, 'CourseCertificateCard__Words');
/** Large text leaves them a line of their own, together. */
export const actions = screenStyle({ display: 'flex', gap: space(1.5) }, 'CourseCertificateCard__Actions');
/**
 * `flex: 'none'` keeps a button at its own size when the row gets tight.
 */
export const action = screenStyle(
  {
    flex: 'none',
    border: `1px solid ${outline(withAlpha(colors.blue, 0.2))}`,
    borderRadius: 14,
    background: colors.lightBlue,
  },
  'CourseCertificateCard__Action',
);

export const dialogHead = screenStyle(
  { padding: space(3), borderBottom: `1px solid ${colors.lightGrey}`, background: colors.white },
  'CertificateShareDialog__Head',
);
export const dialogBody = screenStyle({ padding: space(3) }, 'CertificateShareDialog__Body');
