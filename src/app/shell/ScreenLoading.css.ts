import { keyframes } from '@vanilla-extract/css';
import { componentStyle } from '@/design/theme/layers.css';

const appear = keyframes({ from: { opacity: 0 } });

/** Code that is there soon shows nothing. */
export const centred = componentStyle(
  { position: 'absolute', inset: 0, alignItems: 'center', animation: `${appear} 0.2s 0.3s both` },
  'ScreenLoading',
);
