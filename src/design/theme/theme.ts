/*
 * Holds the design values that components and style sheets share, and derives the theme of a
 * colour scheme from them. The table is built once, when the module loads, both in the browser and
 * where style sheets are made without a DOM. Type sizes go through `rem` and so follow the
 * browser's text size, while many other sizes are bare pixel numbers. `themeForScheme` replaces
 * the colours alone.
 */
import { platform } from '@/core/device/platform';
import { canUseDOM } from '../utilities/canUseDOM';
import { baseColors, type ColorScheme, type Colors, schemeColors } from './palettes';

/** Pixels, written so that they grow with the browser's text size. */
export const rem = (pixels: number) => `${pixels / 16}rem`;

/** Both sizes in pixels. */
export const textStyle = (size: number, lineHeight: number, fontWeight: number) => ({
  fontSize: rem(size),
  lineHeight: rem(lineHeight),
  fontWeight,
});

/**
 * In rem, not pixels: 48 is 768 px at a text size of 16. `useBreakpointQuery` adds the unit.
 */
const breakpoints = { xs: 0, sm: 48, md: 64, lg: 80, xlg: 86.25, xxlg: 100 };

/** Fixed when the app starts; turning the phone does not change it. */
const navbarHeight = canUseDOM() && platform.isMobile() ? 48 : 64;

const wordBreak = { overflowWrap: 'break-word', wordWrap: 'break-word', wordBreak: 'break-word' } as const;

/** The one source of design values. Components name a value and never repeat its number. */
export const appTheme = {
  colors: baseColors as Colors,
  // A bare number, so that it can be calculated with: `space()` is 8 and `space(3)` is 24.
  space: (steps = 1) => 8 * steps,
  typography: {
    baseFontSize: 16,
    baseLineHeight: 24,
    mobileFontSize: 14,
    title3: textStyle(20, 26, 600),
    subtitle1: textStyle(16, 24, 500),
    subtitle2: { ...textStyle(14, 20, 600), textTransform: 'uppercase' },
    paragraph: textStyle(16, 24, 400),
    small: textStyle(14, 24, 400),
    subtext: textStyle(12, 16, 400),
    subtext2: { ...textStyle(12, 16, 700), letterSpacing: rem(1), textTransform: 'uppercase' },
    preformatted: { ...textStyle(14, 22, 400), fontFamily: 'Consolas, monaco, monospace' },
    normal: textStyle(16, 24, 400),
    button: textStyle(16, 24, 500),
  } as const,
  flexboxgrid: {
    gridSize: 12,
    gutterWidth: 1.5,
    outerMargin: 0,
    mediaQuery: 'only screen',
    container: { sm: 46.5, md: 61.5, lg: 76.5, xlg: 82.5 },
    breakpoints,
  },
  breakpoints,
  fontSizes: [12, 14, 16, 20, 28, 34],
  fontFamily: "'Noto Sans','San Francisco','Segoe UI','Helvetica Neue',Helvetica,Arial,sans-serif",
  fontWeights: [400, 600, 700],
  lineHeights: [14, 16, 20, 22, 32, 40],
  iconSizes: { xs: 12, sm: 16, md: 20, lg: 24, xl: 32 },
  buttonPaddings: {
    xs: { x: 8, y: 4 },
    sm: { x: 12, y: 4 },
    md: { x: 16, y: 8 },
    lg: { x: 24, y: 12 },
    xl: { x: 32, y: 16 },
  },
  sizes: { borderRadius: 4, pillMargin: 2 },
  transition: { slow: '250ms ease-in-out', fast: '150ms linear' },
  shadows: {
    shallow: '0 2px 8px -2px rgba(0,0,0,0.16)',
    middle: '0 2px 12px -2px rgba(0,0,0,0.32)',
    deep: '0 2px 16px -2px rgba(0,0,0,0.64)',
  },
  dropShadows: {
    shallow: 'drop-shadow(rgba(0,0,0,0.16) 0 2px 8px)',
    middle: 'drop-shadow(rgba(0,0,0,0.32) 0 2px 12px)',
    deep: 'drop-shadow(rgba(0,0,0,0.64) 0 2px 16px)',
  },
  transitionAnimation: {
    bounce: { sm: '0.65, 0.26, 0.56, 1.23', md: '0.8, 0.5, 0, 1.8', lg: '1, 1.5, 0, 2.2' },
  },
  // The clamp works only together with the `-webkit-box` display and the vertical orientation, and
  // `overflow` hides the lines beyond it. `whiteSpace` undoes an inherited `nowrap`, which would
  // leave a single line to clamp.
  lineClamp: (lines: number | string) => ({
    '@supports': {
      '(-webkit-line-clamp: 1)': {
        overflow: 'hidden',
        textOverflow: 'ellipsis',
        whiteSpace: 'initial',
        display: '-webkit-box',
        WebkitLineClamp: lines,
        WebkitBoxOrient: 'vertical' as const,
      },
    },
  }),
  mixins: { wordBreak },
  screens: {
    screenXsMin: 321,
    screenSmMin: 376,
    screenMdMin: 601,
    screenLgMin: 769,
    screenXlgMin: 1025,
  },
  zIndex: {
    INDIVIDUAL_LEARNER_CARD_MENU: 2,
    BRAIN_BOOST_TOAST: 11,
    BRAIN_BOOST_SUMMARY: 12,
    CONFERENCE: 1038,
    ACHIEVEMENTS: 1039,
    POST_HEADER: 10000,
    APP_UPDATE: 99999,
    HOME_TABS: 99999,
    LESSON_LOADING_DIALOG: 999999,
    APP_LAUNCH: 9999999,
    PRIVACY_DIALOG: 99999999,
    ABOVE_THE_SKY: 999999999999,
  },
  screenMaxWidth: 800,
  homeScreenMaxWidth: 1200,
  topContainerHeight: 64,
  toolbarHeight: 48,
  navBarHeight: 48,
  // Gives 64 wherever there is no DOM, so a style sheet made at build time gets 64 for phones too.
  // Only a call in the browser can give 48.
  getNavbarHeight: () => navbarHeight,
};

export type Theme = typeof appTheme;

/** The content column of Home, Search and the content library. */
export const homeScreenWidth = {
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: appTheme.homeScreenMaxWidth,
  marginInline: 'auto',
  paddingInline: appTheme.space(3),
} as const;

/**
 * Leaves the entries that are whole text styles. Another bare number in `typography` has to be
 * excluded here as well.
 */
export type TypographyVariant = Exclude<
  keyof Theme['typography'],
  'baseFontSize' | 'baseLineHeight' | 'mobileFontSize'
>;

/**
 * Expects the base theme: colours of another scheme in `theme` would remain wherever the new one
 * does not override them, and "ks-light" returns `theme` as it is. The other schemes get a new
 * object at each call, with everything but the colours shared. `drawnColors` is not applied, so in
 * "tq-light" `textBlue` reads #675DF4 here while style sheets draw #5247D9.
 */
export const themeForScheme = (scheme: ColorScheme, theme: Theme): Theme =>
  scheme === 'ks-light' ? theme : { ...theme, colors: { ...theme.colors, ...schemeColors[scheme] } };

/** The kinds of background that badges and previews are drawn on. */
export enum ColorSchemeType {
  LIGHT = 'light',
  DARK = 'dark',
}

/**
 * Without a type the light gradient is used.
 */
export const getBackgroundGradient = (type?: ColorSchemeType) =>
  type === ColorSchemeType.DARK ? 'radial-gradient(#00164E, #00122D)' : 'radial-gradient(#F3F6FB, #EBF2FF)';
