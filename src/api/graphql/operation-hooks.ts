import {
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryOptions,
  type UseMutationOptions,
  type UseQueryOptions,
  useInfiniteQuery,
  useMutation,
  useQuery,
} from '@tanstack/react-query';
import { fetcher } from '#/api/GraphQLApi';
import type { Reader } from '#/api/readers';

type NoVariables = Record<never, never>;

/** A hook's variables can be left out only if none of them is required. */
type Arguments<Variables, Options> = NoVariables extends Variables
  ? [variables?: Variables, options?: Options]
  : [variables: Variables, options?: Options];

type PlainOptions<Data, Selected> = Omit<UseQueryOptions<Data, Error, Selected>, 'queryFn' | 'queryKey'>;

/** Variables of a page that differ from those of the first page. */
type PageParam<Variables> = Partial<Variables> | undefined;
export type Pages<Data, Variables> = InfiniteData<Data, PageParam<Variables>>;
type PagedOptions<Data, Variables, Selected> = Partial<
  Omit<UseInfiniteQueryOptions<Data, Error, Selected, QueryKey, PageParam<Variables>>, 'initialPageParam' | 'queryFn' | 'queryKey'>
>;

const operationName = (document: string) => /\w+ (\w+)/.exec(document)![1]!;

/**
 * Creates the plain and the paged hook of a query. Without variables, a hook's `getKey` returns a key that matches all
 * of its cache entries.
 */
export const queryHooks = <Data, Variables extends object = NoVariables>(document: string, read?: Reader<Data>) => {
  const keyOf = (scope: string) => ({
    getKey: (variables?: Variables): QueryKey => (variables === undefined ? [scope] : [scope, variables]),
  });
  const plain = keyOf(operationName(document));
  const paged = keyOf(`${operationName(document)}.infinite`);

  const usePlain = <Selected = Data>(...[variables, options]: Arguments<Variables, PlainOptions<Data, Selected>>) =>
    useQuery({ ...options, queryKey: plain.getKey(variables), queryFn: fetcher<Data>(document, variables, read) });

  const usePaged = <Selected = Pages<Data, Variables>>(
    ...[variables, options]: Arguments<Variables, PagedOptions<Data, Variables, Selected>>
  ) =>
    useInfiniteQuery({
      getNextPageParam: () => undefined,
      ...options,
      initialPageParam: undefined,
      queryKey: paged.getKey(variables),
      queryFn: ({ pageParam }) => fetcher<Data>(document, { ...variables, ...(pageParam as object | undefined) }, read)(),
    });

  return [Object.assign(usePlain, plain), Object.assign(usePaged, paged)] as const;
};

export const mutationHook =
  <Data, Variables extends object>(document: string) =>
  (options?: Omit<UseMutationOptions<Data, Error, Variables>, 'mutationFn' | 'mutationKey'>) =>
    useMutation({
      ...options,
      mutationKey: [operationName(document)],
      mutationFn: (variables: Variables) => fetcher<Data>(document, variables)(),
    });
