import { componentStyle } from '@/design/theme/layers.css';
import { underDarkWords, underLightWords } from '@/design/theme/veil';

export const backdrop = componentStyle(
  { position: 'absolute', inset: 0, zIndex: -1, backgroundSize: 'cover', backgroundPosition: 'center' },
  'Backdrop',
);
/** Where words stand on a part of it alone, `--words` is a mask for that part. */
const extent = { maskImage: 'var(--words, none)' };
export const dimmed = componentStyle(underLightWords(extent), 'Backdrop--dimmed');
export const lightened = componentStyle(underDarkWords(extent), 'Backdrop--lightened');
