import { useEffect, useEffectEvent, useState } from 'react';
import type { Path } from './endpoints';
import type { AuthToken, HttpMethod } from './httpClient';
import { useLineReturns } from './lineReturns';
import { withPage } from './pages';
import { useQuobbRequest } from './useQuobbRequest';

type PageRequest<Item> = {
  uri: Path<{ items: Item[]; totalCount: number }>;
  method?: HttpMethod;
  quobbUrl?: string;
  userToken?: AuthToken;
  /** Asks for the first page by itself. */
  initialFetch?: boolean;
  pageSize: number;
  /** Goes with the request of every page. */
  variables?: Record<string, unknown>;
  /** How a page joins the items held, where it isn't simply the next one. */
  identityFn?: (held: Item[], items: Item[]) => Item[];
};

/** A list of one screen that comes page by page. A page that did not come is asked for again. */
export function usePaginatedRequest<Item>({
  initialFetch = false,
  pageSize,
  variables,
  identityFn,
  ...options
}: PageRequest<Item>) {
  const request = useQuobbRequest({ ...options, skip: true });
  const [{ page, itemList }, setPages] = useState({ page: 0, itemList: [] as Item[] });
  const { data, error } = request;
  // A reply may hold nothing, and has come all the same.
  const isUnanswered = data === undefined;
  const loading = request.loading || (initialFetch && isUnanswered && !error);

  const fetch = async (next: number, extra?: Record<string, unknown>) => {
    const reply = await request.fetch({ pageSize, page: next, ...extra });
    if (!reply?.items) return;
    const join = (held: Item[]) => identityFn?.(held, reply.items) ?? withPage(held, next, pageSize, reply);
    setPages((held) => ({ page: next, itemList: join(held.itemList) }));
  };

  const hasMore = isUnanswered || ((data?.totalCount ?? 0) > itemList.length && pageSize * page === itemList.length);
  const onLoadMore = () => void (hasMore && !request.loading && fetch(page + 1, variables));

  const lineReturns = useLineReturns();
  const begin = useEffectEvent(() => {
    if (error || (initialFetch && !data)) onLoadMore();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it may be wanted later, and what did not come may come now
  useEffect(() => begin(), [initialFetch, lineReturns]);

  return {
    paginated: { hasMore, onLoadMore },
    itemList,
    error,
    loading,
    fetch,
    resetItems: () => setPages((held) => ({ ...held, itemList: [] })),
    totalCount: data?.totalCount,
  };
}
