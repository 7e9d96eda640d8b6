/*
 * Gives links the colour of their surroundings and no underline.
 */
import { primitiveStyle } from '../theme/layers.css';

export const link = primitiveStyle({ color: 'inherit', textDecoration: 'none', cursor: 'pointer' }, 'StyledLink');
