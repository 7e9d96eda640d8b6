/*
 * Styles the search screen and its lists, from the field and the scrolling panel down to the
 * highlighted words. Order matters here: condensed, smallThumbnail and noThumbnail modify rules
 * above them with equal specificity, so they win only by being declared later. Some selectors also
 * embed the class names of earlier constants, which must exist by then.
 */
import { colors, withAlpha } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, homeScreenWidth, rem } from '@/design/theme/theme';

const { space } = appTheme;
/** Seen on the ground of every scheme. */
const tint = withAlpha(colors.greyActive, 0.18);
const wideWindow = `(min-width: ${rem(appTheme.screens.screenMdMin)})`;

export const screen = screenStyle({ display: 'flex', flexDirection: 'column', height: '100%' }, 'Search');
export const field = screenStyle(
  { ...homeScreenWidth, flex: 'none', padding: `${space()}px ${space(2)}px` },
  'Search__Field',
);
/**
 * Takes the height that the field leaves, so the list scrolls inside it while the field stays put.
 * The padding centres the contents: with a maximum width of 1000 and a space of 16, a width of
 * 1400 gives 200 + 16 = 216px on either side, while at 800 the sum is negative and max() falls
 * back to 16px.
 */
export const panel = screenStyle(
  {
    flex: 1,
    minHeight: 0,
    overflowY: 'auto',
    // The bar of the scroller stays at the edge of the window.
    paddingInline: `max(${space(2)}px, (100% - ${appTheme.homeScreenMaxWidth}px) / 2 + ${space(2)}px)`,
  },
  'Search__Panel',
);

/** More room above it on the search screen than in the panel. */
export const nothing = screenStyle(
  { padding: space(3), selectors: { [`${panel} > &`]: { paddingTop: space(12) } } },
  'SearchPanel__Nothing',
);

/** Above the recent terms. */
export const suggestions = screenStyle({ paddingBlock: space() }, 'SearchSuggestions');
/**
 * The line is drawn only where the suggestions come directly before; without them there is nothing
 * to divide.
 */
export const recent = screenStyle(
  {
    padding: `${space(2)}px ${space()}px`,
    selectors: { [`${suggestions} + &`]: { borderTop: `1px solid ${tint}` } },
  },
  'RecentSearches',
);
export const recentRow = screenStyle(
  { selectors: { '&:not(:last-child)': { borderBottom: `1px solid ${tint}` } } },
  'RecentSearchItem',
);
export const recentTerm = screenStyle(
  {
    display: 'flex',
    alignItems: 'center',
    gap: space(2),
    width: '100%',
    minHeight: rem(56),
    padding: `${space()}px 0`,
    border: 0,
    background: 'none',
    textAlign: 'left',
    cursor: 'pointer',
  },
  'RecentSearchItem__Term',
);

export const count = screenStyle({ padding: `${space(2)}px ${space()}px 0` }, 'SearchResultsList__Count');
/**
 * A row whose contents render nothing would still draw its border, so it is taken out of the
 * layout.
 */
export const row = screenStyle(
  {
    selectors: {
      '&:not(:last-child)': { borderBottom: `1px solid ${tint}` },
      '&:empty': { display: 'none' },
    },
  },
  'SearchResultsList__Row',
);
/**
 * The hover colour is limited to devices that can hover, since touch browsers may keep it on after
 * a tap.
 */
export const result = screenStyle(
  {
    display: 'flex',
    alignItems: 'flex-start',
    gap: space(2),
    width: '100%',
    padding: `${space(2)}px ${space()}px`,
    border: 0,
    borderRadius: 2 * appTheme.sizes.borderRadius,
    background: 'none',
    textAlign: 'left',
    cursor: 'pointer',
    '@media': {
      [wideWindow]: { alignItems: 'center', gap: space(3) },
      '(hover: hover)': { selectors: { '&:hover': { background: withAlpha(colors.blue, 0.05) } } },
    },
  },
  'SearchResultItem',
);
/**
 * Gap and hover are set again inside the media blocks, because those of the full-size result would
 * otherwise apply to condensed items too.
 */
export const condensed = screenStyle(
  {
    alignItems: 'center',
    gap: space(1.5),
    padding: space(),
    '@media': {
      [wideWindow]: { gap: space(1.5) },
      '(hover: hover)': { selectors: { '&:hover': { background: 'none' } } },
    },
  },
  'SearchResultItem--condensed',
);
/**
 * Only the width is set and the ratio makes the height follow: 90 by 90, or 140 by 140 in a wide
 * window.
 */
export const thumbnail = screenStyle(
  {
    flex: 'none',
    width: 90,
    aspectRatio: '1',
    borderRadius: 2 * appTheme.sizes.borderRadius,
    backgroundColor: colors.lightGrey,
    backgroundSize: 'cover',
    backgroundPosition: 'center',
    '@media': { [wideWindow]: { width: 140 } },
  },
  'SearchResultItem__Thumbnail',
);
/**
 * The width is repeated for wide windows, or the 140 above would return there.
 */
export const smallThumbnail = screenStyle(
  { width: 45, borderRadius: appTheme.sizes.borderRadius, '@media': { [wideWindow]: { width: 45 } } },
  'SearchResultItem__Thumbnail--condensed',
);
export const noThumbnail = screenStyle({ background: colors.blue }, 'SearchResultItem__Thumbnail--none');
/**
 * Both zero minimums let the column become narrower than its longest word, so that long titles
 * wrap instead of pushing the row wider.
 */
export const words = screenStyle(
  {
    ...appTheme.mixins.wordBreak,
    display: 'grid',
    gridTemplateColumns: 'minmax(0, 1fr)',
    justifyItems: 'start',
    gap: space(0.5),
    flex: 1,
    minWidth: 0,
    maxWidth: 640,
  },
  'SearchResultItem__Words',
);
export const label = screenStyle(
  {
    marginTop: space(0.5),
    padding: `${space(0.5)}px ${space()}px`,
    borderRadius: appTheme.sizes.borderRadius,
    background: tint,
    color: colors.text,
    fontSize: rem(12),
    lineHeight: rem(16),
  },
  'SearchResultItem__Label',
);

/**
 * What matches is set lighter than the text around it, 300 against 700.
 */
export const weights = { around: 700, match: 300 };
export const around = screenStyle({ fontWeight: weights.around }, 'HighlightedText');
export const match = screenStyle({ fontWeight: weights.match }, 'HighlightedText__Match');
