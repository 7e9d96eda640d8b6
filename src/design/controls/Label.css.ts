import { controlStyle } from '../theme/layers.css';

export const label = controlStyle({ display: 'flex' }, 'Label');
