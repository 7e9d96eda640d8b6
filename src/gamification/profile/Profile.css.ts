/*
 * Styles for the profile screen, from the header with its avatar and upload ring to the groups of
 * rows, the achievements and the footer. One media query, wideWindow, is used as it stands for the
 * columns and negated for the side padding, so both switch at the same width. The ring gets its
 * --progress inline from AvatarPicker: 0.25 turns into a quarter of the circle in blue, with grey
 * for the rest.
 */
import { colors, withAlpha } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, homeScreenWidth, rem } from '@/design/theme/theme';

const { space } = appTheme;

/**
 * Begins with the media type so that a not can be put in front, which then negates the whole
 * query. On a screen of 743px the negated form holds, at 744px this one does.
 */
const wideWindow = 'screen and (min-width: 744px)';

/**
 * The grey reaches the bottom even when the content is short.
 */
export const profile = screenStyle({ minHeight: '100%', background: colors.lightGrey }, 'Profile');

export const header = screenStyle(
  {
    // The menu of the picture lies over what follows.
    position: 'relative',
    zIndex: 1,
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    padding: `${space(3)}px ${space(3)}px ${space(2)}px`,
    borderBottom: `1px solid ${colors.grey}`,
    background: colors.white,
  },
  'ProfileHeader',
);
/**
 * An e-mail address can stand here, with no space to break at, so a break is allowed at any
 * letter.
 */
export const name = screenStyle({ marginTop: space(1.5), overflowWrap: 'anywhere' }, 'ProfileHeader__Name');
/** Its menu lies over the stars. */
export const avatar = screenStyle({ position: 'relative', zIndex: 2, display: 'flex' }, 'ProfileHeader__Avatar');

/**
 * Being positioned, the button is the box against which the upload overlay and the pencil are
 * placed.
 */
export const avatarButton = screenStyle(
  {
    position: 'relative',
    display: 'flex',
    padding: 0,
    border: 0,
    borderRadius: '50%',
    background: 'none',
    cursor: 'pointer',
  },
  'AvatarPicker',
);

/** A ring closes as the picture is sent. */
export const upload = screenStyle(
  {
    position: 'absolute',
    inset: 0,
    display: 'grid',
    placeItems: 'center',
    borderRadius: '50%',
    background: withAlpha(colors.fixedBlack, 0.5),
    '::before': {
      content: '',
      position: 'absolute',
      inset: -4,
      borderRadius: '50%',
      background: `conic-gradient(${colors.blue} calc(var(--progress) * 1turn), ${colors.grey} 0)`,
      mask: 'radial-gradient(closest-side, transparent calc(100% - 4px), black calc(100% - 3.5px))',
    },
  },
  'AvatarPicker__Upload',
);

/**
 * The negative offsets let the pencil stick out of the corner. It sits on the left in
 * left-to-right text and on the right in right-to-left text.
 */
export const pencil = screenStyle(
  {
    position: 'absolute',
    bottom: -4,
    insetInlineStart: -4,
    display: 'grid',
    placeItems: 'center',
    width: rem(28),
    height: rem(28),
    border: `1px solid ${colors.grey}`,
    borderRadius: '50%',
    background: colors.white,
  },
  'AvatarPicker__Pencil',
);

/**
 * The sides get padding only below the wide width.
 */
export const content = screenStyle(
  {
    ...homeScreenWidth,
    paddingBlock: `${space(2)}px`,
    '@media': { [`not ${wideWindow}`]: { paddingInline: space(2) } },
  },
  'Profile__Content',
);

/** On a wide window the groups stand side by side, so that no row is stretched. */
export const groups = screenStyle(
  {
    display: 'grid',
    gap: space(),
    alignItems: 'start',
    marginTop: space(),
    '@media': { [wideWindow]: { gridTemplateColumns: `repeat(auto-fit, minmax(${rem(220)}, 1fr))` } },
  },
  'Profile__Groups',
);

/**
 * Reversing the row puts the first child at the end of the line and the second at its start, while
 * screen readers keep the order of the markup.
 */
export const toggle = screenStyle(
  {
    display: 'flex',
    flexDirection: 'row-reverse',
    justifyContent: 'space-between',
    gap: space(2),
    minHeight: 56,
    boxSizing: 'border-box',
    padding: `${space()}px ${space(2)}px`,
    borderTop: `1px solid ${colors.lightGrey}`,
  },
  'Profile__Toggle',
);

/**
 * When title and link text do not fit side by side, the second wraps onto its own line, and
 * minHeight lets the row grow with it. The negative offset draws the focus outline inside the
 * link, so that its surroundings can't cut it off.
 */
export const achievementsLink = screenStyle(
  {
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'space-between',
    flexWrap: 'wrap',
    columnGap: space(2),
    minHeight: 56,
    padding: `0 ${space(2)}px`,
    selectors: { '&:focus-visible': { outlineOffset: -2 } },
  },
  'AchievementsStrip__Link',
);
export const seeAll = screenStyle({ display: 'flex', alignItems: 'center', gap: space() }, 'AchievementsStrip__SeeAll');
export const badges = screenStyle({ display: 'flex', padding: `0 ${space()}px ${space(2)}px` }, 'AchievementsStrip');
/**
 * AchievementsStrip sets the width inline. With border-box the padding is part of it, so four
 * badges of 25% fill the row exactly instead of adding up to more.
 */
export const badge = screenStyle(
  { display: 'flex', justifyContent: 'center', boxSizing: 'border-box', padding: `0 ${space(0.5)}px` },
  'AchievementsStrip__Badge',
);

/**
 * footerWithRoom has to stay below this style: both set the bottom padding, and between rules of
 * equal weight the later one wins.
 */
export const footer = screenStyle(
  { width: '100%', maxWidth: 360, margin: '0 auto', padding: `${space(3)}px 0`, textAlign: 'center' },
  'Profile__Footer',
);
/** The old menu has a button that lies over the end of the page. */
export const footerWithRoom = screenStyle({ paddingBottom: space(9) }, 'Profile__Footer--withRoom');
