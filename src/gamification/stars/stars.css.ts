/*
 * Holds the styles of the star beside the balance and of the dialog for the daily reward. The
 * movement takes its number of steps, their length and its direction from variables that the
 * component sets inline.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { space } = appTheme;

/** A star that is spent. One that is earned comes the same way back. */
const leave = keyframes({ to: { transform: 'translateY(8px) scale(0.4) rotate(-144deg)' } });

export const token = componentStyle({ display: 'grid' }, 'StarBalanceView__Star');
/**
 * Each step is one run of the keyframes. Reversed, a run goes from small and turned to full size,
 * for stars that were earned. The fill mode keeps the last frame, so after spending the star stays
 * small until the class is removed.
 */
export const moving = componentStyle(
  { animation: `${leave} var(--step) linear var(--steps) var(--direction) forwards` },
  'StarBalanceView__Star--moving',
);

const appear = keyframes({ from: { opacity: 0, transform: 'scale(0.6)' } });

export const reward = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    background: colors.starsDialogBlue,
    color: colors.fixedWhite,
    textAlign: 'center',
  },
  'DailyRewardDialog',
);
export const rewardColumn = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    gap: space(2),
    boxSizing: 'border-box',
    width: '100%',
    maxWidth: rem(480),
    margin: 'auto',
    padding: space(3),
  },
  'DailyRewardDialog__Column',
);
export const picture = componentStyle(
  { width: '100%', maxWidth: rem(320), height: 'auto', marginBottom: space(2) },
  'DailyRewardDialog__Picture',
);
/**
 * The fill-box makes the origin the foot of the star itself instead of a point of the whole
 * picture, so it grows upwards from there. Filling backwards hides it during the delay of 0.2 s;
 * without that it would show, vanish and then appear.
 */
export const star = componentStyle(
  { transformBox: 'fill-box', transformOrigin: 'bottom', animation: `${appear} 0.6s 0.2s ease-out backwards` },
  'DailyRewardDialog__Star',
);
