/*
 * Shows the feed as a screen of its own, or a message where the learner's notifications are off.
 * The list inside is the one that the dropdown uses too.
 */
import { useSelector } from 'react-redux';
import { NeedsLine } from '@/design/access/NeedsLine';
import { NoAccessRestrictionMessage } from '@/design/access/NoAccessRestrictionMessage';
import { useScrollElement } from '@/design/lists/useScrollElement';
import { ContentContainer } from '@/design/primitives/containers';
import { userSelectors } from '@/session/user/selectors';
import { NotificationFeedList } from './NotificationFeedList';
import * as styles from './notifications.css';

/** Everything that the learner has been told. */
export function Notifications() {
  // The container scrolls here, so the list is handed this element and takes the style that has no
  // scrolling of its own.
  const [scrollElement, scrollRef] = useScrollElement();
  const isEnabled = useSelector(userSelectors.hasNotificationsEnabled);
  if (!isEnabled) return <NoAccessRestrictionMessage />;
  return (
    <NeedsLine>
      <ContentContainer ref={scrollRef} bgColor="white">
        <div className={styles.column}>
          <NotificationFeedList getScrollParent={() => scrollElement} />
        </div>
      </ContentContainer>
    </NeedsLine>
  );
}
