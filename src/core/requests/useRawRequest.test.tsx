/*
 * Runs `useRawRequest` against five kinds of reply and compares the state it ends in. Each case
 * also checks that mounting sends one request, with the given body, and that `reset` brings back
 * the idle state.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { useRawRequest } from './useRawRequest';

/**
 * Only the fields that matter here: `toMatchObject` lets the real failure hold more.
 */
const refused = (code: string, statusCode: number) => ({
  error: { statusCode, errorResponse: { type: 'Error', code } },
});

// Only status 200 is a success, so an empty 204 ends as a failure too.
test.each([
  ['a record', new Response('{"a":1}'), { data: { a: 1 }, error: null }],
  ['plain text', new Response('hello'), { data: { data: 'hello' }, error: null }],
  ['nothing', new Response(null, { status: 204 }), refused('NotSpecified', 204)],
  ['a refusal without a reason', new Response('<html>', { status: 401 }), refused('NotSpecified', 401)],
  ['a refusal with its reason', Response.json({ code: 'Full' }, { status: 409 }), refused('Full', 409)],
])('a service that answers %s', async (_, response, state) => {
  // The body of a `Response` can be read once, which is enough for a single request.
  const fetch = vi.fn(async () => response);
  vi.stubGlobal('fetch', fetch);
  const { result } = renderHook(() => useRawRequest({ url: 'https://a.example', method: 'POST', variables: { b: 2 } }));
  await waitFor(() => expect(result.current).toMatchObject({ loading: false, ...state }));
  expect(fetch).toHaveBeenCalledExactlyOnceWith(
    'https://a.example',
    expect.objectContaining({ credentials: 'same-origin', body: '{"b":2}' }),
  );
  act(() => result.current.reset());
  const operation = expect.any(Function);
  expect(result.current).toEqual({ loading: false, error: null, fetch: operation, reset: operation });
});
