import { keyframes } from '@vanilla-extract/css';
import { colors, outline } from '../theme/colors';
import { controlStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { fontFamily, shadows, sizes, space, typography } = appTheme;

const folded = { clipPath: 'inset(0 0 100%)' };
/** With room for the shadow. */
const unfolded = { clipPath: `inset(${-space(2)}px)` };

export const panel = controlStyle(
  {
    zIndex: 1,
    boxSizing: 'border-box',
    border: `1px solid ${outline(colors.greyHover)}`,
    borderRadius: 2 * sizes.borderRadius,
    background: colors.white,
    color: colors.text,
    boxShadow: shadows.shallow,
    animation: `${keyframes({ from: folded, to: unfolded })} 0.2s ease-out`,
    selectors: {
      '&[data-leaving]': { animation: `${keyframes({ from: unfolded, to: folded })} 0.2s ease-in forwards` },
    },
  },
  'Dropdown__Panel',
);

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
