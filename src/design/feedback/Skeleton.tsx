/*
 * Renders either a single circle or a column of bars. Both are hidden from screen readers unless
 * the caller's props say otherwise, and the caller's `style` is merged last, so it can override
 * `width` and `height`.
 */
import type { ComponentPropsWithRef } from 'react';
import { classNames } from '../primitives/styleProps';
import * as styles from './Skeleton.css';

type SkeletonProps = ComponentPropsWithRef<'div'> & {
  variant?: 'block' | 'text' | 'circular';
  /** How many bars. */
  rows?: number;
  width?: number | string;
  height?: number | string;
};

/** Keeps the shape of what is still loading. */
export function Skeleton({ variant = 'block', rows = 1, width = '100%', height, ...props }: SkeletonProps) {
  const { className, style, ...rest } = props;
  if (variant === 'circular') {
    // Without a height the width serves for both: a width of 40 gives a 40 by 40 circle.
    const size = { width, height: height ?? width };
    return (
      <div
        aria-hidden
        {...rest}
        className={classNames(styles.bar, styles.circle, className)}
        style={{ ...size, ...style }}
      />
    );
  }
  // The bars share the height of the wrapper equally, and the gap between them is added only from
  // two rows up. With `rows` at 0 the wrapper stays, but empty.
  return (
    <div
      aria-hidden
      {...rest}
      className={classNames(styles.wrapper, rows > 1 && styles.lines, className)}
      style={{ width, height, ...style }}
    >
      {Array.from({ length: rows }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the bars are all alike
        <div key={row} className={styles.bar} />
      ))}
    </div>
  );
}
