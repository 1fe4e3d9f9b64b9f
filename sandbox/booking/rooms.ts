// Where consultations take place: a page in which the doctor's side can be played.
import { randomUUID } from 'node:crypto';

import { Reply, route } from '../area';
import { publish } from '../events';
import { escapeHtml, page } from '../shell/pages';
import { world } from '../world';
import { openChannel, post } from '../support/channels';
import { move } from './course';
import { eventRecord } from './records';
import type { Consultation } from './world';

/** Gives a consultation its room and its chat. The app takes only addresses that name a secure page. */
export function openRoom(event: Consultation): void {
  const chat = `consultation_${event._id}`;
  const isChat = event.service.includes('chat');
  const { requestBy, requestTo } = eventRecord(event);
  const people = { [requestBy.id]: requestBy.name, [requestTo.id]: requestTo.doctorName };
  // `??=` keeps an existing chat user with its access token and push tokens; replacing it would
  // drop both for somebody who has chatted before.
  for (const [userId, nickname] of Object.entries(people)) world.chatUsers[userId] ??= { userId, nickname, accessToken: randomUUID(), pushTokens: [] };
  // The chat service's own name for it.
  const channel = openChannel('Group Channel', Object.keys(people), chat);
  // The greeting comes from the doctor's side and quotes the reason given at reservation, so the
  // chat is not empty when the patient opens it.
  post(channel, { userId: requestTo.id, nickname: requestTo.doctorName }, { message: `Hello, I have read: “${event.data.reason}”. How are you now?` });
  // For a chat, roomUrl holds the channel's name and chatUrl is null; for other services it is a
  // path, and the chat goes beside it. The leading slash makes the ConferenceData resolver put the
  // server's origin in front. What follows the # is not sent to the server, so the route still
  // sees the plain id.
  Object.assign(event.conferenceData, { roomUrl: isChat ? chat : `/rooms/${event._id}#https://`, chatUrl: isChat ? null : chat });
  // The status may be the same as before, and the area's changed hook reports status changes only.
  // Without this, subscribers would not hear of the new addresses.
  publish('consultation', event._id);
}

/**
 * The keys are the last part of the address that the room's buttons post to, so a key and its
 * button must be renamed together. A no-show is recorded with the system as actor, the other two
 * with the doctor.
 */
const doctorDoes: Record<string, (event: Consultation) => void> = {
  join: (event) => move(event, 'started', 'doctor', 'event_started'),
  end: (event) => move(event, 'completed', 'doctor', 'event_completed'),
  'no-show': (event) => move(event, 'doctor_no_show', 'system', 'event_doctor_no_show'),
};

function room({ _id, status, doctorId }: Consultation): Reply {
  const doctor = world.doctors[doctorId];
  const name = doctor ? `${doctor.firstName} ${doctor.lastName}` : 'The doctor on duty';
  // Any status but 'started' shows the patient alone, a completed consultation included.
  const here = status === 'started' ? `You and ${name} are here.` : `Only you are here. ${name} is on the way.`;
  const button = (act: string, label: string) => `<form method="post" action="/rooms/${_id}/${act}"><button>${label}</button></form>`;
  return new Reply(
    page(
      'Consultation room',
      `<style>html { background: #FFF }</style><p>${escapeHtml(here)}</p>${button('join', 'The doctor joins')}${button('end', 'The doctor ends the consultation')}${button('no-show', 'The doctor doesn’t come')}
<p><small>A stand-in for development: nobody is filmed.</small></p><p style="overflow-wrap:anywhere"><small id="address"></small></p>
<script>document.getElementById('address').textContent = location.href</script>`,
    ),
  );
}

const gone = () => new Reply('There is no such room', 'text/plain', 404);

export const roomRoutes = [
  route('GET /rooms/:id', undefined, ({ params: { id } }) => (world.consultations[id] ? room(world.consultations[id]) : gone())),
  route('POST /rooms/:id/:act', undefined, ({ params: { id, act } }) => {
    const event = world.consultations[id];
    // An unknown consultation and an unknown action get the same 404, and nothing is moved.
    if (!event || !doctorDoes[act]) return gone();
    doctorDoes[act](event);
    // The page is drawn after the action, so its text follows the status as it is now.
    return room(event);
  }),
];

/**
 * The three groups cover 1 to 5 without gaps or overlaps, the same range that addDoctorRating
 * accepts.
 */
export const ratingTags = [
  { ratingOptions: { ratingNumber: [1, 2], tags: ['Long wait', 'Bad connection', 'Felt rushed', 'Unclear advice'] } },
  { ratingOptions: { ratingNumber: [3, 4], tags: ['Polite', 'Could listen more', 'Helpful', 'Short wait'] } },
  { ratingOptions: { ratingNumber: [5], tags: ['Listened well', 'Clear advice', 'Kind', 'On time'] } },
];
