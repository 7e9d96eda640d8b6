/*
 * Draws a radio button as a native input followed by a styled span, inside a label that makes the
 * words clickable too. It keeps no state: `checked`, `name` and `onChange` pass straight to the
 * input, and the browser groups inputs by `name`.
 */
import type { ComponentPropsWithRef, CSSProperties, ReactNode } from 'react';
import { classNames, styleProps } from '../primitives/styleProps';
import { Typography } from '../primitives/Typography';
import * as styles from './choices.css';

/**
 * The native `title` takes only a string, so it makes way for one that accepts any content.
 */
type RadioProps = Omit<ComponentPropsWithRef<'input'>, 'title' | 'type'> & {
  title?: ReactNode;
  description?: ReactNode;
  isDisabled?: boolean;
  alignItems?: CSSProperties['alignItems'];
  testId?: string;
  labelTestId?: string;
};

export function Radio({ title, description, children, alignItems = 'center', testId = 'radio', ...props }: RadioProps) {
  // `className` is taken out for the label; left in `rest` it would be lost, since the input sets
  // its own.
  const { disabled, isDisabled, className, labelTestId = 'radio-label', ...rest } = props;
  const isOff = disabled || isDisabled;
  // Shared by the title and the children, so both turn muted together. `as const` keeps the
  // literal types that `Typography` expects.
  const text = { as: 'span', color: isOff ? 'textMuted' : 'text', className: styles.label } as const;
  return (
    <label {...styleProps({ alignItems }, classNames(styles.choice, className))} data-testid={labelTestId}>
      <input {...rest} type="radio" disabled={isOff} className={styles.hiddenInput} data-testid={testId} />
      <span
        className={classNames(styles.radio, alignItems === 'flex-start' && styles.radioAtTop)}
        data-testid="radio-icon"
      />
      {(title || description) && (
        <Typography {...text} variant="subtitle1">
          {title}
          {description && (
            <Typography as="span" variant="small" color="textMuted">
              {description}
            </Typography>
          )}
        </Typography>
      )}
      {children && (
        <Typography {...text} variant="normal">
          {children}
        </Typography>
      )}
    </label>
  );
}
