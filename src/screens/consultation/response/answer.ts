import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';
import { isAccepted, isCancelled } from '../stage';

/** What the countdown tells, each second. */
export type Countdown = { timer?: string; event?: Partial<ConsultationEvent> } | null | undefined;

export type Answer = 'asking' | 'waiting' | 'accepted' | 'declined' | 'none';

/** What a specialist has made of the request. `status` is the backend's latest word, which the countdown may lag behind. */
export function answerOf(countdown: Countdown, status: string | null | undefined): Answer {
  const told = [countdown?.event?.status, status];
  if (told.some(isAccepted)) return 'accepted';
  if (told.some((one) => one?.startsWith('doctor_declined'))) return 'declined';
  if (countdown?.timer === '00:00' || told.some(isCancelled)) return 'none';
  return countdown ? 'waiting' : 'asking';
}
