/*
 * Styles for the breathing exercise, from the entry button to the finish button. The intro and
 * outro share one column whose parts rise in one after another. The breathing screen runs on CSS
 * time alone: the flower, its discs and the two cues start together and share `BREATH`, which
 * keeps the words in step with the movement.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { space } = appTheme;

export const entry = screenStyle({ border: 0, fontWeight: 300 }, 'MindfulLearningButton');

/** Night, in every colour scheme. */
export const dialog = screenStyle(
  { background: 'radial-gradient(#202d3c, #0f1a26)', color: colors.fixedWhite },
  'MindfulLearningModal__Dialog',
);
/**
 * The modal is focused by code at each new screen, so the outline is taken away.
 */
export const modal = screenStyle({ position: 'relative', minHeight: '100%', outline: 'none' }, 'MindfulLearningModal');
export const close = screenStyle(
  { position: 'absolute', zIndex: 1, top: 20, insetInlineEnd: 15, opacity: 0.85 },
  'MindfulLearningModal__Close',
);

/**
 * With no end frame, each element rises to its own values: the title stops at its opacity of 0.5,
 * not at 1.
 */
const rise = keyframes({ from: { opacity: 0, transform: 'translateY(50px)' } });
const appear = keyframes({ from: { opacity: 0 } });

/**
 * Used by both the intro and the outro. `dvh` follows the visible height as a phone's bars come
 * and go.
 */
export const column = screenStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    boxSizing: 'border-box',
    minHeight: '100dvh',
    padding: space(3),
    textAlign: 'center',
  },
  'MindfulIntro',
);
export const outro = screenStyle({ animation: `${appear} 1s` }, 'MindfulOutro');
export const animation = screenStyle(
  { isolation: 'isolate', width: 250, height: 250, maxWidth: '100%', animation: `${rise} 0.5s` },
  'MindfulIntro__Animation',
);
/**
 * `backwards` applies the first frame during the delay too. Without it the title would show for
 * 0.1s, vanish and then rise.
 */
export const title = screenStyle(
  {
    margin: `${space(4)}px 0 ${space()}px`,
    letterSpacing: 1,
    textTransform: 'uppercase',
    opacity: 0.5,
    animation: `${rise} 0.5s 0.1s backwards`,
  },
  'MindfulIntro__Title',
);
export const description = screenStyle(
  { maxWidth: 500, textWrap: 'balance', animation: `${rise} 0.4s 0.3s backwards` },
  'MindfulIntro__Description',
);
export const choice = screenStyle(
  {
    display: 'grid',
    gridTemplateColumns: 'minmax(0, 1fr)',
    justifyItems: 'center',
    gap: space(3),
    width: 'min(342px, 100%)',
    marginTop: space(3),
    animation: `${rise} 0.5s 0.1s backwards`,
  },
  'MindfulIntro__Choice',
);

export const durations = screenStyle(
  { display: 'flex', flexWrap: 'wrap', justifyContent: 'center', gap: space() },
  'MindfulDurationPicker',
);
/**
 * The chosen duration is marked through `aria-pressed`, so what is seen and what is announced
 * cannot differ.
 */
export const duration = screenStyle(
  {
    minHeight: 44,
    padding: `0 ${space()}px`,
    border: 0,
    background: 'none',
    // The dark schemes' muted words.
    color: '#8c8ca1',
    whiteSpace: 'nowrap',
    cursor: 'pointer',
    selectors: {
      '&[aria-pressed=true]': { color: colors.fixedWhite, boxShadow: `inset 0 -2px ${colors.blue}` },
    },
  },
  'MindfulDurationPicker__Duration',
);

/** Seconds for one breath in, or out. */
const BREATH = 4;
/**
 * Width and height of the flower in pixels; half of it, 62.5, is taken off to centre it.
 */
const SIZE = 125;

/**
 * Grows from 0.15 of the size and half a turn to the flower's own untransformed state.
 */
const open = keyframes({ from: { transform: 'scale(0.15) rotate(180deg)' } });
/**
 * Starts with all discs on one spot and ends at the `translate` of each.
 */
const drift = keyframes({ from: { translate: '0 0' } });

/**
 * Running alternately, it opens for 4 seconds and closes for 4, so a full breath takes 8.
 * `isolation` keeps the discs blending with each other and not with the background.
 */
export const flower = screenStyle(
  {
    position: 'absolute',
    top: `calc(50dvh - ${SIZE / 2}px)`,
    insetInlineStart: `calc(50% - ${SIZE / 2}px)`,
    width: SIZE,
    height: SIZE,
    isolation: 'isolate',
    animation: `${open} ${BREATH}s cubic-bezier(0.5, 0, 0.5, 1) infinite alternate`,
  },
  'MindfulBreathing__Flower',
);
/**
 * Offsets come in opposite pairs, and the two colours alternate by index. The drift lasts as long
 * as the flower's opening, so the discs part as it grows.
 */
export const discs = [
  ['-35px', '-50px'],
  ['35px', '50px'],
  ['-60px', '0'],
  ['60px', '0'],
  ['-35px', '50px'],
  ['35px', '-50px'],
].map(([x, y], index) =>
  screenStyle(
    {
      position: 'absolute',
      inset: 0,
      borderRadius: '50%',
      background: index % 2 ? '#47b4e9' : '#93daf3',
      mixBlendMode: 'screen',
      translate: `${x} ${y}`,
      animation: `${drift} ${BREATH}s ease infinite alternate`,
    },
    `MindfulBreathing__Disc${index + 1}`,
  ),
);

/** The words "breathe in" and "breathe out" show for the first two breaths only. */
const TOLD = 4 * BREATH + 0.16;
/**
 * Turns seconds into a keyframe position: `TOLD` is 16.16, so 4 seconds lie at about 24.75%.
 */
const at = (seconds: number) => `${(100 * seconds) / TOLD}%`;
const hidden = { opacity: 0 };
const shown = { opacity: 1 };

/**
 * Fades in while the flower opens, from 0 to 4 and from 8 to 12 seconds, and is gone 0.01s after
 * its hold. These times are written out for a `BREATH` of 4 and have to change with it.
 */
const tellIn = keyframes({
  '0%': hidden,
  [at(4)]: shown,
  [at(4.15)]: shown,
  [at(4.16)]: hidden,
  [at(8)]: hidden,
  [at(12)]: shown,
  [at(12.15)]: shown,
  [at(12.16)]: hidden,
  '100%': hidden,
});
/**
 * Takes over at the very moment the other cue goes, at 4.16 and 12.16, and fades while the flower
 * closes.
 */
const tellOut = keyframes({
  '0%': hidden,
  [at(4.15)]: hidden,
  [at(4.16)]: shown,
  [at(8)]: hidden,
  [at(12.15)]: hidden,
  [at(12.16)]: shown,
  '100%': hidden,
});

export const foot = screenStyle(
  {
    position: 'absolute',
    top: 'calc(100dvh - 128px)',
    insetInline: 0,
    display: 'grid',
    placeItems: 'center',
  },
  'MindfulBreathing__Foot',
);
/**
 * Both cues lie in one grid cell and take turns. The opacity of 0 applies again after the single
 * run, so the words stay away.
 */
const cue = {
  gridArea: '1 / 1',
  opacity: 0,
  // Also for who asked for less motion: without it there is nothing to follow.
  animationDuration: `${TOLD}s !important`,
} as const;
export const inhale = screenStyle({ ...cue, animationName: tellIn }, 'MindfulBreathing__Inhale');
export const exhale = screenStyle({ ...cue, animationName: tellOut }, 'MindfulBreathing__Exhale');
/**
 * Shares the cell of the cues and lies above them; its solid background covers any word still
 * showing.
 */
export const finish = screenStyle(
  {
    gridArea: '1 / 1',
    zIndex: 1,
    minWidth: rem(160),
    background: '#192533',
    animation: `${appear} 2s`,
    '@media': { '(hover: hover)': { selectors: { '&:hover:not(:disabled)': { background: '#202d3c' } } } },
  },
  'MindfulBreathing__Finish',
);
