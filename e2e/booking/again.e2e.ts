/*
 * Plays through consultations whose payment or call was interrupted: by a restart of the app, a
 * second phone, a broken line or a step back. A further openSignedIn on the same phone stands for
 * the restart, while the sandbox keeps the consultations and charges from before it. Money comes
 * either through the wallet's page inside the app or, with the address that openWallet returns,
 * through a page of its own beside it. Many journeys end by comparing charges with consultations,
 * because a screen that looks right could still hide a second sale.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { secondPhone } from '../phone';
import { inCall, ON_DUTY, openPaid } from '../consultation/steps';
import { charges, enterDeclinedCard, heading, holdCards, MARIA, openSignedIn, openToldHome, openWithSession, payInWallet, press, pressPad, pressUnseen, read } from '../steps';
import { answer, askForNow, choose, chooseMethod, chooseNextTime, consultations, consultNow, describe, openDoctor, payBy, REASON } from './steps';

/**
 * Ends on the consultation's form with a time chosen; the caller fills in the reason, by describe
 * or by hand.
 */
async function chooseTime(phone: Journey) {
  await openDoctor(phone);
  await chooseNextTime(phone);
}

/** On the wallet's page, which the phone's end leaves open. Gives its address. */
async function openWallet(phone: Journey): Promise<string> {
  await chooseMethod(phone, /^GCash/);
  // The button is called Confirm or Pay & Confirm, and the anchors keep longer names out.
  await choose(phone, /^(Pay & )?Confirm$/);
  // The address is read once the wallet shows its button, so the frame is there and loaded by
  // then. A frame without an address would give an empty string.
  await phone.page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).waitFor();
  return (await phone.page.locator('iframe').getAttribute('src')) ?? '';
}

/** Opens the form for whoever is on duty. */
async function askOnDuty(phone: Journey, service: RegExp) {
  // Goes to the screen directly instead of pressing its way there, so it also works from the
  // middle of another payment, as when a chat is asked for on the wallet's page.
  await phone.phone('goTo', 'OnDemand');
  await choose(phone, /^Consult Now/);
  await choose(phone, service);
}

/** In the wallet's own app. */
async function payOutside({ context }: Journey, wallet: string) {
  // A new page in the same browser context leaves the phone's own page as it is, whether the app
  // runs there or not.
  const page = await context.newPage();
  await page.goto(wallet);
  await page.getByRole('button', { name: 'Pay' }).click();
  // Closing the page before the wallet confirms could cut the payment off halfway.
  await page.getByText(/paid/i).first().waitFor();
  await page.close();
}

journey('the phone ends the app on the wallet’s page: the same consultation is gone on with, not sold again', {}, async (phone) => {
  await openSignedIn(phone);
  await consultNow(phone);
  await press(phone, 'Got it');
  await openWallet(phone);

  // The app starts again while the wallet's payment is still open: neither paid nor failed.
  await openSignedIn(phone);
  await consultNow(phone);
  await press(phone, 'Got it');
  await chooseMethod(phone, /^GCash/);
  await press(phone, 'Pay & Confirm');
  // This answers the question that comes up in place of a second payment. The wallet then opens
  // again and is paid there, which leaves one charge for one consultation.
  await press(phone, 'Go on with it');
  await answer(phone, 'Pay');
  await heading(phone, 'Transaction Success');
  assert.deepEqual([(await charges(phone)).length, (await consultations(phone)).length], [1, 1]);
});

journey('a card’s payment never left the phone, which then ended the app: the wallet opens by itself once that is known', { expectErrors: /Failed to load resource/ }, async (phone) => {
  const { page } = phone;
  // The clock has to be in place before the app loads, or the app's timers would run on real time
  // and fastForward couldn't move them.
  await page.clock.install();
  await openSignedIn(phone);
  await consultNow(phone);
  await press(phone, 'Got it');
  // Just the request that starts the payment is dropped, known by the name in its body. Everything
  // else gets through, so the consultation exists while the app can't tell whether its payment
  // does.
  await page.route('**/graphql', (route) => (route.request().postData()?.includes('initializePaymentV2') ? route.abort() : route.continue()));
  await payBy(phone, /^VISA/);
  await heading(phone, 'Your payment is being confirmed');
  // The restarted app has a whole line again and can find out what became of the payment.
  await page.unroute('**/graphql');

  await openSignedIn(phone);
  await consultNow(phone);
  await press(phone, 'Got it');
  await chooseMethod(phone, /^GCash/);
  await press(phone, 'Pay & Confirm');
  await heading(phone, 'Your earlier payment is being confirmed');
  // A minute passes at once, and the next step already answers in the wallet: nothing is pressed
  // in between, so the wallet must have opened by itself.
  await page.clock.fastForward(60_000);
  await answer(phone, 'Pay');
  await heading(phone, 'Transaction Success');
  assert.equal((await charges(phone)).length, 1);
});

journey('what is filled in anew after a restart is what is paid for; what is paid and still waits hours later is gone back to', {}, async (phone) => {
  const { page } = phone;
  const certificate = page.getByRole('switch', { name: 'With Medical certificate' });
  await openSignedIn(phone);
  await consultNow(phone);
  // The restart comes before any payment, so the first request, without a certificate, may still
  // be replaced.
  await openSignedIn(phone);
  await openDoctor(phone);
  await askForNow(phone);
  await certificate.click();
  await describe(phone);
  await press(phone, 'Got it');
  await payBy(phone, /^GCash/);
  await heading(phone, 'Transaction Success');
  // The list holds one entry, with the certificate and at 890. A request left over from before the
  // restart would show up as a second entry, and a payment for the old one as another amount.
  const held = (await consultations(phone)).map(({ data, paid }) => [data.medCert, paid?.amount]);
  assert.deepEqual(held, [[true, 890]]);
  await read(phone);

  const [{ _id }] = await consultations(phone);
  // 2 × 3,600,000 ms are two hours. Start and creation are both moved back, so the consultation is
  // old by either measure.
  const earlier = new Date(Date.now() - 2 * 3_600_000).toISOString();
  await phone.sandbox.change({ consultations: { [_id]: { start: earlier, createdAt: earlier } } });
  await openDoctor(phone);
  await askForNow(phone);
  await page.getByLabel('Reason for consultation').fill('A rash');
  await press(phone, 'Continue');
  // The question quotes the reason of the paid consultation, not the rash that was just typed, so
  // that one can tell which of the two is meant.
  await page.getByText(`Its reason is “${REASON}”, with a medical certificate.`).waitFor();
  await press(phone, 'Go back to it');
  await heading(phone, 'Transaction Success');
});

journey('paid in the wallet after the app had ended: Home says so once, and the same again leads to it', {}, async (phone) => {
  const { page } = phone;
  await openSignedIn(phone);
  await consultNow(phone);
  await press(phone, 'Got it');
  const wallet = await openWallet(phone);
  // The restart comes before the money, so Home's first look finds an open payment and has to
  // notice the change later.
  await openSignedIn(phone);
  await payOutside(phone, wallet);
  // The payment was open when Home looked first.
  await page.getByText('Your consultation is waiting for you').waitFor();
  await press(phone, 'Later');
  // The third argument is the heading to end on: the same request now leads to the paid
  // consultation instead of a checkout.
  await consultNow(phone, undefined, 'Transaction Success');

  await openSignedIn(phone);
  // Later has not used up the offer: after another restart the way to the consultation is there
  // again.
  await press(phone, 'Go on to it');
  await heading(phone, 'Transaction Success');
  assert.deepEqual([(await charges(phone)).length, (await consultations(phone)).length], [1, 1]);
});

journey('whoever has left a call by a slip is led back to it, and whoever is done gets another one', {}, async (phone) => {
  await openSignedIn(phone);
  await openPaid(phone, 'call', ON_DUTY);
  // The doctor accepts without delay, so the call can begin right after the payment.
  await phone.sandbox.change({ booking: { doctorsAnswer: 'accept', answerAfter: 0 } });
  await inCall(phone);
  await phone.page.frameLocator('iframe').getByRole('button', { name: 'The doctor joins' }).click();
  await press(phone, 'End call');
  await press(phone, 'Back to home page');
  // Each round fills in the form anew, because the question comes in answer to it. The first round
  // goes back to the call, the second books another one.
  const ask = async () => {
    await askOnDuty(phone, /^Video call a doctor/);
    await describe(phone, 'Your consultation is still open');
  };
  await ask();
  await press(phone, 'Go back to it');
  await heading(phone, 'You have left the room');
  await ask();
  await press(phone, 'Book another one');
  await heading(phone, 'Checkout');
  // Booking another one leaves the first as it was: it stays started beside the new reservation,
  // and is not cancelled.
  assert.deepEqual((await consultations(phone)).map(({ status }) => status), ['started', 'reserved']);
});

journey('a request that another phone has replaced says so', {}, async (phone) => {
  await openSignedIn(phone);
  await consultNow(phone);
  await press(phone, 'Got it');
  const other = await secondPhone(phone);
  await openSignedIn(other);
  await openDoctor(other);
  await askForNow(other);
  await other.page.getByLabel('Reason for consultation').fill('A rash');
  await press(other, 'Continue');
  // Nothing is pressed on the first phone; the news has to reach it from the other phone's
  // request.
  await heading(phone, 'Your request was cancelled');
  // Counting doesn't wait, so it comes after the heading, when the old checkout must be gone along
  // with its countdown.
  assert.equal(await phone.page.getByText('Time left to checkout').count(), 0);
  await other.context.close();
});

journey('whoever pays for a booking on a line that breaks reads that it is paid', { expectErrors: /Failed to load resource/ }, async (phone) => {
  const { page } = phone;
  await openSignedIn(phone);
  await chooseTime(phone);
  await describe(phone);
  await openWallet(phone);
  // The socket lives, and tells of the money.
  await page.route('**/graphql', (route) => route.abort());
  await answer(phone, 'Pay');
  // This heading differs from Booking in Progress, which the other journeys see on a line that
  // holds: with every request aborted, the app knows of the money but can't load the booking.
  await heading(phone, 'Booking in process');
  await page.getByText('Your consultation is paid.').waitFor();
});

journey('what another phone has paid meanwhile is told after a fingerprint, too', {}, async (phone) => {
  // The first phone signs in before the other one pays, so it can't have learned of the payment at
  // its own sign-in.
  await openSignedIn(phone);
  const other = await secondPhone(phone);
  await openSignedIn(other);
  await consultNow(other);
  await press(other, 'Got it');
  await payBy(other, /^GCash/);
  await heading(other, 'Transaction Success');

  await phone.phone('biometrics', { enrolled: true, answer: 'success' });
  // The setting is written straight into the storage and must be there before LoginQuick opens, so
  // that the fingerprint is asked for.
  await phone.page.evaluate(() => localStorage.setItem('biometrics', 'ENABLED'));
  await phone.phone('goTo', 'LoginQuick');
  await phone.page.getByText('Your consultation is waiting for you').waitFor();
  await other.context.close();
});

journey('a second phone neither cancels what the first one pays for nor sells it again', {}, async (phone) => {
  await openSignedIn(phone);
  // A doctor who never answers keeps the paid booking at pending, which the states compared at the
  // end rely on.
  await phone.sandbox.change({ booking: { doctorsAnswer: 'never' } });
  await chooseTime(phone);
  await describe(phone);
  await openWallet(phone);

  const other = await secondPhone(phone);
  await openSignedIn(other);
  // The same time still counts as one's own.
  await chooseTime(other);
  await describe(other);
  await chooseMethod(other, /^GCash/);
  await answer(phone, 'Pay');
  // One payment moves both phones on, the second one from a checkout where it had already chosen
  // its own method.
  await heading(phone, 'Booking in Progress');
  await heading(other, 'Booking in Progress');

  await chooseTime(other);
  await describe(other);
  const [first, second] = await consultations(phone);
  // After the payment the second phone books again: that makes a new reservation next to the
  // pending booking, still with one charge.
  assert.deepEqual([first.status, second.status, (await charges(phone)).length], ['pending', 'reserved', 1]);
  await other.context.close();
});

journey('a booking for later that was paid after the app had ended: its doctor leads to it until it was read, and Home opens it', {}, async (phone) => {
  const { page } = phone;
  await openSignedIn(phone);
  await phone.sandbox.change({ booking: { doctorsAnswer: 'never' } });
  await chooseTime(phone);
  await describe(phone);
  const wallet = await openWallet(phone);
  await openSignedIn(phone);
  // The doctor's page is open before the money comes, so the app has to learn of the payment after
  // it has started.
  await openDoctor(phone);
  await payOutside(phone, wallet);
  await chooseTime(phone);
  await describe(phone, 'You have paid for another time already');
  await pressUnseen(phone, 'Go on to it');
  await heading(phone, 'Booking in Progress');

  // The booking was seen but not yet marked as read, so Home opens it by itself after this
  // restart.
  await openSignedIn(phone);
  await heading(phone, 'Booking in Progress');
  assert.deepEqual([(await charges(phone)).length, (await consultations(phone)).length], [1, 1]);
  await read(phone);

  await openWithSession(phone);
  await openToldHome(phone);
  // Counting doesn't wait, so Home must have finished loading first; otherwise a zero would prove
  // nothing.
  assert.equal(await page.getByText('Booking in Progress').count(), 0);
  await chooseTime(phone);
  // With the paid booking read, the form goes on as usual: no other heading is expected here,
  // unlike the first time.
  await describe(phone);
});

journey('the first of two payments goes through after the app had ended: it is told, and nothing is cancelled or sold again', {}, async (phone) => {
  const { page } = phone;
  await openSignedIn(phone);
  await phone.sandbox.change({ booking: { doctorsAnswer: 'never' } });
  await chooseTime(phone);
  await describe(phone);
  const wallet = await openWallet(phone);
  await phone.phone('back');
  await chooseMethod(phone, /^Maya/);
  await press(phone, 'Pay & Confirm');
  // Choosing Maya doesn't close the first wallet's payment, whose address still works further
  // down. Two payments are now open for one booking.
  await press(phone, 'Pay by Maya instead');
  await answer(phone, 'Fail');
  await heading(phone, 'Payment failed');

  await openSignedIn(phone);
  await chooseTime(phone);
  await page.getByLabel('Reason for consultation').fill('A rash');
  await press(phone, 'Continue');
  await page.getByText('You have begun to pay for this consultation').waitFor();
  // Leaving for an empty page ends the app, so it can't notice the payment while it happens and
  // has to find it at the next start.
  await page.goto('about:blank');
  await payOutside(phone, wallet);
  await openSignedIn(phone);
  await heading(phone, 'Booking in Progress');
  assert.deepEqual([(await charges(phone)).length, (await consultations(phone)).length], [1, 1]);
});

journey('whoever comes back from the wallet’s page to correct the request can send it anew', {}, async (phone) => {
  const { page } = phone;
  await openSignedIn(phone);
  await consultNow(phone);
  await press(phone, 'Got it');
  await openWallet(phone);
  // Two steps back lead from the wallet to the checkout and from there to the form.
  await phone.phone('back');
  await heading(phone, 'Checkout');
  await phone.phone('back');
  await page.getByRole('switch', { name: 'With Medical certificate' }).click();
  await press(phone, 'Continue');
  await page.getByText('You have begun to pay for this consultation').waitFor();
  await press(phone, 'Send a new request');
  await press(phone, 'Got it');
  await payBy(phone, /^GCash/);
  await heading(phone, 'Transaction Success');
  // The first request stays unpaid and the second is paid at 890 with its certificate. A request
  // without a certificate may lack the field altogether, hence the false in its place.
  assert.deepEqual((await consultations(phone)).map(({ data, paid }) => [data.medCert ?? false, paid?.amount]), [[false, undefined], [true, 890]]);
});

journey('a card that is still on its way is neither cancelled nor paid beside: whoever corrects the request can go on to it', {}, async (phone) => {
  const { page } = phone;
  // Card payments stay undecided from here until the returned function is called, which keeps this
  // one on its way while the request is corrected.
  const letCardPay = await holdCards(phone);
  await openSignedIn(phone);
  await consultNow(phone);
  await press(phone, 'Got it');
  await payBy(phone, /^VISA/);
  await press(phone, 'Back to the checkout');
  await phone.phone('back');
  await page.getByLabel('Reason for consultation').fill('A rash');
  await press(phone, 'Continue');
  const question = page.getByRole('alertdialog', { name: 'Your earlier payment is being confirmed' });
  await question.waitFor();
  // The two names are the whole list: no button offers a new request, which would cancel a
  // consultation that the card may yet pay. Sorting makes the order on the screen irrelevant.
  assert.deepEqual((await question.getByRole('button').allTextContents()).sort(), ['Go on to it', 'Not now']);
  await press(phone, 'Go on to it');
  await letCardPay();
  await heading(phone, 'Transaction Success');
  assert.deepEqual([await charges(phone), (await consultations(phone)).length], [[720], 1]);
});

journey('whoever has paid for a video call with the doctor on duty is asked before a chat is sold as well', {}, async (phone) => {
  const { page, sandbox } = phone;
  // No plan pays.
  await sandbox.change({ subscriptions: { [MARIA]: [] } });
  await openSignedIn(phone);
  await askOnDuty(phone, /^Video call a doctor/);
  await describe(phone);
  await openWallet(phone);
  // The first payment is left open in the wallet while the form for the chat is opened.
  await askOnDuty(phone, /^Chat with a doctor/);
  // The money for the video call comes while the chat's form is open, so the question must rest on
  // the state at Continue and not on that at opening.
  await payInWallet(phone);
  await page.getByLabel('Reason for consultation').fill('A rash');
  await press(phone, 'Continue');
  await heading(phone, 'Your consultation is still open');
  await press(phone, 'Go back to it');
  await heading(phone, 'Transaction Success');
  assert.deepEqual([await charges(phone), (await consultations(phone)).length], [[350], 1]);
});

journey('whoever pays for a child while their own payment is on its way reads of that first, and pays for both or not', {}, async (phone) => {
  const { page, sandbox } = phone;
  const letCardPay = await holdCards(phone);
  await sandbox.change({ subscriptions: { [MARIA]: [] } });
  // While cards are held, an answered payment doesn't finish, so the way back to the checkout is
  // free for the next one.
  async function pay() {
    await answer(phone, 'Pay');
    await press(phone, 'Back to the checkout');
  }
  await openSignedIn(phone);
  await askOnDuty(phone, /^Video call a doctor/);
  await describe(phone);
  await chooseMethod(phone, /^VISA/);
  await press(phone, 'Confirm');
  await pay();

  await askOnDuty(phone, /^Video call a doctor/);
  await choose(phone, /Change$/);
  await choose(phone, /Lucas Santos/);
  await describe(phone);
  await chooseMethod(phone, /^VISA/);
  // Inside the loop answer is the name of a button and hides the helper of the same name; pay
  // stands outside and still calls the helper. Not now keeps the checkout open, so the second
  // round can confirm again and take both.
  for (const answer of ['Not now', 'Pay for both']) {
    await press(phone, 'Confirm');
    await page.getByText('You have begun to pay ₱350.00 for a consultation. If you pay now, you pay for both.').waitFor();
    await press(phone, answer);
  }
  await pay();
  await letCardPay();
  await heading(phone, 'Transaction Success');
  // Two charges of 350 belong to two paid consultations; unpaid ones are left out of the count.
  assert.deepEqual([await charges(phone), (await consultations(phone)).filter(({ paid }) => paid).length], [[350, 350], 2]);
});

journey('of two consultations that were paid by card one is bought and the other declined: Home says so, and leads back to it', {}, async (phone) => {
  const { page, sandbox } = phone;
  const letCardsPay = await holdCards(phone);
  await sandbox.change({ subscriptions: { [MARIA]: [] } });
  await openSignedIn(phone);
  await askOnDuty(phone, /^Video call a doctor/);
  await describe(phone);
  await choose(phone, /Select payment option|Change payment/);
  // The first consultation gets the card that will be declined, but that comes out only when the
  // cards are let go, after the second one has been paid for.
  await enterDeclinedCard(phone);
  await press(phone, 'Confirm');
  await answer(phone, 'Pay');
  await press(phone, 'Back to the checkout');

  await askOnDuty(phone, /^Video call a doctor/);
  await choose(phone, /Change$/);
  await choose(phone, /Lucas Santos/);
  await describe(phone);
  await chooseMethod(phone, /^VISA/);
  await press(phone, 'Confirm');
  await press(phone, 'Pay for both');
  await answer(phone, 'Pay');
  // Both cards are decided here: the child's goes through, which the open page shows, and the
  // other is declined, which Home has to tell.
  await letCardsPay();
  await heading(phone, 'Transaction Success');
  await read(phone);
  await phone.phone('goTo', 'Dashboard');
  const told = page.getByText('It was ₱350.00 by card for a consultation');
  await told.waitFor();

  // Nobody gets past the MPIN by it, and it isn't read yet.
  await page.clock.install();
  // Setting the time moves the clock 20 minutes on without firing any timers, so the app finds out
  // how long it was away when it becomes active again.
  await page.clock.setSystemTime(Date.now() + 20 * 60_000);
  await phone.phone('appState', 'background');
  await phone.phone('appState', 'active');
  await page.getByText('User Timed out').waitFor();
  // The message names a payment, so it has to vanish behind the lock and come back once the MPIN
  // is entered.
  await told.waitFor({ state: 'detached' });
  await read(phone);
  await press(phone, 'Login');
  await pressPad(phone, '1234');
  await told.waitFor();
  await read(phone);
  await press(phone, 'Go back to it');
  await heading(phone, 'Checkout');
  // The declined card has charged nothing; the one amount is the child's.
  assert.deepEqual(await charges(phone), [350]);
});

journey('a booked time whose wallet’s page was left can still be for a child, or for another reason, until it is paid', {}, async (phone) => {
  const { page } = phone;
  const begun = 'You have begun to pay for this consultation';
  await openSignedIn(phone);
  await phone.sandbox.change({ booking: { doctorsAnswer: 'never' } });
  await chooseTime(phone);
  await describe(phone);
  await openWallet(phone);
  // Three steps back lead from the wallet to the times. The names become patterns because the last
  // one is just the beginning of its heading.
  for (const page of ['Checkout', 'Consultation Details', 'When do you want']) {
    await phone.phone('back');
    await heading(phone, new RegExp(page));
  }
  await press(phone, 'Continue');
  await choose(phone, /Change$/);
  await choose(phone, /Lucas Santos/);
  await describe(phone, begun);
  await page.getByText('It is for Maria Santos.').waitFor();
  // The new request for the child replaces the one for Maria, which ends as patient_cancelled.
  await press(phone, 'Send a new request');

  await openWallet(phone);
  await phone.phone('back');
  await heading(phone, 'Checkout');
  await phone.phone('back');
  await page.getByLabel('Reason for consultation').fill('A rash');
  await press(phone, 'Continue');
  await heading(phone, begun);
  // Nothing that is paid is cancelled.
  await payInWallet(phone);
  // The question was asked while nothing was paid, and the money came while it stood open. The
  // answer therefore has to be checked against the payment again, or a paid booking would be
  // cancelled.
  await press(phone, 'Send a new request');
  await heading(phone, 'You have paid for this consultation already');
  await press(phone, 'Go on to it');
  await heading(phone, 'Booking in Progress');
  // Maria's request is cancelled and the child's is pending; no third one exists, as the last
  // attempt to send anew was refused.
  assert.deepEqual((await consultations(phone)).map(({ status, patientId }) => [status, patientId === 'dependent-lucas']), [['patient_cancelled', false], ['pending', true]]);
  assert.equal((await charges(phone)).length, 1);
});

journey('who has paid after the app had ended reads also that the doctor has declined, and of the refund', {}, async (phone) => {
  await openSignedIn(phone);
  await phone.sandbox.change({ booking: { doctorsAnswer: 'decline', answerAfter: 0 } });
  await consultNow(phone);
  await press(phone, 'Got it');
  const wallet = await openWallet(phone);
  await phone.page.goto('about:blank');
  await payOutside(phone, wallet);
  // The doctor's refusal needs a moment after the payment. No app is open that could show it, so
  // there is nothing on the page to wait for.
  await phone.page.waitForTimeout(1500);
  await openSignedIn(phone);
  await heading(phone, 'Your request has been declined');
  await phone.page.getByText('Your payment will automatically be refunded.').waitFor();
});
