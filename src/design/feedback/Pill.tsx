/*
 * Renders one set of props as either a button or a span, depending on whether there is an
 * `onClick`. Classes and colours are put together once and shared, so both forms look alike apart
 * from the pressable class.
 */
import type { MouseEventHandler, ReactNode } from 'react';
import { classNames, styleProps } from '../primitives/styleProps';
import { colorOf, colors } from '../theme/colors';
import type { ColorName } from '../theme/palettes';
import * as styles from './Pill.css';

type PillProps = {
  /** A colour token, or any colour. */
  backgroundColor?: string;
  /**
   * Looked up straight in `colors`, so unlike the background it has to be a token.
   */
  textColor?: ColorName;
  space?: keyof typeof styles.spaces;
  className?: string;
  onClick?: MouseEventHandler<HTMLElement>;
  'aria-label'?: string;
  testId?: string;
  children?: ReactNode;
};

/** A rounded chip with a few words; with `onClick` it is a button. */
export function Pill({
  backgroundColor = 'grey',
  textColor = 'text',
  space = 'mini',
  testId = 'pill',
  ...props
}: PillProps) {
  // `className` is taken out to be joined with the chip's own classes. The handler, the label and
  // the children stay in `rest`.
  const { className, ...rest } = props;
  const shared = {
    ...rest,
    ...styleProps(
      { background: colorOf(backgroundColor), color: colors[textColor] },
      classNames(styles.pill, styles.spaces[space], props.onClick && styles.pressable, className),
    ),
    'data-testid': testId,
  };
  // `type="button"` keeps a chip inside a form from submitting it.
  return props.onClick ? <button type="button" {...shared} /> : <span {...shared} />;
}
