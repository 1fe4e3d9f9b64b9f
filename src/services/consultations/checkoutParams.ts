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
export const checkoutParamsFromEvent = async ({ _id, service, data, requestTo, specialization }: ConsultationEvent): Promise<CheckoutParams> => ({
  eventId: _id,
  service: { type: service },
  chiefComplaint: data?.reason ?? '',
  documents: data?.attachments ?? [],
  medicalCertificate: data?.medCert ?? false,
  roomCode: '',
  doctorId: requestTo?.id,
  specializations: specialization ? [specialization] : [],
  usageId: await planUsages.of(_id),
});
