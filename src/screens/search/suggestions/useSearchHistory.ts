import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { DELETE_SEARCH_HISTORY } from '../../../graphql/SearchHistoryQueries';
import { client } from '../../../services/client';
import { GET_SEARCH_HISTORY, type HistoryEntry } from '../graphql/SearchQueries';

const MOST = 4;

/** The person's last searches of the whole app, the newest first. */
export function useSearchHistory() {
  const { data, refetch } = useFreshQuery(GET_SEARCH_HISTORY, {
    variables: { intent: 'all', sort: 'desc' },
    fetchPolicy: 'cache-and-network',
    errorPolicy: 'all',
  });
  const worthIt = (data?.getSearchHistory?.docs ?? []).filter(({ searchQuery }) => searchQuery && searchQuery.length > 1);

  /** Ends once the list is the backend's again. After a lost answer the list tells whether the entry is gone. */
  async function forget({ _id }: HistoryEntry) {
    const failure = await client.mutate({ mutation: DELETE_SEARCH_HISTORY, variables: { deleteSearchHistoryId: _id } }).then(() => undefined, (error) => error);
    const left = (await refetch().catch(() => undefined))?.data?.getSearchHistory?.docs;
    if (failure && (!left || left.some((entry) => entry._id === _id))) throw failure;
  }

  return { histories: worthIt.slice(0, MOST), forget };
}
