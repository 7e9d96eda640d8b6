/*
 * Lays out the playing lesson as a row, with the menu beside the player, or over it on a phone.
 * The component only sets `data-collapsed` on the menu, and the selectors here derive the menu's
 * width, the hidden content and the turned arrow from it.
 */
import { globalStyle, keyframes } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { globalRules, screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { space } = appTheme;

export const screen = screenStyle(
  { position: 'relative', display: 'flex', width: '100%', height: '100%' },
  'LessonPlay',
);

/**
 * With `minWidth: 0` the player can shrink below the width of its content. `isolation` keeps the
 * frame's `zIndex` inside the player, so nothing in it can rise over the menu or its toggle.
 */
export const player = screenStyle(
  {
    position: 'relative',
    flex: 1,
    minWidth: 0,
    height: '100%',
    outline: 'none',
    isolation: 'isolate',
  },
  'LessonPlay__Player',
);

// The padding at the bottom can change smoothly. With `border-box` it takes room from the frame's
// content, and the frame keeps its full height.
globalStyle(
  `${player} iframe`,
  globalRules({
    position: 'relative',
    zIndex: 10,
    display: 'block',
    boxSizing: 'border-box',
    width: '100%',
    height: '100%',
    border: 0,
    background: colors.fixedWhite,
    transition: 'opacity 0.3s, padding-bottom 0.15s linear',
  }),
);
// It appears slowly, and is gone at once.
globalStyle(`${player} iframe.hidden`, globalRules({ opacity: 0, transition: 'none' }));

/**
 * No end is given, so it fades to the element's own opacity.
 */
const appear = keyframes({ from: { opacity: 0 } });

/**
 * A third of a 900px screen is 300px; on wide screens the fixed limit holds instead. Overflow must
 * stay visible, or the half of the toggle that sticks out would be cut off.
 */
export const menu = screenStyle(
  {
    position: 'relative',
    zIndex: 11,
    display: 'flex',
    flexDirection: 'column',
    flex: 'none',
    boxSizing: 'border-box',
    width: `min(${rem(400)}, 100% / 3)`,
    height: '100%',
    overflow: 'visible',
    borderInlineEnd: `1px solid ${colors.lightGrey}`,
    background: colors.white,
    animation: `${appear} 0.3s`,
    transition: 'width 0.3s',
    selectors: { '&[data-collapsed]': { width: space(3) } },
  },
  'SlideNavigationMenu',
);
/**
 * Stands after `menu`, whose position, width and border it replaces.
 */
export const onPhone = screenStyle(
  { position: 'absolute', inset: 0, width: '100%', border: 0 },
  'SlideNavigationMenu--onPhone',
);
/**
 * `visibility` takes the collapsed content out of the tab order, which opacity alone would not. As
 * it is in the transition, the content stays visible until the fade has ended.
 */
export const content = screenStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    flex: 1,
    minHeight: 0,
    padding: `calc(${space(4)}px + var(--sat)) ${space(3)}px ${space()}px`,
    transition: 'opacity 0.3s, visibility 0.3s',
    selectors: { [`${menu}[data-collapsed] &`]: { visibility: 'hidden', opacity: 0 } },
  },
  'SlideNavigationMenu__Content',
);
export const close = screenStyle(
  { position: 'absolute', top: 'var(--sat)', insetInlineEnd: 0 },
  'SlideNavigationMenu__Close',
);
export const description = screenStyle(
  { maxHeight: 300, overflowY: 'auto', marginTop: space() },
  'SlideNavigationMenu__Description',
);
export const notice = screenStyle(
  { display: 'flex', alignItems: 'center', gap: space(), marginTop: space(2) },
  'SlideNavigationMenu__Notice',
);
export const progress = screenStyle(
  { display: 'flex', alignItems: 'center', justifyContent: 'space-between', padding: `${space(2)}px 0` },
  'SlideNavigationMenu__Progress',
);
export const footer = screenStyle({ display: 'flex', paddingTop: space(2) }, 'SlideNavigationMenu__Footer');

/** Half over the player. */
export const toggle = screenStyle(
  {
    position: 'absolute',
    bottom: space(3),
    insetInlineEnd: 0,
    display: 'grid',
    placeItems: 'center',
    width: 44,
    height: 44,
    padding: 0,
    border: 0,
    borderRadius: '50%',
    background: colors.lightGrey,
    boxShadow: appTheme.shadows.shallow,
    cursor: 'pointer',
    transform: 'translateX(50%)',
  },
  'SlideNavigationMenu__Toggle',
);
/**
 * The arrow turns with the menu's attribute and needs no state of its own.
 */
export const arrow = screenStyle(
  { transition: 'rotate 0.3s', selectors: { [`${menu}[data-collapsed] &`]: { rotate: '180deg' } } },
  'SlideNavigationMenu__Arrow',
);
