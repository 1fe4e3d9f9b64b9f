import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useFreshQuery } from './useFreshQuery';
import { type Extent, joined, type Page } from './wholeLists';

type Options<Data, Variables, Item> = {
  /** Everything but the limit. */
  variables: Omit<Variables, 'limit'>;
  page: (data: Data) => Page<Item> | null;
  /** How many the first request asks for; by default as many as the backend likes to send. */
  first?: number;
  /** They show in the backend's order: each page may show before the next. Rows that are sorted would jump. */
  inOrder?: boolean;
};

/** One change may be told in several events. */
const TOGETHER = 200;
const MOST_OFTEN = 1000;

/**
 * All records of a paged list: a small first page tells how many there are, the second request takes them all, and pages
 * follow where the backend sends fewer. Rows that are there stay until all have come anew; where a page fails, those that have
 * arrived show. Without options nothing is asked.
 */
export function useWholeList<Data, Variables extends OperationVariables, Item extends { _id: string }>(
  query: TypedDocumentNode<Data, Variables>,
  options: Options<Data, Variables, Item> | undefined,
) {
  const subject = JSON.stringify(options?.variables ?? null);
  const first = options?.first;
  // One for each subject: a late answer about another list tells nothing about this one.
  const extents = useRef<Record<string, Extent>>({}).current;
  const [known, setKnown] = useState<{ subject: string; docs: readonly Item[]; isShort?: boolean }>();
  const kept = known?.subject === subject ? known.docs : undefined;

  function hearPart(rows: readonly Item[]) {
    setKnown((before) => {
      if (before?.subject !== subject) return { subject, docs: rows, isShort: true };
      return before.isShort ? { ...before, docs: joined(rows, before.docs) } : before;
    });
  }
  const extent = (extents[subject] ??= {
    first,
    tell: (rows, hasFailed) => (hasFailed || options?.inOrder) && hearPart(rows as readonly Item[]),
  });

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
  if (found && found !== kept) setKnown({ subject, docs: found });
  const docs = found ?? kept;
  const isShort = Boolean(docs && !found && known?.isShort);

  const [news, setNews] = useState<{ count?: number }>();
  const isDue = news !== undefined;
  const lastRead = useRef(0);
  const readNews = useEffectEvent(() => {
    lastRead.current = Date.now();
    setNews(undefined);
    if (news?.count) extents[subject].all = news.count;
    void request.askAgain();
  });
  /** One question a second on average, however many a reading takes. */
  const untilNext = useEffectEvent(() => Math.max(TOGETHER, lastRead.current + MOST_OFTEN * (extent.questions ?? 1) - Date.now()));
  useEffect(() => {
    if (!isDue) return undefined;
    const timer = setTimeout(readNews, untilNext());
    return () => clearTimeout(timer);
  }, [isDue]);
  /** For events that tell only that the list has changed, and at best how many records it holds now: one question for all of them. */
  const hear = (count?: number | null) => setNews((before) => ({ count: count ?? before?.count }));

  return {
    ...request,
    hear,
    docs,
    /** More are on their way, or have failed. */
    isShort,
    /** The rows of an event, which is cut like any answer. Of one that doesn't hold all is known only that the list has changed. */
    hearRows(page: Page<Item> | null): readonly Item[] | undefined {
      const rows = page?.docs;
      const count = page?.totalDocs ?? (rows?.length && (docs && !isShort ? docs.length : Infinity)) ?? 0;
      if (rows && rows.length >= count) return rows;
      hear(page?.totalDocs);
      return undefined;
    },
    /** As many as an event has to bring to hold all. */
    limit: docs?.length || first,
    loading: !docs && request.asking,
    // An answer can hold everything but the list, and say why.
    error: docs && !isShort ? undefined : (error ?? request.partError),
  };
}
