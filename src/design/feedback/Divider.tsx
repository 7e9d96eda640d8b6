/*
 * Draws an `hr` whose margins depend on its direction, in a colour of the theme.
 */
import { classNames, styleProps } from '../primitives/styleProps';
import { colors } from '../theme/colors';
import type { ColorName } from '../theme/palettes';
import { getSpacing, type SpaceValue } from '../theme/spacing';
import * as styles from './Divider.css';

type DividerProps = {
  /**
   * On a horizontal line it wins over `marginTop` and `marginBottom`, even when it is 0. With
   * `margin` 2 and `marginTop` 1, both get 2. On a vertical line it goes to the sides, and the
   * other two keep their meaning.
   */
  margin?: SpaceValue;
  marginTop?: SpaceValue;
  marginBottom?: SpaceValue;
  color?: ColorName;
  isVertical?: boolean;
  testId?: string;
};

/** A thin line between two things. */
export function Divider({
  margin,
  marginTop,
  marginBottom,
  color = 'greyHover',
  isVertical,
  testId = 'divider',
}: DividerProps) {
  const rules = {
    marginTop: `${getSpacing(isVertical ? marginTop : (margin ?? marginTop))}px`,
    marginBottom: `${getSpacing(isVertical ? marginBottom : (margin ?? marginBottom))}px`,
    marginInlineStart: `${isVertical ? getSpacing(margin) : 0}px`,
    marginInlineEnd: `${isVertical ? getSpacing(margin) : 0}px`,
    color: colors[color],
  };
  return <hr {...styleProps(rules, classNames(styles.line, isVertical && styles.vertical))} data-testid={testId} />;
}
