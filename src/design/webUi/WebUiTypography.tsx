import type { CSSProperties, ElementType, ReactNode } from 'react';
import { classNames, styleProps } from '../primitives/styleProps';
import { Typography } from '../primitives/Typography';
import { colors } from '../theme/colors';
import { variants } from './WebUiTypography.css';

const namedColors = {
  'white.default': colors.fixedWhite,
  'black.default': colors.tqBlack,
  'inverse.text.default': colors.fixedWhite,
  'surface.text.default': colors.text,
  'surface.text.weaker': colors.textMuted,
} as const;

type WebUiTypographyProps = {
  variant: keyof typeof variants;
  component?: ElementType;
  /** One of the names above, or any colour. */
  color?: keyof typeof namedColors | (string & {});
  textAlign?: CSSProperties['textAlign'];
  /** Cuts the text after so many lines. */
  clamp?: number;
  className?: string;
  testId?: string;
  /** Markup from outside, in place of children. */
  html?: string;
  children?: ReactNode;
};

/** Titles, and the words on cards. */
export function WebUiTypography({ variant, component = 'p', color, clamp, className, ...props }: WebUiTypographyProps) {
  const given = namedColors[color as keyof typeof namedColors] ?? color;
  return (
    <Typography
      as={component}
      color={given ? 'inherit' : 'text'}
      lineClamp={clamp}
      {...styleProps({ color: given }, classNames(variants[variant], className))}
      {...props}
    />
  );
}
