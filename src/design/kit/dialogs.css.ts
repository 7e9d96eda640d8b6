/*
 * Styles dialogs in their forms, as a floating box or as a sheet along the bottom, with their
 * header, body and footer, and the label that tells of saving. One media query, shared by several
 * styles, tightens the padding, stacks the buttons and widens the confirmation field. The saving
 * label is driven by attributes on its outer element.
 */
import { colors } from '../theme/colors';
import { componentStyle } from '../theme/layers.css';
import { appTheme, rem } from '../theme/theme';

const { breakpoints, sizes, space } = appTheme;

/**
 * `max-width` includes the breakpoint itself, so a window exactly that wide still counts as
 * narrow.
 */
const narrow = `screen and (max-width: ${breakpoints.sm}rem)`;

export const dialog = componentStyle(
  { padding: space(4), '@media': { [narrow]: { padding: `${space(3)}px ${space(2)}px ${space(2)}px` } } },
  'ResponsiveDialog__StyledDialog',
);

/**
 * A bare number: `sheet` writes the `px` itself, while `action` leaves that to vanilla-extract.
 */
const round = 6 * sizes.borderRadius;

/**
 * `--sab` must hold a length with a unit. A bare 0 makes the `calc()` invalid, and the extra
 * bottom padding is lost.
 */
export const sheet = componentStyle(
  { width: '100%', paddingBottom: `calc(var(--sab) + ${space(3)}px)`, borderRadius: `${round}px ${round}px 0 0` },
  'ResponsiveDialog__StyledDialog--sheet',
);
/**
 * Stands after `sheet` so that its radius wins. The sheet's lower corners are square already, so
 * only the upper ones change.
 */
export const flatTop = componentStyle({ borderRadius: 0 }, 'ResponsiveDialog__StyledDialog--flatTop');

export const content = componentStyle(
  { display: 'flex', flexDirection: 'column', textAlign: 'center' },
  'DialogContent',
);

/** On a wide window it floats, a fifth of the height away from its edge. */
const floating = { maxHeight: '80%', borderRadius: space() };
/**
 * The offsets need a positioned element, and `position` is not set here. An offset of 20% and a
 * height of at most 80% add up to 100%, so the box never passes the opposite edge.
 */
export const places = {
  top: componentStyle({ ...floating, top: '20%' }, 'DialogContent--top'),
  center: '',
  bottom: componentStyle({ ...floating, bottom: '20%' }, 'DialogContent--bottom'),
};

/** Where it is no sheet. */
export const action = componentStyle({ maxWidth: rem(400), borderRadius: round }, 'ActionDialog');
export const bigIcon = componentStyle({ display: 'flex', justifyContent: 'center' }, 'Header__BigIconWrapper');
export const body = componentStyle({ textAlign: 'center' }, 'Body__StyledBody');
export const footer = componentStyle(
  { display: 'flex', justifyContent: 'center', marginTop: space(4) },
  'Footer__StyledFooter',
);

/**
 * With no basis given, `flex` starts from 0, so buttons in a row share its width equally whatever
 * their words.
 */
export const footerButton = componentStyle({ flex: '1 1' }, 'components__StyledButton');

/** On a phone the last button, the one to press, stands on top. */
export const footerContainer = componentStyle(
  {
    display: 'flex',
    gap: space(),
    width: '100%',
    '@media': { [narrow]: { flexDirection: 'column-reverse', alignItems: 'stretch' } },
  },
  'components__StyledFooterContainer',
);

export const confirmation = componentStyle(
  {
    maxWidth: '100%',
    height: rem(56),
    fontSize: rem(28),
    lineHeight: rem(40),
    textAlign: 'center',
    '@media': { [narrow]: { width: '100%' } },
  },
  'DeleteWithConfirmationDialog__StyledInputConfirmation',
);

/**
 * The wrapper spans the window's width, so without `pointerEvents: 'none'` it would catch clicks
 * meant for what lies beneath.
 */
export const savingPlace = componentStyle(
  {
    position: 'fixed',
    zIndex: 1062,
    top: 0,
    insetInline: 0,
    display: 'flex',
    justifyContent: 'center',
    pointerEvents: 'none',
    transition: 'top 300ms',
    selectors: { '&[data-visible]': { top: 50 } },
  },
  'SavingLabel__PositionWrapper',
);

/**
 * `visibility` is in the transition so that the label stays visible while its opacity fades out.
 * Both selectors look at the parent and ask only whether the attribute is there:
 * `data-visible="false"` would show the label too.
 */
export const saving = componentStyle(
  {
    padding: 12,
    border: `1px solid ${colors.blueHover}`,
    borderRadius: sizes.borderRadius,
    background: colors.blue,
    visibility: 'hidden',
    opacity: 0,
    transition: 'background-color 300ms, opacity 300ms, visibility 300ms',
    selectors: {
      '[data-visible] > &': { visibility: 'visible', opacity: 1 },
      '[data-error] > &': { borderColor: colors.red, background: colors.red },
    },
  },
  'SavingLabel__Label',
);
