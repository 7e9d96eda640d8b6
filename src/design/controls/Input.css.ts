/*
 * Holds the looks of text inputs and of the boxes around them. `field` is the base, used on an
 * input itself or on a wrapper such as the one in `SearchInput`, and the small classes after it
 * each change one trait. They have the same weight as the base, so they work only because they
 * come later. The rest places what sits inside a field, such as the eye and the clearing cross,
 * and adapts the base to longer texts.
 */
import { colors, outline, withAlpha } from '../theme/colors';
import { componentStyle, controlStyle } from '../theme/layers.css';
import { appTheme, rem } from '../theme/theme';

const { fontFamily, iconSizes, sizes, space, transition, typography } = appTheme;

/**
 * The ring is a shadow, which takes no room, so nothing around the field moves when it gains
 * focus.
 */
const focused = (colour: string) => ({ borderColor: colour, boxShadow: `0 0 0 3px ${withAlpha(colour, 0.25)}` });

/** Looks like a field for text, be it one itself or a box around one. */
export const field = controlStyle(
  {
    boxSizing: 'border-box',
    border: `1px solid ${outline(colors.greyHover)}`,
    borderRadius: 2 * sizes.borderRadius,
    outline: 'none',
    background: colors.white,
    color: colors.text,
    fontFamily,
    ...typography.normal,
    transition: `border-color ${transition.slow}, box-shadow ${transition.slow}`,
    '::placeholder': { color: colors.textMuted, opacity: 1 },
    ':focus-within': focused(colors.blue),
    selectors: {
      '&[aria-invalid="true"]': { borderColor: colors.red },
      '&[aria-invalid="true"]:focus-within': focused(colors.red),
      '&:disabled': { background: colors.lightGrey, color: colors.textMuted },
      '&:has(:disabled)': { background: colors.lightGrey, color: colors.textMuted },
    },
  },
  'Input',
);

/**
 * The height includes border and padding, as `field` sets `border-box`.
 */
export const singleLine = controlStyle({ height: rem(40), padding: `${space()}px ${space(2)}px` }, 'Input__SingleLine');
export const fullWidth = controlStyle({ width: '100%' }, 'Input__FullWidth');
export const withMargin = controlStyle({ marginBottom: space(2) }, 'Input__WithMargin');
/**
 * Replaces the white ground only. The rule for a disabled field weighs more, so that one still
 * turns grey.
 */
export const transparent = controlStyle({ background: 'transparent' }, 'Input__Transparent');
export const ellipsis = controlStyle({ textOverflow: 'ellipsis' }, 'Input__Ellipsis');

/**
 * The positioned ancestor that `eye` is placed against.
 */
export const password = controlStyle(
  { position: 'relative', display: 'inline-block', verticalAlign: 'top' },
  'PasswordInput__Wrapper',
);

/**
 * Pixels kept free at the end of the text, by the size of the eye's icon. The cast below does not
 * check the keys: an icon size missing here would give an undefined class without a type error.
 */
const rooms = { xs: 52, sm: 40, md: 48, lg: 52, xl: 52 };

/** Keeps the words out from under the eye. */
export const eyeRooms = Object.fromEntries(
  Object.entries(rooms).map(([size, room]) => [
    size,
    controlStyle({ paddingInlineEnd: rem(room) }, `PasswordInput__${size}`),
  ]),
) as Record<keyof typeof iconSizes, string>;

/**
 * Zero insets with automatic margins centre the button vertically. At size `sm` it is 32 high in a
 * field of 40, which leaves 4 above and below.
 */
export const eye = componentStyle(
  { position: 'absolute', insetBlock: 0, insetInlineEnd: space(), marginBlock: 'auto' },
  'PasswordInput__Eye',
);

/**
 * Drops the vertical padding of `singleLine`: 40 less two borders leaves 38 for the text and the
 * button of 32.
 */
export const search = controlStyle(
  { display: 'inline-flex', alignItems: 'center', gap: space(), paddingBlock: 0, cursor: 'text' },
  'SearchInput__InputWrapper',
);

/**
 * The box around it draws the border and the focus ring, so the input has neither. Without
 * `minWidth: 0` it would not shrink below its natural width in a narrow box.
 */
export const searchText = controlStyle(
  {
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    border: 0,
    outline: 'none',
    background: 'none',
    color: 'inherit',
    textOverflow: 'ellipsis',
    '::placeholder': { color: colors.textMuted, opacity: 1 },
  },
  'SearchInput__RealInput',
);

/**
 * `SearchInput` gives the cross `currentColor`, so it takes the colour set here.
 */
export const clear = componentStyle(
  {
    // The sign itself ends where the text would.
    marginInlineEnd: -space(),
    color: colors.textMuted,
    selectors: { [`${search}:focus-within &`]: { color: colors.text } },
  },
  'SearchInput__ClearIcon',
);

/**
 * Half the corner radius of `field`.
 */
export const textArea = controlStyle(
  {
    display: 'block',
    padding: space(2),
    borderRadius: sizes.borderRadius,
  },
  'TextArea__StyledTextArea',
);

export const fixedSize = controlStyle({ resize: 'none' }, 'TextArea__FixedSize');
/**
 * No scroll bar appears, so the height has to follow the text, or the last lines are cut off.
 */
export const fitting = controlStyle({ overflow: 'hidden' }, 'TextArea__Fitting');
