/*
 * Loads the account first and then its saved IDs, as the second query needs the holder's `_id`.
 * Both are merged into one loading flag and one error, the account's error coming first.
 */
import type { TypedDocumentNode } from '@apollo/client';

import { FETCH_USER_DATA_V2 } from '../../graphql/AccountQueries';
import type { GetUserDocumentsQueryVariables } from '../../graphql/SavedIdQueries.generated';
import { useFreshQuery } from '../../services/live/useFreshQuery';

type Documents<Card> = { getUserDocuments: { primary: Card[] | null; dependents: Card[] | null } | null };

/** The saved IDs of the account's holder and of all dependents. Each page asks for what it needs of them. */
export function useSavedIds<Card>(query: TypedDocumentNode<Documents<Card>, GetUserDocumentsQueryVariables>, documentNames: GetUserDocumentsQueryVariables['documentNames']) {
  const profile = useFreshQuery(FETCH_USER_DATA_V2, {});
  const holder = profile.data?.fetchUserDataV2;
  const ids = useFreshQuery(query, holder ? { variables: { userId: holder._id, documentNames }, fetchPolicy: 'cache-and-network' } : undefined);
  // `cards` is undefined until the IDs have answered; after that, a null list counts as empty.
  return {
    holder,
    cards: ids.data && { primary: ids.data.getUserDocuments?.primary ?? [], dependents: ids.data.getUserDocuments?.dependents ?? [] },
    loading: profile.loading || ids.loading,
    error: profile.error ?? ids.error,
    since: ids.since,
    // Without a holder there is no ID query to repeat, so the account is fetched again instead.
    refresh: (): Promise<unknown> => (holder ? ids.refetch() : profile.refetch()),
  };
}
