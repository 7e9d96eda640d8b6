import { controlStyle } from '../theme/layers.css';
import { appTheme, rem } from '../theme/theme';

const { fontFamily, sizes: measures, space, typography } = appTheme;

export const container = controlStyle(
  {
    zIndex: 1070,
    width: 'max-content',
    transition: 'opacity 0.2s',
    '@starting-style': { opacity: 0 },
    selectors: {
      '&[inert]': { opacity: 0 },
      // The gap belongs to the tooltip: the pointer can cross it.
      '&[data-placement^="top"]': { paddingBottom: 'var(--gap)' },
      // biome-ignore lint/plugin: the placement is a real side
      '&[data-placement^="right"]': { paddingLeft: 'var(--gap)' },
      '&[data-placement^="bottom"]': { paddingTop: 'var(--gap)' },
      // biome-ignore lint/plugin: the placement is a real side
      '&[data-placement^="left"]': { paddingRight: 'var(--gap)' },
    },
  },
  'styled__PlacementContainer',
);

export const bubble = controlStyle(
  { borderRadius: measures.borderRadius, fontFamily, ...typography.subtext, userSelect: 'none' },
  'styled__TooltipContent',
);

export const plainText = controlStyle({ maxWidth: rem(203) }, 'styled__TooltipContent--text');

/** Half of it lies under the bubble. */
export const arrow = controlStyle(
  { position: 'absolute', clipPath: 'polygon(50% 0, 100% 50%, 50% 100%, 0 50%)' },
  'styled__Arrow',
);

const size = (padding: string, name: string) => controlStyle({ padding }, `styled__TooltipContent--${name}`);

export const sizes = {
  xs: size(`${space(0.5)}px ${space()}px`, 'xs'),
  sm: size(`${space(1.5)}px ${space()}px`, 'sm'),
  md: size(`${space()}px`, 'md'),
};
