/*
 * Styles for the panels and covers that stand in for content the learner cannot reach. Frames that
 * span a screen let clicks through, and the part that must block them turns pointer events back
 * on.
 */
import { keyframes } from '@vanilla-extract/css';
import { componentStyle } from '../theme/layers.css';
import { middleOrTop } from '../theme/middleOrTop';
import { appTheme } from '../theme/theme';

/**
 * Clears the fixed parts at the top: a navigation bar of 56 would give 88px plus the device's safe
 * area.
 */
export const errorPanel = componentStyle(
  {
    boxSizing: 'border-box',
    width: '100%',
    padding: 16,
    marginTop: `calc(${appTheme.getNavbarHeight() + 32}px + env(safe-area-inset-top))`,
  },
  'CoursewareError__Panel',
);

/**
 * Only one end is given; the browser takes the other from the element's own opacity.
 */
const appear = keyframes({ from: { opacity: 0 } });
const disappear = keyframes({ to: { opacity: 0 } });

/** Takes no room of its own: the screen behind scrolls, what covers it stays. */
export const overlayFrame = componentStyle(
  { position: 'absolute', inset: 0, zIndex: 3, pointerEvents: 'none' },
  'LockedOverlay__Frame',
);

/**
 * Sticky with at most the viewport's height, so the message stays in sight over a long item.
 * `forwards` holds the faded state until the element is removed.
 */
export const overlay = componentStyle(
  {
    position: 'sticky',
    top: 0,
    height: '100%',
    maxHeight: '100dvh',
    pointerEvents: 'auto',
    backdropFilter: 'blur(42px)',
    animation: `${appear} 0.3s`,
    selectors: {
      '&[data-leaving]': { animation: `${disappear} 0.3s forwards` },
      // What lies below may have the colour of the words.
      '&::before': { content: '""', position: 'absolute', inset: 0, background: 'var(--ground)', opacity: 0.7 },
    },
  },
  'LockedOverlay__Overlay',
);

/**
 * Positioned, so that it paints above the tinted `::before` layer.
 */
export const message = componentStyle(
  {
    position: 'relative',
    boxSizing: 'border-box',
    height: '100%',
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    ...middleOrTop,
    overflowY: 'auto',
    gap: 16,
    padding: 24,
    textAlign: 'center',
  },
  'LockedOverlay__Message',
);

export const overlayText = componentStyle(
  { ...appTheme.mixins.wordBreak, maxWidth: 'min(500px, 100%)', margin: 0 },
  'LockedOverlay__Text',
);

/**
 * `display: contents` adds no box to the layout. Visibility is inherited, so the children vanish
 * but keep their size and scroll position.
 */
export const needsLine = componentStyle(
  { display: 'contents', selectors: { '&[data-away]': { visibility: 'hidden' } } },
  'NeedsLine',
);
export const notice = componentStyle(
  {
    position: 'absolute',
    zIndex: 1,
    inset: 0,
    display: 'grid',
    placeContent: 'safe center',
    padding: appTheme.space(2),
    pointerEvents: 'none',
  },
  'NeedsLine__Notice',
);

/** Fills the screen in whose place it stands. */
export const noAccess = componentStyle(
  {
    display: 'grid',
    placeContent: 'safe center',
    boxSizing: 'border-box',
    height: '100%',
    padding: appTheme.space(2),
    overflowY: 'auto',
  },
  'NoAccessRestrictionMessage',
);
export const shield = componentStyle({ marginBottom: appTheme.space(2) }, 'NoAccessRestrictionMessage__Shield');
