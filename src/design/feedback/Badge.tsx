/*
 * Draws its children and lays a counter or a plain dot over their edge. `value` decides whether
 * anything is drawn and what it says, while `placeAt` turns the anchor into offsets and a shift by
 * half the badge's own size.
 */
import type { CSSProperties, ReactNode } from 'react';
import { classNames, styleProps } from '../primitives/styleProps';
import { colors } from '../theme/colors';
import type { ColorName } from '../theme/palettes';
import * as styles from './Badge.css';

type Anchor = { vertical: 'top' | 'center' | 'bottom'; horizontal: 'left' | 'right' };

type BadgeProps = {
  /**
   * With a `max` of 99, a value of 99 shows as "99" and 100 as "99+".
   */
  value?: number;
  /** Above it the badge only says that there are more. */
  max?: number;
  /**
   * A dot shows no number, but a value of 0 can still hide it.
   */
  variant?: 'standard' | 'dot';
  color?: ColorName;
  /**
   * Top right unless given: `top: 0`, `right: 0` and a shift of 50% across and -50% down.
   */
  anchor?: Anchor;
  /**
   * When false, a value of exactly 0 draws no badge.
   */
  showOnEmpty?: boolean;
  className?: string;
  /** What it sits on. */
  children?: ReactNode;
  testId?: string;
};

/** The middle of the badge lies on the corner or edge. */
const placeAt = ({ vertical, horizontal }: Anchor): CSSProperties => ({
  [vertical === 'bottom' ? 'bottom' : 'top']: vertical === 'center' ? '50%' : 0,
  [horizontal === 'left' ? 'left' : 'right']: 0,
  transform: `translate(${horizontal === 'left' ? '-50%' : '50%'}, ${vertical === 'bottom' ? '50%' : '-50%'})`,
});

/** A counter on the corner of its child. */
export function Badge({
  value = 0,
  max = 99,
  variant = 'standard',
  color = 'red',
  showOnEmpty = true,
  ...props
}: BadgeProps) {
  const { anchor = { vertical: 'top', horizontal: 'right' }, className, children, testId = 'Badge' } = props;
  return (
    <span className={classNames(styles.root, className)} data-testid={testId}>
      {children}
      {(showOnEmpty || value !== 0) && (
        <span
          {...styleProps(
            { background: colors[color] },
            classNames(styles.badge, variant === 'dot' ? styles.dot : styles.standard),
            placeAt(anchor),
          )}
          data-testid={`${testId}-Wrapper`}
        >
          {variant === 'standard' && (
            <span className={styles.value} data-testid={`${testId}-Value`}>
              {value > max ? `${max}+` : value}
            </span>
          )}
        </span>
      )}
    </span>
  );
}
