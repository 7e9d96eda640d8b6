import { componentStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { screenMaxWidth, space } = appTheme;
const toolbarHeight = rem(appTheme.toolbarHeight);

const ABOVE_CONTENT = 12;

export const toolbar = componentStyle(
  {
    containerType: 'inline-size',
    display: 'flex',
    alignItems: 'center',
    flex: 'none',
    gap: space(),
    height: toolbarHeight,
    paddingTop: 'var(--sat)',
    // On a wide pane its ends stand over those of the content.
    paddingInline: `max(${space()}px, (100% - ${screenMaxWidth}px) / 2)`,
    zIndex: ABOVE_CONTENT,
    transition: `background-color ${appTheme.transition.fast}`,
  },
  'SplitViewToolbar',
);

export const inCorner = componentStyle({ paddingInline: space() }, 'SplitViewToolbar--inCorner');

/** Where it lies over the content, only its button takes the presses. */
const floating = { pointerEvents: 'none', insetInline: 0, top: 0 } as const;

export const positions = {
  none: '',
  fixed: componentStyle({ position: 'relative' }, 'SplitViewToolbar--fixed'),
  transparent: componentStyle({ position: 'absolute', ...floating }, 'SplitViewToolbar--transparent'),
  // Its title rises out of its lower edge.
  sticky: componentStyle({ position: 'sticky', overflow: 'hidden', ...floating }, 'SplitViewToolbar--sticky'),
};

/** One on each side, so that the title stands in the middle. */
export const slot = componentStyle({ flex: 'none', width: rem(40) }, 'SplitViewToolbar__Slot');

export const backButton = componentStyle(
  { borderRadius: '50%', pointerEvents: 'auto' },
  'SplitViewToolbar__BackButton',
);

/** Large text leaves room for a word or two in a line. */
export const title = componentStyle(
  {
    flex: 1,
    minWidth: 0,
    transition: `opacity ${appTheme.transition.fast}`,
    '@container': { [`(width < ${rem(280)})`]: { WebkitLineClamp: 2 } },
  },
  'SplitViewToolbar__Title',
);

/** For the toolbar that lies over the content: a screen without a cover begins below it. */
export const belowToolbar = componentStyle(
  { vars: { '--toolbar-room': `calc(${toolbarHeight} + var(--sat))` } },
  'SplitViewToolbarHost__Content--belowToolbar',
);

export const content = componentStyle(
  { position: 'relative', flex: 1, minHeight: 0, overflowY: 'auto' },
  'SplitViewToolbarHost__Content',
);
