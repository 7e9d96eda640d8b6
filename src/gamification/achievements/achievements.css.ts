/*
 * Defines the classes for the achievement grid and its tiles, for the detail of one achievement,
 * earned or not, and for the popup with new ones. Spacing and breakpoints come from the theme.
 * Some values are read from CSS variables at run time: `--signs` is set by the popup's carousel,
 * which lets the arrows change colour with the slide.
 */
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { mixins, screens, space } = appTheme;

export const card = screenStyle({ maxWidth: 720, marginInline: 'auto' }, 'Achievements__Card');
/**
 * At 30% three columns fit, as four would need 120%; at 22% four fit, as five would need 110%.
 * Once the `rem` size exceeds that share, `max` picks it and the columns become fewer.
 */
export const grid = screenStyle(
  {
    display: 'grid',
    // Three beside each other, and four on a wide window: fewer where the text is large.
    gridTemplateColumns: `repeat(auto-fill, minmax(max(30%, ${rem(72)}), 1fr))`,
    margin: 0,
    padding: `${space(3)}px ${space(2)}px`,
    listStyle: 'none',
    '@media': {
      [`(min-width: ${screens.screenMdMin}px)`]: {
        gridTemplateColumns: `repeat(auto-fill, minmax(max(22%, ${rem(88)}), 1fr))`,
      },
    },
  },
  'AchievementsGrid',
);
/**
 * Border, background, font and colour are set outright because a button would otherwise bring the
 * browser's own.
 */
export const tile = screenStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    boxSizing: 'border-box',
    width: '100%',
    marginBottom: 20,
    padding: space(),
    border: 0,
    background: 'none',
    color: colors.text,
    font: 'inherit',
    textAlign: 'center',
    cursor: 'pointer',
  },
  'AchievementTile',
);
export const icon = screenStyle({ height: 'auto' }, 'AchievementTile__Icon');
/**
 * A centred flex item may grow wider than its column, so the width is capped and long words break
 * inside the tile.
 */
export const title = screenStyle({ ...mixins.wordBreak, maxWidth: '100%' }, 'AchievementTile__Title');

/** Fills a phone, up to its notch and bar, and stands as a card in the middle of a wide window. */
export const detail = screenStyle(
  {
    position: 'relative',
    height: 'calc(100dvh - var(--sat) - var(--sab))',
    '@media': {
      [`(min-width: ${screens.screenLgMin}px)`]: { width: 'min(600px, 90vw)', height: 'min(560px, 90dvh)' },
    },
  },
  'AchievementDetail',
);
/**
 * Placed against `detail`, which is positioned for that reason. The inline inset moves the button
 * to the other side in right-to-left text.
 */
export const close = screenStyle(
  { position: 'absolute', zIndex: 15, top: space(2), insetInlineEnd: space(2) },
  'AchievementDetail__Close',
);
export const news = screenStyle({ vars: { '--dots-scale': '1.6' } }, 'NewAchievementsPopup');
/** Inside the dialog, which cuts off what reaches out. */
export const arrow = screenStyle(
  {
    background: 'none',
    boxShadow: 'none',
    color: 'var(--signs)',
    selectors: {
      '&[data-direction="previous"]': { insetInlineStart: space() },
      '&[data-direction="next"]': { insetInlineEnd: space() },
    },
  },
  'NewAchievementsPopup__Arrow',
);
/**
 * With `border-box` the top padding counts towards the full height; without it the box would be 60
 * pixels taller than its container.
 */
export const unearned = screenStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    boxSizing: 'border-box',
    minHeight: '100%',
    paddingTop: 60,
    background: colors.white,
    textAlign: 'center',
  },
  'UnearnedAchievementDetail',
);
/**
 * `flex: none` keeps the column from squeezing the icon when the text is long.
 */
export const unearnedIcon = screenStyle(
  { flex: 'none', width: 156, height: 156, marginBottom: space(5) },
  'UnearnedAchievementDetail__Icon',
);
export const unearnedTitle = screenStyle(
  { maxWidth: '80%', margin: `0 ${space()}px ${space()}px`, opacity: 0.75 },
  'UnearnedAchievementDetail__Title',
);
export const description = screenStyle(
  { maxWidth: '80%', margin: `0 ${space()}px 60px`, lineHeight: rem(20) },
  'UnearnedAchievementDetail__Description',
);
