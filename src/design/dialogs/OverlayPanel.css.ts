/*
 * Styles of the layer and its centred column. The component sets the two colours inline, as custom
 * properties on the panel.
 */
import { componentStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

export const panel = componentStyle(
  { background: 'var(--panel-color, transparent)', color: 'var(--panel-text)' },
  'OverlayPanel',
);

export const box = componentStyle(
  {
    boxSizing: 'border-box',
    maxWidth: appTheme.screenMaxWidth,
    minHeight: '100%',
    margin: '0 auto',
    padding: appTheme.space(3),
  },
  'OverlayPanel__Box',
);
