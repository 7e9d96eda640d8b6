import type { ReactNode } from 'react';
import { Box } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { Typography, type TypographyProps } from '../primitives/Typography';
import type { SpacingProps } from '../theme/spacing';
import * as styles from './Label.css';

/** The words above a field. */
export const Label = ({ variant = 'subtitle1', mb = 0.5, testId = 'label', className, ...props }: TypographyProps) => (
  <Typography
    as="label"
    variant={variant}
    mb={mb}
    testId={testId}
    className={classNames(styles.label, className)}
    {...props}
  />
);

type FormFieldProps = {
  name: string;
  label?: ReactNode;
  helperText?: string;
  /** A text is shown; a mere `true` leaves it to the field to look refused. */
  error?: ReactNode;
  spacing?: SpacingProps;
  isFullWidth?: boolean;
  className?: string;
  children: ReactNode;
};

/** A field with its label, and below it what helps or what is wrong. */
export function FormField({
  name,
  label,
  helperText,
  error,
  spacing,
  isFullWidth,
  className,
  children,
}: FormFieldProps) {
  return (
    <Box flex flexDirection="column" flexBasis={isFullWidth ? '100%' : undefined} {...spacing} className={className}>
      {label && <Label htmlFor={name}>{label}</Label>}
      {children}
      {!error && helperText && (
        <Typography variant="subtext" color="textMuted" mt={0.5} testId={`${name}-helper-text`}>
          {helperText}
        </Typography>
      )}
      {error && error !== true && (
        <Typography variant="subtext" color="red" mt={0.5} role="alert" testId={`${name}-input-error`}>
          {error}
        </Typography>
      )}
    </Box>
  );
}
