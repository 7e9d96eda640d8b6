/*
 * Styles the home screen from its tabs down to the cards, the empty states, the search bar and the
 * floating library button. Narrow windows are the base, and one shared media query adjusts for
 * wide ones. Several classes work in pairs: a parent sets a custom property, a minimum height or
 * pointer events, and a child inherits or overrides it.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, homeScreenWidth, rem } from '@/design/theme/theme';
import { underLightWords } from '@/design/theme/veil';

const { space } = appTheme;
/**
 * Measured in rem, so enlarged browser text keeps the narrow layout up to a wider window.
 */
const wideWindow = `(min-width: ${rem(appTheme.screens.screenMdMin)})`;

/**
 * At least as high as its parent, so that the tabs with flex 1 fill what is left when there is
 * little to show.
 */
export const home = screenStyle({ display: 'flex', flexDirection: 'column', minHeight: '100%' }, 'Home');

/**
 * What lies inside inherits --covered-top; the tab bar sets its own back to 0px.
 */
export const tabs = screenStyle({ flex: 1, padding: 0, vars: { '--covered-top': rem(50) } }, 'Home__Tabs');

/** Stays while the cards pass below it. */
export const tabBar = screenStyle(
  {
    position: 'sticky',
    zIndex: appTheme.zIndex.HOME_TABS,
    top: 0,
    borderTop: `1px solid ${colors.lightGrey}`,
    background: colors.white,
    vars: { '--covered-top': '0px', '--tabs-place': 'space-around', '--tabs-inset': `${space(6)}px` },
    '@media': {
      [wideWindow]: {
        vars: {
          '--tabs-place': 'flex-start',
          '--tabs-gap': `${space(6)}px`,
          // Their words stand in line with the titles below.
          '--tabs-inset': `calc(max(0px, (100% - ${appTheme.homeScreenMaxWidth}px) / 2) + ${space(2)}px)`,
        },
      },
    },
  },
  'Home__TabBar',
);

/**
 * The padding comes after the spread, so it wins over any that homeScreenWidth might bring.
 */
export const column = screenStyle({ ...homeScreenWidth, paddingBottom: space(2) }, 'Home__Column');

export const page = screenStyle({ ...homeScreenWidth, paddingBlock: space(3) }, 'HomeSection');

export const upNextCompleted = screenStyle({ margin: `${space(2)}px 0 ${space(3)}px` }, 'UpNextCompleted');
/**
 * Fixed, because the animation loads later and the text below must not move then.
 */
export const animation = screenStyle({ width: 200, height: 200 }, 'UpNextCompleted__Animation');

/**
 * A button styled back to a plain box. Its minHeight is also that of the ground inside, which
 * inherits it: 216 in narrow windows, 198 in wide ones.
 */
export const brainBoost = screenStyle(
  {
    display: 'grid',
    boxSizing: 'border-box',
    width: '100%',
    // Grows with its words, which are the app's own: they are never cut.
    minHeight: 216,
    padding: 0,
    border: 0,
    background: 'none',
    textAlign: 'left',
    margin: `${space()}px auto`,
    cursor: 'pointer',
    '@media': { [wideWindow]: { width: 480, maxWidth: 720, minHeight: 198, marginBlock: space(1.5) } },
  },
  'BrainBoostCard',
);
/**
 * Content sits at the lower end of the picture. The inherited minHeight follows the button in both
 * layouts, so the two need no separate upkeep.
 */
export const brainBoostGround = screenStyle(
  {
    position: 'relative',
    justifyContent: 'flex-end',
    boxSizing: 'border-box',
    width: '100%',
    // A grid of a button is no higher than its content before Chrome 111.
    minHeight: 'inherit',
    background: `${colors.cardBlue} center / cover no-repeat`,
    // Large words reach the bright things in the picture.
    '@media': { [`(max-width: ${rem(288)})`]: underLightWords() },
  },
  'BrainBoostCard__Ground',
);

export const message = screenStyle({ margin: `${space(3)}px 0`, paddingBlock: space(6) }, 'HomeErrorPanel');
export const nothing = screenStyle({ paddingTop: space(12) }, 'HomeEmptyState__NoContent');
/**
 * As a flex box the button takes a line of its own, and the auto margins centre it.
 */
export const retry = screenStyle({ display: 'flex', margin: `${space()}px auto 0` }, 'HomeRetryButton');

/**
 * A single narrow column at first; wide windows give it up to 888px.
 */
export const welcome = screenStyle(
  {
    width: '100%',
    maxWidth: 340,
    margin: `${space(3)}px auto 0`,
    '@media': { [wideWindow]: { maxWidth: 888 } },
  },
  'BrowseLibrary',
);
/**
 * Overflow is hidden so that the coloured areas inside are cut to the rounded corners.
 */
export const welcomeCard = screenStyle(
  {
    overflow: 'hidden',
    border: `1px solid ${colors.grey}`,
    borderRadius: 2 * appTheme.sizes.borderRadius,
    background: colors.white,
  },
  'BrowseLibrary__Card',
);
export const reader = screenStyle(
  { display: 'grid', maxWidth: 360, margin: 'auto', padding: `${space(3)}px ${space(2)}px` },
  'BrowseLibrary__Reader',
);
/** White words need the darker half of the gradient. */
export const welcomeWords = screenStyle(
  {
    display: 'grid',
    gap: space(),
    padding: space(3),
    background: `linear-gradient(${colors.blue}, ${colors.blueCardGradientEnd} 50%)`,
    textAlign: 'center',
  },
  'BrowseLibrary__Words',
);
export const lightly = screenStyle({ fontWeight: 400 }, 'BrowseLibrary__Light');
/**
 * marginInlineStart has to follow margin: it replaces one of the four 20px sides with auto, which
 * pushes the circle to the far end of the line.
 */
export const corner = screenStyle(
  { display: 'block', width: rem(120), height: rem(120), margin: 20, marginInlineStart: 'auto', borderRadius: '50%' },
  'BrowseLibrary__Corner',
);

export const searchBar = screenStyle(
  { position: 'relative', zIndex: 21, display: 'flex', alignItems: 'center', gap: space(), height: 64 },
  'HomeSearchBar',
);
/**
 * Takes the room that the other items leave. Without minWidth 0 a flex item would not shrink below
 * its content, and the bar could overflow.
 */
export const searchField = screenStyle(
  { display: 'flex', alignItems: 'center', flex: 1, minWidth: 0 },
  'HomeSearchBar__Field',
);
export const searchInput = screenStyle(
  { minWidth: 0, '@media': { [wideWindow]: { maxWidth: rem(320) } } },
  'HomeSearchBar__Input',
);
/**
 * Keeps its size when the row gets tight; the field gives way instead.
 */
export const searchBack = screenStyle({ flex: 'none' }, 'HomeSearchBar__Back');
/**
 * Has no end frame, so it runs from the right to wherever the element normally stands.
 */
const besides = keyframes({ from: { transform: 'translateX(100%)', opacity: 0 } });
/**
 * The reverse: without a start frame it sets out from the element's present place.
 */
const aside = keyframes({ to: { transform: 'translateX(100%)', opacity: 0 } });
/**
 * Entering plays by itself on mounting; setting data-leaving swaps the animation's name, which
 * starts the other one. Neither holds its last frame, so after the 0.3s the slot would stand in
 * its place again: whoever sets the attribute has to remove the element by then.
 */
export const searchSlot = screenStyle(
  {
    // Rows reach out of the column, so that their words stand in line with it.
    marginInline: -space(),
    animation: `${besides} 0.3s ease-out`,
    selectors: { '&[data-leaving]': { animation: `${aside} 0.3s ease-in` } },
  },
  'HomeSearchContainer',
);
/** Its icons end where the cards do. */
export const sortButton = screenStyle({ marginInlineEnd: -space(2) }, 'LibrarySortMenu__Button');
/**
 * 200px wide at normal text size, but at most 80% of the window: at 240px that makes 192px.
 */
export const sortOption = screenStyle(
  {
    display: 'flex',
    justifyContent: 'space-between',
    width: `min(${rem(200)}, 80vw)`,
    padding: `${space(1.5)}px ${space(2)}px`,
  },
  'LibrarySortMenu__Option',
);

/**
 * --sab has no fallback here, so it must be set further up; without it the whole calc is invalid
 * and the padding is lost.
 */
export const library = screenStyle({ paddingBottom: `calc(var(--sab) + ${space(2)}px)` }, 'LibraryContent');

/** The strip lets presses through to the cards below; only its button takes them. */
export const moreStrip = screenStyle(
  {
    position: 'fixed',
    zIndex: 2,
    insetInline: 0,
    bottom: 'var(--nav-bottom, 0px)',
    padding: `${space(2)}px ${space(2)}px ${space(3)}px`,
    pointerEvents: 'none',
    '@media': { [wideWindow]: { paddingBottom: space(2) } },
  },
  'ContentLibraryButton',
);
/**
 * Limited and centred like the cards' column, so in a very wide window the button stays near the
 * cards and not at the window's edge.
 */
export const moreRow = screenStyle(
  {
    display: 'flex',
    justifyContent: 'flex-end',
    boxSizing: 'border-box',
    maxWidth: appTheme.homeScreenMaxWidth,
    marginInline: 'auto',
    padding: space(),
  },
  'ContentLibraryButton__Row',
);
/**
 * Takes back the pointer events that the strip switches off, since children inherit that setting.
 * Equal width and height make the 50% radius a circle.
 */
export const more = screenStyle(
  {
    width: rem(48),
    height: rem(48),
    borderRadius: '50%',
    boxShadow: appTheme.shadows.deep,
    pointerEvents: 'auto',
    '@media': { [wideWindow]: { width: rem(66), height: rem(66) } },
  },
  'ContentLibraryButton__Button',
);
