/*
 * Holds the booking page's rules as plain functions over an event's status, service, history and
 * start. One table turns a status into picture, title, text and log event, while separate lists
 * say whether the booking is closed or can be cancelled. The two are not linked, so a new status
 * has to be considered in each. Apart from the current time, which the last two functions read,
 * results depend on the arguments alone.
 */
import { BookingConfirmed, BookingDeclined, BookingProcess, DoctorNoShow } from '../../../assets/images/images';
import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';
import { endingText, MISSED, NO_SHOW } from '../../../services/consultations/endings';
import { getLatestDate } from '../../../utils/CommonUtils';
import { EventService, EventStatus } from '../../../utils/enumerations';

/**
 * The event is a name with its definition for the analytics; a view without one logs nothing.
 */
type StatusView = { picture: number; title: string; text?: string; event?: [name: string, definition: string] };

const pending = 'Your consultation request has been sent to your doctor. You will receive a message to inform you of any updates.';
/**
 * The fallback for a status that has no entry of its own. It carries no log event, so an unknown
 * status isn't counted as pending.
 */
const other: StatusView = { picture: BookingProcess, title: 'Booking in process', text: pending };

/**
 * Shared by the scheduled and the on-demand refusal, so both read and log alike.
 */
const declined: StatusView = {
  picture: BookingDeclined,
  title: 'Your request has been declined',
  event: ['consultation_booking_rejected', 'booking is rejected by doctor'],
};
/** Nothing more is to be said of it: the doctor is there, or was. */
const confirmed: StatusView = { picture: BookingProcess, title: 'Your booking has been confirmed!' };

/**
 * Partial, because the backend may send a status that isn't listed; the type then makes the reader
 * handle undefined. The entry for a patient's no-show takes its texts from MISSED, spread after
 * the picture.
 */
const views: Partial<Record<string, StatusView>> = {
  [EventStatus.PENDING]: { ...other, title: 'Booking in Progress', event: ['consultation_booking_pending', 'booking is pending'] },
  [EventStatus.DOCTOR_ACCEPTED]: {
    picture: BookingConfirmed,
    title: 'Your booking has been confirmed!',
    text: 'Your consultation request has been accepted by the doctor. You will receive another update to remind you of your upcoming consultation.',
    event: ['consultation_booking_accepted', 'booking is accepted by doctor'],
  },
  [EventStatus.DOCTOR_DECLINED]: declined,
  [EventStatus.DOCTOR_DECLINED_ONDEMAND]: declined,
  [EventStatus.DOCTOR_CANCELLED]: {
    picture: BookingDeclined,
    title: 'Your request has been cancelled',
    event: ['consultation_booking_cancelled', 'booking is cancelled by doctor'],
  },
  [EventStatus.SYSTEM_CANCELLED]: {
    picture: BookingDeclined,
    title: 'Your request has been declined',
    event: ['consultation_booking_cancelled', 'booking is cancelled by system'],
  },
  [EventStatus.PATIENT_CANCELLED]: {
    picture: BookingDeclined,
    title: 'Booking Cancelled',
    event: ['consultation_booking_cancelled', 'booking is cancelled by patient'],
  },
  [EventStatus.DOCTOR_NO_SHOW]: {
    picture: DoctorNoShow,
    title: 'Doctor no show',
    text: NO_SHOW,
  },
  [EventStatus.PATIENT_NO_SHOW]: { picture: DoctorNoShow, ...MISSED },
  [EventStatus.DOCTOR_ACCEPTED_ONDEMAND]: confirmed,
  [EventStatus.PATIENT_PAID_ONDEMAND]: confirmed,
  [EventStatus.STARTED]: confirmed,
  [EventStatus.COMPLETED]: confirmed,
  session_ended: confirmed,
};

/** `paid`: the amount, once it is known. */
export function statusView(status: string | null | undefined, paid: number | undefined): StatusView {
  const view = views[status ?? ''] ?? other;
  // A text from endingText wins over the table's. When it has none, the view keeps its own, such
  // as the long one for an accepted booking.
  return { ...view, text: endingText(status, paid) ?? view.text };
}

/**
 * What isn't listed counts as open, a completed consultation included: it keeps the open booking's
 * buttons and gets no closing reason. Null is in the type so that includes accepts an event
 * without a status.
 */
const closed: (string | null)[] = [
  EventStatus.DOCTOR_CANCELLED, EventStatus.DOCTOR_DECLINED, EventStatus.DOCTOR_DECLINED_ONDEMAND, EventStatus.PATIENT_CANCELLED,
  EventStatus.SYSTEM_CANCELLED, EventStatus.DOCTOR_NO_SHOW, EventStatus.PATIENT_NO_SHOW,
];

/** A booking that won't take place any more. */
export const isClosed = ({ status }: Pick<ConsultationEvent, 'status'>) => closed.includes(status);

/**
 * Both conditions must hold: a scheduled video that has started can't be cancelled, nor can a
 * pending request of another service.
 */
export const isCancellable = ({ service, status }: Pick<ConsultationEvent, 'service' | 'status'>) =>
  service === EventService.SCHEDULED_VIDEO && (status === EventStatus.DOCTOR_ACCEPTED || status === EventStatus.PENDING);

/** Why the booking won't take place, as it was recorded or else as it was picked here. */
export function closingReason({ history }: Pick<ConsultationEvent, 'history'>, picked?: string): { title: string; reason: string } | undefined {
  const latest = getLatestDate(history ?? [], 'timestamp');
  // With || an empty recorded reason gives way to the picked one as well, which ?? would not
  // allow.
  const reason = latest?.reasonForAction || picked;
  // Only a doctor's cancellation that the system didn't record itself is headed "Doctor remarks";
  // the same action with the actor "system" is headed "Reason".
  const isDoctors = latest && latest.actor !== 'system' && latest.action === 'event_doctor_cancelled';
  // No reason at all gives undefined, and the page then leaves the whole block out.
  return reason ? { title: isDoctors ? 'Doctor remarks' : 'Reason', reason } : undefined;
}

/**
 * In milliseconds, as dates are subtracted: a start 5,400,000 ms away is 1.5 hours, and so is one
 * that long ago, since hoursTo drops the sign.
 */
const HOUR = 3_600_000;

/** To a consultation or since one. */
export const hoursTo = (start: string | null) => Math.abs(Date.parse(start ?? '') - Date.now()) / HOUR;

/** The booking page's rule for a plan; `services/plans/billDue.ts` has those of the other pages. */
export const isBillDueOrUnknown = (plan: { nextDate?: string | null } | undefined) => !(Date.parse(plan?.nextDate ?? '') > Date.now());
