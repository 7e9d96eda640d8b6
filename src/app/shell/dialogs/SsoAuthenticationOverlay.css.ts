/*
 * Styles a white layer that fills the window on the ABOVE_THE_SKY level and centres what it holds.
 */
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

export const overlay = componentStyle(
  {
    position: 'fixed',
    inset: 0,
    zIndex: appTheme.zIndex.ABOVE_THE_SKY,
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    background: colors.white,
  },
  'SsoAuthenticationOverlay',
);
