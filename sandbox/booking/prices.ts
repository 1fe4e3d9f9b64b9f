/*
 * Works out what a consultation costs as a list of lines, fees first and then at most one
 * deduction. priceLines is the way in: it drops a plan credit that no longer holds, builds the
 * fees from the doctor's prices or the offer table, and then takes off either the credit or one
 * discount. Amounts are in pesos, rounded to centavos, and deductions are stored as positive
 * values that totalOf subtracts.
 */
import { Refusal } from '../area';
import type { Context } from '../area';
import { creditOf } from '../plans/lifecycle';
import { world } from '../world';
import { findVoucher, reduction } from './vouchers';
import type { Consultation, Line } from './world';

type Offer = { _id: string; type: string; alias: string; description: string; amount: string; roomType: string; benefit?: string };

const consultNow: Offer[] = [
  {
    _id: 'gp-chat', type: 'on_demand_chat_gp', alias: 'Chat with a doctor', description: 'Write with a general practitioner and send pictures',
    amount: '150.00', roomType: 'VELORA_CHAT_GP', benefit: 'Chat consultation',
  },
  {
    _id: 'gp-video', type: 'on_demand_video_gp', alias: 'Video call a doctor', description: 'See a general practitioner face to face',
    amount: '350.00', roomType: 'REGULAR_VROOM', benefit: 'Video consultation',
  },
  {
    _id: 'gp-voice', type: 'on_demand_voice', alias: 'Call a doctor', description: 'Talk by phone when your connection is weak',
    amount: '250.00', roomType: '', benefit: 'Voice call consultation',
  },
];

const fastPass: Offer = {
  _id: 'gp-fastpass', type: 'on_demand_video_gp', alias: 'Fast Pass', description: 'A doctor within 5 minutes or your money back',
  amount: '500.00', roomType: 'FASTPASS_VROOM',
};

export const offers: Record<string, Offer[]> = {
  CONSULT_NOW: [...consultNow, fastPass],
  FASTPASS: [fastPass],
  MENTAL_HEALTH: [
    {
      _id: 'mh-video', type: 'on_demand_video_gp', alias: 'Video call a counselor', description: 'Talk face to face, in confidence',
      amount: '600.00', roomType: 'MENTALHEALTH_VROOM',
    },
    {
      _id: 'mh-chat', type: 'on_demand_chat_gp', alias: 'Chat with a counselor', description: 'Write about what weighs on you',
      amount: '300.00', roomType: 'VELORA_CHAT_MH',
    },
  ],
  CONCIERGE_CHAT: [],
};

export const priceRows = (service: string, { caller }: Context) =>
  offers[service].map((offer) => ({ ...offer, unit: 'PHP', ...creditOf(caller.number, offer.benefit) }));

const fee = (alias: string, type: string, price: string): Line => ({ alias, type, value: Number(price), discount: false });

/**
 * The type alone is not enough: the GP video call, Fast Pass and the counselor's video call share
 * on_demand_video_gp and cost 350, 500 and 600. The room type chosen at reservation tells them
 * apart.
 */
const offerOf = ({ service, conferenceData }: Consultation) =>
  Object.values(offers).flat().find(({ type, roomType }) => type === service && roomType === conferenceData.meetingId);

function fees(event: Consultation, medCert: boolean): Line[] {
  const { doctorId, service } = event;
  const doctor = world.doctors[doctorId];
  // Without a doctor in the list, as with the one on duty, the price comes from the matching
  // offer, or is 350.00 when none matches. This branch adds no line for a certificate.
  if (!doctor) return [fee('Professional fee', 'ProfessionalFee', offerOf(event)?.amount ?? '350.00')];
  const priceOf = (type: string) => doctor.services.find((one) => one.type === type)?.price;
  const price = priceOf(service);
  if (!price) throw new Refusal('This doctor doesn’t offer this service any more.');
  // A doctor without a med_cert price still gets the certificate line, at 0.
  return [fee('Professional fee', 'ProfessionalFee', price), ...(medCert ? [fee('Medical certificate', 'MedicalCertificateFee', priceOf('med_cert') ?? '0')] : [])];
}

export type Discounts = { voucherCode?: string | null; seniorCitizenId?: string | null; pwdId?: string | null; bin?: string | null };

const SHARE = 0.2;

const inCentavos = (amount: number) => Math.round(amount * 100) / 100;

const sumOf = (lines: Line[]) => lines.reduce((total, { value }) => total + value, 0);

function takeOff(lines: Line[], alias: string, type: string, value: number, code?: string): Line[] {
  // The cap keeps the total from going below zero: 100 off a fee of 80 takes off 80. sumOf ignores
  // the discount flag, so the lines passed in must hold fees only; a second deduction on top would
  // be capped against too large a sum.
  return [...lines, { alias, type, value: inCentavos(Math.min(value, sumOf(lines))), discount: true, code }];
}

/** Of the saved IDs only an approved one takes anything off. */
const isUnchecked = (id: string) => Object.values(world.savedIds).flat().some(({ _id, status }) => _id === id && status !== 'approved');

/** The lines with what is taken off. A discount ID and a promo code exclude each other. */
export function withDiscount(lines: Line[], given: Discounts, serviceType: string): Line[] {
  const sum = sumOf(lines);
  const id = given.seniorCitizenId || given.pwdId;
  // An ID awaiting approval ends the matter here, so a promo code sent along with it is not tried
  // either.
  if (id && isUnchecked(id)) return lines;
  // A fee of 350 gives 70 off and leaves 280. The senior ID goes first, so sending both IDs
  // doesn't add up to 40%.
  if (given.seniorCitizenId) return takeOff(lines, 'Senior Citizen Discount', 'SeniorCitizenDiscount', sum * SHARE);
  if (given.pwdId) return takeOff(lines, 'PWD Discount', 'PWDDiscount', sum * SHARE);
  if (!given.voucherCode) return lines;
  const voucher = findVoucher({ code: given.voucherCode, serviceType, bin: given.bin });
  // A code that doesn't apply stops the pricing with its reason instead of quietly charging the
  // full price.
  if ('failure' in voucher) throw new Refusal(voucher.failure);
  return takeOff(lines, 'Promo Discount', 'PromoDiscount', reduction(voucher, sum), voucher.code);
}

/** Each credit pays once, and for its owner alone: whoever named it may have used it up since. */
function checkCredit(event: Consultation): void {
  // This changes the event itself, so a lost credit stays lost until a new usageId is set. Paid
  // events are left alone, since their credit may count as used by now.
  if (!event.paid && creditOf(event.owner, offerOf(event)?.benefit).usageId !== event.usageId) delete event.usageId;
}

/** What a consultation costs, line by line. */
export function priceLines(event: Consultation, given: Discounts, medCert = event.data.medCert): Line[] {
  checkCredit(event);
  const lines = fees(event, medCert);
  // A credit covers the whole sum, certificate included, and the total becomes 0. Other discounts
  // are then neither applied nor checked.
  if (event.usageId !== undefined) return takeOff(lines, 'Plan credit', 'VoucherDiscount', sumOf(lines));
  return withDiscount(lines, given, event.service);
}

export const totalOf = (lines: Line[]) => inCentavos(lines.reduce((total, { value, discount }) => total + (discount ? -value : value), 0));
