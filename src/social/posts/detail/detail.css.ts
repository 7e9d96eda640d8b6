/*
 * Styles for the lists of posts, the screen of a single post with its reply field, and the dialog
 * of tasks. The reply layout hangs on one attribute: `data-expanded` on the bottom panel makes the
 * panel grow, shrinks the part above it and lifts the height limit of the text. For that, the
 * panel has to be the very next sibling of the element with `besidePanel`.
 */
import { colors } from '@/design/theme/colors';
import { componentStyle, screenStyle } from '@/design/theme/layers.css';
import { tints } from '@/design/theme/mixed';
import { appTheme, rem, textStyle } from '@/design/theme/theme';

const { getNavbarHeight, screenMaxWidth, space, toolbarHeight, transition } = appTheme;

/**
 * Spread into several styles to centre them at the same width. With `border-box` their side
 * padding counts within the 100 %; without it they would be wider than the screen. `as const`
 * keeps the literal types that style properties expect.
 */
const column = { boxSizing: 'border-box', width: '100%', maxWidth: screenMaxWidth, marginInline: 'auto' } as const;

export const list = componentStyle({ ...column, padding: `0 ${space(2)}px ${space(3)}px` }, 'PostList');
export const failure = componentStyle({ marginTop: space(2) }, 'PostList__Failure');
export const loading = componentStyle(
  { display: 'grid', justifyItems: 'center', gap: space(0.5), margin: space(2), textAlign: 'center' },
  'PostList__Loading',
);
export const placeholder = componentStyle(
  { ...column, padding: `${space(4)}px 60px`, textAlign: 'center' },
  'PostList__Placeholder',
);
export const placeholderText = componentStyle({ margin: 0, textWrap: 'balance' }, 'PostList__PlaceholderText');
export const tone = tints('background', [12, 14, 16, 40, 42, 50, 62]);
export const emptyShelf = componentStyle(
  { display: 'block', width: 200, maxWidth: '100%', margin: `0 auto ${space(3)}px` },
  'EmptyShelf',
);

/** A `screenStyle`, since the dialog that it restyles is itself made of a restyled one. */
export const tasksDialog = screenStyle(
  {
    width: 'fit-content',
    vars: { '--dialog-side': `${space(3)}px` },
    paddingTop: space(3),
    ...textStyle(18, 26, 400),
    textAlign: 'left',
  },
  'PostCompletionDialog',
);
export const tasksTitle = componentStyle(
  { margin: `${space()}px 0`, ...textStyle(18, 26, 500) },
  'PostCompletionDialog__Title',
);
export const tasks = componentStyle({ margin: 0, padding: 0, listStyle: 'none' }, 'PostCompletionDialog__Tasks');
export const task = componentStyle(
  { display: 'flex', alignItems: 'center', margin: `${space()}px 0` },
  'PostCompletionDialog__Task',
);
/**
 * The 16 px include the border, which leaves 14 px inside for the tick. `flex: 'none'` keeps the
 * circle round when a long text stands beside it.
 */
export const taskSign = componentStyle(
  {
    display: 'grid',
    placeItems: 'center',
    flex: 'none',
    boxSizing: 'border-box',
    width: 16,
    height: 16,
    marginInline: space(2),
    border: `1px solid ${colors.greyHover}`,
    borderRadius: '50%',
    background: colors.white,
  },
  'PostCompletionDialog__Sign',
);
/**
 * Changes only the colours; size and shape come from `taskSign`, so an element needs both classes.
 * It stays below `taskSign`, because the later of two equally strong rules wins.
 */
export const doneSign = componentStyle(
  { borderColor: colors.green, background: colors.green },
  'PostCompletionDialog__Sign--done',
);

/**
 * A minimum and not a fixed height: a title that wraps makes the bar taller and doesn't run out of
 * it.
 */
export const titleBar = componentStyle(
  {
    boxSizing: 'border-box',
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: rem(toolbarHeight),
    marginBottom: space(2),
    padding: `0 ${space(2)}px`,
    background: colors.white,
  },
  'TitleBar',
);

/**
 * The line is the `::after` element. As a flex item it takes whatever width the label leaves, 12
 * px away from it, so it needs no markup.
 */
export const labelledDivider = componentStyle(
  {
    display: 'flex',
    alignItems: 'center',
    gap: 12,
    margin: `${space(2)}px ${space()}px`,
    '::after': { content: '', flex: 1, height: 1, background: colors.grey },
  },
  'LabelledDivider',
);

/**
 * Folded, the panel is as high as its content and neither grows nor shrinks. `data-expanded`
 * changes only `flex-grow`, from 0 to 1, which is why the transition names that property alone. It
 * has to be declared before `replyText`, whose selector contains this class name.
 */
export const bottomPanel = componentStyle(
  {
    position: 'relative',
    zIndex: 2,
    flex: '0 0 auto',
    display: 'flex',
    flexDirection: 'column',
    border: `1px solid ${colors.lightGrey}`,
    borderBottom: 0,
    borderRadius: '9px 9px 0 0',
    paddingBottom: 'var(--sab)',
    background: colors.white,
    transition: `flex-grow ${transition.slow}`,
    selectors: { '&[data-expanded]': { flexGrow: 1 }, ':root[data-scheme$="-dark"] &': { borderColor: colors.grey } },
  },
  'StickyBottomContainer',
);

/** When the reply field is unfolded, the part above it shrinks to 60 % of the height; on phones, to the toolbar. */
export const besidePanel = componentStyle(
  {
    selectors: { '&:has(+ [data-expanded])': { flexGrow: 0, minHeight: '60%' } },
    '@media': {
      '(max-width: 743px)': {
        selectors: { '&:has(+ [data-expanded])': { minHeight: `calc(${getNavbarHeight()}px + var(--sat))` } },
      },
    },
  },
  'PostScreen__Content--besidePanel',
);

/** Leaves room for the toolbar with the back button. */
export const postGround = componentStyle(
  { boxSizing: 'border-box', paddingTop: 'var(--toolbar-room, 0px)', background: colors.lightGrey },
  'PostScreen__Ground',
);
/**
 * The padding comes after the spread and lies within the maximum width, so the posts are narrower
 * than `screenMaxWidth` by the padding on both sides.
 */
export const postColumn = componentStyle({ ...column, padding: `0 ${space(2)}px ${space(2)}px` }, 'PostScreen__Column');
export const comment = componentStyle({ padding: `${space()}px 0` }, 'CommentList__Comment');

/** What it brings comes in its place, and moves it down. */
export const gap = componentStyle(
  { margin: `${space()}px 0`, '@supports': { '(overflow-anchor: none)': { overflowAnchor: 'none' } } },
  'CommentList__Gap',
);

/**
 * Positioned so that `foldButton` is placed against this box. `flex: 1` and the column direction
 * pass the height of an unfolded panel on to the text.
 */
export const reply = componentStyle(
  { ...column, position: 'relative', flex: 1, display: 'flex', flexDirection: 'column' },
  'ExpandableTextArea',
);
/**
 * The 48 px at the end of the line keep words from running under `foldButton`. Folded, the text
 * stops growing at `rem(136)`. In an unfolded panel the limit goes, and a basis of 0 makes its
 * height come from the free space and not from its content, which leaves room for the actions
 * below.
 */
export const replyText = componentStyle(
  {
    flex: '1 0 auto',
    maxHeight: rem(136),
    paddingBlock: `${space(2)}px ${space()}px`,
    paddingInline: `${space(2)}px 48px`,
    ...textStyle(16, 24, 400),
    selectors: { [`${bottomPanel}[data-expanded] &`]: { maxHeight: 'none', flexShrink: 1, flexBasis: 0 } },
  },
  'ExpandableTextArea__Text',
);
export const replyError = componentStyle({ margin: `0 ${space(2)}px` }, 'ReplyComposer__Error');
export const replyActions = componentStyle(
  { display: 'flex', justifyContent: 'flex-end', padding: `${space()}px ${space(2)}px` },
  'ExpandableTextArea__Actions',
);
/**
 * `insetInlineEnd` follows the writing direction, as does the wide end padding of `replyText`.
 * Both have to stay on the same side.
 */
export const foldButton = componentStyle(
  { position: 'absolute', top: 6, insetInlineEnd: 6 },
  'ExpandableTextArea__FoldButton',
);
