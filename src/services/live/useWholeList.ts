import { NetworkStatus, type OperationVariables, type TypedDocumentNode, type WatchQueryFetchPolicy } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useState } from 'react';

type Page<Item> = { docs: Item[] | null; totalDocs: number | null } | null;

type Options<Data, Variables, Item> = {
  query: TypedDocumentNode<Data, Variables>;
  /** Everything but the limit. */
  variables: Omit<Variables, 'limit'>;
  page: (data: Data) => Page<Item>;
  /** How many the first request asks for. */
  first?: number;
  fetchPolicy?: WatchQueryFetchPolicy;
};

/** All records of a paged list: a small first page tells how many there are, the second request takes them all. */
export function useWholeList<Data, Variables extends OperationVariables, Item>({
  query,
  variables,
  page,
  first = 5,
  fetchPolicy = 'cache-and-network',
}: Options<Data, Variables, Item>) {
  const [limit, setLimit] = useState(first);
  const { data, error, networkStatus, refetch } = useQuery(query, {
    variables: { ...variables, limit } as unknown as Variables,
    fetchPolicy,
    errorPolicy: 'all',
  });
  const found = data && page(data as Data);
  // Rows stay while the same list is asked for again.
  const loading = networkStatus < NetworkStatus.ready && !(networkStatus === NetworkStatus.refetch && found);

  // An answer out of the cache may count records that are gone: only the backend's moves the limit.
  const total = loading ? 0 : found?.totalDocs;
  if (total && total !== limit) setLimit(total);

  return { docs: found?.docs ?? [], limit, loading, error: found ? undefined : error, refetch };
}
