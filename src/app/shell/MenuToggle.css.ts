/*
 * Styles the menu button and its three bars, sized in rem so that the icon grows with the text.
 */
import { componentStyle } from '@/design/theme/layers.css';
import { rem } from '@/design/theme/theme';

export const toggle = componentStyle(
  {
    display: 'flex',
    alignItems: 'center',
    gap: 8,
    minWidth: 44,
    minHeight: 44,
    // Large text keeps its room beside it.
    padding: `0 max(2px, (44px - ${rem(20)}) / 2)`,
    border: 0,
    background: 'none',
    color: 'inherit',
    cursor: 'pointer',
  },
  'MenuToggle',
);

/**
 * A height of 16 less three bars of 2 leaves two gaps of 5, which `space-between` shares out.
 */
export const icon = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    justifyContent: 'space-between',
    width: rem(20),
    height: rem(16),
  },
  'AnimatedMenuIcon',
);

export const bar = componentStyle(
  {
    height: rem(2),
    background: 'currentColor',
    transition: 'transform 0.1s, height 0.1s, opacity 0.1s',
  },
  'AnimatedMenuIcon__Bar',
);
