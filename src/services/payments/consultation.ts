import { INITIALIZE_PAYMENT_V2 } from '../../graphql/PaymentMutations';
import { PaymentStore, type PaymentMethod } from '../../stores/PaymentStore';
import { client } from '../client';
import { Refused } from '../failure';
import type { StartedPayment } from './paymentOrder';

type ConsultationOrder = {
  eventId: string;
  serviceType: string;
  /** In pesos; nothing is due at 0 or less. */
  price: number;
  discountCard?: { _id?: string | null; name?: string | null; number?: string | null } | null;
  promoCode?: string | null;
};

const discounts: Partial<Record<string, 'pwdDiscount' | 'seniorDiscount'>> = { pwd_id: 'pwdDiscount', sc_id: 'seniorDiscount' };

/** Has the backend begin the payment of a reserved consultation. Where money is due, an answer without a payment is a refusal. */
export async function initializePayment(order: ConsultationOrder, method: PaymentMethod): Promise<StartedPayment> {
  const { eventId, serviceType, price, discountCard, promoCode } = order;
  const { paymentMethod, tokenId, authenticationId } = PaymentStore.store;
  const discount = discounts[discountCard?.name ?? ''];
  const { data, error } = await client.mutate({
    mutation: INITIALIZE_PAYMENT_V2,
    variables: {
      input: {
        eventId,
        method,
        platform: 'NATIVE',
        serviceType,
        ...(paymentMethod === 'CARD' && { ...(authenticationId && { authenticationId }), ...(tokenId && { tokenId }) }),
        ...(discount && { [discount]: { id: discountCard?._id, idNumber: discountCard?.number } }),
        ...(promoCode && { promoDiscount: { promoCode } }),
      },
    },
    // Errors beside a payment prove nothing: the payment's own record decides.
    errorPolicy: 'all',
  });
  const { paymentInfo, errors } = data?.initializePaymentV2 ?? {};
  const refusal = error ?? (errors?.[0] && new Refused(errors[0].message ?? undefined));
  // With nothing due there need be no payment: the backend's yes is all.
  if (price <= 0 && !paymentInfo?.paymentId && !refusal) return { status: paymentInfo?.status ?? 'CAPTURED' };
  const isWithoutPage = price > 0 && method !== 'CARD' && !paymentInfo?.checkoutUrl;
  if (!paymentInfo?.paymentId || isWithoutPage) throw refusal ?? new Refused('Your payment could not be started.');
  return paymentInfo;
}
