import { componentStyle } from '../theme/layers.css';

/** Takes no room: it lies over the last items. */
export const end = componentStyle(
  { gridColumn: '1 / -1', height: 1000, marginTop: -1000, visibility: 'hidden', pointerEvents: 'none' },
  'GradualList__End',
);
