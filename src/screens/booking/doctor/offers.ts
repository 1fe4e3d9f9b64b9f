import type { DoctorProfile } from '../../../graphql/DoctorQueries';
import { EventService } from '../../../utils/enumerations';

export type DoctorService = NonNullable<DoctorProfile['services']>[number];

const order: string[] = [
  EventService.ON_DEMAND_CHAT, 'on_demand_video', EventService.ON_DEMAND_VIDEO_SPECIALIST, EventService.SCHEDULED_VIDEO,
];

/** Who is here now can be had at once, and later too; what isn't in the order comes first. */
const offeredNow = (services: readonly DoctorService[]): DoctorService[] =>
  services
    .filter(({ type }) => type !== EventService.MED_CERT)
    .map((service) => (service.type === EventService.SCHEDULED_VIDEO ? { ...service, alias: 'Video Later' } : service))
    .sort((one, other) => order.indexOf(one.type ?? '') - order.indexOf(other.type ?? ''));

/** The consultations that a doctor offers at this moment. */
export const offeredServices = (services: readonly DoctorService[] | null, isAvailable: boolean): DoctorService[] =>
  isAvailable ? offeredNow(services ?? []) : (services ?? []).filter(({ type }) => type?.includes(EventService.SCHEDULED_VIDEO)).slice(0, 1);
