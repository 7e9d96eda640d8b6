/*
 * Styles the pieces of a course card. Each exported constant is a part: its rules become classes
 * while the style sheet is built, and a component is left for the page. What differs at run time
 * arrives as a property, which either switches on a state class, as loaded does for the image, or
 * fills a CSS variable, as zIndex does for the menu.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors } from '../../theme/colors';
import { appTheme } from '../../theme/theme';
import { part } from './part';

const { fontFamily, space } = appTheme;

const centredRow = { display: 'flex', alignItems: 'center' } as const;
/**
 * Needs a positioned ancestor to measure from. The inline end is the right edge in left-to-right
 * text and the left edge in right-to-left text.
 */
const atCorner = (distance: number) => ({ position: 'absolute', top: distance, insetInlineEnd: distance }) as const;

/**
 * A colour that isn't passed leaves its variable unset, so the background falls back to
 * transparent and the text colour to the inherited one.
 */
export const Downloading__DownloadingContainer = part(
  'span',
  'Downloading__DownloadingContainer',
  {
    display: 'inline-flex',
    alignItems: 'center',
    justifyContent: 'center',
    width: 30,
    height: 30,
    borderRadius: '50%',
    background: 'var(--backgroundColor, transparent)',
    color: 'var(--color, inherit)',
    fontSize: 24,
  },
  { values: { backgroundColor: 'colour', color: 'colour' } },
);
/**
 * The percentages refer to the dot itself: at 3px high it swings from 1.5px below its place to
 * 1.5px above.
 */
const wave = keyframes({ from: { transform: 'translateY(50%)' }, to: { transform: 'translateY(-50%)' } }, 'wave');
/**
 * The border draws the dot, as its height is 0. The delays of 0, 150 and 300ms make three dots
 * move one after another. An inline span ignores width and transform, so the dots need a flex
 * parent.
 */
export const Downloading__DownloadDot = part('span', 'Downloading__DownloadDot', {
  width: 3,
  height: 0,
  marginInlineStart: 1,
  borderBottom: `3px solid ${colors.white}`,
  animation: `${wave} 450ms 150ms infinite alternate ease-in-out`,
  selectors: {
    '&:first-child': { marginInlineStart: 0, animationDelay: '0ms' },
    '&:last-child': { animationDelay: '300ms' },
  },
});

export const SummaryCardTypeText__Type = part('div', 'SummaryCardTypeText__Type', centredRow);
export const SummaryCardTypeText__TypeLabel = part('Typography', 'SummaryCardTypeText__TypeLabel', {
  marginInlineStart: space(0.5),
});

export const SelectionOverlay__ActionWrapper = part('div', 'SelectionOverlay__ActionWrapper', {
  ...centredRow,
  ...atCorner(space(2)),
});
export const SelectionOverlay__StyledCircleOutlineIcon = part(
  'CircleOutlineIcon',
  'SelectionOverlay__StyledCircleOutlineIcon',
  { display: 'inline', marginInlineStart: space() },
  { defaults: { size: 'md' } },
);
/**
 * Offset and margin add up to 4px from the top and 2px from the inline end.
 */
export const SelectionOverlay__SelectedIcon = part(
  'CircleTickIcon',
  'SelectionOverlay__SelectedIcon',
  { position: 'absolute', top: 2, insetInlineEnd: 0, margin: 2, borderRadius: '50%', background: colors.white },
  { defaults: { size: 'sm' } },
);
export const SelectionOverlay__BadgeValue = part('Typography', 'SelectionOverlay__BadgeValue', {
  fontFamily,
  letterSpacing: '0.25px',
  textAlign: 'center',
});
export const SelectionOverlay__StyledBadge = part('div', 'SelectionOverlay__StyledBadge', {
  ...atCorner(3),
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  width: 14,
  height: 14,
  borderRadius: '50%',
  background: colors.blue,
});

export const PostPill__StyledPill = part('Pill', 'PostPill__StyledPill', { cursor: 'pointer' });

/**
 * The grey shows while the image is hidden, because visibility keeps the image's space.
 */
export const ImagePlaceholder__Wrapper = part('span', 'ImagePlaceholder__Wrapper', {
  display: 'inline-block',
  background: colors.lightGrey,
});
/** Without a height it keeps a square until it has loaded. */
export const ImagePlaceholder__Image = part(
  'img',
  'ImagePlaceholder__Image',
  {
    width: 'var(--width, 100%)',
    height: 'var(--height, auto)',
    aspectRatio: '1',
    visibility: 'hidden',
  },
  {
    states: { loaded: { aspectRatio: 'auto', visibility: 'visible' } },
    values: { width: 'pixels', height: 'pixels' },
  },
);
export const ThreeDotMenu__StyledDropdown = part(
  'Dropdown',
  'ThreeDotMenu__StyledDropdown',
  { zIndex: 'var(--zIndex, auto)' },
  { values: { zIndex: 'text' } },
);
