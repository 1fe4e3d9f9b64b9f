import { NetworkStatus } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useMemo } from 'react';

import { type FoundDoctor, type FoundInstitution, type FoundProduct, type FoundSpecialization, GET_GLOBAL_SEARCH } from './graphql/SearchQueries';
import { type Choice, searchParams } from './searchParams';

export type SearchResults = {
  users: readonly FoundDoctor[];
  institutions: readonly FoundInstitution[];
  specializations: readonly FoundSpecialization[];
  products: readonly FoundProduct[];
};

/** What the backend finds for a text, asked with every letter. Only the answer for the latest question counts. */
export function useGlobalSearch(text: string, choice: Choice) {
  const { data, previousData, error, networkStatus, refetch } = useQuery(GET_GLOBAL_SEARCH, {
    variables: { params: searchParams(text, choice) },
    // Taking a thousand records apart for the cache takes longer than showing them.
    fetchPolicy: 'no-cache',
    errorPolicy: 'all',
  });
  const found = (data || error ? data : previousData)?.getGlobalSearchHistory?.emr;
  const results: SearchResults = useMemo(
    () => ({
      users: found?.users?.docs ?? [],
      institutions: found?.institutions?.docs ?? [],
      specializations: found?.specializations?.docs ?? [],
      products: found?.products?.docs ?? [],
    }),
    [found],
  );
  return {
    results,
    /** A new question is on its way; one that is only asked again leaves its answer where it is. */
    loading: networkStatus === NetworkStatus.loading || networkStatus === NetworkStatus.setVariables,
    error,
    refetch,
  };
}

export type GlobalSearch = ReturnType<typeof useGlobalSearch>;
