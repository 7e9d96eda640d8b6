import { useState } from 'react';
import { appConfig } from '@/core/config/appConfig';
import type { NotificationFeed as PublishedFeed } from './feed';
import { NotificationFeedChannel, NotificationsProvider } from './NotificationsProvider';
import { useNotificationFeedToken } from './useNotificationFeedToken';

const open = (url: string) => __router.trigger(url, false);

type NotificationFeedProps = {
  userId: string;
  /** How many items show already. */
  heldCount: number;
  publish: (feed: PublishedFeed) => void;
};

/** The notifications of one learner: another one gets a feed, and a token, of their own. */
export function NotificationFeed({ userId, heldCount, publish }: NotificationFeedProps) {
  const [countAtFirst] = useState(heldCount);
  return (
    <NotificationsProvider
      feed={NotificationFeedChannel.InAppLx}
      apiKey={appConfig.KNOCK_PUBLIC_KEY}
      userId={userId}
      knockToken={useNotificationFeedToken()}
      heldCount={countAtFirst}
      onNotificationClick={open}
      publish={publish}
    />
  );
}
