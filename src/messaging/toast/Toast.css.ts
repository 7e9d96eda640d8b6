import { colors, withAlpha } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

const { shadows, sizes, space, topContainerHeight } = appTheme;

export const toast = componentStyle(
  {
    position: 'fixed',
    zIndex: 1,
    // Just below the menu or the head of a screen.
    top: `calc(var(--sat) + ${topContainerHeight + space()}px)`,
    insetInlineStart: '50%',
    display: 'flex',
    alignItems: 'center',
    gap: space(1.5),
    boxSizing: 'border-box',
    width: 'max-content',
    maxWidth: `min(560px, 100% - ${space(4)}px)`,
    paddingBlock: space(),
    paddingInline: `${space(2)}px ${space(3)}px`,
    borderRadius: 2 * sizes.borderRadius,
    boxShadow: shadows.middle,
    // What it lies over shines through, but not its words.
    background: withAlpha(colors.navy, 0.9),
    backdropFilter: `blur(${space()}px)`,
    transform: 'translateX(-50%)',
    // What it covers can still be pressed.
    pointerEvents: 'none',
    transition: 'opacity 0.2s',
    // On a wide window the title stands in the middle.
    '@media': { 'screen and (min-width: 744px)': { insetInline: `auto ${space(2)}px`, transform: 'none' } },
    '@starting-style': { opacity: 0 },
    selectors: { '&[inert]': { opacity: 0 } },
  },
  'Toast',
);

export const icon = componentStyle(
  { display: 'flex', flex: 'none', padding: space(0.5), borderRadius: '50%' },
  'Toast__IconHolder',
);

export const iconOff = componentStyle({ background: colors.grey }, 'Toast__IconHolder--off');
