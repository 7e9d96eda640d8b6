import { keyframes, type StyleRule } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { wideWindow } from './AppLayout.css';

/** A stacking context of its own: nothing inside a screen lies above a dialog. */
export const view = componentStyle(
  {
    position: 'absolute',
    inset: 0,
    isolation: 'isolate',
    display: 'flex',
    flexDirection: 'column',
    overflow: 'hidden',
    outline: 'none',
    background: colors.background,
    color: colors.text,
  },
  'RouteView',
);

/** Leaves the menus their room. Where they stand at the top, the notch is theirs. */
export const besideMenus = componentStyle(
  {
    top: 'var(--nav-top, 0px)',
    bottom: 'var(--nav-bottom, 0px)',
    '@media': { [wideWindow]: { vars: { '--sat': '0px' } } },
  },
  'RouteView--besideMenus',
);

const slideIn = keyframes({ from: { transform: 'translateX(100%)' } });
const slideOut = keyframes({ to: { transform: 'translateX(100%)' } });
const rise = keyframes({ from: { transform: 'translateY(100%)' } });
const sink = keyframes({ to: { transform: 'translateY(100%)' } });
const fadeIn = keyframes({ from: { opacity: 0 } });
const fadeOut = keyframes({ to: { opacity: 0 } });

const stay = keyframes({ to: { visibility: 'visible' } });

/** What has moved out stays there until it is taken away; what has moved in is free of its movement. */
const move = (name: string, fill: 'none' | 'forwards'): StyleRule => ({
  animation: `${name} 0.3s cubic-bezier(0.2, 0, 0, 1) ${fill}`,
});

/** Deeper, the next view slides over the last; back, the last slides away and uncovers the next. */
export const entering = {
  deeper: componentStyle(move(slideIn, 'none'), 'RouteView__EnterDeeper'),
  back: '',
  beside: componentStyle(move(fadeIn, 'none'), 'RouteView__EnterBeside'),
  fromBelow: componentStyle(move(rise, 'none'), 'RouteView__EnterFromBelow'),
  atOnce: '',
};

/** A view is removed when its animation has ended. Without an animation it is removed at once. */
export const leaving = {
  deeper: componentStyle(move(stay, 'forwards'), 'RouteView__LeaveDeeper'),
  back: componentStyle(move(slideOut, 'forwards'), 'RouteView__LeaveBack'),
  beside: componentStyle(move(fadeOut, 'forwards'), 'RouteView__LeaveBeside'),
  fromBelow: componentStyle(move(sink, 'forwards'), 'RouteView__LeaveFromBelow'),
  atOnce: '',
};
