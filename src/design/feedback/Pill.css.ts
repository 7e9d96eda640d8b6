/*
 * Styles the chip: its shape and type, a class that makes a button look like the plain chip, and a
 * choice of paddings.
 */
import { controlStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { fontFamily, space, typography } = appTheme;

export const pill = controlStyle(
  {
    display: 'inline-flex',
    alignItems: 'center',
    borderRadius: 28,
    fontFamily,
    ...typography.subtext,
    userSelect: 'none',
  },
  'styled__Pill',
);

export const pressable = controlStyle({ border: 0, cursor: 'pointer' }, 'styled__Pill--pressable');

/**
 * The keys are the values that the chip's `space` prop accepts, so an entry added here is at once
 * an option there.
 */
export const spaces = {
  mini: controlStyle({ padding: `${space(0.5)}px ${space()}px` }, 'styled__Pill--mini'),
  medium: controlStyle({ padding: `${space()}px ${space(2)}px` }, 'styled__Pill--medium'),
  'mini-even': controlStyle({ padding: space(0.5) }, 'styled__Pill--miniEven'),
};
