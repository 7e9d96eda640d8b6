/*
 * Styles for the screens of a quiz and for the stage that its player covers them with. The
 * container paints ground, picture and text from variables that QuizContainer sets inline. Inside
 * it a chain of flex boxes hands the height down, so that the summary scrolls while the bar stays
 * put. The last rules work as a pair: they show the stage and hide the page behind it as soon as
 * the stage holds an iframe.
 */
import { globalStyle } from '@vanilla-extract/css';
import { colors, withAlpha } from '@/design/theme/colors';
import { globalRules, screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem, textStyle } from '@/design/theme/theme';

const { getNavbarHeight, screens, sizes, space } = appTheme;
const wideWindow = `(min-width: ${rem(screens.screenMdMin)})`;

/**
 * Isolation gives the container its own stacking context. Without it the picture, at z-index -1,
 * would slip behind the container's ground and not be seen.
 */
export const container = screenStyle(
  {
    position: 'relative',
    isolation: 'isolate',
    display: 'flex',
    flexDirection: 'column',
    height: '100%',
    overflow: 'hidden',
    background: `var(--quiz-ground, ${colors.blue})`,
    color: 'var(--quiz-text)',
    '::before': {
      content: '',
      position: 'absolute',
      inset: 0,
      zIndex: -1,
      background: 'var(--quiz-picture) center / cover no-repeat',
    },
  },
  'QuizContainer',
);
/**
 * Fades the pseudo-element alone, so the ground and the words keep their full strength.
 */
export const quiet = screenStyle({ '::before': { opacity: 0.2 } }, 'QuizContainer--quiet');

/** Begins below the way back. */
export const column = screenStyle(
  {
    boxSizing: 'border-box',
    flex: 1,
    minHeight: 0,
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    width: '100%',
    maxWidth: rem(480),
    marginInline: 'auto',
    paddingTop: `calc(${getNavbarHeight()}px + var(--sat))`,
    textAlign: 'center',
  },
  'QuizColumn',
);

/**
 * Takes the height that the bar leaves and scrolls within it. This relies on the column having a
 * minHeight of 0: otherwise the column would grow with its content, and the container would cut
 * off the bar.
 */
export const summary = screenStyle(
  { flex: '1 1 0', minHeight: 0, display: 'flex', flexDirection: 'column', width: '100%', overflowY: 'auto' },
  'QuizSummaryLayout',
);
export const title = screenStyle({ flex: 'none', margin: `${space(2)}px ${space(3)}px` }, 'QuizSummaryLayout__Title');
/** Large figures stand below each other. */
export const figures = screenStyle(
  {
    flex: 'none',
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    justifyContent: 'space-evenly',
    rowGap: space(),
  },
  'QuizSummaryLayout__Figures',
);
/**
 * Grows into spare room but doesn't shrink, so tall content makes the summary scroll instead of
 * being squeezed.
 */
export const middle = screenStyle(
  { flex: '1 0 auto', display: 'flex', flexDirection: 'column', width: '100%' },
  'QuizSummaryLayout__Middle',
);
/**
 * The negative inset lets the shadow show above the bar, while the zeros cut it off at the sides
 * and below.
 */
export const bar = screenStyle(
  {
    flex: 'none',
    boxSizing: 'border-box',
    display: 'flex',
    gap: space(),
    width: '100%',
    padding: `${space(2)}px ${space(3)}px calc(${space(2)}px + var(--sab))`,
    boxShadow: '0 0 16px #000',
    clipPath: `inset(-${space(3)}px 0 0)`,
    '@media': { [wideWindow]: { boxShadow: 'none' } },
  },
  'QuizSummaryLayout__Bar',
);

export const statBox = screenStyle(
  {
    boxSizing: 'border-box',
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: rem(151),
    minHeight: rem(76),
    margin: `0 ${space(0.5)}px`,
    padding: `${space(0.5)}px ${space()}px`,
    borderRadius: sizes.borderRadius,
    background: withAlpha(colors.fixedBlack, 0.1),
  },
  'QuizStatBox',
);
/**
 * Used together with statBox and changes only its ground. It has to stay below it, since of two
 * equal rules the later one wins.
 */
export const lightStatBox = screenStyle({ background: withAlpha(colors.fixedWhite, 0.15) }, 'QuizStatBox--white');
export const statTitle = screenStyle({ ...textStyle(14, 20, 600), textTransform: 'uppercase' }, 'QuizStatBox__Title');
export const stat = screenStyle({ display: 'flex', alignItems: 'baseline' }, 'QuizStatBox__Stat');
/**
 * Digits of equal width keep a figure from shifting when its value changes.
 */
export const statFigure = screenStyle(
  { ...textStyle(40, 44, 300), fontVariantNumeric: 'tabular-nums' },
  'QuizStatBox__Figure',
);
export const statUnit = screenStyle({ ...textStyle(12, 16, 700), marginInlineStart: space(0.5) }, 'QuizStatBox__Unit');

/**
 * Takes no room until the player's iframe is inside. Visibility is inherited, so without its own
 * 'visible' the stage would vanish along with the main element that the rule below hides.
 */
export const stage = screenStyle(
  {
    position: 'absolute',
    inset: 0,
    // Also over the way back
    zIndex: 13,
    visibility: 'visible',
    selectors: { '&:not(:has(iframe))': { display: 'none' } },
  },
  'QuizStage',
);

// What lies behind the player can't be reached by keys either.
globalStyle(`main:has(${stage} iframe)`, globalRules({ visibility: 'hidden' }));
