/*
 * Styles for the leaderboards screen, from the outside in: the page as a column, a centred note
 * with a retry button inside its text, a grid of groups, and the card, items and rows of a group.
 * Sizes and colours come from the theme, so spacing follows `space`. The second argument of
 * `screenStyle` names the component and the part that a style belongs to.
 */
import { colors, withAlpha } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { mixins, screens, sizes, space, transition } = appTheme;

export const screen = screenStyle(
  { display: 'flex', flexDirection: 'column', minHeight: '100%', background: colors.lightGrey },
  'Leaderboards',
);
export const note = screenStyle(
  { margin: 'auto', padding: space(3), textAlign: 'center', textWrap: 'balance' },
  'Leaderboards__Note',
);
/** Part of the sentence, with room for a thumb. */
export const retry = screenStyle(
  {
    margin: `-${space()}px 0`,
    padding: `10px ${space(0.5)}px`,
    border: 0,
    background: 'none',
    color: colors.textBlue,
    font: 'inherit',
    fontWeight: 600,
    textDecoration: 'underline',
    cursor: 'pointer',
  },
  'Leaderboards__Retry',
);
/**
 * `border-box` counts the side padding into the full width; without it the grid would be wider
 * than its parent on a narrow screen.
 */
export const groups = screenStyle(
  {
    display: 'grid',
    alignContent: 'start',
    gap: space(),
    boxSizing: 'border-box',
    width: '100%',
    maxWidth: screens.screenLgMin,
    marginInline: 'auto',
    padding: `${space()}px ${space(2)}px ${space(3)}px`,
  },
  'Leaderboards__Groups',
);

export const head = screenStyle({ minHeight: rem(48), padding: `0 ${space()}px` }, 'LeaderboardTypeGroup__Head');
export const title = screenStyle({ flex: 1, minWidth: 0 }, 'LeaderboardTypeGroup__Title');
/**
 * Hiding the overflow cuts the rows' highlight off at the rounded corners.
 */
export const card = screenStyle(
  {
    margin: 0,
    padding: 0,
    overflow: 'hidden',
    listStyle: 'none',
    border: `1px solid ${colors.grey}`,
    borderRadius: 2 * sizes.borderRadius,
    background: colors.white,
  },
  'LeaderboardTypeGroup__Card',
);
/**
 * Draws a line between neighbours only: three items get two lines, and the first doesn't double
 * the card's border.
 */
export const item = screenStyle(
  { selectors: { '& + &': { borderTop: `1px solid ${colors.lightGrey}` } } },
  'LeaderboardTypeGroup__Item',
);

const highlighted = { background: withAlpha(colors.blue, 0.08) };

/**
 * Hover counts only where a device can hover, so a tap leaves no highlight behind. The outline is
 * drawn inwards, since a parent that hides its overflow, as `card` does, would cut it off.
 */
export const row = screenStyle(
  {
    display: 'flex',
    alignItems: 'center',
    gap: space(2),
    padding: space(2),
    textDecoration: 'none',
    transition: `background ${transition.fast}`,
    selectors: { '&:active, &:focus-visible': highlighted, '&:focus-visible': { outlineOffset: -2 } },
    '@media': { '(hover: hover)': { selectors: { '&:hover': highlighted } } },
  },
  'LeaderboardRow',
);
/**
 * Without `minWidth: 0` a long word would keep this flex item wide and push its neighbours out.
 */
export const words = screenStyle(
  { ...mixins.wordBreak, flex: 1, minWidth: 0, display: 'grid', gap: space(0.5) },
  'LeaderboardRow__Words',
);
export const arrow = screenStyle({ flex: 'none' }, 'LeaderboardRow__Arrow');
