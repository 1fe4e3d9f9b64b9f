import { useState } from 'react';

import { useOnReturn } from '../../../components/useOnReturn';
import { GET_DOCTOR_AVAILABLE_SCHEDULE } from '../../../graphql/DoctorQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';

type Asked = { doctorId: string; specializationId?: string };

/** The doctor's times. */
export function useSchedule({ doctorId, specializationId = '' }: Asked) {
  // A month of times is worth nothing once its page has closed: the cache would keep it until the sign-out.
  const { data, ...request } = useFreshQuery(GET_DOCTOR_AVAILABLE_SCHEDULE, {
    variables: { doctorId, specializationId },
    fetchPolicy: 'no-cache',
    errorPolicy: 'all',
  });
  const subject = `${doctorId} ${specializationId}`;
  const answered = data?.getDoctorAvailableSchedule;
  const [known, setKnown] = useState({ subject, schedule: answered });
  if (answered && answered !== known.schedule) setKnown({ subject, schedule: answered });
  // While it is asked again, also in vain, the times stand.
  const schedule = answered ?? (known.subject === subject ? known.schedule : undefined);
  // Others book meanwhile.
  useOnReturn(() => void request.refetch().catch(() => undefined));
  return { ...request, schedule, loading: !schedule && request.loading };
}
