import type { ChangeEvent, ReactNode } from 'react';
import { useField } from 'react-final-form';
import { Input, type InputProps, PasswordInput } from '@/design/controls/Input';
import { WarningIcon } from '@/design/icons/icons';
import { Typography, type TypographyProps } from '@/design/primitives/Typography';
import * as styles from './forms.css';

export const FormLabel = (props: TypographyProps) => (
  <Typography as="label" variant="subtitle1" textTransform="none" mb={0.5} style={{ display: 'block' }} {...props} />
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
  /** Inside the field, at its end. */
  customIcon?: ReactNode;
};

/** A field that tells the form its value, and the learner what is wrong with it once they have been there. */
function useFormField({ name, validate, onChange, error = false, ...props }: Props) {
  const { input, meta } = useField<string>(name, { validate, format: (value) => value ?? '', parse: (value) => value });
  const message: string | undefined = meta.touched ? meta.error : undefined;
  const change = (event: ChangeEvent<HTMLInputElement>) => {
    input.onChange(event);
    onChange?.(event);
  };
  const field = {
    ...input,
    onChange: change,
    hasMargin: false,
    error: error || Boolean(message),
    'aria-describedby': message ? `${name}-error` : props['aria-describedby'],
  };
  const line = message && (
    <Typography variant="small" color="red" as="p" id={`${name}-error`} role="alert" testId="form-errors">
      {message}
    </Typography>
  );
  return { field, line };
}

const inputPropsOf = ({ validate: _v, onChange: _c, error: _e, customIcon: _i, ...props }: Props) => props;

export function FormTextField(props: Props) {
  const { field, line } = useFormField(props);
  return (
    <div className={styles.fieldBox}>
      <div className={styles.inputRow}>
        <Input {...inputPropsOf(props)} {...field} type={props.type} />
        {props.customIcon}
      </div>
      {line}
    </div>
  );
}

export function FormPasswordField(props: Props) {
  const { field, line } = useFormField(props);
  return (
    <div className={styles.fieldBox}>
      <PasswordInput {...inputPropsOf(props)} {...field} iconColor={field.error ? 'red' : undefined} />
      {line}
    </div>
  );
}
