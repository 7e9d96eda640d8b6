import type { ComponentPropsWithRef, ElementType, KeyboardEvent } from 'react';
import { classNames } from '../primitives/styleProps';
import * as styles from './Dropdown.css';

type DropdownItemProps = ComponentPropsWithRef<'a'> & {
  /** The element, such as an anchor. */
  as?: ElementType;
  disabled?: boolean;
  isDisabled?: boolean;
  testId?: string;
};

const pressWithKey = (event: KeyboardEvent<HTMLElement>) => {
  if (event.key !== 'Enter' && event.key !== ' ') return;
  event.preventDefault();
  event.currentTarget.click();
};

/** A row of a menu. */
export function DropdownItem({ as: Element = 'li', disabled, isDisabled, onClick, href, ...props }: DropdownItemProps) {
  const { testId = 'dropdown-item', className, ...rest } = props;
  const isOff = disabled || isDisabled;
  const isClickable = !isOff && Boolean(onClick || href);
  // An element that is no link or button of its own has to behave like one.
  const asButton = isClickable && !href && { role: 'button', tabIndex: 0, onKeyDown: pressWithKey };
  return (
    <Element
      {...asButton}
      {...rest}
      href={isOff ? undefined : href}
      onClick={isOff ? undefined : onClick}
      aria-disabled={isOff || undefined}
      className={classNames(styles.item, isClickable && styles.clickable, className)}
      data-testid={testId}
    />
  );
}
