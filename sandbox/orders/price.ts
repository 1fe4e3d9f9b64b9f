/*
 * Prices chosen cart lines for one address. priceOrder finds the address and the lines, has them
 * grouped by pharmacy, and adds up goods, riders and voucher in centavos, turning amounts into
 * pesos only for the answer. The voucher's discount is worked out on the whole sum and then split
 * by shared, so that the pharmacies' grand totals add up to amountToPay.
 */
import { type Context, Refusal } from '../area';
import { findVoucher, reduction } from '../booking/vouchers';
import { groupsOf } from '../pharmacy/cart';
import { currentOffer, pesos } from '../pharmacy/stock';
import type { Address } from '../places/addresses';
import { world } from '../world';

export type Asked = { addressId?: string | null; itemIds: string[]; voucherCode?: string | null; bin?: string | null };

/** In centavos: each pharmacy sends a rider of its own, who is free of charge for a big order. */
const DELIVERY = 4900;
/**
 * Compared with the goods of all pharmacies together, before the voucher: 100000 and 60000
 * centavos from two pharmacies ship free, though neither reaches the limit alone.
 */
const FREE_FROM = 150_000;

/**
 * Without an id the default address is taken; an id that isn't among the caller's addresses gives
 * undefined, not the default.
 */
const addressOf = ({ addressId }: Asked, number: string): Address | undefined =>
  (world.addresses[number] ?? []).find(({ _id, defaultAddress }) => (addressId ? _id === addressId : defaultAddress));

function voucherFor(code: string, sum: number, bin?: string | null) {
  // A voucher that fails doesn't stop the pricing: the order is priced without it, and the reason
  // travels in the details.
  const found = findVoucher({ code, serviceType: 'medicine_delivery', bin });
  if ('failure' in found) {
    const failure = { filter: found.filter, message: found.failure };
    return { discount: 0, shipsFree: false, details: { success: false, message: found.failure, data: { voucher_code: code, can_claim: false, failure } } };
  }
  const discount = Math.round(reduction(found, pesos(sum)) * 100);
  const data = {
    voucher_code: found.code, can_claim: true, discount_type: found.type, discount_value: found.value, discount_max: found.most,
    ...(found.shipsFree && { shipping_discount_type: 'percent', shipping_discount_value: 100 }),
    discount_computed: pesos(discount), total_computed: pesos(sum - discount), total_base_computed: pesos(sum),
  };
  return { discount, shipsFree: found.shipsFree === true, details: { success: true, message: 'Voucher can be claimed', data } };
}

/** A discount on the whole order, divided so that the pharmacies' amounts add up to what is charged. */
function shared(discount: number, parts: readonly number[]): number[] {
  let [left, sum] = [discount, parts.reduce((total, part) => total + part, 0)];
  return parts.map((part) => {
    // Each share is taken from what is still left, so the last part gets the exact remainder. 100
    // over three equal parts gives 33, 34 and 33, where rounding each on its own would lose one.
    const share = Math.round((left * part) / sum);
    left -= share;
    sum -= part;
    return share;
  });
}

/** What the lines cost now, delivered to the address. */
export function priceOrder(asked: Asked, { caller, origin }: Pick<Context, 'caller' | 'origin'>) {
  const address = addressOf(asked, caller.number);
  if (!address) throw new Refusal('Please choose a delivery address first.');
  const lines = (world.carts[caller.number] ?? []).filter(({ id }) => asked.itemIds.includes(id));
  // Comparing the counts catches missing lines, and also an id asked for twice that the cart has
  // once.
  if (!lines.length || lines.length < asked.itemIds.length) throw new Refusal('Some items are not in your cart any more.');

  const [longitude, latitude] = address.geolocation.coordinates;
  const groups = groupsOf(lines, { place: { longitude, latitude }, origin });
  const sum = groups.reduce((total, { centavos }) => total + centavos, 0);
  const isFree = sum >= FREE_FROM;
  const fee = isFree ? 0 : DELIVERY;
  const fees = fee * groups.length;
  const voucher = asked.voucherCode ? voucherFor(asked.voucherCode, sum, asked.bin) : { discount: 0, shipsFree: false, details: null };
  // What the voucher takes off per rider. It is the fee itself, hence 0 when delivery is free
  // already, and nothing is deducted twice.
  const shipping = voucher.shipsFree ? fee : 0;
  const shares = shared(voucher.discount, groups.map(({ centavos }) => centavos));

  // Goods of 60000 and 40000 with a discount of 10000 and paid delivery: the shares are 6000 and
  // 4000, the grand totals 58900 and 40900, and amountToPay is their sum, 99800 centavos.
  return {
    itemSubTotal: pesos(sum),
    shoppersFee: 0,
    itemDiscount: pesos(voucher.discount),
    deliveryDiscount: pesos(shipping * groups.length),
    totalDeliveryFee: pesos(fees),
    totalDeliveryDiscount: pesos(shipping * groups.length),
    isFreeDelivery: isFree,
    amountToPay: pesos(sum - voucher.discount + fees - shipping * groups.length),
    logistic: [{ name: 'VeloraMD Express', data: { totalDeliveryFee: pesos(fees), estimatedTimeOfDelivery: '60 to 90 minutes' } }],
    voucherItems: lines.map(({ offerId, quantity }) => ({ sku: offerId, quantity, price: pesos(currentOffer(offerId).centavos) })),
    selectedAddress: address,
    customerAddress: address,
    voucherDetails: voucher.details,
    items: groups.map(({ centavos, ...group }, index) => ({
      ...group,
      deliveryFee: pesos(fee),
      shoppersFee: 0,
      discount: { item: pesos(shares[index]), shipping: pesos(shipping) },
      grandTotal: pesos(centavos - shares[index] + fee - shipping),
    })),
  };
}

export type Priced = ReturnType<typeof priceOrder>;
