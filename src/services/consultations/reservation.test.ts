/*
 * Runs `Reservation` against a small backend in memory, to check when an earlier request is gone
 * on with, cancelled or left beside a new one. Queries are answered by `answer` and mutations by
 * `change`; both work on the shared `events`, and `change` logs each mutation's name in `sent`. A
 * typical test reserves once, alters `events[0]` as the backend might, perhaps empties the store
 * with `restart`, and reserves again. It then compares the event's id and the exact order of what
 * was sent. The reset before each test makes the first event `event-1` again.
 */
import type { DocumentNode } from 'graphql';

import { client } from '../client';
import { Refused, Unanswered } from '../failure';
import { startedPurchases } from '../purchases/startedPurchases';
import { Reservation } from './reservation';

// Jest lifts this call above the imports, so `Reservation` already gets the fake client when it
// loads.
jest.mock('../client', () => ({ client: { query: jest.fn(), mutate: jest.fn() } }));

const { query, mutate } = jest.mocked(client);
/**
 * `maria` is also the account's own user in `answer`, which makes `lucas` somebody else. The
 * schedule carries an offset, while the event keeps the same moment in UTC,
 * 2026-03-05T01:00:00.000Z, so the two don't match as text.
 */
const request = { userId: 'maria', serviceType: 'scheduled_video', doctorId: 'd1', schedule: '2026-03-05T09:00:00+08:00', reason: 'Cough' } as const;

/**
 * Without a `payment` there is no transaction to find. Tests also merge in flags such as `isFixed`
 * and `isKept`, which steer how `change` treats a cancellation.
 */
type Event = { _id: string; status: string; payment?: string } & Record<string, unknown>;
/** What the backend holds. */
let events: Event[] = [];
const sent: string[] = [];

function reserveAt({ userId, serviceType, doctorId, schedule, reason }: typeof request): Event {
  // Both ids come from the count before the push: the first event is `event-1` with transaction
  // `0`, the second `event-2` with transaction `1`.
  const event = {
    _id: `event-${events.length + 1}`, status: 'reserved', service: serviceType, transactionId: `${events.length}`, start: new Date(schedule).toISOString(),
    createdAt: new Date().toISOString(), requestBy: { id: userId }, requestTo: { id: doctorId }, data: { reason, attachments: [] },
  };
  events.push(event);
  return event;
}

/**
 * Every query gets all the fields, whatever its document asks for; just the variables choose the
 * event and the payment. Without a matching id the event is undefined, as for something the
 * backend doesn't know.
 */
function answer({ variables = {} }: { variables?: Record<string, string> }) {
  // Only reading the payment's details is refused here. The event and its transaction can still be
  // read, so the payment is known to exist while its state stays unknown.
  if (variables.paymentId && events.some(({ _id, payment }) => variables.paymentId === `pay-${_id}` && payment === 'UNREADABLE')) throw new Refused();
  const event = events.find(({ _id, transactionId }) => _id === variables.eventId || transactionId === variables.transactionId);
  const payment = events.find(({ _id }) => `pay-${_id}` === variables.paymentId)?.payment;
  // The payment `earlier` belongs to no event and is open whatever the event's own payment says.
  // That lets a test have two payments for one consultation.
  return {
    fetchUserDataV2: { _id: 'maria' },
    getConsultationEventById: event,
    getUserActivities: { todaysEvents: events.map((one) => ({ ...one, startDate: one.start })) },
    transactionSnapshot: null,
    transaction: event?.payment ? { paymentId: `pay-${event._id}` } : null,
    paymentDetails: { status: variables.paymentId === 'earlier' ? 'PENDING' : payment, isExpired: payment === 'EXPIRED', method: payment === 'CHARGING' ? 'CARD' : 'PH_GCASH' },
  };
}

function change({ mutation, variables }: { mutation: DocumentNode; variables: typeof request & { eventId: string; medCert: boolean } }) {
  const name = (mutation.definitions[0] as { name: { value: string } }).name.value;
  // Logged before anything can be refused, so failed attempts count too. That is why an event in
  // the state `expired` shows two cancellations before the new reservation.
  sent.push(name);
  if (name === RESERVE) return { reserveConsultationEvent: reserveAt(variables) };
  const event = events.find(({ _id }) => _id === variables.eventId);
  // Merged into the existing data, so that the reason and the attachments survive a change of the
  // certificate.
  if (event && name === NOTE) return void Object.assign(event, { data: { ...(event.data as object), medCert: variables.medCert } });
  if (event?.status === 'expired') throw new Refused('It has expired.');
  if (event?.isFixed) throw new Refused('Not now.');
  // With `isKept` the cancellation is answered like one that worked, but the status stays. Only
  // reading the event again tells the difference.
  if (event && !event.isKept) event.status = 'patient_cancelled';
  return {};
}

/**
 * These are the operation names inside the GraphQL documents, which `change` compares with.
 * Renaming an operation there breaks the tests here.
 */
const [RESERVE, CANCEL, NOTE] = ['ReserveConsultationEvent', 'CancelConsultationReservation', 'updateConsultationEventData'];

beforeEach(async () => {
  await startedPurchases.change(() => []);
  events = [];
  sent.length = 0;
  // The store is shared by the whole module and would carry a held reservation into the next test.
  Object.assign(Reservation.store, { held: null, inDoubt: false, ownTimes: [] });
  query.mockImplementation(async (options) => ({ data: answer(options as never) }) as never);
  // The reset also drops a one-time implementation that an earlier test queued and didn't use up.
  mutate.mockReset().mockImplementation(async (options) => ({ data: change(options as never) }) as never);
});

/** As after a restart of the app, or on another phone. */
const restart = () => Object.assign(Reservation.store, { held: null, inDoubt: false, ownTimes: [] });

const other = { ...request, userId: 'lucas' };
const later = { ...request, schedule: '2026-03-05T09:30:00+08:00' };
const reworded = { ...request, reason: 'Cough and fever' };

// The columns after the title: what changes at the backend in between, the second request, what is
// sent after the first reservation, and the event that it ends with. The store isn't emptied, so
// these are about a reservation that the app still holds.
test.each([
  ['nothing has changed', {}, request, [], 'event-1'],
  ['it is for somebody else', {}, other, [CANCEL, RESERVE], 'event-2'],
  ['the reason is another one', {}, reworded, [CANCEL, RESERVE], 'event-2'],
  ['it ran out meanwhile', { status: 'system_cancelled' }, request, [RESERVE], 'event-2'],
  ['it ran out in a word that the app doesn’t know, for somebody else', { status: 'expired' }, other, [CANCEL, CANCEL, RESERVE], 'event-2'],
  ['its payment is open', { payment: 'PENDING' }, request, [], 'event-1'],
  ['its payment is open, and the reason is another one', { payment: 'PENDING' }, reworded, [], 'event-1'],
  // A time can be held only once.
  ['its payment is open, for somebody else', { payment: 'PENDING' }, other, [], 'event-1'],
  // The wallet may have taken the money, and tell late.
  ['its wallet’s page ran out, for somebody else', { payment: 'EXPIRED' }, other, [], 'event-1'],
  ['its payment was refused, for somebody else', { payment: 'FAILED' }, other, [CANCEL, RESERVE], 'event-2'],
  ['it is paid', { status: 'pending' }, request, [], 'event-1'],
  ['it is paid, for somebody else', { payment: 'CAPTURED' }, other, [], 'event-1'],
  ['its payment is open, and another time is chosen', { payment: 'PENDING' }, later, [RESERVE], 'event-2'],
])('going on again when %s', async (_, now, again, steps, eventId) => {
  await Reservation.reserve(request);
  Object.assign(events[0], now);
  expect((await Reservation.reserve(again)).eventId).toBe(eventId);
  expect(sent).toEqual([RESERVE, ...steps]);
});

const corrected = { ...request, attachments: [{ uri: 'result.pdf', name: 'result.pdf', type: 'application/pdf' }] };
/**
 * `Object.assign` replaces `data` as a whole, so the reason has to be repeated here. The file's
 * name equals the one in `corrected`, and still the request is made anew: a name doesn't prove the
 * content.
 */
const sentBefore = { data: { reason: request.reason, attachments: [{ filename: 'result.pdf' }] } };

test.each([
  // A doctor may have accepted it already.
  ['the same, unpaid', {}, request, [], undefined],
  ['the same with a file, which may be a corrected one', sentBefore, corrected, [CANCEL, RESERVE], undefined],
  ['its payment open, and another reason', { payment: 'PENDING' }, reworded, [], { money: 'page', isOther: true }],
  ['paid', { status: 'doctor_accepted' }, request, [], { money: 'captured', isOther: false }],
  ['paid, and another reason', { status: 'doctor_accepted' }, reworded, [], { money: 'captured', isOther: true }],
  ['unpaid, for somebody else', {}, other, [CANCEL, RESERVE], undefined],
  ['paid, for somebody else', { status: 'pending' }, other, [], { money: 'captured', isOther: true }],
  // It can still be paid, from the activities.
  ['at another time', {}, later, [RESERVE], undefined],
])('what was begun elsewhere is found: %s', async (_, now, again, steps, begun) => {
  await Reservation.reserve(request);
  Object.assign(events[0], now);
  restart();
  const found = await Reservation.reserve(again as typeof request);
  // Every case here that sends anything ends with a reservation, so a non-empty `steps` also
  // stands for `event-2`.
  expect(found).toEqual({ eventId: steps.length > 0 ? 'event-2' : 'event-1', ...(begun && { begun: { ...begun, isRead: true, event: events[0] } }) });
  expect(sent).toEqual([RESERVE, ...steps]);
});

const forNow = { ...request, serviceType: 'on_demand_video_specialist' };

test.each([
  ['its latest payment failed, an earlier one is open, and the reason is another one', { payment: 'FAILED' }, reworded, 'event-1'],
  ['it is paid, nobody has read of that, and the doctor is asked for now', { status: 'pending' }, forNow, 'event-1'],
  ['it is paid and unread, and the doctor is asked for somebody else', { status: 'pending' }, { ...forNow, userId: 'lucas' }, 'event-2'],
])('what was begun on this phone: %s', async (_, now, again, eventId) => {
  await Reservation.reserve(request);
  // The event's own payment would be `pay-event-1`. This one stays open, so in the first case the
  // failed latest payment isn't enough to drop the request.
  await startedPurchases.add({ kind: 'consultation', eventId: 'event-1', method: 'PH_GCASH', amount: 100, paymentId: 'earlier' });
  Object.assign(events[0], now);
  restart();
  expect((await Reservation.reserve(again as typeof request)).eventId).toBe(eventId);
  expect(sent).not.toContain(CANCEL);
});

test.each([
  ['begun to be paid here, for the wrong patient', true, 'PENDING', 'event-1'],
  ['paid here, and not read yet', true, 'CAPTURED', 'event-1'],
  ['paid and read', false, 'CAPTURED', 'event-2'],
  ['never paid, as its payment failed', true, 'FAILED', 'event-2'],
])('the same doctor is asked for somebody else, now. The first request was %s', async (_, isUnread, payment, eventId) => {
  await Reservation.reserve(forNow as never);
  events[0].payment = payment;
  // The entry is what makes a payment unread. With the same captured payment, `event-1` is found
  // if the entry is there, and `event-2` is reserved if it isn't.
  if (isUnread) await startedPurchases.add({ kind: 'consultation', eventId: 'event-1', method: 'PH_GCASH', amount: 100, paymentId: 'pay-event-1' });
  // From a form of its own: what the same form has asked for gives way to a correction.
  restart();
  const found = await Reservation.reserve({ ...forNow, userId: 'lucas' } as never);
  expect([found.eventId, found.begun?.isOther]).toEqual([eventId, eventId === 'event-1' || undefined]);
  expect(sent).not.toContain(CANCEL);
});

// `false` is a choice of its own, not a missing one: after `true` it has to be sent, unless a
// payment is open.
test.each([
  ['another choice is noted', {}, false, [NOTE]],
  ['the same is not', {}, true, []],
  ['what may be paid any moment keeps its own', { payment: 'PENDING' }, false, []],
])('a certificate, asked for once and then again: %s', async (_, now, again, steps) => {
  await Reservation.reserve(request, true);
  Object.assign(events[0], now);
  restart();
  await Reservation.reserve(request, again);
  expect(sent).toEqual([RESERVE, NOTE, ...steps]);
});

test.each([
  ['paid, in another room', { payment: 'CAPTURED' }, 'CHAT', 'event-1'],
  ['left unpaid, in another room', { payment: 'PENDING' }, 'CHAT', 'event-2'],
  // That is somebody else.
  ['paid, and a counselor is wanted', { payment: 'CAPTURED' }, 'VELORA_CHAT_MH', 'event-2'],
])('whoever is on duty is asked for again. The first request was %s', async (_, now, roomCode, eventId) => {
  const onDuty = { ...request, serviceType: 'on_demand_video_gp', roomCode: 'FASTPASS' };
  await Reservation.reserve(onDuty as never);
  // The fake backend doesn't store the room, so it is set by hand. With no doctor on the event,
  // there is no doctor's id to recognize it by.
  Object.assign(events[0], { ...now, conferenceData: { meetingId: 'FASTPASS' }, requestTo: null });
  restart();
  expect((await Reservation.reserve({ ...onDuty, serviceType: 'on_demand_chat_gp', roomCode } as never)).eventId).toBe(eventId);
});

test('whoever gets no new request reads that the earlier one has ended for it, also after a lost answer', async () => {
  await Reservation.reserve(request);
  const refuse = () => Promise.reject(new Refused('This doctor has just gone offline.'));
  // Three rounds for one cancelled request: the first loses its answer, the second is refused and
  // tells of the ended request, the third is refused and no longer tells. A string would match
  // anywhere in the message, so the last round needs a pattern that is tied to the end.
  for (const [answer, words] of [[() => Promise.reject(new Unanswered()), 'Network'], [refuse, 'offline. Your earlier request has ended.'], [refuse, /offline\.$/]] as const) {
    // Only a reservation carries a `reason`; the cancellation before it goes through to `change`
    // and works.
    mutate.mockImplementation(async (options) => ((options as unknown as { variables: object }).variables && 'reason' in (options.variables as object) ? answer() : { data: change(options as never) }) as never);
    await expect(Reservation.reserve(other)).rejects.toThrow(words);
  }
});

const hours = (count: number) => new Date(Date.now() + count * 3_600_000).toISOString();
const chat = { ...forNow, serviceType: 'on_demand_chat' };

// Time decides differently by state. A paid request that nobody has begun is found even after 72
// hours, while one that was begun is found after 2 hours but not after 25. A booking counts 12
// minutes after its start, not a day ahead.
test.each([
  ['paid, and its doctor hasn’t come for two hours', { status: 'pending', createdAt: hours(-2) }, forNow, true],
  ['paid, and nobody has come for three days', { status: 'doctor_accepted_ondemand', payment: 'CAPTURED', createdAt: hours(-72) }, forNow, true],
  ['paid, begun by its doctor, and asked for as a chat', { status: 'started', start: hours(-2), createdAt: hours(-2) }, chat, true],
  ['a booking at its hour', { service: 'scheduled_video', status: 'doctor_accepted', start: hours(-0.2) }, forNow, true],
  ['a booking for tomorrow', { service: 'scheduled_video', status: 'doctor_accepted', start: hours(24) }, forNow, false],
  ['begun by its doctor, who never ended it', { status: 'started', start: hours(-25), createdAt: hours(-25) }, forNow, false],
  ['over', { status: 'completed' }, forNow, false],
  ['unpaid for two hours', { createdAt: hours(-2) }, forNow, false],
  ['paid, and its doctor is booked for later', { status: 'pending' }, request, false],
])('one for now beside what was read before: %s', async (_, now, again, isFound) => {
  await Reservation.reserve(forNow as never);
  Object.assign(events[0], now);
  restart();
  const found = await Reservation.reserve(again as never);
  expect([found.eventId, found.begun]).toEqual(isFound ? ['event-1', expect.objectContaining({ money: 'captured', isRead: true })] : ['event-2', undefined]);
  if (!isFound) return;
  // Whoever is done with it can have another one, and goes on with that until it is paid.
  for (const another of [{}, {}, undefined]) expect((await Reservation.reserve(again as never, false, another)).eventId).toBe('event-2');
  // Four further calls at most, one further reservation: the first `{}` makes `event-2`, and the
  // later calls get it back.
  expect(sent).toEqual([RESERVE, RESERVE]);
});

// `end` is either the expected result or, as a string, a part of the error's message. In the
// failing cases no reservation follows, so the earlier request isn't joined by a second one.
test.each([
  ['its payment was left', {}, [CANCEL, RESERVE], { eventId: 'event-2' }],
  ['the money is there by now', { payment: 'CAPTURED' }, [], { eventId: 'event-1', begun: expect.objectContaining({ money: 'captured', isOther: true }) }],
  ['nobody will ever know of the money', { payment: 'UNREADABLE' }, [CANCEL, RESERVE], { eventId: 'event-2' }],
  ['its card is being charged', { payment: 'CHARGING' }, [], 'can’t tell yet'],
  ['it can’t be cancelled', { isFixed: true }, [CANCEL], 'Not now.'],
  ['the answer is no refusal, but it isn’t cancelled', { isKept: true }, [CANCEL], 'couldn’t be cancelled'],
])('a corrected request in place of one that was begun to be paid: %s', async (_, now, steps, end) => {
  await Reservation.reserve(request);
  events[0].payment = 'PENDING';
  await startedPurchases.add({ kind: 'consultation', eventId: 'event-1', method: 'CARD', amount: 100, paymentId: 'pay-event-1' });
  expect(await Reservation.reserve(other)).toMatchObject({ eventId: 'event-1', begun: { money: 'page', isOther: true } });
  Object.assign(events[0], now);
  const answer = Reservation.reserve(other, false, { insteadOf: 'event-1' });
  if (typeof end === 'string') await expect(answer).rejects.toThrow(end);
  else expect(await answer).toEqual(end);
  expect(sent).toEqual([RESERVE, ...steps]);
});

test('whoever asks again before the answer has one consultation', async () => {
  // Both calls start before the first answer, so the second can't rely on an event that is already
  // held.
  const [first, second] = await Promise.all([Reservation.reserve(request), Reservation.reserve(request)]);
  expect(second.eventId).toBe(first.eventId);
  expect(sent).toEqual([RESERVE]);
});

test('a reservation that hangs holds nobody up, and leaves nothing behind', async () => {
  jest.useFakeTimers();
  let answerLate = (_: unknown) => {};
  // The backend creates the event at once, but its answer waits until `answerLate` is called. This
  // replaces `change` for one call, so the first reservation is missing from `sent`.
  mutate.mockImplementationOnce(() => {
    reserveAt(request);
    return new Promise((end) => (answerLate = end)) as never;
  });
  void Reservation.reserve(request);
  const second = Reservation.reserve(other);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sent).toEqual([CANCEL, RESERVE]);
  answerLate({ data: { reserveConsultationEvent: { _id: 'event-1' } } });
  await jest.advanceTimersByTimeAsync(0);
  // The late answer names `event-1`, which was cancelled meanwhile. It must not push the newer
  // reservation out of the store.
  expect(Reservation.store.held?.eventId).toBe((await second).eventId);
  jest.useRealTimers();
});

test.each([
  ['is paid', { status: 'pending' }],
  ['may be paid', { payment: 'PENDING' }],
])('what %s is never cancelled', async (_, now) => {
  await Reservation.reserve(request);
  Object.assign(events[0], now);
  // `cancel` resolves with the state of the money instead of throwing, so the caller can tell an
  // open payment from a captured one.
  expect(await Reservation.cancel()).toBe('payment' in now ? 'page' : 'captured');
  // The time whose payment is open is still the person's own.
  const ownTimes = 'payment' in now ? [expect.objectContaining({ eventId: 'event-1', doctorId: 'd1' })] : [];
  expect(Reservation.store.ownTimes).toEqual(ownTimes);
  Reservation.cleanUp();
  // `cleanUp` isn't awaited; `cleaned` tells afterwards whether the reservation is gone.
  expect(await Reservation.cleaned()).toBe(false);
  expect(sent).not.toContain(CANCEL);
  // Whoever was told so can go on.
  expect(Reservation.store.held).toBeNull();
  expect(Reservation.store.ownTimes).toEqual(ownTimes);
});

test.each([
  ['has worked', 'patient_cancelled', true],
  ['never arrived', 'reserved', false],
])('a cancellation without an answer that %s', async (_, status, isGone) => {
  await Reservation.reserve(request);
  // The status is set before the error is thrown, so the app has to read the event to learn
  // whether its cancellation arrived. If it is still `reserved`, it stays held.
  mutate.mockImplementationOnce(async () => {
    events[0].status = status;
    throw new Unanswered();
  });
  expect(await Reservation.cancel().then(() => true, () => false)).toBe(isGone);
  expect(Reservation.store.held === null).toBe(isGone);
});

test('after a lost answer, what the backend holds is gone on with, or dropped for another one', async () => {
  const loseAnswer = () =>
    mutate.mockImplementationOnce(async () => {
      reserveAt(request);
      throw new Unanswered();
    });
  loseAnswer();
  await expect(Reservation.reserve(request)).rejects.toThrow();
  // Taken by nobody else: whoever goes back to the times can choose it again.
  expect(Reservation.store.ownTimes).toEqual([expect.objectContaining({ start: request.schedule })]);
  expect((await Reservation.reserve(request)).eventId).toBe('event-1');
  // Starts the second half with an empty backend, where the next event is `event-1` again.
  events = [];
  restart();
  loseAnswer();
  await expect(Reservation.reserve(request)).rejects.toThrow();
  await Reservation.reserve(other);
  // Covers the whole test. The two lost reservations bypass `change`, and repeating the same
  // request sent nothing, so what remains is the last call: it cancels what the lost answer left
  // behind, then reserves for the other patient.
  expect(sent).toEqual([CANCEL, RESERVE]);
});
