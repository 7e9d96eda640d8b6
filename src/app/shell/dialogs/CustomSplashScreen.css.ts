/*
 * Styles the greeting and times its entrance: the logo grows from 0.3 s to 0.8 s and the hint
 * rises from 1.1 s to 1.6 s, while the rule between them is there from the start.
 */
import { keyframes } from '@vanilla-extract/css';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

const { space } = appTheme;

const grow = keyframes({ from: { opacity: 0, transform: 'scale(0.8)' } });
const rise = keyframes({ from: { opacity: 0, transform: `translateY(${space(3)}px)` } });

/**
 * `both` applies the first frame during the delay too. Without it, the element would show, vanish
 * and then come in.
 */
const entering = (name: string, delay: string) => ({
  animation: `${name} 0.5s ease-in ${delay} both`,
});

export const splash = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(4),
    padding: space(3),
    isolation: 'isolate',
    textAlign: 'center',
    cursor: 'pointer',
  },
  'CustomSplashScreen',
);

export const logo = componentStyle(
  { position: 'relative', height: '25%', maxWidth: '80%', objectFit: 'contain', ...entering(grow, '0.3s') },
  'CustomSplashScreen__Logo',
);

export const rule = componentStyle(
  { position: 'relative', width: space(6), height: 2, background: 'currentColor' },
  'CustomSplashScreen__Rule',
);

export const hint = componentStyle({ position: 'relative', ...entering(rise, '1.1s') }, 'CustomSplashScreen__Hint');
