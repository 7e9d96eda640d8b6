/*
 * Renders a search box with an icon, a text input and a button that clears it. The text has two
 * possible owners: a non-empty `value` from the parent is what the input shows, and otherwise the
 * component shows what it has stored itself. Typing and clearing tell the parent first and then
 * update the stored text if the parent holds none.
 */
import { type ChangeEvent, type MouseEvent, useMemo, useRef, useState } from 'react';
import { useTexts } from '@/core/texts/useTexts';
import { CrossIcon, SearchIcon } from '../icons/icons';
import { classNames } from '../primitives/styleProps';
import { mergeRefs } from '../utilities/mergeRefs';
import { IconButton } from './Button';
import type { InputProps } from './Input';
import * as styles from './Input.css';

/**
 * `value` is narrowed to a string because it is compared and stored as text.
 */
type SearchInputProps = Omit<InputProps, 'hasMargin' | 'isTransparent' | 'error' | 'overflowEllipsis' | 'value'> & {
  value?: string;
  onClear?: () => void;
  /** Clearing counts as a click on the field, for a parent that opens its results then. */
  triggerClickOnClearSearch?: boolean;
  inputTestId?: string;
  clearTestId?: string;
};

/** A field to search with. It keeps its text itself as long as the parent passes none. */
export function SearchInput({
  value = '',
  onChange,
  onClick,
  onClear,
  triggerClickOnClearSearch,
  placeholder,
  disabled,
  isDisabled,
  isFullWidth,
  className,
  testId = 'search-input',
  inputTestId = 'search-input-input',
  clearTestId = 'search-input-clear',
  ref,
  ...rest
}: SearchInputProps) {
  const { t } = useTexts('tq-web-ui');
  const input = useRef<HTMLInputElement>(null);
  // Joins the parent's ref with the one `clear` needs for focusing, and stays the same between
  // renders.
  const refs = useMemo(() => mergeRefs([input, ref]), [ref]);
  const [inputValue, setInputValue] = useState(value);
  const [lastValue, setLastValue] = useState(value);
  const isOff = disabled || isDisabled;

  // Follows the parent during render, so no outdated text is painted first. `lastValue` is updated
  // as well, or this would repeat without end. When `value` goes from "ab" to an empty string, the
  // stored text is emptied too.
  if (value !== lastValue) {
    setLastValue(value);
    setInputValue(value);
  }

  // With an empty `value`, typing "ab" stores "ab" and the input shows it. With a non-empty one
  // the parent has to pass the new text, or the old one stays.
  const keep = (text: string) => {
    if (!value) setInputValue(text);
  };
  const change = (event: ChangeEvent<HTMLInputElement>) => {
    onChange?.(event);
    keep(event.target.value);
  };
  // Focus moves to the input first, because the button is hidden once the text is gone and would
  // lose it. `onChange` is not called, so a parent that holds the text must empty it in `onClear`.
  // The event passed to `onClick` comes from the button, despite the cast.
  const clear = (event: MouseEvent<HTMLElement>) => {
    input.current?.focus();
    onClear?.();
    if (triggerClickOnClearSearch) onClick?.(event as MouseEvent<HTMLInputElement>);
    keep('');
  };
  // The clearing button is made invisible rather than removed, so it keeps its room and the text
  // does not shift.
  return (
    <label
      className={classNames(styles.field, styles.singleLine, styles.search, isFullWidth && styles.fullWidth, className)}
      data-testid={testId}
    >
      <SearchIcon color="text" />
      <input
        type="text"
        inputMode="search"
        aria-label={placeholder ?? t('search-input.search')}
        placeholder={placeholder}
        {...rest}
        ref={refs}
        value={value || inputValue}
        onChange={change}
        onClick={onClick}
        disabled={isOff}
        className={styles.searchText}
        data-testid={inputTestId}
      />
      <IconButton
        type="button"
        variant="transparent"
        size="sm"
        icon={CrossIcon}
        iconSize="sm"
        iconColor="currentColor"
        aria-label={t('search-input.clear-search')}
        onClick={clear}
        disabled={isOff}
        className={styles.clear}
        style={{ visibility: inputValue && !isOff ? undefined : 'hidden' }}
        testId={clearTestId}
      />
    </label>
  );
}
