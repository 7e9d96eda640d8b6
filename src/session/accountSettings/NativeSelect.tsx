import type { ComponentPropsWithRef } from 'react';
import { select } from './settings.css';

type NativeSelectProps = Omit<ComponentPropsWithRef<'select'>, 'onChange'> & {
  value: string;
  onChange: (value: string) => void;
  testId?: string;
};

/** The platform's own list of choices, opened by the row that it lies over. */
export const NativeSelect = ({ onChange, testId, ...props }: NativeSelectProps) => (
  <select className={select} data-testid={testId} onChange={({ target }) => onChange(target.value)} {...props} />
);
