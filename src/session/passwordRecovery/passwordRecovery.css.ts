import { globalStyle } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { fingerRoom } from '@/design/theme/fingerRoom';
import { componentRules, screenStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

const { space, typography } = appTheme;

/** An address has no blanks to break at. */
export const message = screenStyle(
  { maxWidth: '100%', textAlign: 'center', textWrap: 'pretty', overflowWrap: 'anywhere' },
  'EmailLinkPage',
);
/** Nor has it other hyphens than its own. */
globalStyle(`${message} *`, componentRules({ hyphens: 'manual' }));

/** Words that can be pressed, in a line of their own. */
const textLine = {
  ...fingerRoom,
  display: 'block',
  width: 'fit-content',
  margin: `${space(3)}px auto 0`,
  padding: 0,
  border: 0,
  background: 'none',
  color: colors.textMuted,
  fontFamily: 'inherit',
  ...typography.small,
  textDecoration: 'underline',
  cursor: 'pointer',
} as const;

export const resend = screenStyle(textLine, 'ResendEmailLink');

export const backToLogin = screenStyle(textLine, 'ResetPassword__BackToLogin');

export const form = screenStyle({ width: '100%', textAlign: 'left' }, 'ResetPassword__Form');

export const page = screenStyle({ height: '100%' }, 'ResetPassword');
