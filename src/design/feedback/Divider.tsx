import { colors } from '../theme/colors';
import type { ColorName } from '../theme/palettes';
import { getSpacing, type SpaceValue } from '../theme/spacing';

type DividerProps = {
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
  const line = `1px solid ${colors[color]}`;
  const style = isVertical
    ? {
        alignSelf: 'stretch',
        margin: `${getSpacing(marginTop)}px ${getSpacing(margin)}px ${getSpacing(marginBottom)}px`,
        borderLeft: line,
      }
    : { margin: `${getSpacing(margin ?? marginTop)}px 0 ${getSpacing(margin ?? marginBottom)}px`, borderTop: line };
  return <hr style={{ flex: 'none', border: 0, ...style }} data-testid={testId} />;
}
