/*
 * Binds one value of the form to one of four controls and wraps it in a row with its label, its
 * hidden rule and its children. Each control deals in strings, the checkbox too, which holds
 * 'true' or 'false'. A change is read from the element, told to the caller and then stored in the
 * form; the form's state comes back as the shown value and as the classes of the row. It must be
 * rendered inside a react-final-form `Form`.
 */
import { type ChangeEvent, type ReactNode, useEffect, useId, useRef } from 'react';
import { useField } from 'react-final-form';
import { Checkbox } from '@/design/controls/Checkbox';
import { Input, PasswordInput } from '@/design/controls/Input';
import { TextArea } from '@/design/controls/TextArea';
import { classNames } from '@/design/primitives/styleProps';
import { openOutside } from '@/session/forms/openOutside';
import * as styles from './claim.css';

type FieldElement = HTMLInputElement | HTMLTextAreaElement;

type ClaimFormFieldProps = {
  name: string;
  type?: 'text' | 'textarea' | 'password' | 'checkbox';
  label?: ReactNode;
  placeholder?: string;
  validate?: (value: string) => string | undefined;
  /**
   * Only a start: it stands in for a missing `initialValue`, and from then on the form holds what
   * is shown.
   */
  value?: string;
  initialValue?: string;
  /** Takes the focus when it first shows, unless another field has it. */
  autoFocus?: boolean;
  autoComplete?: string;
  disabled?: boolean;
  className?: string;
  tabIndex?: number;
  /** Hears of a change before the form does. */
  onChange?: (value: string, name: string, event: ChangeEvent<FieldElement>) => void;
  children?: ReactNode;
};

/**
 * Without this, react-final-form would turn an emptied field from '' into undefined.
 */
const unchanged = (value: string) => value;

/**
 * The `value` of a checkbox does not change with its tick, so `checked` is read and spelled out as
 * a string.
 */
const readValue = (element: FieldElement) =>
  element.type === 'checkbox' ? String((element as HTMLInputElement).checked) : element.value;

/** A field of the claim, bound to the form by its name. Its edge tells whether it is in use or refused. */
export function ClaimFormField({
  name,
  type = 'text',
  label,
  placeholder,
  validate,
  value,
  initialValue = value,
  autoFocus,
  autoComplete,
  disabled,
  className,
  tabIndex,
  onChange,
  children,
}: ClaimFormFieldProps) {
  const id = useId();
  const frame = useRef<HTMLDivElement>(null);
  const { input, meta } = useField<string>(name, {
    validate,
    initialValue,
    format: (held) => held ?? '',
    parse: unchanged,
  });
  // `modified` is set by the first change, so a required field that is still untouched has an
  // error but is not yet shown as refused.
  const isRefused = Boolean(meta.error && meta.modified);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only when it first shows
  useEffect(() => {
    // Of two such fields that show together, the first takes the focus and the second then finds
    // it taken. A focused button does not count.
    if (autoFocus && !document.activeElement?.matches('input, textarea'))
      frame.current?.querySelector<FieldElement>('input, textarea')?.focus();
  }, []);

  const control = {
    id,
    name,
    tabIndex,
    disabled,
    'aria-describedby': meta.error && `${id}-rule`,
    onFocus: () => input.onFocus(),
    onBlur: () => input.onBlur(),
    onChange(event: ChangeEvent<FieldElement>) {
      const next = readValue(event.target);
      onChange?.(next, name, event);
      // The string goes in, not the event: from the event of a checkbox the form would take a
      // boolean, and the comparison with 'true' would fail.
      input.onChange(next);
    },
  };
  const text = {
    ...control,
    value: input.value,
    placeholder,
    autoComplete,
    error: isRefused,
    hasMargin: false,
    isFullWidth: true,
    className: styles.control,
  };
  return (
    <div
      ref={frame}
      className={classNames(
        styles.field,
        type === 'checkbox' && styles.sideBySide,
        disabled && styles.disabled,
        isRefused && styles.refused,
        meta.active && styles.focused,
        className,
      )}
    >
      {label && (
        // biome-ignore lint/a11y/useKeyWithClickEvents: the browser turns the keys into clicks
        <label htmlFor={id} className={styles.label} onClick={openOutside}>
          {label}
        </label>
      )}
      {type === 'checkbox' && <Checkbox {...control} checked={input.value === 'true'} hasMargin={false} />}
      {type === 'textarea' && <TextArea {...text} fitContents className={`${styles.control} ${styles.area}`} />}
      {type === 'password' && <PasswordInput {...text} />}
      {type === 'text' && <Input {...text} isTransparent />}
      {meta.error && (
        <span id={`${id}-rule`} hidden>
          {meta.error}
        </span>
      )}
      {children}
    </div>
  );
}
