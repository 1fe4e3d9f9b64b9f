import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import { planUsages } from './planUsages';
import type { ConsultService } from './services';

/** What the consultation's checkout is opened with. */
export type CheckoutParams = {
  eventId: string;
  service: ConsultService;
  chiefComplaint: string;
  /** Only their number shows. */
  documents: readonly unknown[];
  medicalCertificate: boolean;
  /** The room of whoever is on duty; empty for other services. */
  roomCode: string;
  doctorId?: string | null;
  specializations: readonly { name?: string | null }[];
  /** The plan usage against which the first price is asked. */
  usageId?: number | null;
};

/** For a reservation that is paid later than it was made. */
export const checkoutParamsFromEvent = async (event: ConsultationEvent): Promise<CheckoutParams> => ({
  eventId: event._id,
  service: { type: event.service },
  chiefComplaint: event.data?.reason ?? '',
  documents: event.data?.attachments ?? [],
  medicalCertificate: event.data?.medCert ?? false,
  roomCode: '',
  doctorId: event.requestTo?.id,
  specializations: event.specialization ? [event.specialization] : [],
  usageId: await planUsages.of(event),
});
