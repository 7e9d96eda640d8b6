/*
 * Serves a feed over plain HTTP in the shape of the outside service's client. Loads and marks go
 * through `change`, which replaces the state and then tells the listeners. `authenticate` has to
 * come before `initialize`, which builds the address and token into the feed it opens.
 */
import { initialFeedState, type NotificationFeedItem, type NotificationFeedState } from './feed';
import type { Feed, FeedClient, FetchOptions } from './feedClient';

/** How often it looks for something new. */
const UPDATE_INTERVAL = 3000;

export type FeedPage = {
  entries: NotificationFeedItem[];
  meta: NotificationFeedState['metadata'];
  page_info: NotificationFeedState['pageInfo'];
};

function openFeed(address: string, token: string): Feed {
  let state = initialFeedState;
  let timer: ReturnType<typeof setInterval> | undefined;
  const listeners = new Set<(state: NotificationFeedState) => void>();
  const change = (changes: Partial<NotificationFeedState>) => {
    state = { ...state, ...changes };
    for (const listener of listeners) listener(state);
  };

  async function ask<Reply>(path: string, method = 'GET'): Promise<Reply> {
    const response = await fetch(address + path, { method, headers: { Authorization: `Bearer ${token}` } });
    if (!response.ok) throw new Error(`The feed answers ${response.status}`);
    return response.json();
  }

  async function load({ page_size, ...cursors }: FetchOptions): Promise<void> {
    const query = new URLSearchParams({ page_size: String(page_size), ...cursors });
    const { entries, meta: metadata, page_info } = await ask<FeedPage>(`?${query}`);
    const { before, after } = cursors;
    // Nothing newer has come: the state stays the same object and no listener is told.
    if (before && !entries.length) return;
    const known = new Set(entries.map(({ id }) => id));
    // An entry that comes again replaces the one held. With c, b held, a page before them of d, c
    // gives d, c, b. Without a cursor the page replaces the whole list.
    const others = before || after ? state.items.filter(({ id }) => !known.has(id)) : [];
    const items = before ? [...entries, ...others] : [...others, ...entries];
    // Newer entries leave `after` alone, so that older pages go on from where they were. A missing
    // `before` keeps the cursor just used.
    const pageInfo = before ? { ...state.pageInfo, before: page_info.before ?? before } : page_info;
    change({ items, metadata, pageInfo });
  }

  /** What the learner has done shows at once. */
  const mark =
    (time: 'seen_at' | 'read_at', count: 'unseen_count' | 'unread_count') =>
    async ({ id }: NotificationFeedItem) => {
      const items = state.items.map((item) => (item.id === id ? { ...item, [time]: new Date().toISOString() } : item));
      change({ items, metadata: { ...state.metadata, [count]: Math.max(0, state.metadata[count] - 1) } });
      // A request that fails is not undone here: the mark stays until a load brings the item
      // again.
      await ask(`/${encodeURIComponent(id)}/${time}`, 'PUT').catch(() => undefined);
    };

  return {
    store: {
      getState: () => state,
      subscribe(listener) {
        listeners.add(listener);
        return () => listeners.delete(listener);
      },
    },
    listenForUpdates() {
      timer = setInterval(() => {
        const { before, page_size } = state.pageInfo;
        // The page size is 0 until a first page has come, which keeps the timer from asking before
        // it. Failures stay silent, and the next tick tries again.
        if (navigator.onLine && page_size) load({ page_size, ...(before && { before }) }).catch(() => undefined);
      }, UPDATE_INTERVAL);
    },
    async fetch(options) {
      change({ loading: true, networkStatus: 'loading' });
      try {
        await load(options);
        change({ loading: false, networkStatus: 'ready' });
        return { status: 'ok' };
      } catch {
        // The items stay, and the caller gets a status instead of an exception.
        change({ loading: false, networkStatus: 'error' });
        return { status: 'error' };
      }
    },
    markAsSeen: mark('seen_at', 'unseen_count'),
    markAsRead: mark('read_at', 'unread_count'),
    teardown: () => clearInterval(timer),
  };
}

/** The feed of a local back end, behind the operations of the outside service's client. */
export function createLocalClient(address: string): FeedClient {
  let credentials = { userId: '', token: '' };
  return {
    authenticate: (userId, token) => {
      credentials = { userId, token };
    },
    feeds: {
      initialize: (channelId) =>
        openFeed(`${address}/${encodeURIComponent(credentials.userId)}/${channelId}`, credentials.token),
    },
  };
}
