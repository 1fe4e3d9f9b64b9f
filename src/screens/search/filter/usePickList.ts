import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useState } from 'react';

export type CheckListItem = { id: string; value: string };

type Page = { docs: { _id: string; alias: string | null }[] | null } | null;

/** One of the filter's lists: what the backend offers for the text last searched, and what is selected. */
export function usePickList<Data, Variables extends OperationVariables>(query: TypedDocumentNode<Data, Variables>, read: (data: Data) => Page) {
  const [searchString, setSearchString] = useState('');
  const [selected, setSelected] = useState<string[]>([]);
  const { data, loading, error, refetch } = useQuery(query as TypedDocumentNode<Data>, {
    variables: { searchString },
    fetchPolicy: 'network-only',
    errorPolicy: 'all',
  });
  const items: CheckListItem[] = ((data && read(data as Data))?.docs ?? []).map(({ _id, alias }) => ({ id: _id, value: alias ?? '' }));

  return {
    items,
    loading,
    error,
    refetch,
    selected,
    select: setSelected,
    search: setSearchString,
    /** A list that couldn't be read is asked for again by whoever opens it. */
    open: () => void (error && refetch().catch(() => undefined)),
    reset() {
      setSelected([]);
      setSearchString('');
    },
  };
}

export type PickList = ReturnType<typeof usePickList>;
