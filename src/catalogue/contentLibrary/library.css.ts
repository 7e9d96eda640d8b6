/*
 * Styles the library's own pages: a top bar, the panes below it, the search, the grid of cards and
 * the messages. The layout is a column of full height in which the bar keeps its size and the
 * panes take the rest. The search pane lies over the page within those panes and slides in from
 * the right.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, homeScreenWidth, rem } from '@/design/theme/theme';

const { space } = appTheme;
const wideWindow = `(min-width: ${rem(appTheme.screens.screenMdMin)})`;

export const layout = screenStyle({ display: 'flex', flexDirection: 'column', height: '100%' }, 'ContentLibraryLayout');

export const topBar = screenStyle({ flex: 'none', border: 0 }, 'ContentLibraryTopBar');

/**
 * Without a 'to' frame the animation ends at the element's own opacity.
 */
const appear = keyframes({ from: { opacity: 0 } });
/**
 * Shared by the title bar and the search bar, so whichever of them is put into the page fades in.
 */
const bar = { maxWidth: appTheme.homeScreenMaxWidth, animation: `${appear} ${appTheme.transition.fast}` } as const;

/** The icons stand on the line of the words below. */
export const titleBar = screenStyle(
  { ...bar, justifyContent: 'space-between', paddingInline: space(1.5) },
  'ContentLibraryTopBar__Title',
);
/** Large text has most of the line. */
export const sign = screenStyle({ flex: 'none', width: 48, height: 48 }, 'ContentLibraryTopBar__Sign');
export const searchBar = screenStyle({ ...bar, gap: space(), paddingInline: space(2) }, 'ContentLibraryTopBar__Search');

/** One way out of the search: on phones as a word, near the thumb. */
export const searchBack = screenStyle(
  { display: 'none', flex: 'none', '@media': { [wideWindow]: { display: 'inline-flex' } } },
  'ContentLibraryTopBar__SearchBack',
);
/**
 * Hidden from the very width at which searchBack appears. Both must keep the same media query, or
 * a window would show two ways out or none.
 */
export const searchCancel = screenStyle(
  {
    minHeight: 44,
    padding: space(),
    border: 0,
    background: 'none',
    color: colors.textBlue,
    font: 'inherit',
    cursor: 'pointer',
    '@media': { [wideWindow]: { display: 'none' } },
  },
  'ContentLibraryTopBar__SearchCancel',
);

/**
 * The search pane fills this box, not the window, and overflow hides it while it is still shifted
 * to the right.
 */
export const panes = screenStyle(
  { position: 'relative', flex: 1, minHeight: 0, overflow: 'hidden' },
  'ContentLibraryLayout__Panes',
);
/** Nothing in it lies above the search. */
export const page = screenStyle({ isolation: 'isolate' }, 'ContentLibraryLayout__Page');

export const column = screenStyle({ ...homeScreenWidth, paddingBottom: space(3) }, 'LibraryPageContainer');

const slideIn = keyframes({ from: { transform: 'translateX(100%)' } });
const slideOut = keyframes({ to: { transform: 'translateX(100%)' } });
/**
 * Slides in as soon as it is mounted. To leave, it has to get data-leaving and stay mounted for
 * the 0.3 s of the way out; 'forwards' then holds it outside, as it would otherwise jump back over
 * the page until it is removed.
 */
export const searchPane = screenStyle(
  {
    position: 'absolute',
    inset: 0,
    background: colors.background,
    animation: `${slideIn} 0.3s ease-out`,
    selectors: { '&[data-leaving]': { animation: `${slideOut} 0.3s ease-out forwards` } },
  },
  'LibrarySearchPane',
);

/** Cards reach out to 16 px from the edge of a phone, so that their words stand on the line of the title. */
export const grid = screenStyle({ marginBlock: space() }, 'LibraryGrid');

export const loading = screenStyle({ marginBlock: space(3) }, 'LibraryLoadingRow');

/**
 * With border-box the padding counts as part of the 75%: in a column of 360 px the card is 270 px
 * wide. A wide window gives it a fixed width instead.
 */
export const message = screenStyle(
  {
    display: 'grid',
    justifyItems: 'center',
    gap: space(),
    boxSizing: 'border-box',
    width: '75%',
    margin: `${space(3)}px auto`,
    padding: space(3),
    borderRadius: 2 * appTheme.sizes.borderRadius,
    background: colors.white,
    boxShadow: appTheme.shadows.shallow,
    textAlign: 'center',
    '@media': { [wideWindow]: { width: rem(343) } },
  },
  'LibraryMessageCard',
);

export const prompt = screenStyle({ paddingTop: space(6), textAlign: 'center' }, 'LibrarySearchPane__Prompt');
export const illustration = screenStyle({ width: 122, height: 113 }, 'LibrarySearchPane__Illustration');
