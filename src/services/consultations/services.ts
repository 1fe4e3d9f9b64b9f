import { ConsultationGPRoomCodeType, EventService } from '../../utils/enumerations';

/** A consultation service as a person picks it: a doctor's own, or one of whoever is on duty. */
export type ConsultService = {
  /** An `EventService` value. */
  type?: string | null;
  alias?: string | null;
  description?: string | null;
  /** In place of `description`. */
  descriptions?: string | null;
  /** "PHP" for pesos. */
  unit?: string | null;
  /** As the backend gave it. */
  price?: string | null;
  /** What the plan covers: a count, or "unlimited". */
  credit?: string | null;
  commission?: number | null;
  enabled?: boolean | null;
  /** The room of whoever is on duty. */
  roomType?: string | null;
  usageId?: number | null;
  /** Absent for a doctor's own service. */
  serviceName?: 'CONSULT_NOW' | 'FASTPASS' | 'MENTAL_HEALTH';
  _id?: string;
};

/** Stands for whoever is on duty in place of a doctor's id. */
export const ON_DUTY = 'VLR';

export type ServiceKind = 'specialist' | 'general' | 'scheduled';

const kinds: Partial<Record<string, ServiceKind>> = {
  [EventService.ON_DEMAND_VIDEO_SPECIALIST]: 'specialist',
  [EventService.ON_DEMAND_CHAT]: 'specialist',
  [EventService.ON_DEMAND_CHAT_SPECIALIST]: 'specialist',
  [EventService.ON_DEMAND_VIDEO_GP]: 'general',
  [EventService.ON_DEMAND_CHAT_GP]: 'general',
};

/** Who comes, and when: the chosen specialist now, whoever is on duty now, or a doctor at a set time. */
export const kindOf = (type: string | null | undefined): ServiceKind => kinds[type ?? ''] ?? 'scheduled';

/** Whether the room of an on-demand consultation is one of the counselors for mental health. */
export const isCounselorRoom = (code: string | null | undefined): boolean => /mental/i.test(code ?? '') || code === ConsultationGPRoomCodeType.VELORA_CHAT_MH;
