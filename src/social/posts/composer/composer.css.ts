/*
 * Lays out the post composer as a column: a header that keeps its height, and below it pages that
 * take the rest and scroll inside. Further styles dress the writing view, the previews of attached
 * media and a loading circle. Plain objects such as `column`, `row`, `cover` and `picture` are
 * spread into several styles, so a change to one reaches each of them. Two links go through CSS
 * itself: `composer` sets the variable that `line` reads, and `picture` looks for the attribute on
 * `preview`.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors, withAlpha } from '@/design/theme/colors';
import { fingerRoom } from '@/design/theme/fingerRoom';
import { componentStyle, controlStyle } from '@/design/theme/layers.css';
import { appTheme, rem, textStyle } from '@/design/theme/theme';

const { fontFamily, mixins, screenMaxWidth, space, transition, typography } = appTheme;

/**
 * Only `composer` sets the variable, and only in a dark scheme. Elsewhere the fallback `lightGrey`
 * applies.
 */
const line = `1px solid var(--composer-line, ${colors.lightGrey})`;
/**
 * With `border-box`, a style that adds side padding, such as `text`, still fits into 100% of the
 * width. The auto margins centre it once the room is wider than `screenMaxWidth`.
 */
const column = { boxSizing: 'border-box', width: '100%', maxWidth: screenMaxWidth, margin: '0 auto' } as const;

export const composer = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    boxSizing: 'border-box',
    height: '100%',
    background: colors.white,
    color: colors.text,
    // There `lightGrey` is the ground of the page, and hardly shows as a line.
    selectors: { ':root[data-scheme$="-dark"] &': { vars: { '--composer-line': colors.grey } } },
  },
  'PostComposer',
);

/**
 * The limit on the width is left to `headerRow`, so the line below the header runs across the
 * whole composer. `zIndex` works without a `position` here as long as the header is a flex item.
 */
export const header = componentStyle(
  { flex: 'none', zIndex: 2, padding: `0 ${space(3)}px`, borderBottom: line },
  'PostComposer__Header',
);

/**
 * `space-between` relies on both page labels staying in the row: the inert one only turns
 * transparent, so the other doesn't jump to its place. At 40% at most for each, a fifth of the row
 * stays free between them.
 */
export const headerRow = componentStyle(
  {
    ...column,
    position: 'relative',
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: rem(75),
  },
  'PostComposer__HeaderRow',
);

/** The name of the page that isn't open. The one of the open page is hidden. */
export const pageLabel = componentStyle(
  {
    ...fingerRoom,
    maxWidth: '40%',
    padding: 0,
    border: 0,
    background: 'none',
    color: colors.textMuted,
    fontFamily,
    ...typography.subtitle1,
    cursor: 'pointer',
    transition: 'opacity 0.3s, color 0.3s',
    selectors: { '&[inert]': { opacity: 0 } },
    '@media': { '(hover: hover)': { selectors: { '&:hover': { color: colors.text } } } },
  },
  'PostComposer__PageLabel',
);

/**
 * Spans the whole width and centres within it, so labels of unequal length don't push the dots
 * aside. Taps go through to what lies beneath.
 */
export const dots = componentStyle(
  {
    position: 'absolute',
    insetInline: 0,
    display: 'flex',
    justifyContent: 'center',
    gap: space(),
    pointerEvents: 'none',
  },
  'PostComposer__Dots',
);
export const dot = componentStyle(
  { width: 10, height: 10, borderRadius: '50%', background: colors.greyHover, opacity: 0.5 },
  'PostComposer__Dot',
);
/**
 * Has no size or shape of its own, so it needs `dot` on the same element. It is declared after
 * `dot` to win over its background and opacity.
 */
export const currentDot = componentStyle({ background: colors.textMuted, opacity: 1 }, 'PostComposer__Dot--current');

/**
 * Without `minHeight: 0` a flex item doesn't shrink below its content, and a long page would
 * stretch past the composer instead of scrolling inside.
 */
export const pages = componentStyle({ flex: 1, minHeight: 0 }, 'PostComposer__Pages');

export const description = componentStyle(
  { boxSizing: 'border-box', height: '100%', padding: space(3), overflowY: 'auto' },
  'TextDescriptionView',
);
/**
 * `pre-line` keeps the line breaks of the text but folds runs of spaces into one.
 */
export const descriptionText = componentStyle(
  { ...column, ...mixins.wordBreak, whiteSpace: 'pre-line' },
  'TextDescriptionView__Text',
);

export const writeView = componentStyle({ display: 'flex', flexDirection: 'column', height: '100%' }, 'PostWriteView');

/**
 * `fieldSizing` lets the field grow with its text; browsers that don't know it ignore it. The
 * placeholder gets its full opacity because some browsers fade it by default. The cast to `object`
 * keeps the type check away from these properties, so a misspelt name isn't reported.
 */
export const textarea = controlStyle(
  {
    display: 'block',
    boxSizing: 'border-box',
    width: '100%',
    margin: 0,
    padding: 0,
    overflow: 'auto',
    border: 0,
    outline: 'none',
    background: 'none',
    color: colors.text,
    fontFamily,
    ...textStyle(18, 27, 300),
    whiteSpace: 'pre-wrap',
    resize: 'none',
    fieldSizing: 'content',
    '::placeholder': { color: colors.textMuted, opacity: 1 },
    ':disabled': { color: colors.textMuted },
  } as object,
  'AutoTextarea',
);

/**
 * Takes the room that the other parts of the view leave, but never less than `rem(72)`.
 */
export const text = componentStyle(
  { ...column, flex: 1, minHeight: rem(72), padding: `${space(2)}px ${space(2)}px 0`, ...textStyle(16, 24, 400) },
  'PostWriteView__Text',
);

/** It scrolls by itself, so that room is left to write. */
export const outdated = componentStyle(
  {
    ...column,
    flex: '0 1 auto',
    maxHeight: '45%',
    padding: `${space(2)}px ${space(2)}px`,
    overflowY: 'auto',
    borderTop: line,
  },
  'PostWriteView__Outdated',
);

/**
 * `flex: 'none'` keeps these rows at full height when room gets short; `text` and `outdated` give
 * way instead.
 */
const row = { ...column, display: 'flex', alignItems: 'center', flex: 'none', borderTop: line } as const;

export const attached = componentStyle({ ...row, gap: space(2), padding: space(2) }, 'PostWriteView__Attached');
/**
 * `marginBottom` has to follow the spread: it replaces the bottom of `0 auto` and leaves the
 * centring at the sides.
 */
export const error = componentStyle(
  { ...column, flex: 'none', marginBottom: space(), paddingInline: space(2) },
  'PostWriteView__Error',
);
export const footer = componentStyle(
  { ...row, flexWrap: 'wrap', justifyContent: 'flex-end', rowGap: space(), padding: `${space()}px ${space(2)}px` },
  'PostWriteView__Footer',
);
/**
 * The auto margin at the start takes up the free room of the line. What precedes this button stays
 * at the start, while the button and what follows move to the end.
 */
export const cancel = componentStyle({ marginInline: `auto ${space()}px` }, 'PostWriteView__Cancel');

/**
 * The focus lands on an element inside, so the outline is drawn by `:focus-within`. The selector
 * asks only whether `data-disabled` is present: even `data-disabled="false"` would match, so leave
 * it out when enabled.
 */
export const fileButton = componentStyle(
  {
    position: 'relative',
    display: 'grid',
    placeItems: 'center',
    width: rem(44),
    height: rem(44),
    marginInlineStart: -10,
    borderRadius: 8,
    cursor: 'pointer',
    transition: `background-color ${transition.fast}`,
    ':focus-within': { outline: `2px solid ${colors.textBlue}` },
    selectors: { '&[data-disabled]': { cursor: 'not-allowed' } },
  },
  'MediaFileButton',
);

/**
 * No `to` is given, so the fade ends at the element's own opacity: 1 as a rule, 0.67 in a disabled
 * preview.
 */
const appear = keyframes({ from: { opacity: 0 } });
/**
 * Needs a positioned ancestor, which `preview` and `loadingCircle` are for their contents.
 */
const cover = { position: 'absolute', inset: 0 } as const;

/**
 * Clips picture and veil to the rounded corners. When disabled, the ground turns white, so that
 * the translucent picture fades towards white and not navy.
 */
export const preview = componentStyle(
  {
    position: 'relative',
    flex: 'none',
    width: 100,
    height: 100,
    overflow: 'hidden',
    borderRadius: 5,
    background: colors.navy,
    selectors: { '&[data-disabled]': { background: colors.white } },
  },
  'ComposerMediaPreview',
);

/**
 * Uses the class name of `preview`, which must therefore be declared above.
 */
const picture = {
  ...cover,
  animation: `${appear} 0.25s`,
  selectors: { [`${preview}[data-disabled] &`]: { opacity: 0.67 } },
} as const;

export const previewPicture = componentStyle(
  { ...picture, backgroundPosition: 'center', backgroundSize: 'cover' },
  'ComposerMediaPreview__Picture',
);
/**
 * A video isn't stretched by `inset: 0` as a `div` is, hence the explicit width and height.
 * `objectFit` crops it as `backgroundSize` crops a picture.
 */
export const previewVideo = componentStyle(
  { ...picture, width: '100%', height: '100%', objectFit: 'cover' },
  'VideoPosterFrame',
);

export const previewVeil = componentStyle(
  { ...cover, display: 'grid', placeItems: 'center', background: withAlpha(colors.fixedBlack, 0.5) },
  'ComposerMediaPreview__Veil',
);

export const filmSign = componentStyle(
  { position: 'absolute', bottom: space(), insetInlineStart: space() },
  'ComposerMediaPreview__FilmSign',
);

/** The area that can be tapped is larger than the icon. */
export const remove = componentStyle(
  {
    position: 'absolute',
    top: 0,
    insetInlineEnd: 0,
    display: 'flex',
    justifyContent: 'flex-end',
    width: 44,
    height: 44,
    padding: 4,
    border: 0,
    background: 'none',
    cursor: 'pointer',
  },
  'ComposerMediaPreview__Remove',
);
/**
 * Sits in the upper corner of the tappable area of `remove`, 4 pixels from its edges.
 */
export const removeSign = componentStyle(
  {
    display: 'grid',
    placeItems: 'center',
    width: 12,
    height: 12,
    border: `1px solid ${colors.fixedWhite}`,
    borderRadius: '50%',
    background: withAlpha(colors.fixedBlack, 0.3),
  },
  'ComposerMediaPreview__RemoveSign',
);

const turn = keyframes({ to: { transform: 'rotate(360deg)' } });

/**
 * The rings are positioned absolutely and lend it no size, so width and height must come from
 * where it is used.
 */
export const loadingCircle = componentStyle(
  { position: 'relative', display: 'inline-block', opacity: 0.8 },
  'LoadingCircle',
);
/**
 * All sides are transparent: an arc shows only where a side is given a colour elsewhere. With
 * reduced motion a turn takes four times as long, 4.8 instead of 1.2 seconds.
 */
export const loadingRing = componentStyle(
  {
    ...cover,
    boxSizing: 'border-box',
    border: '3px solid transparent',
    borderRadius: '50%',
    animation: `${turn} 1.2s cubic-bezier(0.5, 0, 0.5, 1) infinite`,
    // Turns slowly instead of standing still, so that the learner sees that something is loading.
    '@media': { '(prefers-reduced-motion: reduce)': { animationDuration: '4.8s !important' } },
  },
  'LoadingCircle__Ring',
);
