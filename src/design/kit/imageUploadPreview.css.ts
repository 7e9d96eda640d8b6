/*
 * Shows an uploaded picture over a checkered ground. Both layers fill `preview`, which gets no
 * size from them and needs one of its own. There is no `z-index`, so the image must follow the
 * ground in the markup.
 */
import { componentStyle } from '../theme/layers.css';

const filling = { position: 'absolute', inset: 0 } as const;

export const preview = componentStyle({ position: 'relative', flexShrink: 0 }, 'ImageUploadPreview');

/**
 * Each gradient paints one corner triangle of a tile, and the shifted layers join the triangles
 * into squares. With `--square` at 10px, tiles are 20px wide and the shifts 10px.
 */
const light = '#ccc 25%, transparent 25%';
const dark = 'transparent 75%, #ccc 75%';

/** `--square` is the side of a square. */
export const checkered = componentStyle(
  {
    ...filling,
    backgroundImage: [`45deg, ${light}`, `-45deg, ${light}`, `45deg, ${dark}`, `-45deg, ${dark}`]
      .map((gradient) => `linear-gradient(${gradient})`)
      .join(),
    backgroundSize: 'calc(2 * var(--square)) calc(2 * var(--square))',
    backgroundPosition: '0 0, 0 var(--square), var(--square) calc(-1 * var(--square)), calc(-1 * var(--square)) 0',
  },
  'ImageUploadPreview__CheckeredBackground',
);

export const image = componentStyle(
  { ...filling, backgroundPosition: 'center', backgroundRepeat: 'no-repeat', backgroundSize: 'contain' },
  'ImageUploadPreview__Img',
);
