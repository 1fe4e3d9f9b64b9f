import type { ReactNode } from 'react';

import { PageState } from '../../../components/layout/PageState';
import { EmptyRequest } from '../../../components/lists/EmptyRequest';
import { FlatlistLoader } from '../../../components/lists/FlatlistLoader';
import type { useRecord } from './useRecord';

type Props = Pick<ReturnType<typeof useRecord>, 'record' | 'loading' | 'error' | 'refetch'> & { children: ReactNode };

const gone = <EmptyRequest title="This record is not there any more" desc="Your other health records are in your list." />;

/** The content of a record's page once the record is there, or why it isn't. */
export const RecordState = ({ record, ...rest }: Props) => <PageState {...rest} of={record} whileLoading={<FlatlistLoader />} gone={gone} />;
