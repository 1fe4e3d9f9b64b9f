import { useFreshQuery } from '../../services/live/useFreshQuery';
import { useLiveValue } from '../../services/live/useLiveValue';
import { GET_DOCTOR } from '../../graphql/DoctorQueries';
import { SUBSCRIBE_DOCTOR_STATUS } from '../../graphql/DoctorSubscriptions';

/** Whether the doctor can be consulted on demand right now. Without an id nothing is asked. */
export function useDoctorStatus(id: string | undefined): boolean {
  const { data, since } = useFreshQuery(GET_DOCTOR, id ? { variables: { id }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' } : undefined);
  return useLiveValue(data?.doctor?.isOnDemand ?? false, {
    since,
    subscription: SUBSCRIBE_DOCTOR_STATUS,
    variables: id ? { doctorId: id } : undefined,
    read: ({ doctorStatus }) => doctorStatus?.isOnDemand ?? false,
  });
}
