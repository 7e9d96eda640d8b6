/*
 * Styles for the claim: its dark head with the drawing, the card of the form, the rows of the
 * fields and the buttons below. A row is a wrapping flex box in which `order`, not the markup,
 * decides what stands beside the label. The state of a field shows as the colour of a strip at the
 * start of its row.
 */
import { colors, withAlpha } from '@/design/theme/colors';
import { fingerRoom } from '@/design/theme/fingerRoom';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { screens, shadows, space } = appTheme;

/** The same at night: the drawing stands on them. */
const NIGHT = '#00122D';
const SKY = '#0F2747';

export const page = screenStyle({ background: colors.lightGrey }, 'Claim');
export const head = screenStyle({ background: NIGHT, textAlign: 'center' }, 'Claim__Head');
/**
 * The numbers follow `claimPicture`, which is 390 by 152 with its ground from y = 132. From a
 * width of 390px on it is drawn at its own size, so the gradient must change at 132px to meet it.
 * The stop at 0 lies before the one at 132px and is moved up to it, which gives a hard edge.
 */
export const picture = screenStyle(
  {
    display: 'block',
    width: '100%',
    height: 152,
    objectFit: 'contain',
    // The shelf goes on beside the drawing.
    background: `linear-gradient(${SKY} 132px, ${NIGHT} 0)`,
  },
  'Claim__Picture',
);
export const title = screenStyle(
  {
    padding: `${space(1.5)}px ${space(3)}px ${space(2.5)}px`,
    color: colors.fixedWhite,
    fontSize: rem(24),
    lineHeight: rem(32),
  },
  'Claim__Title',
);

export const card = screenStyle(
  {
    boxSizing: 'border-box',
    width: '100%',
    maxWidth: 640,
    margin: '0 auto',
    padding: `${space()}px 0 ${space(3)}px`,
    background: colors.white,
    boxShadow: shadows.shallow,
    '@media': {
      [`(min-width: ${screens.screenLgMin}px)`]: { marginTop: space(3), borderRadius: 8, overflow: 'hidden' },
    },
  },
  'ClaimFormFrame',
);

/**
 * The strip is there from the start, only transparent, so colouring it moves nothing. The line
 * between two rows is an inset shadow and takes no height.
 */
export const field = screenStyle(
  {
    // The label and what stands beside it; below them the control.
    display: 'flex',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: space(2),
    padding: `${space(2)}px ${space(3)}px ${space()}px ${space(2)}px`,
    borderInlineStart: '8px solid transparent',
    transition: 'border-color 0.3s',
    selectors: { '& + &': { boxShadow: `inset 0 1px ${colors.lightGrey}` } },
  },
  'ClaimFormField',
);
export const refused = screenStyle({ borderColor: withAlpha(colors.gold, 0.5) }, 'ClaimFormField--error');
/**
 * Comes after `refused` and sets the same property, so a refused field shows blue while it is in
 * use.
 */
export const focused = screenStyle({ borderColor: withAlpha(colors.blue, 0.5) }, 'ClaimFormField--focused');
export const disabled = screenStyle({ opacity: 0.5, pointerEvents: 'none' }, 'ClaimFormField--disabled');
/**
 * Reversed, the label with its lowest order stands rightmost and the checkbox to the left of it;
 * `flex-end` is then the left side.
 */
export const sideBySide = screenStyle(
  { flexFlow: 'row-reverse', justifyContent: 'flex-end' },
  'ClaimFormField--checkbox',
);

const smallCapitals = {
  fontSize: rem(12),
  lineHeight: rem(16),
  fontWeight: 700,
  letterSpacing: 0.4,
  textTransform: 'uppercase',
} as const;

/**
 * Lowest order, so that children with -1 share its line although the markup puts them after the
 * control, which keeps 0 and wraps below.
 */
export const label = screenStyle({ ...smallCapitals, order: -2, color: colors.text }, 'ClaimFormField__Label');

/** A field without a frame of its own: the whole row is it. */
export const control = screenStyle(
  {
    // Up to the edge of the row, and under the label: a tap anywhere in the row is meant for the field.
    height: 'auto',
    margin: `${-space(2)}px 0 0`,
    padding: `${space(2.5)}px 0 ${space()}px`,
    border: 0,
    borderRadius: 0,
    background: 'none',
    selectors: { '&&:focus': { boxShadow: 'none' } },
  },
  'ClaimFormField__Control',
);
export const area = screenStyle({ display: 'block', minHeight: rem(136) }, 'ClaimFormField__Control--area');

const besideLabel = { ...smallCapitals, order: -1 } as const;
/**
 * Digits of equal width keep the counter from shifting as it counts.
 */
export const counter = screenStyle(
  { ...besideLabel, color: colors.textMuted, fontVariantNumeric: 'tabular-nums' },
  'Claim__Counter',
);
export const great = screenStyle({ ...besideLabel, color: colors.textBlue }, 'Claim__Great');

export const error = screenStyle(
  {
    display: 'flex',
    alignItems: 'center',
    gap: space(),
    margin: 0,
    padding: `${space()}px ${space(2)}px`,
    background: colors.red,
    color: colors.fixedWhite,
  },
  'FormErrorList__Error',
);

export const send = screenStyle({ padding: `${space(1.5)}px ${space(3)}px 0`, textAlign: 'center' }, 'Claim__Send');
export const later = screenStyle({ margin: 0, padding: space(3), textAlign: 'center' }, 'Claim__Later');
/**
 * A button that reads like the words around it. `font` has to come before `fontWeight`, since the
 * shorthand would reset the weight.
 */
export const laterButton = screenStyle(
  {
    ...fingerRoom,
    padding: 0,
    border: 0,
    background: 'none',
    color: 'inherit',
    font: 'inherit',
    fontWeight: 700,
    cursor: 'pointer',
  },
  'Claim__LaterButton',
);
