import { keyframes } from '@vanilla-extract/css';
import { componentStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { space } = appTheme;

const rise = keyframes({ from: { transform: 'translateY(200px)', opacity: 0 } });

const rising = (time: string) => ({ animation: `${rise} ${time} both` });

export const preview = componentStyle(
  {
    position: 'relative',
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'safe center',
    boxSizing: 'border-box',
    width: '100%',
    height: '100%',
    overflow: 'hidden auto',
    textAlign: 'center',
  },
  'AchievementPreview__Preview',
);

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

/** Before the paper that falls */
const words = { position: 'relative', maxWidth: `min(480px, 100% - ${space(2)}px)` } as const;

export const title = componentStyle(
  { margin: `0 ${space()}px ${space()}px`, ...rising('0.5s 0.1s'), ...words },
  'AchievementPreview__TitleTypography',
);

export const completion = componentStyle(
  { margin: `0 ${space()}px ${space(7.5)}px`, ...rising('0.4s 0.3s'), ...words },
  'AchievementPreview__BodyTypography',
);

const fall = keyframes({
  from: { transform: 'translateY(-10vh) rotate(0)' },
  to: { transform: 'translateY(110vh) rotate(3turn)' },
});
const vanish = keyframes({ to: { opacity: 0 } });

export const confetti = componentStyle(
  { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none', animation: `${vanish} 0.3s 7s both` },
  'AchievementPreview__Confetti',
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
