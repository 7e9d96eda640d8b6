/*
 * Styles of the achievement screen: the words in the middle, a growing part above and below them,
 * and layers of falling paper. The badge rises at once, the title after 0.1 s and the completion
 * text after 0.3 s. The paper layers are laid out absolutely, let clicks through and fade out at
 * the end.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors } from '../theme/colors';
import { componentStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { space } = appTheme;

/**
 * Has no end frame, so each element rises to its own resting place and opacity.
 */
const rise = keyframes({ from: { transform: 'translateY(200px)', opacity: 0 } });

/**
 * `both` holds the first frame during the delay; without it a delayed text would show, vanish and
 * then rise.
 */
const rising = (time: string) => ({ animation: `${rise} ${time} both` });

export const preview = componentStyle(
  {
    position: 'relative',
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    boxSizing: 'border-box',
    width: '100%',
    height: '100%',
    overflow: 'hidden auto',
    textAlign: 'center',
  },
  'AchievementPreview__Preview',
);

/** Both are equally high, so that the words and the badge stand in the middle. No paper falls behind words. */
const beside = { position: 'relative', flexGrow: 1, flexShrink: 0, width: '100%' } as const;

export const aboveWords = componentStyle(
  { ...beside, display: 'flex', flexDirection: 'column', alignItems: 'center', justifyContent: 'flex-end' },
  'AchievementPreview__AboveWords',
);
export const belowWords = componentStyle({ ...beside, flexBasis: space(7.5) }, 'AchievementPreview__BelowWords');

export const badge = componentStyle(
  {
    flex: 'none',
    boxSizing: 'border-box',
    width: 160,
    height: 160,
    marginBottom: space(4),
    border: '8px solid',
    borderRadius: '50%',
    objectFit: 'cover',
    position: 'relative',
    ...rising('0.5s'),
  },
  'AchievementPreview__IconBox',
);

const words = { flex: 'none', maxWidth: `min(480px, 100% - ${space(2)}px)` } as const;

export const title = componentStyle(
  { margin: `0 ${space()}px ${space()}px`, ...rising('0.5s 0.1s'), ...words },
  'AchievementPreview__TitleTypography',
);

export const completion = componentStyle(
  { margin: `0 ${space()}px`, ...rising('0.4s 0.3s'), ...words },
  'AchievementPreview__BodyTypography',
);

const fall = keyframes({
  from: { transform: 'translateY(-10vh) rotate(0)' },
  to: { transform: 'translateY(110vh) rotate(3turn)' },
});
const vanish = keyframes({ to: { opacity: 0 } });

/**
 * The 7 s match two falls of 3.5 s in `piece`. Change them together, or paper fades in mid-air.
 */
export const confetti = componentStyle(
  {
    position: 'absolute',
    inset: 0,
    overflow: 'hidden',
    pointerEvents: 'none',
    animation: `${vanish} 0.3s 7s both`,
    maskImage: `linear-gradient(transparent, #000 ${space(4)}px)`,
  },
  'AchievementPreview__Confetti',
);
/**
 * Replaces the mask of `confetti`, so it stands after it. Paper fades at the lower edge and in a
 * circle around a point 36px from the top and right: gone within 28px, full from 44px. `intersect`
 * makes both masks count.
 */
export const clearOfCross = componentStyle(
  {
    maskImage: `linear-gradient(#000 calc(100% - ${space(6)}px), transparent), radial-gradient(circle at calc(100% - 36px) 36px, transparent 28px, #000 44px)`,
    maskComposite: 'intersect',
  },
  'AchievementPreview__Confetti--above',
);

export const piece = componentStyle(
  {
    position: 'absolute',
    top: 0,
    width: 8,
    height: 14,
    borderRadius: 2,
    animation: `${fall} 3.5s linear 2 both`,
  },
  'AchievementPreview__Piece',
);
export const star = componentStyle(
  {
    width: 18,
    height: 18,
    borderRadius: 0,
    background: colors.gold,
    clipPath: 'polygon(50% 0, 65% 33%, 100% 38%, 74% 62%, 81% 98%, 50% 80%, 19% 98%, 26% 62%, 0 38%, 35% 33%)',
  },
  'AchievementPreview__Star',
);
