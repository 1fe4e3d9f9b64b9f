import { useQuery } from '@apollo/client/react';

import { GET_DOCTOR } from '../graphql/DoctorQueries';
import { SUBSCRIBE_DOCTOR_STATUS } from '../graphql/DoctorSubscriptions';
import { useLiveValue } from '../live/useLiveValue';

/** Whether the doctor can be consulted on demand right now. */
export function useDoctorStatus(id: string): boolean {
  const { data } = useQuery(GET_DOCTOR, { variables: { id }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' });
  return useLiveValue(data?.doctor?.isOnDemand ?? false, {
    subscription: SUBSCRIBE_DOCTOR_STATUS,
    variables: { doctorId: id },
    read: ({ doctorStatus }) => doctorStatus?.isOnDemand ?? false,
  });
}
