import type { HTMLProps } from 'react';
import { createContext } from 'react';

/** What a menu adds to each of its rows, so that keys move from one to the next. */
export const RowPropsContext = createContext(
  (props?: HTMLProps<HTMLElement>): Record<string, unknown> => ({ ...props }),
);
