/*
 * Styles of the counter. `root` is the positioned box against which `badge` is placed, so the
 * badge takes no room in the layout.
 */
import { colors } from '../theme/colors';
import { controlStyle } from '../theme/layers.css';
import { appTheme, rem } from '../theme/theme';

const { fontFamily, shadows, space, typography } = appTheme;

export const root = controlStyle({ position: 'relative', display: 'inline-flex' }, 'Badge__BadgeRoot');

export const badge = controlStyle(
  {
    position: 'absolute',
    boxSizing: 'border-box',
    borderRadius: space(1.5),
    boxShadow: shadows.middle,
    color: colors.fixedWhite,
    fontFamily,
    ...typography.subtext,
    textAlign: 'center',
  },
  'Badge__BadgeWrapper',
);

/**
 * The minimum keeps a single digit from making a narrow badge; longer values widen it.
 */
export const standard = controlStyle({ minWidth: rem(24), padding: space(0.5) }, 'Badge__Standard');
export const dot = controlStyle({ width: rem(8), height: rem(8) }, 'Badge__Dot');

/** "99+" in every language. */
export const value = controlStyle({ direction: 'ltr', unicodeBidi: 'isolate' }, 'Badge__Value');
