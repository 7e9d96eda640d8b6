/*
 * Gives the picture and the animation a fixed size to fill.
 */
import { screenStyle } from '../theme/layers.css';

export const picture = screenStyle({ width: 200, height: 100, backgroundSize: 'cover' }, 'Gallery__Picture');
export const animation = screenStyle({ width: 100, height: 100 }, 'Gallery__Animation');
