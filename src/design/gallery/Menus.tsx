/*
 * Shows dropdown menus and tooltips in their variants: a menu that keeps a choice, one with a
 * link, a long one, and tooltips on four sides and with a delay. Only the sort menu has state
 * here; opening and closing is left to the components.
 */
import { useState } from 'react';
import { Button } from '../controls/Button';
import { FlagIcon, TickIcon } from '../icons/icons';
import { Dropdown } from '../menus/Dropdown';
import { DropdownItem } from '../menus/DropdownItem';
import { Tooltip } from '../menus/Tooltip';
import { Box } from '../primitives/Box';

/**
 * `as const` keeps the four words as literal types; as plain strings they would not fit a
 * placement property limited to certain words.
 */
const PLACEMENTS = ['top', 'right', 'bottom', 'left'] as const;

/**
 * The chosen name feeds both the trigger's text and the tick, so the two cannot differ.
 */
function SortMenu() {
  const [order, setOrder] = useState('Newest');
  return (
    <Dropdown trigger={<Button>Sort: {order}</Button>} closeOnClickItem>
      {['Newest', 'Oldest', 'By name'].map((name) => (
        <DropdownItem key={name} onClick={() => setOrder(name)}>
          {name}
          {name === order && <TickIcon color="blue" />}
        </DropdownItem>
      ))}
      <DropdownItem disabled>Disabled</DropdownItem>
    </Dropdown>
  );
}

/**
 * Forty choices make a menu taller than many windows, to show how it copes with too little room.
 */
export const Menus = () => (
  <Box flex flexWrap="wrap" gap={1}>
    <SortMenu />
    <Dropdown trigger={<Button>Toggles</Button>} keepOpenOnClickTrigger={false} placement="bottom-end">
      <DropdownItem href="/">A link</DropdownItem>
      <DropdownItem>
        Report
        <FlagIcon />
      </DropdownItem>
    </Dropdown>
    <Dropdown trigger={<Button>A long menu</Button>} testId="long-menu">
      {Array.from({ length: 40 }, (_, i) => `Choice ${i + 1}`).map((name) => (
        <DropdownItem key={name}>{name}</DropdownItem>
      ))}
    </Dropdown>
    {PLACEMENTS.map((placement) => (
      <Tooltip key={placement} placement={placement} content={`On the ${placement}`} size="md">
        <Button>{placement}</Button>
      </Tooltip>
    ))}
    <Tooltip content="It comes after 300 ms, and goes 300 ms after the pointer has left" delay={300}>
      <Button>Waits</Button>
    </Tooltip>
  </Box>
);
