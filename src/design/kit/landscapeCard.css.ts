/*
 * Styles a course card that lies on its side: thumbnail at the start, words beside it, count and
 * actions at the foot. `contents` is the flex row that holds them, and `words` is a column within
 * it. Variants such as `stacked` or `thumbnailOfDraft` hold only what differs and are added to the
 * base class.
 */
import { colors } from '../theme/colors';
import { componentStyle } from '../theme/layers.css';
import { appTheme, rem } from '../theme/theme';
import { cardBehind } from './summaryCard.css';

const { lineClamp, shadows, sizes, space } = appTheme;
const round = sizes.borderRadius;

/** Raised, so that the cards of a pile stay behind it and nothing else does. */
export const wrapper = componentStyle(
  {
    position: 'relative',
    zIndex: 1,
    width: '100%',
    marginBottom: space(3),
    borderRadius: round,
    background: colors.white,
    userSelect: 'none',
  },
  'LandscapeCoursewareCard__ClassWrapper',
);

export const contents = componentStyle(
  {
    position: 'relative',
    display: 'flex',
    padding: space(2),
    background: colors.white,
    cursor: 'pointer',
    transition: 'box-shadow 300ms ease-in-out',
    selectors: { '&:hover': { boxShadow: shadows.middle } },
  },
  'LandscapeCoursewareCard__CoursewareCardContents',
);

/**
 * The background comes after the spread, so it wins over one that `cardBehind` may bring.
 */
const filled = { ...cardBehind, background: colors.white };
/**
 * Two pseudo-elements draw the pile. `::after` is painted later than `::before`, so the card
 * shifted by 4px covers the one shifted by `space()`.
 */
export const stacked = componentStyle(
  {
    selectors: {
      '&::before': { ...filled, transform: `translate(${space()}px, ${space()}px)` },
      '&::after': { ...filled, transform: 'translate(4px, 4px)' },
    },
  },
  'LandscapeCoursewareCard__CoursewareCardContents--stacked',
);

export const picture = componentStyle({ position: 'relative' }, 'LandscapeCoursewareCard__ThumbWrapper');

/**
 * Placed against `picture`, whose `position: relative` makes it the frame. The logical inset moves
 * the label to the left corner in right-to-left text.
 */
export const status = componentStyle(
  { position: 'absolute', bottom: space(), insetInlineEnd: space() },
  'LandscapeCoursewareCard__StyledCoursewareStatusLabel',
);

/**
 * The full width is only a starting point: the thumbnail does not shrink, so this column gives
 * way. `overflow: hidden` lets it become narrower than its longest word.
 */
export const words = componentStyle(
  {
    boxSizing: 'border-box',
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'flex-start',
    overflow: 'hidden',
    width: '100%',
    paddingInlineStart: space(2),
  },
  'LandscapeCoursewareCard__TextContentContainer',
);

export const featured = componentStyle({ paddingBottom: 4 }, 'LandscapeCoursewareCard__FeaturedText');

/**
 * The full width is needed because `words` aligns its children to the start, where they would
 * otherwise be only as wide as their text.
 */
const twoLines = { ...lineClamp(2), margin: 0, width: '100%' } as const;
export const title = componentStyle(twoLines, 'LandscapeCoursewareCard__StyledCardTitle');
export const description = componentStyle(twoLines, 'LandscapeCoursewareCard__StyledDescription');

/**
 * The automatic margin takes up the free height of the column and so keeps the foot at the bottom,
 * however short the title and description are.
 */
export const foot = componentStyle(
  {
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    marginTop: 'auto',
  },
  'LandscapeCoursewareCard__ItemCountAndSelect',
);
/**
 * With `space-between`, a single child would sit at the start; this moves it to the end.
 */
export const footWithoutCount = componentStyle(
  { justifyContent: 'flex-end' },
  'LandscapeCoursewareCard__ItemCountAndSelect--withoutCount',
);

export const thumbnail = componentStyle(
  {
    flexShrink: 0,
    borderRadius: round,
    backgroundColor: colors.lightGrey,
    backgroundPosition: 'center',
    backgroundSize: 'cover',
  },
  'Thumbnail',
);
/**
 * Stands after `thumbnail` to win over its grey, which would otherwise show through the clear
 * areas of a picture.
 */
export const thumbnailWithPicture = componentStyle({ backgroundColor: 'transparent' }, 'Thumbnail--withPicture');
export const thumbnailOfDraft = componentStyle({ opacity: 0.6 }, 'Thumbnail--disabled');

export const actions = componentStyle(
  { display: 'flex', alignItems: 'center', justifyContent: 'space-between', margin: 0, lineHeight: 1 },
  'CoursewareCardActions__Container',
);
export const action = componentStyle(
  {
    marginInlineStart: space(),
    minWidth: rem(24),
    color: colors.textMuted,
    selectors: { '&:hover': { color: colors.text } },
  },
  'CoursewareCardActions__Action',
);
