/*
 * Holds the styles of the quiz's intro, course panel, summary, drawings and streak toast. Sizes
 * come from the theme: rem gives a finished length, while space gives a bare number that needs px
 * inside a string and gets it by itself elsewhere. Much of the movement is switched from a parent:
 * shining starts the flash and the dots, and data-lost on flames makes the flames sink. Classes
 * and keyframes that others name in their selectors or animations have to be declared before them.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors, withAlpha } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem, textStyle } from '@/design/theme/theme';

const { getNavbarHeight, screens, sizes, space, zIndex } = appTheme;
const wideWindow = `(min-width: ${rem(screens.screenMdMin)})`;
const radius = 2 * sizes.borderRadius;

/**
 * Basis 0 and minHeight 0 keep the content from setting the height: the column takes the room that
 * is left and scrolls inside it.
 */
export const intro = screenStyle(
  {
    flex: '1 1 0',
    minHeight: 0,
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    width: '100%',
    overflowY: 'auto',
  },
  'BrainBoostIntro',
);
/**
 * The same padding on both sides keeps the content in the true middle and leaves a free strip at
 * each end. The relative position makes this box the frame for children that are placed
 * absolutely.
 */
export const head = screenStyle(
  {
    position: 'relative',
    flex: 'none',
    boxSizing: 'border-box',
    display: 'grid',
    placeContent: 'center',
    width: '100%',
    minHeight: rem(48),
    padding: `0 ${rem(56)}`,
  },
  'BrainBoostIntro__Head',
);
/**
 * Half of the parent's height down, then half of its own height up: the button is centred whatever
 * its size. insetInlineEnd moves it to the left edge in right-to-left text.
 */
export const infoButton = screenStyle(
  { position: 'absolute', insetInlineEnd: space(1.5), top: '50%', translate: '0 -50%' },
  'BrainBoostInfoPanel__Button',
);

/**
 * A steady light with one short dip. Over the 1.5 s of flash it is full until 0.9 s, at 0.2 by
 * 1.05 s and full again at 1.2 s.
 */
const blink = keyframes({ '0%, 60%, 100%': { opacity: 1 }, '70%': { opacity: 0.2 }, '80%': { opacity: 1 } });
/**
 * Both ends are transparent, so the jump back to the start of each loop can't be seen.
 */
const rise = keyframes({
  '0%': { opacity: 0, translate: '0 12px' },
  '40%': { opacity: 1 },
  '100%': { opacity: 0, translate: '0 -12px' },
});
/**
 * Without a last keyframe it ends on the element's own styles, so nothing has to hold the final
 * frame. The bulb, 150 high, comes down 9 px too far, goes back to 3 px above its place, and
 * settles.
 */
const drop = keyframes({
  from: { opacity: 0, translate: '0 -150%' },
  '60%': { translate: '0 6%' },
  '80%': { translate: '0 -2%' },
});
const pulse = keyframes({ to: { scale: 1.2 } });

/**
 * Has no rules of its own: it is a switch on the bulb's svg that the selectors of flash and dot
 * look for.
 */
export const shining = screenStyle({}, 'Bulb--shining');
export const flash = screenStyle(
  { selectors: { [`${shining} &`]: { animation: `${blink} 1.5s infinite` } } },
  'Bulb__Flash',
);
/**
 * The two dots take turns, as the delay is half of the 3 s. It goes to the last child of its
 * parent, so a shape drawn after the second circle in the bulb would take the delay from it.
 */
export const dot = screenStyle(
  {
    selectors: {
      [`${shining} &`]: { animation: `${rise} 3s infinite` },
      [`${shining} &:last-child`]: { animationDelay: '1.5s' },
    },
  },
  'Bulb__Dot',
);
export const bulb = screenStyle(
  { flex: 'none', width: 143, height: 150, margin: `${space()}px 0 ${space(2)}px`, animation: `${drop} 1s` },
  'BrainBoostIntro__Bulb',
);

export const tiles = screenStyle(
  { flex: 'none', display: 'flex', flexWrap: 'wrap', justifyContent: 'center', gap: space(2) },
  'BrainBoostIntro__Tiles',
);
export const tile = screenStyle(
  {
    ...textStyle(14, 20, 400),
    boxSizing: 'border-box',
    display: 'grid',
    placeContent: 'center',
    minWidth: rem(110),
    minHeight: rem(90),
    padding: `0 ${space()}px`,
    borderRadius: radius,
    background: withAlpha(colors.fixedWhite, 0.15),
  },
  'BrainBoostIntro__Tile',
);
export const tileFigure = screenStyle(
  { ...textStyle(34, 40, 600), fontVariantNumeric: 'tabular-nums' },
  'BrainBoostIntro__TileFigure',
);

/**
 * Has the same minimum height as a tile, so a message takes at least the room of a row of tiles.
 */
export const later = screenStyle(
  {
    flex: 'none',
    boxSizing: 'border-box',
    minHeight: rem(90),
    margin: 0,
    padding: `${space(1.5)}px ${space(4)}px 0`,
    textWrap: 'balance',
  },
  'BrainBoostSessionInfo',
);
export const days = screenStyle(
  { ...textStyle(28, 36, 600), display: 'block', marginTop: space(0.5) },
  'BrainBoostSessionInfo__Days',
);

export const benefits = screenStyle(
  { boxSizing: 'border-box', width: '100%', padding: `${space(3)}px ${space(3)}px`, textAlign: 'left' },
  'BrainBoostIntro__Benefits',
);
export const benefitsTitle = screenStyle({ ...textStyle(16, 24, 500), margin: 0 }, 'BrainBoostIntro__BenefitsTitle');
export const list = screenStyle(
  { display: 'grid', gap: space(2), margin: `${space(2)}px 0 0`, padding: 0, listStyle: 'none' },
  'BrainBoost__List',
);
/**
 * Unlike break-word, anywhere also lowers the smallest width of the content, so one long word
 * can't push the row wider than its box.
 */
export const benefit = screenStyle(
  { ...textStyle(16, 22, 400), display: 'flex', alignItems: 'center', gap: space(2), overflowWrap: 'anywhere' },
  'BrainBoostIntro__Benefit',
);

/**
 * Depends on --sab being set: without it the whole padding is invalid, and the sides lose their
 * space as well.
 */
export const foot = screenStyle(
  {
    flex: 'none',
    boxSizing: 'border-box',
    display: 'grid',
    justifyItems: 'center',
    width: '100%',
    padding: `${space(3)}px ${space(3)}px calc(${space(3)}px + var(--sab))`,
  },
  'BrainBoost__Foot',
);
export const start = screenStyle(
  { width: '100%', '@media': { [wideWindow]: { width: 'auto', minWidth: rem(160) } } },
  'BrainBoost__Start',
);

/**
 * The empty ::before takes up the spare height and so pushes the content to the bottom. When the
 * content is higher than the panel it shrinks to nothing, and the top can still be scrolled to,
 * which would not work with justifyContent: 'flex-end'.
 */
export const courses = screenStyle(
  {
    flex: '1 1 0',
    minHeight: 0,
    boxSizing: 'border-box',
    display: 'flex',
    flexDirection: 'column',
    width: '100%',
    padding: `0 ${space(3)}px ${space(2)}px`,
    overflowY: 'auto',
    textAlign: 'left',
    '::before': { content: '', flex: 1 },
  },
  'BrainBoostCourseInfoPanel',
);
/**
 * The dot is 8 px high and is centred on the first line: half a line down, less 4 px. 0.75em is
 * half of a line of 1.5; where lh is supported, the real line height counts instead. With 16 px
 * text on 24 px lines both give 8 px.
 */
export const course = screenStyle(
  {
    display: 'flex',
    gap: space(1.5),
    fontWeight: 600,
    '::before': {
      content: '',
      flex: 'none',
      width: 8,
      height: 8,
      marginTop: 'calc(0.75em - 4px)',
      borderRadius: '50%',
      background: colors.blue,
    },
    '@supports': { '(height: 1lh)': { '::before': { marginTop: 'calc(0.5lh - 4px)' } } },
  },
  'BrainBoostCourseInfoPanel__Course',
);

/**
 * The colour is that of the ground in brainBoostLook, written out again: a change has to be made
 * in both places.
 */
export const info = screenStyle({ background: '#11223D', lineHeight: 1.5 }, 'BrainBoostInfoPanel');
export const infoTitle = screenStyle({ marginTop: rem(48) }, 'BrainBoostInfoPanel__Title');

/**
 * The padding at the bottom lifts the centred content by half the height of the navbar. NoSession
 * uses this class too.
 */
export const scoring = screenStyle(
  { justifyContent: 'center', gap: space(2), paddingBottom: getNavbarHeight() },
  'BrainBoostSummary--scoring',
);
/**
 * The keyframes only grow the bulb to 1.2; alternate plays every second run backwards, so it
 * swells and shrinks once a second.
 */
export const pulsing = screenStyle(
  { width: 114, height: 120, animation: `${pulse} 0.5s infinite alternate` },
  'BrainBoostSummary__Bulb',
);

const comeDown = keyframes({ from: { opacity: 0, translate: '0 -50%' } });
/**
 * fireFigure waits 0.7 s for this, while streak comes down in 0.8 s, so the number appears as the
 * movement ends. Its backwards fill keeps it hidden until then.
 */
const appear = keyframes({ from: { opacity: 0 } });

export const streak = screenStyle(
  { animation: `${comeDown} 0.8s`, marginBottom: space(3) },
  'BrainBoostSummary__Streak',
);
export const fire = screenStyle(
  { position: 'relative', width: 220, height: 230, margin: `-${space()}px auto 0` },
  'BrainBoostSummary__Fire',
);
/** On yellow, white can't be read. */
export const fireFigure = screenStyle(
  {
    position: 'absolute',
    inset: '120px 0 auto',
    color: '#00122D',
    fontSize: 50,
    fontWeight: 700,
    lineHeight: 1,
    animation: `${appear} 0.3s 0.7s backwards`,
  },
  'BrainBoostSummary__FireFigure',
);
export const figures = screenStyle(
  { display: 'flex', flexWrap: 'wrap', justifyContent: 'space-evenly', rowGap: space(), marginBottom: space() },
  'BrainBoostSummary__Figures',
);
/**
 * These are shares of the row, not widths: with finish at 35, the two divide the free width 65 to
 * 35.
 */
export const keepOn = screenStyle({ flex: 65 }, 'BrainBoostSummary__KeepOn');
export const finish = screenStyle({ flex: 35 }, 'BrainBoostSummary__Finish');

const toastTop = (gap: number) => `calc(var(--sat) + ${getNavbarHeight() + space(gap)}px)`;

export const toast = screenStyle(
  {
    position: 'fixed',
    top: toastTop(2),
    insetInline: space(2),
    zIndex: zIndex.BRAIN_BOOST_TOAST,
    boxSizing: 'border-box',
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(2),
    maxWidth: rem(400),
    minHeight: 96,
    marginInline: 'auto',
    padding: `${space()}px ${space(3)}px`,
    overflow: 'hidden',
    borderRadius: radius,
    background: colors.fixedBlack,
    color: colors.fixedWhite,
    opacity: 0.9,
    pointerEvents: 'none',
    transition: 'opacity 0.3s',
    '@starting-style': { opacity: 0 },
    selectors: { '&[data-leaving]': { opacity: 0 } },
    '@media': { [wideWindow]: { top: toastTop(6) } },
  },
  'StreakToastCard',
);

const pop = keyframes({ from: { opacity: 0, scale: 0 } });
/**
 * Each flame sets its own --depth, so one set of keyframes lets them sink by different shares of
 * their height.
 */
const sink = keyframes({ to: { opacity: 0, translate: '0 var(--depth)' } });
const lift = keyframes({ from: { opacity: 0, translate: '0 50px' } });

export const flames = screenStyle({ display: 'flex', alignItems: 'flex-end' }, 'StreakFlames');
/**
 * In a running streak only the last flame is tall and fully lit, and it pops up in four steps
 * after 0.5 s; those before it stay at half strength. With data-lost all are lit and sink within
 * 1.9 s, by 30%, 60% and 90%; a fourth would again take 30%. The selectors need the flames as
 * direct children of flames.
 */
export const flame = screenStyle(
  {
    width: 70,
    height: 80,
    opacity: 0.5,
    transformOrigin: 'bottom',
    selectors: {
      '& + &': { marginInlineStart: -space() },
      [`${flames}:not([data-lost]) > &:last-child`]: {
        height: 110,
        opacity: 1,
        animation: `${pop} 0.3s 0.5s steps(4) backwards`,
      },
      [`${flames}[data-lost] > &`]: { vars: { '--depth': '30%' }, opacity: 1, animation: `${sink} 1.9s forwards` },
      [`${flames}[data-lost] > &:nth-child(2)`]: { vars: { '--depth': '60%' } },
      [`${flames}[data-lost] > &:nth-child(3)`]: { vars: { '--depth': '90%' } },
    },
  },
  'Flame',
);
export const toastWords = screenStyle(
  { minWidth: 64, textAlign: 'center', animation: `${lift} 0.5s 0.1s backwards` },
  'StreakToastCard__Words',
);
export const toastFigure = screenStyle(
  { ...textStyle(48, 52, 700), display: 'block', fontVariantNumeric: 'tabular-nums' },
  'StreakToastCard__Figure',
);
