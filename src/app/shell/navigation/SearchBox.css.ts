/*
 * Styles the search field's box and the panel that hangs below it.
 */
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

/**
 * The panel is placed relative to this box and takes its width. The box may shrink below 320 when
 * the bar is tight.
 */
export const box = componentStyle({ position: 'relative', width: rem(320), minWidth: 0 }, 'SearchBox');

/**
 * It fades in when mounted. Closing removes the element at once, so there is no fade out.
 */
export const panel = componentStyle(
  {
    position: 'absolute',
    top: `calc(100% + ${appTheme.space()}px)`,
    insetInlineEnd: 0,
    boxSizing: 'border-box',
    width: '100%',
    maxHeight: '70vh',
    paddingInline: appTheme.space(),
    overflowY: 'auto',
    border: `1px solid ${colors.grey}`,
    borderRadius: 2 * appTheme.sizes.borderRadius,
    background: colors.white,
    boxShadow: appTheme.shadows.middle,
    transition: 'opacity 0.15s',
    '@starting-style': { opacity: 0 },
  },
  'SearchBox__Panel',
);
