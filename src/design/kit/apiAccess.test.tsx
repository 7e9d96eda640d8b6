/*
 * Runs the query and mutation hooks under a real query client and the access provider, with
 * functions in place of a back end. Shown are the path of address and token into both hooks, the
 * number of tries after a failure, and the error without a provider.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { APIAccessProvider, useAPIAccess, useKitMutation, useKitQuery } from './apiAccess';

/**
 * Takes the client from the test, so cached data and default options don't pass from one test to
 * another.
 */
const inKit = (client: QueryClient) => ({
  wrapper: ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>
      <APIAccessProvider apiUrl="https://api" token="t1">
        {children}
      </APIAccessProvider>
    </QueryClientProvider>
  ),
});

test('what is asked for and changed goes to the address of the provider, with its token', async () => {
  const titles = ['Greeting'];
  const createFetch =
    (...access: string[]) =>
    async () => [...titles, ...access];
  const client = new QueryClient();
  const { result } = renderHook(() => {
    const add = useKitMutation(
      (...access) =>
        async (title: string) =>
          titles.push(title, ...access),
      {
        // The string key "courses" is stored as a list of one, which is why this list matches it
        // and sets off a new fetch.
        onSuccess: () => client.invalidateQueries({ queryKey: ['courses'] }),
      },
    );
    return { add: add.mutate, data: useKitQuery('courses', createFetch).data };
  }, inKit(client));
  await waitFor(() => expect(result.current.data).toEqual(['Greeting', 'https://api', 't1']));
  act(() => result.current.add('Closing'));
  // The mutation pushed its title, address and token into `titles`, and the fetch adds the access
  // once more at the end. The first four entries therefore prove what the mutation received.
  await waitFor(() => expect(result.current.data?.slice(0, 4)).toEqual(['Greeting', 'Closing', 'https://api', 't1']));
});

// The last number counts the first try as well: three retries make 4 calls, and one makes 2.
test.each([
  ['three times more', {}, {}, {}, 4],
  ['as often as the cache says', { retry: 1 }, {}, {}, 2],
  ['as the caller says', { retry: 1 }, { retry: false }, {}, 1],
  ['and never where it was refused', {}, {}, { status: 403 }, 1],
])('what fails is asked for %s', async (_, queries, options, details, times) => {
  // The library waits longer before each retry, by default 1, 2 and 4 seconds. The fake clock
  // passes these within the minute below.
  vi.useFakeTimers();
  const fetchCourse = vi.fn().mockRejectedValue(Object.assign(new Error('No'), details));
  const kit = inKit(new QueryClient({ defaultOptions: { queries } }));
  const { result } = renderHook(() => useKitQuery(['course', 'c1'], () => fetchCourse, options), kit);
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  vi.useRealTimers();
  expect(fetchCourse).toHaveBeenCalledTimes(times);
  expect(result.current.isError).toBe(true);
});

test('without a provider there is no access', () => {
  const message = 'Usage of "useAPIAccess" should be within the APIAccessProvider component';
  expect(() => renderHook(() => useAPIAccess())).toThrow(message);
});
