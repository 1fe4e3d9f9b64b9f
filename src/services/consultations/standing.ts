import { type ConsultationEvent, GET_CONSULTATION_EVENT_BY_ID } from '../../graphql/ConsultationQueries';
import { EventStatus } from '../../utils/enumerations';
import { client } from '../client';
import { paidEvents } from './paidEvents';

/** Whether a consultation still waits for its money, has it, or will never take place. */
export type Standing = 'unpaid' | 'paid' | 'over';

/** Whether a consultation with this status will never take place. */
export const isOver = (status: string | null | undefined) => !status || /_(cancelled|declined|declined_ondemand)$/.test(status);

/** Asks the backend, never the cache. Only an unpaid consultation may be paid or let go. */
export const readStanding = async (eventId: string): Promise<Standing> => standingOf(eventId, await readEvent(eventId));

export async function readEvent(eventId: string): Promise<ConsultationEvent | null | undefined> {
  const { data } = await client.query({ query: GET_CONSULTATION_EVENT_BY_ID, variables: { eventId }, fetchPolicy: 'network-only' });
  return data?.getConsultationEventById;
}

export async function standingOf(eventId: string, event: ConsultationEvent | null | undefined): Promise<Standing> {
  const status = event?.status;
  if (isOver(status)) return 'over';
  if (status === EventStatus.RESERVED) return 'unpaid';
  // Specialists accept before the payment or after it.
  return status === EventStatus.DOCTOR_ACCEPTED_ONDEMAND && !(await paidEvents.has(eventId)) ? 'unpaid' : 'paid';
}
