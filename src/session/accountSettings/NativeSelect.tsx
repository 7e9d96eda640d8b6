import type { ComponentPropsWithRef, KeyboardEvent } from 'react';
import { select } from './settings.css';

type NativeSelectProps = Omit<ComponentPropsWithRef<'select'>, 'onChange'> & {
  value: string;
  onChange: (value: string) => void;
  testId?: string;
};

/** With keys, a choice is looked for in the open list: else each key would already choose, and lead away. */
function openList(event: KeyboardEvent<HTMLSelectElement>) {
  const { key, ctrlKey, metaKey, altKey, currentTarget } = event;
  const isChoosing = /^(Arrow.+|Home|End|Page.+|\S)$/u.test(key) && !ctrlKey && !metaKey && !altKey;
  if (!isChoosing || !currentTarget.showPicker) return;
  event.preventDefault();
  currentTarget.showPicker();
}

/** The platform's own list of choices, opened by the row that it lies over. */
export const NativeSelect = ({ onChange, testId, ...props }: NativeSelectProps) => (
  <select
    className={select}
    data-testid={testId}
    onChange={({ target }) => onChange(target.value)}
    onKeyDown={openList}
    {...props}
  />
);
