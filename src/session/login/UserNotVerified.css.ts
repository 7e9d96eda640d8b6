/*
 * Covers the whole viewport and centres the notice; the top padding, set after the general one,
 * follows the safe area.
 */
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

export const notice = screenStyle(
  {
    position: 'fixed',
    inset: 0,
    display: 'grid',
    placeItems: 'center',
    padding: appTheme.space(3),
    paddingTop: 'env(safe-area-inset-top)',
    background: colors.cardBlue,
  },
  'UserNotVerified',
);
