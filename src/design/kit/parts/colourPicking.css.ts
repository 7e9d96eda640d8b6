/*
 * Styles the colour swatch, the pickers that open by it and a thumbnail that previews text on a
 * background. The chosen colours arrive as custom properties. `position: relative` on the
 * container makes it the frame for both absolutely placed pickers.
 */
import { appTheme } from '../../theme/theme';
import { part } from './part';

const { space } = appTheme;

export const ColorPicker__StyledContainer = part('Box', 'ColorPicker__StyledContainer', { position: 'relative' });

/**
 * Sets both sides at once, so that a size in `looks` replaces width and height together.
 */
const square = (side: number) => ({ width: side, height: side });
/**
 * Without a `size` the swatch is 24px, the same as `md`, with the border counted in. `disabled`
 * changes only the cursor, not whether clicks arrive.
 */
export const ColorPicker__StyledColorBlock = part(
  'div',
  'ColorPicker__StyledColorBlock',
  {
    ...square(24),
    boxSizing: 'border-box',
    marginBottom: space(),
    border: '1px solid rgba(0, 0, 0, 0.1)',
    borderRadius: '50%',
    background: 'var(--bgColor)',
    cursor: 'pointer',
  },
  {
    looks: { size: { sm: square(16), md: square(24), lg: square(32) } },
    states: { disabled: { cursor: 'not-allowed' } },
    values: { bgColor: 'colour' },
  },
);
export const ColorPicker__StyledChromePicker = part('ChromePicker', 'ColorPicker__StyledChromePicker', {
  position: 'absolute',
  zIndex: 1,
});
export const ColorPicker__StyledSketchPicker = part('SketchPicker', 'ColorPicker__StyledSketchPicker', {
  position: 'absolute',
  zIndex: 10,
  '@media': { '(max-width: 48rem)': { insetInlineStart: space() } },
});
/**
 * The font colour is passed on as `--icon-color`, which is inherited by the drawing inside.
 */
export const TextColorThumbnail__Container = part(
  'Box',
  'TextColorThumbnail__Container',
  {
    ...square(64),
    borderRadius: 8,
    background: 'var(--backgroundColor)',
    textAlign: 'center',
    vars: { '--icon-color': 'var(--fontColor)' },
  },
  {
    looks: { containerSize: { lg: square(128), md: square(80) } },
    values: { backgroundColor: 'colour', fontColor: 'colour' },
    inside: { svg: { width: 'auto', height: '100%' } },
  },
);
