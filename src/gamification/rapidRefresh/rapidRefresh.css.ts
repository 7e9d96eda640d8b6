/*
 * Styles the start page of a quiz, its status and progress signs and the list of answers in the
 * results. The colours of a quiz arrive through --quiz-text and --quiz-ground, which are read here
 * but not set, so an element further out has to provide them. Other colours come from the theme,
 * and much of the list simply takes on the text colour around it.
 */
import { colors, withAlpha } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem, textStyle } from '@/design/theme/theme';

const { mixins, sizes, space } = appTheme;
const radius = 2 * sizes.borderRadius;

/** The words stand at the foot of the picture. Where there are many, they scroll. */
export const column = screenStyle(
  { maxWidth: 'none', overflowY: 'auto', '::before': { content: '', flex: 1 } },
  'RapidRefresh__Column',
);
/**
 * The side padding centres a column of twice rem(216). On a narrow screen 50% is less than
 * rem(216), the difference turns negative, and space(3) takes over.
 */
export const intro = screenStyle(
  {
    ...mixins.wordBreak,
    position: 'relative',
    flex: 'none',
    boxSizing: 'border-box',
    width: '100%',
    padding: `${space(8)}px max(${space(3)}px, 50% - ${rem(216)}) calc(${space(5)}px + var(--sab))`,
    // Over a photo, and where there are many of them, they keep their ground: from edge to edge, so that it is no box.
    '::before': {
      content: '',
      position: 'absolute',
      inset: 0,
      zIndex: -1,
      background: `linear-gradient(transparent, var(--quiz-ground) ${space(8)}px)`,
    },
  },
  'RapidRefresh__Intro',
);
/**
 * Browsers that don't know textWrap: 'pretty' ignore it and break the lines as usual.
 */
export const description = screenStyle(
  { margin: `${space()}px 0 0`, fontWeight: 300, textWrap: 'pretty' },
  'RapidRefresh__Description',
);

/**
 * Margin, padding and list style are all set because browsers give lists their own.
 */
export const facts = screenStyle(
  {
    display: 'flex',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: `${space()}px ${space(2)}px`,
    margin: `${space(3)}px 0`,
    padding: 0,
    listStyle: 'none',
  },
  'RapidRefreshSessionInfo',
);
/**
 * With nowrap here and flexWrap on the list, a fact that doesn't fit moves to the next row whole.
 */
export const fact = screenStyle(
  { ...textStyle(14, 24, 400), display: 'flex', alignItems: 'center', gap: 6, whiteSpace: 'nowrap' },
  'RapidRefreshInfoItem',
);
export const factSign = screenStyle(
  {
    display: 'grid',
    placeItems: 'center',
    width: rem(24),
    height: rem(24),
    borderRadius: '50%',
    background: 'rgb(0 18 45 / 0.5)',
  },
  'RapidRefreshInfoItem__Sign',
);

/** In the colour of the words, whatever that is. */
export const button = screenStyle(
  {
    borderColor: 'var(--quiz-text)',
    color: 'var(--quiz-text)',
    selectors: {
      '&[aria-disabled="true"]': {
        background: 'none',
        color: 'var(--quiz-text)',
        opacity: 1,
      },
    },
    '@supports': {
      '(color: color-mix(in srgb, red, red))': {
        selectors: {
          '&[aria-disabled="true"]': { borderColor: 'color-mix(in srgb, var(--quiz-text) 30%, transparent)' },
        },
      },
    },
  },
  'RapidRefresh__Button',
);
/**
 * Grey until the element itself carries data-status=complete; the attribute on a parent has no
 * effect.
 */
export const sign = screenStyle(
  {
    display: 'grid',
    placeItems: 'center',
    width: rem(24),
    height: rem(24),
    borderRadius: '50%',
    background: colors.greyActive,
    selectors: { '&[data-status=complete]': { background: colors.green } },
  },
  'CoursewareStatusChip__Sign',
);

/**
 * The dot has no text, but as a flex item it still takes its width and height. In an ordinary
 * inline box it would vanish.
 */
export const news = screenStyle(
  {
    display: 'inline-flex',
    alignItems: 'center',
    gap: space(),
    '::before': { content: '', width: 8, height: 8, borderRadius: '50%', background: colors.blue },
  },
  'CoursewareStatusChip__News',
);
/**
 * Fills what the row leaves, but keeps at least rem(64), so that long words beside it can't
 * squeeze the bar away.
 */
export const progress = screenStyle(
  { display: 'flex', alignItems: 'center', gap: space(), flex: 1, minWidth: rem(64) },
  'ProgressBar',
);
export const framed = screenStyle(
  { padding: `${space() / 2}px ${space()}px`, border: `1px solid ${colors.grey}`, borderRadius: radius },
  'ProgressBar__Frame',
);
/**
 * The bars inside are placed against this box, hence the relative position, and overflow cuts them
 * off at its round ends.
 */
export const track = screenStyle(
  {
    position: 'relative',
    flex: 1,
    height: 8,
    overflow: 'hidden',
    borderRadius: 4,
    background: colors.lightGrey,
  },
  'ProgressBar__Track',
);
/**
 * Starts at the right in languages written that way. No width is set, so each bar needs one from
 * its element, or it stays empty.
 */
const length = { position: 'absolute', insetBlock: 0, insetInlineStart: 0, borderRadius: 4 } as const;
export const target = screenStyle({ ...length, background: colors.grey }, 'ProgressBar__Target');
/**
 * Lies in the same place as target. Neither has a zIndex, so the one that comes later in the
 * markup covers the other.
 */
export const current = screenStyle(
  { ...length, background: `linear-gradient(to right, ${colors.lightGreen}, ${colors.mediumGreen})` },
  'ProgressBar__Current',
);

/**
 * Takes the height that is left and scrolls within it. The lower corners stay square, so that the
 * list can end flush with what follows.
 */
export const answers = screenStyle(
  {
    flex: '1 1 0',
    // Where there is less room, the whole page scrolls.
    minHeight: 240,
    margin: `${space(2)}px ${space(2)}px 0`,
    padding: `0 ${space(2)}px`,
    overflowY: 'auto',
    listStyle: 'none',
    borderRadius: `${radius}px ${radius}px 0 0`,
    background: withAlpha(colors.fixedBlack, 0.1),
    textAlign: 'left',
  },
  'RapidRefreshAnswerList',
);
/**
 * The line is drawn between entries and not above the first. It names no colour and so takes that
 * of the text, which keeps it visible on light and dark grounds.
 */
export const entry = screenStyle(
  {
    position: 'relative',
    padding: `${space(2)}px 0`,
    selectors: {
      '& + &::before': { content: '', position: 'absolute', inset: '0 0 auto', borderTop: '1px solid', opacity: 0.25 },
    },
  },
  'RapidRefreshAnswerList__Entry',
);
export const question = screenStyle(
  { ...textStyle(14, 20, 600), ...mixins.wordBreak, margin: `0 0 ${space()}px` },
  'RapidRefreshAnswerList__Question',
);
export const answer = screenStyle(
  { ...textStyle(16, 24, 400), ...mixins.wordBreak, display: 'flex', gap: space(), margin: 0, padding: '4px 0' },
  'RapidRefreshAnswerList__Answer',
);
/**
 * Puts white behind the sign. In a box of 20 the gradient runs about 14.1 to the corner, so the
 * white fades out between 7.8 and 8.5, within the circle's radius of 10. The margin of 2 centres
 * the 20 of the sign on a first line of 24.
 */
export const mark = screenStyle(
  {
    flex: 'none',
    display: 'grid',
    width: rem(20),
    height: rem(20),
    marginTop: rem(2),
    borderRadius: '50%',
    background: `radial-gradient(${colors.fixedWhite} 55%, transparent 60%)`,
  },
  'RapidRefreshAnswerList__Mark',
);
export const picture = screenStyle(
  { height: rem(64), maxWidth: '100%', verticalAlign: 'middle', borderRadius: 4 },
  'RapidRefreshAnswerList__Picture',
);
export const own = screenStyle({ fontWeight: 600 }, 'RapidRefreshAnswerList__Own');
