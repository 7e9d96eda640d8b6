import { componentStyle } from '@/design/theme/layers.css';
import { underDarkWords, underLightWords } from '@/design/theme/veil';

export const backdrop = componentStyle(
  { position: 'absolute', inset: 0, zIndex: -1, backgroundSize: 'cover', backgroundPosition: 'center' },
  'Backdrop',
);
export const dimmed = componentStyle(underLightWords(), 'Backdrop--dimmed');
export const lightened = componentStyle(underDarkWords(), 'Backdrop--lightened');
