import type { ComponentPropsWithRef, ReactNode } from 'react';
import { colorOf, colors } from '../theme/colors';
import type { ColorName } from '../theme/palettes';
import { appTheme, rem } from '../theme/theme';

export type IconProps = Omit<
  ComponentPropsWithRef<'svg'>,
  'd' | 'fillRule' | 'color' | 'stroke' | 'width' | 'height'
> & {
  size?: keyof typeof appTheme.iconSizes;
  /** Pixels; each overrides the size for its own dimension. */
  width?: number;
  height?: number;
  /** A colour token, or any colour. Without it the icon takes the colour of the control around it, else that of text. */
  color?: string;
  stroke?: ColorName;
  strokeWidth?: number;
  testId?: string;
  /** More drawing, under the path. */
  children?: ReactNode;
};

type BaseIconProps = IconProps & { d: string; fillRule?: 'evenodd' | 'nonzero' };

/** One path in an area of 24 × 24. */
export function BaseIcon({ d, fillRule, size = 'sm', color, children, ...props }: BaseIconProps) {
  const { width, height, stroke, strokeWidth, testId = 'icon', ...rest } = props;
  const isNamed = Boolean(rest['aria-label'] || rest['aria-labelledby']);
  return (
    <svg
      viewBox="0 0 24 24"
      data-testid={testId}
      width={rem(width ?? appTheme.iconSizes[size])}
      height={rem(height ?? appTheme.iconSizes[size])}
      fill={color === undefined ? `var(--icon-color, ${colors.text})` : colorOf(color)}
      // An icon without a name only repeats what the text beside it says.
      aria-hidden={isNamed ? undefined : true}
      role={isNamed ? 'img' : undefined}
      {...rest}
    >
      {children}
      <path d={d} fillRule={fillRule} stroke={stroke && colors[stroke]} strokeWidth={strokeWidth} />
    </svg>
  );
}

/** A named icon: the base icon with its drawing. */
export const createIcon = (displayName: string, d: string, fillRule?: BaseIconProps['fillRule']) =>
  Object.assign((props: IconProps) => <BaseIcon {...props} d={d} fillRule={fillRule} />, { displayName });
