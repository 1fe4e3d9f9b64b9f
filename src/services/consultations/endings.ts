import { EventStatus } from '../../utils/enumerations';
import { isConsultationOver } from './standing';

const held: string[] = [EventStatus.COMPLETED, 'session_ended', EventStatus.DOCTOR_NO_SHOW, EventStatus.PATIENT_NO_SHOW];

/** Whether a consultation is over, in whatever way. */
export const hasEnded = (status: string | null | undefined) => isConsultationOver(status) || held.includes(status ?? '');

/** Of a consultation that its doctor did not come to. */
export const NO_SHOW =
  'Your doctor did not show in the consultation Any payment made for this will automatically be refunded.  We apologize for the inconvenience. Thank you for your understanding.';

/** Of one that its patient did not come to: their money stays where it is. */
export const MISSED = { title: 'You missed your consultation', text: 'Your doctor waited for you, but you weren’t there.' };

/** For whoever comes out of a room that is still open. */
export const LEFT = { title: 'You have left the room', text: 'If the consultation is not yet complete, you may go back to consultation room' };
export const WAY_BACK = 'Go back to consultation rooms';

const refunded = ' Your payment will automatically be refunded.';
const declined = ['Your consultation request has been declined by your doctor.', refunded];

/** Who has ended it, and what that means for whoever has paid. */
const endings = (cancelled: string): Partial<Record<string, string[]>> => ({
  [EventStatus.DOCTOR_DECLINED]: declined,
  [EventStatus.DOCTOR_DECLINED_ONDEMAND]: declined,
  [EventStatus.DOCTOR_CANCELLED]: ['Your consultation request has been cancelled by your doctor.', refunded],
  [EventStatus.SYSTEM_CANCELLED]: ['Your consultation request has been declined by the system.', refunded],
  [EventStatus.PATIENT_CANCELLED]: [cancelled, ' Please wait for your refund within 24 hours. Cancellation policy applies. Thank you.'],
});

/**
 * Why a consultation won't take place. Nobody reads of a refund before it is known that they have `paid`. `cancelled`: what
 * the patient's own cancellation is called.
 */
export function endingText(status: string | null | undefined, paid: number | undefined, cancelled = 'You have successfuly cancelled your schedule.'): string | undefined {
  const [text, refund] = endings(cancelled)[status ?? ''] ?? [];
  return text && paid ? text + refund : text;
}
