/*
 * Turns layout, spacing and surface properties into style rules for a `div`. The properties are
 * split off group by group, and whatever remains goes to the element as ordinary attributes.
 * `styleProps` then brings the rules together with the caller's class and style.
 */
import type { ComponentPropsWithRef, CSSProperties } from 'react';
import { colors } from '../theme/colors';
import type { ColorName } from '../theme/palettes';
import {
  getSpacing,
  marginStyles,
  paddingStyles,
  type SpaceValue,
  type SpacingProps,
  splitSpacing,
} from '../theme/spacing';
import { appTheme } from '../theme/theme';
import { styleProps } from './styleProps';

type FlexRules = Pick<
  CSSProperties,
  'flexFlow' | 'flexDirection' | 'flexWrap' | 'alignSelf' | 'justifySelf' | 'alignItems' | 'justifyContent'
>;

export type BoxProps = Omit<ComponentPropsWithRef<'div'>, 'color'> &
  SpacingProps &
  FlexRules &
  Pick<CSSProperties, 'boxSizing' | 'flexGrow' | 'flexShrink' | 'flexBasis' | 'textAlign'> & {
    testId?: string;
    /** A flex container; a text is also the box's own flex value. */
    flex?: boolean | string;
    isInline?: boolean;
    boxShadow?: keyof typeof appTheme.shadows;
    bgColor?: ColorName;
    rounded?: boolean;
    border?: boolean;
    gap?: SpaceValue;
    rowGap?: SpaceValue;
    columnGap?: SpaceValue;
  };

/**
 * A text counts like `true` here: `flex="1"` gives `flex`, or `inline-flex` with `isInline`. An
 * empty text counts as not set.
 */
const displayOf = (flex: BoxProps['flex'], isInline?: boolean) => {
  if (isInline) return flex ? 'inline-flex' : 'inline-block';
  return flex ? 'flex' : 'block';
};

/**
 * A gap that comes to 0 gives no rule, which looks the same in a flex box.
 */
const gapOf = (value?: SpaceValue) => (getSpacing(value) ? `${getSpacing(value)}px` : undefined);

/** A block with layout and spacing as properties. */
export function Box({ testId = 'block', className, style, ...props }: BoxProps) {
  const [spacing, others] = splitSpacing(props);
  // Each style property has to be taken out in one of these steps. One that is forgotten stays in
  // `rest` and ends up as an attribute of the `div`.
  const { flexFlow, flexDirection, flexWrap, alignSelf, justifySelf, alignItems, justifyContent, ...looks } = others;
  const flexRules = { flexFlow, flexDirection, flexWrap, alignSelf, justifySelf, alignItems, justifyContent };
  const { boxSizing, flexGrow, flexShrink, flexBasis, textAlign, flex, isInline, ...surface } = looks;
  const { boxShadow, bgColor, rounded, border, gap, rowGap, columnGap, ...rest } = surface;
  // The rules in `flexRules` apply only when `flex` is set, `alignSelf` and `justifySelf`
  // included. `flex` itself becomes a rule only as a text: `true` makes a container and says
  // nothing about the box's own size.
  const rules = {
    boxSizing,
    display: displayOf(flex, isInline),
    ...(flex && flexRules),
    flex: typeof flex === 'string' ? flex : undefined,
    flexGrow,
    flexShrink,
    flexBasis,
    ...paddingStyles(spacing),
    ...marginStyles(spacing),
    textAlign,
    boxShadow: boxShadow && appTheme.shadows[boxShadow],
    background: bgColor && colors[bgColor],
    borderRadius: rounded ? `${appTheme.sizes.borderRadius}px` : undefined,
    border: border ? `1px solid ${colors.greyHover}` : undefined,
    gap: gapOf(gap),
    rowGap: gapOf(rowGap),
    columnGap: gapOf(columnGap),
  };
  // `rest` follows the test id, so a `data-testid` passed directly wins over `testId`.
  return <div data-testid={testId} {...rest} {...styleProps(rules, className, style)} />;
}
