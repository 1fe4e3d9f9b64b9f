/*
 * Keeps the searches of each caller in the world under caller.number, and lists, adds and deletes
 * them there. A caller's list is made on first use and grows at its end, so it stays in order of
 * time, which searchHistory relies on.
 */
import { randomUUID } from 'node:crypto';

import { type Context, Refusal } from '../area';
import { paged, type Paging } from '../paging';
import { isoNow, world } from '../world';

export type Search = { _id: string; searchQuery: string; intent: string; searchCategory?: string; userId: string; createdAt: string; updatedAt: string };

type Asked = { intent?: string; searchString?: string; pagination?: Paging; sort?: 'asc' | 'desc' };

const searchesOf = ({ caller }: Context): Search[] => (world.searches[caller.number] ??= []);

/** The newest first, unless asked otherwise. */
export function searchHistory({ intent, searchString, pagination, sort }: Asked, context: Context) {
  const typed = searchString?.trim().toLowerCase() ?? '';
  // A missing intent or search text passes every search; if both are given, both have to match.
  const found = searchesOf(context).filter((one) => (!intent || one.intent === intent) && one.searchQuery.toLowerCase().includes(typed));
  // filter has made a new array, so reverse leaves the stored order as it was.
  return paged(sort === 'asc' ? found : found.reverse(), pagination ?? {}, (one) => one);
}

export function saveSearch({ intent, searchQuery }: Pick<Search, 'intent' | 'searchQuery'>, context: Context): Search {
  const at = isoNow();
  const search = { _id: randomUUID(), searchQuery, intent, userId: context.caller.user._id, createdAt: at, updatedAt: at };
  searchesOf(context).push(search);
  return search;
}

export function deleteSearch(id: string, context: Context): Search {
  const all = searchesOf(context);
  const at = all.findIndex(({ _id }) => _id === id);
  if (at < 0) throw new Refusal('This search is not in your history any more.', 404);
  return all.splice(at, 1)[0];
}
