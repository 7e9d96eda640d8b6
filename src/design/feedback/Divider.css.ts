/*
 * Styles of the line; `vertical` swaps the top border for one at the inline start.
 */
import { controlStyle } from '../theme/layers.css';

export const line = controlStyle({ flex: 'none', border: 0, borderTop: '1px solid' }, 'Divider');

export const vertical = controlStyle(
  { alignSelf: 'stretch', borderTop: 0, borderInlineStart: '1px solid' },
  'Divider--vertical',
);
