/*
 * Builds the classes for two layouts of a logo with words, each with its own entrance movements.
 */
import { keyframes } from '@vanilla-extract/css';
import { componentStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { space } = appTheme;

const rollIn = keyframes({
  from: { transform: 'translateX(-30vw) scale(0)' },
  to: { transform: 'rotate(1turn)' },
});
const fallIn = keyframes({ from: { transform: 'translateY(-57vh) scale(4)' }, to: { transform: 'rotate(1turn)' } });
/**
 * Without a `to` step it ends at the element's own position and opacity.
 */
const fadeFromRight = keyframes({ from: { transform: 'translateX(60px)', opacity: 0 } });
const fadeUp = keyframes({ from: { transform: 'translateY(80px)', opacity: 0 } });

/**
 * The logo moves for 1 s and the words start after it, so all is still at 1.5 s. `both` holds the
 * first frame during the wait, which keeps the words transparent until then.
 */
const direction = (name: string, flexDirection: 'row' | 'column', gap: number, logoMove: string, textMove: string) => ({
  root: componentStyle(
    { display: 'flex', alignItems: 'center', justifyContent: 'center', flexDirection, gap },
    `AnimatedLogo--${name}`,
  ),
  logo: componentStyle({ display: 'flex', animation: `${logoMove} 1s ease-in both` }, `AnimatedLogo__Logo--${name}`),
  text: componentStyle({ animation: `${textMove} 0.5s ease-in 1s both` }, `AnimatedLogo__Text--${name}`),
});

export const horizontal = direction('horizontal', 'row', space(), rollIn, fadeFromRight);
export const vertical = direction('vertical', 'column', space(0.5), fallIn, fadeUp);
