import { useIsMobile } from '@/core/layout/contexts';
import { rememberScroll } from '@/core/layout/rememberScroll';
import { SearchField } from './SearchField';
import { SearchPanel } from './SearchPanel';
import * as styles from './search.css';

/** On a wide window the field is in the bar at the top. */
export function Search() {
  const isMobile = useIsMobile();
  return (
    <div className={styles.screen}>
      {isMobile && (
        <div className={styles.field}>
          <SearchField refetches />
        </div>
      )}
      <SearchPanel ref={rememberScroll} className={styles.panel} />
    </div>
  );
}
