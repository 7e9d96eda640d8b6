/*
 * Keeps the children mounted until the closing movement ends, then returns null; `inert` on the
 * outer element starts that movement.
 */
import { type ReactNode, useState } from 'react';
import { classNames } from '../primitives/styleProps';
import * as styles from './AnimatedCollapse.css';
import { usePresence } from './usePresence';

/** Makes room for its content and takes the room back when it goes. */
export function AnimatedCollapse({ show, children }: { show: boolean; children: ReactNode }) {
  const { ref, isPresent, isLeaving } = usePresence<HTMLDivElement>(show);
  const [isFromStart, setIsFromStart] = useState(show);
  // Once closed, the next opening is animated; the flag never turns back to true.
  if (isFromStart && !show) setIsFromStart(false);
  if (!isPresent) return null;
  return (
    <div ref={ref} className={classNames(styles.collapse, !isFromStart && styles.opening)} inert={isLeaving}>
      <div className={styles.content}>{children}</div>
    </div>
  );
}
