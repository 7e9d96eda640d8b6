import type { ComponentPropsWithRef } from 'react';
import { classNames } from '@/design/primitives/styleProps';
import { bottomPanel } from './detail.css';

/**
 * Stands below the part of a screen that scrolls, in the same column: however high it grows, the end of the list can be
 * read above it.
 */
export const StickyBottomContainer = ({ className, ...props }: ComponentPropsWithRef<'div'>) => (
  <div className={classNames(bottomPanel, className)} {...props} />
);
