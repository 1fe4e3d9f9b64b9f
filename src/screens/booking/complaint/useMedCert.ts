/*
 * Looks up what a doctor charges for a medical certificate, asking for the doctor's services only
 * when there is a doctor and the kind of consultation is on a fixed list.
 */
import { GET_DOCTOR_SERVICES } from '../../../graphql/DoctorQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { EventService } from '../../../utils/enumerations';

/**
 * Typed wider than its entries so that includes accepts a null or undefined type, which matches
 * nothing.
 */
const withCertificate: (string | null | undefined)[] = [
  EventService.SCHEDULED_VIDEO, EventService.ON_DEMAND_CHAT, EventService.ON_DEMAND_CHAT_SPECIALIST, EventService.ON_DEMAND_VIDEO_SPECIALIST,
];

/** The price of the doctor's medical certificate; none where it isn't offered. */
export function useMedCert(doctorId: string | undefined, type: string | null | undefined): string | undefined {
  const { data } = useFreshQuery(
    GET_DOCTOR_SERVICES,
    doctorId && withCertificate.includes(type) ? { variables: { doctorId }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' } : undefined,
  );
  // A certificate that is listed but not enabled counts as not offered; a null price also ends as
  // undefined.
  const certificate = data?.doctor?.services?.find((service) => service.type === EventService.MED_CERT && service.enabled);
  return certificate?.price ?? undefined;
}
