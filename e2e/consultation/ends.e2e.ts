/*
 * Checks how waiting rooms, calls and chats end or recover. openPaid puts a paid consultation with
 * a chosen id into the sandbox and opens it; the journey then changes its status there, as a
 * doctor or the system would, and waits for the screen to follow. The later journeys cut the
 * connection or break the chat's credentials, and expect the app to catch up.
 */
import assert from 'node:assert/strict';
import { join } from 'node:path';

import { journey } from '../journey';
import { heading, openSignedIn, press, tapAgain } from '../steps';
import { attach } from '../support/desk';
import { inCall, ON_DUTY, openPaid, SPECIALIST } from './steps';

/**
 * Resolved from this folder, so the directory the tests are started from doesn't matter. The
 * attachment is later found by its file name, so a renamed picture needs a change there too.
 */
const PHOTO = join(__dirname, '../../docs/screens.png');

journey('whoever waits for a doctor who won’t come learns it at once', {}, async (steps) => {
  const { sandbox, page } = steps;
  // The id is the one given to openPaid, so a status reaches just the consultation that the
  // journey has on the screen.
  const end = (id: string, status: string) => sandbox.change({ consultations: { [id]: { status } } });
  await openSignedIn(steps);

  await openPaid(steps, 'declined', SPECIALIST);
  await heading(steps, /^Waiting for/);
  await end('declined', 'doctor_declined_ondemand');
  await heading(steps, /declined your request$/);
  // Looked up anew at each use, so the same locator serves for the consultations that follow.
  const refund = page.getByText('Your payment will automatically be refunded.', { exact: true });
  await refund.waitFor();
  await press(steps, 'Find another Doctor');
  await page.getByText('Schedule a specialist').waitFor();

  await openPaid(steps, 'unanswered', SPECIALIST);
  await heading(steps, /^Waiting for/);
  await end('unanswered', 'system_cancelled');
  await heading(steps, /^No response from/);
  await refund.waitFor();

  // Where the plan has paid, there is nothing to give back.
  await openPaid(steps, 'covered', SPECIALIST, { paid: { paymentId: null, method: 'GRATIS', amount: 0, at: new Date().toISOString(), lines: [] } });
  await heading(steps, /^Waiting for/);
  await end('covered', 'system_cancelled');
  await heading(steps, /^No response from/);
  // count looks once and doesn't wait, so it has to come after the heading that tells how the
  // request ended.
  assert.equal(await refund.count(), 0);

  await openPaid(steps, 'cancelled', ON_DUTY);
  await heading(steps, /^Please wait while we assign a doctor/);
  await end('cancelled', 'system_cancelled');
  await heading(steps, 'Consultation Cancelled');

  // This one is ended from inside the call, so the news has to reach whoever is already talking,
  // not only a waiting room.
  await openPaid(steps, 'booked', 'scheduled_video', { status: 'doctor_accepted', conferenceData: { meetingId: null, roomUrl: '/rooms/booked', chatUrl: null } });
  await inCall(steps);
  await end('booked', 'doctor_cancelled');
  await page.getByText('cancelled by your doctor').waitFor();
});

journey('a restart leads back into the call; what happened without a connection is caught up with', {}, async (steps) => {
  const { sandbox, phone } = steps;
  await openSignedIn(steps);
  await openPaid(steps, 'call', ON_DUTY, { status: 'started', conferenceData: { meetingId: 'REGULAR_VROOM', roomUrl: '/rooms/call#https://', chatUrl: null } });
  await inCall(steps);
  await phone('online', false);
  // The status changes while the phone is offline and can't hear of it. Once it is online again,
  // the app has to ask for what it missed.
  await sandbox.change({ consultations: { call: { status: 'doctor_no_show' } } });
  await phone('online', true);
  await heading(steps, 'Doctor no show');
});

journey('a specialist’s call opens without its chat, and has it after the way back', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { sandbox, page, phone } = steps;

  await openSignedIn(steps);
  await openPaid(steps, 'video', SPECIALIST);
  await heading(steps, /^Waiting for/);
  // The rule must stand before the doctor accepts, because with answerAfter at 0 the call can open
  // right away. Only the chat's credentials fail, so the call opens without the Chat button.
  await sandbox.rule({ name: 'sendBirdCredentials', status: 503 });
  await sandbox.change({ booking: { doctorsAnswer: 'accept', answerAfter: 0 } });
  await inCall(steps);
  assert.equal(await page.getByRole('button', { name: 'Chat' }).count(), 0);

  // Impatient taps hit where the next page has its cross.
  await tapAgain(page.getByRole('button', { name: 'End call' }), 60, 400, 400);
  // Cleared before the way back, so that the credentials can be read this time and Chat appears.
  await sandbox.clearRules();
  await press(steps, 'Go back to consultation rooms');
  await inCall(steps);
  await press(steps, 'Chat');
  await page.getByText(/^Hello, I have read/).waitFor();

  await attach(steps, 'Take a video', { name: 'cough.mp4', mimeType: 'video/mp4', buffer: Buffer.from('A video') });
  await attach(steps, 'Upload from Photos', PHOTO);
  await page.getByRole('button', { name: 'screens.png' }).click();
  await press(steps, 'Save to photos');
  await page.getByText('Saved to your photos').waitFor();
  // Two files were attached and one was saved: attaching alone must not put anything among the
  // phone's photos.
  assert.equal(((await phone('photos')) as string[]).length, 1);
});

journey('a chat with whoever is on duty ends with the thanks, and can still be read', {}, async (steps) => {
  const { sandbox, page } = steps;
  await openSignedIn(steps);
  // For a chat, roomUrl holds the name of the conversation, and the page is expected to end with
  // that same name.
  await openPaid(steps, 'chat', 'on_demand_chat_gp', { status: 'patient_paid_ondemand', conferenceData: { meetingId: null, roomUrl: 'talk-1', chatUrl: null } });
  await page.getByText(/conversation talk-1$/).waitFor();
  await sandbox.change({ consultations: { chat: { status: 'completed' } } });
  await page.getByText('Consultation Success').waitFor();
  // Closing the success dialog uncovers the conversation, which stays open and still offers Write
  // Feedback.
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await press(steps, 'Write Feedback');
});
