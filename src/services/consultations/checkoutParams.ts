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

/** What the patient filled in, as the doctor reads it. */
export const filledIn = ({ data }: ConsultationEvent): Pick<CheckoutParams, 'chiefComplaint' | 'documents' | 'medicalCertificate'> => ({
  chiefComplaint: data?.reason ?? '',
  documents: data?.attachments ?? [],
  medicalCertificate: data?.medCert ?? false,
});

/** For a reservation that is paid later than it was made. */
export const checkoutParamsFromEvent = async (event: ConsultationEvent): Promise<CheckoutParams> => ({
  eventId: event._id,
  service: { type: event.service },
  ...filledIn(event),
  roomCode: '',
  doctorId: event.requestTo?.id,
  specializations: event.specialization ? [event.specialization] : [],
  usageId: await planUsages.of(event),
});
