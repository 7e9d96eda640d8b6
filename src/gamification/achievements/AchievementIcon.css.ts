/*
 * Styles a round badge and the layers that hide it until it is earned: a blurred copy of the
 * picture, then a dark veil with the question mark. The layers are placed absolutely inside the
 * badge, and the later one in the markup lies on top.
 */
import { colors, withAlpha } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

export const wrapper = componentStyle({ width: '100%', height: '100%' }, 'AchievementIcon');

const circle = { overflow: 'hidden', borderRadius: '50%' } as const;

/**
 * The height follows from the width through the aspect ratio. `position: relative` makes it the
 * frame for `unearned`.
 */
export const badge = componentStyle(
  {
    ...circle,
    position: 'relative',
    boxSizing: 'border-box',
    aspectRatio: '1',
    border: '2px solid',
    boxShadow: appTheme.shadows.deep,
    backgroundSize: 'cover',
    backgroundPosition: 'center',
  },
  'AchievementIcon__Badge',
);

/**
 * Its hidden overflow trims the blurred copy, which spreads past its edges, to the circle.
 */
export const unearned = componentStyle({ ...circle, position: 'absolute', inset: 2 }, 'AchievementIcon__Unearned');

export const blurred = componentStyle(
  { position: 'absolute', inset: 0, backgroundSize: 'cover', backgroundPosition: 'center', filter: 'blur(5px)' },
  'AchievementIcon__Blurred',
);

export const question = componentStyle(
  {
    position: 'absolute',
    inset: 0,
    display: 'grid',
    placeItems: 'center',
    background: withAlpha(colors.fixedBlack, 0.5),
    color: colors.fixedWhite,
    lineHeight: 1,
  },
  'AchievementIcon__Question',
);
