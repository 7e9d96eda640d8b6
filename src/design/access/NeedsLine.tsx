import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import { OfflinePlaceholder } from '../feedback/InfoPanel';
import * as styles from './access.css';

/** Says that its content needs a connection while there is none. Underneath, that stays where the learner has scrolled it. */
export function NeedsLine({ children }: { children: ReactNode }) {
  const isCutOff = useSelector(configSelectors.isCutOff);
  return (
    <>
      {isCutOff && (
        <div className={styles.notice}>
          <OfflinePlaceholder />
        </div>
      )}
      <div className={styles.needsLine} data-away={isCutOff || undefined} inert={isCutOff}>
        {children}
      </div>
    </>
  );
}
