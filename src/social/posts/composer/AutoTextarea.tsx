import type { ComponentPropsWithRef } from 'react';
import { classNames } from '@/design/primitives/styleProps';
import { textarea } from './composer.css';

type AutoTextareaProps = Omit<ComponentPropsWithRef<'textarea'>, 'onChange'> & {
  onChange: (text: string) => void;
  testId?: string;
};

/** A field for long texts, without a box of its own. Whoever holds it gives it its size. */
export const AutoTextarea = ({ onChange, testId, className, ...props }: AutoTextareaProps) => (
  <textarea
    {...props}
    className={classNames(textarea, className)}
    data-testid={testId}
    onChange={({ currentTarget }) => onChange(currentTarget.value)}
  />
);
