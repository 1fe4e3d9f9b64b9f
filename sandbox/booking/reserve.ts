/*
 * Creates consultations and lets their owners find and cancel them. reserve checks the request,
 * stores the files, settles the start time and then writes the event to world.consultations,
 * together with the slot if it is a scheduled one. Cancelling splits by stage: cancelReservation
 * is for what is still unpaid, cancelConsultation for what has gone further. Both change the
 * status through move, and a request that can't be met ends in a Refusal with a message for the
 * user.
 */
import { randomUUID } from 'node:crypto';

import { type Context, Refusal } from '../area';
import { findSlot, slotKey } from '../doctors/schedule';
import { keepFile } from '../files';
import { ownPerson } from '../records/dependents';
import type { UploadedFile } from '../scalars';
import { isoNow, now, world } from '../world';
import { move } from './course';
import { payable } from './order';
import { type Consultation, isOnDemand } from './world';

const ON_DUTY = 'VLR';
const LENGTH = 30 * 60_000;

type Request = {
  userId: string;
  doctorId?: string;
  specializationId?: string;
  institutionId?: string;
  schedule?: string;
  serviceType: string;
  attachments?: UploadedFile[];
  reason?: string;
  roomCode?: string;
};

/**
 * The return type never lets this stand on the right of `??` or in a ternary, and the value on the
 * other side keeps its type.
 */
const refuse = (message: string): never => {
  throw new Refusal(message);
};

/** The chosen slot, which nobody else may have; or now, for a doctor who is there. */
function startOf({ doctorId = ON_DUTY, schedule, serviceType }: Request): string {
  if (doctorId === ON_DUTY) return serviceType.endsWith('_gp') ? isoNow() : refuse('Please choose a doctor.');
  const doctor = world.doctors[doctorId] ?? refuse('This doctor is not with us any more.');
  if (!doctor.services.some(({ type }) => type === serviceType)) refuse('This doctor doesn’t offer this service.');
  // On-demand services ignore the schedule and start now, provided the doctor is marked as on
  // demand.
  if (serviceType.startsWith('on_demand')) return doctor.isOnDemand ? isoNow() : refuse('This doctor has just gone offline. Please choose another one or book for later.');
  const slot = findSlot(doctor, Date.parse(schedule ?? '')) ?? refuse('The doctor has no time then. Please choose another time.');
  return slot.isAvailable ? new Date(slot.start).toISOString() : refuse('This time has just been taken. Please choose another one.');
}

export async function reserve(request: Request, context: Context): Promise<Consultation> {
  const { userId, doctorId = ON_DUTY, specializationId, institutionId, serviceType, attachments = [], reason, roomCode } = request;
  const patient = ownPerson(userId, context);
  if (!reason) refuse('Please tell the doctor why you want a consultation.');
  // These checks come before keepFile, so a request refused by them leaves no files behind.
  if (attachments.length > 5) refuse('Only 5 files can be sent.');
  // This is the one wait in the function. The slot must be looked up after it: if it were checked
  // before, another request could take the same time while the files are being stored.
  const kept = await Promise.all(attachments.map(async (file) => ({ key: await keepFile(file), filename: file.name, mimetype: file.type })));

  // From here on nothing waits: of two who want the same time, one gets it.
  const start = startOf(request);
  const id = randomUUID();
  const event: Consultation = {
    _id: id,
    owner: context.caller.number,
    service: serviceType,
    start,
    end: new Date(Date.parse(start) + LENGTH).toISOString(),
    createdAt: isoNow(),
    updatedAt: isoNow(),
    transactionId: `VC-${id.slice(0, 8).toUpperCase()}`,
    status: 'reserved',
    patientId: patient._id,
    doctorId,
    specializationId: specializationId ?? null,
    institutionId: institutionId || null,
    data: { reason: reason ?? '', attachments: kept, discount: null, medCert: false },
    conferenceData: { meetingId: roomCode ?? null, roomUrl: null, chatUrl: null },
    history: [],
  };
  world.consultations[id] = event;
  // Marks the time as taken, in the same uninterrupted run as the check in startOf. On-demand
  // consultations start at the moment of reserving and hold no slot.
  if (!isOnDemand(event)) world.takenSlots[slotKey(doctorId, Date.parse(start))] = id;
  return event;
}

/** The caller's own event as it stands now. */
export function ownEvent(id: string, { caller }: Pick<Context, 'caller'>): Consultation | undefined {
  const event = world.consultations[id];
  return event?.owner === caller.number ? event : undefined;
}

export function cancelReservation(id: string, context: Context): Consultation {
  const event = ownEvent(id, context) ?? refuse('There is no such reservation.');
  if (event.paid) refuse('This consultation is paid already.');
  // An event in another state, such as one already cancelled, comes back unchanged, so cancelling
  // twice does no harm and adds no second move.
  if (payable.includes(event.status)) move(event, 'patient_cancelled', 'patient', 'event_patient_cancelled');
  return event;
}

/**
 * The filter has finished its list before the first cancellation, so changing statuses on the way
 * doesn't upset it. A reservation that a specialist has already accepted is left out, though
 * cancelReservation would take it by id.
 */
export const cancelReservations = (context: Context) =>
  Object.values(world.consultations)
    .filter(({ owner, status }) => owner === context.caller.number && status === 'reserved')
    .map(({ _id }) => cancelReservation(_id, context));

type Cancellation = { transactionId: string; userId: string; cancelReason: string };

export function cancelConsultation({ transactionId, userId, cancelReason }: Cancellation, { caller }: Context): Consultation {
  const event =
    Object.values(world.consultations).find((one) => one.owner === caller.number && one.transactionId === transactionId && one.patientId === userId) ??
    refuse('There is no such consultation.');
  // 'reserved' is missing because that stage belongs to cancelReservation, while
  // 'doctor_accepted_ondemand' can be cancelled by either way.
  const isOpen = ['pending', 'doctor_accepted', 'patient_paid_ondemand', 'doctor_accepted_ondemand'].includes(event.status);
  // The start time limits scheduled consultations only. An on-demand one starts when it is
  // reserved, so its start has passed almost at once and the same test would block every
  // cancellation.
  if (!isOpen || (!isOnDemand(event) && Date.parse(event.start) < now())) refuse('This consultation can’t be cancelled any more.');
  move(event, 'patient_cancelled', 'patient', 'event_patient_cancelled', cancelReason);
  return event;
}
