/*
 * Styles three kinds of list: boxes to tick, items to drag into order, and a pair of boxes between
 * which items are moved. Some parts work together through inherited CSS variables: a dragged
 * wrapper hands scale and shadows to its content, and a windowed container tells its list whether
 * to show a scroll bar. Such pairs have to be nested, and the variable names must match on both
 * sides. Where the look has a hover rule, the disabled state brings a hover rule of its own to
 * undo it.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors } from '../../theme/colors';
import { appTheme } from '../../theme/theme';
import { part } from './part';

const { shadows, space, transition } = appTheme;

const withoutBullets = { margin: 0, padding: 0, listStyle: 'none' } as const;
/**
 * Keeps repeated clicks and dragging from marking the text.
 */
const notSelectable = { userSelect: 'none' } as const;
const centred = { display: 'flex', alignItems: 'center', justifyContent: 'center' } as const;

// Boxes to tick.
export const styled__CheckboxLabel = part(
  'Typography',
  'styled__CheckboxLabel',
  { width: '100%', paddingTop: 4, paddingInlineEnd: 4 },
  { states: { isDisabled: { color: colors.textMuted } } },
);
/**
 * Has the same 12px sides as styled__StyledCheckbox, so that the boxes line up under one another.
 */
export const styled__StyledSelectAllCheckbox = part('Checkbox', 'styled__StyledSelectAllCheckbox', {
  padding: '4px 12px',
  marginBottom: 4,
});
export const styled__StyledCheckbox = part('Checkbox', 'styled__StyledCheckbox', { padding: '8px 12px' });
/**
 * The disabled state has to repeat the hover selector. A plain rule would lose to the look's hover
 * rule, which is more specific, and the blue would still appear.
 */
export const styled__StyledBox = part(
  'Box',
  'styled__StyledBox',
  { borderRadius: 8, selectors: { '&:hover': { background: colors.lightBlue, cursor: 'pointer' } } },
  { states: { isDisabled: { selectors: { '&:hover': { background: 'transparent', cursor: 'not-allowed' } } } } },
);
export const styled__ItemListBox = part('ScrollShadowBox', 'styled__ItemListBox', {
  overflow: 'auto',
  minHeight: 210,
  border: `1px solid ${colors.grey}`,
  borderRadius: 8,
});

// To be put in order by dragging.
const bounce = 'cubic-bezier(0.18, 0.67, 0.6, 1.22)';
/**
 * Without a closing frame the animation ends at the element's own opacity.
 */
const fadeIn = keyframes({ from: { opacity: 0 } }, 'fadeIn');
/**
 * The end is read from --scale, which DefaultItem__Wrapper sets to 1.05 for a drag overlay. The
 * bounce curve runs slightly past that before it settles.
 */
const pop = keyframes({ from: { transform: 'scale(1)' }, to: { transform: 'scale(var(--scale))' } }, 'pop');
/**
 * The transform property is written as a place, so it fills the four translate and scale
 * variables. Without it the fallbacks leave the item where it is: no offset and a scale of 1. The
 * origin at the top left corner keeps scaling from shifting the offset. The transition is passed
 * as text and is none by default.
 */
export const DefaultItem__Wrapper = part(
  'li',
  'DefaultItem__Wrapper',
  {
    display: 'flex',
    transform: [
      'translate3d(var(--translate-x, 0), var(--translate-y, 0), 0)',
      'scaleX(var(--scale-x, 1)) scaleY(var(--scale-y, 1))',
    ].join(' '),
    transformOrigin: '0 0',
    touchAction: 'manipulation',
    transition: 'var(--transition, none)',
  },
  {
    states: {
      fadeIn: { animation: `${fadeIn} 500ms ease` },
      dragOverlay: {
        zIndex: 999,
        vars: { '--scale': '1.05', '--box-shadow': shadows.shallow, '--box-shadow-picked-up': shadows.deep },
      },
    },
    values: { transition: 'text', transform: 'place' },
  },
);
/**
 * Has to stand inside a wrapper that is a drag overlay too, since --scale and both shadows come
 * from there. When the pop is over, the transform above holds the same scale, so the item doesn't
 * jump back. With dragging and dragOverlay both on, the later state wins and the opacity is 1.
 */
export const DefaultItem__Content = part(
  'div',
  'DefaultItem__Content',
  {
    boxShadow: 'var(--box-shadow)',
    cursor: 'grab',
    transform: 'scale(var(--scale, 1))',
    transition: `box-shadow 200ms ${bounce}`,
    WebkitTapHighlightColor: 'transparent',
  },
  {
    states: {
      dragging: { zIndex: 0, opacity: 0.5 },
      dragOverlay: {
        boxShadow: 'var(--box-shadow-picked-up)',
        opacity: 1,
        cursor: 'inherit',
        animation: `${pop} 200ms ${bounce}`,
      },
    },
  },
);
/**
 * Here hover is a property that the user of the part switches on. It is separate from the
 * pointer's :hover, which changes the border of a placeholder.
 */
export const DefaultContainer__Component = part(
  'div',
  'DefaultContainer__Component',
  { display: 'flex', flexDirection: 'column', overflow: 'hidden' },
  {
    states: {
      placeholder: {
        alignItems: 'center',
        justifyContent: 'center',
        border: `1px dashed ${colors.grey}`,
        background: 'transparent',
        cursor: 'pointer',
        selectors: { '&:hover': { borderColor: colors.greyHover } },
      },
      horizontal: { width: '100%' },
      hover: { opacity: 0.5 },
      shadow: { boxShadow: shadows.shallow },
    },
  },
);
/**
 * The number of columns is no property of the part. It comes from --columns in the style property
 * or on an ancestor: 3 gives three columns, and without it there is one.
 */
export const DefaultContainer__Items = part(
  'ul',
  'DefaultContainer__Items',
  { ...withoutBullets, display: 'grid', gridTemplateColumns: 'repeat(var(--columns, 1), 1fr)', gap: space(2) },
  { states: { scrollable: { overflowY: 'auto' } } },
);
export const DefaultContainer__Header = part('div', 'DefaultContainer__Header', {
  display: 'flex',
  justifyContent: 'space-between',
  borderBottom: `1px solid ${colors.grey}`,
  borderRadius: '5px 5px 0 0',
  background: colors.white,
  cursor: 'grab',
});

// What is chosen, beside what is not.
const vertical = { isVertical: { width: '100%' } };
/**
 * Two of these need at least 84% of a row. The remaining 16% hold the 32px of the arrows once the
 * row is 200px wide. Below that the row wraps.
 */
export const SelectableListBox__Container = part(
  'div',
  'SelectableListBox__Container',
  { ...notSelectable, display: 'flex', flex: '1 0 0', flexDirection: 'column', minWidth: '42%', cursor: 'default' },
  { states: vertical },
);
export const SelectableListBox__Header = part('div', 'SelectableListBox__Header', {
  display: 'flex',
  justifyContent: 'space-between',
  padding: space(),
});
export const SelectableListBox__StyledDotIcon = part('DotIcon', 'SelectableListBox__StyledDotIcon', {
  marginInline: space(),
});
/**
 * The automatic margin takes up the free space and pushes the options to the inline end.
 */
export const SelectableListBox__HeaderOptions = part('div', 'SelectableListBox__HeaderOptions', {
  marginInlineStart: 'auto',
});
export const SelectableListBox__HeaderOption = part(
  'Typography',
  'SelectableListBox__HeaderOption',
  {
    marginInline: space(),
    transition: `color ${transition.fast}`,
    selectors: { '&:hover': { color: colors.text, cursor: 'pointer' } },
  },
  { states: { isDisabled: { selectors: { '&:hover': { color: 'var(--color)', cursor: 'inherit' } } } } },
);
/**
 * The height is fixed, and what goes beyond it is cut off here, so a long list needs a scrolling
 * element inside. When disabled, the hover rule puts back the resting border colour.
 */
export const SelectableListBox__Box = part(
  'ul',
  'SelectableListBox__Box',
  {
    ...withoutBullets,
    display: 'flex',
    flexDirection: 'column',
    overflow: 'hidden',
    height: 200,
    border: `1px solid ${colors.grey}`,
    borderRadius: 4,
    background: colors.white,
    transition: `border-color ${transition.slow}`,
    selectors: { '&:hover': { borderColor: colors.greyHover } },
  },
  { states: { isDisabled: { background: colors.lightGrey, selectors: { '&:hover': { borderColor: colors.grey } } } } },
);
const arrows = { ...centred, ...notSelectable } as const;
/**
 * In a row the 32px are the width of the column of arrows. The top margin moves the arrows down.
 */
export const SelectableListIcons__HorizontalContainer = part('div', 'SelectableListIcons__HorizontalContainer', {
  ...arrows,
  flex: '0 0 32px',
  flexDirection: 'column',
  marginTop: 36,
});
export const SelectableListIcons__StyledLeftArrowIcon = part(
  'LeftArrowIcon',
  'SelectableListIcons__StyledLeftArrowIcon',
  { marginBottom: space() },
);
/**
 * For boxes stacked in a column. The flex basis now measures height, so the width has to be given
 * separately.
 */
export const SelectableListIcons__VerticalContainer = part('div', 'SelectableListIcons__VerticalContainer', {
  ...arrows,
  flex: '0 0 16px',
  width: '100%',
  marginTop: space(2),
});
/**
 * A quarter turn clockwise makes a left arrow point up and a right arrow point down, to suit boxes
 * that stand one above the other.
 */
const turned = { transform: 'rotate(90deg)' };
export const SelectableListIcons__RotatedLeftArrowIcon = part(
  'LeftArrowIcon',
  'SelectableListIcons__RotatedLeftArrowIcon',
  turned,
);
export const SelectableListIcons__RotatedRightArrowIcon = part(
  'RightArrowIcon',
  'SelectableListIcons__RotatedRightArrowIcon',
  turned,
);
/**
 * The variable goes to scrollbar-width in SelectableListItems__List. With none the list still
 * scrolls, but shows no bar.
 */
export const WindowedList__Container = part(
  'div',
  'WindowedList__Container',
  { ...notSelectable, position: 'relative', vars: { '--scroll-bar': 'none' } },
  { states: { showScrollbar: { vars: { '--scroll-bar': 'auto' } } } },
);
/**
 * A span is inline by default, so display: block is what lets the background fill the line. A
 * variant or as from the user replaces the default.
 */
export const SelectableListItemGroup__ItemGroupLabel = part(
  'Typography',
  'SelectableListItemGroup__ItemGroupLabel',
  { display: 'block', padding: space(2), background: colors.grey },
  { defaults: { variant: 'subtitle2', as: 'span' } },
);
export const SelectableListItemGroup__ItemGroupListContainer = part(
  'ul',
  'SelectableListItemGroup__ItemGroupListContainer',
  {
    ...withoutBullets,
    paddingInline: space(2),
    borderBottom: `1px solid ${colors.white}`,
    selectors: { '&:hover': { background: colors.lightBlue } },
  },
);
/**
 * The disabled rule names both the resting and the hovered item, so one set of colours covers the
 * two and the blue doesn't come through.
 */
export const SelectableListItem = part(
  'Typography',
  'SelectableListItem',
  {
    display: 'flex',
    alignItems: 'center',
    background: colors.white,
    color: colors.text,
    selectors: { '&:hover': { background: colors.lightBlue } },
  },
  {
    states: { isDisabled: { selectors: { '&, &:hover': { background: colors.lightGrey, color: colors.textMuted } } } },
  },
);
/**
 * The three rules depend on each other: the ellipsis appears only where the text stays on one line
 * and its overflow is hidden.
 */
export const SelectableListOption__StyledTypography = part('Typography', 'SelectableListOption__StyledTypography', {
  overflow: 'hidden',
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
});
/** Stands in a `WindowedList__Container`, which shows or hides its scroll bar. */
export const SelectableListItems__List = part('div', 'SelectableListItems__List', {
  overflow: 'auto',
  scrollbarWidth: 'var(--scroll-bar, auto)' as 'auto',
});
/**
 * In a row, flex-end lines up the bottoms of the children. In a column it moves narrow children to
 * the inline end, which is why the vertical variants above take the full width.
 */
export const SelectableList__SelectableListContainer = part(
  'div',
  'SelectableList__SelectableListContainer',
  { display: 'flex', flexWrap: 'wrap', alignItems: 'flex-end' },
  { states: { isVertical: { flexDirection: 'column' } } },
);
export const SelectableList__InputGroupWithMargin = part('InputGroup', 'SelectableList__InputGroupWithMargin', {
  width: '100%',
  maxWidth: 550,
  marginInlineEnd: 'auto',
});

/** By these ids tests find the parts of a selectable list. */
export const selectableListTestIds = ['box-unselected', 'box-selected', 'filter-input', 'filter-clear', 'item'].map(
  (name) => `selectable-list-${name}`,
);
