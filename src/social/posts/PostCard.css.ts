/*
 * Holds the styles of a post card: the row with its author, the time, and the bubble with the
 * words. Variants such as `strongFields`, `strongBubble` and `twoLines` come after the style they
 * change, because between equally specific classes the later rule wins. Colours that depend on the
 * surroundings pass through `--fields-color` and `--link-color`.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { mixed } from '@/design/theme/mixed';
import { appTheme, rem, textStyle } from '@/design/theme/theme';

const { lineClamp, mixins, space } = appTheme;

/**
 * With no `to` step, the fade ends at the element's own opacity.
 */
const appear = keyframes({ from: { opacity: 0 } });

export const card = componentStyle(
  { padding: `0 ${space()}px`, animation: `${appear} 0.25s`, color: colors.text },
  'PostCard',
);

/** With large text, what has no room beside the name moves below it. */
export const authorRow = componentStyle(
  { display: 'flex', flexWrap: 'wrap', alignItems: 'center', rowGap: space(), marginTop: space() },
  'PostCard__Author',
);
/**
 * The automatic margin keeps this at the end of the row, also when it has moved below the name.
 */
export const action = componentStyle({ flex: 'none', maxWidth: '100%', marginInlineStart: 'auto' }, 'PostCard__Action');

/**
 * On its own the time has room around it; inside `action` it sits in the author row and drops
 * that. The selector uses the class of `action`, which therefore has to be declared first.
 */
export const timestamp = componentStyle(
  {
    margin: `${space(2)}px 0 0`,
    padding: `${space()}px 0`,
    textAlign: 'center',
    selectors: { [`${action} &`]: { margin: 0, padding: 0 } },
  },
  'PostTimestamp',
);

/**
 * The basis grows with the text size, which is what makes the row wrap.
 */
export const author = componentStyle(
  { display: 'flex', alignItems: 'center', flex: `1 1 ${rem(140)}`, minWidth: 0 },
  'PostAuthorHeader',
);

export const who = componentStyle({ flex: 1, minWidth: 0, padding: `0 ${space(2)}px` }, 'PostAuthorHeader__Who');

/**
 * The name and the details are spans, and an inline element would ignore the overflow rules, hence
 * `block`.
 */
const oneLine = {
  display: 'block',
  overflow: 'hidden',
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
} as const;

export const name = componentStyle({ ...oneLine, ...textStyle(14, 20, 600) }, 'PostAuthorHeader__Name');

/**
 * Run with `alternate`, the bar fades to 0.4 and back without a jump, 2 seconds each way.
 */
const pulse = keyframes({ to: { opacity: 0.4 } });

export const unknownName = componentStyle(
  {
    display: 'block',
    height: rem(16),
    borderRadius: 2,
    background: colors.greyHover,
    animation: `${pulse} 2s infinite alternate`,
  },
  'PostAuthorHeader__UnknownName',
);

/**
 * The least height holds the line open when there are no details, so the name stays at the same
 * level.
 */
export const fields = componentStyle(
  {
    ...oneLine,
    minHeight: rem(14),
    ...textStyle(12, 14, 600),
    color: `var(--fields-color, ${colors.textMuted})`,
    textTransform: 'uppercase',
  },
  'PostAuthorHeader__Fields',
);
/**
 * Sets the colour itself, so it also overrides `--fields-color`.
 */
export const strongFields = componentStyle({ color: colors.text }, 'PostAuthorHeader__Fields--strong');

export const body = componentStyle({ padding: `${space()}px 0` }, 'PostCard__Body');

export const bubble = componentStyle(
  {
    padding: space(2),
    borderRadius: 5,
    // On `grey`, the usual colour of links has too little contrast.
    vars: { '--link-color': mixed('textBlue', 0.9, 'text') },
  },
  'PostCard__Text',
);

/**
 * Links take the white of the text here, as the blue mixed for `bubble` is meant for a grey
 * ground.
 */
export const strongBubble = componentStyle(
  {
    background: colors.navy,
    color: colors.fixedWhite,
    vars: { '--link-color': 'currentColor' },
    // In dark schemes this background stands out less than the usual one, so it gets an outline.
    selectors: { ':root[data-scheme$="-dark"] &': { boxShadow: `inset 0 0 0 1px ${colors.greyHover}` } },
  },
  'PostCard__Text--strong',
);

export const pressable = componentStyle({ cursor: 'pointer' }, 'PostCard__Text--pressable');

/**
 * Keeps the line breaks that the writer typed and folds repeated spaces.
 */
export const text = componentStyle(
  { ...mixins.wordBreak, margin: 0, ...textStyle(16, 24, 300), whiteSpace: 'pre-line' },
  'PostCard__Words',
);

export const twoLines = componentStyle(
  {
    ...lineClamp(2),
    minHeight: rem(40),
    overflow: 'hidden',
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
  },
  'PostCard__Words--twoLines',
);
