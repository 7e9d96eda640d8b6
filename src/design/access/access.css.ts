import { keyframes } from '@vanilla-extract/css';
import { colors, withAlpha } from '../theme/colors';
import { componentStyle } from '../theme/layers.css';
import { middleOrTop } from '../theme/middleOrTop';
import { appTheme } from '../theme/theme';

export const errorPanel = componentStyle(
  {
    boxSizing: 'border-box',
    width: '100%',
    padding: 16,
    marginTop: `calc(${appTheme.getNavbarHeight() + 32}px + env(safe-area-inset-top))`,
  },
  'CoursewareError__Panel',
);

const appear = keyframes({ from: { opacity: 0 } });
const disappear = keyframes({ to: { opacity: 0 } });

/** Takes no room of its own: the screen behind scrolls, what covers it stays. */
export const overlayFrame = componentStyle(
  { position: 'absolute', inset: 0, zIndex: 3, pointerEvents: 'none' },
  'LockedOverlay__Frame',
);

export const overlay = componentStyle(
  {
    position: 'sticky',
    top: 0,
    boxSizing: 'border-box',
    height: '100%',
    maxHeight: '100dvh',
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    ...middleOrTop,
    overflowY: 'auto',
    gap: 16,
    padding: 24,
    textAlign: 'center',
    pointerEvents: 'auto',
    background: 'linear-gradient(152.97deg, rgba(0,0,0,0.2) 0%, rgba(0,0,0,0) 100%)',
    backdropFilter: 'blur(42px)',
    animation: `${appear} 0.3s`,
    selectors: { '&[data-leaving]': { animation: `${disappear} 0.3s forwards` } },
  },
  'LockedOverlay__Overlay',
);
/** For the words of the page: what lies below may be as dark as they are. */
export const light = componentStyle({ background: withAlpha(colors.white, 0.7) }, 'LockedOverlay__Overlay--light');

export const overlayText = componentStyle(
  { ...appTheme.mixins.wordBreak, maxWidth: 'min(500px, 100%)', margin: 0 },
  'LockedOverlay__Text',
);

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
