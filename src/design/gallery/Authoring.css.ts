/*
 * Lays out the gallery's tiles, 240px wide and wrapping with even gaps. `contain: layout` makes
 * each stage the frame for what is inside it, so even a child with `position: fixed` is placed and
 * clipped there and not against the window.
 */
import { colors } from '../theme/colors';
import { componentStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { space } = appTheme;

export const tiles = componentStyle(
  { display: 'flex', flexWrap: 'wrap', gap: space(2), paddingBlock: space(2) },
  'Authoring__Tiles',
);
export const tile = componentStyle({ width: 240 }, 'Authoring__Tile');
/** Holds what would otherwise stand somewhere else on the page. */
export const stage = componentStyle(
  {
    position: 'relative',
    overflow: 'hidden',
    height: 96,
    border: `1px solid ${colors.grey}`,
    contain: 'layout paint',
  },
  'Authoring__Stage',
);
