import { type ComponentPropsWithRef, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { classNames } from '../primitives/styleProps';
import { mergeRefs } from '../utilities/mergeRefs';
import { useFieldProps } from './FormField';
import { fitHeight } from './fitHeight';
import * as styles from './Input.css';

type TextAreaProps = ComponentPropsWithRef<'textarea'> & {
  isDisabled?: boolean;
  hasMargin?: boolean;
  isFullWidth?: boolean;
  error?: unknown;
  /** Grows with its text. */
  fitContents?: boolean;
  isResizable?: boolean;
  /** Selects the text on taking the focus; else the caret goes to its end. */
  highlightText?: boolean;
  testId?: string;
};

export function TextArea({
  value,
  onChange,
  fitContents,
  isResizable = true,
  autoFocus,
  highlightText,
  disabled,
  isDisabled,
  hasMargin = true,
  isFullWidth,
  error,
  className,
  testId = 'text-area',
  ref,
  ...rest
}: TextAreaProps) {
  const field = useFieldProps();
  const element = useRef<HTMLTextAreaElement>(null);
  const refs = useMemo(() => mergeRefs([element, ref]), [ref]);

  const fitToText = useCallback(() => {
    if (fitContents && element.current) fitHeight(element.current);
  }, [fitContents]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text needs another height
  useLayoutEffect(fitToText, [fitToText, value]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the focus is taken once, not with every letter
  useLayoutEffect(() => {
    const area = element.current;
    if (!autoFocus || !area) return;
    area.focus();
    area.setSelectionRange(highlightText ? 0 : area.value.length, area.value.length);
  }, [autoFocus]);

  return (
    <textarea
      {...field}
      {...rest}
      ref={refs}
      // One that begins with a `defaultValue` keeps what is typed by itself.
      value={value ?? (rest.defaultValue === undefined ? '' : undefined)}
      onChange={(event) => {
        onChange?.(event);
        fitToText();
      }}
      disabled={disabled || isDisabled}
      aria-invalid={Boolean(error) || field['aria-invalid']}
      data-testid={testId}
      className={classNames(
        styles.field,
        styles.textArea,
        isFullWidth && styles.fullWidth,
        hasMargin && styles.withMargin,
        (fitContents || !isResizable) && styles.fixedSize,
        fitContents && styles.fitting,
        className,
      )}
    />
  );
}
