/*
 * A text input in a bordered row, with room for something before and after the text. `FormField`
 * around it carries the label, the helper text and the error, while the row marks itself as
 * invalid for the style sheet.
 */
import type { ComponentPropsWithRef, ReactNode } from 'react';
import { FormField, useFieldProps } from '@/design/controls/FormField';
import { WarningIcon } from '@/design/icons/icons';
import { classNames } from '@/design/primitives/styleProps';
import type { SpacingProps } from '@/design/theme/spacing';
import * as styles from './Register.css';

/**
 * A component of its own, because the hook has to run beneath `FormField` to find the field it
 * belongs to. The caller's props come second and win, even where they are undefined.
 */
const TiedInput = (props: ComponentPropsWithRef<'input'>) => <input {...useFieldProps()} {...props} />;

type Props = Omit<ComponentPropsWithRef<'input'>, 'name'> & {
  name: string;
  label?: ReactNode;
  helperText?: string;
  /** In the same row, before and after what is typed. */
  inputPrefix?: ReactNode;
  /**
   * Takes the place of the warning sign that an error would otherwise put here.
   */
  inputSuffix?: ReactNode;
  error?: ReactNode;
  isFullWidth?: boolean;
  isTransparent?: boolean;
  spacing?: SpacingProps;
  testId?: string;
};

/**
 * What is not named here goes on to the input. `className` is an exception: it lands on the field
 * around the row, as the input has a fixed class.
 */
export function RegisterTextInput({
  label,
  helperText,
  inputPrefix,
  inputSuffix,
  error,
  isFullWidth,
  isTransparent,
  spacing,
  className,
  testId = 'input',
  ...input
}: Props) {
  const sign = error ? <WarningIcon size="sm" color="red" /> : undefined;
  return (
    <FormField
      name={input.id ?? input.name}
      label={label}
      helperText={helperText}
      error={error}
      errorVariant="small"
      isFullWidth={isFullWidth}
      spacing={spacing}
      className={className}
    >
      <span
        className={classNames(styles.inputRow, isTransparent && styles.transparent)}
        data-invalid={Boolean(error) || undefined}
      >
        {inputPrefix}
        <TiedInput data-testid={testId} {...input} className={styles.input} />
        {inputSuffix ?? sign}
      </span>
    </FormField>
  );
}
