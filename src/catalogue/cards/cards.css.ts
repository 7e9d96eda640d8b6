import { colors, withAlpha } from '@/design/theme/colors';
import { fingerRoom } from '@/design/theme/fingerRoom';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';
import { underLightWords } from '@/design/theme/veil';

const { space } = appTheme;
const wideWindow = `(min-width: ${rem(appTheme.screens.screenMdMin)})`;

/** The card fills its frame; the frame has the size, and grows with the text. */
const frame = {
  position: 'relative',
  flex: 'none',
  boxSizing: 'border-box',
  maxWidth: '100%',
  borderRadius: 2 * appTheme.sizes.borderRadius,
  cursor: 'pointer',
  whiteSpace: 'normal',
  ...appTheme.mixins.wordBreak,
} as const;

export const tall = screenStyle({ ...frame, width: rem(236), height: rem(300) }, 'TallCardShell');
export const wide = screenStyle({ ...frame, width: rem(320), height: rem(198) }, 'WideCardShell');
export const tallOnPhone = screenStyle({ width: rem(158), height: rem(200) }, 'TallCardShell--onPhone');
export const wideOnPhone = screenStyle({ width: rem(220), height: rem(136) }, 'WideCardShell--onPhone');

export const outlinedOnHover = screenStyle(
  {
    '@media': {
      '(hover: hover)': { selectors: { '&:hover': { outline: `2px solid ${colors.blue}`, outlineOffset: 2 } } },
    },
  },
  'CardShell--outlinedOnHover',
);

export const card = screenStyle({ width: '100%', height: '100%' }, 'CardShell__Card');

export const mediaCard = screenStyle(
  { position: 'relative', justifyContent: 'flex-end', backgroundColor: colors.blue },
  'MediaCardBackground',
);
export const media = screenStyle(
  {
    position: 'absolute',
    inset: 0,
    backgroundColor: 'inherit',
    backgroundSize: 'cover',
    backgroundPosition: 'center',
  },
  'MediaCardBackground__Media',
);
/** The words stand in its lower part. Low cards say how much of it they need. */
export const picture = screenStyle(
  underLightWords({
    maskImage:
      'linear-gradient(to top, black max(56%, var(--words, 0px)), transparent max(70%, var(--words, 0px) + 14%))',
  }),
  'MediaCardBackground__Picture',
);
export const noPicture = screenStyle(
  {
    backgroundImage: `linear-gradient(${withAlpha(colors.fixedBlack, 0.01)} 50%, ${withAlpha(colors.fixedBlack, 0.5)})`,
  },
  'MediaCardBackground__NoPicture',
);
export const words = screenStyle({ position: 'relative' }, 'MediaCardBackground__Words');

/** Lies over the card and not in it, so that a press on the menu doesn't open the card. */
export const menu = screenStyle(
  {
    position: 'absolute',
    zIndex: appTheme.zIndex.INDIVIDUAL_LEARNER_CARD_MENU,
    top: 0,
    insetInlineEnd: 0,
    cursor: 'default',
  },
  'CourseCardOptionsMenu',
);
export const menuTrigger = screenStyle(
  {
    display: 'grid',
    placeItems: 'center',
    width: rem(44),
    height: rem(44),
    padding: 0,
    border: `${rem(space())} solid transparent`,
    borderRadius: rem(2 * space()),
    background: `${withAlpha(colors.fixedBlack, 0.2)} padding-box`,
    cursor: 'pointer',
  },
  'CourseCardOptionsMenu__Trigger',
);
export const option = screenStyle(
  { display: 'flex', justifyContent: 'space-between', gap: space(2), minWidth: 164, padding: space() },
  'OptionsDropdown__Item',
);
export const report = screenStyle({ display: 'grid', gap: space(2), textAlign: 'center' }, 'CourseCard__Report');

export const placeholder = screenStyle({ cursor: 'default' }, 'PlaceholderCard');
export const placeholderMedia = screenStyle({ background: colors.lightGrey }, 'PlaceholderCard__Media');
const bar = { height: 12, borderRadius: 4, background: colors.lightGrey } as const;
export const placeholderPicture = screenStyle(
  { ...bar, height: 'auto', borderRadius: 0, aspectRatio: '2' },
  'PlaceholderCard__Picture',
);
export const placeholderBar = screenStyle(
  {
    ...bar,
    width: '80%',
    marginTop: space(0.5),
    selectors: {
      '&:nth-child(2)': { width: '50%' },
      '&:nth-child(3)': { width: '40%', marginTop: 'auto', marginBottom: 6 },
    },
  },
  'PlaceholderCard__Bar',
);

/** Cells as wide as there is room for, and as high as a card. */
export const grid = screenStyle(
  { display: 'grid', alignItems: 'stretch', gap: `${space(2)}px ${space()}px` },
  'CardGrid',
);
const cells = (width: number, height?: number) => ({
  gridTemplateColumns: `repeat(auto-fill, minmax(min(${rem(width)}, 100%), 1fr))`,
  gridAutoRows: height ? `minmax(${rem(height)}, auto)` : 'auto',
});
/** The words on the cards stand in line with those above the grid. */
const reachingOut = { marginInline: -space() };
/** Two lines of a title, with what stands below them. The padding doesn't grow with the text. */
const wordsOnCards = { vars: { '--words': `calc(${rem(62)} + 25px)` } };
export const gridOf = {
  courses: screenStyle(cells(200, 300), 'CardGrid--courses'),
  coursesOnPhone: screenStyle({ ...cells(150, 200), ...reachingOut }, 'CardGrid--coursesOnPhone'),
  collections: screenStyle(cells(300, 220), 'CardGrid--collections'),
  collectionsOnPhone: screenStyle({ ...cells(190), ...reachingOut, ...wordsOnCards }, 'CardGrid--collectionsOnPhone'),
};
/** The card fills its cell, whatever size it has elsewhere. */
export const inCell = screenStyle(
  {
    selectors: {
      [`${grid} > &`]: { width: 'auto', minWidth: 0, height: 'auto' },
      [`${gridOf.collectionsOnPhone} > &`]: { aspectRatio: '12 / 7' },
    },
  },
  'CardShell--inCell',
);
export const placeholderWords = screenStyle(
  { display: 'flex', flex: 1, flexDirection: 'column', padding: space() },
  'PlaceholderCard__Words',
);

export const row = screenStyle(
  { marginBlock: `${space(2)}px ${space(3)}px`, '@media': { [wideWindow]: { marginTop: space(3) } } },
  'CardRow',
);
export const rowHead = screenStyle(
  {
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: space(2),
    marginBottom: space(),
  },
  'CardRow__Head',
);
/** Where it is large, the link stands below. */
export const rowTitle = screenStyle({ flex: '1 1 auto', minWidth: 0 }, 'CardRow__Title');
/** Its room reaches over the edge of the cards below. */
export const all = screenStyle({ ...fingerRoom, zIndex: 1, flex: 'none' }, 'CardRow__All');
/** Cards reach out to 16 px from the edge, so that their words stand in line with the title. */
export const rowOfCardsOnPhone = screenStyle(
  { vars: { '--scroller-overhang': `${space(3)}px`, '--scroller-start': `${space(2)}px` } },
  'CardRow__Cards--onPhone',
);
