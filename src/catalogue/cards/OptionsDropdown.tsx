/*
 * Lists actions in a dropdown, each followed by a divider. Opening and closing is left to the
 * caller, whose remaining props go straight to Dropdown.
 */
import { type ComponentProps, type ComponentType, Fragment, type MouseEvent } from 'react';
import { Divider } from '@/design/feedback/Divider';
import type { IconProps } from '@/design/icons/BaseIcon';
import { Dropdown } from '@/design/menus/Dropdown';
import { DropdownItem } from '@/design/menus/DropdownItem';
import { option } from './cards.css';

type OptionsDropdownProps = Pick<
  ComponentProps<typeof Dropdown>,
  'trigger' | 'placement' | 'isOpen' | 'onClick' | 'closeOnClickItem'
> & {
  /**
   * Titles also serve as React keys, so they must differ within one menu. The handler gets the
   * mouse event, which lets a caller stop it from reaching what lies beneath.
   */
  items: { title: string; icon?: ComponentType<IconProps>; onClick: (event: MouseEvent) => void }[];
};

/** A menu of things that can be done with something. */
export const OptionsDropdown = ({ items, ...props }: OptionsDropdownProps) => (
  <Dropdown {...props}>
    {items.map(({ title, icon: Icon, onClick }) => (
      <Fragment key={title}>
        <DropdownItem className={option} onClick={onClick}>
          {title}
          {Icon && <Icon />}
        </DropdownItem>
        <Divider />
      </Fragment>
    ))}
  </Dropdown>
);
