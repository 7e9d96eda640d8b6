import { controlStyle } from '../theme/layers.css';

/** A long word takes a second line, and not the room of the next field. */
export const label = controlStyle({ display: 'flex', overflowWrap: 'anywhere' }, 'Label');
