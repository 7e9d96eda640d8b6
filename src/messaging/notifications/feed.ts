import { createContext, use } from 'react';

/** A part of a notification, as the service has rendered it: its words as markup, or an address. */
type Block = { name: string; rendered?: string };

export type NotificationFeedItem = {
  id: string;
  blocks: Block[];
  inserted_at: string;
  seen_at: string | null;
  read_at: string | null;
};

export type NotificationFeedState = {
  items: NotificationFeedItem[];
  loading: boolean;
  /** Of the whole feed, not only of the pages that are there. */
  metadata: { total_count: number; unread_count: number; unseen_count: number };
  networkStatus: string;
  pageInfo: { after: string | null; before: string | null; page_size: number };
};

export const initialFeedState: NotificationFeedState = {
  items: [],
  loading: false,
  metadata: { total_count: 0, unread_count: 0, unseen_count: 0 },
  networkStatus: 'ready',
  pageInfo: { after: null, before: null, page_size: 0 },
};

export type NotificationFeed = {
  state: NotificationFeedState;
  onNotificationClick: (url: string) => void;
  markNotificationAsRead: (item: NotificationFeedItem) => Promise<void>;
  markNotificationAsSeem: (item: NotificationFeedItem) => Promise<void>;
  fetchNextPage: (cursor: string) => Promise<void>;
  fetchPreviousPage: (cursor: string) => Promise<void>;
};

/** Opens a feed that did not come once more. */
type Retry = { retry: () => void };

export const NotificationFeedContext = createContext<(NotificationFeed & Retry) | undefined>(undefined);

export function useKnockFeed(): NotificationFeed & Retry {
  const feed = use(NotificationFeedContext);
  if (!feed) throw new Error("Usage of 'useKnockFeed' must be within NotificationsProvider");
  return feed;
}
