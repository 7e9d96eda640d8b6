import { colors } from '@/design/theme/colors';
import { fingerRoom } from '@/design/theme/fingerRoom';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

const { space } = appTheme;

export const form = screenStyle({ display: 'flex', flexDirection: 'column', flex: 1 }, 'Login__Form');

export const fields = screenStyle({ flex: 1 }, 'Login__Fields');

export const logo = screenStyle({ display: 'block', marginBottom: space(4) }, 'Login__Logo');

export const back = screenStyle({ marginBottom: space(2), marginInlineStart: -space(1) }, 'Login__Back');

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
