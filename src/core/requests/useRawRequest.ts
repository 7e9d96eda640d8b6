/*
 * Sends a request with the plain `fetch` of the platform and keeps its outcome as the state of one
 * component. `send` makes a reply into data or throws a failure; the hook stores either one and
 * also returns it. The first request goes out on mount unless `skip` is set, and later ones
 * through the returned `fetch`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import {
  DEFAULT_ERROR_MESSAGE,
  type KsErrorResponse,
  KsException,
  type RequestFailure,
  toErrorResponse,
} from './errors';
import type { HttpMethod } from './httpClient';
import { ServerErrorCode } from './serverErrors';

type RawRequestOptions = {
  url: string;
  method?: HttpMethod;
  /** The body of the first request. */
  variables?: unknown;
  /** Sends the cookies of the other origin. */
  includeCredentials?: boolean;
  /**
   * Spread after the defaults, so a key spelled like theirs, `Accept` or `content-type`, replaces
   * them.
   */
  headers?: Record<string, string>;
  /** Nothing is asked for before `fetch` is called. */
  skip?: boolean;
  /**
   * Leaves out the content type, because the platform has to write it with the boundary of the
   * form.
   */
  isFormData?: boolean;
};

type RawRequestState<Reply> = { loading: boolean; error: RequestFailure | null; data?: Reply };

const idle = { loading: false, error: null };

/**
 * Gives `otherwise` for text that isn't JSON, and undefined if there is none.
 */
const parse = (text: string, otherwise?: unknown): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return otherwise;
  }
};

async function send<Reply>({ url, method = 'GET', ...options }: RawRequestOptions, body?: unknown): Promise<Reply> {
  const { includeCredentials, headers, isFormData } = options;
  const response = await fetch(url, {
    method,
    credentials: includeCredentials ? 'include' : 'same-origin',
    headers: {
      Accept: 'application/json',
      ...(!isFormData && { 'content-type': 'application/json; charset=utf-8' }),
      ...headers,
    },
    body: isFormData && body ? (body as FormData) : JSON.stringify(body),
  });
  const { status } = response;
  // Read as text first, since the body can be read only once and may not be JSON.
  const text = await response.text();
  // The text hello becomes `{ data: 'hello' }`. Any other status, 201 and 204 included, goes on to
  // the failure below.
  if (status === 200) return parse(text, { data: text }) as Reply;
  const unexplained: KsErrorResponse = {
    type: 'Error',
    message: DEFAULT_ERROR_MESSAGE,
    code: ServerErrorCode.NotSpecified,
    statusCode: status,
  };
  const message = `${method} request to ${url} resulted in a ${status} HTTP status code.`;
  throw KsException(message, response, status, url, body as BodyInit, toErrorResponse(parse(text)) ?? unexplained);
}

/** A request to a service that knows nothing of the learner's session. */
export function useRawRequest<Reply>(options: RawRequestOptions) {
  const [state, setState] = useState<RawRequestState<Reply>>(idle);

  /** Gives the reply, or the failure. */
  const fetch = async (body?: unknown): Promise<Reply | RequestFailure> => {
    // Data and error of the request before stay in view while this one is under way.
    setState((held) => ({ ...held, loading: true }));
    try {
      const data = await send<Reply>(options, body);
      setState({ loading: false, error: null, data });
      return data;
    } catch (failure) {
      const error = failure as RequestFailure;
      // Data that came earlier outlives a failure.
      setState((held) => ({ ...held, loading: false, error }));
      // Returned and not thrown, so a caller that awaits this has to tell a failure from a reply.
      return error;
    }
  };

  const begin = useEffectEvent(() => {
    if (!options.skip) fetch(options.variables);
  });
  // Runs on mount only: a changed `url` or `variables` sends nothing until `fetch` is called.
  useEffect(() => begin(), []);

  return { ...state, fetch, reset: () => setState(idle) };
}
