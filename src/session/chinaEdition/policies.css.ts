/*
 * Lays out the policy dialog as a centred column and styles the HTML inside it.
 */
import { globalStyle } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

const { space, screenMaxWidth, zIndex } = appTheme;

/**
 * A plain style object, not a class: the dialogs take it as dialogWrapperStyle.
 */
export const layer = { zIndex: zIndex.PRIVACY_DIALOG };

export const column = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    gap: space(2),
    boxSizing: 'border-box',
    maxWidth: screenMaxWidth,
    height: '100%',
    margin: '0 auto',
    padding: space(3),
  },
  'PolicyTextDialog__Column',
);

/**
 * Takes the height left over and scrolls by itself, so the close button stays in view.
 */
export const document = componentStyle(
  { flex: 1, overflowY: 'auto', color: colors.text, overflowWrap: 'anywhere' },
  'PolicyTextDialog__Document',
);

globalStyle(`${document} > header`, { textAlign: 'center' });
globalStyle(`${document} p`, { margin: `0 0 ${space(1.5)}px` });
