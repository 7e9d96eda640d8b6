/*
 * Shows the form controls in three groups: buttons in each variant and size, text fields, and
 * things to tick or choose. Buttons are generated from the stylesheet's variants, while fields and
 * choices are written out by hand. State is kept just for the controls that are driven from
 * outside: the growing text, the radios and the watching toggle. The rest start from a default or
 * stay fixed.
 */
import { useState } from 'react';
import { Button, ButtonLink, IconButton } from '../controls/Button';
import { variants } from '../controls/Button.css';
import { Checkbox } from '../controls/Checkbox';
import { FormField } from '../controls/FormField';
import { Input, PasswordInput } from '../controls/Input';
import { Radio } from '../controls/Radio';
import { SearchInput } from '../controls/SearchInput';
import { TextArea } from '../controls/TextArea';
import { Toggle } from '../controls/Toggle';
import { WatchingToggle } from '../controls/WatchingToggle';
import { ChevronRightIcon, PlusIcon, TrashIcon } from '../icons/icons';
import { Box, type BoxProps } from '../primitives/Box';

/**
 * The literal types are needed for the `size` prop, and the order is the order on the page.
 */
const SIZES = ['xs', 'sm', 'md', 'lg', 'xl'] as const;

/**
 * Defaults come first and the caller's props after them, so `Choices` can turn a row into a column
 * or widen its gap.
 */
const Row = (props: BoxProps) => <Box flex flexWrap="wrap" alignItems="center" gap={1} py={1} {...props} />;

/**
 * The rows follow the keys of `variants`, so a variant added to the stylesheet gets its normal,
 * icon, loading and disabled forms here. The `pale` row alone is given a coloured background.
 */
export const Buttons = () => (
  <>
    {(Object.keys(variants) as (keyof typeof variants)[]).map((variant) => (
      <Row key={variant} bgColor={variant === 'pale' ? 'starsDialogBlue' : undefined}>
        <Button variant={variant}>{variant}</Button>
        <IconButton variant={variant} icon={PlusIcon} aria-label="Add" />
        <IconButton variant={variant} icon={ChevronRightIcon} right>
          Next
        </IconButton>
        <Button variant={variant} isLoading>
          Loading
        </Button>
        <Button variant={variant} disabled>
          Disabled
        </Button>
      </Row>
    ))}
    <Row>
      {SIZES.map((size) => (
        <Button key={size} variant="primary" size={size}>
          Size {size}
        </Button>
      ))}
    </Row>
    <Row>
      {SIZES.map((size) => (
        <IconButton key={size} variant="selected" size={size} icon={TrashIcon} aria-label={`Size ${size}`} />
      ))}
      <ButtonLink href="/">Link</ButtonLink>
    </Row>
  </>
);

/**
 * The two inputs inside a `FormField` turn off their own margin, as the field sets the space below
 * through `spacing`; with both, the gaps would add up.
 */
function Fields() {
  // Starts with a line break, so the text area has two lines to fit from the start. Typing goes
  // through this state and back into `value`, and without that the text could not change.
  const [text, setText] = useState('It grows\nwith its text');
  return (
    <Box style={{ maxWidth: 360 }}>
      <FormField name="name" label="Name" helperText="As your colleagues know you" spacing={{ mb: 2 }}>
        <Input placeholder="Ada Lovelace" isFullWidth hasMargin={false} />
      </FormField>
      <FormField name="mail" label="E-mail" error="Please enter a valid email address." spacing={{ mb: 2 }}>
        <Input defaultValue="ada" isFullWidth hasMargin={false} />
      </FormField>
      <Input aria-label="Disabled" defaultValue="Disabled" disabled isFullWidth />
      <PasswordInput defaultValue="secret" isFullWidth aria-label="Password" />
      <Box mb={2}>
        <SearchInput placeholder="Search" isFullWidth />
      </Box>
      <TextArea
        aria-label="Text"
        value={text}
        onChange={(event) => setText(event.target.value)}
        fitContents
        isFullWidth
        testId="growing-text"
      />
    </Box>
  );
}

/**
 * The disabled samples come both ticked and not ticked, since the two can look different.
 */
function Choices() {
  // One value drives both radios: picking "b" makes `choice === value` true for b and false for a,
  // so they cannot both be on. The disabled one shares their `name` but never touches this state.
  const [choice, setChoice] = useState('a');
  // The toggle shows what it is given and reports changes, so the new value has to be stored here
  // for it to move.
  const [isWatching, setIsWatching] = useState(true);
  return (
    <>
      <Checkbox title="Checkbox" description="With a description" defaultChecked />
      <Checkbox title="Not ticked" />
      <Checkbox title="Some of them" undetermined />
      <Checkbox title="Disabled" disabled checked />
      <Checkbox title="Disabled, not ticked" disabled />
      <Row gap={3}>
        <Toggle title="Toggle" description="With a description" defaultChecked />
        <Toggle size="sm" title="Small" />
        <Toggle title="Disabled" disabled checked />
        <Toggle title="Disabled" disabled />
      </Row>
      <Row flexDirection="column" alignItems="flex-start" gap={2}>
        {['a', 'b'].map((value) => (
          <Radio key={value} name="choice" checked={choice === value} onChange={() => setChoice(value)} title={value}>
            Choice {value}
          </Radio>
        ))}
        <Radio name="choice" disabled title="Disabled" />
      </Row>
      <Box style={{ maxWidth: 360 }}>
        <WatchingToggle isWatching={isWatching} onChangeWatching={setIsWatching} />
      </Box>
    </>
  );
}

export const Controls = () => (
  <>
    <Buttons />
    <Fields />
    <Choices />
  </>
);
