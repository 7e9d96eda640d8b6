/*
 * Styles the frame of a card, its picture with the layers on it, and the text below or on the
 * picture. The frame and the content are flex columns, which lets the bottom line of a card sink
 * to its lower edge. Some classes refer to others in their selectors, so those must be defined
 * first and the markup must keep the matching order.
 */
import { colors, withAlpha } from '../theme/colors';
import { controlStyle } from '../theme/layers.css';
import { appTheme, textStyle } from '../theme/theme';

const { fontFamily, lineClamp, sizes, space, transition } = appTheme;

/**
 * The hidden overflow cuts the picture to the rounded corners. Forced colours remove box shadows,
 * so an outline takes over as the border there.
 */
export const card = controlStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    boxSizing: 'border-box',
    overflow: 'hidden',
    borderRadius: 2 * sizes.borderRadius,
    background: colors.white,
    boxShadow: `0 0 0 1px ${colors.grey}`,
    '@media': { '(forced-colors: active)': { outline: '1px solid' } },
    color: colors.text,
    fontFamily,
    textAlign: 'left',
  },
  'CoursewareCardLayout',
);

/**
 * It is the positioned ancestor of the thumbnail and the overlay. The inset shadow, 100vmax wide,
 * covers the whole area with a tenth of black, above the background picture but beneath the
 * children.
 */
export const picture = controlStyle(
  {
    position: 'relative',
    flex: 'none',
    backgroundSize: 'cover',
    backgroundPosition: 'center',
    // At night it shines less.
    selectors: {
      ':root[data-scheme$="-dark"] &': { boxShadow: `inset 0 0 0 100vmax ${withAlpha(colors.fixedBlack, 0.1)}` },
    },
  },
  'CoursewareCardLayout__Picture',
);

export const thumbnail = controlStyle(
  { position: 'absolute', insetInlineEnd: space(), bottom: space() },
  'CoursewareCardLayout__Thumbnail',
);

export const overlay = controlStyle(
  { position: 'absolute', inset: 0, transition: `opacity ${transition.fast}` },
  'CoursewareCardLayout__Overlay',
);

/**
 * Opacity leaves the overlay in place and its controls reachable with the keyboard, which
 * `display: none` would not; `:focus-within` then shows it to whoever tabs into the card.
 */
export const onlyOnHover = controlStyle(
  { opacity: 0, selectors: { [`${card}:hover &`]: { opacity: 1 }, [`${card}:focus-within &`]: { opacity: 1 } } },
  'CoursewareCardLayout__Overlay--onlyOnHover',
);

/**
 * Takes the height that the picture leaves, so that the automatic margins of `progress` and
 * `facts` have room to push them down. `minHeight: 0` lets it shrink below its contents.
 */
export const content = controlStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    flex: 1,
    gap: space(0.5),
    minHeight: 0,
    padding: `${space(1.5)}px ${space(2)}px`,
    ...textStyle(14, 20, 400),
  },
  'WebUiCardContent',
);

/** On a phone the cards are small. */
export const compact = controlStyle(
  { gap: 2, padding: space(), ...textStyle(12, 16, 400) },
  'WebUiCardContent--compact',
);

/**
 * Used on a paragraph, whose default margin would add to the gap of the column.
 */
export const description = controlStyle(
  { margin: 0, color: colors.textMuted, ...lineClamp(2) },
  'WebUiCardContent__Description',
);
export const subtext = controlStyle({ color: colors.textMuted, ...lineClamp(1) }, 'WebUiCardContent__Subtext');

/** At the bottom of a card with what follows it, however short the title is: in line across a row of cards. */
export const progress = controlStyle(
  {
    flex: 'none',
    height: 4,
    marginTop: 'auto',
    overflow: 'hidden',
    borderRadius: 2,
    background: withAlpha(colors.blue, 0.2),
    '@media': { '(forced-colors: active)': { background: 'GrayText' } },
  },
  'CoursewareCardLayout__Progress',
);

/** What stands at the bottom of a card. */
export const facts = controlStyle(
  {
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'space-between',
    flex: 'none',
    gap: space(),
    minHeight: space(3),
    marginTop: 'auto',
    color: colors.textMuted,
    selectors: { [`${progress} + &`]: { marginTop: 0 } },
  },
  'WebUiCardContent__Facts',
);

/** Words that lie on a picture. It may be pale where they begin. */
export const onPicture = controlStyle(
  {
    flex: 'none',
    color: colors.fixedWhite,
    textShadow: ['2px', '6px', '16px'].map((blur) => `0 0 ${blur} ${withAlpha(colors.fixedBlack, 0.5)}`).join(),
  },
  'WebUiCardContent--onPicture',
);
/**
 * Undoes the muted colour of `facts`, so that the white of `onPicture` comes through. It has to be
 * defined after `facts` to win.
 */
export const factsOnPicture = controlStyle({ color: 'inherit' }, 'WebUiCardContent__Facts--onPicture');

/** The ground tells the meaning; words in the same colour would be hard to read on it. */
const chip = (background: string, name: string) =>
  controlStyle(
    {
      padding: `2px ${space()}px`,
      borderRadius: sizes.borderRadius,
      background,
      color: colors.text,
      textShadow: 'none',
      whiteSpace: 'nowrap',
    },
    `CoursewareCardLayout__Chip--${name}`,
  );

/**
 * The keys are the statuses that the layouts pass in as `dueDate.status` and `status.variant`.
 */
export const chips = {
  default: chip(colors.lightGrey, 'default'),
  negative: chip(withAlpha(colors.orange, 0.25), 'negative'),
  positive: chip(colors.lightGreen, 'positive'),
};

/**
 * The width is set inline. Green depends on the rounded `aria-valuenow` of the parent, so 99.6
 * percent already counts as 100. In forced colours `!important` is needed, as the selector for 100
 * is more specific.
 */
export const progressBar = controlStyle(
  {
    height: '100%',
    borderRadius: 2,
    background: colors.blue,
    selectors: { '[aria-valuenow="100"] > &': { background: colors.green } },
    '@media': { '(forced-colors: active)': { background: 'Highlight !important' } },
  },
  'CoursewareCardLayout__ProgressBar',
);

export const rating = controlStyle(
  { display: 'flex', alignItems: 'center', gap: space(0.5) },
  'CoursewareCardLayout__Rating',
);
