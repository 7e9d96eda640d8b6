/*
 * Lays out the phone's menu as a row along the bottom edge.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { BOTTOM_BAR_HEIGHT } from '../AppLayout.css';

/**
 * There is no end frame, so the bar settles at its own style. It plays at each mount, also when
 * the bar returns after typing.
 */
const slideUp = keyframes({ from: { transform: 'translateY(100%)', opacity: 0 } });

export const bar = componentStyle(
  {
    position: 'absolute',
    inset: 'auto 0 0',
    display: 'flex',
    boxSizing: 'content-box',
    height: BOTTOM_BAR_HEIGHT,
    paddingBottom: 'var(--sab)',
    borderTop: `1px solid ${colors.grey}`,
    background: colors.white,
    animation: `${slideUp} 0.3s ease-out`,
  },
  'BottomNavBar',
);

/**
 * Equal shares of the width: with four items, a quarter each.
 */
export const item = componentStyle(
  { flex: 1, display: 'flex', alignItems: 'center', justifyContent: 'center' },
  'BottomNavBar__Item',
);
