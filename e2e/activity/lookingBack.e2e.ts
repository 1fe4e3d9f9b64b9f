/*
 * A table of services and states, each with the words its page must show, is run through the app
 * case by case. One helper swaps the sandbox's consultations for those of the given cases, opens
 * each from a list by its doctor's name, and compares the page's text with what the state and the
 * payment call for. The journey calls it again and again with other cases, lists and starts, and
 * the helper clears away what the call before left.
 */
import assert from 'node:assert/strict';

import { journey } from '../journey';
import { MARIA, openSignedIn } from '../steps';

const DAY = 24 * 3_600_000;

const [BOOKED, ON_DUTY, SPECIALIST] = ['scheduled_video', 'on_demand_video_gp', 'on_demand_video_specialist'];

type Case = { service: string; status: string; paid?: number; says: RegExp };

const confirmed = /Your booking has been confirmed!/;
const everyone = [BOOKED, ON_DUTY, SPECIALIST];

/** What is true of a consultation that is over, whoever asked whom for it. */
const over: [status: string, says: RegExp, services?: string[]][] = [
  ['completed', confirmed],
  ['session_ended', confirmed],
  ['doctor_declined', /declined by your doctor\./, [BOOKED]],
  ['doctor_declined_ondemand', /declined by your doctor\./, [SPECIALIST]],
  ['doctor_cancelled', /cancelled by your doctor\./, [BOOKED]],
  ['system_cancelled', /declined by the system\./],
  ['patient_cancelled', /You have successfuly cancelled your schedule\./],
  ['doctor_no_show', /Your doctor did not show/],
  ['patient_no_show', /Your doctor waited for you/],
];

const underWay: Case[] = [
  { service: BOOKED, status: 'doctor_accepted', says: confirmed },
  { service: ON_DUTY, status: 'patient_paid_ondemand', says: /please wait for your doctor in the waiting room/ },
  { service: SPECIALIST, status: 'doctor_accepted_ondemand', says: /please wait for your doctor in the waiting room/ },
  { service: SPECIALIST, status: 'started', says: /please wait for your doctor in the waiting room/ },
];

/**
 * A state without a list of services counts for all three, which makes 21 cases: 8 booked, 6 on
 * duty and 7 with a specialist.
 */
const past = over.flatMap(([status, says, services = everyone]) => services.map((service): Case => ({ service, status, says })));
/**
 * `find` takes the first match, and `everyone` begins with the booked service, so both of these
 * are booked consultations.
 */
const unpaid = ['system_cancelled', 'patient_cancelled'].map((status): Case => ({ ...past.find((one) => one.status === status)!, paid: 0 }));

/** Only these give the money back; a no-show speaks of "any payment". */
const refunds = /declined|_cancelled/;

journey('whatever became of a consultation, its page says what is true', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  await openSignedIn(steps);
  const at = (time: number) => new Date(time).toISOString();
  const known = Object.values((await sandbox.world<{ doctors: Record<string, { id: string; firstName: string; lastName: string }> }>()).doctors);
  // Rows are found by the doctor's name, so each name may stand here once; of namesakes the last
  // one stays. The longest list of cases needs 8 doctors.
  const doctors = [...new Map(known.map((doctor) => [`${doctor.firstName} ${doctor.lastName}`, doctor])).values()];

  let last: object = {};

  async function check(cases: Case[], screen: string, start: number) {
    const events = cases.map(({ service, status, paid = 500 }, index) => {
      // Each case starts a day before the one ahead of it: six cases from nine days ahead end at
      // four days ahead, all still to come.
      const time = at(start - index * DAY);
      return {
        _id: `${service}-${status}-${paid}`, owner: MARIA, service, status, start: time, end: time, createdAt: time, updatedAt: time, transactionId: `${service}-${status}-${paid}`,
        patientId: 'user-maria', doctorId: doctors[index].id, specializationId: 'dermatology', institutionId: null,
        data: { reason: 'Rash', attachments: [], discount: null, medCert: false }, conferenceData: { meetingId: 'REGULAR_VROOM', roomUrl: null, chatUrl: null }, history: [],
        paid: paid > 0 ? { paymentId: 'p', method: 'PH_GCASH', amount: paid, at: time, lines: [] } : undefined,
      };
    });
    const consultations = Object.fromEntries(events.map((event) => [event._id, event]));
    // Null takes away what the last call gave. The new ones are spread after it, so an id in both
    // stays: the forgotten cases reuse ids of those under way.
    const gone = Object.fromEntries(Object.keys(last).map((id) => [id, null]));
    await sandbox.change({ booking: { doctorsAnswer: 'never' }, consultations: { ...gone, ...consultations } });
    last = consultations;
    for (const [index, { service, status, paid = 500, says }] of cases.entries()) {
      const { firstName, lastName } = doctors[index];
      // Each round goes straight to the list, wherever the round before ended.
      await phone('goTo', 'Dashboard', { screen: 'Activity', params: { screen } });
      await page.getByRole('button', { name: new RegExp(`${firstName} ${lastName}`) }).click();
      await page.getByText(says).filter({ visible: true }).first().waitFor();
      // The bill is there: all is said by now.
      await page.getByText(`₱${paid.toFixed(2)}`).first().waitFor();
      const text = await page.locator('body').innerText();
      const what = `${screen}: ${service} ${status}, paid ${paid}`;
      // Money must have been paid and the state must give it back: `doctor_declined` with 500
      // speaks of a refund, `system_cancelled` with 0 and `completed` with 500 don't. Checked both
      // ways, so a promise too many fails as well.
      assert.equal(/(Your payment will automatically be|wait for your) refund/.test(text), paid > 0 && refunds.test(status), what);
      // Of all the cases, only the pending booked one may say this.
      assert.equal(/sent to your doctor/.test(text), status === 'pending' && service === BOOKED, what);
    }
  }

  // So few that each has its row on the screen.
  for (const service of everyone) await check(past.filter((one) => one.service === service), 'TransactionHistory', Date.now() - DAY);
  await check(unpaid, 'TransactionHistory', Date.now() - DAY);
  await check(underWay, 'TransactionHistory', Date.now() + 9 * DAY);
  // Nobody has ended them since.
  const forgotten = underWay.filter(({ service }) => service !== BOOKED).map((one) => ({ ...one, says: /If nobody is there any more/ }));
  // The same three consultations as just before, now begun two, three and four days ago.
  await check(forgotten, 'TransactionHistory', Date.now() - 2 * DAY);
  const asked = { status: 'pending', says: /please wait for your doctor in the waiting room/, service: SPECIALIST };
  const booked = { status: 'pending', says: /Booking in Progress/, service: BOOKED };
  await check([...underWay, asked, booked], 'Activity', Date.now() + 9 * DAY);
});
