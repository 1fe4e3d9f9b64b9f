/*
 * Two journeys through the Activities tab, one over consultations still under way and one over the
 * history. Each signs in, writes consultations into the sandbox's world with starts counted from
 * now, and only then opens the tab, so that the screen has them to read. After that the page is
 * driven by names and roles, while the sandbox changes data or answers behind it. Both look into a
 * booking and come out again through the same helper.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { MARIA, openSignedIn, press } from '../steps';

const MINUTE = 60_000;

/**
 * `starts` counts minutes from now and is negative for the past.
 */
type Given = { status: string; starts: number; service?: string; roomUrl?: string };

/** Consultations of Maria's, by their start from now in minutes. */
async function giveConsultations({ sandbox }: Journey, given: Record<string, Given>) {
  const { accounts } = await sandbox.world<{ accounts: Record<string, { profile: { _id: string } }> }>();
  const at = (minutes: number) => new Date(Date.now() + minutes * MINUTE).toISOString();
  // The place in the list picks the doctor, from `dermatology-1` on, so no two of one call share a
  // doctor. With `starts: 20` a consultation begins in 20 minutes and ends in 50.
  const consultations = Object.entries(given).map(([_id, { status, starts, service = 'scheduled_video', roomUrl = null }], index) => ({
    _id, status, service, owner: MARIA, start: at(starts), end: at(starts + 30), createdAt: at(0), updatedAt: at(0), transactionId: `t-${_id}`,
    patientId: accounts[MARIA].profile._id, doctorId: `dermatology-${index + 1}`, specializationId: 'dermatology', institutionId: null,
    data: { reason: 'Rash', attachments: [], discount: null, medCert: false }, conferenceData: { meetingId: null, roomUrl, chatUrl: null }, history: [],
  }));
  await sandbox.change({ consultations: Object.fromEntries(consultations.map((one) => [one._id, one])) });
}

const tab = ({ page }: Journey, name: string) => page.getByRole('navigation').getByText(name).click();
const card = ({ page }: Journey, name: RegExp) => page.getByRole('button', { name }).filter({ visible: true }).first();

/** A booking's page opens with the sheet of its payment. */
async function leaveBooking({ page, phone }: Journey) {
  // The sheet must be gone before the second `back`: pressed too soon, that one could still meet
  // the sheet, and the page would stay open.
  await page.getByRole('dialog', { name: 'Payment Details' }).waitFor();
  await phone('back');
  await page.getByRole('dialog', { name: 'Payment Details' }).waitFor({ state: 'detached' });
  await phone('back');
}

journey('what is under way leads to its next step and back, and moves by itself', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone, sandbox } = steps;
  await openSignedIn(steps);
  await giveConsultations(steps, {
    soon: { status: 'doctor_accepted', starts: 20 },
    unpaid: { status: 'reserved', starts: 26 * 60 },
    asked: { status: 'pending', starts: 50 * 60 },
    forgotten: { status: 'doctor_accepted_ondemand', starts: -50 * 60, service: 'on_demand_video_specialist' },
  });
  await tab(steps, 'Activities');
  await page.getByRole('heading', { name: 'Earlier appointment' }).waitFor();
  // `count` doesn't wait, so the heading above has to be there first: on a page still loading,
  // zero would prove nothing.
  assert.equal(await page.getByRole('button', { name: 'Enter waiting room' }).count(), 0);
  // Twenty minutes from now may be tomorrow: at 23:50 the start is 00:10. Either heading will do,
  // and `first` keeps two matches from failing the wait.
  await page.getByRole('heading', { name: "Today's appointment" }).or(page.getByRole('heading', { name: 'Upcoming appointment' })).first().waitFor();
  await page.getByText('Waiting for the doctor to accept your booking').waitFor();

  await press(steps, 'Pending for payment');
  await page.getByRole('heading', { name: 'Checkout' }).waitFor();
  await phone('back');

  // Paid elsewhere meanwhile: nothing is offered for payment again.
  const unpaid = page.getByRole('button', { name: 'Pending for payment', exact: true });
  // While the list can't be read anew, the old row stays to be pressed, though the booking behind
  // it is no longer unpaid.
  await sandbox.rule({ name: 'getUserActivities', status: 503 });
  await sandbox.change({ consultations: { unpaid: { status: 'doctor_accepted' } } });
  await unpaid.click();
  await leaveBooking(steps);
  await sandbox.clearRules();
  await unpaid.waitFor({ state: 'detached' });

  // A list that couldn't be read is not taken for an empty one.
  await sandbox.change({ consultations: { soon: null, unpaid: null, asked: null, forgotten: null } });
  await page.getByRole('button', { name: 'Find a doctor' }).waitFor();
});

journey('the history holds what is over, the last first', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  await openSignedIn(steps);
  // From 2 to 38 days ago, one a day. With the two below, 39 consultations are over.
  const past = Object.fromEntries(Array.from({ length: 37 }, (_, index) => [`past-${index}`, { status: 'completed', starts: -(index + 2) * 60 * 24 }]));
  await giveConsultations(steps, {
    ...past,
    declined: { status: 'doctor_declined', starts: -60 * 24 },
    expired: { status: 'system_cancelled', starts: -60 * 12 },
    reserved: { status: 'reserved', starts: 60 },
  });
  await tab(steps, 'Activities');
  await press(steps, 'View transaction history');
  const rows = page.getByRole('button', { name: /^(Consultation Complete|Doctor declined|Request Expired)/ });
  await rows.first().waitFor();
  // By start: 12 hours ago, one day ago, then `past-0` from two days ago. The first line of a row
  // holds its state.
  assert.deepEqual((await rows.allInnerTexts()).slice(0, 3).map((text) => text.split('\n')[0]), ['Request Expired', 'Doctor declined', 'Consultation Complete']);
  // Exactly two requests, for 1 and for 40: a third would fail here.
  assert.deepEqual((await sandbox.requestsOf('getUserConsultsEvents')).map(({ variables }) => variables?.limit), [1, 40]);
  await card(steps, /^Doctor declined.*Doctor cancelled$/s).click();
  await leaveBooking(steps);

  await page.getByRole('radio', { name: 'Order' }).last().click();
  await page.getByText('No active order').filter({ visible: true }).waitFor();
  await phone('back');
  await page.getByRole('button', { name: 'View transaction history' }).waitFor();
});
