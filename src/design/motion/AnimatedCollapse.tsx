import type { ReactNode } from 'react';
import * as styles from './AnimatedCollapse.css';
import { usePresence } from './usePresence';

/** Makes room for its content and takes the room back when it goes. */
export function AnimatedCollapse({ show, children }: { show: boolean; children: ReactNode }) {
  const { ref, isPresent, isLeaving } = usePresence<HTMLDivElement>(show);
  if (!isPresent) return null;
  return (
    <div ref={ref} className={styles.collapse} inert={isLeaving}>
      <div className={styles.content}>{children}</div>
    </div>
  );
}
