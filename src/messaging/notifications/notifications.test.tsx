/*
 * Runs the provider with a small counter inside it, against the local client and the test back
 * end, or against a mock of the outside client. `showFeed` replaces `fetch`, releases the late
 * code and renders; what it returns lets a test look at the requests, replace the store's state
 * and switch the menus. A test can answer a path itself, and so hold back or refuse a token.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, onTestFinished, test, vi } from 'vitest';
import { appConfig } from '@/core/config/appConfig';
import { initialConfigState } from '@/core/config/state';
import { initialUserState } from '@/session/user/state';
import { cloneLearner, tokenOf } from '../../../backend/learners';
import { service } from '../../../backend/service';
import { useKnockFeed } from './feed';
import { tellLateCode } from './lateCode';
import { NotificationFeedProvider } from './NotificationFeedProvider';

/** The outside service as it has answered before anyone could listen. */
const quick = vi.hoisted(() => {
  // One list for all the mock's members, so that their order can be compared as well.
  const calls: unknown[] = [];
  const note =
    (name: string) =>
    (...values: unknown[]) =>
      void calls.push([name, ...values]);
  // Seven differs from the 2 that the local feed starts with, so the number shows which service
  // has answered.
  const metadata = { total_count: 7, unread_count: 7, unseen_count: 7 };
  // `fetch` just takes a note and `subscribe` does not call its listener, so the count can reach
  // the screen solely through the state that the provider reads after subscribing.
  const feed = {
    listenForUpdates: note('listenForUpdates'),
    fetch: note('fetch'),
    store: { getState: () => ({ items: [], metadata, pageInfo: {} }), subscribe: () => () => note('stop')() },
    teardown: note('teardown'),
  };
  return { calls, note, feed };
});

vi.mock('@knocklabs/client', () => ({
  default: class {
    constructor(key: string) {
      quick.note('open')(key);
    }
    authenticate = quick.note('authenticate');
    feeds = { initialize: () => quick.feed };
  },
}));

type Learner = ReturnType<typeof cloneLearner>;

const AUTH_TOKEN = '/api/authentication/notification-auth-token';

const signedIn = (learner: Learner) => ({
  user: {
    ...initialUserState,
    ...learner.user,
    tokens: [{ type: 'CampusToken', value: tokenOf(learner, 'CampusToken'), expiresAt: '2099-01-01T00:00:00.000Z' }],
  },
  config: { ...initialConfigState, online: true },
});

const addLearner = () => cloneLearner('ada@example.com', { ks: { notificationsEnabled: true } });

/**
 * Holds what `Count` got at its last render. Read it again after a change: an object kept from
 * before has the old state.
 */
let feed: ReturnType<typeof useKnockFeed>;

function Count() {
  feed = useKnockFeed();
  return <output>{feed.state.loading ? 'loading' : feed.state.metadata.unread_count}</output>;
}

/** The feed as the shell has it. `answer` comes before the back end. */
async function showFeed(learner: Learner, answer: (path: string) => Promise<Response> | undefined = () => undefined) {
  // The configuration is one shared object, so what is changed here is put back when the test
  // ends.
  Object.assign(appConfig, { QUOBB_API: '', NOTIFICATION_FEED: '/feed' });
  onTestFinished(() => void Object.assign(appConfig, { NOTIFICATION_FEED: undefined }));
  tellLateCode();
  const asked: string[] = [];
  // Noted before it is answered, so requests that are held or refused count too.
  vi.stubGlobal('fetch', async (path: string, init?: RequestInit) => {
    asked.push(path);
    return answer(path) ?? service.request(path, init);
  });
  const store = configureStore({
    // `SET` replaces the whole state, so its payload has to be a complete one. That lets a test
    // change the learner or the line in one step.
    reducer: (state = signedIn(learner), { type, payload }) => (type === 'SET' ? payload : state),
  });
  const view = (isOn: boolean) => (
    <Provider store={store}>
      <NotificationFeedProvider isOn={isOn}>
        <Count />
      </NotificationFeedProvider>
    </Provider>
  );
  const { rerender } = await act(async () => render(view(true)));
  return {
    asked: (part: string) => asked.filter((path) => path.includes(part)),
    set: (state: object) => act(() => void store.dispatch({ type: 'SET', payload: state })),
    setMenus: (isOn: boolean) => rerender(view(isOn)),
  };
}

/**
 * Waits longer than the library's default, as the lazy code, the token and the first page come one
 * after another.
 */
const findCount = (count: string) => screen.findByText(count, {}, { timeout: 10_000 });

test('who takes over the device gets a feed of their own, whatever still comes for the learner before', async () => {
  const [first, second] = [addLearner(), addLearner()];
  let reply: (token: Response) => void = () => undefined;
  const held = new Promise<Response>((resolve) => {
    reply = resolve;
  });
  let isFirst = true;
  const { asked, set } = await showFeed(first, (path) => {
    // Holds the first request for a token and lets later ones through, so the second learner's
    // feed opens while the first still waits.
    if (path !== AUTH_TOKEN || !isFirst) return undefined;
    isFirst = false;
    return held;
  });
  await waitFor(() => expect(asked(AUTH_TOKEN)).toHaveLength(1), { timeout: 10_000 });
  set(signedIn(second));
  await findCount('2');
  // The token arrives when its learner has gone, and no request may carry that learner's id.
  await act(async () => reply(Response.json({ token: 'late' })));
  expect(asked(first.user.id)).toEqual([]);

  // What is read is not told twice.
  const [item] = feed.state.items;
  if (!item) throw new Error('The feed is empty');
  await act(() => feed.markNotificationAsRead(item));
  await findCount('1');
  // Taken from the feed again, since the earlier item still has no `read_at` and would be sent a
  // second time.
  const [read] = feed.state.items;
  if (read) await act(() => feed.markNotificationAsRead(read));
  expect(asked('/read_at')).toHaveLength(1);
});

test('a feed that was refused is asked for again once the menus have been away, not before', async () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const learner = addLearner();
  let isRefusing = true;
  const { asked, set, setMenus } = await showFeed(learner, (path) =>
    path === AUTH_TOKEN && isRefusing ? Promise.resolve(Response.json({}, { status: 500 })) : undefined,
  );
  await findCount('0');
  expect(report).toHaveBeenCalledWith('Failed to retrieve notification auth token.', expect.anything());
  isRefusing = false;
  const state = signedIn(learner);
  // The line goes and comes back, and the token must still have been asked for just once further
  // down.
  set({ ...state, config: { ...state.config, online: false } });
  set(state);
  // No feed is open, so there is no answer to look at: the call reports undefined data and does
  // not throw.
  await act(() => feed.fetchNextPage('cursor'));
  expect(report).toHaveBeenLastCalledWith('Failed to fetch knock next page: ', { data: undefined });
  expect(asked(AUTH_TOKEN)).toHaveLength(1);
  // Taking the menus away unmounts the feed, and bringing them back mounts a new one, which asks
  // for its token afresh.
  setMenus(false);
  setMenus(true);
  await findCount('2');
});

test('who asks again gets a feed that failed, and what it has brought stays while the menus are away', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  let isRefusing = true;
  const { asked, setMenus } = await showFeed(addLearner(), (path) =>
    path === AUTH_TOKEN && isRefusing ? Promise.resolve(Response.json({}, { status: 500 })) : undefined,
  );
  await findCount('0');
  expect(feed.state.networkStatus).toBe('error');
  isRefusing = false;
  // Raises the number of tries, which is part of the feed's key, so a new feed is mounted.
  act(feed.retry);
  await findCount('2');
  await act(() => feed.fetchNextPage(feed.state.pageInfo.after ?? ''));
  const { items } = feed.state;
  // The first page has 10 items and the next one 3.
  expect(items).toHaveLength(13);
  setMenus(false);
  expect(feed.state.items).toEqual(items);
  setMenus(true);
  // The held 13 give way once the new feed has its first page, which leaves the first 10.
  await waitFor(() => expect(feed.state.items).toEqual(items.slice(0, 10)));
  // The first page, the next page, and the first page again after the menus return.
  expect(asked('page_size=10')).toHaveLength(3);
});

/** With the outside service in place of the local back end's feed. */
function showOutsideFeed(learner: Learner) {
  // With a key the outside client is chosen, although the address of the local feed is set as
  // well.
  Object.assign(appConfig, { KNOCK_PUBLIC_KEY: 'key' });
  onTestFinished(() => void Object.assign(appConfig, { KNOCK_PUBLIC_KEY: '' }));
  return showFeed(learner, (path) =>
    path === AUTH_TOKEN ? Promise.resolve(Response.json({ token: 'feed' })) : undefined,
  );
}

test('the first page of a quick service is not lost, and the feed closes with the menus', async () => {
  const learner = addLearner();
  const { setMenus } = await showOutsideFeed(learner);
  await findCount('7');
  expect(quick.calls).toEqual([
    ['open', 'key'],
    ['authenticate', learner.user.id, 'feed'],
    ['listenForUpdates'],
    ['fetch', { page_size: 10 }],
  ]);
  // Emptied in place, because the mock goes on writing to this same array.
  quick.calls.length = 0;
  setMenus(false);
  // The provider stops listening before it tears the feed down.
  expect(quick.calls).toEqual([['stop'], ['teardown']]);
});

test("a proxy's page in place of the feed is a feed that did not come", async () => {
  // What the service's client makes of it.
  vi.spyOn(quick.feed.store, 'getState').mockReturnValue({} as never);
  // The state has no `items` here, so the provider must publish an error and not an empty feed.
  await showOutsideFeed(addLearner());
  await waitFor(() => expect(feed.state.networkStatus).toBe('error'));
});
