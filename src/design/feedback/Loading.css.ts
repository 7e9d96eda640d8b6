/*
 * Styles the row of dots that swell and shrink in turn, and the full-height box that centres them
 * on a page.
 */
import { keyframes } from '@vanilla-extract/css';
import { controlStyle } from '../theme/layers.css';

const bounce = keyframes({ '0%, 80%, 100%': { transform: 'scale(0.4)' }, '40%': { transform: 'scale(0.9)' } });
const blink = keyframes({ '0%, 80%, 100%': { opacity: 0.3 }, '40%': { opacity: 1 } });

export const container = controlStyle({ display: 'flex', justifyContent: 'center' }, 'Loading__Container');

/**
 * Negative delays start the first two dots part of the way into the cycle: the first runs 0.32s
 * ahead of the third and the second 0.16s, so the wave goes from left to right and no dot waits at
 * the start. The forced `CanvasText` needs `!important` because the dot's colour is set inline.
 */
export const dot = controlStyle(
  {
    flex: 'none',
    borderRadius: '50%',
    animation: `${bounce} 1.4s infinite ease-in-out both`,
    selectors: { '&:nth-child(1)': { animationDelay: '-0.32s' }, '&:nth-child(2)': { animationDelay: '-0.16s' } },
    // Something has to show that the app is at work.
    '@media': {
      '(prefers-reduced-motion: reduce)': { animationName: blink, animationDuration: '1.4s !important' },
      '(forced-colors: active)': { background: 'CanvasText !important' },
    },
  },
  'Loading__Bounce',
);

export const page = controlStyle({ boxSizing: 'border-box', height: '100%' }, 'LoadingIndicator');
