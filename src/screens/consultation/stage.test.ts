/*
 * Checks two readings of an event: stageOf, which tells where the consultation stands, and
 * isMentalHealth. Both judge the doctor on duty and the other services by different fields, so the
 * cases vary the service along with the status and the room.
 */
import { isMentalHealth, stageOf } from './stage';

const link = { roomUrl: 'https://rooms.example/abc' };
const gp = 'on_demand_video_gp';
const specialist = 'on_demand_video_specialist';

test.each([
  ['nothing is known', undefined, 'waiting'],
  ['the doctor on duty has no room yet', { service: gp, status: 'patient_paid_ondemand' }, 'waiting'],
  ['a room code is no room', { service: gp, status: 'patient_paid_ondemand', conferenceData: { roomUrl: 'REGULAR_VROOM' } }, 'waiting'],
  ['the doctor on duty is there', { service: gp, status: 'patient_paid_ondemand', conferenceData: link }, 'open'],
  ['the app restarts during the call', { service: gp, status: 'started', conferenceData: link }, 'open'],
  ['a specialist hasn’t answered', { service: specialist, status: 'pending', conferenceData: link }, 'waiting'],
  ['a specialist accepts before there is a room', { service: specialist, status: 'doctor_accepted_ondemand' }, 'waiting'],
  ['a specialist accepts', { service: specialist, status: 'doctor_accepted_ondemand', conferenceData: link }, 'open'],
  ['a specialist declines', { service: specialist, status: 'doctor_declined_ondemand' }, 'declined'],
  ['cancelled with a room', { service: gp, status: 'system_cancelled', conferenceData: link }, 'cancelled'],
  ['nobody came', { service: gp, status: 'doctor_no_show', conferenceData: link }, 'noShow'],
  ['the patient didn’t come', { service: gp, status: 'patient_no_show', conferenceData: link }, 'missed'],
  ['over', { service: specialist, status: 'completed', conferenceData: link }, 'completed'],
])('%s', (_, event, stage) => expect(stageOf(event as never)).toBe(stage));

// For the video service of the doctor on duty only meetingId counts, so 'psychology' in the
// address of the second row changes nothing. Other services are judged by the address, in upper or
// lower case.
test.each([
  [gp, { meetingId: 'MENTALHEALTH_VROOM' }, true],
  [gp, { meetingId: 'REGULAR_VROOM', roomUrl: 'psychology' }, false],
  ['on_demand_chat_gp', { roomUrl: 'Psychology-7' }, true],
])('%s in %o is for mental health: %s', (service, conferenceData, expected) => expect(isMentalHealth({ service, conferenceData } as never)).toBe(expected));
