/*
 * Reads, extends and prunes the search history kept by the backend. Each change that succeeds is
 * followed by a refetch, so `recent` shows what the backend holds.
 */
import { useQuery } from '@apollo/client/react';

import { DELETE_SEARCH_HISTORY, GET_SEARCH_HISTORY, SAVE_SEARCH_HISTORY, type SearchHistoryEntry } from '../../../graphql/SearchHistoryQueries';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { errorText } from '../../../utils/errorText';
import { searchWords } from './searchWords';

const remove = ({ _id }: SearchHistoryEntry) => client.mutate({ mutation: DELETE_SEARCH_HISTORY, variables: { deleteSearchHistoryId: _id } });

const tell = (failure: unknown) => showAlert({ title: 'Error', message: errorText(failure) });

/** The person's last searches of the pharmacy. */
export function useSearchHistory() {
  const { data, refetch } = useQuery(GET_SEARCH_HISTORY, { variables: { intent: 'pharma', pagination: { limit: 10 } } });
  const recent = data?.getSearchHistory?.docs ?? [];

  /** A search shows once, as the newest. */
  async function note(text: string) {
    // "Café" and "cafe" both become "cafe" and count as the same. Just the loaded entries, ten at
    // most, are compared.
    const same = recent.find(({ searchQuery }) => searchWords(searchQuery ?? '') === searchWords(text));
    try {
      // The old entry goes before the new one is saved. If that fails nothing is saved, or the
      // search would stand there twice.
      if (same) await remove(same);
    } catch {
      return;
    }
    await client.mutate({ mutation: SAVE_SEARCH_HISTORY, variables: { intent: 'pharma', searchQuery: text } }).then(() => refetch(), tell);
  }

  const forget = (entry: SearchHistoryEntry) => remove(entry).then(() => refetch(), tell);

  return { recent, note, forget };
}
