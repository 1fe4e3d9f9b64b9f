import type { Context } from '../area';
import { deleteSearch, saveSearch, searchHistory } from '../pharmacy/searches';
import { now } from '../world';

const SHORTEST = 3;
/** Who types on within this time is still at the same search. */
const STILL_TYPING = 10_000;

/** The app searches with every letter; only what the person ends up with counts as a search. */
export function noteSearch(searchString: string, context: Context): void {
  const text = searchString.trim();
  if (text.length < SHORTEST) return;
  const { docs } = searchHistory({ intent: 'all', pagination: { limit: 1000 } }, context);
  const [last] = docs;
  const typing = last && now() - Date.parse(last.createdAt) < STILL_TYPING;
  if (typing && last.searchQuery.toLowerCase().startsWith(text.toLowerCase())) return;
  for (const one of docs) {
    const isBeginning = typing && one === last && text.toLowerCase().startsWith(one.searchQuery.toLowerCase());
    if (isBeginning || one.searchQuery.toLowerCase() === text.toLowerCase()) deleteSearch(one._id, context);
  }
  saveSearch({ intent: 'all', searchQuery: text }, context);
}
