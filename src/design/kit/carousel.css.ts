/*
 * Styles a carousel whose steps fade in and out inside a box that glides to its new height. The
 * markup steers it by attributes: `data-current` colours a dot, and `inert` on a step starts its
 * way out.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors } from '../theme/colors';
import { componentStyle } from '../theme/layers.css';
import { appTheme, rem } from '../theme/theme';

const { space, transition } = appTheme;

export const carousel = componentStyle(
  { position: 'relative', display: 'flex', flexDirection: 'column', width: '100%', overflow: 'hidden' },
  'styled__CarouselContents',
);

export const dots = componentStyle(
  { display: 'flex', gap: space(), width: '100%', marginBottom: space(2) },
  'styled__FullWidthBox',
);

export const dot = componentStyle(
  {
    width: rem(8),
    height: rem(8),
    borderRadius: '50%',
    background: colors.grey,
    transition: `background ${transition.slow}`,
    selectors: { '&[data-current]': { background: colors.blue } },
  },
  'styled__Dot',
);

/**
 * Browsers animate between two set lengths, not to or from `auto` by default, so the height has to
 * be given as a length for this to show.
 */
export const content = componentStyle(
  { position: 'relative', transition: 'height 0.25s ease-out' },
  'styled__ContentContainer',
);

/**
 * `--side` gives the direction: 1 moves the step right by 5% of its own width, -1 moves it left.
 */
const leave = keyframes({ to: { opacity: 0, transform: 'translateX(calc(5% * var(--side)))' } });

/**
 * `forwards` holds the last frame. Without it a step that has left would jump back to full opacity
 * until it is taken off the page.
 */
export const step = componentStyle(
  {
    position: 'relative',
    display: 'flex',
    flexDirection: 'column',
    width: '100%',
    selectors: { '&[inert]': { animation: `${leave} 0.25s ease-in forwards` } },
  },
  'styled__CarouselContent',
);

/**
 * `:not([inert])` and the `[inert]` rule of `step` exclude each other, so a step that still has
 * this class when it leaves runs the leaving animation alone.
 */
export const entering = componentStyle(
  {
    selectors: { '&:not([inert])': { animation: `${keyframes({ from: { opacity: 0 } })} 0.25s ease-out` } },
  },
  'styled__CarouselContent--entering',
);
