/*
 * Renders `usePaginatedRequest` over a stubbed `fetch` and follows its state from page to page.
 * The first test goes through a failure and on to the end of a list of 60, the second through a
 * reply of null.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { Path } from './endpoints';
import { usePaginatedRequest } from './usePaginatedRequest';

/**
 * The type of the path carries the type of the reply, from which the hook infers its items.
 */
const uri = '/api/rows' as Path<{ items: number[]; totalCount: number }>;
const userToken = { type: 'AccessToken', value: 'secret', expiresAt: '' };

test('a list grows page by page, and goes on after a page that did not come', async () => {
  let isOffline = false;
  const fetch = vi.fn(async (address: string) => {
    if (isOffline) throw new Error('offline');
    const page = Number(new URL(address).searchParams.get('page'));
    // Pages of 25, 25 and 10 rows; page 3 is the slice from 50 to 75, cut off at 60.
    const items = Array.from({ length: 60 }, (_, index) => index).slice((page - 1) * 25, page * 25);
    return Response.json({ items, totalCount: 60 });
  });
  vi.stubGlobal('fetch', fetch);
  const options = { uri, userToken, quobbUrl: 'https://a.example/', pageSize: 25, initialFetch: true };
  const { result } = renderHook(() => usePaginatedRequest(options));
  const loadMore = () => act(async () => result.current.paginated.onLoadMore());

  await waitFor(() => expect(result.current.itemList).toHaveLength(25));
  // The slash that ends the base address and the one that begins the path become one.
  expect(fetch.mock.calls[0]?.[0]).toBe('https://a.example/api/rows?pageSize=25&page=1');
  isOffline = true;
  // The failed request leaves the hook at page 1, so the next call asks for page 2 again.
  await loadMore();
  expect(result.current).toMatchObject({ error: 'offline', loading: false });
  isOffline = false;
  // The last call changes nothing, because `hasMore` is false by then.
  for (const [count, hasMore] of [
    [50, true],
    [60, false],
    [60, false],
  ]) {
    await loadMore();
    expect(result.current.itemList).toHaveLength(count as number);
    expect(result.current.paginated.hasMore).toBe(hasMore);
  }
  // Page 1, page 2 in vain, page 2 again and page 3.
  expect(fetch).toHaveBeenCalledTimes(4);
});

// Null counts as an answer where undefined does not, so the total is taken as 0 and `hasMore`
// turns false.
test('a reply that holds nothing is the end of the list', async () => {
  vi.stubGlobal('fetch', async () => Response.json(null));
  const { result } = renderHook(() => usePaginatedRequest({ uri, userToken, pageSize: 25, initialFetch: true }));
  await waitFor(() => expect(result.current).toMatchObject({ loading: false, paginated: { hasMore: false } }));
});
