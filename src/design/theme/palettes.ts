/** The colours of the light scheme "ks-light". The `fixed` ones keep their value in every scheme. */
const lightColors = {
  white: '#FFFFFF',
  black: '#000000',
  transparent: 'transparent',
  background: '#FFFFFF',
  brand: '#223042',
  navyMuted: '#8E96A1',
  navy: '#00122D',
  navyHover: '#001A41',
  navyBorder: '#2C3C4E',
  lightBlue: '#F2FCFF',
  blue: '#00BAFF',
  blueHover: '#39A7E5',
  blueActive: '#3499D6',
  lightGrey: '#E9EDF6',
  grey: '#DBE0EB',
  greyHover: '#BFC6D4',
  greyActive: '#828EA0',
  darkGrey: '#505F79',
  textMuted: '#545F70',
  text: '#1F2533',
  textOrange: '#BD5800',
  textBlue: '#0D75B5',
  // `red`, `green` and `purple` as words: those are fills.
  textRed: '#C62F35',
  textGreen: '#0F7A57',
  textPurple: '#5247D9',
  lightRed: '#FFF0F1',
  red: '#C62F35',
  orange: '#D97502',
  lightOrange: '#FFFAE5',
  green: '#17966C',
  lightGreen: '#E8FCF5',
  navyCardGradientStart: '#2F475F',
  blueCardGradientEnd: '#0070AF',
  blueGradientHoverEnd: '#005788',
  aiGradient: 'linear-gradient(239.98deg, #ad00ff 4.16%, #599bff 90.62%)',
  purple: '#675DF4',
  facebook: '#4267b2',
  twitter: '#1da1f2',
  linkedIn: '#2867b2',
  tqBlack: '#1F2533',
  tqPurple: '#6559FF',
  tqGrey: '#E9EEF6',
  tqOverlay: '#070B12',
  tqBlue: '#0e8ad8',
  fixedWhite: '#FFFFFF',
  fixedBlack: '#000000',
};

/** Older names that some screens still use. */
const legacyColors = {
  statusBar: '#1f232f',
  zilch: 'rgba(0, 0, 0, 0)',
  darkNavbar: '#172335',
  navbar: '#172335',
  athenGrey: '#F9F9FB',
  border: '#e2e6ea',
  loadingShadow: '#dbe3eb',
  blueishGrey: '#cdecfb',
  mediumGrey: '#bdccdb',
  mirage: '#171E2D',
  ebonyClay: '#202737',
  riverBed: '#4B5367',
  mediumGreen: '#34cf61',
  stormBlue: '#526884',
  dark20CardBlue: '#106086',
  cardBlue: '#46B4E9',
  starsDialogBlue: '#102341',
  darkGreyGradient: 'linear-gradient(0deg, #18212e 0%, #314556 100%)',
  brandedHeaderBranding: 'linear-gradient(to bottom,rgba(29,45,67,.2),rgba(29,45,67,0) 60px)',
  hasBranding: 'linear-gradient(to top right, rgba(255, 255, 255, .06), rgba(0,0,0,0))',
  reviewerCard: 'rgba(0,0,0,0.5)',
  gold: '#ffb100',
  monza: 'rgba(208, 2, 27, 0.6)',
  loginGradient: 'linear-gradient(rgba(41, 200, 255, 0.486), rgb(56, 190, 244), rgb(70, 180, 233))',
};

/**
 * The full set of names: a scheme lists only what it changes and falls back to these values.
 * `lightColors` is spread last, so it would win if both groups had a name. The style sheet for the
 * schemes turns each key into a `--color-…` variable, so renaming a key here renames that variable
 * too.
 */
export const baseColors = { ...legacyColors, ...lightColors };

/**
 * The values are plain strings, not literals, which is what lets a scheme put another colour under
 * the same name.
 */
export type Colors = typeof baseColors;
export type ColorName = keyof Colors;

/**
 * A name left out keeps its light value: `navyMuted` stays #8E96A1 in the dark. `white` and
 * `black` trade places here, so something that must stay white on every ground needs `fixedWhite`.
 */
const darkColorOverrides: Partial<Colors> = {
  white: '#242432',
  black: '#EFEFF6',
  background: '#15161E',
  brand: '#475a73',
  navy: '#2E2E3E',
  navyHover: '#404054',
  navyBorder: '#d4d8db',
  lightBlue: '#203347',
  lightGrey: '#15161E',
  grey: '#404054',
  greyHover: '#5A5A6D',
  greyActive: '#404054',
  darkGrey: '#404054',
  textMuted: '#8C8CA1',
  text: '#EFEFF6',
  textOrange: '#F4962A',
  textBlue: '#8AE6FF',
  textRed: '#F27A82',
  textGreen: '#15AC7A',
  textPurple: '#A49DFF',
  lightRed: '#3A030E',
  red: '#d2414b',
  orange: '#E47F0C',
  lightOrange: '#331A00',
  green: '#15AC7A',
  lightGreen: '#002E1F',
  athenGrey: '#5A5A6D',
};

/**
 * Shared by both "tq" schemes. In "tq-dark" it is spread over the dark overrides, so `textBlue`
 * goes from #8AE6FF to #675DF4; the pale `lightBlue` would be wrong on a dark ground and is
 * therefore replaced once more after it.
 */
const tqAccentOverrides: Partial<Colors> = {
  blue: '#675DF4',
  lightBlue: '#F0F1FE',
  blueHover: '#736FF1',
  blueActive: '#564BE7',
  textBlue: '#675DF4',
};

/** What each scheme changes of the base colours. */
export const schemeColors = {
  'ks-light': {},
  'ks-dark': darkColorOverrides,
  'tq-light': tqAccentOverrides,
  'tq-dark': { ...darkColorOverrides, ...tqAccentOverrides, lightBlue: '#2A2947' },
} satisfies Record<string, Partial<Colors>>;

/**
 * A new key in `schemeColors` also demands an entry in `drawnColors`. The compiler does not ask
 * for the rest: `isDarkScheme` lists names by hand, and the contrast rules go by the "tq-"
 * beginning and the "-dark" ending.
 */
export type ColorScheme = keyof typeof schemeColors;

/**
 * Words need a contrast of 4.5 : 1. Where a token for words has less on some grounds, style sheets draw it stronger than
 * the theme names it.
 */
export const drawnColors: Record<ColorScheme, Partial<Colors>> = {
  'ks-light': { textOrange: '#A04B00', textBlue: '#0A69A1' },
  'ks-dark': {},
  'tq-light': { textOrange: '#A04B00', textBlue: lightColors.textPurple },
  'tq-dark': { textBlue: darkColorOverrides.textPurple },
};

export const colorSchemes = Object.keys(schemeColors) as ColorScheme[];

/**
 * Takes any value, such as one read from storage: what is not exactly one of the names, undefined
 * included, gives false. The cast only satisfies the parameter type of `includes`.
 */
export const isColorScheme = (value: unknown): value is ColorScheme => colorSchemes.includes(value as ColorScheme);

/**
 * A dark scheme missing here would get light scroll bars and form fields, since `nativeScheme`
 * asks this.
 */
export const isDarkScheme = (scheme: ColorScheme) => scheme === 'ks-dark' || scheme === 'tq-dark';
