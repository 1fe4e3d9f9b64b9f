import { BookingConfirmed, BookingDeclined, BookingProcess, DoctorNoShow } from '../../../assets/images/images';
import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';
import { getLatestDate } from '../../../utils/CommonUtils';
import { EventService, EventStatus } from '../../../utils/enumerations';

type StatusView = { picture: number; title: string; text?: string; event?: [name: string, definition: string] };

const pending = 'Your consultation request has been sent to your doctor. You will receive a message to inform you of any updates.';
const other: StatusView = { picture: BookingProcess, title: 'Booking in process', text: pending };

const views: Partial<Record<string, StatusView>> = {
  [EventStatus.PENDING]: { ...other, title: 'Booking in Progress', event: ['consultation_booking_pending', 'booking is pending'] },
  [EventStatus.DOCTOR_ACCEPTED]: {
    picture: BookingConfirmed,
    title: 'Your booking has been confirmed!',
    text: 'Your consultation request has been accepted by the doctor. You will receive another update to remind you of your upcoming consultation.',
    event: ['consultation_booking_accepted', 'booking is accepted by doctor'],
  },
  [EventStatus.DOCTOR_DECLINED]: {
    picture: BookingDeclined,
    title: 'Your request has been declined',
    text: 'Your consultation request has been declined by your doctor. Your payment will automatically be refunded.',
    event: ['consultation_booking_rejected', 'booking is rejected by doctor'],
  },
  [EventStatus.DOCTOR_CANCELLED]: {
    picture: BookingDeclined,
    title: 'Your request has been cancelled',
    text: 'Your consultation request has been cancelled by your doctor. Your payment will automatically be refunded.',
    event: ['consultation_booking_cancelled', 'booking is cancelled by doctor'],
  },
  [EventStatus.SYSTEM_CANCELLED]: {
    picture: BookingDeclined,
    title: 'Your request has been declined',
    text: 'Your consultation request has been declined by the system. Your payment will automatically be refunded.',
    event: ['consultation_booking_cancelled', 'booking is cancelled by system'],
  },
  [EventStatus.PATIENT_CANCELLED]: {
    picture: BookingDeclined,
    title: 'Booking Cancelled',
    text: 'You have successfuly cancelled your schedule. Please wait for your refund within 24 hours. Cancellation policy applies. Thank you.',
    event: ['consultation_booking_cancelled', 'booking is cancelled by patient'],
  },
  [EventStatus.DOCTOR_NO_SHOW]: {
    picture: DoctorNoShow,
    title: 'Doctor no show',
    text: 'Your doctor did not show in the consultation Any payment made for this will automatically be refunded.  We apologize for the inconvenience. Thank you for your understanding.',
  },
  [EventStatus.COMPLETED]: { picture: BookingProcess, title: 'Your booking has been confirmed!' },
};

export const statusView = (status: string | null | undefined): StatusView => views[status ?? ''] ?? other;

const closed: (string | null)[] = [
  EventStatus.DOCTOR_CANCELLED, EventStatus.DOCTOR_DECLINED, EventStatus.PATIENT_CANCELLED, EventStatus.SYSTEM_CANCELLED, EventStatus.DOCTOR_NO_SHOW,
];

/** A booking that won't take place any more. */
export const isClosed = ({ status }: Pick<ConsultationEvent, 'status'>) => closed.includes(status);

export const isCancellable = ({ service, status }: Pick<ConsultationEvent, 'service' | 'status'>) =>
  service === EventService.SCHEDULED_VIDEO && (status === EventStatus.DOCTOR_ACCEPTED || status === EventStatus.PENDING);

/** Why the booking won't take place, as it was recorded or else as it was picked here. */
export function closingReason({ history }: Pick<ConsultationEvent, 'history'>, picked?: string): { title: string; reason: string } | undefined {
  const latest = getLatestDate(history ?? [], 'timestamp');
  const reason = latest?.reasonForAction || picked;
  const isDoctors = latest && latest.actor !== 'system' && latest.action === 'event_doctor_cancelled';
  return reason ? { title: isDoctors ? 'Doctor remarks' : 'Reason', reason } : undefined;
}

const HOUR = 3_600_000;

/** To a consultation or since one. */
export const hoursTo = (start: string | null) => Math.abs(Date.parse(start ?? '') - Date.now()) / HOUR;

/** The booking page's rule for a plan; `services/plans/billDue.ts` has those of the other pages. */
export const isBillDueOrUnknown = (plan: { nextDate?: string | null } | undefined) => !(Date.parse(plan?.nextDate ?? '') > Date.now());
