import type { DoctorProfile } from '../../graphql/DoctorQueries';
import type { StackScreen } from '../../navigation/createStack';
import type { ConsultService } from '../../services/consultations/services';

type Specializations = DoctorProfile['specializations'];

/** With whom, and from where the person came. */
type Choice = { doctorId?: string; specializationId?: string; institutionId?: string; specializations?: Specializations };

export type BookingParams = {
  OnDemand: undefined;
  DoctorInformation: {
    _id: string;
    firstName: string | null;
    lastName: string | null;
    /** From where the person came. */
    specializationId?: string;
    institutionId?: string;
  };
  Schedule: Choice & { doctorId: string; service: ConsultService };
  ChiefComplaint: Choice & {
    service: ConsultService;
    /** The chosen time, with its offset. */
    schedule?: string;
    /** The room of whoever is on duty, and the plan usage that covers it. */
    roomCode?: string;
    usageId?: number | null;
  };
  Booking: {
    eventId: string;
    /** Known where it is opened from: nobody has to ask on a line that may fail. */
    isPaid?: boolean;
  };
  OnDemandConsultationNotification: { eventId: string };
  // Nothing leads here.
  ReasonConsultLater: undefined;
};

export const bookingRoutes: Record<keyof BookingParams, StackScreen> = {
  OnDemand: { getComponent: () => (require('./hub/OnDemand') as typeof import('./hub/OnDemand')).OnDemand },
  DoctorInformation: {
    getComponent: () => (require('./doctor/DoctorInformation') as typeof import('./doctor/DoctorInformation')).DoctorInformation,
  },
  Schedule: { getComponent: () => (require('./schedule/Schedule') as typeof import('./schedule/Schedule')).Schedule },
  ChiefComplaint: { getComponent: () => (require('./complaint/ChiefComplaint') as typeof import('./complaint/ChiefComplaint')).ChiefComplaint },
  Booking: { getComponent: () => (require('./status/Booking') as typeof import('./status/Booking')).Booking },
  OnDemandConsultationNotification: {
    getComponent: () => (require('./status/OnDemandNotificationCheckout') as typeof import('./status/OnDemandNotificationCheckout')).OnDemandNotificationCheckout,
  },
  ReasonConsultLater: {
    getComponent: () => (require('./complaint/ReasonConsultLater') as typeof import('./complaint/ReasonConsultLater')).ReasonConsultLater,
  },
};
