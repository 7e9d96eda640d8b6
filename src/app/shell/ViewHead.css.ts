import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const bar = {
  display: 'flex',
  alignItems: 'center',
  flex: 'none',
  minHeight: appTheme.topContainerHeight,
  paddingTop: 'var(--sat)',
  // On a wide window the way back stands above the content, not in the corner.
  paddingInline: `max(${appTheme.space()}px, (100% - ${appTheme.homeScreenMaxWidth}px) / 2)`,
} as const;

export const fixed = componentStyle(
  {
    ...bar,
    background: colors.white,
    color: colors.text,
    borderBottom: `1px solid ${colors.grey}`,
    // What follows is white, too, until it has scrolled.
    selectors: { '&[data-plain]': { borderBottomColor: colors.white } },
  },
  'ViewHead',
);

/** Lies over the screen's own cover. */
export const subtle = componentStyle(
  { ...bar, position: 'absolute', inset: '0 0 auto', zIndex: 1 },
  'ViewHead__Subtle',
);

export const title = componentStyle({ flex: 1, minWidth: 0, containerType: 'inline-size' }, 'ViewHead__Title');

export const titleButton = componentStyle(
  {
    display: 'block',
    maxWidth: '100%',
    padding: 0,
    border: 0,
    background: 'none',
    font: 'inherit',
    textAlign: 'inherit',
    cursor: 'pointer',
  },
  'ViewHead__TitleButton',
);
/** Large text leaves room for a word or two in a line. */
export const cutTitle = componentStyle(
  { '@container': { [`(width < ${rem(180)})`]: { WebkitLineClamp: 2 } } },
  'ViewHead__CutTitle',
);

export const body = componentStyle({ position: 'relative', flex: 1, minHeight: 0, overflowY: 'auto' }, 'ViewBody');
