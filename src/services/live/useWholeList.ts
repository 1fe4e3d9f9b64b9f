import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useFreshQuery } from './useFreshQuery';
import type { Extent, Page } from './wholeLists';

type Options<Data, Variables, Item> = {
  /** Everything but the limit. */
  variables: Omit<Variables, 'limit'>;
  page: (data: Data) => Page<Item> | null;
  /** How many the first request asks for; by default as many as the backend likes to send. */
  first?: number;
};

/** One change may be told in several events. */
const TOGETHER = 200;
const MOST_OFTEN = 1000;

/**
 * All records of a paged list: a small first page tells how many there are, the second request takes them all, and pages
 * follow where the backend sends fewer. Rows that are there stay until all have come anew. Without options nothing is asked.
 */
export function useWholeList<Data, Variables extends OperationVariables, Item extends { _id: string }>(
  query: TypedDocumentNode<Data, Variables>,
  options: Options<Data, Variables, Item> | undefined,
) {
  const subject = JSON.stringify(options?.variables ?? null);
  const first = options?.first;
  // One for each subject: a late answer about another list tells nothing about this one.
  const extents = useRef<Record<string, Extent>>({}).current;
  const extent = (extents[subject] ??= { first });
  const [whole, setWhole] = useState<{ subject: string; docs: readonly Item[] }>();
  const kept = whole?.subject === subject ? whole.docs : undefined;

  const { data, loading, error, ...request } = useFreshQuery(
    query,
    options && {
      variables: options.variables as unknown as Variables,
      // Taking a thousand records apart for the cache would hold up the screen three times as long as showing them.
      fetchPolicy: 'no-cache',
      errorPolicy: 'all',
      context: { extent },
    },
  );
  const found = loading ? undefined : data && options?.page(data)?.docs;
  if (found && found !== kept) setWhole({ subject, docs: found });
  const docs = found ?? kept;

  const [news, setNews] = useState<{ count?: number }>();
  const isDue = news !== undefined;
  const lastRead = useRef(0);
  const readNews = useEffectEvent(() => {
    lastRead.current = Date.now();
    setNews(undefined);
    if (news?.count) extents[subject].all = news.count;
    void request.askAgain();
  });
  useEffect(() => {
    if (!isDue) return undefined;
    const timer = setTimeout(readNews, Math.max(TOGETHER, lastRead.current + MOST_OFTEN - Date.now()));
    return () => clearTimeout(timer);
  }, [isDue]);
  /** For events that tell only that the list has changed, and at best how many records it holds now: one question for all of them. */
  const hear = (count?: number | null) => setNews((before) => ({ count: count ?? before?.count }));

  return {
    ...request,
    hear,
    docs,
    /** The rows of an event, which is cut like any answer. Of one that doesn't hold all is known only that the list has changed. */
    hearRows(page: Page<Item> | null): readonly Item[] | undefined {
      const rows = page?.docs;
      const count = page?.totalDocs ?? (rows?.length && docs?.length) ?? 0;
      if (rows && rows.length >= count) return rows;
      hear(page?.totalDocs);
      return undefined;
    },
    /** As many as an event has to bring to hold all. */
    limit: docs?.length || first,
    loading: !docs && request.asking,
    // An answer can hold everything but the list, and say why.
    error: docs ? undefined : (error ?? request.partError),
  };
}
