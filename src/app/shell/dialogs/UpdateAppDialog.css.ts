/*
 * Gives the update dialog its navy column, its white text and its place in the stacking order.
 */
import { colors, withAlpha } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

/**
 * A plain style object and not a class, since SmallDialog receives it through dialogWrapperStyle.
 */
export const layer = { zIndex: appTheme.zIndex.APP_UPDATE };

export const dialog = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    gap: appTheme.space(2),
    background: colors.navyHover,
    color: colors.fixedWhite,
  },
  'UpdateAppDialog',
);

export const illustration = componentStyle({ alignSelf: 'center' }, 'UpdateAppDialog__Illustration');

/**
 * The hover lays a tenth of white over the navy, and a disabled button does not react.
 */
export const cancel = componentStyle(
  {
    color: colors.fixedWhite,
    selectors: { '&:hover:not(:disabled)': { background: withAlpha(colors.fixedWhite, 0.1) } },
  },
  'UpdateAppDialog__Cancel',
);
