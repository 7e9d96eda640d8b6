import { type ReactNode, Suspense, useCallback, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { appConfig } from '@/core/config/appConfig';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { useLineReturns } from '@/core/requests/lineReturns';
import { ErrorBoundary } from '@/design/feedback/ErrorBoundary';
import { userSelectors } from '@/session/user/selectors';
import { type NotificationFeed as Feed, initialFeedState, NotificationFeedContext } from './feed';
import { lateCode } from './lateCode';

/** Neither home nor what it shows waits for notifications. */
const NotificationFeed = lazyWithRetry(async () => {
  await lateCode;
  return import('./NotificationFeed');
}, 'NotificationFeed');

const nothing = async () => {};

const closedFeed = (state: Partial<Feed['state']>): Feed => ({
  state: { ...initialFeedState, ...state },
  onNotificationClick: nothing,
  markNotificationAsRead: nothing,
  markNotificationAsSeem: nothing,
  fetchNextPage: nothing,
  fetchPreviousPage: nothing,
});

/** The feed closes with the menus. What it has brought shows until the next one has something, or says that it is empty. */
function withHeldItems(held: Feed['state'], feed: Feed): Feed {
  const { items, loading, networkStatus } = feed.state;
  const hasNews = items.length || !(loading || networkStatus === 'error');
  return hasNews || !held.items.length ? feed : { ...feed, state: held };
}

type NotificationFeedProviderProps = {
  /** The menus show. */
  isOn: boolean;
  children: ReactNode;
};

/** The learner's notifications, for the bell in the menu and for the screen alike. */
export function NotificationFeedProvider({ isOn, children }: NotificationFeedProviderProps) {
  const hasService = Boolean(appConfig.KNOCK_PUBLIC_KEY || appConfig.NOTIFICATION_FEED);
  const userId = useSelector(userSelectors.getId);
  const isEnabled = useSelector(userSelectors.hasNotificationsEnabled);
  const [retries, setRetries] = useState(0);
  // A feed whose learner began without a line, or lost it, doesn't open by itself.
  const attempt = `${retries} ${useLineReturns()}`;
  const [coming] = useState(() => closedFeed({ loading: hasService }));
  const [published, setPublished] = useState({ learner: userId, feed: coming });
  const feed = published.learner === userId ? published.feed : coming;

  const publish = useCallback(
    (next: Feed) =>
      setPublished(({ learner, feed }) => ({
        learner: userId,
        feed: learner === userId ? withHeldItems(feed.state, next) : next,
      })),
    [userId],
  );
  const shown = useMemo(() => ({ ...feed, retry: () => setRetries((count) => count + 1) }), [feed]);
  return (
    <NotificationFeedContext value={shown}>
      {children}
      {isOn && isEnabled && hasService && (
        <ErrorBoundary fallback={null} visit={attempt} onError={() => publish(closedFeed({ networkStatus: 'error' }))}>
          <Suspense>
            <NotificationFeed key={`${userId} ${attempt}`} userId={userId} publish={publish} />
          </Suspense>
        </ErrorBoundary>
      )}
    </NotificationFeedContext>
  );
}
