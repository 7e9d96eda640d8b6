/*
 * Styles the parts a screen is built from: a middle that scrolls, a bar above it and a footer that
 * sticks. They all go into the primitives layer, so rules in the later layers win over them.
 */
import { colors } from '../theme/colors';
import { primitiveStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { screens, space, topContainerHeight } = appTheme;

export const content = primitiveStyle(
  { boxSizing: 'border-box', width: '100%', height: '100%', overflowX: 'hidden', overflowY: 'auto' },
  'ContentContainer',
);

export const topBar = primitiveStyle(
  {
    boxSizing: 'border-box',
    display: 'flex',
    alignItems: 'center',
    width: '100%',
    minHeight: topContainerHeight,
    paddingTop: 'env(safe-area-inset-top)',
    borderBottom: `1px solid ${colors.grey}`,
    background: colors.white,
    color: colors.text,
  },
  'TopBarContainer',
);

/**
 * The bar spans the whole screen, while its content stops at `screenXlgMin` and is centred by the
 * auto margins.
 */
export const topBarContent = primitiveStyle(
  {
    boxSizing: 'border-box',
    display: 'flex',
    alignItems: 'center',
    width: '100%',
    maxWidth: screens.screenXlgMin,
    margin: '0 auto',
    padding: `${space(0.5)}px ${space(3.5)}px`,
  },
  'TopBarContent',
);

/**
 * Sticky keeps the footer in the flow, so it takes its own room after the content instead of
 * hiding its end.
 */
export const footer = primitiveStyle(
  {
    position: 'sticky',
    bottom: 0,
    insetInline: 0,
    boxSizing: 'border-box',
    paddingBottom: `calc(env(safe-area-inset-bottom) + ${space(2)}px)`,
    borderTop: `1px solid ${colors.grey}`,
    background: colors.background,
  },
  'StickyFooter',
);

export const placeholder = primitiveStyle(
  { boxSizing: 'border-box', width: '100%', height: '100%', padding: '0 24px', textAlign: 'center' },
  'DetailPlaceholderLabel',
);
