import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { heading, openSignedIn, press } from '../steps';

const [SPECIALIST, ON_DUTY] = ['on_demand_video_specialist', 'on_demand_video_gp'];

/** A consultation that is paid, opened as after a restart of the app. */
async function openPaid({ sandbox, phone, page }: Journey, id: string, service: string, more: object = {}) {
  const at = new Date().toISOString();
  const event = {
    _id: id,
    owner: '9175550101',
    service,
    start: at, end: at, createdAt: at, updatedAt: at,
    transactionId: `VC-${id}`,
    status: service === ON_DUTY ? 'patient_paid_ondemand' : 'pending',
    patientId: 'user-maria',
    doctorId: service === ON_DUTY ? 'VLR' : 'dermatology-1',
    specializationId: null, institutionId: null,
    data: { reason: 'Fever', attachments: [], discount: null, medCert: false },
    conferenceData: { meetingId: 'REGULAR_VROOM', roomUrl: null, chatUrl: null },
    history: [],
    paid: { paymentId: 'p', method: 'PH_GCASH', amount: 500, at, lines: [] },
    ...more,
  };
  await sandbox.change({ booking: { doctorsAnswer: 'never' }, consultations: { [id]: event } });
  await phone('goTo', 'TransactionSuccess', { eventId: id });
  await heading({ page }, 'Transaction Success');
  await page.keyboard.press('Escape');
  await press({ page }, 'Proceed to waiting room');
}

journey('whoever waits for a doctor who won’t come learns it at once', {}, async (steps) => {
  const { sandbox, page } = steps;
  const end = (id: string, status: string) => sandbox.change({ consultations: { [id]: { status } } });
  await openSignedIn(steps);

  await openPaid(steps, 'declined', SPECIALIST);
  await heading(steps, /^Waiting for/);
  await end('declined', 'doctor_declined_ondemand');
  await heading(steps, /declined your request$/);
  await press(steps, 'Find another Doctor');
  await page.getByText('Schedule a specialist').waitFor();

  await openPaid(steps, 'unanswered', SPECIALIST);
  await heading(steps, /^Waiting for/);
  await end('unanswered', 'system_cancelled');
  await heading(steps, /^No response from/);

  await openPaid(steps, 'cancelled', ON_DUTY);
  await heading(steps, /^Please wait while we assign a doctor/);
  await end('cancelled', 'system_cancelled');
  await heading(steps, 'Consultation Cancelled');

  await openPaid(steps, 'booked', 'scheduled_video', { status: 'doctor_accepted', conferenceData: { meetingId: null, roomUrl: '/rooms/booked', chatUrl: null } });
  await page.frameLocator('iframe').getByText('Consultation room').waitFor();
  await end('booked', 'doctor_cancelled');
  await page.getByText('cancelled by your doctor').waitFor();
});

journey('a restart leads back into the call; what happened without a connection is caught up with', {}, async (steps) => {
  const { sandbox, page, phone } = steps;
  await openSignedIn(steps);
  await openPaid(steps, 'call', ON_DUTY, { status: 'started', conferenceData: { meetingId: 'REGULAR_VROOM', roomUrl: '/rooms/call#https://', chatUrl: null } });
  await page.frameLocator('iframe').getByText('Consultation room').waitFor();
  await phone('online', false);
  await sandbox.change({ consultations: { call: { status: 'doctor_no_show' } } });
  await phone('online', true);
  await heading(steps, 'Doctor no show');
});

journey('a specialist’s call opens without its chat, and has it after the way back', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { sandbox, page } = steps;
  const inCall = () => page.frameLocator('iframe').getByText('Consultation room').waitFor();
  await openSignedIn(steps);
  await openPaid(steps, 'video', SPECIALIST);
  await heading(steps, /^Waiting for/);
  await sandbox.rule({ name: 'sendBirdCredentials', status: 503 });
  await sandbox.change({ booking: { doctorsAnswer: 'accept', answerAfter: 0 } });
  await inCall();
  assert.equal(await page.getByRole('button', { name: 'Chat' }).count(), 0);

  await press(steps, 'End call');
  await sandbox.clearRules();
  await page.getByRole('link', { name: 'Go back to consultation rooms' }).click();
  await inCall();
  await press(steps, 'Chat');
  await page.getByText(/^Hello, I have read/).waitFor();
});

journey('a chat with whoever is on duty ends with the thanks, and can still be read', {}, async (steps) => {
  const { sandbox, page } = steps;
  await openSignedIn(steps);
  await openPaid(steps, 'chat', 'on_demand_chat_gp', { status: 'patient_paid_ondemand', conferenceData: { meetingId: null, roomUrl: 'talk-1', chatUrl: null } });
  await page.getByText(/conversation talk-1$/).waitFor();
  await sandbox.change({ consultations: { chat: { status: 'completed' } } });
  await page.getByText('Consultation Success').waitFor();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await press(steps, 'Write Feedback');
});
