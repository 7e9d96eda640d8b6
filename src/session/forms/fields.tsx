import type { ChangeEvent, ReactNode } from 'react';
import { useField } from 'react-final-form';
import { FormField } from '@/design/controls/FormField';
import { Input, type InputProps, PasswordInput } from '@/design/controls/Input';
import { WarningIcon } from '@/design/icons/firstIcons';
import { classNames } from '@/design/primitives/styleProps';
import { Typography, type TypographyProps } from '@/design/primitives/Typography';
import * as styles from './forms.css';

export const FormLabel = (props: TypographyProps) => (
  <Typography
    as="label"
    variant="subtitle1"
    textTransform="none"
    mt={3}
    mb={1}
    style={{ display: 'block' }}
    {...props}
  />
);

/** Stands inside a refused field, at its end. */
export const FieldErrorIcon = () => <WarningIcon size="sm" color="red" className={styles.fieldIcon} />;

export type Validate = (value: string) => string | undefined;

type Props = Omit<InputProps, 'name' | 'error' | 'onChange'> & {
  name: string;
  validate?: Validate;
  onChange?: (event: ChangeEvent<HTMLInputElement>) => void;
  /** Looks refused, whatever the validator says. */
  error?: boolean;
  /** What the server has against the value. It gives way to what the validator says. */
  refusal?: string;
  /** Of the element that tells what is asked of the value. */
  rulesId?: string;
};

/** A field that tells the form its value, and the learner what is wrong with it once they have been there. */
function useFormField({ name, validate, onChange, error, refusal, rulesId, ...props }: Props) {
  const { input, meta } = useField<string>(name, { validate, format: (value) => value ?? '', parse: (value) => value });
  const message: string | undefined = (meta.touched && meta.error) || refusal;
  const field = {
    ...props,
    ...input,
    type: props.type,
    onChange(event: ChangeEvent<HTMLInputElement>) {
      input.onChange(event);
      onChange?.(event);
    },
    hasMargin: false,
    className: classNames(styles.field, props.className),
  };
  const frame = {
    name: props.id ?? name,
    error: message || error,
    rulesId,
    errorVariant: 'small',
    errorTestId: 'form-errors',
  } as const;
  return { field, frame };
}

type TextFieldProps = Props & {
  /** Inside the field, at its end. A refused field has a sign of its own there. */
  customIcon?: ReactNode;
};

export function FormTextField({ customIcon, ...props }: TextFieldProps) {
  const { field, frame } = useFormField(props);
  return (
    <FormField {...frame}>
      <div className={styles.inputRow}>
        <Input {...field} />
        {customIcon ?? (frame.error && <FieldErrorIcon />)}
      </div>
    </FormField>
  );
}

export function FormPasswordField(props: Props) {
  const { field, frame } = useFormField(props);
  return (
    <FormField {...frame}>
      <PasswordInput {...field} iconColor={frame.error ? 'red' : undefined} />
    </FormField>
  );
}
