import { controlStyle } from '../theme/layers.css';

export const star = controlStyle({ display: 'flex', border: 0, background: 'none' }, 'StarRating__StyledStar');
export const pressable = controlStyle({ cursor: 'pointer' }, 'StarRating__Pressable');
