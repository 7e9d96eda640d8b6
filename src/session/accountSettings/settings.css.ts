/*
 * Holds the styles of the settings screens, which vanilla-extract turns into plain CSS when the
 * app is built. `ground` fills the height and `screen` is the centred column in it; `group` and
 * `row` form the list, and `select` covers a row. Some of these lean on each other, so a change to
 * one can break another.
 */
import { globalStyle } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { componentStyle, globalRules, screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { screens, sizes, space, transition } = appTheme;

const radius = 2 * sizes.borderRadius;

/**
 * Cutting off the overflow keeps the square rows and their hover background inside the round
 * corners.
 */
export const group = componentStyle(
  { overflow: 'hidden', border: `1px solid ${colors.grey}`, borderRadius: radius, background: colors.white },
  'SettingsGroup',
);

/**
 * `position: relative` ties the covering `select` to its own row: without it the list would
 * stretch over some outer element. The border between neighbours gives three rows two lines. The
 * row draws the outline for a focused `select`, whose own would be unseen at zero opacity.
 */
export const row = componentStyle(
  {
    position: 'relative',
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space(2),
    boxSizing: 'border-box',
    width: '100%',
    minHeight: 56,
    padding: `${space()}px ${space(2)}px`,
    border: 0,
    background: 'none',
    color: colors.text,
    font: 'inherit',
    textAlign: 'left',
    cursor: 'pointer',
    transition: `background ${transition.fast}`,
    '@media': { '(hover: hover)': { selectors: { '&:hover': { background: colors.athenGrey } } } },
    selectors: {
      '& + &': { borderTop: `1px solid ${colors.lightGrey}` },
      // The group cuts off what lies outside of it.
      '&:focus-visible, &:has(select:focus-visible)': { outline: `2px solid ${colors.textBlue}`, outlineOffset: -2 },
    },
  },
  'SettingsRow',
);

/**
 * Keeps the icon at its size when a long text needs the space.
 */
export const rowIcon = componentStyle({ flex: 'none' }, 'SettingsRow__Icon');

/** Lies unseen over its row: a press anywhere opens the system's own list. */
export const select = componentStyle(
  { position: 'absolute', inset: 0, width: '100%', height: '100%', opacity: 0, color: colors.text },
  'NativeSelect',
);

// A global rule, because a vanilla-extract style may only target its own element and not the
// options inside it.
globalStyle(`${select} option`, globalRules({ background: colors.white, color: colors.text }));

export const card = componentStyle(
  {
    overflow: 'hidden',
    borderRadius: radius,
    boxShadow: `0 1px 4px ${colors.loadingShadow}`,
    background: colors.white,
    hyphens: 'manual',
    '@media': {
      [`(min-width: ${screens.screenMdMin}px)`]: { width: '100%', maxWidth: 720, margin: '1em auto' },
    },
  },
  'SettingsCard',
);

/**
 * As a flex container it stretches the column to the full height, which gives the auto margin of
 * `deleteAccount` room to push the button down.
 */
export const ground = screenStyle(
  { display: 'flex', minHeight: '100%', background: colors.lightGrey },
  'AccountSettings',
);

/**
 * The padding counts towards the 720 pixels because of `border-box`; on a wider screen the auto
 * margins centre the column.
 */
export const screen = screenStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    boxSizing: 'border-box',
    width: '100%',
    maxWidth: 720,
    margin: '0 auto',
    padding: `${space(2)}px ${space(2)}px calc(${space(3)}px + var(--sab))`,
  },
  'AccountSettings__Column',
);

/** Far from where the thumb goes. */
export const deleteAccount = screenStyle({ margin: `auto auto 0`, color: colors.textRed }, 'AccountSettings__Delete');

export const switching = screenStyle({ padding: `${space(7)}px ${space(3)}px` }, 'AccountSettings__Switching');

export const confirm = componentStyle({ width: rem(190), maxWidth: '100%' }, 'AccountConfirmDialog__Confirm');

/**
 * From 744 pixels on the form is 440 wide, or less if its parent is narrower.
 */
export const form = screenStyle(
  {
    width: '100%',
    textAlign: 'left',
    '@media': { 'screen and (min-width: 744px)': { width: 440, maxWidth: '100%' } },
  },
  'AccountForm',
);
