/*
 * Builds the classes that `Typography` joins on its element: a common root, one for each variant
 * of the theme, and extras for links and shortened texts.
 */
import { globalStyle } from '@vanilla-extract/css';
import { globalRules, primitiveStyle } from '../theme/layers.css';
import { appTheme, type TypographyVariant } from '../theme/theme';

/**
 * Left in, these three would each become a variant class below.
 */
const { baseFontSize, baseLineHeight, mobileFontSize, ...variantStyles } = appTheme.typography;

export const root = primitiveStyle(
  {
    fontFamily: appTheme.fontFamily,
    margin: 0,
    // Only long words are divided, as the language of the page does it.
    hyphens: 'auto',
    hyphenateLimitChars: '12 5 4',
  },
  'Typography__Root',
);

// Direct children take the text's colour.
globalStyle(`${root} > *`, globalRules({ color: 'inherit' }));

export const variants = Object.fromEntries(
  Object.entries(variantStyles).map(([name, rule]) => [name, primitiveStyle(rule, `Typography__${name}`)]),
) as Record<TypographyVariant, string>;

export const link = primitiveStyle(
  {
    cursor: 'pointer',
    textDecoration: 'none',
    selectors: { '&:hover, &:focus, &:active': { textDecoration: 'underline' } },
  },
  'Typography__Link',
);

/**
 * `Typography` sets `--lines` on the element, so one class serves any number of lines.
 */
export const clamped = primitiveStyle(appTheme.lineClamp('var(--lines)'), 'Typography__Clamped');
