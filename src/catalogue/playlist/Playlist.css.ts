/*
 * Styles the playlist screen, whose bottom edge is taken by one of two sticky footers, the start
 * bar or the completion bar. Both spread the same base, so position and stacking are changed in
 * one place.
 */
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { rem } from '@/design/theme/theme';

export const aboveFooter = screenStyle({ vars: { '--covered-bottom': rem(80) } }, 'Playlist');

/**
 * The screen sets `--covered-bottom` for what lies inside it. The footer sets it back to zero,
 * since custom properties inherit and its own contents are not covered.
 */
const footer = {
  position: 'sticky',
  bottom: 0,
  zIndex: 1,
  marginTop: 'auto',
  vars: { '--covered-bottom': '0px' },
} as const;
/**
 * An inset of 34px gives 50px at the bottom; without an inset it stays 16px.
 */
const padding = '16px 24px calc(16px + env(safe-area-inset-bottom))';

export const start = screenStyle(
  { ...footer, padding, borderTop: `1px solid ${colors.grey}`, background: colors.white },
  'Playlist__Start',
);

export const completed = screenStyle(
  {
    ...footer,
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    boxSizing: 'border-box',
    minHeight: 64,
    padding,
    background: colors.lightGrey,
    textAlign: 'center',
    textWrap: 'balance',
  },
  'Playlist__Completed',
);
/** Half of it lies above the bar. */
export const picture = screenStyle(
  {
    boxSizing: 'border-box',
    width: 64,
    height: 64,
    marginTop: -48,
    border: `4px solid ${colors.lightGrey}`,
    borderRadius: '50%',
    background: colors.fixedWhite,
    objectFit: 'cover',
  },
  'Playlist__Picture',
);
