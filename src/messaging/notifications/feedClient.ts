import { appConfig } from '@/core/config/appConfig';
import type { NotificationFeedItem, NotificationFeedState } from './feed';

export type FetchOptions = { page_size: number; after?: string; before?: string };

/** What the app uses of the outside service's client. */
export interface Feed {
  store: {
    getState(): NotificationFeedState;
    subscribe(listener: (state: NotificationFeedState) => void): () => void;
  };
  listenForUpdates(): void;
  fetch(options: FetchOptions): Promise<{ status: string } | undefined>;
  markAsSeen(item: NotificationFeedItem): Promise<unknown>;
  markAsRead(item: NotificationFeedItem): Promise<unknown>;
  teardown(): void;
}

export interface FeedClient {
  authenticate(userId: string, token: string): void;
  feeds: { initialize(channelId: string): Feed };
}

/** The service needs its key. Without one, the feed of a local back end can stand in. */
export async function createFeedClient(apiKey: string): Promise<FeedClient> {
  if (apiKey) {
    const { default: Client } = await import('@knocklabs/client');
    // It knows more of a notification than the app reads.
    return new Client(apiKey) as unknown as FeedClient;
  }
  const { createLocalClient } = await import('./localClient');
  return createLocalClient(appConfig.NOTIFICATION_FEED ?? '');
}
