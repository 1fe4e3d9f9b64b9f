/*
 * Plays patients against the sandbox, through GraphQL calls made with their own tokens, and checks
 * who may hold a time, who may see a consultation and what it costs. The tests share one set of
 * helpers: `signIn` gives a token, `ask` sends a query, `later` moves the clock and `turn` reads
 * the stored world directly. Maria signs in with the number ending in 0101 and has the dependent
 * Lucas; Tess, with the one ending in 0107, is the stranger to her account.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { sandbox } from '../testing';

const { ask, later, signIn, turn } = sandbox();

/**
 * Doctor, time and room are optional, so the same text reserves a scheduled visit as well as one
 * on demand.
 */
const RESERVE = `mutation ($userId: String!, $doctorId: String, $schedule: String, $serviceType: ConsultationServiceType!, $roomCode: String) {
  reserveConsultationEvent(userId: $userId, doctorId: $doctorId, schedule: $schedule, serviceType: $serviceType, roomCode: $roomCode, reason: "Cough") {
    _id status start requestBy { name }
  }
}`;
const SCHEDULE = `query ($doctorId: String!) {
  getDoctorAvailableSchedule(doctorId: $doctorId, specializationId: "") { schedules { morning { start isAvailable render } afternoon { start isAvailable render } } }
}`;

type Reserved = { reserveConsultationEvent: { _id: string; status: string; start: string; requestBy: { name: string } } };
type Slot = { start: string; isAvailable: boolean; render: boolean };
type Schedule = { getDoctorAvailableSchedule: { schedules: { morning: Slot[]; afternoon: Slot[] }[] } };

const tokenOf = async (number: string) => (await signIn(number)).access_token;

async function freeSlots(doctorId: string, token: string) {
  const { data } = await ask<Schedule>(SCHEDULE, { doctorId }, token);
  // Mornings and afternoons of all days end up in one list, in the order of the reply. A slot must
  // be both shown and available to count as free.
  return data!.getDoctorAvailableSchedule.schedules.flatMap(({ morning, afternoon }) => [...morning, ...afternoon]).filter((slot) => slot.render && slot.isAvailable);
}

/**
 * Asks for the total with one kind of discount, or none when `given` is empty. The variables left
 * out are simply not sent.
 */
async function priceOf(eventId: string, given: object, token: string): Promise<string | undefined> {
  const { data } = await ask<{ consultationOrderSummary: { totalPayment: string } }>(
    `query ($eventId: String!, $usageId: Int, $voucherCode: String, $seniorCitizenId: String) {
      consultationOrderSummary(eventId: $eventId, medicalCertificate: false, usageId: $usageId, voucherCode: $voucherCode, seniorCitizenId: $seniorCitizenId) { totalPayment }
    }`,
    { eventId, ...given }, token,
  );
  return data?.consultationOrderSummary.totalPayment;
}

test('of two who want the same time one gets it, until the other lets go of it or does not pay', async () => {
  const [maria, tess] = [await tokenOf('9175550101'), await tokenOf('9175550107')];
  const doctorId = 'dermatology-1';
  // The first one may begin while this runs.
  const { start: schedule } = (await freeSlots(doctorId, maria)).at(-1)!;
  // Both patients send exactly this; only the user id and the token differ.
  const request = { doctorId, schedule, serviceType: 'scheduled_video' };
  const reserve = (userId: string, token: string) => ask<Reserved>(RESERVE, { ...request, userId }, token);
  // Looks with Tess's token, so while Maria holds the time it shows what another patient sees.
  const isFree = async () => (await freeSlots(doctorId, tess)).some(({ start }) => start === schedule);

  const first = await reserve('dependent-lucas', maria);
  const { _id: eventId, requestBy, start } = first.data!.reserveConsultationEvent;
  // The moments are compared, not their text, as the same time can be written in more than one
  // way.
  assert.deepEqual([requestBy.name, Date.parse(start)], ['Lucas Santos', Date.parse(schedule)]);
  assert.match((await reserve('user-tess', tess)).errors![0].message, /just been taken/);
  assert.equal(await isFree(), false);

  const cancelled = await ask('mutation ($eventId: String!) { cancelConsultationReservation(eventId: $eventId) { status } }', { eventId }, maria);
  // A status that ends in `_cancelled` makes `move` release the slot, which is why Tess succeeds
  // on the next line.
  assert.deepEqual(cancelled.data, { cancelConsultationReservation: { status: 'patient_cancelled' } });
  assert.ok((await reserve('user-tess', tess)).data);
  // Tess never pays. The jump has to be longer than `world.booking.timeToPay`, or her reservation
  // would still stand.
  await later(11 * 60_000);
  // An overdue reservation frees its slot only when `catchUp` moves it to `system_cancelled`, so a
  // request comes between the jump and the reading of the slots. Its reply is not looked at.
  await ask('{ getConsultationEventById(eventId: "") { _id } }', {}, tess);
  assert.equal(await isFree(), true);
});

test('what was booked for a child still names them once they are deleted', async () => {
  const maria = await tokenOf('9175550101');
  const { data } = await ask<Reserved>(RESERVE, { userId: 'dependent-lucas', serviceType: 'on_demand_video_gp', roomCode: 'GP' }, maria);
  // The deletion comes after the booking, so the name asked for next can't depend on Lucas still
  // being among the dependents.
  await ask('mutation { deleteUserDependent(userId: "dependent-lucas") { _id } }', {}, maria);
  const booked = await ask('query ($eventId: String!) { getConsultationEventById(eventId: $eventId) { requestBy { name } } }', { eventId: data!.reserveConsultationEvent._id }, maria);
  assert.deepEqual(booked.data, { getConsultationEventById: { requestBy: { name: 'Lucas Santos' } } });
});

test('nobody reserves for, reads or cancels what belongs to another account', async () => {
  const [maria, tess] = [await tokenOf('9175550101'), await tokenOf('9175550107')];
  const general = { serviceType: 'on_demand_video_gp', roomCode: 'REGULAR_VROOM' };
  // Lucas belongs to Maria, so Tess's token must not be enough to book for him.
  assert.ok((await ask(RESERVE, { ...general, userId: 'dependent-lucas' }, tess)).errors);

  const { data } = await ask<Reserved>(RESERVE, { ...general, userId: 'user-maria' }, maria);
  const eventId = data!.reserveConsultationEvent._id;
  const read = await ask('query ($eventId: String!) { getConsultationEventById(eventId: $eventId) { _id } }', { eventId }, tess);
  // Reading what isn't yours gives null, as if there were no such consultation, while cancelling
  // it gives an error.
  assert.deepEqual(read.data, { getConsultationEventById: null });
  assert.ok((await ask('mutation ($eventId: String!) { cancelConsultationReservation(eventId: $eventId) { status } }', { eventId }, tess)).errors);
  // An error alone would not prove that nothing changed, so the stored status is checked as well.
  const { consultations } = await turn<{ consultations: Record<string, { status: string }> }>('GET world');
  assert.equal(consultations[eventId].status, 'reserved');
});

test('a plan, a discount ID or a promo code lowers the price; the last question decides', async () => {
  const token = await tokenOf('9175550101');
  const { data } = await ask<Reserved>(RESERVE, { userId: 'user-maria', serviceType: 'on_demand_video_gp', roomCode: 'REGULAR_VROOM' }, token);
  const eventId = data!.reserveConsultationEvent._id;
  const rows = await ask<{ rows: { type: string; usageId: number; credit: string }[] }>(
    '{ rows: onDemandConsultationGPPricesV2(service: CONSULT_NOW) { type usageId credit } }', {}, token,
  );
  const { usageId, credit } = rows.data!.rows.find(({ type }) => type === 'on_demand_video_gp')!;
  // Credits come as text. With two of them, the third consultation in the last test finds none
  // left.
  assert.equal(credit, '2');

  // From 350.00, the promo code takes 10%, which is 35.00, and the discount ID 20%, which is
  // 70.00. The plan's credit covers everything.
  const cases: [object, string][] = [
    [{}, '350.00'],
    [{ usageId }, '0.00'],
    [{ voucherCode: 'kalusugan10' }, '315.00'],
    [{ seniorCitizenId: 'any' }, '280.00'],
    // Nobody has approved it yet.
    [{ seniorCitizenId: 'remedios-senior' }, '350.00'],
  ];
  // One after the other, on the same consultation. The last case returns to 350.00 after 280.00,
  // which shows that an earlier discount doesn't linger.
  for (const [given, total] of cases) assert.equal(await priceOf(eventId, given, token), total);
});

test('a plan’s credit pays for its owner alone, and once', async () => {
  const [maria, tess] = [await tokenOf('9175550101'), await tokenOf('9175550107')];
  const service = { serviceType: 'on_demand_video_gp', roomCode: 'REGULAR_VROOM' };
  const reserve = async (userId: string, token: string) => (await ask<Reserved>(RESERVE, { ...service, userId }, token)).data!.reserveConsultationEvent._id;
  const rows = await ask<{ rows: { type: string; usageId: number }[] }>('{ rows: onDemandConsultationGPPricesV2(service: CONSULT_NOW) { type usageId } }', {}, maria);
  const { usageId } = rows.data!.rows.find(({ type }) => type === service.serviceType)!;
  // Maria's `usageId` is not refused for Tess's consultation; it just doesn't lower the price.
  assert.equal(await priceOf(await reserve('user-tess', tess), { usageId }, tess), '350.00');

  const events = [await reserve('user-maria', maria), await reserve('user-maria', maria), await reserve('user-maria', maria)];
  // Asking for the price spends nothing, so all three show 0.00 against two credits. It also ties
  // the credit to each consultation, as the payment below names no `usageId`.
  for (const event of events) assert.equal(await priceOf(event, { usageId }, maria), '0.00');
  const pay = `mutation ($eventId: String!) { initializePaymentV2(input: { eventId: $eventId, method: "GRATIS", platform: "NATIVE" }) { errors { message } } }`;
  // The payments are sent together, so none waits to see whether another has used up the credit.
  const paid = await Promise.all(events.map((eventId) => ask<{ initializePaymentV2: { errors: unknown } }>(pay, { eventId }, maria)));
  // Which one fails is left open, hence the sorting: false comes before true. Two credits mean two
  // payments without errors and one with.
  assert.deepEqual(paid.map(({ data }) => data!.initializePaymentV2.errors === null).sort(), [false, true, true]);
});
