import { NetworkStatus } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useMemo, useState } from 'react';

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
  /** A new question is on its way; one that is only asked again leaves its answer where it is. */
  const loading = networkStatus === NetworkStatus.loading || networkStatus === NetworkStatus.setVariables;
  const [answered, setAnswered] = useState('');
  if (!loading && answered !== text) setAnswered(text);
  // Whoever types on sees what was found so far, never what belongs to another text.
  const soFar = answered && text.startsWith(answered) ? previousData : undefined;
  const found = (data || error ? data : soFar)?.getGlobalSearchHistory?.emr;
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
    loading,
    error,
    refetch,
  };
}

export type GlobalSearch = ReturnType<typeof useGlobalSearch>;
