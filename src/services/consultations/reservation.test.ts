import { client } from '../client';
import { Refused, Unanswered } from '../failure';
import { Reservation } from './reservation';

jest.mock('../client', () => ({ client: { query: jest.fn(), mutate: jest.fn() } }));

const { query, mutate } = jest.mocked(client);
const request = { userId: 'maria', serviceType: 'scheduled_video', doctorId: 'd1', schedule: '2026-03-05T09:00:00+08:00', reason: 'Cough' } as const;

let status = 'reserved';
let payment = 'PENDING';
const sent = () => mutate.mock.calls.map(([{ mutation }]) => (mutation.definitions[0] as { name: { value: string } }).name.value);

beforeEach(() => {
  status = 'reserved';
  Object.assign(Reservation.store, { held: null, paying: null, inDoubt: false });
  query.mockImplementation(async () =>
    ({ data: { getConsultationEventById: { status, transactionId: 't1' }, transaction: { paymentId: 'p1' }, paymentDetails: { id: 'p1', status: payment } } }) as never);
  mutate.mockReset().mockImplementation(async () => ({ data: { reserveConsultationEvent: { _id: `event-${sent().length}` } } }) as never);
});

const [RESERVE, CANCEL, CLEAN] = ['ReserveConsultationEvent', 'CancelConsultationReservation', 'CancelConsultationReservations'];

test.each([
  ['nothing has changed', 'reserved', request, []],
  ['it is for somebody else', 'reserved', { ...request, userId: 'lucas' }, [CANCEL, RESERVE]],
  ['it ran out meanwhile', 'system_cancelled', request, [RESERVE]],
])('going on again when %s', async (_, now, again, steps) => {
  const first = await Reservation.reserve(request);
  status = now;
  const second = await Reservation.reserve(again);
  expect(sent()).toEqual([RESERVE, ...steps]);
  expect(second === first).toBe(steps.length === 0);
});

test('whoever asks again before the answer has one consultation', async () => {
  const [first, second] = await Promise.all([Reservation.reserve(request), Reservation.reserve(request)]);
  expect(second).toBe(first);
  expect(sent()).toEqual([RESERVE]);
});

test('a reservation that hangs holds nobody up, and leaves nothing behind', async () => {
  jest.useFakeTimers();
  let answerLate = (_: unknown) => {};
  mutate.mockImplementationOnce(() => new Promise((answer) => (answerLate = answer)) as never);
  void Reservation.reserve(request);
  const second = Reservation.reserve({ ...request, userId: 'lucas' });
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sent()).toEqual([RESERVE, CLEAN, RESERVE]);
  answerLate({ data: { reserveConsultationEvent: { _id: 'late' } } });
  await jest.advanceTimersByTimeAsync(0);
  expect(Reservation.store.held?.eventId).toBe(await second);
  jest.useRealTimers();
});

test.each([
  ['is paid', 'pending', null],
  ['may be paid', 'reserved', 'event-1'],
])('what %s is never cancelled', async (_, now, paying) => {
  await Reservation.reserve(request);
  Reservation.setPaying(paying);
  status = now;
  await expect(Reservation.cancel()).rejects.toThrow(Refused);
  expect(sent()).not.toContain(CANCEL);
  // Whoever was told so can go on.
  expect(Reservation.store.held).toBeNull();
});

test.each([
  ['has worked', 'patient_cancelled', true],
  ['never arrived', 'reserved', false],
])('a cancellation without an answer that %s', async (_, now, isGone) => {
  await Reservation.reserve(request);
  mutate.mockImplementationOnce(async () => {
    status = now;
    throw new Unanswered();
  });
  expect(await Reservation.cancel().then(() => true, () => false)).toBe(isGone);
  expect(Reservation.store.held === null).toBe(isGone);
});

test('what was begun to be paid can go once the payment has failed', async () => {
  await Reservation.reserve(request);
  Reservation.setPaying('event-1');
  payment = 'FAILED';
  await Reservation.cancel();
  expect(sent()).toEqual([RESERVE, CANCEL]);
});

test('after a lost answer, what the backend may hold is dropped before another reservation', async () => {
  mutate.mockRejectedValueOnce(new Unanswered());
  await expect(Reservation.reserve(request)).rejects.toThrow();
  // Taken by nobody else: whoever goes back to the times can choose it again.
  expect(Reservation.store.ownTime).toBe(request.schedule);
  await Reservation.reserve(request);
  expect(sent()).toEqual([RESERVE, CLEAN, RESERVE]);
});
