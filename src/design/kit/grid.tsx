/*
 * Wraps the grid styles in React components; `Col` hands its size props to the style sheet as
 * custom properties.
 */
import type { ComponentPropsWithRef, CSSProperties } from 'react';
import { classNames } from '../primitives/styleProps';
import * as styles from './grid.css';

export const Row = ({ className, ...props }: ComponentPropsWithRef<'div'>) => (
  <div className={classNames(styles.row, className)} {...props} />
);

/** How many of twelve columns it takes, from each window width on. */
type ColProps = ComponentPropsWithRef<'div'> & { [Size in styles.ColumnSize]?: number };

export function Col({ xs, sm, md, lg, xlg, className, style, ...props }: ColProps) {
  // React leaves out undefined values, so a size that isn't given falls back to the next smaller
  // one in the style sheet. The cast is needed because `CSSProperties` knows no custom properties.
  const widths = { '--xs': xs, '--sm': sm, '--md': md, '--lg': lg, '--xlg': xlg } as CSSProperties;
  return <div className={classNames(styles.col, className)} style={{ ...widths, ...style }} {...props} />;
}
