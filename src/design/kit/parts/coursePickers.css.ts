/*
 * Styles the dialogs in which courses are picked, one with a plain list and one split into
 * swipeable sections. Both dialogs are flex columns, with a body style shared through
 * `pickerBody`. The remaining parts are the cards, the header with search and count, and the links
 * that lead into a section and back.
 */
import { view } from '../../paging/paging.css';
import { colors } from '../../theme/colors';
import { appTheme, rem } from '../../theme/theme';
import { part } from './part';

const { shadows, space } = appTheme;

const column = { display: 'flex', flexDirection: 'column' } as const;
const centredRow = { display: 'flex', alignItems: 'center' } as const;
const centredLoading = { display: 'flex', justifyContent: 'center' } as const;
const inLine = { display: 'inline', verticalAlign: 'middle' } as const;
/**
 * The height is a share of the parent's: in one 756px high it comes to 604.8px. The parent needs a
 * set height for this to count.
 */
const pickerBody = { width: '100%', height: '80%', background: colors.lightGrey } as const;

/**
 * Hover repeats the colour so that the link stays the same blue when pointed at.
 */
const blueLink = { color: colors.textBlue, selectors: { '&:hover': { color: colors.textBlue } } };
export const Prerequisites__StyledLink = part('StyledLink', 'Prerequisites__StyledLink', blueLink);
export const Loading__CoursesLoading = part('Loading', 'Loading__CoursesLoading', {
  ...centredLoading,
  paddingBlock: space(4),
});

/**
 * As a grid, the column stretches its child to its own height.
 */
export const ContentCardsList__StyledCol = part('Col', 'ContentCardsList__StyledCol', {
  display: 'grid',
  marginBottom: space(3),
});
/**
 * Padding is counted within the full width; otherwise the list would be wider than its parent by
 * both side paddings.
 */
export const ContentCardsList__Wrapper = part('div', 'ContentCardsList__Wrapper', {
  boxSizing: 'border-box',
  width: '100%',
  padding: `${space(3)}px ${space(6)}px 0`,
  background: colors.lightGrey,
});
export const ContentCardsList__StyledBox = part('Box', 'ContentCardsList__StyledBox', { cursor: 'pointer' });
export const ContentCardsList__StyledCard = part('CoursewareCardLayout', 'ContentCardsList__StyledCard', {
  height: rem(360),
});

export const CoursePickerDialogBody__StyledCoursePickerBody = part(
  'div',
  'CoursePickerDialogBody__StyledCoursePickerBody',
  { ...pickerBody, overflow: 'auto' },
);
/**
 * May grow but not shrink, so when height is short the scrolling body gives way and the header
 * stays whole.
 */
export const CoursePickerDialogHeader__StyledCoursePickerHeader = part(
  'Box',
  'CoursePickerDialogHeader__StyledCoursePickerHeader',
  { zIndex: 1, flex: '1 0 auto', paddingInline: space(6), boxShadow: shadows.shallow },
);
export const CoursePickerDialogHeader__StyledCol = part('Col', 'CoursePickerDialogHeader__StyledCol', {
  ...column,
  alignItems: 'flex-end',
});
export const CoursePickerDialogHeader__StyledRow = part('Row', 'CoursePickerDialogHeader__StyledRow', {
  width: '100%',
});
export const CoursePickerDialogHeader__StyledParagraph = part(
  'Typography',
  'CoursePickerDialogHeader__StyledParagraph',
  { marginTop: 0 },
);
export const CoursePickerDialogHeader__StyledSearchInput = part(
  'SearchInput',
  'CoursePickerDialogHeader__StyledSearchInput',
  { marginTop: space() },
);
export const CoursePickerDialogHeader__StyledLoading = part(
  'Loading',
  'CoursePickerDialogHeader__StyledLoading',
  centredLoading,
);
export const CoursePickerDialogHeader__StyledSelectCount = part('div', 'CoursePickerDialogHeader__StyledSelectCount', {
  ...centredRow,
  marginTop: space(2),
  marginInlineEnd: space(3),
  textTransform: 'uppercase',
});
export const CoursePickerDialogHeader__StyledCircleTickIcon = part(
  'CircleTickIcon',
  'CoursePickerDialogHeader__StyledCircleTickIcon',
  { marginInlineEnd: space(), fill: colors.textMuted },
  // `selectedCount` is 0 or more: any but 0 counts.
  { states: { selectedCount: { fill: colors.blue } }, defaults: { size: 'sm' } },
);
export const CoursePickerDialog__StyledDialog = part('Dialog', 'CoursePickerDialog__StyledDialog', {
  ...column,
  width: 1314,
  height: 756,
});

export const ItemIndex__StyledText = part('Typography', 'ItemIndex__StyledText', {
  display: 'inline',
  marginInlineStart: space(),
});
export const ViewBackButton__StyledBackButton = part('Typography', 'ViewBackButton__StyledBackButton', {
  marginInlineEnd: space(),
  color: colors.textMuted,
  lineHeight: rem(20),
});
/**
 * `currentcolor` takes the text colour around the icon, so it follows the words of the button it
 * stands in.
 */
export const ViewBackButton__StyledBackIcon = part('LeftSmIcon', 'ViewBackButton__StyledBackIcon', {
  ...inLine,
  fill: 'currentcolor',
});
/**
 * Hover, focus and press change `--view-all` on the link, and the text inside reads it. Pointing
 * anywhere on the link, the icon included, therefore darkens the words.
 */
export const ViewAllButton__StyledViewAllButton = part('a', 'ViewAllButton__StyledViewAllButton', {
  display: 'inline-flex',
  verticalAlign: 'middle',
  color: colors.textMuted,
  textDecoration: 'none',
  vars: { '--view-all': colors.textMuted },
  selectors: { '&:hover, &:focus, &:active': { vars: { '--view-all': colors.text } } },
});
/**
 * The fallback gives the muted colour where the text is used outside such a link.
 */
export const ViewAllButton__StyledViewAllText = part('Typography', 'ViewAllButton__StyledViewAllText', {
  marginInlineEnd: space(),
  color: `var(--view-all, ${colors.textMuted})`,
});
export const ViewAllButton__StyledViewAllIcon = part('RightSmIcon', 'ViewAllButton__StyledViewAllIcon', inLine);

/**
 * `marginInline: 0` cancels the negative margins of `Row`, which together with a full width would
 * shift the header out of its parent.
 */
export const ContentSectionHeader__StyledRow = part('Row', 'ContentSectionHeader__StyledRow', {
  boxSizing: 'border-box',
  width: '100%',
  marginInline: 0,
  padding: `${space(3)}px ${space(4.5)}px 0`,
});
/**
 * Overrides the fixed `0 0 auto` of `Col`, so this column takes the width that the others leave.
 */
export const ContentSectionHeader__StyledColDivider = part('Col', 'ContentSectionHeader__StyledColDivider', {
  flex: '1 1 auto',
});
export const Section__SectionWrapper = part('div', 'Section__SectionWrapper', { ...column, flex: 1 });
/**
 * The rule is for the views inside, found by the class that `paging.css` exports. `flex-start`
 * keeps their children at their own heights instead of stretching them to the tallest.
 */
export const Sections__StyledSwipeableViews = part(
  'SwipeableViews',
  'Sections__StyledSwipeableViews',
  {},
  { inside: { [`.${view}`]: { display: 'inline-flex', alignItems: 'flex-start' } } },
);
/**
 * Hiding only the horizontal overflow makes the browser treat the vertical one as `auto`, so the
 * body still scrolls up and down while sections that lie to the side are cut off.
 */
export const SectionedCoursePicker__StyledCoursePickerBody = part(
  'div',
  'SectionedCoursePicker__StyledCoursePickerBody',
  { ...pickerBody, overflowX: 'hidden' },
);
/**
 * Fills its parent's height, unlike the plain picker's dialog with its fixed 756.
 */
export const SectionedCoursePickerDialog__StyledDialog = part('Dialog', 'SectionedCoursePickerDialog__StyledDialog', {
  ...column,
  overflowX: 'hidden',
  width: 1320,
  height: '100%',
});
export const SectionedCoursePickerDialog__StyledDialogWrapper = part(
  'div',
  'SectionedCoursePickerDialog__StyledDialogWrapper',
  { overflow: 'hidden' },
);
