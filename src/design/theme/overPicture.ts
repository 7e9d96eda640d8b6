import type { StyleRule } from '@vanilla-extract/css';
import { rem } from './theme';

/**
 * For words in the calm part of a picture. Large text reaches the things above it, and then stands out from them.
 * `--ground` is a colour that it can be read on, and a container around it tells how wide a line is.
 */
export const overPicture: StyleRule = {
  '@container': {
    [`(width < ${rem(256)})`]: {
      textShadow: ['1px', '8px', '16px'].map((blur) => `0 0 ${blur} var(--ground)`).join(),
    },
  },
};
