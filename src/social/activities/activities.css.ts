import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

const { transition } = appTheme;

/** These screens scroll by themselves. Their own layers stay below the way back. */
export const scroller = componentStyle(
  {
    position: 'relative',
    isolation: 'isolate',
    flex: '1 1 0',
    minHeight: 0,
    transition: `flex-grow ${transition.slow}`,
    // It fills its pane, which cuts off what lies outside of it.
    ':focus-visible': { outlineOffset: -2 },
  },
  'ActivityScreen__Content',
);

/** What scrolls, and a panel below it. */
export const screen = componentStyle(
  { position: 'relative', display: 'flex', flexDirection: 'column', boxSizing: 'border-box', height: '100%' },
  'ActivityScreen',
);

export const grounded = componentStyle({ background: colors.lightGrey }, 'ActivityScreen__Content--grounded');
