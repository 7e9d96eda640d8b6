/*
 * Styles for the registration page and for the text row that its fields share. In the wide layout
 * the page is a row of two panes, the scrolling form and a picture; in the mobile layout the form
 * fills the page and the picture becomes a band on top of it. Sizes and colours come from the
 * theme, while the picture itself and the width of the form pane are set inline by the page.
 */
import { globalStyle } from '@vanilla-extract/css';
import { colors, outline, withAlpha } from '@/design/theme/colors';
import { fingerRoom } from '@/design/theme/fingerRoom';
import { globalRules, screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { sizes, space, transition, typography } = appTheme;

export const page = screenStyle({ display: 'flex', height: '100%' }, 'Register');

/**
 * `flex: 'none'` keeps the picture from squeezing the inline width of the wide layout; without
 * that width the 100% applies. The pane scrolls by itself, so the picture beside it stands still.
 */
export const scroller = screenStyle(
  { flex: 'none', width: '100%', height: '100%', overflowY: 'auto', background: colors.white },
  'Register__Form',
);

/**
 * With `border-box` the 550 include the padding at the sides. From 744px on the media query
 * replaces the whole padding, the safe area at the bottom included.
 */
export const content = screenStyle(
  {
    boxSizing: 'border-box',
    maxWidth: 550,
    margin: '0 auto',
    padding: `${space(3)}px ${space(3)}px calc(env(safe-area-inset-bottom) + ${space(2)}px)`,
    '@media': { 'screen and (min-width: 744px)': { padding: `${space(5)}px ${space(10)}px` } },
  },
  'Register__Content',
);

const cover = { backgroundPosition: 'center', backgroundSize: 'cover' };

/**
 * `position: 'relative'` makes the band the box against which the close button is placed.
 */
export const band = screenStyle({ ...cover, position: 'relative', height: 200 }, 'Register__Band');

/**
 * `insetInlineEnd` follows the reading direction: the right corner in English, the left one in
 * Arabic. The dark disc sets the white cross off from a light picture.
 */
export const close = screenStyle(
  {
    position: 'absolute',
    top: `calc(env(safe-area-inset-top) + ${space()}px)`,
    insetInlineEnd: space(),
    width: 44,
    height: 44,
    borderRadius: '50%',
    background: withAlpha('#000000', 0.35),
  },
  'Register__Close',
);

/**
 * The gradient covers the lowest fifth, since its inset starts at 80%. `isolation` gives the pane
 * a stacking context of its own, so `zIndex: -1` puts the gradient behind the logo but still in
 * front of the background picture. Without it the gradient could end up behind the picture.
 */
export const picture = screenStyle(
  {
    ...cover,
    position: 'relative',
    flex: 1,
    display: 'flex',
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingBottom: space(3),
    isolation: 'isolate',
    '::after': {
      content: '',
      position: 'absolute',
      zIndex: -1,
      inset: '80% 0 0',
      background: `linear-gradient(transparent, ${withAlpha('#000000', 0.63)})`,
    },
  },
  'Register__Picture',
);

/** Logos are made for a white page. In a dark scheme they bring a piece of it. */
export const logo = screenStyle(
  {
    display: 'block',
    maxWidth: '50%',
    maxHeight: 90,
    margin: `${-space()}px ${-space()}px ${space()}px`,
    padding: space(),
    borderRadius: 2 * sizes.borderRadius,
    background: colors.fixedWhite,
    objectFit: 'contain',
  },
  'Register__Logo',
);

/**
 * One field to a row, for the account group. The other groups use `pairs`.
 */
export const column = screenStyle({ display: 'grid' }, 'Register__Column');

/** Two to a row, as long as there is room for both. */
export const pairs = screenStyle(
  {
    display: 'grid',
    gridTemplateColumns: `repeat(auto-fill, minmax(min(100%, max(${rem(130)}, 40%)), 1fr))`,
    columnGap: space(2),
  },
  'Register__Pairs',
);

/**
 * A grid item does not shrink below the width of its content unless `minWidth` is 0.
 */
export const field = screenStyle({ minWidth: 0, marginTop: space(3) }, 'Register__Field');
/**
 * Runs from the first grid line to the last, so a checkbox takes a whole row even among pairs.
 */
export const wideField = screenStyle({ gridColumn: '1 / -1', marginTop: space(3) }, 'Register__WideField');

export const label = screenStyle({ ...typography.subtitle1 }, 'Register__Label');

export const passwordInput = screenStyle({ height: rem(48) }, 'Register__PasswordInput');

/**
 * Line breaks in the consent text are kept, while runs of spaces still collapse.
 */
export const consent = screenStyle({ whiteSpace: 'pre-line' }, 'Register__Consent');
// The links come out of an HTML text and cannot be given a class, so they are reached through
// their parent.
globalStyle(`${consent} a`, globalRules({ color: colors.textBlue, textDecoration: 'underline' }));

/**
 * The states have equal weight, so their order decides: an invalid row keeps its red border under
 * the pointer and in focus, where it still gets the blue glow. `:has(:disabled)` dims the whole
 * row, with whatever stands before and after the input.
 */
export const inputRow = screenStyle(
  {
    display: 'flex',
    alignItems: 'center',
    gap: space(),
    boxSizing: 'border-box',
    height: rem(48),
    padding: `0 ${space(2)}px`,
    border: `1px solid ${outline(colors.greyHover)}`,
    borderRadius: 2 * sizes.borderRadius,
    background: colors.white,
    transition: `border-color ${transition.slow}`,
    selectors: {
      '&:hover': { borderColor: colors.greyActive },
      '&:focus-within': { borderColor: colors.blue, boxShadow: `0 0 0 3px ${withAlpha(colors.blue, 0.25)}` },
      '&[data-invalid]': { borderColor: colors.red },
      '&:has(:disabled)': { opacity: 0.3, pointerEvents: 'none' },
    },
  },
  'RegisterTextInput__Row',
);

/**
 * Has to stay below `inputRow`: both set the background, and the later rule wins.
 */
export const transparent = screenStyle({ background: 'none' }, 'RegisterTextInput__Row--transparent');

/**
 * The row around it draws the border and the focus ring, so the input gives up its own. `minWidth:
 * 0` lets it shrink to make room for a sign at its end.
 */
export const input = screenStyle(
  {
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    border: 0,
    outline: 'none',
    background: 'none',
    color: colors.text,
    fontFamily: 'inherit',
    ...typography.normal,
    textOverflow: 'ellipsis',
    '::placeholder': { color: colors.textMuted, opacity: 1 },
  },
  'RegisterTextInput',
);

export const terms = screenStyle({ margin: `${space(2)}px 0` }, 'Register__Terms');

/**
 * The negative margins undo the side padding of `content` in its narrow form, so the line above
 * the footer spans the full width.
 */
export const footer = screenStyle(
  {
    margin: `${space(3)}px ${-space(3)}px 0`,
    paddingTop: space(2),
    borderTop: `1px solid ${colors.grey}`,
  },
  'Register__Footer',
);

/**
 * A button that looks like plain text. As a block with automatic side margins it shrinks to its
 * words and stands in the middle.
 */
export const login = screenStyle(
  {
    ...fingerRoom,
    display: 'block',
    margin: `${space(3)}px auto 0`,
    padding: 0,
    border: 0,
    background: 'none',
    color: colors.textMuted,
    fontFamily: 'inherit',
    ...typography.small,
    cursor: 'pointer',
  },
  'Register__Login',
);

export const loginWords = screenStyle({ color: colors.textBlue }, 'Register__LoginWords');
