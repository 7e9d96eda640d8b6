/*
 * Styles the bar at the top of wide windows, for both the old and the new menu. The bar spans the
 * window, while its content is centred and limited to the width of the home screen. Within that
 * row the items take the free space and push what follows them to the far end.
 */
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';
import { TOP_BAR_HEIGHT } from '../AppLayout.css';

const { homeScreenMaxWidth, space } = appTheme;

/**
 * The content is 1 px lower than TOP_BAR_HEIGHT because this bottom border adds that pixel. The
 * --sat padding comes on top of both.
 */
export const bar = componentStyle(
  {
    position: 'absolute',
    inset: '0 0 auto',
    // The search panel hangs down over the screen.
    zIndex: 10,
    paddingTop: 'var(--sat)',
    borderBottom: `1px solid ${colors.grey}`,
    background: colors.white,
  },
  'DesktopNav',
);

/** As wide as what stands below it. */
export const content = componentStyle(
  {
    display: 'flex',
    alignItems: 'center',
    gap: space(2),
    boxSizing: 'border-box',
    height: `calc(${TOP_BAR_HEIGHT} - 1px)`,
    maxWidth: homeScreenMaxWidth,
    margin: 'auto',
    padding: `0 ${space(2)}px`,
  },
  'DesktopNav__Content',
);

export const logo = componentStyle(
  { display: 'flex', alignItems: 'center', height: '100%', padding: `0 ${space(1.5)}px` },
  'DesktopNav__Logo',
);

/**
 * Without minWidth 0 the row could not become narrower than its titles and would push out its
 * neighbours.
 */
export const items = componentStyle({ display: 'flex', flex: 1, minWidth: 0, height: '100%' }, 'DesktopNav__Items');

/**
 * The transparent borders reserve 2 px, so a title does not jump when its item becomes active; the
 * one on top keeps it centred.
 */
export const item = componentStyle(
  {
    display: 'flex',
    alignItems: 'center',
    padding: `0 ${space(1.5)}px`,
    borderBottom: '2px solid transparent',
    borderTop: '2px solid transparent',
    color: colors.textMuted,
    transition: `color ${appTheme.transition.fast}`,
    selectors: {
      '&:hover': { color: colors.text },
      '&.active': { borderBottomColor: colors.blue, color: colors.text },
    },
  },
  'DesktopNavItem',
);

/**
 * The padding makes 40 + 2 * 2 = 44 px. The ring is a shadow and so takes no room in the row.
 */
export const profile = componentStyle(
  {
    display: 'flex',
    // With the picture of 40 px, enough for a finger.
    padding: 2,
    borderRadius: '50%',
    selectors: { '&[aria-current]': { boxShadow: `0 0 0 2px ${colors.blue}` } },
  },
  'DesktopNav__Profile',
);
