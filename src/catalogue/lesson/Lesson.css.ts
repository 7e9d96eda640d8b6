/*
 * Styles the lesson screen: a scroller with a background that sticks, the content laid over it,
 * and the column, bar and card inside that content. Some values come from the components as custom
 * properties, such as `--place` and `--words-opacity`. The `inert` attribute on the content is the
 * signal for a locked lesson, and both the background and the coloured parts respond to it through
 * selectors.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { fingerRoom } from '@/design/theme/fingerRoom';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

/**
 * Only the start is given, so the animation ends at whatever the element's own style says.
 */
const appear = keyframes({ from: { opacity: 0 } });
const rise = keyframes({ from: { opacity: 0, transform: 'translateY(40%)' } });

/**
 * It is both the scroller in which the background sticks and the positioned ancestor of the
 * absolute content.
 */
export const screen = screenStyle(
  {
    position: 'relative',
    isolation: 'isolate',
    height: '100%',
    overflowY: 'auto',
    display: 'flex',
    flexDirection: 'column',
  },
  'Lesson__Screen',
);

/** Stays while the words above it scroll. */
export const background = screenStyle(
  {
    position: 'sticky',
    inset: '0 auto auto',
    flexShrink: 0,
    height: '100%',
    marginBottom: '-100%',
    // On a phone it slides in with its view.
    '@media': { 'screen and (min-width: 744px)': { animation: `${appear} 0.3s` } },
    vars: { '--words': 'linear-gradient(transparent calc(var(--words-top, 0px) - 96px), black var(--words-top, 0px))' },
    // The words that say why the lesson is locked stand above its own.
    selectors: { '&:has(+ [inert])': { vars: { '--words': 'none' } } },
  },
  'LessonBackground__Background',
);

/**
 * Out of the flow, so it lies over the background instead of below it. The minimum height lets it
 * fill the screen, which gives the auto margin of the column room to push, and longer content
 * still grows and scrolls.
 */
export const content = screenStyle(
  {
    position: 'absolute',
    inset: '0 0 auto',
    boxSizing: 'border-box',
    minHeight: '100%',
    paddingTop: rem(appTheme.toolbarHeight + 16),
    display: 'flex',
    flexDirection: 'column',
  },
  'Lesson__Content',
);

/**
 * The full width has to be spelled out: auto side margins keep a flex item from stretching, and an
 * inline-size container takes no width from its content.
 */
export const info = screenStyle(
  {
    boxSizing: 'border-box',
    width: '100%',
    maxWidth: 480,
    // What comes next lies in the lower half, where the thumb is.
    margin: 'auto auto 0',
    padding: '0 24px 24px',
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    gap: 16,
    textAlign: 'center',
    containerType: 'inline-size',
  },
  'LessonInfo__Column',
);
/**
 * Place 0 starts at once and place 5 after 0.4 seconds. `backwards` holds an item at the first
 * frame until its turn; without it, the item would show, vanish and rise. An empty item is taken
 * out, or the column's gap would count twice around it.
 */
export const item = screenStyle(
  {
    animation: `${rise} 0.3s backwards`,
    animationDelay: 'calc(0.08s * var(--place))',
    maxWidth: '100%',
    selectors: { '&:empty': { display: 'none' } },
  },
  'LessonInfo__Item',
);
export const wide = screenStyle({ width: '100%' }, 'LessonInfo__Wide');
export const chips = screenStyle(
  { display: 'flex', flexWrap: 'wrap', justifyContent: 'center', columnGap: 24, rowGap: 8 },
  'LessonContentChips__Chips',
);
export const chip = screenStyle({ display: 'inline-flex', alignItems: 'center', gap: 8 }, 'LessonContentChips__Chip');
/**
 * The opacity is set on the row of chips and inherited here, so the icons keep their full
 * strength.
 */
export const chipWords = screenStyle({ opacity: 'var(--words-opacity)' }, 'LessonContentChips__Words');
/**
 * Border, text and icon all follow the text colour that the lesson sets on the content.
 */
export const start = screenStyle(
  {
    gap: 8,
    minHeight: 52,
    minWidth: '40%',
    border: '1px solid currentColor',
    color: 'inherit',
    background: 'none',
    vars: { '--icon-color': 'currentColor' },
  },
  'StartLessonButton__Button',
);
/** Keeps the place of the start button while it loads. */
export const coming = screenStyle({ alignItems: 'center', minHeight: 52 }, 'LessonInfo__Coming');
/**
 * Also worn by the empty box that holds the button's place, so the minimum height must be here and
 * not come from the button.
 */
export const next = screenStyle({ minHeight: 44, color: 'inherit', background: 'none' }, 'NextLessonButton__Button');

/** What has colours of its own doesn't shine through the words that say why the lesson is locked. */
const underLock = `${content}[inert] > &`;

/**
 * Hidden by visibility, so that it keeps its height and nothing moves when the lock goes. The
 * selector matches direct children of the content only, so a wrapper around the bar would break
 * it.
 */
export const bar = screenStyle(
  {
    display: 'flex',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignItems: 'center',
    columnGap: 24,
    rowGap: 8,
    padding: '12px 8px',
    background: colors.lightGrey,
    borderBottom: `1px solid ${colors.grey}`,
    selectors: { [underLock]: { visibility: 'hidden' } },
  },
  'LessonStarsCommentsBar__Bar',
);
export const fact = screenStyle(
  { display: 'inline-flex', alignItems: 'center', gap: 8 },
  'LessonStarsCommentsBar__Fact',
);
/** On a phone it takes two lines, so that the comments stand beside it. */
export const stars = screenStyle(
  { maxWidth: rem(196), '@media': { [`(min-width: ${rem(appTheme.screens.screenMdMin)})`]: { maxWidth: 'none' } } },
  'LessonStarsCommentsBar__Stars',
);
/**
 * Grows only where the device can hover, so that a tap doesn't leave it enlarged.
 */
export const comments = screenStyle(
  {
    ...fingerRoom,
    border: 0,
    padding: 0,
    background: 'none',
    cursor: 'pointer',
    transition: 'scale 300ms',
    '@media': { '(hover: hover)': { selectors: { '&:hover': { scale: '1.1' } } } },
  },
  'LessonStarsCommentsBar__Comments',
);
export const unread = screenStyle({ position: 'relative', display: 'grid' }, 'LessonStarsCommentsBar__Unread');
/**
 * The inline end follows the reading direction: right in English, left in Arabic.
 */
export const dot = screenStyle(
  {
    position: 'absolute',
    top: -2,
    insetInlineEnd: -2,
    width: 8,
    height: 8,
    borderRadius: '50%',
    background: colors.red,
  },
  'LessonStarsCommentsBar__Dot',
);
export const scoring = screenStyle(
  {
    background: colors.lightGrey,
    display: 'grid',
    justifyContent: 'center',
    selectors: { [underLock]: { visibility: 'hidden' } },
  },
  'LessonScoringCard__Card',
);
