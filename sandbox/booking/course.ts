// What becomes of a consultation: doctors answer, time runs out, others are told.
import { randomUUID } from 'node:crypto';

import { Repeater } from 'graphql-yoga';

import { slotKey } from '../doctors/schedule';
import { publish } from '../events';
import { chargeCards, closePayments } from '../payments/start';
import { keepRecord } from '../records/records';
import { isoNow, now, world } from '../world';
import { eventRecord } from './records';
import { openRoom } from './rooms';
import { type Consultation, isOnDemand, type Paid } from './world';

const SECOND = 1000;

const isOver = (status: string) => /_(cancelled|declined|declined_ondemand|no_show)$|^completed$/.test(status);

/** Gives a consultation its next status and tells whoever follows it. */
export function move(event: Consultation, status: string, actor: string, action: string, reasonForAction: string | null = null): void {
  Object.assign(event, { status, updatedAt: isoNow() });
  event.history.push({ _id: randomUUID(), actor, action, timestamp: isoNow(), reasonForAction });
  const slot = slotKey(event.doctorId, Date.parse(event.start));
  if (isOver(status)) {
    if (world.takenSlots[slot] === event._id) delete world.takenSlots[slot];
    closePayments(event._id);
  }
  if (status === 'completed') keepRecord(event);
  publish('consultation', event._id);
}

export function pay(event: Consultation, paid: Paid): void {
  event.paid = paid;
  move(event, event.service.endsWith('_gp') ? 'patient_paid_ondemand' : 'pending', 'patient', 'event_patient_paid');
}

/** Until when a doctor may answer. A scheduled request waits until its time has come. */
const answerUntil = (event: Consultation) =>
  Date.parse(isOnDemand(event) ? (event.paid?.at ?? '') : event.start) + (isOnDemand(event) ? world.booking.timeToAnswer * SECOND : 0);

const payUntil = ({ createdAt }: Consultation) => Date.parse(createdAt) + world.booking.timeToPay * SECOND;

function answer(event: Consultation, accepts: boolean) {
  const status = (accepts ? 'doctor_accepted' : 'doctor_declined') + (isOnDemand(event) ? '_ondemand' : '');
  if (accepts) openRoom(event);
  move(event, status, 'doctor', `event_${status}`, accepts ? null : 'I am with another patient and won’t be free in time.');
}

function goOn(event: Consultation) {
  const { status, paid } = event;
  const { doctorsAnswer, answerAfter } = world.booking;
  if (status === 'reserved' && now() >= payUntil(event)) move(event, 'system_cancelled', 'system', 'event_system_cancelled', 'The consultation was not paid in time.');
  const mayAnswer = paid && doctorsAnswer !== 'never' && now() >= Date.parse(paid.at) + answerAfter * SECOND;
  // Whoever is on duty takes every patient.
  if (status === 'patient_paid_ondemand' && mayAnswer && !event.conferenceData.roomUrl) openRoom(event);
  if (status !== 'pending' || !paid) return;
  if (now() >= answerUntil(event)) move(event, 'system_cancelled', 'system', 'event_system_cancelled', 'The doctor did not answer in time.');
  else if (mayAnswer) answer(event, doctorsAnswer === 'accept');
}

/** Lets happen what is due by the backend's clock. */
export function catchUp(): void {
  // First the money: who has paid in time has no reservation that runs out.
  chargeCards();
  Object.values(world.consultations ?? {}).forEach(goOn);
}

setInterval(catchUp, SECOND).unref();

/** The time left as mm:ss. */
function timer(until: number): string {
  const left = Math.max(0, Math.ceil((until - now()) / SECOND));
  return [Math.floor(left / 60), left % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

/** Tells the time left at once and every second, for as long as the event waits for what is timed. */
export const countdown = <Told>(id: string, tell: (event: Consultation) => Told | undefined) =>
  new Repeater<Told>(async (push, stop) => {
    const beat = () => {
      catchUp();
      const event = world.consultations[id];
      const told = event && tell(event);
      if (told !== undefined) void push(told);
    };
    const beats = setInterval(beat, SECOND);
    beat();
    await stop;
    clearInterval(beats);
  });

export const timeToPay = (event: Consultation) => (event.paid ? undefined : { timer: timer(payUntil(event)) });

export const timeToAnswer = (event: Consultation) =>
  event.paid && isOnDemand(event) ? { timer: timer(answerUntil(event)), event: eventRecord(event) } : undefined;
