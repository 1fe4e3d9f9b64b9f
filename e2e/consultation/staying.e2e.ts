/*
 * Checks that a call or chat with a doctor outlasts what happens around it: tapped notifications,
 * other bookings, pages laid above it and a backend that reports the patient as missing. The
 * journeys sign in, put a paid consultation into the sandbox with `openPaid`, and let a doctor
 * accept by changing `doctorsAnswer`. That change has to come after `openPaid`, which sets the
 * answer back to 'never' through `addPaid`. Whether the room is still the same one is read from a
 * mark on its window or from the address of its frame.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { chooseMethod } from '../booking/steps';
import { secondPhone } from '../phone';
import { drawn, heading, loseAnswers, openSignedIn, press, push } from '../steps';
import { addPaid, inCall, ON_DUTY, openPaid, SPECIALIST } from './steps';

/** A push arrives and is tapped. */
async function tap(steps: Journey, link: string) {
  await push(steps, { data: { title: 'News', link: `vlrplus://${link}` } });
  await steps.phone('tap');
}

/**
 * Looks at the frames of this moment without waiting, so it gives undefined while no room is
 * embedded. Callers wait for the call first.
 */
const room = ({ page }: Journey) => page.frames().find((frame) => frame.url().includes('/rooms/'));

journey('whatever notification is tapped in a call, the call goes on', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { sandbox } = steps;
  await openSignedIn(steps);
  await openPaid(steps, 'call', ON_DUTY);
  await heading(steps, /^Please wait while we assign a doctor/);
  await sandbox.change({ booking: { doctorsAnswer: 'accept', answerAfter: 0 } });
  await inCall(steps);
  // The mark lives on the window of the room. Loading the frame again, or building a new one,
  // gives a fresh window without it.
  await room(steps)!.evaluate(() => Object.assign(window, { isSame: true }));
  // The heading alone would also pass with a reloaded room, so the mark is checked as well. With
  // no room frame at all the value is undefined, which fails the comparison too.
  const isBack = async () => {
    await heading(steps, 'Video call');
    assert.equal(await room(steps)?.evaluate(() => 'isSame' in window), true, 'the room was loaded anew');
  };

  // These links lead to the running call under two kinds of address, to an id that was not added
  // here, and to the start of the app. Nothing is pressed between the tap and the check: the call
  // has to be on top by itself.
  for (const link of ['consult-ondemand/call', 'consult-scheduled-video/call', 'consult-ondemand/another', 'splash']) {
    await tap(steps, link);
    await isBack();
  }
  // Each row holds a link, the heading its page must show and the button that leaves it. These
  // pages do lie above the call, so each is closed before the call is checked.
  const pages: [link: string, title: string, wayOut: string][] = [
    ['order/1', 'Track order', 'Close'],
    ['notifauto-renewal/5001', 'Inclusions have been replenished!', 'Go back'],
    // The plan is paid again: its own page takes the notice's place.
    ['notif-unsuccessful-subscription-payment/5001/tok', 'My Subscription', 'Go back'],
    ['notif-continue-enterprise-perks/5001', 'Continue your Enterprise perks!', 'Close'],
    ['health-record/1/user-maria', 'Health record', 'Go back'],
    ['sendbird-desk/chat_902/user-maria/bea', 'Customer Support', 'Go back'],
    ['sendbird-desk/chat_904/user-maria/nina', 'Lab Coordinator #904', 'Go back'],
    // The chat beside the call is named after the doctor, whatever the service calls it.
    ['sendbird-desk/consultation_call/user-maria/VLR', 'VeloraMD', 'Go back'],
  ];
  for (const [link, title, wayOut] of pages) {
    await tap(steps, link);
    await heading(steps, title);
    await press(steps, wayOut);
    await isBack();
  }
  // Another consultation, which ends above this one.
  await addPaid(steps, 'other', ON_DUTY, { status: 'started' });
  await tap(steps, 'consult-ondemand/other');
  await heading(steps, 'Transaction Success');
  // The status changes while the receipt of the other consultation is open, so its end has to show
  // up there without a new tap, and the call below must stay untouched.
  await sandbox.change({ consultations: { other: { status: 'doctor_no_show' } } });
  await heading(steps, 'Doctor no show');
  await press(steps, 'Back to home page');
  await isBack();
});

journey('whoever is in a call comes into the room of a booking only by leaving the first', {}, async (steps) => {
  const { sandbox, page } = steps;
  await openSignedIn(steps);
  await openPaid(steps, 'call', ON_DUTY);
  await sandbox.change({ booking: { doctorsAnswer: 'accept', answerAfter: 0 } });
  await inCall(steps);
  // `addPaid` spreads these fields over its defaults one level deep, so `conferenceData` is
  // replaced as a whole and has to name its three keys.
  await addPaid(steps, 'booked', 'scheduled_video', { status: 'doctor_accepted', conferenceData: { meetingId: null, roomUrl: '/rooms/booked', chatUrl: null } });
  // Goes from the notification to the question about the other consultation and gives the answer
  // passed in. The payment's dialog lies over the receipt and must be closed before the button
  // below can be pressed.
  const enter = async (answer: string) => {
    await tap(steps, 'consult-scheduled-video/booked');
    await page.getByRole('dialog', { name: 'Payment Details' }).getByRole('button', { name: 'Close' }).click();
    await press(steps, 'Enter waiting room');
    await page.getByText('You are still in another consultation').waitFor();
    await press(steps, answer);
  };
  const entered = async () => (await sandbox.requestsOf('patientEnteredWaitingRoomEmailNotification')).length;
  await enter('Stay');
  await press(steps, 'Back to home page');
  await heading(steps, 'Video call');
  // After "Stay" the frame still belongs to the first call, and the total of entry notices stands
  // at 1 after one entered call and one declined entry. A second notice would tell the doctor of
  // the booking about a patient who isn't coming.
  assert.deepEqual([room(steps)?.url().includes('/rooms/call'), await entered()], [true, 1]);

  await enter('Leave it');
  await page.frameLocator('iframe[src*="/rooms/booked"]').getByText('Consultation room').waitFor();
  // `count` doesn't wait, so the text inside the new room is awaited first. One frame means that
  // the room left behind is gone and not merely covered.
  assert.equal(await page.locator('iframe[src*="/rooms/"]').count(), 1);
  await sandbox.change({ consultations: { call: { status: 'started' } } });
  // The first consultation is still going on by its status, yet its link must not lead straight
  // back into the room: the person chose to leave it.
  await tap(steps, 'consult-ondemand/call');
  await heading(steps, 'You have left the room');

  // Once the other one is over there is nothing left to ask.
  await page.keyboard.press('Escape');
  await press(steps, 'Go back to consultation rooms');
  await page.getByText('You are still in another consultation').waitFor();
  // The question is left unanswered on purpose. It concerns the booked consultation, so when that
  // one is cancelled the question has to disappear by itself.
  await sandbox.change({ consultations: { booked: { status: 'doctor_cancelled' } } });
  await page.getByText('cancelled by your doctor').waitFor();
  await page.getByText('You are still in another consultation').waitFor({ state: 'hidden' });
});

journey('a call that ends below a wallet’s page leaves the payment alone', {}, async (steps) => {
  const { sandbox, page } = steps;
  await openSignedIn(steps);
  await openPaid(steps, 'call', ON_DUTY);
  await sandbox.change({ booking: { doctorsAnswer: 'accept', answerAfter: 0 } });
  await inCall(steps);
  // Overrides the default payment with undefined, so this consultation still has to be paid and
  // leads to a checkout.
  await addPaid(steps, 'other', SPECIALIST, { status: 'doctor_accepted_ondemand', paid: undefined });
  await tap(steps, 'consult-ondemand/other');
  await press(steps, 'Got it');
  await chooseMethod(steps, /^GCash/);
  await press(steps, 'Pay & Confirm');
  await page.frameLocator('iframe[src*="/checkout/"]').getByRole('button', { name: 'Pay' }).waitFor();
  await sandbox.change({ consultations: { call: { status: 'completed' } } });
  // The vanished room frame is the sign that the app has taken in the end of the call. Paying
  // earlier could pass before that end had any chance to disturb the checkout.
  await page.locator('iframe[src*="/rooms/call"]').waitFor({ state: 'detached' });
  await page.frameLocator('iframe[src*="/checkout/"]').getByRole('button', { name: 'Pay' }).click();
  await heading(steps, 'Transaction Success');
});

journey('whoever reads something else while a doctor is awaited comes into the room', {}, async (steps) => {
  const { page, sandbox } = steps;
  const doctors = (doctorsAnswer: string) => sandbox.change({ booking: { doctorsAnswer, answerAfter: 0 } });
  await openSignedIn(steps);

  await openPaid(steps, 'onDuty', ON_DUTY);
  await heading(steps, /^Please wait while we assign a doctor/);
  await tap(steps, 'sendbird-desk/chat_902/user-maria/bea');
  await heading(steps, 'Customer Support');
  // The support chat is still open when the doctor accepts. It isn't closed here, so the room has
  // to come up in spite of it.
  await doctors('accept');
  await inCall(steps);

  // Each round calls `openPaid`, which sets the doctors back to 'never'. The waiting page
  // therefore holds until `doctors('accept')`, and the notice can be opened in between.
  for (const [id, service, arrives] of [['video', SPECIALIST, 'Video call'], ['chat', 'on_demand_chat', 'Hello, I have read']]) {
    await openPaid(steps, id, service);
    await heading(steps, /^Waiting for/);
    await tap(steps, 'notifauto-renewal/5001');
    // Nothing lies above it.
    await page.getByRole('heading', { name: 'Inclusions have been replenished!' }).click({ trial: true });
    await doctors('accept');
    await page.getByText(arrives).waitFor();
  }
  // Beside the doctor's chat, too.
  await tap(steps, 'notifauto-renewal/5001');
  await press(steps, 'Go back');
  await page.getByText('Hello, I have read').waitFor();

  await openPaid(steps, 'talk', 'on_demand_chat_gp', { status: 'patient_paid_ondemand', conferenceData: { meetingId: null, roomUrl: 'talk-1', chatUrl: null } });
  const talk = page.getByText(/conversation talk-1$/);
  await talk.waitFor();
  await tap(steps, 'sendbird-desk/chat_902/user-maria/bea');
  await heading(steps, 'Customer Support');
  // The doctor's conversation must not stay in the page while support is open; it has to be built
  // again after "Go back".
  assert.equal(await talk.count(), 0);
  await press(steps, 'Go back');
  await talk.waitFor();
});

journey('whoever has been in the room hasn’t missed it, whatever the backend says', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  // Starts listening before the status changes, since the answer could otherwise slip by.
  // Afterwards it waits for the app to draw: several checks that follow expect that nothing has
  // changed, and would pass too early if they ran before the new status had arrived.
  async function miss(id: string, more: object = {}) {
    const told = page.waitForResponse(async (answer) => answer.url().endsWith('/graphql') && (await answer.text()).includes('patient_no_show'));
    await sandbox.change({ consultations: { [id]: { status: 'patient_no_show', ...more } } });
    await told;
    await drawn(steps);
  }
  const accept = () => sandbox.change({ booking: { doctorsAnswer: 'accept', answerAfter: 0 } });
  // A locator is looked up at each use, so this can be defined before any text box exists and
  // later means the one in the open chat.
  const draft = page.getByRole('textbox').last();
  await openSignedIn(steps);

  await openPaid(steps, 'video', SPECIALIST);
  await accept();
  await inCall(steps);
  await press(steps, 'Chat');
  await draft.fill('Since last night I have');
  await miss('video');
  // The unsent text is kept in the box alone, so finding it again shows that the chat was not
  // rebuilt when the status changed.
  assert.equal(await draft.inputValue(), 'Since last night I have');
  await press(steps, 'Go back');
  await press(steps, 'End call');
  await heading(steps, 'You have left the room');
  await press(steps, 'Go back to consultation rooms');
  await inCall(steps);

  await openPaid(steps, 'chat', 'on_demand_chat');
  await accept();
  await page.getByText('Hello, I have read').waitFor();
  await miss('chat');
  await press(steps, 'Go back');
  await heading(steps, 'You have left the room');
  // The phone may end the app meanwhile, and the backend lists neither any more.
  await openSignedIn(steps);
  await page.getByText('Your consultation is still open').waitFor();
  await press(steps, 'Later');
  // A list that couldn’t be read is asked for again.
  await loseAnswers(steps, 'getConsultationEventById', 2);
  await page.getByRole('navigation').getByText('Activities').click();
  // Counting starts at 0, so this is the second of the two open consultations. It is the chat, as
  // the doctor's greeting below confirms.
  await page.getByRole('button', { name: 'Enter waiting room' }).nth(1).click();
  await heading(steps, 'You have left the room');
  await page.keyboard.press('Escape');
  await press(steps, 'Go back to consultation rooms');
  await page.getByText('Hello, I have read').waitFor();
  await sandbox.change({ consultations: { chat: { status: 'completed' } } });
  await heading(steps, 'Consultation Success');

  // Some backends close the room as well: nobody is sent to wait for another doctor.
  await openPaid(steps, 'closed', ON_DUTY);
  await accept();
  await inCall(steps);
  await miss('closed', { conferenceData: { roomUrl: null } });
  await press(steps, 'End call');
  await press(steps, 'Go back to consultation rooms');
  await page.getByText('This consultation room is closed').waitFor();
  await press(steps, 'OK');

  // Whoever still waits has.
  await openPaid(steps, 'late', SPECIALIST);
  // Nobody accepts here, because `openPaid` left the doctors at 'never'. The person has not been
  // in the room, and the same status now does count.
  await heading(steps, /^Waiting for/);
  await miss('late');
  await heading(steps, 'You missed your consultation');

  // And so has whom the room has never opened for.
  await page.route('**/rooms/**', () => undefined);
  await openPaid(steps, 'shut', SPECIALIST);
  await accept();
  await heading(steps, 'Video call');
  await miss('shut');
  await heading(steps, 'Your consultation counts as missed');
});

journey('a call that goes on elsewhere is found again on a phone that was never in it, though it counts as missed', {}, async (phone) => {
  const { sandbox } = phone;
  await openSignedIn(phone);
  await openPaid(phone, 'video', SPECIALIST);
  await sandbox.change({ booking: { doctorsAnswer: 'accept', answerAfter: 0 } });
  await inCall(phone);
  const other = await secondPhone(phone);
  await openSignedIn(other);
  await other.phone('goTo', 'TransactionSuccess', { eventId: 'video' });
  // The receipt must be open on the second phone before the status changes, so that the change
  // reaches a page already shown. The first phone remains in the call meanwhile.
  await heading(other, 'Transaction Success');
  await sandbox.change({ consultations: { video: { status: 'patient_no_show' } } });
  await heading(other, 'Your consultation counts as missed');
  await press(other, 'Go back to consultation rooms');
  await heading(other, 'You have left the room');
  await other.page.keyboard.press('Escape');
  await press(other, 'Go back to consultation rooms');
  await inCall(other);
  // The second phone has a browser context of its own, which is closed here by hand.
  await other.context.close();
});
