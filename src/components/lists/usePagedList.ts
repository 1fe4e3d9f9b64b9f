import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { breaks } from '../../services/live/breaks';
import { wait } from '../../utils/wait';

type Page<Item> = {
  docs: readonly Item[] | null;
  /** Where the backend doesn't say, an empty page is the last one. */
  hasNextPage?: boolean | null;
};

type Options<Item> = {
  /** What the list is of, such as a search text; another one starts anew. */
  of: string;
  /** Asks for a page, counted from 1. `offset`: how many rows there are already. */
  load: (page: number, offset: number) => Promise<Page<Item>>;
  keyOf: (item: Item) => string;
  /** Whether an item belongs into the list; by default all do. */
  isListed?: (item: Item) => boolean;
};

type Rows<Item> = {
  rows?: readonly Item[];
  /** The last one that came. */
  page: number;
  ended?: boolean;
};

type State<Item> = Rows<Item> & { of: string; loadingMore?: boolean; error?: unknown };

/** The rows with those of the next page, or of the first one after it that has any new ones. */
async function withNext<Item>({ load, keyOf, isListed = () => true }: Options<Item>, { rows = [], page }: Rows<Item>): Promise<Rows<Item>> {
  const known = new Set(rows.map(keyOf));
  for (let next = page + 1; ; next++) {
    const { docs, hasNextPage } = await load(next, rows.length);
    const added = (docs ?? []).filter((item) => !known.has(keyOf(item)) && known.add(keyOf(item)));
    const ended = !docs?.length || !(hasNextPage ?? added.length > 0);
    const listed = added.filter(isListed);
    if (ended || listed.length > 0) return { rows: [...rows, ...listed], page: next, ended };
  }
}

/**
 * A list that grows as it is scrolled, for `ListState`: `<ListState {...usePagedList({ … })} />`. Rows that moved to the
 * next page meanwhile don't come twice, and a page that failed is asked for again before the one after it: by itself once
 * the line is back.
 */
export function usePagedList<Item>(options: Options<Item>) {
  const { of, keyOf } = options;
  const [state, setState] = useState<State<Item>>({ of, page: 0 });
  const now: State<Item> = state.of === of ? state : { of, page: 0 };
  /** Only the latest question counts: a refreshed list has no use for a page of the former one. */
  const latest = useRef<object>(undefined);

  function ask(from: Rows<Item>): Promise<void> {
    const question = (latest.current = {});
    const take = (next: State<Item>) => void (latest.current === question && setState(next));
    return withNext(options, from).then(
      (rows) => take({ of, ...rows }),
      (error) => {
        // Rows that couldn't be refreshed are still there.
        take({ ...now, loadingMore: false, error: now.rows && from.page === 0 ? undefined : error });
        throw error;
      },
    );
  }
  const start = () => ask({ page: 0 });

  const open = useEffectEvent(() => void start().catch(() => undefined));
  useEffect(() => {
    open();
    return () => void (latest.current = undefined);
  }, [of]);

  const { rows, ended, loadingMore, error } = now;

  const comeBack = useEffectEvent(async () => {
    const question = (latest.current = {});
    // A phone that has just come back often fails at first. The failure that shows stays meanwhile.
    for (let pause = 1000; pause < 20_000 && latest.current === question; pause *= 2) {
      const next = await withNext(options, now).catch(() => undefined);
      if (next) return void (latest.current === question && setState({ of, ...next }));
      await wait(pause);
    }
  });
  useEffect(() => (error ? breaks.onOver(() => void comeBack()) : undefined), [error]);

  return {
    data: rows,
    keyOf,
    loading: !rows && !error,
    error,
    loadingMore,
    refresh: start,
    onEndReached() {
      if (!rows || ended || loadingMore) return;
      setState({ ...now, loadingMore: true, error: undefined });
      ask(now).catch(() => undefined);
    },
  };
}
