import { componentStyle } from '@/design/theme/layers.css';

export const toggle = componentStyle(
  {
    display: 'flex',
    alignItems: 'center',
    gap: 8,
    minWidth: 44,
    height: 44,
    padding: '0 12px',
    border: 0,
    background: 'none',
    color: 'inherit',
    cursor: 'pointer',
  },
  'MenuToggle',
);

export const icon = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    justifyContent: 'space-between',
    width: 20,
    height: 16,
    scale: 'var(--forward) 1',
  },
  'AnimatedMenuIcon',
);

export const bar = componentStyle(
  {
    height: 2,
    background: 'currentColor',
    transition: 'transform 0.1s, height 0.1s, opacity 0.1s',
  },
  'AnimatedMenuIcon__Bar',
);
