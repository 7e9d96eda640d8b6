/*
 * Styles a tall header that scrolls up until a strip as high as the toolbar is left, with a
 * picture and a veil filling it.
 */
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const HEIGHT = 200;
/**
 * A bare sum, valid only inside calc().
 */
const toolbarRoom = `${rem(appTheme.toolbarHeight)} + var(--sat)`;

export const scroller = componentStyle(
  {
    position: 'relative',
    flex: 1,
    minHeight: 0,
    overflowY: 'auto',
    vars: { '--covered-top': `calc(${toolbarRoom})` },
  },
  'StickyHeader__Scroller',
);

/**
 * The negative top lets the header slide out before it sticks: with 56px of toolbar room it is
 * -144px, so it sticks after 144px of scrolling and 56px stay visible.
 */
export const header = componentStyle(
  {
    position: 'sticky',
    top: `calc(${toolbarRoom} - ${HEIGHT}px)`,
    zIndex: 12,
    height: HEIGHT,
    vars: { '--covered-top': '0px' },
  },
  'StickyHeader',
);

const overHeader = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;

export const cover = componentStyle({ ...overHeader, objectFit: 'cover' }, 'StickyHeader__Cover');

/** Calms the picture behind the title of the toolbar. */
export const veil = componentStyle(
  {
    ...overHeader,
    backdropFilter: 'blur(12px)',
    opacity: 0,
    transition: `opacity ${appTheme.transition.slow}`,
    '::before': { ...overHeader, content: '', background: 'var(--ground)', opacity: 0.8 },
  },
  'StickyHeader__Veil',
);

export const collapsed = componentStyle({ opacity: 1 }, 'StickyHeader__Veil--collapsed');
