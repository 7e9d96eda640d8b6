import { type ComponentPropsWithRef, createContext, type ReactNode, useContext } from 'react';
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

type FieldProps = Pick<ComponentPropsWithRef<'input'>, 'id' | 'aria-describedby' | 'aria-invalid'>;

const FieldContext = createContext<FieldProps>({});

/** What ties a field to its label and to the words below it. What the field is given itself wins. */
export const useFieldProps = () => useContext(FieldContext);

type FormFieldProps = {
  /** The id of the field. */
  name: string;
  label?: ReactNode;
  helperText?: string;
  /** A text is shown; a mere `true` leaves it to the field to look refused. */
  error?: ReactNode;
  /** Of the element that tells what is asked of the value, if that is no part of this. */
  rulesId?: string;
  errorVariant?: TypographyProps['variant'];
  errorTestId?: string;
  spacing?: SpacingProps;
  isFullWidth?: boolean;
  className?: string;
  children: ReactNode;
};

/** A field with its label, and below it what helps or what is wrong. An `Input` in it needs no more to be tied to them. */
export function FormField({
  name,
  label,
  helperText,
  error,
  rulesId,
  errorVariant = 'subtext',
  errorTestId = `${name}-input-error`,
  spacing,
  isFullWidth,
  className,
  children,
}: FormFieldProps) {
  const messageId = `${name}-message`;
  const message = error ? error !== true && error : helperText;
  const field = {
    id: name,
    'aria-describedby': [message && messageId, rulesId].filter(Boolean).join(' ') || undefined,
    'aria-invalid': Boolean(error) || undefined,
  };
  return (
    <Box flex flexDirection="column" flexBasis={isFullWidth ? '100%' : undefined} {...spacing} className={className}>
      {label && <Label htmlFor={name}>{label}</Label>}
      <FieldContext value={field}>{children}</FieldContext>
      {message && (
        <Typography
          // An error that takes the place of a hint is a line of its own, so that it is read out.
          key={error ? 'error' : 'hint'}
          as="p"
          mt={0.5}
          id={messageId}
          {...(error
            ? { variant: errorVariant, color: 'red', role: 'alert', testId: errorTestId }
            : { variant: 'subtext', color: 'textMuted', testId: `${name}-helper-text` })}
        >
          {message}
        </Typography>
      )}
    </Box>
  );
}
