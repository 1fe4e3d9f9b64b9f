import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useState } from 'react';

import { useFreshQuery } from './useFreshQuery';

type Page<Item> = { docs: Item[] | null; totalDocs: number | null } | null;

type Options<Data, Variables, Item> = {
  query: TypedDocumentNode<Data, Variables>;
  /** Everything but the limit. */
  variables: Omit<Variables, 'limit'>;
  page: (data: Data) => Page<Item>;
  /** How many the first request asks for. */
  first?: number;
  fetchPolicy?: 'network-only' | 'cache-and-network';
};

/**
 * All records of a paged list: a small first page tells how many there are, the second request takes them all. When
 * there turn out to be more later on, the rows stay until all have come.
 */
export function useWholeList<Data, Variables extends OperationVariables, Item>({
  query,
  variables,
  page,
  first = 5,
  fetchPolicy = 'cache-and-network',
}: Options<Data, Variables, Item>) {
  const subject = JSON.stringify(variables);
  const [asked, setAsked] = useState({ subject, limit: first });
  const [whole, setWhole] = useState<{ subject: string; docs: Item[] }>();
  const limit = asked.subject === subject ? asked.limit : first;

  const { data, loading, error, ...request } = useFreshQuery(query, {
    variables: { ...variables, limit } as unknown as Variables,
    fetchPolicy,
    errorPolicy: 'all',
  });
  const found = data && page(data);
  const kept = whole?.subject === subject ? whole.docs : undefined;

  // An answer out of the cache may count records that are gone: only the backend's moves the limit.
  const total = loading ? 0 : found?.totalDocs;
  if (total && total !== limit) setAsked({ subject, limit: total });
  else if (!loading && found?.docs && found.docs !== kept) setWhole({ subject, docs: found.docs });

  const docs = loading || !found?.docs ? kept : found.docs;
  return { ...request, docs: docs ?? [], limit, loading: loading && !docs, error: docs ? undefined : error };
}
