import { ApolloLink, CombinedGraphQLErrors } from '@apollo/client';
import type { FormattedExecutionResult } from 'graphql';
import { firstValueFrom, from, Observable } from 'rxjs';

import { insist } from '../../utils/flow';
import { Unanswered } from '../failure';

export type Page<Item> = { docs: readonly Item[] | null; totalDocs: number | null; hasNextPage?: boolean | null };
type Paging = { limit?: number; page?: number };
type Identified = { _id: string };

export function joined<Item extends Identified>(...lists: (readonly Item[] | null | undefined)[]): Item[] {
  const byId = new Map<string, Item>();
  for (const item of lists.flatMap((list) => list ?? [])) if (!byId.has(item._id)) byId.set(item._id, item);
  return [...byId.values()];
}

/** So many are asked for at once where a small first question has counted nothing. */
const UNCOUNTED = 100;

/** Whether the first answer brings the first rows of all, or was only there to count them. */
const isFirstPage = ({ docs, totalDocs }: Page<unknown>, asked?: number) =>
  totalDocs === null ? asked === undefined || asked >= UNCOUNTED : totalDocs === 0 || totalDocs === (asked ?? docs?.length);

/**
 * All of a list whose first answer is there, which was `asked` for so many. Now as many are asked for as that has counted.
 * A backend may send fewer than it is asked for, and count them or not: pages follow until all are there, or one brings
 * nothing new. `tell` hears what is there so far.
 */
export async function readPages<Item extends Identified>(
  first: Page<Item>,
  asked: number | undefined,
  ask: (paging: Paging) => Promise<Page<Item>>,
  tell?: (items: Item[]) => void,
): Promise<Item[]> {
  const limit = first.totalDocs ?? (asked && Math.max(asked, UNCOUNTED));
  let count = first.totalDocs ?? undefined;
  let all: Item[] = [];
  for (let page = 1; ; page++) {
    const found = page === 1 && isFirstPage(first, asked) ? first : await ask({ limit, ...(page > 1 && { page }) });
    const before = all.length;
    all = joined(all, found.docs);
    count = found.totalDocs ?? count;
    if (count && !all.length && !found.docs) throw new Unanswered();
    if (all.length === before || (count === undefined ? found.hasNextPage === false : all.length >= count)) return all;
    tell?.(all);
  }
}

export type Extent = {
  /** How many a list is asked for: `all` once the backend has counted them, `first` before. */
  first?: number;
  all?: number;
  /** How many questions its last reading has taken. */
  questions?: number;
  /** Hears the rows that have arrived: after each page, or only when the next one fails. */
  tell?: (rows: readonly Identified[], hasFailed: boolean) => void;
};
type Answer = FormattedExecutionResult<Record<string, Page<Identified> | null>>;

const pageOf = ({ data }: Answer) => Object.values(data ?? {})[0] ?? { docs: null, totalDocs: null };

/** Answers a question that brings an `extent` with the whole list: whoever asks sees one answer, or one failure. */
export const wholeLists = new ApolloLink((operation, forward) => {
  const { extent } = operation.getContext() as { extent?: Extent };
  if (!extent) return forward(operation);
  const { variables } = operation;
  const asked = extent.all ?? extent.first;

  return new Observable<Answer>((observer) => {
    let questions = 0;
    let arrived: readonly Identified[] = [];

    async function ask(paging: Paging): Promise<Answer> {
      // Whoever has left the list needs no more of it.
      if (observer.closed) throw new Unanswered();
      questions++;
      const answer = (await firstValueFrom(forward(Object.assign(operation, { variables: { ...variables, ...paging } })))) as Answer;
      const { docs, totalDocs } = pageOf(answer);
      if (!docs && !totalDocs && answer.errors?.length) throw new CombinedGraphQLErrors(answer);
      extent!.all = totalDocs || undefined;
      return answer;
    }

    /** Where rows have arrived, the next page is asked for again before anything is said. */
    async function askOn(paging: Paging): Promise<Page<Identified>> {
      if (arrived.length === 0) return pageOf(await ask(paging));
      const asking = () =>
        ask(paging).catch((failure) => {
          if (!observer.closed) extent!.tell?.(arrived, true);
          throw failure;
        });
      return pageOf(await insist(asking));
    }

    async function readAll(): Promise<Answer> {
      const first = await ask({ limit: asked });
      const docs = await readPages(pageOf(first), asked, askOn, (rows) => {
        arrived = rows;
        extent!.tell?.(rows, false);
      });
      extent!.questions = questions;
      return { ...first, data: Object.fromEntries(Object.entries(first.data ?? {}).map(([field, page]) => [field, { ...page!, docs }])) };
    }

    from(readAll()).subscribe(observer);
  });
});
