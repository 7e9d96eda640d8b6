/*
 * Styles the sheet of a library course: the info view with its header, ratings, author panel and
 * footer, and the view of the reviews. The phone is the base case, and one media query,
 * wideWindow, turns the full-size info into a box over a blurred picture. Some styles name the
 * class of another one in their selectors, such as a review inside the list, so the named one has
 * to be declared first.
 */
import { colors, withAlpha } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { noScrollBar } from '@/design/theme/noScrollBar';
import { appTheme, rem, textStyle } from '@/design/theme/theme';
import { underDarkWords, underLightWords } from '@/design/theme/veil';

/**
 * Gives bare numbers: inside a template string the px has to be written out, while a plain value
 * gets it from vanilla-extract.
 */
const { space, mixins, transition } = appTheme;
const wideWindow = `(min-width: ${rem(appTheme.screens.screenMdMin)})`;

/** A course is shown in its own colours on navy, in every scheme. */
export const sheet = screenStyle(
  { height: '100%', background: colors.navy, color: colors.fixedWhite },
  'ContentLibraryCourse',
);

/**
 * The colour is inherited unless SheetBackButton sets one inline. The hover background is kept to
 * devices that can hover, since on a touch screen it could stay on after a tap.
 */
export const back = screenStyle(
  {
    position: 'absolute',
    zIndex: 1,
    top: `calc(var(--sat) + ${space()}px)`,
    insetInlineStart: space(0.5),
    minHeight: 44,
    color: 'inherit',
    textTransform: 'uppercase',
    '@media': {
      '(hover: hover)': { selectors: { '&:hover:not(:disabled)': { background: withAlpha(colors.fixedWhite, 0.15) } } },
      [wideWindow]: { top: `calc(var(--sat) + ${space(3)}px)`, insetInlineStart: space(2) },
    },
  },
  'SheetBackButton',
);
/**
 * Phones show the icon alone; the button's aria-label names it in both cases.
 */
export const backWord = screenStyle(
  { display: 'none', '@media': { [wideWindow]: { display: 'inline' } } },
  'SheetBackButton__Word',
);

/**
 * Frames the blurred picture, which is placed against this box and reaches past its edges;
 * overflow cuts off what sticks out.
 */
export const infoView = screenStyle(
  { position: 'relative', display: 'grid', placeItems: 'center', height: '100%', overflow: 'hidden' },
  'LibraryCourseInfoView',
);
/**
 * The blue stands in while the image loads, or if there is none.
 */
const picture = { backgroundColor: colors.blue, backgroundSize: 'cover', backgroundPosition: 'center' } as const;
/**
 * A blur fades out at the edges of its element, so the picture is made larger than the view: at
 * 1000 px of width, -5% puts 50 px outside on either side, well beyond the 5 px blur. Phones don't
 * draw it, as the info covers the whole view there.
 */
export const blurredBackground = screenStyle(
  {
    ...picture,
    display: 'none',
    '@media': { [wideWindow]: { display: 'block' } },
    position: 'absolute',
    inset: '-5%',
    filter: 'blur(5px)',
  },
  'CourseBrandingBackground--blurred',
);
/**
 * The info view picks one of these two by the course's text colour and also hands it to
 * LibraryCourseInfo, so both get the same veil.
 */
export const lightWords = screenStyle(underLightWords(), 'CourseBrandingBackground--lightWords');
export const darkWords = screenStyle(underDarkWords(), 'CourseBrandingBackground--darkWords');

/** On a wide window a box in the middle. */
export const info = screenStyle(
  {
    position: 'relative',
    display: 'flex',
    flexDirection: 'column',
    width: '100%',
    height: '100%',
    minHeight: 0,
    overflow: 'hidden',
    background: colors.navy,
    '@media': {
      [wideWindow]: {
        width: '70%',
        height: '70%',
        borderRadius: 2 * appTheme.sizes.borderRadius,
        boxShadow: `0 16px 64px ${withAlpha(colors.fixedBlack, 0.5)}`,
      },
    },
  },
  'LibraryCourseInfo',
);
/**
 * Takes the height that is left and scrolls inside it, so a footer with flex 'none' stays in
 * sight. As an inline-size container it lets its contents answer to its own width instead of the
 * window's.
 */
export const infoScroll = screenStyle(
  { containerType: 'inline-size', flex: 1, minHeight: 0, overflowY: 'auto', ...noScrollBar },
  'LibraryCourseInfo__Scroll',
);

const inset = { paddingInline: space(3), '@media': { [wideWindow]: { paddingInline: space(4) } } } as const;

/** The words stand in the lower part and leave the upper one to the picture. The more there are, the further down they go. */
export const header = screenStyle(
  {
    ...picture,
    ...mixins.wordBreak,
    position: 'relative',
    display: 'grid',
    gridTemplateRows: '194px 1fr',
    alignItems: 'end',
    boxSizing: 'border-box',
    minHeight: 470,
    padding: space(3),
    '@media': {
      [wideWindow]: { gridTemplateRows: '156px 1fr', minHeight: 360, paddingInline: space(4) },
    },
  },
  'LibraryCourseInfo__Header',
);
/**
 * The first row of the header stays empty and keeps its height, 194 px on a phone, so longer words
 * make the header grow downwards instead of climbing into the picture.
 */
export const headerWords = screenStyle({ gridRow: 2 }, 'LibraryCourseInfo__HeaderWords');
const text = { margin: 0 } as const;
export const author = screenStyle(
  { ...text, ...textStyle(14, 20, 600), textTransform: 'uppercase' },
  'LibraryCourseInfo__Author',
);
/**
 * Where rem(30) comes to 30 px, the 11vw limit takes hold only below about 273 px of width. With
 * text at double size, 60 px, it does so below about 545 px: a 360 px phone then gets 39.6 px.
 */
export const title = screenStyle(
  {
    margin: `${space()}px 0`,
    // No word of large text is wider than a phone.
    fontSize: `min(${rem(30)}, 11vw)`,
    lineHeight: 1.27,
    fontWeight: 600,
    '@media': { [wideWindow]: { ...textStyle(24, 32, 600), maxWidth: rem(440) } },
  },
  'LibraryCourseInfo__Title',
);
export const description = screenStyle(
  {
    margin: `0 0 ${space(2)}px`,
    ...textStyle(18, 26, 300),
    '@media': { [wideWindow]: { ...textStyle(20, 28, 300), maxWidth: rem(440) } },
  },
  'LibraryCourseInfo__Description',
);
export const fact = screenStyle(
  { ...text, display: 'flex', alignItems: 'center', gap: space(), minHeight: 28 },
  'LibraryCourseInfo__Fact',
);

export const ratings = screenStyle({ ...inset, paddingTop: space(4) }, 'LibraryCourseInfo__Ratings');

export const average = screenStyle(
  {
    ...text,
    display: 'flex',
    alignItems: 'center',
    gap: space(),
    ...textStyle(18, 24, 400),
    '@media': { [wideWindow]: textStyle(20, 28, 400) },
  },
  'CourseAverageRating',
);

export const reviews = screenStyle({ maxWidth: rem(480), margin: `${space(4)}px auto 0` }, 'CourseReviewsList');
/**
 * The line below belongs to reviews directly inside the list; one drawn elsewhere has none. The
 * rule stands here because a vanilla-extract selector must target the style's own class.
 */
export const review = screenStyle(
  {
    ...mixins.wordBreak,
    paddingBlock: space(2.5),
    selectors: { [`${reviews} > &`]: { borderBottom: `1px solid ${withAlpha(colors.fixedWhite, 0.2)}` } },
  },
  'CourseReviewItem',
);
export const reviewHead = screenStyle(
  { display: 'flex', alignItems: 'center', justifyContent: 'space-between', marginBottom: space() },
  'CourseReviewItem__Head',
);
/**
 * Keeps the line breaks that were typed in, but folds runs of spaces.
 */
export const words = screenStyle({ ...text, fontWeight: 300, whiteSpace: 'pre-line' }, 'LibraryCourse__Words');
export const quiet = screenStyle(
  { ...text, ...textStyle(12, 16, 400), color: withAlpha(colors.fixedWhite, 0.7) },
  'LibraryCourse__Quiet',
);

export const link = screenStyle(
  {
    display: 'flex',
    alignItems: 'center',
    gap: space(0.5),
    minHeight: 44,
    padding: 0,
    border: 0,
    background: 'none',
    color: colors.blue,
    font: 'inherit',
    textAlign: 'left',
    cursor: 'pointer',
    ...mixins.wordBreak,
  },
  'LibraryCourse__Link',
);

/**
 * The dividing line is drawn only if the panel comes right after the ratings. Lying within the
 * padding, it is as wide as the text and not as the box.
 */
export const authorPanel = screenStyle(
  {
    ...inset,
    paddingBlock: space(4),
    selectors: {
      [`${ratings} + &::before`]: {
        content: '',
        display: 'block',
        marginBottom: space(4),
        borderTop: `1px solid ${withAlpha(colors.fixedWhite, 0.2)}`,
      },
    },
  },
  'AuthorProfilePanel',
);
export const authorName = screenStyle({ ...text, ...textStyle(20, 26, 600) }, 'AuthorProfilePanel__Name');
export const caption = screenStyle(
  { margin: `${space(3)}px 0 0`, ...textStyle(14, 20, 600), textTransform: 'uppercase' },
  'AuthorProfilePanel__Caption',
);
/**
 * A 24 px icon centred in a 44 px place has 10 px of room at its side. The negative margin takes
 * that back, so the first icon stands on the line of the text.
 */
export const places = screenStyle(
  { display: 'flex', flexWrap: 'wrap', marginInlineStart: -10 },
  'AuthorProfilePanel__Places',
);
export const place = screenStyle(
  {
    display: 'grid',
    placeItems: 'center',
    width: 44,
    height: 44,
    padding: 0,
    border: 0,
    background: 'none',
    cursor: 'pointer',
  },
  'AuthorProfilePanel__Place',
);

/**
 * White with a grey line, unless the element carries data-navy. The bottom padding adds --sab to
 * the space that the top has.
 */
export const footer = screenStyle(
  {
    ...inset,
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space(2),
    flex: 'none',
    paddingBlock: `${space(2)}px calc(${space(2)}px + var(--sab))`,
    borderTop: `1px solid ${colors.grey}`,
    background: colors.white,
    selectors: { '&[data-navy]': { borderColor: withAlpha(colors.fixedWhite, 0.2), background: colors.navy } },
  },
  'LibraryCourseInfo__Footer',
);
export const logo = screenStyle(
  { width: 97, minWidth: 0, height: 58, objectFit: 'contain' },
  'LibraryCourseInfo__Logo',
);
export const add = screenStyle(
  { transition: `opacity 0.3s, background-color ${transition.fast}`, selectors: { '&[data-added]': { opacity: 0.5 } } },
  'AddCourseButton',
);

/**
 * The large top padding leaves room for a back button placed absolutely in this view. Both count
 * from --sat, so they should be changed together.
 */
export const reviewsView = screenStyle(
  {
    position: 'relative',
    padding: `calc(var(--sat) + ${space(9)}px) ${space(3)}px ${space(3)}px`,
    background: colors.navy,
    color: colors.fixedWhite,
  },
  'CourseReviewsView',
);
