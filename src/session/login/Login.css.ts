import { colors } from '@/design/theme/colors';
import { fingerRoom } from '@/design/theme/fingerRoom';
import { screenStyle } from '@/design/theme/layers.css';
import { tints } from '@/design/theme/mixed';
import { appTheme } from '@/design/theme/theme';

const { space, transition } = appTheme;

export const form = screenStyle({ display: 'flex', flexDirection: 'column', flex: 1 }, 'Login__Form');

/** The way back stands higher than the logo whose place it takes. */
export const head = screenStyle(
  {
    transition: `margin-top ${transition.slow}`,
    selectors: { '&[data-has-back]': { marginTop: -space(4) } },
  },
  'Login__Head',
);

export const logo = screenStyle({ display: 'block', marginBottom: space(3) }, 'Login__Logo');

export const back = screenStyle(
  { width: 44, height: 44, marginBottom: space(1.5), marginInlineStart: -space(1.5) },
  'Login__Back',
);

export const otherWays = screenStyle(
  { flex: 1, display: 'flex', flexDirection: 'column', justifyContent: 'flex-end', marginTop: space(3) },
  'Login__OtherWays',
);

/** On phones the other ways lie on the front of a shelf, from edge to edge. */
export const shelf = screenStyle(
  {
    margin: `0 ${-space(3)}px calc(${-space(3)}px - env(safe-area-inset-bottom))`,
    padding: `${space(2)}px ${space(3)}px calc(${space(3)}px + env(safe-area-inset-bottom))`,
    background: colors.lightGrey,
  },
  'Login__Shelf',
);

export const stillLifeRoom = screenStyle(
  { position: 'relative', flex: '1 1 0', minHeight: 0, marginInline: -space(3), containerType: 'size' },
  'Login__StillLifeRoom',
);

export const tint = tints('white', [9, 10, 12, 16, 24, 30, 34, 37, 52]);
export const stillLife = screenStyle(
  {
    // Safari gives a room that grows no height to measure by, unless what is in it is placed.
    position: 'absolute',
    width: '100%',
    height: '100%',
    '@container': { '(height < 120px)': { display: 'none' } },
  },
  'Login__StillLife',
);

/** A button that reads like a line of text. */
export const textButton = screenStyle(
  {
    minHeight: 44,
    padding: 0,
    border: 0,
    background: 'none',
    color: colors.textMuted,
    font: 'inherit',
    cursor: 'pointer',
    selectors: { '&:hover': { textDecoration: 'underline' } },
  },
  'Login__TextButton',
);

export const link = screenStyle(
  { ...fingerRoom, display: 'inline-block', color: colors.textBlue, textDecoration: 'underline' },
  'Login__Link',
);
