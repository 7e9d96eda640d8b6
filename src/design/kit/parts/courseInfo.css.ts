/*
 * Styles the card that tells about a course: its header, tabs, description, website, social links
 * and reviews. Style fragments shared by several parts stand first, and the parts spread them. The
 * card has a fixed size, so long content scrolls or is cut instead of making it grow.
 */
import { colors } from '../../theme/colors';
import { appTheme, textStyle } from '../../theme/theme';
import { part } from './part';

const { space } = appTheme;

const centredRow = { display: 'flex', alignItems: 'center', justifyContent: 'center' } as const;
/**
 * The full height counts only inside a parent of set height; elsewhere the box grows with its
 * content and never scrolls.
 */
const scrolling = { overflowY: 'auto', height: '100%' } as const;
/**
 * `pre-line` keeps the line breaks of the text but still wraps it, so the ellipsis appears only on
 * a line that can't be broken, such as a long address.
 */
const cut = { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'pre-line' } as const;
/**
 * Sets the variable and `fill` together; `fill` is inherited by shapes that have none of their
 * own.
 */
const whiteDrawing = { vars: { '--icon-color': colors.white }, fill: colors.white } as const;

/**
 * The pseudo-element is a shade from 42px to 62px below the card's top, under which scrolled
 * content fades out. It is placed against the card, hence `position: relative`.
 */
export const CourseInfoCard = part('Box', 'CourseInfoCard', {
  position: 'relative',
  width: 304,
  height: 388,
  '::before': {
    content: '""',
    position: 'absolute',
    zIndex: 2,
    top: 42,
    insetInline: 0,
    height: 20,
    background: `linear-gradient(${colors.navyHover}, transparent)`,
  },
});
/**
 * Hover and focus share one look, with the background kept clear so that only the drawing changes.
 */
export const CourseInfoCloseButton = part('CloseButton', 'CourseInfoCloseButton', {
  position: 'absolute',
  top: space(),
  insetInlineEnd: space(),
  selectors: { '&:hover, &:focus': { ...whiteDrawing, background: 'transparent', cursor: 'default' } },
});
export const styled__Container = part('Box', 'styled__Container', scrolling);
export const styled__WrapText = part('Typography', 'styled__WrapText', cut);
export const styled__Website = part('Typography', 'styled__Website', {
  selectors: { '&:hover': { color: colors.blueHover, textDecoration: 'none' } },
});
export const styled__StyledLink = part('a', 'styled__StyledLink', { color: colors.textBlue, textDecoration: 'none' });
export const styled__BoldSubtext = part('Typography', 'styled__BoldSubtext', {
  fontWeight: 700,
  textTransform: 'uppercase',
});

/**
 * One style for all the social icons below, so a change here keeps them in line.
 */
const social = {
  marginInlineEnd: space(),
  marginTop: space(0.5),
  selectors: { '&:hover': { fill: colors.white } },
} as const;
export const styled__StyledFacebookIcon = part('SocialFacebookIcon', 'styled__StyledFacebookIcon', social);
export const styled__StyledInstagramIcon = part('SocialInstagramIcon', 'styled__StyledInstagramIcon', social);
export const styled__StyledLinkedinIcon = part('SocialLinkedinIcon', 'styled__StyledLinkedinIcon', social);
export const styled__StyledYoutubeIcon = part('SocialYoutubeIcon', 'styled__StyledYoutubeIcon', social);
export const styled__StyledTwitterIcon = part('SocialTwitterIcon', 'styled__StyledTwitterIcon', social);

export const Rating__StyledCount = part('Typography', 'Rating__StyledCount', {
  ...centredRow,
  ...textStyle(20, 26, 400),
});
export const Rating__StyledRating = part('WebUiTypography', 'Rating__StyledRating', centredRow);
export const Rating__RatingBox = part('Box', 'Rating__RatingBox', { paddingBottom: space(2) });
/**
 * Shares its name with a part in `compactRating.css.ts` that lifts the star by 2 and adds no
 * margin, so check which file an import names. The relative offset raises the star without moving
 * its neighbours.
 */
export const Rating__StyledStarIcon = part('StarIcon', 'Rating__StyledStarIcon', {
  position: 'relative',
  bottom: 4,
  marginInlineEnd: space(0.5),
});
/**
 * Has no rules of its own and serves only to preset the padding.
 */
export const Review__StyledStarRating = part(
  'StarRating',
  'Review__StyledStarRating',
  {},
  { defaults: { padding: 0 } },
);
/**
 * `pre` keeps the spaces in the text and stops it from wrapping.
 */
export const Review__TimeAgo = part('Typography', 'Review__TimeAgo', { ...textStyle(12, 16, 400), whiteSpace: 'pre' });
export const Review__ReviewContainer = part('Box', 'Review__ReviewContainer', cut);
export const ReviewList__Container = part('Box', 'ReviewList__Container', scrolling);

export const CourseInfoContent__Tabs = part('Box', 'CourseInfoContent__Tabs', {});
/**
 * The selected tab sets its own hover colour, since the base rule would turn it white like the
 * others.
 */
export const CourseInfoContent__Tab = part(
  'Typography',
  'CourseInfoContent__Tab',
  { marginInlineEnd: space(3), cursor: 'pointer', selectors: { '&:hover': { color: colors.white } } },
  {
    states: {
      selected: { borderBottom: `2px solid ${colors.blue}`, selectors: { '&:hover': { color: colors.text } } },
    },
  },
);
export const CourseInfoPopup__StyledTooltip = part('Tooltip', 'CourseInfoPopup__StyledTooltip', { paddingBottom: 0 });
