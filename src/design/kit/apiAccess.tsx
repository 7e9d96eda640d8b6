import {
  type MutationFunction,
  type QueryFunction,
  type QueryKey,
  type UseMutationOptions,
  type UseQueryOptions,
  useMutation,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';
import { createContext, type ReactNode, useContext } from 'react';

type APIAccess = { apiUrl: string; token: string };

const APIAccessContext = createContext<APIAccess | undefined>(undefined);

/** Says where the authoring tool's data is, and who asks for it. The cache of the library stands around it. */
export const APIAccessProvider = ({ apiUrl, token, children }: APIAccess & { children: ReactNode }) => (
  <APIAccessContext value={{ apiUrl, token }}>{children}</APIAccessContext>
);

export function useAPIAccess(): APIAccess {
  const access = useContext(APIAccessContext);
  if (!access) throw new Error('Usage of "useAPIAccess" should be within the APIAccessProvider component');
  return access;
}

const isRefusal = ({ status }: { status?: unknown }) => Number(status) >= 400 && Number(status) < 500;

/** Tries again so many times. What the back end has refused stays refused. */
const retry = (times: number) => (failures: number, error: object) => failures < times && !isRefusal(error);

const RETRIES = 3;

type QueryOptions<Data, Selected> = Omit<UseQueryOptions<Data, Error, Selected>, 'queryKey' | 'queryFn'>;

/** Data that is fetched once for all who ask for it by the same key. */
export function useKitQuery<Data, Selected = Data>(
  key: string | QueryKey,
  createFetch: (apiUrl: string, token: string) => QueryFunction<Data>,
  options?: QueryOptions<Data, Selected>,
) {
  const { apiUrl, token } = useAPIAccess();
  const usual = useQueryClient().getDefaultOptions().queries?.retry;
  return useQuery<Data, Error, Selected>({
    ...options,
    queryKey: [key].flat(),
    queryFn: createFetch(apiUrl, token),
    retry: options?.retry ?? retry(typeof usual === 'number' ? usual : RETRIES),
  });
}

/** A change of that data. */
export function useKitMutation<Data, Variables = void, Context = unknown>(
  createMutation: (apiUrl: string, token: string) => MutationFunction<Data, Variables>,
  options?: Omit<UseMutationOptions<Data, Error, Variables, Context>, 'mutationFn'>,
) {
  const { apiUrl, token } = useAPIAccess();
  return useMutation({ ...options, mutationFn: createMutation(apiUrl, token) });
}
