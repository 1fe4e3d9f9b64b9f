import { useOnReturn } from '../../../components/useOnReturn';
import { GET_DOCTOR_AVAILABLE_SCHEDULE } from '../../../graphql/DoctorQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';

type Asked = { doctorId: string; specializationId?: string };

/** The doctor's times. */
export function useSchedule({ doctorId, specializationId = '' }: Asked) {
  const { data, ...request } = useFreshQuery(GET_DOCTOR_AVAILABLE_SCHEDULE, {
    variables: { doctorId, specializationId },
    fetchPolicy: 'network-only',
    errorPolicy: 'all',
  });
  // Others book meanwhile.
  useOnReturn(() => void request.refetch().catch(() => undefined));
  return { schedule: data?.getDoctorAvailableSchedule, ...request };
}
