import { type ReactNode, Suspense, useState } from 'react';
import { useSelector } from 'react-redux';
import { appConfig } from '@/core/config/appConfig';
import { lazyWithRetry } from '@/core/lazyWithRetry';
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

const comingFeed = (loading: boolean): Feed => ({
  state: { ...initialFeedState, loading },
  onNotificationClick: nothing,
  markNotificationAsRead: nothing,
  markNotificationAsSeem: nothing,
  fetchNextPage: nothing,
  fetchPreviousPage: nothing,
});

type NotificationFeedProviderProps = {
  /** The menus show. */
  isOn: boolean;
  children: ReactNode;
};

/** The learner's notifications, for the bell in the menu and for the screen alike. */
export function NotificationFeedProvider({ isOn, children }: NotificationFeedProviderProps) {
  const hasService = Boolean(appConfig.KNOCK_PUBLIC_KEY || appConfig.NOTIFICATION_FEED);
  const [feed, setFeed] = useState(() => comingFeed(hasService));
  const userId = useSelector(userSelectors.getId);
  const isEnabled = useSelector(userSelectors.hasNotificationsEnabled);
  return (
    <NotificationFeedContext value={feed}>
      {children}
      {isOn && isEnabled && hasService && (
        <ErrorBoundary fallback={null}>
          <Suspense>
            <NotificationFeed key={userId} userId={userId} publish={setFeed} />
          </Suspense>
        </ErrorBoundary>
      )}
    </NotificationFeedContext>
  );
}
