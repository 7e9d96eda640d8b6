/*
 * Styles for the performance screen: a centred card with an optional link on top, a carousel of
 * courses and a pager below. The carousel's arrows and the retry button are taken out of the flow
 * and placed over the pager. Their offsets are worked out from `PAGER`, so its height can change
 * without moving them off its middle.
 */
import { colors, withAlpha } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { space, screens, sizes } = appTheme;
/**
 * Used as a media query key, so the page and the slides change at the same width.
 */
const wideWindow = `(min-width: ${rem(screens.screenMdMin)})`;

export const screen = screenStyle(
  { padding: space(2), '@media': { [wideWindow]: { paddingBlock: space(3) } } },
  'Performance',
);
/**
 * The hidden overflow clips the link's hover colour and the slides to the rounded corners.
 */
export const card = screenStyle(
  {
    maxWidth: 640,
    marginInline: 'auto',
    overflow: 'hidden',
    border: `1px solid ${colors.grey}`,
    borderRadius: 2 * sizes.borderRadius,
    background: colors.white,
  },
  'Performance__Card',
);
export const credentials = screenStyle(
  {
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(),
    minHeight: 56,
    borderBottom: `1px solid ${colors.grey}`,
    color: colors.text,
    textDecoration: 'none',
    '@media': { '(hover: hover)': { selectors: { '&:hover': { background: withAlpha(colors.blue, 0.05) } } } },
  },
  'PerformanceMicroCredentialsLink',
);

/**
 * Positioned so that the arrows and the retry button measure from this box, whose bottom edge is
 * the pager's.
 */
export const courses = screenStyle({ position: 'relative' }, 'PerformanceCarousel');
/** Its arrows stand at the pager below it. */
export const carousel = screenStyle({ position: 'static' }, 'PerformanceCarousel__Carousel');
export const slide = screenStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    justifyContent: 'center',
    boxSizing: 'border-box',
    // With the bars above and below, the card fills a phone.
    minHeight: 'calc(100dvh - 250px)',
    padding: space(3),
    '@media': {
      [wideWindow]: { justifyContent: 'start', minHeight: 0, padding: `${space(6)}px ${space(8)}px ${space(3)}px` },
    },
  },
  'CoursePerformanceSlide',
);
export const stat = screenStyle({ marginBottom: space(5) }, 'PerformanceStatBar');
export const statWords = screenStyle(
  { display: 'flex', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space(2), marginBottom: space() },
  'PerformanceStatBar__Words',
);
/**
 * `flex: none` keeps the bar at 8px should it stand in a flex container.
 */
export const bar = screenStyle(
  { height: 8, flex: 'none', background: withAlpha(colors.blue, 0.2) },
  'PerformanceStatBar__Bar',
);

const PAGER = 80;

export const pager = screenStyle({ display: 'grid', placeItems: 'center', height: PAGER }, 'PerformancePager');
/**
 * 80 / 2 - 22 puts the lower edge at 18px, which centres an arrow 44px high on the pager. Logical
 * insets swap the sides in right-to-left languages.
 */
export const arrow = screenStyle(
  {
    top: 'auto',
    bottom: PAGER / 2 - 22,
    translate: 'none',
    background: 'none',
    boxShadow: 'none',
    color: colors.text,
    selectors: {
      '&[data-direction="previous"]': { insetInlineStart: 60 },
      '&[data-direction="next"]': { insetInlineEnd: 60 },
    },
  },
  'PerformanceCarousel__Arrow',
);
/**
 * 80 / 2 - 18 gives 22px, which centres a button 36px high.
 */
export const retry = screenStyle(
  { position: 'absolute', bottom: PAGER / 2 - 18, insetInlineEnd: 36 },
  'PerformanceCarousel__Retry',
);
