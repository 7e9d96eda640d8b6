import type { CSSProperties } from 'react';
import { Box, type BoxProps } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { colors } from '../theme/colors';
import type { ColorName } from '../theme/palettes';
import * as styles from './scrollShadowBox.css';

type ScrollShadowBoxProps = BoxProps & {
  scrollDirection?: 'horizontal' | 'vertical';
  /** How long it may be in the direction in which it scrolls. */
  maxScrollSize?: CSSProperties['maxHeight'];
  scrollBackgroundColor?: ColorName;
  /** The shadow's opacity. */
  scrollShadowStrength?: number;
  /** In percent. */
  shadowSize?: number;
  showScrollBar?: boolean;
};

/** Scrolls, with a shadow at each edge behind which there is more. */
export function ScrollShadowBox({
  scrollDirection,
  maxScrollSize,
  scrollBackgroundColor = 'white',
  scrollShadowStrength = 0.1,
  shadowSize = 100,
  showScrollBar = false,
  className,
  style,
  ...props
}: ScrollShadowBoxProps) {
  const values = {
    '--room': typeof maxScrollSize === 'number' ? `${maxScrollSize}px` : maxScrollSize,
    '--ground': colors[scrollBackgroundColor],
    '--strength': scrollShadowStrength,
    '--size': `${shadowSize}%`,
  } as CSSProperties;
  return (
    <Box
      className={classNames(
        scrollDirection === 'horizontal' ? styles.horizontal : styles.vertical,
        !showScrollBar && styles.withoutScrollBar,
        className,
      )}
      style={{ ...values, ...style }}
      {...props}
    />
  );
}
