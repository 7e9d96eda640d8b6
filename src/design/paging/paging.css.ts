/*
 * Lays out views that a swipe turns, the controls of a carousel, and tabs with their panels.
 * Components pass changing numbers in as custom properties, such as `--view` and `--offset` for
 * the track or `--side` and `--pull` for a panel, and mark states with attributes such as
 * `data-still` and `inert`. The rules turn both into transforms and transitions, so the movement
 * itself is left to the browser. These names are plain strings on both sides: rename one here and
 * the component has to follow.
 */
import { colors, withAlpha } from '../theme/colors';
import { fingerRoom } from '../theme/fingerRoom';
import { componentStyle } from '../theme/layers.css';
import { noScrollBar } from '../theme/noScrollBar';
import { appTheme, rem } from '../theme/theme';

/**
 * `pan-y` leaves sideways movement to the pointer handlers; otherwise the browser would pan by
 * itself and cancel the pointer, which ends a swipe without a turn. `hidden` serves browsers that
 * don't know `clip`.
 */
export const wrapper = componentStyle(
  // Nothing may scroll it either, such as a view that takes the focus.
  {
    position: 'relative',
    overflow: 'hidden',
    touchAction: 'pan-y',
    '@supports': { '(overflow: clip)': { overflow: 'clip' } },
  },
  'SwipeableViews__SwipeableViewWrapper',
);
/**
 * The track is as wide as one view, and the others overflow it. With `--view` 2 and `--offset`
 * -40px it moves by -200% and another 40px to the left, so the third view shows, slightly pulled.
 * `data-still` switches the transition off during a drag, or the track would lag behind the
 * pointer; once it is gone, the track glides to its place.
 */
export const track = componentStyle(
  {
    display: 'flex',
    height: '100%',
    transform: 'translateX(calc(-100% * var(--view) + var(--offset)))',
    transition: 'transform var(--duration, 0.3s) ease-out',
    selectors: { '&[data-still]': { transition: 'none' } },
  },
  'Slide__SwipeableViewSlide',
);
/**
 * Without `minWidth: 0` wide content could stretch a view beyond 100%, and every later view would
 * miss the place that the track computes for it.
 */
export const view = componentStyle({ flex: '0 0 100%', minWidth: 0 }, 'Slide__SwipeableViewSlides');

export const carousel = componentStyle({ position: 'relative' }, 'SwipeableCarousel__Wrapper');
export const carouselViews = componentStyle({}, 'SwipeableCarousel__StyledSwipeableViews');
/**
 * None of these properties has a fallback. One that isn't set leaves its rule at the initial
 * value: no padding, full opacity, no scaling.
 */
export const slide = componentStyle(
  {
    padding: 'var(--slide-spacing)',
    transition: 'opacity 0.3s, transform 0.3s',
    opacity: 'var(--slide-opacity)',
    transform: 'scale(var(--slide-scale))',
  },
  'SwipeableCarouselSlide__Slide',
);

/**
 * `translate` takes back half of the arrow's own height, so that its middle lies at 50%. The -22
 * is half of the width of 44: the arrow sits astride the edge, half of it outside. On narrow
 * screens it moves fully inside.
 */
export const arrow = componentStyle(
  {
    position: 'absolute',
    zIndex: 1,
    top: '50%',
    display: 'grid',
    placeItems: 'center',
    width: 44,
    height: 44,
    border: 0,
    borderRadius: '50%',
    background: withAlpha(colors.brand, 0.8),
    color: colors.fixedWhite,
    boxShadow: appTheme.shadows.shallow,
    cursor: 'pointer',
    translate: '0 -50%',
    selectors: {
      '&[data-direction="previous"]': { insetInlineStart: -22 },
      '&[data-direction="next"]': { insetInlineEnd: -22 },
      '&:disabled': { background: withAlpha(colors.greyHover, 0.8), cursor: 'default' },
    },
    '@media': {
      // There is no room beside the slides, and fingers swipe.
      [`(max-width: ${rem(appTheme.screens.screenMdMin)})`]: {
        selectors: {
          '&[data-direction="previous"]': { insetInlineStart: 0 },
          '&[data-direction="next"]': { insetInlineEnd: 0 },
        },
      },
    },
  },
  'SwipeableCarouselArrow__Arrow',
);

export const dots = componentStyle(
  { display: 'flex', justifyContent: 'center', padding: 16 },
  'SwipeableCarouselDotGroup__DotGroupContainer',
);
/**
 * Spans the whole width so that the dots stay centred. With forced colours it shrinks to its
 * content instead, and the automatic margins centre it, so that the opaque ground covers no more
 * of the slide than needed.
 */
export const dotsOverSlides = componentStyle(
  {
    position: 'absolute',
    bottom: 'var(--dots-bottom, 30px)',
    insetInline: 0,
    paddingBottom: 0,
    '@media': { '(forced-colors: active)': { width: 'fit-content', marginInline: 'auto', background: 'Canvas' } },
  },
  'SwipeableCarousel__StyledSwipeableCarouselDotGroup',
);
/**
 * Shared by `dot` and `pause`, and no class of its own. What follows `fingerRoom` overrides any
 * equal key in it.
 */
const besideDots = {
  ...fingerRoom,
  display: 'grid',
  placeItems: 'center',
  minWidth: 24,
  minHeight: 24,
  padding: 4,
  border: 0,
  background: 'none',
  cursor: 'pointer',
  color: colors.textMuted,
} as const;
/** The next one is closer than a finger is wide. */
const narrow = { '&&::before': { insetInline: 0 } };

/**
 * The selector in `narrow` names the class twice, so it outweighs a plain `::before` rule wherever
 * that stands.
 */
export const dot = componentStyle(
  {
    ...besideDots,
    opacity: 0.4,
    transform: 'scale(0.92)',
    transition: `all 300ms cubic-bezier(${appTheme.transitionAnimation.bounce.lg})`,
    selectors: {
      ...narrow,
      '&[aria-current]': { cursor: 'default', opacity: 1, transform: 'scale(1.1)' },
    },
  },
  'SwipeableCarouselDot__IconWrapper',
);
export const pause = componentStyle({ ...besideDots, selectors: narrow }, 'SwipeableCarousel__Pause');
/** A screen changes it with `--dots-scale` and `--dots-filter`; `--dots-bottom` says how high the dots lie over slides. */
export const dotIcon = componentStyle(
  { scale: 'var(--dots-scale, 1)', filter: 'var(--dots-filter, none)' },
  'SwipeableCarouselDot__Icon',
);

export const pauseIcon = componentStyle({ filter: 'var(--dots-filter, none)' }, 'SwipeableCarousel__PauseIcon');

export const tabs = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    boxSizing: 'border-box',
    width: '100%',
    '@media': { [`(min-width: ${rem(appTheme.screens.screenMdMin)})`]: { paddingInline: 24 } },
  },
  'SwipeableTabs__Container',
);
/** A screen places its labels with `--tabs-place`, `--tabs-gap` and `--tabs-inset`. */
export const tabBar = componentStyle(
  {
    flexShrink: 0,
    overflowX: 'auto',
    ...noScrollBar,
    borderBottom: `1px solid ${colors.grey}`,
  },
  'SwipeableTabs__Bar',
);
/**
 * `position: relative` makes the list the origin for both the `offsetLeft` that `useSlider`
 * measures and the slider that is placed by it. `max-content` lets the list outgrow the bar, which
 * then scrolls; without it, centred labels would spill over the start, where no scrolling reaches
 * them.
 */
export const tabList = componentStyle(
  {
    position: 'relative',
    display: 'flex',
    justifyContent: 'var(--tabs-place, center)',
    alignItems: 'baseline',
    gap: 'var(--tabs-gap, 24px)',
    minWidth: 'max-content',
    margin: 0,
    paddingInline: 'var(--tabs-inset, 0px)',
  },
  'SwipeableTabs__List',
);
/**
 * A button doesn't take the surrounding font by itself, hence `inherit`.
 */
export const tabLabel = componentStyle(
  {
    padding: '12px 8px',
    border: 0,
    background: 'none',
    font: 'inherit',
    cursor: 'pointer',
    whiteSpace: 'nowrap',
    minHeight: 48,
    // The bar cuts off what lies outside of it.
    outlineOffset: -2,
  },
  'SwipeableTabLabel__Label',
);
/** Glides to the tab that was chosen. */
export const tabSlider = componentStyle(
  {
    position: 'absolute',
    bottom: 0,
    insetInlineStart: 0,
    height: 4,
    width: 'var(--width)',
    background: colors.blue,
    '@media': { '(forced-colors: active)': { background: 'Highlight' } },
    transform: 'translateX(var(--left))',
    transition: 'transform 0.25s ease-in-out, width 0.25s ease-in-out',
  },
  'SwipeableTabLabel__Slider',
);

/**
 * The panel that leaves is positioned against this box, and what lies beside it is cut off. Unlike
 * `hidden`, `clip` on one axis leaves the other one visible.
 */
export const panels = componentStyle(
  {
    position: 'relative',
    flexShrink: 0,
    overflowX: 'hidden',
    '@supports': { '(overflow: clip)': { overflowX: 'clip' } },
  },
  'SwipeableTabs__Panels',
);

/** No farther than a phone is wide: otherwise nothing would show while one has gone and the other is on its way. */
const beside = { opacity: 0, transform: 'translateX(calc(min(100%, 1000px) * var(--side)))' };

/**
 * A panel that enters starts at `beside` and moves to its normal place: with `--side` 1 and a
 * width of 600px it comes from 600px to the right, with 1400px from 1000px. The end of that
 * transition is what makes `SwipeableTabs` drop `data-entering`. A pull uses `translate`, which
 * adds to `transform` and doesn't replace it; its short transition keeps the panel close to the
 * finger.
 */
export const panel = componentStyle(
  {
    touchAction: 'pan-y',
    outlineOffset: -2,
    transition: 'opacity 0.3s ease-out, transform 0.3s ease-out, translate 0.3s ease-out',
    selectors: {
      '&[data-entering]': { position: 'relative', zIndex: 1, '@starting-style': beside },
      // What comes has the room, and the height of the page.
      '&[inert]': { ...beside, position: 'absolute', zIndex: 0, top: 0, insetInline: 0 },
      '&[data-pulled]': { translate: 'var(--pull)', transitionDuration: '0.05s' },
    },
  },
  'SwipeableTabPanels__Panel',
);
