/*
 * Follows bookings and immediate consultations from the choice of a doctor through form, checkout
 * and payment to the confirmation, the cancellation or the call. The journeys act through the
 * screens, and use the sandbox to set how the doctor answers, to make requests fail or to move a
 * consultation into another state. What the screens claim is then compared with the consultations,
 * charges and taken times that the sandbox holds. The form's contents and the reservation depend
 * on each other's steps, so the order of going back and forth matters in many places.
 */
import assert from 'node:assert/strict';

import { type Journey, journey } from '../journey';
import { inCall } from '../consultation/steps';
import { fillIn } from '../records/steps';
import { charges, heading, hold, loseAnswers, openSignedIn, press, pressPad, read } from '../steps';
import { choose, chooseNextTime, consultations, consultNow, describe, DOCTOR, openDoctor, payBy, REASON } from './steps';

/**
 * Finds the last time that is neither chosen nor disabled; the text has to end in am or pm, so
 * other radio buttons don't count. It is looked up anew at each use and may mean another button
 * once a time has been chosen.
 */
const otherTime = ({ page }: Journey) => page.locator('[role=radio][aria-checked=false]:not([aria-disabled=true])', { hasText: / [ap]m$/ }).last();

journey('a specialist at a set time for a child, with a certificate, by card: confirmed, and cancelled again', { expectErrors: /Failed to load resource/ }, async (phone) => {
  const { page, sandbox } = phone;
  await openSignedIn(phone);
  // The doctor answers after a short delay instead of at once, which leaves room to see the
  // booking while it is still in progress.
  await sandbox.change({ booking: { answerAfter: 1 } });
  await openDoctor(phone);
  await chooseNextTime(phone);
  await choose(phone, /Change$/);
  await choose(phone, /Lucas Santos/);
  await page.getByRole('switch', { name: 'With Medical certificate' }).click();
  await describe(phone);
  // The amount stands beside its label, so the search starts from their common parent. The pattern
  // skips amounts that begin with a zero, and slice drops the currency sign: ₱720.00 becomes 720.
  const price = Number((await page.getByText('Amount to pay').locator('..').getByText(/^₱[1-9]/).innerText()).slice(1));
  await payBy(phone, /^VISA/);

  // The doctor may have answered before this look, so both headings are right here; the confirmed
  // one is required once the dialog is closed.
  await heading(phone, /^Booking in Progress$|^Your booking has been confirmed!$/);
  await page.getByRole('dialog', { name: 'Payment Details' }).getByRole('button', { name: 'Close' }).click();
  await heading(phone, 'Your booking has been confirmed!');
  await page.getByText('Lucas Santos').last().waitFor();
  const [booked] = await consultations(phone);
  assert.deepEqual([booked.data.medCert, booked.patientId, await charges(phone)], [true, 'dependent-lucas', [price]]);

  await press(phone, 'Cancel Schedule');
  await page.getByRole('radio', { name: 'An emergency came up' }).click();
  // The page has a button of the same name, so this one is looked for inside the dialog. It is
  // used twice, before and after the lost answer.
  const confirm = page.getByRole('dialog').getByRole('button', { name: 'Cancel Schedule' });
  // It is cancelled, and neither that nor the question about it is answered.
  await loseAnswers(phone, 'CancelConsultation');
  await loseAnswers(phone, 'getConsultationEventById');
  await confirm.click();
  await page.getByText('We don’t know yet').waitFor();
  // Answers arrive again from here on, so the second attempt can learn how things stand.
  await page.unroute('**/graphql');
  await press(phone, 'OK');
  // The first attempt has already cancelled the booking; asking again must end in the same
  // confirmation, not in an error.
  await confirm.click();
  await heading(phone, 'Booking Cancelled');
  await page.getByText('An emergency came up').last().waitFor();
  await press(phone, 'Find another doctor');
  await heading(phone, 'Dermatology');
});

journey('a child that is added while its consultation is described is whom it is for, also before the list of the family comes', { expectErrors: /500/ }, async (phone) => {
  const { page, sandbox } = phone;
  await openSignedIn(phone);
  await phone.phone('goTo', 'OnDemand');
  await choose(phone, /^Consult Now ₱/);
  // The family's list is held back before the form opens, so the form has to work without it.
  await hold(phone, 'GetUserDependents');
  await choose(phone, /^Video call a doctor/);
  await page.getByLabel('Reason for consultation').fill('A rash on both cheeks');
  await choose(phone, /Change$/);
  await press(phone, 'Add new dependent');
  await fillIn(phone, 'Beatriz');
  // When the list is asked for again it fails, too. The new child can then be known only from the
  // answer to saving it.
  await sandbox.rule({ name: 'getUserDependents', status: 500 });
  await press(phone, 'Save');
  await page.getByRole('heading', { name: 'Consultation Details' }).waitFor();
  // The visit to the dependent's form must not cost what was typed before it.
  assert.equal(await page.getByLabel('Reason for consultation').inputValue(), 'A rash on both cheeks');
  await page.getByRole('button', { name: /Beatriz Santos Dependent/ }).waitFor();
  await press(phone, 'Continue');
  await heading(phone, 'Checkout');
  await page.getByText('Beatriz Santos').last().waitFor();
});

journey('whoever goes back to choose another time finds what they have filled in, until they leave the times', {}, async (phone) => {
  const { page } = phone;
  // The wanted state is part of the search, so this waits until the switch has it instead of
  // reading it too early.
  const certificate = (checked: boolean) => page.getByRole('switch', { name: 'With Medical certificate', checked }).waitFor();
  const reason = page.getByLabel('Reason for consultation');
  await openSignedIn(phone);
  await openDoctor(phone);
  await chooseNextTime(phone);
  await choose(phone, /Change$/);
  await choose(phone, /Lucas Santos/);
  await page.getByRole('switch', { name: 'With Medical certificate' }).click();
  await press(phone, 'Attach Files');
  // The wait begins before the press that opens the chooser, and isn't awaited yet: begun
  // afterwards, it could miss the event; awaited here, it would block the press.
  const chooser = page.waitForEvent('filechooser');
  await choose(phone, /^Select from files/);
  await (await chooser).setFiles({ name: 'rash.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') });
  await page.getByText('rash.pdf').waitFor();
  await describe(phone);

  await phone.phone('back');
  await heading(phone, 'Consultation Details');
  await phone.phone('back');
  await heading(phone, /^When do you want/);
  await otherTime(phone).click();
  // Another time means another reservation, so the old one is given up first. The form's contents
  // have to outlive it.
  await press(phone, 'Yes, cancel reservation');
  await press(phone, 'Continue');
  await page.getByRole('button', { name: /Lucas Santos Dependent/ }).waitFor();
  await page.getByText('rash.pdf').waitFor();
  await certificate(true);
  assert.equal(await reason.inputValue(), REASON);
  await press(phone, 'Continue');
  await heading(phone, 'Checkout');
  const [first, second] = await consultations(phone);
  // The first consultation is cancelled, and the second carries over the child, the certificate
  // and the one attachment.
  assert.deepEqual([first.status, second.patientId, second.data.medCert, second.data.attachments.length], ['patient_cancelled', 'dependent-lucas', true, 1]);

  for (const name of ['Consultation Details', /^When do you want/]) {
    await phone.phone('back');
    await heading(phone, name);
  }
  // This third step back leaves the times themselves, which gives up the reservation and also what
  // was filled in.
  await phone.phone('back');
  await press(phone, 'Yes, cancel reservation');
  await chooseNextTime(phone);
  // The form starts afresh: Maria in place of the child, no certificate and no reason.
  await page.getByRole('button', { name: /Maria Santos Primary/ }).waitFor();
  await certificate(false);
  assert.equal(await reason.inputValue(), '');
});

journey('a general practitioner at once for a child, covered by the plan', {}, async (phone) => {
  const { page } = phone;
  await openSignedIn(phone);
  await phone.phone('goTo', 'OnDemand');
  await choose(phone, /^Consult Now ₱/);
  await choose(phone, /^Video call a doctor.*2 Credits/);
  await choose(phone, /Change$/);
  await choose(phone, /Lucas Santos/);
  await describe(phone);
  await page.getByText('No payment needed').waitFor();
  // The plan covers it also for whoever comes back later.
  await phone.phone('goTo', 'Dashboard');
  await page.getByRole('navigation').getByText('Activities').click();
  // The checkout was left unconfirmed, so the consultation waits among the activities and must
  // still cost nothing when it is opened from there.
  await press(phone, 'Pending for payment');
  await page.getByText('No payment needed').waitFor();
  await press(phone, 'Confirm');
  await heading(phone, 'Transaction Success');
  const [{ status, patientId, paid }] = await consultations(phone);
  // A covered consultation is recorded as paid with an amount of 0 and the method GRATIS, so a
  // zero here doesn't mean that the payment is missing.
  assert.deepEqual([status, patientId, paid?.amount, paid?.method], ['patient_paid_ondemand', 'dependent-lucas', 0, 'GRATIS']);
});

journey('a specialist at once by wallet: for somebody else after coming back, and still one consultation', {}, async (phone) => {
  await openSignedIn(phone);
  await consultNow(phone);
  await press(phone, 'Got it');
  await phone.phone('back');

  // Unchanged, it is the same consultation.
  await press(phone, 'Continue');
  await heading(phone, 'Checkout');
  await press(phone, 'Got it');
  await phone.phone('back');
  // Going back and continuing without a change must not create a second request.
  assert.equal((await consultations(phone)).length, 1);
  // Another patient makes it another consultation: the first is cancelled and a new one reserved,
  // and the payment below then charges once.
  await choose(phone, /Change$/);
  await choose(phone, /Remedios Lopez/);
  await press(phone, 'Continue');
  await heading(phone, 'Checkout');
  await press(phone, 'Got it');
  const [first, second] = await consultations(phone);
  assert.deepEqual([first.status, second.status, second.patientId], ['patient_cancelled', 'reserved', 'dependent-remedios']);

  await payBy(phone, /^GCash/);
  await heading(phone, 'Transaction Success');
  assert.equal((await charges(phone)).length, 1);
});

journey('whoever leaves a reserved time is asked, and others can have it again', {}, async (phone) => {
  const { page, sandbox } = phone;
  await openSignedIn(phone);
  await openDoctor(phone);
  await chooseNextTime(phone);
  await describe(phone);
  await phone.phone('back');
  await heading(phone, 'Consultation Details');
  await phone.phone('back');
  // One's own time isn't taken.
  await page.getByRole('radio', { checked: true }).last().waitFor();
  // Another one takes its place.
  const other = otherTime(phone);
  // The text is read before the click, since afterwards the same search would find a different
  // time, this one being chosen by then.
  const time = await other.innerText();
  await other.click();
  await press(phone, 'Yes, cancel reservation');
  await page.getByRole('radio', { name: time, checked: true }).waitFor();
  await press(phone, 'Continue');
  await describe(phone);
  await phone.phone('back');
  await heading(phone, 'Consultation Details');
  // The first step goes from the form to the times and the second asks about the reservation. No
  // stays on the times, so one more step brings the question back for the Yes.
  await press(phone, 'Go back');
  await press(phone, 'Go back');
  await press(phone, 'No, keep going');
  await press(phone, 'Go back');
  await press(phone, 'Yes, cancel reservation');
  // The doctor's page is back when this button can be pressed, so the reservation has been given
  // up before the taken times are read.
  await press(phone, 'Book a consultation');
  const { takenSlots } = await sandbox.world<{ takenSlots: object }>();
  // Both times that were held on the way are free again, the first since the change and the second
  // since leaving.
  assert.deepEqual(takenSlots, {});
});

journey('times that don’t load are no free days; a time that somebody else took is refused in words', { expectErrors: /500|failed/i }, async (phone) => {
  const { page, sandbox } = phone;
  await openSignedIn(phone);
  await openDoctor(phone);
  await press(phone, 'Book a consultation');
  // The failure is set up before the times are opened, so their first load meets it.
  await sandbox.rule({ name: 'getDoctorAvailableSchedule', status: 500 });
  await choose(phone, /^Video (consultation|Later)/);
  await page.getByRole('button', { name: 'Try again' }).waitFor();
  await sandbox.clearRules();
  await press(phone, 'Try again');
  await choose(phone, /^Next free time/);
  await press(phone, 'Continue');

  const halfHour = 30 * 60_000;
  // Rounds up to the next half hour: 10:10 gives 10:30, while exactly 10:30 stays as it is.
  const next = Math.ceil(Date.now() / halfHour) * halfHour;
  // 14 × 48 half hours are 672 times, which is 14 days. Each key is the doctor and the time in ISO
  // form with a space between, so the time chosen above is among them.
  const all = Array.from({ length: 14 * 48 }, (_, index) => [`${DOCTOR} ${new Date(next + index * halfHour).toISOString()}`, 'somebody']);
  // The times are taken only after one was chosen and the form opened, so the refusal has to come
  // from sending the form.
  await sandbox.change({ takenSlots: Object.fromEntries(all) });
  await page.getByLabel('Reason for consultation').fill('Rash');
  await press(phone, 'Continue');
  await page.getByText('This time has just been taken. Please choose another one.').waitFor();
});

journey('the link that tells of a doctor’s acceptance leads to the payment, and to the consultation once it is paid', {}, async (phone) => {
  const { sandbox } = phone;
  await openSignedIn(phone);
  await consultNow(phone);
  const [{ _id }] = await consultations(phone);
  const link = `vlrplus://consult-ondemand/${_id}`;
  const goHome = async () => {
    await phone.phone('goTo', 'Dashboard');
    // The navigation shows that Home is there, so the link is opened from Home and not from the
    // page that was left.
    await phone.page.getByRole('navigation').waitFor();
  };
  // The doctor has accepted but nothing is paid, so every way in, from the activities or by the
  // link, has to end at the checkout.
  await sandbox.change({ consultations: { [_id]: { status: 'doctor_accepted_ondemand' } } });
  await goHome();
  // Nobody enters what isn't paid.
  await phone.page.getByRole('navigation').getByText('Activities').click();
  await press(phone, 'Enter waiting room');
  await heading(phone, 'Checkout');
  await goHome();
  await phone.phone('openLink', link);
  await heading(phone, 'Checkout');
  await press(phone, 'Got it');
  await payBy(phone, /^GCash/);
  await heading(phone, 'Transaction Success');
  await read(phone);

  // The doctor's word may come after the money, and the tap after the doctor.
  for (const status of ['doctor_accepted_ondemand', 'started']) {
    await sandbox.change({ consultations: { [_id]: { status } } });
    await goHome();
    await phone.phone('openLink', link);
    await heading(phone, 'Transaction Success');
  }
  assert.equal((await charges(phone)).length, 1);

  // No consultation has this id; the page says so and offers a way back instead of loading on.
  await phone.phone('openLink', 'vlrplus://consult-scheduled-video/nobody');
  await phone.page.getByText('We couldn’t find this consultation.').waitFor();
  await press(phone, 'Go back');
  await phone.page.getByRole('navigation').waitFor();
});

journey('a booking’s link leads to its payment, and at its hour into the room', { expectErrors: /Failed to load resource/ }, async (phone) => {
  const { page, sandbox } = phone;
  await openSignedIn(phone);
  await sandbox.change({ booking: { answerAfter: 0 } });
  await openDoctor(phone);
  await chooseNextTime(phone);
  await describe(phone);
  const [{ _id }] = await consultations(phone);
  const openLink = async () => {
    await phone.phone('goTo', 'Dashboard');
    await phone.phone('openLink', `vlrplus://consult-scheduled-video/${_id}`);
  };
  // Until it is known whether it is paid, the page claims nothing.
  await sandbox.rule({ name: 'transactionSnapshot', status: 500 });
  await openLink();
  await page.getByText('Network Error try again later').waitFor();
  // The error is on the screen by now, so a count that doesn't wait is enough to show that no
  // booking is claimed beside it.
  assert.equal(await page.getByText('Booking in Progress').count(), 0);
  await sandbox.clearRules();
  // Nothing is pressed after the rule is gone: the page has to ask again by itself.
  await heading(phone, 'Checkout');
  await payBy(phone, /^GCash/);
  await heading(phone, 'Your booking has been confirmed!');
  await read(phone);

  // Moving the start to the present brings the booking to its hour, which opens the waiting room.
  await sandbox.change({ consultations: { [_id]: { start: new Date().toISOString() } } });
  await phone.phone('goTo', 'Dashboard');
  await page.getByRole('navigation').getByText('Activities').click();
  await page.getByRole('button', { name: 'Enter waiting room' }).waitFor();
  await openLink();
  await page.getByRole('dialog', { name: 'Payment Details' }).getByRole('button', { name: 'Close' }).click();
  await press(phone, 'Enter waiting room');
  await inCall(phone);

  // Whoever is taken out of the call, though they know of it since they paid, hears that it goes on.
  await sandbox.change({ appStatus: { maintenance: true } });
  await heading(phone, /under maintenance$/);
  await sandbox.change({ appStatus: { maintenance: false } });
  // After the maintenance the MPIN is asked for first, and the offer to go on comes behind it.
  await pressPad(phone, '1234');
  await press(phone, 'Go on to it');
  await heading(phone, 'You have left the room');
});
