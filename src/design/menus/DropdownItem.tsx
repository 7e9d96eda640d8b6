/*
 * Draws one menu row, registers it with the list around it and lets the menu add its own props
 * through `RowPropsContext`. The ref, link, click and off state are written after those props, so
 * the row has the last word on them.
 */
import { useListItem } from '@floating-ui/react';
import { type ComponentPropsWithRef, type ElementType, useContext, useMemo } from 'react';
import { classNames } from '../primitives/styleProps';
import { mergeRefs } from '../utilities/mergeRefs';
import * as styles from './Dropdown.css';
import { RowPropsContext } from './RowPropsContext';

type DropdownItemProps = ComponentPropsWithRef<'a'> & {
  /** The element, such as an anchor. */
  as?: ElementType;
  disabled?: boolean;
  isDisabled?: boolean;
  testId?: string;
};

/** A row of a menu. */
export function DropdownItem({ as: Element = 'li', disabled, isDisabled, onClick, href, ...props }: DropdownItemProps) {
  const { testId = 'dropdown-item', className, ref, ...rest } = props;
  const { ref: listRef } = useListItem();
  const refs = useMemo(() => mergeRefs([listRef, ref]), [listRef, ref]);
  // Either flag turns the row off: it loses its link and click handler but stays in the list.
  const isOff = disabled || isDisabled;
  return (
    <Element
      role="menuitem"
      tabIndex={-1}
      {...useContext(RowPropsContext)(rest)}
      ref={refs}
      href={isOff ? undefined : href}
      onClick={isOff ? undefined : onClick}
      aria-disabled={isOff || undefined}
      className={classNames(styles.item, !isOff && (onClick || href) && styles.clickable, className)}
      data-testid={testId}
    />
  );
}
