import { globalStyle } from '@vanilla-extract/css';
import { componentRules, screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { space } = appTheme;

// The cards are white at night, too.
const WORDS = '#1F2533';
const QUIET = '#545F70';

/** With large text on a phone the words stand below the picture. */
const narrow = `(width < ${rem(256)})`;

export const card = screenStyle(
  { marginBottom: space(), color: WORDS, textAlign: 'left', '@media': { [narrow]: { paddingInlineStart: 0 } } },
  'PrizeCard',
);
export const thumb = screenStyle(
  { aspectRatio: '1', selectors: { [`${card} > &`]: { '@media': { [narrow]: { position: 'relative' } } } } },
  'PrizeThumb',
);
export const picture = screenStyle(
  { display: 'block', width: '100%', height: '100%', objectFit: 'cover' },
  'PrizeThumb__Picture',
);
export const price = screenStyle(
  {
    // A disc that grows with its number
    width: 'max-content',
    minWidth: 40,
    padding: '0 6px',
    borderRadius: 20,
    fontSize: 14,
    whiteSpace: 'nowrap',
    // White on a pale disc can be read with it.
    textShadow: '0 0 1px #1d2d43, 0 0 2px #1d2d43, 0 1px 2px #1d2d43',
  },
  'PrizeThumb__Price',
);
globalStyle(`${price} sup`, componentRules({ fontSize: '0.72em', lineHeight: 0, verticalAlign: '0.35em' }));

export const words = screenStyle(
  { padding: `${space(1.5)}px ${space(2)}px`, overflowWrap: 'anywhere' },
  'PrizeCard__Words',
);
export const name = screenStyle(
  { margin: 0, fontSize: rem(16), lineHeight: rem(24), fontWeight: 600 },
  'PrizeCard__Name',
);
export const time = screenStyle(
  { display: 'block', color: QUIET, fontSize: rem(14), lineHeight: rem(20) },
  'PrizeCard__Time',
);
export const text = screenStyle({ margin: '6px 0 0', fontSize: rem(14), lineHeight: rem(20) }, 'PrizeCard__Text');
export const empty = screenStyle({ margin: space(2) }, 'Prizes__Empty');
