import { useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import { rememberScroll } from '@/core/layout/rememberScroll';
import { userSelectors } from '@/session/user/selectors';
import { SearchField } from './SearchField';
import { SearchPanel } from './SearchPanel';
import * as styles from './search.css';

/** On a wide window the field is in the bar at the top, if that is the new one. */
export function Search() {
  const hasFieldInBar = useSelector(userSelectors.hasNewNavbarEnabled);
  const hasField = useIsMobile() || !hasFieldInBar;
  return (
    <div className={styles.screen}>
      {hasField && (
        <div className={styles.field}>
          <SearchField refetches />
        </div>
      )}
      <SearchPanel ref={rememberScroll} className={styles.panel} />
    </div>
  );
}
