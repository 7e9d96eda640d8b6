import { useEffect, useEffectEvent, useState } from 'react';
import type { RequestData } from './encoding';
import type { Path } from './endpoints';
import { getKsErrorResponse, type RequestFailure } from './errors';
import { type AuthToken, type HttpMethod, httpFetch, joinApiUrl } from './httpClient';
import { useLineReturns } from './lineReturns';

type RequestOptions<Reply> = {
  uri: Path<Reply>;
  method?: HttpMethod;
  userToken?: AuthToken;
  /** The data of the first request. */
  variables?: RequestData;
  /** The base address, which wants a credential. */
  quobbUrl?: string;
  /** Nothing is asked for before `fetch` is called. */
  skip?: boolean;
  onSuccess?: () => void;
};

type RequestState<Reply> = {
  loading: boolean;
  /** In words. */
  error: string | null;
  errorObject?: RequestFailure;
  data?: Reply;
};

const idle = { loading: false, error: null };

/** A request whose reply belongs to one screen alone, and goes with it. Everything else is a load of the store. */
export function useQuobbRequest<Reply>({
  uri,
  method = 'GET',
  userToken,
  variables,
  quobbUrl,
  skip,
  onSuccess,
}: RequestOptions<Reply>) {
  const [state, setState] = useState<RequestState<Reply>>(idle);
  const update = (changes: Partial<RequestState<Reply>>) => setState((held) => ({ ...held, ...changes }));

  /** Gives the reply, or nothing where there is none. */
  const fetch = async (data?: RequestData): Promise<Reply | undefined> => {
    update({ loading: true });
    const address = quobbUrl ? joinApiUrl(quobbUrl.replace(/\/$/, ''), uri) : uri.replace(/^\//, '');
    let reply: Reply;
    try {
      reply = await httpFetch<Reply>(method, address, userToken, data);
    } catch (failure) {
      const errorObject = failure as RequestFailure;
      update({ loading: false, error: getKsErrorResponse(errorObject), errorObject });
      return undefined;
    }
    update({ loading: false, error: null, data: reply });
    onSuccess?.();
    return reply;
  };

  const lineReturns = useLineReturns();
  const begin = useEffectEvent(() => {
    if (!skip && state.data === undefined && !state.loading && (userToken || !quobbUrl)) fetch(variables);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: what did not come may come now
  useEffect(() => begin(), [lineReturns]);

  return { ...state, fetch, reset: () => setState(idle) };
}
