import { keyframes } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';

const turn = keyframes({ to: { transform: 'rotate(1turn)' } });
const appear = keyframes({ from: { opacity: 0 } });

/** Code that is there soon shows no spinner. */
export const spinner = componentStyle(
  {
    position: 'absolute',
    inset: 0,
    width: 40,
    height: 40,
    margin: 'auto',
    borderRadius: '50%',
    border: `4px solid ${colors.grey}`,
    borderTopColor: colors.blue,
    animation: `${turn} 1s linear infinite, ${appear} 0.2s 0.3s both`,
  },
  'ScreenLoading',
);
