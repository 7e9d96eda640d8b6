/*
 * Plays the preparation of home against a test store and watches the actions that pass. The cases
 * cover its timing: requests start together, the end waits for the full list of collections, and a
 * missing order holds it up for a limited time only.
 */
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { collectionActions } from '../collections/actions';
import { playlistActions } from '../playlists/actions';
import { homeActions } from './actions';

test('what home needs is asked for side by side, and what is next comes once, after all of it', async () => {
  const { dispatch, requests, actions, until } = startLearner();
  dispatch(homeActions.prepareUpNext());
  // Checked before anything is awaited: all three requests must have left within the dispatch
  // itself.
  expect(requests).toHaveLength(3);
  await until('COMPLETE_UP_NEXT');
  const ends = actions.map(({ type }) => type).filter((type) => /_COMPLETED$|^COMPLETE/.test(type));
  // Which of the two loads ends first is left open; only the last place is fixed.
  expect(ends.filter((type) => type !== 'REQUEST_COMPLETED')).toEqual([
    expect.stringMatching(/^FETCH_/),
    expect.stringMatching(/^FETCH_/),
    'COMPLETE_UP_NEXT',
  ]);
});

test('a single collection that loads meanwhile does not pass for all of them', async () => {
  const { dispatch, actions, until } = startLearner();
  // Kept before the stub replaces it: a stub that looked up the global `fetch` would call itself.
  const { fetch } = globalThis;
  let answer = () => {};
  const allCollections = new Promise<void>((resolve) => {
    answer = resolve;
  });
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    // Only the request for all collections has this page size, so it alone is held back and the
    // one by ids gets through.
    if (url.includes('pageSize=999')) await allCollections;
    return fetch(url, init);
  });
  const types = () => actions.map(({ type }) => type);
  dispatch(homeActions.prepareUpNext());
  dispatch(collectionActions.fetchCollectionsWithProgress({ ids: ['shop-floor'] }));
  // Once these have been seen, the held request is all that is still open. Without that wait, the
  // check that nothing has completed would pass merely for being early.
  const rest = [
    homeActions.fetchUpNextCriteriaOrderSuccess.type,
    playlistActions.fetchPlaylistsCompleted.type,
    collectionActions.fetchCollectionsWithProgressCompleted.type,
  ];
  await vi.waitFor(() => expect(types()).toEqual(expect.arrayContaining(rest)));
  expect(types()).not.toContain('COMPLETE_UP_NEXT');
  answer();
  await until('COMPLETE_UP_NEXT');
});

test('home does not wait for an order that never comes', async () => {
  const { dispatch, until } = startLearner();
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', (url: string, init?: RequestInit) =>
    url.includes('criteria') ? new Promise(() => {}) : fetch(url, init),
  );
  // Must come before the dispatch, or the delay would start on the real clock and not follow the
  // jump below.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  dispatch(homeActions.prepareUpNext());
  // As long as `ORDER_TIME` in the workflow: raise that, and this must grow with it.
  vi.advanceTimersByTime(3000);
  await until('COMPLETE_UP_NEXT');
  vi.useRealTimers();
});
