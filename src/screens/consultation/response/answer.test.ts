/*
 * Pins down how answerOf weighs the countdown against the backend's status when the two disagree.
 */
import { answerOf } from './answer';

/**
 * at('00:00') gives a timer that has run out with an event still 'pending'.
 */
const at = (timer: string, status = 'pending') => ({ timer, event: { status } });

// The order of the checks matters here: an acceptance from either side beats a refusal and a timer
// at '00:00'.
test.each([
  ['nothing was told yet', undefined, 'pending', 'asking'],
  ['the doctor still has time', at('02:59'), 'pending', 'waiting'],
  ['time is up', at('00:00'), 'pending', 'none'],
  ['an acceptance in the last second', at('00:00', 'doctor_accepted_ondemand'), 'pending', 'accepted'],
  ['an acceptance before the countdown knows', at('01:00'), 'doctor_accepted', 'accepted'],
  ['accepted after all', at('01:00', 'doctor_declined_ondemand'), 'started', 'accepted'],
  ['declined', at('01:00'), 'doctor_declined_ondemand', 'declined'],
  ['the backend has given up', at('01:00'), 'system_cancelled', 'none'],
])('%s', (_, countdown, status, answer) => expect(answerOf(countdown, status)).toBe(answer));
