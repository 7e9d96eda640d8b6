import { keyframes } from '@vanilla-extract/css';
import { componentStyle } from '@/design/theme/layers.css';

const appear = keyframes({ from: { opacity: 0 } });

/** Appears after 0.3 s: code that loads faster shows no indicator. */
export const centred = componentStyle(
  { position: 'absolute', inset: 0, alignItems: 'center', animation: `${appear} 0.2s 0.3s both` },
  'ScreenLoading',
);
