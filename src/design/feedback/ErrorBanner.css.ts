import { colors } from '../theme/colors';
import { componentStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { mixins, sizes, space } = appTheme;

/** Stays in view while the part below it scrolls, and takes no room from it. */
export const place = componentStyle({ position: 'sticky', zIndex: 1, top: 0, height: 0 }, 'ErrorBanner__Place');
export const banner = componentStyle(
  {
    display: 'flex',
    alignItems: 'center',
    padding: space(2),
    borderRadius: sizes.borderRadius,
    background: colors.red,
  },
  'ErrorBanner',
);
export const text = componentStyle(
  { ...mixins.wordBreak, flex: 1, minWidth: 0, marginInline: space(2) },
  'ErrorBanner__Text',
);
