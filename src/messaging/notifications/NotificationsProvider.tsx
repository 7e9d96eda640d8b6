import { memo, useEffect, useState } from 'react';
import { Monitoring } from '@/core/monitoring/monitoring';
import { initialFeedState, type NotificationFeed } from './feed';
import { createFeedClient, type Feed } from './feedClient';

/** The feeds of the outside service's account. */
export enum NotificationFeedChannel {
  InAppLx = '0b8f6c1e-52d7-4c3a-9e64-7d1f2a90c5b3',
  /** The authoring tool's. */
  InAppLms = 'c47e19a2-8f05-4b6d-a3d1-5e92b07f6c18',
}

type NotificationsProviderProps = {
  feed: NotificationFeedChannel;
  apiKey: string;
  userId: string;
  /** Undefined while it is on its way, empty when it does not come. */
  knockToken?: string;
  pageSize?: number;
  onNotificationClick: (url: string) => void;
  /** Hands the feed to those who show it. */
  publish: (feed: NotificationFeed) => void;
};

type Settings = Required<Pick<NotificationsProviderProps, 'pageSize' | 'onNotificationClick'>>;

type Operations = Omit<NotificationFeed, 'state'>;

/** Until the feed is open there is nothing to mark, and no page to be had. */
function operationsOf(feed: Feed | undefined, { pageSize, onNotificationClick }: Settings): Operations {
  const fetchPage = async (place: 'next' | 'previous', cursor: { after: string } | { before: string }) => {
    const data = await feed?.fetch({ ...cursor, page_size: pageSize });
    if (data?.status !== 'ok') console.error(`Failed to fetch knock ${place} page: `, { data });
  };
  return {
    onNotificationClick,
    markNotificationAsRead: async (item) => {
      if (!item.read_at) await feed?.markAsRead(item);
    },
    markNotificationAsSeem: async (item) => {
      if (!item.seen_at) await feed?.markAsSeen(item);
    },
    fetchNextPage: (after) => fetchPage('next', { after }),
    fetchPreviousPage: (before) => fetchPage('previous', { before }),
  };
}

/** Opens the feed of a learner, and closes it when it goes. */
export const NotificationsProvider = memo(function NotificationsProvider({
  feed: channel,
  apiKey,
  userId,
  knockToken,
  pageSize = 10,
  onNotificationClick,
  publish,
}: NotificationsProviderProps) {
  const [client] = useState(() => {
    const coming = createFeedClient(apiKey);
    // Told when the feed opens.
    coming.catch(() => undefined);
    return coming;
  });

  useEffect(() => {
    const settings = { pageSize, onNotificationClick };
    const publishClosed = (networkStatus: 'loading' | 'error') => {
      const state = { ...initialFeedState, loading: networkStatus === 'loading', networkStatus };
      publish({ state, ...operationsOf(undefined, settings) });
    };
    let isOver = false;
    let close = () => {};

    const open = async (token: string) => {
      const service = await client;
      if (isOver) return;
      service.authenticate(userId, token);
      const feed = service.feeds.initialize(channel);
      const operations = operationsOf(feed, settings);
      const show = () => {
        const state = feed.store.getState();
        // Where a proxy's page came in place of the service's answer, there is no list.
        if (Array.isArray(state.items)) publish({ state, ...operations });
        else publishClosed('error');
      };
      feed.listenForUpdates();
      feed.fetch({ page_size: pageSize });
      const stop = feed.store.subscribe(show);
      close = () => {
        stop();
        feed.teardown();
      };
      // A quick client has had its first page before anyone listened.
      show();
    };

    publishClosed(knockToken === '' ? 'error' : 'loading');
    if (knockToken && userId)
      open(knockToken).catch((error) => {
        Monitoring.captureException(error);
        publishClosed('error');
      });
    return () => {
      isOver = true;
      close();
      publishClosed('loading');
    };
  }, [client, channel, userId, knockToken, pageSize, onNotificationClick, publish]);

  return null;
});
