/*
 * Styles of single avatars and of overlapping groups. Each size class sets its own font size and
 * line height over the typography of `avatar`, so the sizes have to stand after it.
 */
import { colors } from '../theme/colors';
import { controlStyle } from '../theme/layers.css';
import { appTheme, rem } from '../theme/theme';

const { fontFamily, typography } = appTheme;

export const avatar = controlStyle(
  {
    display: 'inline-flex',
    alignItems: 'center',
    justifyContent: 'center',
    flex: 'none',
    boxSizing: 'border-box',
    overflow: 'hidden',
    borderRadius: '50%',
    fontFamily,
    ...typography.subtitle2,
    userSelect: 'none',
  },
  'Avatar__Wrapper',
);

export const picture = controlStyle({ width: '100%', height: '100%', objectFit: 'cover' }, 'Avatar__Picture');

const size = (side: number, fontSize: number) =>
  controlStyle({ width: rem(side), height: rem(side), fontSize: rem(fontSize), lineHeight: 1 }, `Avatar--${side}`);

export const sizes = {
  xs: size(24, 12),
  sm: size(32, 14),
  md: size(40, 16),
  lg: size(64, 20),
  xlg: size(80, 28),
  xxlg: size(128, 34),
};

/** The avatars lie above each other, but not above what covers the group. */
export const group = controlStyle({ isolation: 'isolate' }, 'AvatarGroup__Wrapper');

/**
 * The negative margin pulls an avatar over the one before it, and the white ring keeps the two
 * apart to the eye.
 */
const overlapBy = (width: number, name: string) =>
  controlStyle(
    { position: 'relative', zIndex: 1, marginInlineStart: -width, boxShadow: `0 0 0 2px ${colors.white}` },
    name,
  );

export const overlap = overlapBy(8, 'AvatarGroup__OverlapAvatar');
export const overlapLittle = overlapBy(6, 'AvatarGroup__OverlapAvatar--little');

/**
 * Goes together with an overlap class and must beat its `zIndex` of 1, so that the count lies on
 * top.
 */
export const rest = controlStyle({ zIndex: 10, fontWeight: 400, direction: 'ltr' }, 'AvatarGroup__Rest');
