/*
 * Pins a white strip to the bottom edge; with no children it disappears, along with its padding
 * and shadow.
 */
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

export const banner = componentStyle(
  {
    position: 'fixed',
    inset: 'auto 0 0',
    paddingBottom: 'var(--sab)',
    background: colors.white,
    boxShadow: appTheme.shadows.middle,
    selectors: { '&:empty': { display: 'none' } },
  },
  'DownloadingBanner',
);
