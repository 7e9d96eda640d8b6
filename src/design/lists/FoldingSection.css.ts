/*
 * Styles the pressable head of a section and the sign in it, which turns by the `aria-expanded` of
 * the button and needs no class for its state.
 */
import { componentStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

export const head = componentStyle(
  {
    display: 'flex',
    alignItems: 'center',
    gap: 8,
    boxSizing: 'border-box',
    width: '100%',
    border: 0,
    background: 'none',
    cursor: 'pointer',
    textAlign: 'left',
    // Lists reach from edge to edge.
    ':focus-visible': { outlineOffset: -2 },
  },
  'FoldingSection__Head',
);

/**
 * The selector takes a direct child only: with an element between the button and the sign, it
 * would no longer turn.
 */
export const sign = componentStyle(
  {
    display: 'grid',
    transition: `rotate ${appTheme.transition.slow}`,
    selectors: { '[aria-expanded="false"] > &': { rotate: '-90deg' } },
  },
  'FoldingSection__Sign',
);
