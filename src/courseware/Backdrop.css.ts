import { componentStyle } from '@/design/theme/layers.css';

const cover = { content: '""', position: 'absolute', inset: 0 } as const;

/** The veil dims what is nearly of the words' colour, and leaves the rest as it is. */
export const backdrop = componentStyle(
  {
    position: 'absolute',
    inset: 0,
    zIndex: -1,
    backgroundSize: 'cover',
    backgroundPosition: 'center',
    isolation: 'isolate',
    selectors: {
      '&[data-veil]::before': {
        ...cover,
        background: 'inherit',
        filter: 'grayscale(1) invert(1)',
        opacity: 0.56,
        mixBlendMode: 'multiply',
      },
      '&[data-veil=light]::before': { mixBlendMode: 'screen' },
      '&[data-veil]::after': { ...cover, background: 'rgb(0 40 92 / 0.28)' },
      '&[data-veil=light]::after': { background: 'rgb(255 255 255 / 0.28)' },
    },
  },
  'Backdrop',
);
