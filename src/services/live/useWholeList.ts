import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useFreshQuery } from './useFreshQuery';

type Page<Item> = { docs: Item[] | null; totalDocs: number | null } | null;

type Options<Data, Variables, Item> = {
  /** Everything but the limit. */
  variables: Omit<Variables, 'limit'>;
  page: (data: Data) => Page<Item>;
  /** How many the first request asks for; by default as many as the backend likes to send. */
  first?: number;
  fetchPolicy?: 'network-only' | 'cache-and-network';
};

/** One change may be told in several events. */
const TOGETHER = 200;
const MOST_OFTEN = 1000;

/**
 * All records of a paged list: a small first page tells how many there are, the second request takes them all. When
 * there turn out to be more later on, the rows stay until all have come. Without options nothing is asked.
 */
export function useWholeList<Data, Variables extends OperationVariables, Item>(
  query: TypedDocumentNode<Data, Variables>,
  options: Options<Data, Variables, Item> | undefined,
) {
  const subject = JSON.stringify(options?.variables ?? null);
  /** Without a count, the backend didn't say how many there are. */
  const [total, setTotal] = useState<{ subject: string; count?: number }>();
  const [whole, setWhole] = useState<{ subject: string; docs: Item[] }>();
  const known = total?.subject === subject ? total : undefined;
  const limit = known ? known.count : options?.first;

  const { data, loading, error, ...request } = useFreshQuery(
    query,
    options && {
      variables: { ...options.variables, ...(limit && { limit }) } as unknown as Variables,
      // Taking a thousand records apart for the cache would hold up the screen three times as long as showing them.
      fetchPolicy: known ? 'no-cache' : (options.fetchPolicy ?? 'cache-and-network'),
      errorPolicy: 'all',
    },
  );
  const found = data && options?.page(data);
  const kept = whole?.subject === subject ? whole.docs : undefined;

  // An answer out of the cache may count records that are gone: only the backend's moves the limit.
  const count = found?.totalDocs ?? undefined;
  const isPart = !loading && Boolean(found) && (count ? count !== (limit ?? found?.docs?.length) : count === undefined && limit !== undefined);
  if (isPart) setTotal({ subject, count });
  if (!loading && !isPart && found?.docs && found.docs !== kept) setWhole({ subject, docs: found.docs });

  const [news, setNews] = useState<{ count?: number }>();
  const isDue = news !== undefined;
  const lastRead = useRef(0);
  const readNews = useEffectEvent(() => {
    lastRead.current = Date.now();
    setNews(undefined);
    if (news?.count && known && news.count !== limit) setTotal({ subject, count: news.count });
    else void request.askAgain();
  });
  useEffect(() => {
    if (!isDue) return undefined;
    const timer = setTimeout(readNews, Math.max(TOGETHER, lastRead.current + MOST_OFTEN - Date.now()));
    return () => clearTimeout(timer);
  }, [isDue]);
  /** For events that tell only that the list has changed, and at best how many records it holds now: one question for all of them. */
  const hear = (count?: number | null) => setNews((before) => ({ count: count ?? before?.count }));

  const docs = loading || !found?.docs ? kept : found.docs;
  // An answer can hold everything but the list, and say why.
  return { ...request, hear, docs, limit, loading: !docs && request.asking, error: docs ? undefined : (error ?? request.partError) };
}
