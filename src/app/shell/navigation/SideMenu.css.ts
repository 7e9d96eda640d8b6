import { keyframes } from '@vanilla-extract/css';
import { colors, withAlpha } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { shadows, space, topContainerHeight, typography } = appTheme;

/** Over every screen, but not over its head: the button there closes the menu again. */
const belowHead = {
  position: 'absolute',
  top: `calc(var(--sat) + ${topContainerHeight}px)`,
  bottom: 0,
  zIndex: 10,
} as const;

/**
 * Shared by the start of opening and the end of closing, so the menu leaves the way it came.
 */
const closed = { transform: 'translateX(-100%)' };

/**
 * While closing, the panel waits for its items: with five of them it starts after 5 * 0.03 = 0.15
 * s.
 */
export const menu = componentStyle(
  {
    ...belowHead,
    insetInlineStart: 0,
    display: 'flex',
    flexDirection: 'column',
    boxSizing: 'border-box',
    width: rem(264),
    maxWidth: '100%',
    padding: `${space()}px 0`,
    overflowY: 'auto',
    outline: 'none',
    background: colors.white,
    boxShadow: shadows.middle,
    transition: 'transform 0.25s ease-out',
    '@starting-style': closed,
    selectors: { '&[inert]': { ...closed, transitionDelay: 'calc(var(--items) * 0.03s)' } },
  },
  'SideMenu',
);

const appear = keyframes({ from: { opacity: 0, transform: `translateX(-${space(2)}px)` } });

/**
 * The indexes start at 0. Item 2 appears after 0.1 + 2 * 0.05 = 0.2 s. On closing, with five
 * items, the last fades after 0.03 s and the first after 0.15 s.
 */
export const item = componentStyle(
  {
    display: 'flex',
    alignItems: 'center',
    flex: 'none',
    minHeight: space(6),
    padding: `0 ${space(3)}px`,
    fontFamily: appTheme.fontFamily,
    ...typography.subtitle1,
    color: colors.text,
    // One after the other, and back in the opposite order.
    animation: `${appear} 0.2s calc(0.1s + var(--item) * 0.05s) both`,
    transition: 'opacity 0.1s calc((var(--items) - var(--item)) * 0.03s)',
    selectors: {
      [`${menu}[inert] &`]: { opacity: 0 },
      '&.active': { background: colors.lightBlue, color: colors.textBlue },
    },
  },
  'SideMenuItem',
);

export const backdrop = componentStyle(
  {
    ...belowHead,
    insetInline: 0,
    background: withAlpha(colors.fixedBlack, 0.4),
    transition: 'opacity 0.25s',
    '@starting-style': { opacity: 0 },
    selectors: { '&[inert]': { opacity: 0 } },
  },
  'SideMenu__Backdrop',
);
