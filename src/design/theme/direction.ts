import type { StyleRule } from '@vanilla-extract/css';

/** A distance or angle in the direction of reading. Style sheets turn it round where lines run from right to left. */
export const forward = (amount: string) => `calc(${amount} * var(--forward))`;

export const moveForward = (distance: string) => `translateX(${forward(distance)})`;

/**
 * For what authors and learners have written: it runs as its own language does, whichever way the app runs. Otherwise an
 * English title in an Arabic app is cut at its beginning. It still starts on the line of everything around it.
 */
export const ownDirection: StyleRule = {
  unicodeBidi: 'plaintext',
  textAlign: ['match-parent', '-webkit-match-parent'],
};
