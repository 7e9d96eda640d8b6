import type { StyleRule } from '@vanilla-extract/css';

const layer = { content: '', position: 'absolute', inset: 0, zIndex: -1 } as const;

/**
 * For an element with a picture of its own, below its words: what is nearly of their colour is dimmed, and the rest stays as
 * it is. The player does the same.
 */
const veil = (mixBlendMode: 'multiply' | 'screen', tint: string, extent: StyleRule = {}) =>
  ({
    isolation: 'isolate',
    '::before': {
      ...layer,
      background: 'inherit',
      filter: 'grayscale(1) invert(1)',
      opacity: 0.56,
      mixBlendMode,
      ...extent,
    },
    '::after': { ...layer, background: tint, ...extent },
  }) as StyleRule;

export const underLightWords = (extent?: StyleRule) => veil('multiply', 'rgb(0 40 92 / 0.28)', extent);
export const underDarkWords = (extent?: StyleRule) => veil('screen', 'rgb(255 255 255 / 0.28)', extent);
