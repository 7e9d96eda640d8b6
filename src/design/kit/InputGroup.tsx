import type { ReactNode } from 'react';
import { classNames } from '../primitives/styleProps';
import { group } from './inputGroup.css';

type InputGroupProps = { testId?: string; className?: string; children: ReactNode };

/** Fields and icon buttons in a row, which share their outer corners. */
export const InputGroup = ({ testId = 'input-group', className, ...props }: InputGroupProps) => (
  <div className={classNames(group, className)} data-testid={testId} {...props} />
);
