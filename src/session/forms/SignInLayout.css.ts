/*
 * Styles two page frames: SignInLayout, a form column with a picture beside it on wide screens,
 * and AuthCardLayout, a scrolling page that holds a card. The components choose between the mobile
 * and wide variants, so there are no media queries here.
 */
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { middleOrTop } from '@/design/theme/middleOrTop';
import { appTheme } from '@/design/theme/theme';

const { space, sizes } = appTheme;

export const page = componentStyle({ display: 'flex', width: '100%', height: '100%' }, 'SignInLayout');

/**
 * Fills the screen on mobile. The device's safe areas are added to the padding, which keeps the
 * form clear of notches and system bars.
 */
export const column = componentStyle(
  {
    flex: '1 0 auto',
    boxSizing: 'border-box',
    width: '100%',
    overflowY: 'auto',
    background: colors.white,
    padding: `calc(env(safe-area-inset-top) + ${space(5)}px) ${space(3)}px calc(env(safe-area-inset-bottom) + ${space(3)}px)`,
  },
  'SignInLayout__Column',
);

/**
 * Joins column on the same element and overrides its flex and padding, so it has to stay below it.
 * With flex none the column keeps the inline width that SignInLayout sets, and the picture takes
 * the rest.
 */
export const narrowColumn = componentStyle(
  { flex: 'none', padding: `${space(8)}px ${space(10)}px` },
  'SignInLayout__Narrow',
);

export const content = componentStyle(
  { display: 'flex', flexDirection: 'column', minHeight: '100%' },
  'SignInLayout__Content',
);

/** The ground shows until the picture is there, and without it. */
export const picture = componentStyle(
  { flex: 1, background: `center / cover no-repeat ${colors.loginGradient}` },
  'SignInLayout__Picture',
);

/** In line with the words below it, and as large as a finger. */
export const backLink = componentStyle(
  {
    display: 'grid',
    placeItems: 'center',
    width: 44,
    height: 44,
    margin: `${-space(4)}px ${-space(1.5)}px ${space(1.5)}px`,
  },
  'SignInBackLink',
);

/**
 * With border-box the 440 pixels include padding and border.
 */
export const card = componentStyle(
  {
    boxSizing: 'border-box',
    width: '100%',
    maxWidth: 440,
    padding: space(5),
    border: `1px solid ${colors.grey}`,
    borderRadius: sizes.borderRadius,
    textAlign: 'center',
  },
  'AuthCardLayout__Card',
);

/**
 * Gives the element no box of its own: on mobile its children are laid out as direct items of
 * cardPage.
 */
export const withoutCard = componentStyle({ display: 'contents' }, 'AuthCardLayout__Content');

/**
 * Positioned so that closeLink is placed against this page and scrolls with it.
 */
export const cardPage = componentStyle(
  {
    position: 'relative',
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    boxSizing: 'border-box',
    width: '100%',
    height: '100%',
    overflowY: 'auto',
    padding: `calc(env(safe-area-inset-top) + ${space(7)}px) ${space(3)}px ${space(3)}px`,
    background: colors.white,
  },
  'AuthCardLayout',
);

export const centred = componentStyle(middleOrTop, 'AuthCardLayout--centred');

/**
 * Adds the safe area itself, because an absolutely placed element ignores its parent's padding.
 * The inline end is the right side, or the left in right-to-left languages.
 */
export const closeLink = componentStyle(
  {
    position: 'absolute',
    top: `calc(env(safe-area-inset-top) + ${space(1)}px)`,
    insetInlineEnd: space(1),
    display: 'grid',
    placeItems: 'center',
    width: 44,
    height: 44,
  },
  'AuthCardLayout__Close',
);

/** The drawings are square, with air above and below what moves. */
export const animation = componentStyle(
  {
    display: 'grid',
    alignContent: 'center',
    width: 212,
    height: 144,
    margin: `${space(3)}px auto ${space(4)}px`,
    overflow: 'hidden',
  },
  'AuthCardAnimation',
);
