/*
 * Styles the lesson summary and times its change from score to result in CSS alone. The score
 * stays for 2 s, fades in 0.15 s and gives up its room at 2.15 s; the result is held without
 * height until then and fades in. These times are written out in both `score` and `result`, so
 * they must be changed together. The colours come from two variables that the dialog sets.
 */
import { keyframes } from '@vanilla-extract/css';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { space } = appTheme;

export const layer = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    overflow: 'hidden',
    isolation: 'isolate',
    color: 'var(--summary-text)',
  },
  'LessonSummaryDialog',
);
/**
 * `minHeight: 0` lets this flex item become smaller than its content; without it the content would
 * be cut off by the layer instead of scrolling.
 */
export const scroller = componentStyle(
  { flex: 1, minHeight: 0, display: 'flex', flexDirection: 'column', overflowY: 'auto' },
  'LessonSummaryDialog__Scroller',
);

const rise = keyframes({ from: { opacity: 0, transform: 'translateY(24px)' } });

/** Below the shelf of the lesson's picture, if there is room; the title stays where it is when the score has gone. */
export const column = componentStyle(
  {
    flex: 'none',
    boxSizing: 'border-box',
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    width: '100%',
    maxWidth: 480,
    minHeight: 'min(54%, 420px)',
    margin: 'auto auto 0',
    padding: space(3),
    textAlign: 'center',
    animation: `${rise} 0.3s`,
    '@media': { '(min-height: 700px)': { marginTop: '46vh' } },
  },
  'LessonSummaryDialog__Column',
);

const grow = keyframes({ from: { transform: 'scale(0.8)' } });
const fadeOut = keyframes({ to: { opacity: 0 } });
/**
 * Runs for 0 s after its delay, so the room goes in one jump; `forwards` then keeps it gone.
 */
const giveWay = keyframes({ to: { height: 0, marginTop: 0, visibility: 'hidden' } });

/** However large the learner's text is, the disc and its number fit on the screen. */
const discSize = `min(${rem(200)}, 80vw)`;
/**
 * Both caps keep nearly the same proportion, 72/200 = 0.36 and 28/80 = 0.35, so the number fits
 * the disc whichever of them applies.
 */
const digitSize = `min(${rem(72)}, 28vw)`;

/** The first two seconds. What follows takes its room once it has faded: neither is seen to move over the other. */
export const score = componentStyle(
  {
    display: 'grid',
    placeItems: 'center',
    height: discSize,
    marginTop: space(3),
    animation: `${fadeOut} 0.15s 2s forwards, ${giveWay} 0s 2.15s forwards`,
  },
  'ScorePanel',
);
export const badge = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    width: discSize,
    height: discSize,
    borderRadius: '50%',
    background: 'var(--summary-text)',
    color: 'var(--summary-color)',
  },
  'ScorePanel__Badge',
);
/**
 * Growing ends at 1.5 s, which leaves the number at rest for half a second before the fade.
 */
export const digits = componentStyle(
  { fontSize: digitSize, lineHeight: 1.22, fontWeight: 600, animation: `${grow} 1.5s ease-out` },
  'ScorePanel__Score',
);
export const sign = componentStyle({ animation: `${grow} 1.5s ease-out` }, 'ScorePanel__Sign');

/**
 * The same values from start to end hold the result shut, and hidden also keeps its buttons out of
 * the tab order. There is no fill mode, so its natural height returns when this ends.
 */
const wait = keyframes({ 'from, to': { height: 0, visibility: 'hidden' } });
const fadeIn = keyframes({ from: { opacity: 0 } });

/** What stays after the score. */
export const result = componentStyle(
  { width: '100%', overflow: 'hidden', animation: `${wait} 2.15s, ${fadeIn} 0.15s 2.15s backwards` },
  'LessonSummaryDialog__Result',
);
export const learned = componentStyle(
  {
    minHeight: 100,
    padding: space(2),
    borderRadius: 2 * appTheme.sizes.borderRadius,
    background: 'rgb(0 0 0 / 0.1)',
    vars: { '--icon-color': 'var(--summary-text)', '--dots-scale': '2.7' },
  },
  'WhatYouLearnedPanel',
);
export const page = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    gap: space(),
    padding: `${space()}px 0`,
    textWrap: 'balance',
  },
  'WhatYouLearnedPanel__Page',
);
export const line = componentStyle(
  { display: 'flex', alignItems: 'flex-start', gap: space(), padding: `${space()}px 0`, textAlign: 'left' },
  'SummaryInteractionItem',
);
export const actions = componentStyle(
  { display: 'flex', flexWrap: 'wrap', justifyContent: 'center', gap: space(), marginTop: space(3), padding: 1 },
  'LessonSummaryActions',
);
export const action = componentStyle(
  {
    flex: '0 1 auto',
    // Two stand beside each other on a phone.
    minWidth: `min(160px, 50% - ${space(0.5)}px)`,
    border: '1px solid currentColor',
    color: 'inherit',
  },
  'LessonSummaryActions__Button',
);

/**
 * Start and end are the element's own size, so the endless loop has no jump.
 */
const pulse = keyframes({ '50%': { transform: 'scale(1.3)' } });

export const saving = componentStyle(
  { position: 'relative', display: 'grid', placeItems: 'center', margin: 'auto', height: rem(220) },
  'SavingPanel',
);
/**
 * The border is drawn inside the 160 box, leaving a hole of 160 - 2 × 40 = 80. At its largest the
 * ring measures 160 × 1.3 = 208, within the panel's height of 220.
 */
export const ring = componentStyle(
  {
    position: 'absolute',
    boxSizing: 'border-box',
    width: rem(160),
    height: rem(160),
    border: `${rem(40)} solid currentColor`,
    borderRadius: '50%',
    opacity: 0.3,
    animation: `${pulse} 1.5s ease-in-out infinite`,
    '@media': { '(prefers-reduced-motion: reduce)': { animation: 'none' } },
  },
  'SavingPanel__Ring',
);
export const failed = componentStyle(
  {
    display: 'grid',
    justifyItems: 'center',
    gap: space(3),
    maxWidth: 400,
    margin: 'auto',
    padding: space(3),
    textAlign: 'center',
  },
  'SavingErrorPanel',
);
