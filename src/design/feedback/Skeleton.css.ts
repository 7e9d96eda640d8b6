/*
 * Styles grey placeholder bars with a band of light that sweeps across them. A column holds the
 * bars, and a circle class reshapes a single bar.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors, withAlpha } from '../theme/colors';
import { controlStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { sizes, space } = appTheme;

/**
 * The percentages refer to the width of the moving band, which is as wide as its bar: it starts
 * just outside the left edge and ends just outside the right one. The bar's `overflow: hidden`
 * hides it at both ends.
 */
const pass = keyframes({ from: { transform: 'translateX(-100%)' }, to: { transform: 'translateX(100%)' } });

export const wrapper = controlStyle({ display: 'flex', flexDirection: 'column' }, 'Skeleton__StyledWrapper');

/** Bars that stand for lines of text. */
export const lines = controlStyle({ gap: space() }, 'Skeleton__Lines');

export const bar = controlStyle(
  {
    position: 'relative',
    flex: 1,
    minHeight: '1em',
    overflow: 'hidden',
    borderRadius: sizes.borderRadius,
    background: colors.grey,
    '::after': {
      content: '',
      position: 'absolute',
      inset: 0,
      background: `linear-gradient(90deg, transparent, ${withAlpha(colors.lightGrey, 0.3)}, transparent)`,
      animation: `${pass} 1.5s ease-in-out infinite`,
    },
  },
  'Skeleton__StyledSkeleton',
);

/**
 * Undoes the bar's stretching and its minimum height of 1em, so that the size given inline
 * decides. It has to stay below `bar`, because both classes sit on one element and the later rule
 * wins.
 */
export const circle = controlStyle({ flex: 'none', minHeight: 0, borderRadius: '50%' }, 'Skeleton__Circle');
