import type { ComponentPropsWithRef, ElementType } from 'react';
import { classNames } from '../primitives/styleProps';
import { asButton } from '../utilities/asButton';
import * as styles from './Dropdown.css';

type DropdownItemProps = ComponentPropsWithRef<'a'> & {
  /** The element, such as an anchor. */
  as?: ElementType;
  disabled?: boolean;
  isDisabled?: boolean;
  testId?: string;
};

/** A row of a menu. */
export function DropdownItem({ as: Element = 'li', disabled, isDisabled, onClick, href, ...props }: DropdownItemProps) {
  const { testId = 'dropdown-item', className, ...rest } = props;
  const isOff = disabled || isDisabled;
  const isClickable = !isOff && Boolean(onClick || href);
  return (
    <Element
      {...(isClickable && !href && asButton)}
      {...rest}
      href={isOff ? undefined : href}
      onClick={isOff ? undefined : onClick}
      aria-disabled={isOff || undefined}
      className={classNames(styles.item, isClickable && styles.clickable, className)}
      data-testid={testId}
    />
  );
}
