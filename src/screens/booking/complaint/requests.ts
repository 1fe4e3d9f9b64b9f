/*
 * Turns the route's parameters and the patient's part into the variables of the reserve mutation,
 * with kindOf choosing among three shapes.
 */
import type { ReserveConsultationEventMutationVariables as Reserve } from '../../../graphql/ConsultationEventMutations.generated';
import { kindOf } from '../../../services/consultations/services';
import type { BookingParams } from '../routes';

type Patient = Pick<Reserve, 'userId' | 'reason' | 'attachments'>;

/** What the backend needs to reserve: each kind of service has its own. */
export function reservationRequest(params: BookingParams['ChiefComplaint'], patient: Patient): Reserve {
  const { service, doctorId, specializationId, institutionId, roomCode, schedule } = params;
  const serviceType = service.type as Reserve['serviceType'];
  // Without an institution the key is left out altogether, rather than sent as undefined or empty.
  const place = institutionId ? { institutionId } : {};
  // All three are built on each call and one is picked below. A specialist on demand gets the
  // present moment as schedule, a booking the time that was chosen.
  const requests = {
    specialist: { ...patient, ...place, serviceType, doctorId, specializationId, schedule: new Date().toISOString() },
    general: { ...patient, ...place, serviceType, roomCode },
    scheduled: { ...patient, serviceType, doctorId, specializationId, schedule },
  };
  return requests[kindOf(service.type)];
}
