/*
 * Builds the classes that make up a button's look: a shared base, then one class for each size and
 * one for each variant, with square sizes for a lone icon. `Button.tsx` puts base, size and
 * variant on the same element, so a class declared further down wins over an earlier one of equal
 * weight, and the order here matters. Whether a button is off or busy is read from its aria
 * attributes, not from extra classes. `accents` is the exception among the maps: it holds plain
 * colours, which are handed to icons and to the loading indicator.
 */
import { globalStyle, type StyleRule } from '@vanilla-extract/css';
import { colors, onAccent, outline, withAlpha } from '../theme/colors';
import { fingerRoom } from '../theme/fingerRoom';
import { controlStyle, globalRules } from '../theme/layers.css';
import { appTheme, rem } from '../theme/theme';

const { buttonPaddings, fontFamily, transition, typography } = appTheme;

export type ButtonVariant =
  | ('light' | 'primary' | 'tertiary' | 'pale' | 'pale-dark' | 'transparent')
  | ('danger' | 'warning' | 'selected' | 'dark' | 'grey');

/**
 * The sizes follow the theme's paddings. A size added there also needs an entry in `sides` below,
 * and in `LOADING_SIZES` and `ICON_SIZES` in `Button.tsx`.
 */
export type ButtonSize = keyof typeof buttonPaddings;

/** A button that is loading takes no clicks either, but keeps its full look. */
const DISABLED = '&[aria-disabled="true"]:not([aria-busy="true"])';

/**
 * Out of the flow, so the button keeps its width when the indicator appears. Declared ahead of the
 * global rule below, which needs its class name.
 */
export const loading = controlStyle({ position: 'absolute', inset: 0, alignItems: 'center' }, 'Button__StyledLoading');

/**
 * The transparent border is there from the start, so that variants which only set `borderColor`
 * are no larger than the rest. The off look hangs on `aria-disabled`, because `Button` never sets
 * the native attribute and `:disabled` would not match.
 */
export const button = controlStyle(
  {
    ...fingerRoom,
    display: 'inline-flex',
    alignItems: 'center',
    justifyContent: 'center',
    boxSizing: 'border-box',
    border: '1px solid transparent',
    background: 'none',
    color: colors.text,
    fontFamily,
    textAlign: 'center',
    textDecoration: 'none',
    cursor: 'pointer',
    userSelect: 'none',
    touchAction: 'manipulation',
    transition: ['background-color', 'border-color', 'color'].map((name) => `${name} ${transition.fast}`).join(),
    selectors: {
      '&[aria-disabled="true"]': { cursor: 'default' },
      [DISABLED]: { background: colors.grey, color: colors.text, opacity: 0.3 },
      // The words keep their room, and their meaning for screen readers, under the loading indicator.
      '&[aria-busy="true"]': { color: 'transparent' },
    },
    '@media': { '(forced-colors: active)': { selectors: { '&[aria-busy="true"]': { color: 'ButtonFace' } } } },
  },
  'Button',
);

// A transparent text colour hides bare words, but not an icon or a child with a colour of its own.
// Opacity hides those and leaves their room; the indicator is a direct child too, hence the
// exception.
globalStyle(`${button}[aria-busy="true"] > :not(${loading})`, globalRules({ opacity: 0 }));

export const fullWidth = controlStyle({ width: '100%' }, 'Button__FullWidth');

/**
 * Calls the rule once for each size in the theme and returns a map from size to class name. The
 * cast restores the keys that `Object.fromEntries` widens to plain strings.
 */
const eachSize = (rule: (size: ButtonSize) => StyleRule, name: string) =>
  Object.fromEntries(
    (Object.keys(buttonPaddings) as ButtonSize[]).map((size) => [size, controlStyle(rule(size), `${name}--${size}`)]),
  ) as Record<ButtonSize, string>;

export const sizes = eachSize((size) => {
  // With an `x` of 16, for example, 15px of padding and 1px of border make up the 16.
  const { x, y } = buttonPaddings[size];
  return {
    // The border counts as padding.
    padding: `${y - 1}px ${x - 1}px`,
    borderRadius: appTheme.sizes.borderRadius * (size === 'xs' ? 1.5 : 2),
    ...typography[size === 'xs' ? 'subtext' : 'button'],
  };
}, 'Button');

/**
 * The edge of the square in pixels, before `rem` turns it into a length that grows with the root
 * font size.
 */
const sides = { xs: 24, sm: 32, md: 40, lg: 48, xl: 48 };

/**
 * A lone icon button carries its class from `sizes` as well. This one comes later, so its zero
 * padding wins and the icon has the whole square.
 */
export const squares = eachSize(
  (size) => ({ width: rem(sides[size]), height: rem(sides[size]), padding: 0 }),
  'IconButton',
);

export const labelled = controlStyle({ gap: appTheme.space() }, 'IconButton__Labelled');

type Look = {
  /**
   * The colour is required because `icons`, and through it `accent`, falls back on it.
   */
  rest: StyleRule & { color: string };
  /** Icons among the words; else they look like the words. */
  icons?: string;
  /** A lone icon and the loading indicator; else they look like icons among words. */
  accent?: string;
  hover?: StyleRule;
  /**
   * Left out, it is the same as `hover`, so a touch screen, which gets no hover rule, still
   * answers a press.
   */
  pressed?: StyleRule;
  /**
   * Laid over the shared off look, replacing only what it names: `tertiary` changes the words to
   * `textMuted` but keeps the grey ground and the opacity of 0.3.
   */
  disabled?: StyleRule;
};

const { blue, fixedWhite, white, lightBlue, textBlue } = colors;

// Words in the accent colour take `textBlue`, which can be read on a light ground. Words on a fill keep their colour in
// the dark schemes, where `white` is dark.
const looks: Record<ButtonVariant, Look> = {
  light: {
    rest: { background: white, color: textBlue, borderColor: outline(colors.greyHover) },
    icons: blue,
    hover: { background: lightBlue },
    disabled: { color: colors.textMuted },
  },
  primary: {
    rest: { background: blue, color: onAccent },
    hover: { background: colors.blueHover },
    pressed: { background: colors.blueActive },
  },
  tertiary: {
    rest: { color: textBlue },
    icons: blue,
    hover: { background: lightBlue },
    disabled: { color: colors.textMuted },
  },
  pale: {
    rest: { color: fixedWhite, borderColor: fixedWhite },
    hover: { background: withAlpha(fixedWhite, 0.25) },
  },
  'pale-dark': {
    rest: { color: colors.black, borderColor: colors.black },
    accent: blue,
    hover: { background: withAlpha(white, 0.25), borderColor: colors.navyHover },
    disabled: { background: 'none' },
  },
  transparent: { rest: { color: colors.text }, accent: blue, hover: { background: colors.lightGrey } },
  danger: { rest: { background: colors.red, color: fixedWhite } },
  warning: { rest: { background: colors.orange, color: fixedWhite } },
  selected: {
    rest: { background: withAlpha(blue, 0.1), color: textBlue, borderColor: blue },
    icons: blue,
    hover: { background: withAlpha(blue, 0.2) },
    pressed: { background: withAlpha(blue, 0.3) },
  },
  dark: { rest: { background: colors.navy, color: fixedWhite }, hover: { background: colors.navyHover } },
  grey: {
    rest: { background: colors.lightGrey, color: colors.text },
    accent: blue,
    hover: { background: withAlpha(white, 0.75) },
  },
};

const eachVariant = (pick: (look: Look, name: string) => string) =>
  Object.fromEntries(Object.entries(looks).map(([name, look]) => [name, pick(look, name)])) as Record<
    ButtonVariant,
    string
  >;

/**
 * Defaults are filled in from left to right, so `icons` has to stand before `accent`. For
 * `primary` both end up as `onAccent`; for `pale-dark` the icons are black while the accent is
 * blue.
 */
export const accents = eachVariant(({ rest, icons = rest.color, accent = icons }) => accent);

/**
 * `danger` names no hover, so hover and pressed are both empty and it looks the same throughout.
 * Hover and press are ruled out by `aria-disabled`, which `Button` also sets while loading, so a
 * busy button does not react either.
 */
export const variants = eachVariant(({ rest, icons = rest.color, hover = {}, pressed = hover, disabled = {} }, name) =>
  controlStyle(
    {
      ...rest,
      vars: { '--icon-color': icons },
      // A touch leaves no hover behind.
      '@media': { '(hover: hover)': { selectors: { '&:hover:not([aria-disabled="true"])': hover } } },
      selectors: { '&:active:not([aria-disabled="true"])': pressed, [DISABLED]: disabled },
    },
    `Button--${name}`,
  ),
);
