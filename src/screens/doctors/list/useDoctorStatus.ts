import { skipToken, useQuery } from '@apollo/client/react';

import { GET_DOCTOR } from '../graphql/DoctorQueries';
import { SUBSCRIBE_DOCTOR_STATUS } from '../graphql/DoctorSubscriptions';
import { useLiveValue } from '../../../services/live/useLiveValue';

/** Whether the doctor can be consulted on demand right now. Without an id nothing is asked. */
export function useDoctorStatus(id: string | undefined): boolean {
  const { data, refetch } = useQuery(GET_DOCTOR, id ? { variables: { id }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' } : skipToken);
  return useLiveValue(data?.doctor?.isOnDemand ?? false, {
    subscription: SUBSCRIBE_DOCTOR_STATUS,
    variables: id ? { doctorId: id } : undefined,
    read: ({ doctorStatus }) => doctorStatus?.isOnDemand ?? false,
    refetch,
  });
}
