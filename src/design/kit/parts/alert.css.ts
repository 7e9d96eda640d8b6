/*
 * Declares the parts of an alert and some small helpers for forms and loading. Each names its base
 * by a key of `bases`. The alert's two colours are listed under `values` and read in the style as
 * custom properties of the same names.
 */
import { appTheme } from '../../theme/theme';
import { part } from './part';

const { space } = appTheme;
/**
 * Used by the container and by its `showIcon` state. The state needs its own wide padding, because
 * the base rule widens both sides there.
 */
const wide = '(min-width: 48rem)';

export const Alert__AlertContainer = part(
  'PressableBox',
  'Alert__AlertContainer',
  {
    position: 'relative',
    zIndex: 1,
    boxSizing: 'border-box',
    width: '100%',
    padding: `${space(2)}px ${space(6)}px`,
    border: '1px solid var(--borderColor)',
    borderRadius: 8,
    background: 'var(--backgroundColor)',
    selectors: { '&[role=button]': { cursor: 'pointer' } },
    '@media': { [wide]: { paddingInline: space(8) } },
  },
  {
    states: {
      showIcon: { paddingInlineStart: space(2), '@media': { [wide]: { paddingInlineStart: space(3) } } },
    },
    values: { backgroundColor: 'colour', borderColor: 'colour' },
  },
);
/**
 * Placed against the container, which is `position: relative`; the container's end padding keeps
 * the text clear of it.
 */
export const Alert__StyledCrossIcon = part('CrossIcon', 'Alert__StyledCrossIcon', {
  position: 'absolute',
  top: 20,
  insetInlineEnd: 24,
  cursor: 'pointer',
});

export const styled__StyledFullWidthBox = part('Box', 'styled__StyledFullWidthBox', { width: '100%' });
export const Loading = part('Loading', 'Loading', { display: 'flex', alignItems: 'center', height: '100%' });
export const styled__Description = part('Typography', 'styled__Description', {
  display: 'block',
  marginBottom: space(2),
});
export const styled__Required = part('Typography', 'styled__Required', { marginInlineStart: space() });
