/*
 * Lays panes side by side, each with its own vertical scrolling.
 */
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';

export const panes = componentStyle({ display: 'flex', flex: 1, minHeight: 0 }, 'SplitViewLayout');

/**
 * The line is drawn only where one pane follows another.
 */
export const pane = componentStyle(
  {
    flex: 1,
    minWidth: 0,
    overflowY: 'auto',
    selectors: { '& + &': { borderLeft: `1px solid ${colors.grey}` } },
  },
  'SplitViewLayout__Pane',
);
