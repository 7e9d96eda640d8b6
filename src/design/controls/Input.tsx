/*
 * Renders the plain text input, and on top of it a password field with a button that shows or
 * hides the text. `Input` joins what a surrounding `FormField` provides with its own props and
 * turns its flags into classes. `PasswordInput` wraps an `Input` and switches its `type`, so
 * labels, messages and errors reach it by the same path.
 */
import { type ComponentPropsWithRef, type MouseEvent, useState } from 'react';
import { maskedInReplay } from '@/core/monitoring/monitoring';
import { useTexts } from '@/core/texts/useTexts';
import { EyeClosedIcon, EyeOpenIcon } from '../icons/firstIcons';
import { classNames } from '../primitives/styleProps';
import { IconButton, type IconButtonProps } from './Button';
import { useFieldProps } from './FormField';
import * as styles from './Input.css';

export type InputProps = ComponentPropsWithRef<'input'> & {
  isDisabled?: boolean;
  /** Room below the field. */
  hasMargin?: boolean;
  isFullWidth?: boolean;
  isTransparent?: boolean;
  /** Whether the value is refused. The message stands beside the field. */
  error?: unknown;
  overflowEllipsis?: boolean;
  testId?: string;
};

/**
 * The remaining props are spread last, so an `id` or `aria-invalid` passed by the caller overrides
 * the one from the `FormField`. Without them, the field counts as refused if either `error` or the
 * form field says so.
 */
export function Input({
  type = 'text',
  disabled,
  isDisabled,
  hasMargin = true,
  isFullWidth,
  isTransparent,
  error,
  overflowEllipsis = true,
  className,
  testId = 'input',
  ...rest
}: InputProps) {
  const field = useFieldProps();
  return (
    <input
      {...field}
      type={type}
      disabled={disabled || isDisabled}
      aria-invalid={Boolean(error) || field['aria-invalid']}
      data-testid={testId}
      className={classNames(
        styles.field,
        styles.singleLine,
        isFullWidth && styles.fullWidth,
        hasMargin && styles.withMargin,
        isTransparent && styles.transparent,
        overflowEllipsis && styles.ellipsis,
        className,
      )}
      {...rest}
    />
  );
}

/**
 * `type` is left out because the toggle decides it.
 */
type PasswordInputProps = Omit<InputProps, 'type'> & Pick<IconButtonProps, 'iconSize' | 'iconColor'>;

/** A field whose text can be shown and hidden. */
export function PasswordInput({
  iconSize = 'sm',
  iconColor = 'text',
  disabled,
  isDisabled,
  hasMargin = true,
  isFullWidth,
  className,
  testId = 'password-input',
  ...rest
}: PasswordInputProps) {
  const { t } = useTexts('tq-web-ui');
  // Each mounted field starts obscured. Nothing outside is told of the change.
  const [isObscured, setIsObscured] = useState(true);
  // The click stops here, so handlers further up do not take it for a click on the field. When the
  // field is off, `Button` puts its own handler in place of this one and the text stays as it was.
  const toggle = (event: MouseEvent) => {
    event.stopPropagation();
    setIsObscured(!isObscured);
  };
  // The margin moves to the wrapper and is switched off on the input. Inside, it would make the
  // wrapper taller than the field, and the eye, centred in the wrapper, would sit too low.
  // `maskedInReplay` follows the caller's props so that they cannot undo it. The button needs
  // `type="button"`, as it would otherwise submit a form around it.
  return (
    <span className={classNames(styles.password, isFullWidth && styles.fullWidth, hasMargin && styles.withMargin)}>
      <Input
        {...rest}
        {...maskedInReplay}
        type={isObscured ? 'password' : 'text'}
        disabled={disabled || isDisabled}
        isFullWidth={isFullWidth}
        hasMargin={false}
        className={classNames(styles.eyeRooms[iconSize], className)}
        testId={testId}
      />
      <IconButton
        type="button"
        variant="transparent"
        size="sm"
        icon={isObscured ? EyeClosedIcon : EyeOpenIcon}
        iconSize={iconSize}
        iconColor={isObscured ? 'textMuted' : iconColor}
        disabled={disabled || isDisabled}
        aria-label={t(isObscured ? 'password-input.show-password' : 'password-input.hide-password')}
        onClick={toggle}
        className={styles.eye}
        testId="toggle-obscured-password"
      />
    </span>
  );
}
