import { useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import { OfflinePlaceholder } from '@/design/feedback/InfoPanel';
import { useScrollElement } from '@/design/lists/useScrollElement';
import { ContentContainer } from '@/design/primitives/containers';
import { userSelectors } from '@/session/user/selectors';
import { NoAccessRestrictionMessage } from './NoAccessRestrictionMessage';
import { NotificationFeedList } from './NotificationFeedList';
import * as styles from './notifications.css';

/** Everything that the learner has been told. */
export function Notifications() {
  const [scrollElement, scrollRef] = useScrollElement();
  const isEnabled = useSelector(userSelectors.hasNotificationsEnabled);
  const isOnline = useSelector(configSelectors.isOnline);
  if (!isEnabled)
    return (
      <div className={styles.middle}>
        <NoAccessRestrictionMessage />
      </div>
    );
  if (!isOnline)
    return (
      <div className={styles.middle}>
        <OfflinePlaceholder />
      </div>
    );
  return (
    <ContentContainer ref={scrollRef} bgColor="white">
      <div className={styles.column}>
        <NotificationFeedList getScrollParent={() => scrollElement} />
      </div>
    </ContentContainer>
  );
}
