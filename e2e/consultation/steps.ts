/*
 * Brings a phone into a consultation, either through the pages as a person would or by putting a
 * paid one straight into the sandbox. The first way runs from `askForDoctor`, which stops at the
 * checkout, to `consult`, which needs a checkout with nothing due. The second is `openPaid`, which
 * builds on `addPaid` and leaves the doctors' answer at 'never', so a caller who wants a doctor
 * has to change it afterwards.
 */
import type { Phone } from '../phone';
import { heading, press } from '../steps';

export const [SPECIALIST, ON_DUTY] = ['on_demand_video_specialist', 'on_demand_video_gp'];

/** From the hub to the checkout of whoever is on duty. */
export async function askForDoctor({ page, phone, sandbox }: Phone, service: string, reason = 'Fever since last night') {
  await sandbox.change({ booking: { answerAfter: 1 } });
  await phone('goTo', 'OnDemand');
  await page.getByRole('button', { name: /^Consult Now/ }).first().click();
  // The service becomes a regular expression, so a part of the button's name is enough, and
  // special characters in it would count as pattern.
  await page.getByRole('button', { name: new RegExp(service) }).click();
  await page.getByRole('textbox', { name: 'Reason for consultation' }).fill(reason);
  await press({ page }, 'Continue');
  await heading({ page }, 'Checkout');
}

/** From the receipt, with the payment's sheet put away. */
async function goToWaitingRoom(phone: Pick<Phone, 'page'>) {
  // The heading comes first, because an Escape pressed before the receipt is there would not reach
  // the payment's sheet.
  await heading(phone, 'Transaction Success');
  await phone.page.keyboard.press('Escape');
  await press(phone, 'Proceed to waiting room');
}

/** From a checkout where nothing is due to the end of the call. */
export async function consult(phone: Phone) {
  await press(phone, 'Confirm');
  await goToWaitingRoom(phone);
  const room = phone.page.frameLocator('iframe');
  await room.getByRole('button', { name: 'The doctor joins' }).click();
  await room.getByRole('button', { name: 'The doctor ends the consultation' }).click();
  await heading(phone, 'Consultation Success');
}

/** The backend holds a consultation that is paid. */
export async function addPaid({ sandbox }: Pick<Phone, 'sandbox'>, id: string, service: string, more: object = {}) {
  const at = new Date().toISOString();
  // Status and doctor follow from the service: ON_DUTY gives 'patient_paid_ondemand' with 'VLR',
  // any other gives 'pending' with 'dermatology-1'. `more` is spread last and replaces whole
  // fields, so `{ paid: undefined }` makes an unpaid consultation.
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
}

/** The same, opened as after a restart of the app. */
export async function openPaid({ sandbox, phone, page }: Phone, id: string, service: string, more?: object) {
  await addPaid({ sandbox }, id, service, more);
  await phone('goTo', 'TransactionSuccess', { eventId: id });
  await goToWaitingRoom({ page });
}

/**
 * Waits for text from inside the frame, since the app's own heading can appear although the room
 * hasn't loaded.
 */
export const inCall = ({ page }: Phone) => page.frameLocator('iframe').getByText('Consultation room').waitFor();
