import type { MouseEvent } from 'react';

/**
 * A press on a button, link or box leaves the focus where it is. A field that is left says what it lacks, which would
 * move what is pressed away from under the finger.
 */
export function keepFocus(event: MouseEvent) {
  if ((event.target as Element).closest('button, a, label')) event.preventDefault();
}
