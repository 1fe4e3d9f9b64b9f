import { useQuery } from '@apollo/client/react';

import { GET_SPECIALIZATIONS, GET_TOP_SPECIALIZATIONS } from '../graphql/SpecializationQueries';
import { SUBSCRIBE_SPECIALIZATIONS } from '../graphql/SpecializationSubscription';
import { useLiveValue } from '../../../services/live/useLiveValue';

export type SpecializationFilter = {
  /** The top ones only. */
  Top8Specializations?: boolean;
  /** Only those that have doctors available now, kept current. */
  onDemand?: boolean;
  limit?: number;
  /** Asks for nothing. */
  skip?: boolean;
};

export function useSpecializations({ Top8Specializations = false, onDemand, limit, skip = false }: SpecializationFilter) {
  const top = useQuery(GET_TOP_SPECIALIZATIONS, { skip: skip || !Top8Specializations, fetchPolicy: 'cache-and-network' });
  const all = useQuery(GET_SPECIALIZATIONS, {
    skip: skip || Top8Specializations,
    variables: { top: false, ...(onDemand && { onDemand }), ...(limit && { limit }) },
    fetchPolicy: 'cache-and-network',
    errorPolicy: 'all',
  });
  const found = Top8Specializations ? top.data?.getTopSpecializations : all.data?.getSpecializations?.docs;
  const { loading, error, refetch } = Top8Specializations ? top : all;
  const specializations = useLiveValue(found ?? [], {
    subscription: SUBSCRIBE_SPECIALIZATIONS,
    variables: onDemand ? {} : undefined,
    read: ({ onDemandSpecializations }) => onDemandSpecializations?.docs ?? [],
    refetch,
  });
  return { specializations, loading, error: found ? undefined : error, refetch };
}
