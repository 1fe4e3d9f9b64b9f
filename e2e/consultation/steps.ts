import type { Phone } from '../phone';
import { heading, press } from '../steps';

export const [SPECIALIST, ON_DUTY] = ['on_demand_video_specialist', 'on_demand_video_gp'];

/** A consultation that is paid, opened as after a restart of the app. */
export async function openPaid({ sandbox, phone, page }: Phone, id: string, service: string, more: object = {}) {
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

export const inCall = ({ page }: Phone) => page.frameLocator('iframe').getByText('Consultation room').waitFor();
