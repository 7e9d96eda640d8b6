/*
 * Styles the menu's panel, the scrolling list in it and its rows. The panel unrolls and rolls up
 * through a mask that grows and shrinks in height, so neither layout nor text is squeezed.
 * Position and available height come from outside, as inline styles and the `--room` property.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors, outline } from '../theme/colors';
import { controlStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { fontFamily, shadows, sizes, space, typography } = appTheme;

/** With room for the shadow. */
const size = `calc(100% + ${2 * space(2)}px)`;
/**
 * Solid black hides nothing by itself: what shows depends only on the size of the mask. It stands
 * in the keyframes alone, so an open menu is not masked.
 */
const mask = { maskImage: 'linear-gradient(#000, #000)' };
const folded = { maskSize: `${size} 0` };
const unfolded = { maskSize: `${size} ${size}` };

/**
 * The mask starts one `space(2)` up and left of the panel and is two larger than it, which covers
 * the shadow on each side. When leaving, it is folded after 66% of 0.3s, about 0.2s; the last 0.1s
 * the panel is unseen but still takes presses, and `forwards` keeps it folded until it is removed.
 */
export const panel = controlStyle(
  {
    zIndex: 1,
    boxSizing: 'border-box',
    border: `1px solid ${outline(colors.greyHover)}`,
    borderRadius: 2 * sizes.borderRadius,
    background: colors.white,
    color: colors.text,
    boxShadow: shadows.shallow,
    // What a mask hides can be pressed: a quick press never reaches what lies below the menu.
    maskPosition: `${-space(2)}px ${-space(2)}px`,
    maskRepeat: 'no-repeat',
    maskClip: 'no-clip',
    animation: `${keyframes({ from: { ...mask, ...folded }, to: { ...mask, ...unfolded } })} 0.2s ease-out`,
    selectors: {
      // Stays as long as the second half of a double click may take.
      '&[data-leaving]': {
        animation: `${keyframes({ from: { ...mask, ...unfolded }, '66%': { ...mask, ...folded }, to: { ...mask, ...folded } })} 0.3s ease-in forwards`,
      },
    },
  },
  'Dropdown__Panel',
);

/**
 * `--room` is set on the panel and inherited here. With 300px of room the list grows to 298px and
 * then scrolls, as the border takes 1px above and below.
 */
export const options = controlStyle(
  {
    boxSizing: 'border-box',
    // Less the panel's border.
    maxHeight: 'calc(var(--room) - 2px)',
    margin: 0,
    padding: 0,
    overflowY: 'auto',
    borderRadius: 2 * sizes.borderRadius,
    listStyle: 'none',
  },
  'styled__OptionsList',
);

/**
 * The outer margins belong to the first and last row, not to the list, so they scroll along with
 * the rows.
 */
export const item = controlStyle(
  {
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space(),
    boxSizing: 'border-box',
    width: '100%',
    paddingBlock: 6,
    paddingInline: '12px 24px',
    background: colors.white,
    color: colors.text,
    fontFamily,
    ...typography.normal,
    textDecoration: 'none',
    cursor: 'default',
    userSelect: 'none',
    selectors: {
      '&:first-child': { marginTop: 4 },
      '&:last-child': { marginBottom: 4 },
      '&[aria-disabled="true"]': { background: colors.lightGrey, color: colors.textMuted },
    },
  },
  'DropdownItem__Wrapper',
);

/** A finger needs more room than a mouse. */
export const clickable = controlStyle(
  {
    cursor: 'pointer',
    ':focus-visible': { background: colors.lightBlue, outlineOffset: -2 },
    '@media': {
      '(hover: hover)': { ':hover': { background: colors.lightBlue } },
      '(pointer: coarse)': { minHeight: 44 },
    },
  },
  'DropdownItem__Clickable',
);
