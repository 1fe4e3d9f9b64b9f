import type { ReactNode } from 'react';

import { EmptyRequest } from '../../../components/lists/EmptyRequest';
import { FlatlistLoader } from '../../../components/lists/FlatlistLoader';
import { ListFailure } from '../../../components/lists/ListFailure';
import type { useRecord } from './useRecord';

type Props = Pick<ReturnType<typeof useRecord>, 'record' | 'loading' | 'error' | 'refetch'> & { children: ReactNode };

/** The content of a record's page once the record is there, or why it isn't. */
export function RecordState({ record, loading, error, refetch, children }: Props) {
  if (record) return children;
  if (loading) return <FlatlistLoader />;
  if (error) return <ListFailure error={error} refresh={refetch} />;
  return <EmptyRequest title="This record is not there any more" desc="Your other health records are in your list." />;
}
