/*
 * Sets padding and corners on a box that also sets both through its props.
 */
import { componentStyle } from '../theme/layers.css';

export const restyled = componentStyle({ padding: 24, borderRadius: 24 }, 'Boxes__Restyled');
