import type { Phone } from '../phone';
import { press } from '../steps';

export const DOCTOR = 'dermatology-1';
export const REASON = 'Fever since last night, and a cough.';

type Reserved = { _id: string; status: string; start: string; patientId: string; data: { reason: string; medCert: boolean; attachments: object[] }; paid?: { amount: number; method: string } };

export const consultations = async ({ sandbox }: Phone) => Object.values((await sandbox.world<{ consultations: Record<string, Reserved> }>()).consultations);

/** The doctor has times tomorrow alone: today the next one may begin before it is reserved, or be the last. */
export async function openDoctor({ phone, sandbox }: Phone) {
  const tomorrow = new Date(Date.now() + 32 * 3_600_000).toLocaleDateString('en', { weekday: 'long', timeZone: 'UTC' });
  await sandbox.change({ doctors: { [DOCTOR]: { schedules: [{ day: tomorrow, start: '08:00', end: '17:00' }] } } });
  await phone('goTo', 'DoctorInformation', { _id: DOCTOR, firstName: 'Carmela', lastName: 'Evangelista' });
}

export const choose = ({ page }: Phone, name: RegExp) => page.getByRole('button', { name }).last().click();

/** From the profile to the doctor's first free time. */
export async function chooseNextTime(phone: Phone) {
  await press(phone, 'Book a consultation');
  await choose(phone, /^Video (consultation|Later)/);
  await choose(phone, /^Next free time/);
  await press(phone, 'Continue');
}

export async function describe(phone: Phone, leadsTo = 'Checkout') {
  await phone.page.getByLabel('Reason for consultation').fill(REASON);
  await press(phone, 'Continue');
  await phone.page.getByRole('heading', { name: leadsTo }).waitFor();
}

/** From the profile of a doctor who is available now. */
export async function askForNow(phone: Phone, service = /^Video now/) {
  await press(phone, 'Book a consultation');
  await choose(phone, service);
}

/** Asks the doctor for a consultation at once; ends at the checkout, or where what was paid before leads. */
export async function consultNow(phone: Phone, service?: RegExp, leadsTo?: string) {
  await phone.sandbox.change({ doctors: { [DOCTOR]: { isOnDemand: true } } });
  await openDoctor(phone);
  await phone.page.getByText('Available now').waitFor();
  await askForNow(phone, service);
  await describe(phone, leadsTo);
}

export async function chooseMethod(phone: Phone, method: RegExp) {
  await choose(phone, /Select payment option|Change payment/);
  await choose(phone, method);
  await phone.page.getByText('Select payment method').waitFor({ state: 'hidden' });
}

/** On the page of the bank or of the wallet. */
export const answer = ({ page }: Phone, name: 'Pay' | 'Fail') => page.frameLocator('iframe').getByRole('button', { name }).click();

export async function payBy(phone: Phone, method: RegExp) {
  await chooseMethod(phone, method);
  await press(phone, 'Pay & Confirm');
  await answer(phone, 'Pay');
}
