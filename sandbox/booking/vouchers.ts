/*
 * Keeps the promo codes and decides whether one applies and how much it takes off. findVoucher
 * returns either the voucher or a failure with its reason, and callers tell them apart by the
 * `failure` key. Pricing and verifyVoucher share it and reduction, so a code that is checked
 * beforehand follows the same rules when it is used.
 */
import { now } from '../world';

export type Voucher = { code: string; type: 'percent' | 'amount'; value: number; most?: number; services?: string; bin?: string; until?: string; /** Medicines come free of charge. */ shipsFree?: boolean };

/** Codes to try; the first works everywhere. */
const vouchers: Voucher[] = [
  { code: 'KALUSUGAN10', type: 'percent', value: 10, most: 200 },
  { code: 'WELCOME100', type: 'amount', value: 100, services: 'on_demand|scheduled' },
  { code: 'LIBRE', type: 'percent', value: 100, services: 'on_demand|scheduled' },
  { code: 'VISA50', type: 'amount', value: 50, bin: '400000' },
  { code: 'GAMOT50', type: 'amount', value: 50, services: 'medicine' },
  { code: 'LIBREGAMOT', type: 'percent', value: 100, services: 'medicine', shipsFree: true },
  { code: 'LIBRECHAT', type: 'percent', value: 100, services: 'retail_plan' },
  { code: 'PASKO2024', type: 'amount', value: 200, until: '2025-01-06T00:00:00+08:00' },
];

/**
 * KALUSUGAN10 takes 35 off 350, but for 3000 its 300 is cut to the limit of 200. The outer minimum
 * keeps a fixed amount from exceeding the sum.
 */
export const reduction = ({ type, value, most = Infinity }: Voucher, sum: number) => Math.min(sum, type === 'percent' ? Math.min(most, (sum * value) / 100) : value);

type Asked = { code: string; serviceType: string; bin?: string | null };

/**
 * Spaces around the code and lower case don't matter. The checks run in order and the first
 * failure is the one reported, so an expired code is called expired even if the service is wrong
 * too.
 */
export function findVoucher({ code, serviceType, bin }: Asked): Voucher | { filter: string; failure: string } {
  const voucher = vouchers.find((one) => one.code === code.trim().toUpperCase());
  if (!voucher) return { filter: 'code', failure: 'Voucher does not exist' };
  if (voucher.until && Date.parse(voucher.until) < now()) return { filter: 'date', failure: 'This promo code has expired.' };
  // `services` is a pattern that may match anywhere in the name: 'on_demand|scheduled' accepts
  // on_demand_chat_gp.
  if (voucher.services && !new RegExp(voucher.services).test(serviceType)) return { filter: 'service', failure: 'This promo code is not valid for this service.' };
  if (voucher.bin && voucher.bin !== bin) return { filter: 'card', failure: 'This promo code is only for Visa cards. Choose the card first.' };
  return voucher;
}

type Item = { price?: number; quantity?: number } | null;

/**
 * Only calculates and stores nothing, so a code can be checked repeatedly without being used up.
 */
export function verifyVoucher(_: unknown, { items, ...asked }: Asked & { items: Item[] }) {
  const found = findVoucher(asked);
  if ('failure' in found) {
    const { filter, failure: message } = found;
    return { success: false, message, data: { voucher_code: asked.code, can_claim: false, failure: { filter, message } } };
  }
  // A missing quantity counts as one and a null item as nothing: 2 at 100 and one at 50 without a
  // quantity make 250.
  const sum = items.reduce((total, item) => total + (item?.price ?? 0) * (item?.quantity ?? 1), 0);
  const discount = reduction(found, sum);
  const data = {
    voucher_code: found.code,
    can_claim: true,
    discount_type: found.type,
    discount_value: found.value,
    discount_max: found.most,
    ...(found.shipsFree && { shipping_discount_type: 'percent', shipping_discount_value: 100 }),
    discount_computed: discount,
    total_computed: sum - discount,
    total_base_computed: sum,
    total_discount_computed: discount,
  };
  return { success: true, message: 'Voucher can be claimed', data };
}
