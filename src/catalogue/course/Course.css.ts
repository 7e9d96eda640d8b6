/*
 * Styles the screens of a course and of a course group, along with module headers, download signs
 * and the rows of the course dialogs. The same course markup appears alone or in the detail pane.
 * The class inDetail on its outermost element makes the difference, and the styles inside react to
 * it through selectors, so it must be declared before them.
 */
import { keyframes } from '@vanilla-extract/css';
import { acrossDialog } from '@/design/dialogs/Dialog.css';
import { colors, withAlpha } from '@/design/theme/colors';
import { fingerRoom } from '@/design/theme/fingerRoom';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const appear = keyframes({ from: { opacity: 0 } });

export const screen = screenStyle(
  { position: 'relative', minHeight: '100%', background: colors.white, animation: `${appear} 0.3s` },
  'Course__Screen',
);

/** What stands at its end stays there, also below a short list. */
export const group = screenStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    minHeight: '100%',
    background: colors.white,
    animation: `${appear} 0.3s`,
  },
  'CourseGroup__Screen',
);

/** In the detail pane the course has its cover and scrolls by itself. */
export const inDetail = screenStyle({ height: '100%', overflowY: 'auto' }, 'Course__InDetail');
/**
 * Colour and image are set inline from the course's branding; only size and position are fixed
 * here.
 */
export const cover = screenStyle(
  { height: 306, backgroundSize: 'cover', backgroundPosition: 'center', backgroundRepeat: 'no-repeat' },
  'Course__Cover',
);
/**
 * Takes half of the detail pane, but at least 480 px, or the full width if the pane is narrower. A
 * pane of 1200 px gives 600, one of 800 gives 480 because half would be 400, and one of 400 gives
 * 400.
 */
export const column = screenStyle(
  {
    selectors: {
      [`${inDetail} &`]: { width: '50%', minWidth: 'min(480px, 100%)', marginInline: 'auto' },
    },
  },
  'Course__Column',
);

export const details = screenStyle({ background: colors.lightGrey }, 'Course__Details');
/**
 * Outside the detail pane no rule applies, and the card keeps the width of its surroundings.
 */
export const progressCard = screenStyle(
  { selectors: { [`${inDetail} &`]: { width: 370, maxWidth: '100%', marginInline: 'auto' } } },
  'Course__ProgressCard',
);
export const link = screenStyle(
  { ...fingerRoom, padding: 0, border: 0, background: 'none', cursor: 'pointer', textAlign: 'left' },
  'Course__Link',
);
/**
 * The shorthand border has to come before borderTop, or it would wipe out the line above the row.
 */
export const rating = screenStyle(
  {
    display: 'flex',
    justifyContent: 'center',
    alignItems: 'center',
    width: '100%',
    minHeight: 44,
    border: 0,
    borderTop: `1px solid ${colors.grey}`,
    background: 'none',
    cursor: 'pointer',
  },
  'Course__Rating',
);
export const addRating = screenStyle(
  { borderTop: `1px solid ${colors.lightGrey}`, padding: '8px 16px 16px' },
  'Course__AddRating',
);

export const about = screenStyle({ padding: '32px 24px' }, 'Course__About');

export const courseTabs = screenStyle({ paddingInline: 0 }, 'courseTabs');
export const list = screenStyle({ padding: '0 16px' }, 'Course__List');
export const empty = screenStyle(
  { display: 'grid', justifyItems: 'center', gap: 16, padding: '32px 24px', textAlign: 'center' },
  'Course__Empty',
);

/**
 * With border-box the padding is part of the minimum height; otherwise the placeholder would be 48
 * px taller than its pane and scroll.
 */
export const placeholder = screenStyle(
  {
    display: 'grid',
    placeContent: 'center',
    justifyItems: 'center',
    gap: 24,
    boxSizing: 'border-box',
    minHeight: '100%',
    padding: 24,
    background: colors.lightGrey,
    textAlign: 'center',
  },
  'CourseDetailPlaceholder',
);

export const moduleHeader = screenStyle(
  {
    minHeight: rem(56),
    padding: '8px 24px',
    background: withAlpha(colors.grey, 0.25),
    '@media': { [`(min-width: ${rem(appTheme.screens.screenLgMin)})`]: { borderRadius: 4 } },
  },
  'ModuleSection__Header',
);
/**
 * Lets a long title shrink below the width of its longest word, so it doesn't push its neighbours
 * out of the row.
 */
export const moduleTitle = screenStyle({ flexGrow: 1, minWidth: 0 }, 'ModuleSection__Title');

/**
 * One size for the button, the frame and the ring, so they grow together with the text. Where it
 * comes to 20 px, the button below measures 24 + 20 = 44 px each way.
 */
const sign = rem(20);
/** The sign stands below the words of its row, with room for a finger around it. */
export const download = screenStyle(
  {
    position: 'absolute',
    insetInlineStart: 0,
    bottom: 4,
    justifyContent: 'start',
    width: `calc(24px + ${sign})`,
    height: `calc(24px + ${sign})`,
    padding: '0 8px',
    border: 0,
  },
  'LessonDownloadButton__Button',
);
export const downloadIcon = screenStyle(
  { display: 'grid', placeItems: 'center', width: sign, height: sign },
  'LessonDownloadStatusIcon__Frame',
);
/**
 * A stroke that reaches past the edge of the drawing is shown, not cut off.
 */
export const ring = screenStyle({ width: sign, height: sign, overflow: 'visible' }, 'DownloadProgressRing');

/** The first row of its dialog. */
export const remove = screenStyle(
  {
    display: 'flex',
    justifyContent: 'start',
    ...acrossDialog,
    marginBlock: '-40px -24px',
    padding: 24,
    border: 0,
    borderRadius: 0,
  },
  'CourseDialogs__Remove',
);
export const confirm = screenStyle({ color: colors.textBlue }, 'CourseDialogs__Confirm');
