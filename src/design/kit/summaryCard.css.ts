/*
 * Styles the summary card with its image, details and overlays, and the logo tile. Variants such
 * as selected, stacked and dragging are separate classes, put on an element along with its base
 * class. They have equal weight, so a variant that overrides its base has to be defined after it.
 * Some rules reach from the card to its parts: hovering or focus reveals the overlay, and dragging
 * hides the image and the details.
 */
import { colors, withAlpha } from '../theme/colors';
import { componentStyle } from '../theme/layers.css';
import { appTheme, rem } from '../theme/theme';

const { shadows, sizes, space } = appTheme;
const round = sizes.borderRadius;
const filling = { position: 'absolute', inset: 0 } as const;
/** In a grid, the cards of one row end at the same height. */
const asHighAsItsColumn = { boxSizing: 'border-box', height: 'var(--column-height, auto)' } as const;

/**
 * The hover shadow includes --outline, so a selected card keeps its ring under the pointer. The
 * fallback is an invisible shadow, because an unset variable would make the whole declaration
 * invalid. The media query keeps the effect from devices that can't hover.
 */
export const card = componentStyle(
  {
    position: 'relative',
    display: 'flex',
    flexDirection: 'column',
    ...asHighAsItsColumn,
    minHeight: rem(360),
    transition: 'all 300ms',
    '@media': {
      '(hover: hover)': {
        selectors: {
          '&:hover': {
            boxShadow: `0 8px 16px 0 ${withAlpha(colors.fixedBlack, 0.16)}, var(--outline, 0 0 transparent)`,
          },
        },
      },
    },
  },
  'SummaryCard__StyledCard',
);
export const selectable = componentStyle({ cursor: 'pointer' }, 'SummaryCard__StyledCard--selectable');
/**
 * The ring is a shadow and not a border, so selecting a card doesn't change its size.
 */
export const selected = componentStyle(
  { vars: { '--outline': `0 0 0 1px ${colors.blue}` }, boxShadow: 'var(--outline)' },
  'SummaryCard__StyledCard--selected',
);

/**
 * The rules for a pseudo-element that looks like another card. Without content it wouldn't be
 * drawn, and its parent has to be positioned.
 */
export const cardBehind = {
  ...filling,
  content: '""',
  zIndex: -1,
  border: `1px solid ${colors.greyHover}`,
  borderRadius: round,
  boxShadow: shadows.shallow,
} as const;
/**
 * Together with the position from card, the z-index opens a stacking context. Without it the cards
 * at -1 could slip behind the background of an ancestor.
 */
export const stacked = componentStyle(
  {
    zIndex: 1,
    selectors: {
      '&::before': { ...cardBehind, transform: `translate(${space()}px, ${space()}px)` },
      '&::after': { ...cardBehind, transform: 'translate(4px, 5px)' },
    },
  },
  'SummaryCard__StyledCard--stacked',
);
/** Only its place is left, and its shadow. */
export const dragging = componentStyle({ background: colors.grey }, 'SummaryCard__StyledCard--dragging');

export const cardLink = componentStyle({ ...asHighAsItsColumn, display: 'block' }, 'SummaryCard__StyledLink');
/**
 * Used along with cardLink, whose border-box sizing counts this padding within the height of the
 * column.
 */
export const linkOfStack = componentStyle({ paddingBottom: space(2) }, 'SummaryCard__StyledLink--stacked');

/**
 * Opacity leaves the size as it is, so the empty place stays as large as the card. The selector
 * matches direct children only; an element in between would break it.
 */
const hiddenWhileDragged = { selectors: { [`${dragging} > &`]: { opacity: 0 } } };

/** These parts keep their names: the style sheets of wrappers select them. */
export const SummaryCard__ImgWrapper = componentStyle(
  {
    ...hiddenWhileDragged,
    position: 'relative',
    flexShrink: 0,
    overflow: 'hidden',
    borderRadius: `${round}px ${round}px 0 0`,
    background: colors.lightGrey,
    transition: 'all 100ms',
  },
  'SummaryCard__ImgWrapper',
);
export const cover = componentStyle(
  { height: rem(160), backgroundPosition: 'center', backgroundSize: 'cover', transition: 'opacity 300ms ease-out' },
  'SummaryCard__CardCover',
);
export const coverOfDraft = componentStyle({ opacity: 0.3 }, 'SummaryCard__CardCover--draft');
export const status = componentStyle(
  { position: 'absolute', top: space(3), insetInlineStart: space(3) },
  'SummaryCard__TopLeftStatus',
);
/**
 * Visibility takes the hidden overlay out of reach of clicks and the Tab key, which opacity alone
 * wouldn't do. Focus anywhere in the card shows it as well.
 */
export const onHover = componentStyle(
  {
    ...filling,
    background: withAlpha(colors.fixedBlack, 0.8),
    opacity: 0,
    visibility: 'hidden',
    transition: '300ms ease-out',
    selectors: { [`${card}:hover &, ${card}:focus-within &`]: { opacity: 1, visibility: 'visible' } },
  },
  'SummaryCard__HoverOverlay',
);
/**
 * Has to stay below onHover, as the order decides between the two.
 */
export const alwaysShown = componentStyle({ opacity: 1, visibility: 'visible' }, 'SummaryCard__HoverOverlay--shown');
/**
 * Lets clicks through to the card. A control inside that should react has to turn pointer events
 * on again.
 */
export const selection = componentStyle({ ...filling, pointerEvents: 'none' }, 'SummaryCard__SelectionOverlay');

/**
 * Grows to fill the height under the image, so the white reaches the bottom in cards stretched to
 * their column.
 */
export const SummaryCard__CardDetails = componentStyle(
  {
    ...hiddenWhileDragged,
    display: 'flex',
    flex: '1 0 auto',
    flexDirection: 'column',
    padding: space(2),
    borderRadius: `0 0 ${round}px ${round}px`,
    background: colors.white,
  },
  'SummaryCard__CardDetails',
);
export const subtext = componentStyle(
  { overflow: 'hidden', whiteSpace: 'nowrap', textOverflow: 'ellipsis' },
  'SummaryCard__SubtextContainer',
);
/**
 * Takes the spare height of the details, so that what follows sits at the bottom.
 */
export const words = componentStyle({ flex: '1 0 auto' }, 'SummaryCard__TextContainer');

const twoLines = { ...appTheme.lineClamp(2), width: '100%', userSelect: 'none' } as const;
export const SummaryCard__Title = componentStyle({ ...twoLines, marginTop: space() }, 'SummaryCard__Title');
export const SummaryCard__Description = componentStyle(
  { ...twoLines, marginBlock: `${space()}px ${space(2)}px` },
  'SummaryCard__Description',
);
/**
 * The first item gets the free width; further items line up after it in columns of their own size.
 */
export const actions = componentStyle(
  { display: 'grid', gridAutoFlow: 'column', gridTemplateColumns: '1fr', alignItems: 'center' },
  'SummaryCard__BottomActionsArea',
);

/**
 * Strongest at the top and fully clear at the bottom.
 */
export const shade = componentStyle(
  {
    ...filling,
    background: `linear-gradient(${withAlpha(colors.tqOverlay, 0.5)}, ${withAlpha(colors.tqOverlay, 0)})`,
  },
  'CardHoverOverlay',
);

/**
 * Padding and border count in the size, which leaves 86 by 46px for the logo, or 50 by 30px on
 * narrow screens. The z-index lifts the tile above unraised neighbours.
 */
export const logoTile = componentStyle(
  {
    position: 'relative',
    zIndex: 1,
    boxSizing: 'border-box',
    width: 96,
    height: 56,
    padding: 4,
    border: `1px solid ${colors.greyHover}`,
    borderRadius: 2 * round,
    background: colors.white,
    boxShadow: shadows.middle,
    '@media': { [`(max-width: ${rem(768)})`]: { width: 60, height: 40 } },
  },
  'LogoWrapper',
);
/**
 * Overrides the white of logoTile, so it has to follow it.
 */
export const navyTile = componentStyle({ background: colors.navyHover }, 'LogoWrapper--navy');
/**
 * The logo is a background image, scaled to fit whole, without cropping.
 */
export const logo = componentStyle(
  {
    width: '100%',
    height: '100%',
    backgroundPosition: 'center',
    backgroundRepeat: 'no-repeat',
    backgroundSize: 'contain',
  },
  'Logo',
);
