import type { StyleRule } from '@vanilla-extract/css';
import { colors, withAlpha } from '../theme/colors';
import { componentStyle, controlStyle } from '../theme/layers.css';
import { appTheme, rem } from '../theme/theme';

const { sizes, space } = appTheme;

const timing = 'var(--dialog-duration, 0.25s) ease-out';

/** How it looks before it has come and after it has gone. */
const moving = (away: StyleRule, { atOnce = false } = {}): StyleRule => ({
  transition: `opacity ${timing}, transform ${timing}`,
  '@starting-style': atOnce ? {} : away,
  selectors: { '[data-leaving] > &': away },
});

export const wrapper = controlStyle(
  { inset: 0, display: 'flex', justifyContent: 'center', overflow: 'hidden', overscrollBehavior: 'contain' },
  'styled__DialogWrapper',
);

/** In the page's own layer, or inside the element that holds it. */
export const inPortal = controlStyle({ position: 'fixed' }, 'styled__DialogWrapper--portal');
export const inPlace = controlStyle({ position: 'absolute' }, 'styled__DialogWrapper--place');

export const backdrop = controlStyle(
  { position: 'absolute', inset: 0, background: withAlpha(colors.fixedBlack, 0.5), ...moving({ opacity: 0 }) },
  'styled__Backdrop',
);

export const blurred = controlStyle({ backdropFilter: `blur(${space()}px)` }, 'styled__Backdrop--blurred');

export const panel = controlStyle(
  {
    position: 'relative',
    boxSizing: 'border-box',
    overflow: 'auto',
    overscrollBehavior: 'contain',
    outline: 'none',
    '@media': { '(forced-colors: active)': { outline: '1px solid' } },
    background: colors.white,
    color: colors.text,
  },
  'styled__StyledDialog',
);

const radius = 2 * sizes.borderRadius;

/** What reaches the edges of the screen keeps its content, and its cross, clear of the phone's notch and bar. */
const clearOf = (...edges: ('top' | 'bottom')[]) => {
  const room = {
    '--room-top': edges.includes('top') ? 'var(--sat)' : '0px',
    '--room-beside': 'max(var(--sal), var(--sar))',
  };
  return {
    vars: room,
    width: '100%',
    padding: `var(--room-top) var(--room-beside) ${edges.includes('bottom') ? 'var(--sab)' : 0}`,
  };
};

export const positions = {
  center: controlStyle(
    { alignSelf: 'center', maxWidth: '90%', maxHeight: '90%', borderRadius: radius },
    'Dialog--center',
  ),
  top: controlStyle(
    { ...clearOf('top'), alignSelf: 'flex-start', maxHeight: '100%', borderRadius: `0 0 ${radius}px ${radius}px` },
    'Dialog--top',
  ),
  bottom: controlStyle(
    { ...clearOf('bottom'), alignSelf: 'flex-end', maxHeight: '100%', borderRadius: `${radius}px ${radius}px 0 0` },
    'Dialog--bottom',
  ),
};

export const fullScreen = controlStyle({ ...clearOf('top', 'bottom'), height: '100%' }, 'Dialog--fullScreen');

const bound = (width: number) => controlStyle({ width: `min(${rem(width)}, 90%)` }, `Dialog--${width}`);

export const widths = { xs: bound(480), sm: bound(600), md: bound(720), lg: bound(1250) };

const slide = (position: string, from: string) =>
  controlStyle(moving({ opacity: 0, transform: `translateY(${from})` }), `Dialog__SlideDown--${position}`);

export const slides = { center: slide('center', '-25%'), top: slide('top', '-100%'), bottom: slide('bottom', '100%') };

export const fades = {
  fadeIn: controlStyle(moving({ opacity: 0 }), 'Dialog__FadeIn'),
  fadeOut: controlStyle(moving({ opacity: 0 }, { atOnce: true }), 'Dialog__FadeOut'),
  none: '',
};

/** Comes from where the dialog's `variants` say, and goes there. */
export const varied = controlStyle(
  {
    ...moving({ opacity: 'var(--initial-opacity)', transform: 'var(--initial-transform)' }),
    selectors: { '[data-leaving] > &': { opacity: 'var(--exit-opacity)', transform: 'var(--exit-transform)' } },
  },
  'Dialog__Varied',
);

const smallPadding = space(5);
export const small = componentStyle(
  {
    // A dialog with other sides says so here, so that what reaches across them follows.
    vars: { '--dialog-side': `${smallPadding}px` },
    width: '90%',
    padding: `${smallPadding}px var(--dialog-side)`,
    textAlign: 'center',
    '@media': { [`(min-width: ${appTheme.screens.screenMdMin}px)`]: { width: `min(${rem(400)}, 90%)` } },
  },
  'SmallDialog',
);

/** For what reaches from edge to edge of a small dialog. */
export const acrossDialog = {
  boxSizing: 'border-box',
  width: 'calc(100% + 2 * var(--dialog-side))',
  marginInline: 'calc(-1 * var(--dialog-side))',
} as const;

/** The last one is the dialog's foot. */
export const actionButton = componentStyle(
  {
    display: 'flex',
    ...acrossDialog,
    marginBlock: `${space(3)}px 0`,
    padding: `${space(2)}px ${space(3)}px`,
    border: 0,
    borderTop: `1px solid ${colors.greyHover}`,
    borderRadius: 0,
    color: colors.text,
    selectors: {
      '& + &': { marginTop: 0 },
      '&:last-child': { marginBottom: -smallPadding },
      // The dialog cuts off what lies outside of it.
      '&:focus-visible': { outlineOffset: -2 },
    },
  },
  'DialogActionButton',
);

export const close = componentStyle(
  {
    position: 'absolute',
    top: `calc(${space(2)}px + var(--room-top, 0px))`,
    insetInlineEnd: `calc(${space(2)}px + var(--room-beside, 0px))`,
    zIndex: 2,
  },
  'CloseDialogButton__StyledIconButton',
);
