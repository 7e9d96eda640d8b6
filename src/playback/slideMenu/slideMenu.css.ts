/*
 * Styles the slide list, its rows and the indicator. The highlight lies inside the list and
 * follows the variables --top and --height, which SlideList sets from the measured row. The lock
 * reacts to the state of the row around it, so row has to be defined before lock can name it in a
 * selector.
 */
import { colors, withAlpha } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { space } = appTheme;

export const indicator = componentStyle({ display: 'flex', alignItems: 'center', gap: space() }, 'SlideIndicator');

/**
 * The relative position makes the list the origin for the offsetTop of its rows and for the
 * highlight alike. Without it, the measured place and the drawn one would drift apart.
 */
export const list = componentStyle(
  { position: 'relative', flex: 1, minHeight: 0, margin: 0, padding: 0, overflowY: 'auto', listStyle: 'none' },
  'SlideList',
);
/** Glides to the slide on screen. */
export const highlight = componentStyle(
  {
    position: 'absolute',
    insetInline: 0,
    top: 0,
    height: 'var(--height)',
    borderRadius: appTheme.sizes.borderRadius,
    background: withAlpha(colors.blue, 0.1),
    transform: 'translateY(var(--top))',
    transition: `transform ${appTheme.transition.slow}`,
    pointerEvents: 'none',
  },
  'SlideList__Highlight',
);
/**
 * The looks of a locked row hang on aria-disabled, as the button is never really disabled.
 */
export const row = componentStyle(
  {
    display: 'flex',
    alignItems: 'center',
    gap: space(),
    width: '100%',
    minHeight: 48,
    padding: space(2),
    border: 0,
    borderRadius: appTheme.sizes.borderRadius,
    background: 'none',
    color: colors.text,
    font: 'inherit',
    textAlign: 'left',
    cursor: 'pointer',
    selectors: {
      '&[aria-disabled=true]': { color: colors.textMuted, cursor: 'not-allowed' },
      '&:hover:not([aria-disabled=true])': { background: withAlpha(colors.blue, 0.05) },
    },
  },
  'SlideListItem',
);
/**
 * Takes the room that the tick or lock leaves, and cuts a long name off within one line.
 */
export const name = componentStyle(
  { flex: 1, minWidth: 0, overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' },
  'SlideListItem__Name',
);
/**
 * Seen while the pointer is over the row or the row has keyboard focus. Opacity keeps its space
 * taken, so the name doesn't jump, and keeps its label there for screen readers.
 */
export const lock = componentStyle(
  {
    opacity: 0,
    transition: 'opacity 0.3s',
    selectors: { [`${row}:hover &`]: { opacity: 1 }, [`${row}:focus-visible &`]: { opacity: 1 } },
  },
  'SlideListItem__Lock',
);
export const tick = componentStyle({ flex: 'none', width: rem(20), height: rem(20) }, 'SlideListItem__Tick');
/**
 * Up to three lines, for names that SlideLabel wraps in Typography.
 */
export const ellipsis = componentStyle(
  { overflow: 'hidden', textOverflow: 'ellipsis', ...appTheme.lineClamp(3) },
  'SlideLabel',
);
