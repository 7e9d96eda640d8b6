import { appConfig } from '@/core/config/appConfig';
import type { NotificationFeed as PublishedFeed } from './feed';
import { NotificationFeedChannel, NotificationsProvider } from './NotificationsProvider';
import { useNotificationFeedToken } from './useNotificationFeedToken';

const open = (url: string) => __router.trigger(url, false);

type NotificationFeedProps = {
  userId: string;
  publish: (feed: PublishedFeed) => void;
};

/** The notifications of one learner: another one gets a feed, and a token, of their own. */
export function NotificationFeed({ userId, publish }: NotificationFeedProps) {
  return (
    <NotificationsProvider
      feed={NotificationFeedChannel.InAppLx}
      apiKey={appConfig.KNOCK_PUBLIC_KEY}
      userId={userId}
      knockToken={useNotificationFeedToken()}
      onNotificationClick={open}
      publish={publish}
    />
  );
}
