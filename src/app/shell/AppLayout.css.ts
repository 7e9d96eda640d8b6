import { globalStyle } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { componentStyle, globalRules } from '@/design/theme/layers.css';

/** 64 px, and room for the search field when the text is larger. */
export const TOP_BAR_HEIGHT = '(24px + 2.5rem)';
export const BOTTOM_BAR_HEIGHT = 56;

/** The width from which on the menus stand at the top, as `platform.isMobile` has it. */
export const wideWindow = 'screen and (min-width: 744px)';

/** The dialogs stand after it in the page: however high something lies in here, they lie above. */
export const layout = componentStyle(
  { position: 'fixed', inset: 0, isolation: 'isolate', overflow: 'hidden', background: colors.background },
  'AppLayout',
);

const onTop = { '--nav-top': `calc(${TOP_BAR_HEIGHT} + var(--sat))`, '--nav-bottom': '0px' };

/** The room that the menus take from the screens that have them. */
export const withMenus = componentStyle({ '@media': { [wideWindow]: { vars: onTop } } }, 'AppLayout--withMenus');

export const withBottomBar = componentStyle(
  {
    vars: { '--nav-bottom': `calc(${BOTTOM_BAR_HEIGHT + 1}px + var(--sab))` },
    '@media': { [wideWindow]: { vars: onTop } },
  },
  'AppLayout--withBottomBar',
);

/** Gone with the screen that it belongs to. */
export const menus = componentStyle(
  {
    transition: 'opacity 0.3s',
    selectors: { '&[inert]': { opacity: 0 } },
  },
  'AppLayout__Menus',
);

/** The links fill their bar: what marks the focused one stays inside. */
globalStyle(`${menus} a`, globalRules({ outlineOffset: -2 }));
