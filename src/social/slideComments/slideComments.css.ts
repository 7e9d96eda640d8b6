/*
 * Styles the list of commented slides, the screen of one slide, and the comments in its panel.
 * Narrow screens come first, and `wide` adds what changes from the medium width on. Variants such
 * as `ownComment` or `ownBubble` hold only the differences, so they are used together with their
 * base style and must stay declared after it to win.
 */
import { globalStyle } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { fingerRoom } from '@/design/theme/fingerRoom';
import { globalRules, screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem, textStyle } from '@/design/theme/theme';

const { mixins, screens, space } = appTheme;
/**
 * Shared by the rules below, so that they all switch at the same width.
 */
const wide = `(min-width: ${screens.screenMdMin}px)`;

/**
 * Sets `--inset`, the distance from the sides that the styles of this screen share. A wider screen
 * changes it here alone, and head, indicator, slides and footer follow.
 */
export const lesson = screenStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    minHeight: '100%',
    vars: { '--inset': `${space(3)}px` },
    '@media': { [wide]: { vars: { '--inset': `${space(6)}px` } } },
  },
  'SocialLearningLesson',
);
export const lessonHead = screenStyle(
  {
    margin: '0 var(--inset)',
    padding: `${space(3)}px 0 ${space(2)}px`,
    borderBottom: `1px solid ${colors.grey}`,
    ...mixins.wordBreak,
  },
  'SocialLearningLesson__Head',
);
export const indicator = screenStyle(
  { margin: '0 var(--inset)', padding: `${space(2)}px 0` },
  'SocialLearningLesson__Indicator',
);
/** The words of its rows, which have room around them, begin on the line of everything else. */
export const slides = screenStyle(
  { flexGrow: 1, flexShrink: 0, margin: `0 calc(var(--inset) - ${space(2)}px)`, overflow: 'visible' },
  'SocialLearningLesson__Slides',
);
// Draws lines between rows, none above the first. Negating `wide` gives its exact opposite, so no
// width falls between the two or gets both.
globalStyle(
  `${slides} > li + li`,
  globalRules({ '@media': { [`not all and ${wide}`]: { borderTop: `1px solid ${colors.grey}` } } }),
);

/**
 * Outside `lesson` no style here sets `--inset`, so the padding at the sides falls back to the
 * narrow value.
 */
export const footer = screenStyle(
  { padding: `${space(2)}px var(--inset, ${space(3)}px) calc(var(--sab) + ${space(2)}px)` },
  'OpenInLesson',
);
export const greyFooter = screenStyle({ borderTop: 0, background: colors.lightGrey }, 'OpenInLesson--grey');

/**
 * Has a fixed height rather than a minimum, so that the panels scroll and not the screen.
 */
export const screen = screenStyle(
  { display: 'flex', flexDirection: 'column', height: '100%', background: colors.lightGrey },
  'SocialLearningSlide',
);
/** Beside the way back. */
export const mobileTitle = screenStyle(
  { minHeight: 'var(--toolbar-room)', margin: 0, paddingTop: 'var(--sat)', background: 'none' },
  'SocialLearningSlide__MobileTitle',
);
/**
 * Takes the height that is left. Without `minHeight: 0` a flex item doesn't shrink below its
 * content, and long comments would stretch the screen.
 */
export const panels = screenStyle({ flex: 1, minHeight: 0 }, 'SocialLearningSlide__Panels');

export const panel = screenStyle({ height: '100%', overflowY: 'auto' }, 'CommentPanel');
/**
 * Fills the panel from edge to edge on a narrow screen. On a wide one it is as high as its content
 * and stands apart with a margin, a border and round corners.
 */
export const card = screenStyle(
  {
    boxSizing: 'border-box',
    minHeight: '100%',
    padding: `0 ${space(2)}px`,
    background: colors.white,
    '@media': {
      [wide]: {
        minHeight: 0,
        margin: `0 ${space(2)}px ${space(2)}px`,
        padding: `0 ${space(3)}px`,
        border: `1px solid ${colors.grey}`,
        borderRadius: 8,
      },
    },
  },
  'CommentPanel__Card',
);
/**
 * The column makes `alignSelf` work on the comments, which puts them left or right.
 */
export const comments = screenStyle(
  { display: 'flex', flexDirection: 'column', gap: 4, margin: 0, padding: 0, listStyle: 'none' },
  'CommentPanel__Comments',
);
export const nothing = screenStyle({ paddingTop: space(6), textAlign: 'center' }, 'CommentPanel__Nothing');
export const end = screenStyle({ padding: `${space(3)}px 0`, textAlign: 'center' }, 'CommentPanel__End');

export const time = screenStyle(
  { margin: `${space(2)}px 0 4px`, color: colors.textMuted, ...textStyle(12, 16, 400), textAlign: 'center' },
  'CommentItem__Time',
);
export const comment = screenStyle({ maxWidth: '85%', alignSelf: 'flex-start' }, 'CommentItem');
/**
 * Changes the side only. The limit of 85% comes from `comment`.
 */
export const ownComment = screenStyle({ alignSelf: 'flex-end' }, 'CommentItem--own');
/**
 * Its selector refers to `ownComment`, which therefore has to be declared first.
 */
export const head = screenStyle(
  {
    display: 'flex',
    alignItems: 'center',
    gap: '1em',
    minHeight: rem(32),
    padding: '0 4px',
    color: colors.textMuted,
    ...textStyle(14, 20, 400),
    selectors: { [`${ownComment} &`]: { justifyContent: 'flex-end' } },
  },
  'CommentItem__Head',
);
/**
 * With `minWidth: 0` a long name may shrink and end in dots, while the like beside it keeps its
 * size through `flex: 'none'`.
 */
export const author = screenStyle(
  { minWidth: 0, overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' },
  'CommentItem__Author',
);

/**
 * Digits of equal width keep the row from shifting when a count goes from 1 to 2.
 */
export const like = screenStyle(
  {
    ...fingerRoom,
    display: 'inline-flex',
    alignItems: 'center',
    gap: 4,
    flex: 'none',
    padding: 0,
    border: 0,
    background: 'none',
    color: colors.textMuted,
    font: 'inherit',
    fontVariantNumeric: 'tabular-nums',
    cursor: 'pointer',
    vars: { '--icon-color': colors.greyHover },
  },
  'CommentItem__Like',
);
export const liked = screenStyle(
  { color: colors.text, vars: { '--icon-color': colors.text } },
  'CommentItem__Like--some',
);
/**
 * Declared after `liked`, so its blue wins where a comment has both.
 */
export const ownLike = screenStyle(
  { color: colors.textBlue, vars: { '--icon-color': colors.blue } },
  'CommentItem__Like--own',
);

/** Its corner points to who speaks. */
export const bubble = screenStyle(
  {
    ...mixins.wordBreak,
    width: 'fit-content',
    padding: `12px ${space(2)}px`,
    borderRadius: 16,
    borderEndStartRadius: 4,
    background: colors.lightGrey,
    ...textStyle(16, 24, 400),
    whiteSpace: 'pre-line',
  },
  'CommentItem__Bubble',
);
/**
 * Gives the pointed corner back its 16 and sharpens the opposite one to 4. The automatic margin
 * pushes a bubble that is narrower than its head to the far side.
 */
export const ownBubble = screenStyle(
  {
    marginInlineStart: 'auto',
    borderEndStartRadius: 16,
    borderEndEndRadius: 4,
    background: `linear-gradient(#0d75b5, ${colors.blueCardGradientEnd})`,
    color: colors.fixedWhite,
  },
  'CommentItem__Bubble--own',
);
/**
 * Overrides the text size of `bubble`, from 16 to 32, so it must come later.
 */
export const largeEmoji = screenStyle(textStyle(32, 40, 400), 'CommentItem__Bubble--emoji');
