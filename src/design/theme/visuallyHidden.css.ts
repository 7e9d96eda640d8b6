import { controlStyle } from './layers.css';

/** Only for screen readers. */
export const visuallyHidden = controlStyle(
  {
    position: 'absolute',
    width: 1,
    height: 1,
    margin: -1,
    overflow: 'hidden',
    clipPath: 'inset(50%)',
    whiteSpace: 'nowrap',
  },
  'VisuallyHidden',
);
