/*
 * Holds the styles shared by the account forms: fields and their icons, links within sentences,
 * the password rules and the fade.
 */
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { space } = appTheme;

export const messageLink = componentStyle(
  { color: colors.textBlue, textDecoration: 'underline' },
  'ServerErrorMessage__Link',
);

export const field = componentStyle({ height: rem(48) }, 'FormTextField');

/**
 * Placed against inputRow. It lets presses through, so a tap on the icon still reaches the input.
 */
export const fieldIcon = componentStyle(
  {
    position: 'absolute',
    insetInlineEnd: space(1.5),
    top: '50%',
    transform: 'translateY(-50%)',
    pointerEvents: 'none',
  },
  'FieldErrorIcon',
);

export const inputRow = componentStyle({ position: 'relative' }, 'FormTextField__Row');

/**
 * Strips a button of its look, so that the buttons in PolicyLinks and the anchors in PolicyLink
 * read alike.
 */
export const inlineLink = componentStyle(
  {
    padding: 0,
    border: 0,
    background: 'none',
    color: 'inherit',
    font: 'inherit',
    textDecoration: 'underline',
    cursor: 'pointer',
  },
  'TermsAndPrivacyConsent__Link',
);

/**
 * Shares the width 5 to 7: of 240 pixels left after the gap, 100 and 140.
 */
export const rules = componentStyle(
  {
    display: 'grid',
    gridTemplateColumns: '5fr 7fr',
    gap: `${space()}px ${space(2)}px`,
    margin: `${space(1.5)}px 0 0`,
    padding: 0,
    listStyle: 'none',
    // Large text leaves no room for two beside each other.
    '@media': { [`(max-width: ${rem(200)})`]: { gridTemplateColumns: '1fr' } },
  },
  'RuleList',
);

export const rule = componentStyle({ display: 'flex', alignItems: 'center', gap: space() }, 'RuleList__Rule');

/**
 * The starting style fades an element in when it is inserted; inert, set by FadeInOutBox on
 * leaving, fades it out.
 */
export const fading = componentStyle(
  {
    transition: 'opacity 200ms linear',
    '@starting-style': { opacity: 0 },
    selectors: { '&[inert]': { opacity: 0 } },
  },
  'FadeInOutBox',
);

/**
 * Keeps long rule text from squeezing the icon.
 */
export const sign = componentStyle({ flex: 'none' }, 'RuleList__Sign');
