/*
 * Styles the notifications screen, its cards, the empty state, the bell and the dropdown's panel.
 * In a card, the sign and the words let presses through to the surface that covers it, while links
 * in the body take presses themselves.
 */
import { globalStyle } from '@vanilla-extract/css';
import { colors, withAlpha } from '@/design/theme/colors';
import { componentStyle, globalRules } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { fontFamily, screenMaxWidth, space, typography } = appTheme;

/**
 * At least as high as its container, so that the empty state, which has `flex: 1`, can fill what
 * is left.
 */
export const column = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    boxSizing: 'border-box',
    maxWidth: screenMaxWidth,
    minHeight: '100%',
    margin: '0 auto',
    padding: `${space(2)}px 0`,
    overflowX: 'hidden',
  },
  'Notifications__Column',
);

export const empty = componentStyle({ flex: 1 }, 'NotificationsEmptyState');

export const list = componentStyle({ listStyle: 'none', margin: 0, padding: 0 }, 'NotificationFeedList');

/**
 * The position is what `press` and its zero inset are measured against. The line is drawn between
 * neighbours, so the first card has none above it.
 */
export const card = componentStyle(
  {
    position: 'relative',
    display: 'flex',
    gap: space(1.5),
    padding: `${space(2)}px ${space(3)}px`,
    selectors: { '& + &': { borderTop: `1px solid ${colors.lightGrey}` } },
  },
  'NotificationCard',
);

/** Below the words, whose links can be pressed on their own. */
export const press = componentStyle(
  {
    position: 'absolute',
    inset: 0,
    padding: 0,
    border: 0,
    background: 'none',
    cursor: 'pointer',
    ':focus-visible': { outlineOffset: -2 },
    '@media': { '(hover: hover)': { ':hover': { background: withAlpha(colors.blue, 0.06) } } },
  },
  'NotificationCard__Press',
);

/**
 * Unread is read from `data-unread` on the direct parent, which changes the colours and adds the
 * dot. The dot is placed against this element, hence its relative position.
 */
export const sign = componentStyle(
  {
    position: 'relative',
    display: 'grid',
    placeItems: 'center',
    flex: 'none',
    width: rem(32),
    height: rem(32),
    borderRadius: '50%',
    background: colors.lightGrey,
    vars: { '--icon-color': colors.textMuted },
    pointerEvents: 'none',
    selectors: {
      '[data-unread="true"] > &': {
        background: withAlpha(colors.blue, 0.12),
        vars: { '--icon-color': colors.textBlue },
      },
      '[data-unread="true"] > &::after': {
        content: '',
        position: 'absolute',
        top: -1,
        insetInlineEnd: -1,
        width: 10,
        height: 10,
        borderRadius: '50%',
        background: colors.blue,
        boxShadow: `0 0 0 2px ${colors.white}`,
      },
    },
  },
  'NotificationCard__Sign',
);

/**
 * Without the zero minimum, a flex item does not get narrower than its longest unbreakable
 * content, and a long word could push the card wide.
 */
export const words = componentStyle(
  { position: 'relative', flex: 1, minWidth: 0, pointerEvents: 'none' },
  'NotificationCard__Words',
);

/**
 * The box display, the orientation, the clamp and the hidden overflow work together: the text is
 * cut after two lines. The query's em follows the browser's text size: 20em is 320 pixels at 16,
 * but 480 at 24.
 */
export const body = componentStyle(
  {
    display: '-webkit-box',
    overflow: 'hidden',
    WebkitBoxOrient: 'vertical',
    WebkitLineClamp: 2,
    color: colors.text,
    fontFamily,
    ...typography.paragraph,
    overflowWrap: 'anywhere',
    // Large text on a phone would lose what it is about.
    '@media': { '(max-width: 20em)': { WebkitLineClamp: 'none' } },
  },
  'NotificationCard__Body',
);
// Paragraphs run on as one text, which the clamp can then count in lines.
globalStyle(`${body} p`, globalRules({ display: 'inline', margin: 0 }));
globalStyle(`${body} :is(b, strong)`, globalRules({ fontWeight: 600 }));
// A link whose address was removed has no `href`: it looks like the words around it and lets the
// press through.
globalStyle(`${body} a[href]`, globalRules({ color: colors.textBlue, pointerEvents: 'auto' }));

export const time = componentStyle({ marginTop: space(0.5) }, 'NotificationCard__Time');

export const bell = componentStyle({ flex: 'none' }, 'NotificationBell');
/** The bell is round: its number sits a little lower than on a corner. */
globalStyle(`${bell} > :nth-child(2)`, globalRules({ translate: '0 8px', pointerEvents: 'none' }));

export const bellButton = componentStyle({ borderRadius: '50%' }, 'NotificationBell__Button');

/**
 * On a narrow screen the panel gives way and leaves a little room beside it.
 */
export const panel = componentStyle(
  { width: rem(440), maxWidth: `calc(100vw - ${space(2)}px)` },
  'NotificationsDropdown',
);

/** The title above it stays. */
export const scrollingList = componentStyle(
  {
    listStyle: 'none',
    margin: 0,
    padding: `0 0 ${space()}px`,
    maxHeight: `min(${rem(560)}, var(--room, 100vh) - ${rem(90)})`,
    overflowY: 'auto',
  },
  'NotificationsDropdown__List',
);
