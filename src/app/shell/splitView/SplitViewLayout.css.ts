import { keyframes } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';

export const panes = componentStyle(
  { display: 'flex', flex: 1, minHeight: 0, background: colors.white },
  'SplitViewLayout',
);

const appear = keyframes({ from: { opacity: 0 } });

/** A new one comes when the next route does, not with another item of the same kind. */
export const pane = componentStyle(
  {
    position: 'relative',
    display: 'flex',
    flexDirection: 'column',
    flex: 1,
    minWidth: 0,
    overflowY: 'auto',
    outline: 'none',
    selectors: { '& + &': { animation: `${appear} 0.2s` } },
  },
  'SplitViewLayout__Pane',
);

export const besideDetail = componentStyle(
  { flex: 'none', boxSizing: 'border-box', borderInlineEnd: `1px solid ${colors.grey}` },
  'SplitViewLayout__Pane--besideDetail',
);
