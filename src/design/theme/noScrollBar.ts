import type { StyleRule } from '@vanilla-extract/css';

/** For what shows by its edges that it scrolls. Safari before 18.2 and Chrome before 121 know only the second way to say so. */
export const noScrollBar: StyleRule = { scrollbarWidth: 'none', '::-webkit-scrollbar': { display: 'none' } };
