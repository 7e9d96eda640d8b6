import { colors } from '../theme/colors';
import { componentStyle } from '../theme/layers.css';
import { noScrollBar } from '../theme/noScrollBar';
import { appTheme } from '../theme/theme';

const { space } = appTheme;

/**
 * `--scroller-overhang` is how far the row reaches out of its column, `--scroller-start` where in it the first card begins.
 */
export const scroller = componentStyle({ position: 'relative' }, 'HorizontalScroller');

/** The line around a card lies outside of it, and what marks the focused one a little further. */
const ROOM = 4;

export const track = componentStyle(
  {
    display: 'flex',
    gap: space(),
    overflowX: 'auto',
    overscrollBehaviorX: 'contain',
    ...noScrollBar,
    margin: `${-ROOM}px calc(-1 * var(--scroller-overhang, ${ROOM}px))`,
    padding: `${ROOM}px var(--scroller-start, ${ROOM}px)`,
    scrollPaddingInline: `var(--scroller-start, ${ROOM}px)`,
  },
  'HorizontalScroller__Track',
);
export const item = componentStyle({ display: 'flex', flex: 'none', maxWidth: '100%' }, 'HorizontalScrollerItem');

export const arrow = componentStyle(
  {
    position: 'absolute',
    zIndex: 1,
    top: '50%',
    translate: '0 -50%',
    width: 48,
    height: 48,
    borderRadius: '50%',
    opacity: 0.6,
    transition: 'opacity 0.3s, background 0.15s, visibility 0.3s',
    selectors: {
      '&[data-position=left]': { insetInlineStart: -2 * space() },
      '&[data-position=right]': { insetInlineEnd: -2 * space() },
      '&[data-hidden]': { visibility: 'hidden', opacity: 0 },
      '&:hover': { opacity: 0.9, background: colors.blue },
    },
  },
  'ScrollArrowButton',
);
/** There is more beyond the edge. */
export const fading = componentStyle(
  {
    maskImage: 'linear-gradient(to right, #000 calc(100% - 64px), transparent)',
  },
  'HorizontalScroller__Track--fading',
);
