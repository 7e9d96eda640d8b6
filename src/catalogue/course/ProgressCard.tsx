/*
 * Renders a progress label on a coloured card, with an optional pill before it and optional
 * actions below. It holds no state: texts, colours and actions come from the caller, and the grid
 * areas in the stylesheet put them in place.
 */
import type { ReactNode } from 'react';
import { Tag } from '@/design/feedback/Tag';
import { classNames } from '@/design/primitives/styleProps';
import { Typography, type TypographyProps } from '@/design/primitives/Typography';
import { colors } from '@/design/theme/colors';
import type { ColorName } from '@/design/theme/palettes';
import * as styles from './ProgressCard.css';

type ProgressCardProps = {
  /**
   * Without it, or with an empty string, no pill is rendered, and the label keeps its own grid
   * area.
   */
  pillLabel?: string;
  label: ReactNode;
  labelVariant?: TypographyProps['variant'];
  /**
   * A key into `colors`, not a CSS value. The component looks it up for the inline background,
   * while the two pill colours are passed to `Tag` as names.
   */
  bgColor?: ColorName;
  pillTextColor?: ColorName;
  pillBgColor?: ColorName;
  className?: string;
  children?: ReactNode;
};

/** How far the learner is, and what is still to do. */
export const ProgressCard = ({
  pillLabel,
  label,
  labelVariant,
  bgColor = 'grey',
  pillTextColor = 'textBlue',
  pillBgColor = 'blue',
  className,
  children,
}: ProgressCardProps) => (
  <div
    className={classNames(styles.card, className)}
    style={{ background: colors[bgColor] }}
    data-testid="progress-card"
  >
    {pillLabel && (
      <Tag
        label={pillLabel}
        background={pillBgColor}
        text={pillTextColor}
        className={styles.progress}
        testId="progressPercentage"
      />
    )}
    <Typography variant={labelVariant} as="span" className={styles.label} testId="progressLabel">
      {label}
    </Typography>
    <div className={styles.actions}>{children}</div>
  </div>
);
