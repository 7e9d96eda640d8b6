/*
 * Styles the banners on home and the carousel that holds them. A banner and a frame share one set
 * of measures, which a phone class lowers; on top lie captions, a link, and small round icons.
 * Much of it keeps white words and focus lines readable on pictures of any colour, also when the
 * text is enlarged.
 */
import { colors, withAlpha } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, homeScreenWidth, rem } from '@/design/theme/theme';
import { underLightWords } from '@/design/theme/veil';

const { space } = appTheme;

export const carousel = screenStyle({ display: 'flex', background: colors.white }, 'BannerCarousel');
/**
 * Custom properties are inherited, so the dots inside can read these. minWidth lets the flex item
 * become narrower than its content.
 */
export const pages = screenStyle(
  {
    flex: 1,
    minWidth: 0,
    // They lie on pictures of any colour.
    vars: {
      '--dots-bottom': '0px',
      '--dots-scale': '2.7',
      '--dots-filter': `drop-shadow(0 0 0.5px ${colors.fixedBlack})`,
    },
  },
  'BannerCarousel__Pages',
);
/**
 * The sides are chosen by data-direction and are logical ones, so both arrows change places in
 * right-to-left languages. Without that attribute an arrow has no side.
 */
export const arrow = screenStyle(
  {
    width: 48,
    height: 48,
    background: colors.brand,
    opacity: 0.8,
    transition: `background ${appTheme.transition.fast}`,
    selectors: {
      '&[data-direction="previous"]': { insetInlineStart: 40 },
      '&[data-direction="next"]': { insetInlineEnd: 40 },
      '&:hover': { background: colors.blue },
      '&:focus-visible': { boxShadow: `0 0 0 2px ${colors.fixedWhite}` },
    },
  },
  'BannerCarousel__Arrow',
);

/**
 * Needs "as const": otherwise values such as 'relative' widen to string and no longer fit the
 * style types.
 */
const full = {
  position: 'relative',
  boxSizing: 'border-box',
  width: '100%',
  height: 375,
  overflow: 'hidden',
  userSelect: 'none',
} as const;

export const banner = screenStyle(
  {
    ...full,
    backgroundSize: 'cover',
    backgroundPosition: 'center',
    backgroundRepeat: 'no-repeat',
  },
  'Banner',
);
/** The words stand in its lower part. Large ones need more of it, and leave the course's title two lines. */
const wordsHeight = {
  vars: { '--words': rem(80) },
  '@media': { [`(max-width: ${rem(288)})`]: { vars: { '--words': '100%' } } },
};
/**
 * The veil is solid up to the larger of 38% and the height of the words, then fades out. In a box
 * 375px high 38% is about 142px and outdoes words of 80px; at 210px the two are nearly equal, and
 * larger text makes the words win. In very narrow windows --words is 100%, so all of it is
 * covered.
 */
export const onPicture = screenStyle(
  {
    ...wordsHeight,
    ...underLightWords({
      maskImage: 'linear-gradient(to top, black max(38%, var(--words)), transparent max(52%, var(--words) + 30px))',
    }),
  },
  'Banner--onPicture',
);
/**
 * The same idea without a mask: at 210px high, 43% is about 90px against 88px for the words, so
 * slightly larger text already raises the gradient.
 */
export const onColour = screenStyle(
  {
    ...wordsHeight,
    backgroundImage: `linear-gradient(to top, ${withAlpha(colors.fixedBlack, 0.78)}, transparent max(43%, var(--words) * 1.1))`,
  },
  'Banner--onColour',
);
export const frame = screenStyle({ ...full, aspectRatio: '16 / 9' }, 'BannerFrame');
/**
 * Must stay below banner and frame: both set a height of 375, and among equally specific rules the
 * later one wins.
 */
export const onPhone = screenStyle({ height: 210 }, 'Banner--onPhone');

/**
 * The focus ring is drawn by ::after, placed against the nearest positioned ancestor, as the link
 * itself has no position. A white and a navy line together show on light and dark pictures, and
 * the ring lets presses through to the link.
 */
export const link = screenStyle(
  {
    display: 'block',
    width: '100%',
    height: '100%',
    padding: 0,
    border: 0,
    background: 'none',
    color: colors.text,
    textDecoration: 'none',
    cursor: 'pointer',
    selectors: {
      '&:focus-visible': { outline: 'none' },
      // Outside of the link the lines would be cut off, and the picture would cover those of its own.
      '&:focus-visible::after': {
        content: '',
        position: 'absolute',
        inset: 4,
        zIndex: 1,
        border: `2px solid ${colors.fixedWhite}`,
        outline: `2px solid ${colors.navy}`,
        pointerEvents: 'none',
      },
    },
  },
  'UrlWrapper__StyledAnchor',
);
export const urlIcon = screenStyle(
  {
    position: 'absolute',
    top: space(),
    insetInlineEnd: space(1.5),
    display: 'grid',
    padding: space(0.5),
    borderRadius: '50%',
    background: withAlpha(colors.fixedBlack, 0.45),
  },
  'Banner__UrlIcon',
);

/**
 * The inset leaves the top open and pins the other three sides, so the caption grows upwards from
 * the bottom edge.
 */
export const caption = screenStyle({ position: 'absolute', inset: 'auto 0 0', display: 'flex' }, 'CourseBannerCaption');
/**
 * The container type is what the query in courseTitle measures. It needs a width from outside,
 * since its content no longer counts towards it.
 */
export const captionWords = screenStyle(
  {
    ...homeScreenWidth,
    containerType: 'inline-size',
    display: 'flex',
    flexDirection: 'column',
    justifyContent: 'flex-end',
    paddingBottom: space(7),
  },
  'CourseBannerCaption__Words',
);
/** Large text leaves room for a word or two in a line. */
export const courseTitle = screenStyle(
  { '@container': { [`(width < ${rem(256)})`]: { WebkitLineClamp: 2 } } },
  'CourseBannerCaption__Title',
);
/**
 * Follows captionWords so that its smaller padding wins.
 */
export const captionOnPhone = screenStyle({ paddingBottom: rem(24) }, 'CourseBannerCaption__Words--onPhone');

/** As high as its frame; what is too wide is cut off at both sides. */
export const picture = screenStyle(
  {
    position: 'relative',
    insetInlineStart: '50%',
    display: 'block',
    height: '100%',
    maxWidth: 'none',
    translate: '-50%',
    filter: `drop-shadow(0 0 ${rem(8)} ${withAlpha(colors.fixedBlack, 0.15)})`,
  },
  'ImageBanner__Picture',
);
/**
 * The picture is positioned as well, so zIndex keeps the badge above it whatever their order.
 */
export const badge = screenStyle(
  {
    position: 'absolute',
    zIndex: 1,
    top: space(2),
    insetInlineStart: space(2),
    display: 'grid',
    placeItems: 'center',
    width: space(4),
    height: space(4),
    borderRadius: '50%',
    background: withAlpha(colors.brand, 0.3),
  },
  'ImageBanner__Badge',
);
