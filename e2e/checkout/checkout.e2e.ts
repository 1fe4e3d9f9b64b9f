/*
 * Walks through the checkout in a browser against a sandboxed backend: verifying an address,
 * paying, failing, leaving, and paying from a second phone. The journeys sign in, bring a
 * consultation to the checkout with the shared booking steps, and often change the sandbox behind
 * the app's back while a screen is open. They wait for what the screen says before they look at
 * the charges, because a count or a list read too early would prove nothing. A second phone shares
 * the sandbox of the first, so what one does reaches the other.
 */
import assert from 'node:assert/strict';

import { answer, askForNow, choose, chooseMethod, chooseNextTime, consultations, consultNow, describe, DOCTOR, openDoctor } from '../booking/steps';
import { journey, type Journey } from '../journey';
import { secondPhone } from '../phone';
import { charges, heading, hold, MARIA, openSignedIn, press, typeCode } from '../steps';

/** What the doctor reads, beside what was paid. */
const certificates = async (phone: Journey) => (await consultations(phone)).map(({ data, paid }) => [data.medCert, paid?.amount]);

journey('nobody pays before the e-mail address is verified, which takes one code', {}, async (phone) => {
  const { page, sandbox } = phone;
  await openSignedIn(phone);
  // Changed before the checkout opens, so that it finds an address that still has to be verified.
  await sandbox.change({ accounts: { [MARIA]: { profile: { verifiedEmail: false } } } });
  await choose(phone, /^Consult Now ₱/);
  await describe(phone);
  // A locator looks the button up anew at each use, so this one serves for the disabled Confirm
  // now and for the enabled one after the code.
  const confirm = page.getByRole('button', { name: 'Confirm' });
  await choose(phone, /Verify now/);
  assert(await confirm.isDisabled());
  await press(phone, 'Okay');
  await heading(phone, 'Enter the 6-digit One-Time PIN (OTP)');
  // Read only after the heading asks for the code, because before that there may be none to read.
  await typeCode(phone, await sandbox.lastCode('maria.santos@example.com'));
  await press(phone, 'Next');
  await heading(phone, 'Email Verified!');
  await press(phone, 'Okay, got it!');
  await confirm.click();
  await answer(phone, 'Pay');
  await heading(phone, 'Transaction Success');
});

journey('a payment that failed is tried again with one press, and then another way', {}, async (phone) => {
  const { page, sandbox } = phone;
  const [card] = (await sandbox.world<{ cards: Record<string, object[]> }>()).cards[MARIA];
  // The list is replaced as a whole, so the first card has to be in it again. The copy gets its
  // own ids and a number ending in 1111, by which it is chosen below, and isn't the default, so
  // the checkout still opens with the first card.
  await sandbox.change({ cards: { [MARIA]: [card, { ...card, id: 'other', tokenId: 'other', maskedCardNumber: '411111XXXXXX1111', isDefault: false }] } });
  // Used twice, since a change of card takes the code off. The wait takes the first match because
  // the code may show in more than one place, and waiting on several matches throws.
  const applyCode = async () => {
    await press(phone, 'Apply promo code');
    await page.getByRole('textbox', { name: 'Promo code' }).fill('kalusugan10');
    await press(phone, 'Apply');
    await page.getByText('KALUSUGAN10').first().waitFor();
  };
  await openSignedIn(phone);
  await openDoctor(phone);
  await chooseNextTime(phone);
  await describe(phone);
  // The account's own card is there from the start.
  await page.getByText('*1000').waitFor();
  await applyCode();
  // With another card it is asked for anew.
  await chooseMethod(phone, /1111/);
  await page.getByText('You can apply it again.').waitFor();
  await applyCode();
  // No wallet takes it: the price rises again, with a word.
  await chooseMethod(phone, /^GCash/);
  await page.getByText('Your promo code can’t be used with this payment method.').waitFor();
  await press(phone, 'Pay & Confirm');
  await answer(phone, 'Fail');
  // This retry opens the wallet's page again without a way through the checkout. Only Go back,
  // after the second failure, returns there, where another method can be chosen.
  await press(phone, 'Try Again');
  await answer(phone, 'Fail');
  await press(phone, 'Go back');

  await chooseMethod(phone, /1000/);
  // With times at 1 the error is used up by the first card payment, so the Try Again after it goes
  // through.
  await sandbox.rule({ name: 'initializePaymentV2', errors: [{ message: 'Your bank said no.' }], times: 1 });
  await press(phone, 'Pay & Confirm');
  await answer(phone, 'Pay');
  await press(phone, 'OK');
  await press(phone, 'Try Again');
  await answer(phone, 'Pay');
  await heading(phone, 'Booking in Progress');
  // Pay or Fail was answered four times: two failures by wallet, one refusal by card, one success.
  // Only the last may have charged anything.
  assert.equal((await charges(phone)).length, 1);
});

journey('whoever began to pay can still leave, and book somebody else', {}, async (phone) => {
  const { page } = phone;
  await openSignedIn(phone);
  await consultNow(phone);
  await press(phone, 'Got it');
  await chooseMethod(phone, /^GCash/);
  await press(phone, 'Pay & Confirm');
  await press(phone, 'Go back');
  await heading(phone, 'Checkout');
  // The first back leaves the checkout for the details; the second leaves the details, and that is
  // where the app asks whether to cancel.
  await phone.phone('back');
  await heading(phone, 'Consultation Details');
  await phone.phone('back');
  await press(phone, 'Yes, cancel reservation');
  await page.getByText('Your earlier reservation is kept').waitFor();
  await press(phone, 'OK');
  await press(phone, 'Book a consultation');
  // The answer was to cancel, yet the reservation stays, because a payment for it had begun and
  // might still come in.
  const [{ status }] = await consultations(phone);
  assert.equal(status, 'reserved');
});

journey('a doctor’s no ends the checkout in words; the checkout of what is paid leads on', {}, async (phone) => {
  const { sandbox, page } = phone;
  await openSignedIn(phone);
  await openDoctor(phone);
  await chooseNextTime(phone);
  await describe(phone);
  const [{ _id }] = await consultations(phone);
  // Nothing is pressed between this change and the heading: the open checkout has to learn of the
  // refusal by itself.
  await sandbox.change({ consultations: { [_id]: { status: 'doctor_declined' } } });
  await heading(phone, 'Your request has been declined');
  await press(phone, 'Find another doctor');
  await page.getByText('Schedule a specialist').waitFor();

  // The same consultation now counts as paid and waiting for the doctor. A checkout opened for its
  // id has nothing left to sell and must lead on to the booking.
  await sandbox.change({ consultations: { [_id]: { status: 'pending' } } });
  await phone.phone('goTo', 'Checkout', { eventId: _id, service: { type: 'scheduled_video' }, chiefComplaint: '', documents: [], medicalCertificate: false, roomCode: '', specializations: [] });
  await heading(phone, 'Booking in Progress');
});

journey('a checkout that nobody paid in time says so, and leads back to the doctors', {}, async (phone) => {
  await openSignedIn(phone);
  await openDoctor(phone);
  await chooseNextTime(phone);
  await describe(phone);
  // Set only once the checkout is open, so that the time runs out under the eyes of whoever is
  // looking at it.
  await phone.sandbox.change({ booking: { timeToPay: 0 } });
  await heading(phone, 'Time`s up!');
  await press(phone, 'Okay, got it');
  await phone.page.getByText('Schedule a specialist').waitFor();
});

journey('nobody pays another price than the one that shows; a promo code that the backend refuses is taken off', {}, async (phone) => {
  const { page, sandbox } = phone;
  await openSignedIn(phone);
  await openDoctor(phone);
  await chooseNextTime(phone);
  await describe(phone);
  // Only the next summary fails. Later ones answer as usual, so the rest of the journey has a
  // price to show.
  await sandbox.rule({ name: 'consultationOrderSummary', errors: [{ message: 'This code was used before.' }], times: 1 });
  await press(phone, 'Apply promo code');
  await page.getByRole('textbox', { name: 'Promo code' }).fill('kalusugan10');
  await press(phone, 'Apply');
  await page.getByText('This code was used before.').waitFor();
  // That the button is offered again shows that the refused code is gone. Back closes the field
  // without applying anything.
  await press(phone, 'Apply promo code');
  await phone.phone('back');

  await chooseMethod(phone, /^GCash/);
  const { doctors } = await sandbox.world<{ doctors: Record<string, { services: { type: string; price: string }[] }> }>();
  // The services are replaced as a list, so each is copied with its other fields and only the
  // price is new. It changes while the checkout still shows the old one.
  await sandbox.change({ doctors: { [DOCTOR]: { services: doctors[DOCTOR].services.map((service) => ({ ...service, price: '1234.00' })) } } });
  await press(phone, 'Pay & Confirm');
  await page.getByText(/^It is ₱1234\.00 now/).waitFor();
  await press(phone, 'OK');
  await page.getByText('₱1234.00').last().waitFor();
  // The first press has only brought up the new price and charged nothing. The second press, made
  // with ₱1234.00 on the screen, is the one that pays.
  assert.deepEqual(await charges(phone), []);
  await press(phone, 'Pay & Confirm');
  await answer(phone, 'Pay');
  await heading(phone, 'Booking in Progress');
  assert.deepEqual(await charges(phone), [1234]);
});

journey('the plan covers a consultation also on a second phone', {}, async (phone) => {
  await openSignedIn(phone);
  await phone.phone('goTo', 'OnDemand');
  await choose(phone, /^Consult Now ₱/);
  await choose(phone, /^Video call a doctor.*2 Credits/);
  await describe(phone);

  // The first phone stays at its checkout. The other one comes to the same unpaid consultation
  // through Activities, and must find it covered there too.
  const other = await secondPhone(phone);
  await openSignedIn(other);
  await other.page.getByRole('navigation').getByText('Activities').click();
  await press(other, 'Pending for payment');
  await other.page.getByText('No payment needed').waitFor();
  await other.context.close();
});

/** Ends at the checkout of whoever is on duty, which a wallet is to pay. Gives the plans that the person had before. */
async function payWithoutPlan(phone: Journey): Promise<object> {
  // Read before the next line empties them. The result has the shape that sandbox.change takes, so
  // a caller can give the plans back by passing it on unchanged.
  const { subscriptions } = await phone.sandbox.world<{ subscriptions: object }>();
  await phone.sandbox.change({ subscriptions: { [MARIA]: [] } });
  await openSignedIn(phone);
  await phone.phone('goTo', 'OnDemand');
  await choose(phone, /^Consult Now ₱/);
  await choose(phone, /^Video call a doctor/);
  await describe(phone);
  await chooseMethod(phone, /^GCash/);
  return subscriptions;
}

journey('a plan that is bought while the checkout is open covers it, also beside a wallet’s page that still is', {}, async (phone) => {
  const { page, sandbox } = phone;
  const subscriptions = await payWithoutPlan(phone);
  await press(phone, 'Confirm');
  await page.frameLocator('iframe').getByText('₱350.00').waitFor();
  // Back leaves the wallet's page without an answer, so a payment of ₱350.00 stays open while the
  // plan returns.
  await phone.phone('back');
  await sandbox.change({ subscriptions });
  // The price on the screen is still ₱350.00, so this press only brings the notice. The next
  // Confirm, at ₱0.00, meets the question about the payment that is still open.
  await press(phone, 'Confirm');
  await page.getByText('It is ₱0.00 now, not ₱350.00.').waitFor();
  await press(phone, 'OK');
  await press(phone, 'Confirm');
  // The advice is never the dearer way.
  await page.getByText('Leave it and pay for what you see here').waitFor();
  await press(phone, 'Pay again');
  await heading(phone, 'Transaction Success');
  // One charge of 0: the open ₱350.00 was never taken.
  assert.deepEqual(await charges(phone), [0]);
});

journey('a plan that is claimed on Home covers the consultation beside it', {}, async (phone) => {
  const { page, sandbox } = phone;
  await sandbox.change({ subscriptions: { [MARIA]: [] } });
  await openSignedIn(phone);
  // The price on the button shows that no plan covers the chat yet, so the voucher alone can
  // explain the free checkout below.
  await page.getByRole('button', { name: 'Chat Now ₱150.00' }).waitFor();
  await page.getByLabel('Voucher code').fill('KALINGA30');
  await press(phone, 'Claim');
  await press(phone, 'Okay');
  await press(phone, 'Chat Now ₱150.00');
  await describe(phone);
  await page.getByText('No payment needed').waitFor();
});

journey('what a plan covers by now is not paid with an ID', {}, async (phone) => {
  const { page, sandbox } = phone;
  const subscriptions = await payWithoutPlan(phone);
  await press(phone, 'Select ID');
  await choose(phone, /PWD/);
  // The button has the same name twice: the first press opens the choice, this one takes it. The
  // ID then lowers ₱350.00 by a fifth, which is 70, to ₱280.
  await press(phone, 'Select ID');
  await page.getByText('₱280').waitFor();
  await sandbox.change({ subscriptions });
  await press(phone, 'Confirm');
  await page.getByText('It is ₱0.00 now, not ₱280.00.').waitFor();
  await press(phone, 'OK');
  await page.getByText('No payment needed').waitFor();
  await press(phone, 'Confirm');
  await heading(phone, 'Transaction Success');
  assert.deepEqual(await charges(phone), [0]);
});

journey('who has paid never reads of ₱0.00 while the bill is still being written', {}, async (phone) => {
  const { page, sandbox } = phone;
  await openSignedIn(phone);
  await openDoctor(phone);
  await chooseNextTime(phone);
  await describe(phone);
  await chooseMethod(phone, /^GCash/);
  // Without times the rule holds until clearRules, so the bill stays unwritten for as long as the
  // checks below need.
  await sandbox.rule({ name: 'transactionSnapshot', answer: null });
  await press(phone, 'Pay & Confirm');
  await answer(phone, 'Pay');
  // The doctor may have answered by the time this looks, so either heading will do.
  await heading(phone, /^Booking in Progress$|^Your booking has been confirmed!$/);
  const bill = page.getByRole('dialog', { name: 'Payment Details' });
  await bill.getByText('We couldn’t load the details of your payment.').waitFor();
  // count doesn't wait. It is asked only after the bill has said that it couldn't load, when a
  // wrong ₱0.00 would already be showing.
  assert.equal(await page.getByText('₱0.00').count(), 0);
  // From here the bill can be read, and it has to fill in without a press. Its amount is compared
  // with the real charge, written with two decimals: 720 becomes ₱720.00.
  await sandbox.clearRules();
  await bill.getByText('Amount paid').waitFor();
  const [paid] = await charges(phone);
  await bill.getByText(`₱${paid.toFixed(2)}`).last().waitFor();

  // Without a transaction nobody can tell what was paid.
  const [{ _id: eventId }] = await consultations(phone);
  await sandbox.change({ consultations: { [eventId]: { transactionId: null } } });
  await phone.phone('goTo', 'Booking', { eventId });
  // Waits for the page itself first, because on a page that hasn't loaded the missing bill below
  // would prove nothing.
  await page.getByText('Transaction date').waitFor();
  await page.getByText('Payment Details').first().waitFor({ state: 'detached' });
});

journey('a certificate that one phone asks for late is read, and then paid for, on the other', {}, async (phone) => {
  const { page, sandbox } = phone;
  await openSignedIn(phone);
  await sandbox.change({ doctors: { [DOCTOR]: { isOnDemand: true } } });
  await openDoctor(phone);
  await askForNow(phone);
  await page.getByRole('switch', { name: 'With Medical certificate' }).click();
  await page.getByLabel('Reason for consultation').fill('Fever');
  // Keeps the call that carries the certificate waiting until note is called, so the consultation
  // exists for a while without it.
  const note = await hold(phone, 'updateConsultationEventData');
  await press(phone, 'Continue');
  // Asks the sandbox until the reservation is there. Only then can the other phone find something
  // to pay for.
  while ((await consultations(phone)).length === 0) await page.waitForTimeout(50);
  // What is being sent is neither left nor changed.
  await phone.phone('back');

  const other = await secondPhone(phone);
  await openSignedIn(other);
  await other.page.getByRole('navigation').getByText('Activities').click();
  await press(other, 'Pending for payment');
  await press(other, 'Got it');
  await chooseMethod(other, /^GCash/);
  await other.page.getByText('₱720.00').last().waitFor();
  // The certificate arrives while the other phone shows ₱720.00. Its next press must therefore
  // stop at ₱890.00, 170 more, instead of paying the old price.
  await note();
  await heading(phone, 'Checkout');
  await press(other, 'Pay & Confirm');
  await other.page.getByText('It is ₱890.00 now, not ₱720.00.').waitFor();
  await press(other, 'OK');
  await press(other, 'Pay & Confirm');
  await answer(other, 'Pay');
  await heading(other, 'Transaction Success');
  assert.deepEqual(await certificates(phone), [[true, 890]]);
  await other.context.close();
});

journey('another phone that wants no certificate doesn’t take it from what is being paid for', {}, async (phone) => {
  await openSignedIn(phone);
  await consultNow(phone);
  await press(phone, 'Got it');
  await chooseMethod(phone, /^GCash/);

  const other = await secondPhone(phone);
  await openSignedIn(other);
  await openDoctor(other);
  await askForNow(other);
  // The first phone reached its checkout without a certificate. This switch adds one to the same
  // consultation, which the single entry at the end confirms.
  await other.page.getByRole('switch', { name: 'With Medical certificate' }).click();
  await describe(other);
  await press(other, 'Got it');
  await chooseMethod(other, /^GCash/);
  await press(other, 'Pay & Confirm');
  await other.page.frameLocator('iframe').getByText('₱890.00').waitFor();

  // This phone still shows the price without the certificate, so it is told of the change first.
  // Its second press meets the payment that the other phone has open, and the journey leaves that
  // question unanswered.
  await press(phone, 'Pay & Confirm');
  await phone.page.getByText('The price has changed').waitFor();
  await press(phone, 'OK');
  await press(phone, 'Pay & Confirm');
  await phone.page.getByText('Your earlier payment is still open').waitFor();
  await answer(other, 'Pay');
  await heading(other, 'Transaction Success');
  assert.deepEqual(await certificates(phone), [[true, 890]]);
  await other.context.close();
});
