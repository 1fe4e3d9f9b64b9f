import { PharmaOrderList } from '../../graphql/OrderListQueries';
import { INITIALIZE_PAYMENT_MEDECINE_DELIVERY, type PricedOrder } from '../../graphql/pharmacyCheckoutQueries';
import type { FetchUserDataV2Query } from '../../graphql/pharmacyCheckoutQueries.generated';
import { client } from '../../services/client';
import { failureKind, NotSent, Refused } from '../../services/failure';
import { type StartedOrder, startedOrders } from '../../services/orders/startedOrders';
import { findPayment } from '../../services/payments/consultation';
import type { StartedPayment } from '../../services/payments/payment';
import type { FoundPayment } from '../../services/payments/readPayment';
import { CheckoutStore } from '../../stores/CheckoutStore';
import { paysByBank, PaymentStore } from '../../stores/PaymentStore';
import { destinationOf } from './destination';

export type Buyer = NonNullable<FetchUserDataV2Query['fetchUserDataV2']>;

async function orderIds(): Promise<string[]> {
  const variables = { page: 1, limit: 100, status: 'ongoing_orders' } as const;
  const { data } = await client.query({ query: PharmaOrderList, variables, fetchPolicy: 'no-cache' });
  return (data?.pharmaOrderList?.docs ?? []).flatMap(({ pharmacyDetails }) => pharmacyDetails?._id ?? []);
}

export const isPlaced = async ({ before }: StartedOrder) => (await orderIds()).some((id) => !before.includes(id));

/** Nobody knows whether it was charged: only a wallet's page surely takes nothing unseen. */
export const isInDoubt = ({ transactionId, needsPage }: StartedOrder) => !transactionId && !needsPage;

function variablesFor(priced: PricedOrder, buyer: Buyer, method: string) {
  const { payload, itemIds, addressId, voucherCode } = CheckoutStore.store;
  const { tokenId, authenticationId, cardBin, paymentMethod } = PaymentStore.store;
  const isCard = paysByBank(paymentMethod);
  const code = voucherCode?.toLowerCase() ?? '';
  return {
    input: {
      serviceType: 'medicine_delivery',
      method,
      platform: 'NATIVE',
      tokenId: isCard ? tokenId : null,
      authenticationId: isCard ? authenticationId : null,
      voucherCode: code,
      itemIds: [...itemIds],
      addressId,
    },
    ...destinationOf(priced.selectedAddress!, buyer),
    documents: payload.documents.map(({ id: _, ...document }) => document),
    voucherCode: code,
    prescriptionIds: [...payload.prescriptionId],
    externalIds: payload.externalIds?.map(({ id, name }) => ({ id, name })),
    ...(isCard && { bin: cardBin }),
  };
}

/** Has the backend begin the payment of the whole order. It is noted before: the answer may get lost, or the phone go off. */
export async function startOrder(id: string, priced: PricedOrder | undefined, buyer: Buyer | undefined, method: string): Promise<StartedPayment> {
  if (!priced?.selectedAddress || !buyer) throw new Refused('Please choose a delivery address.');
  const before = await orderIds().catch(() => {
    throw new NotSent();
  });
  const isFree = method === 'GRATIS';
  const needsPage = !isFree && method !== 'CARD';
  await startedOrders.add({ id, itemIds: [...CheckoutStore.store.itemIds], needsPage, before });
  try {
    const { data } = await client.mutate({ mutation: INITIALIZE_PAYMENT_MEDECINE_DELIVERY, variables: variablesFor(priced, buyer, method) });
    const { paymentInfo, errors } = data?.initializePaymentMedicineDelivery ?? {};
    if (!paymentInfo?.transactionId) throw new Refused(errors?.[0]?.message ?? 'Your order could not be started.');
    await startedOrders.answer(id, paymentInfo.transactionId);
    // With nothing due the backend's yes is all; only a card can be charged without a page.
    if (isFree) return { ...paymentInfo, status: 'CAPTURED' };
    return needsPage && !paymentInfo.checkoutUrl ? { ...paymentInfo, status: 'FAILED' } : paymentInfo;
  } catch (failure) {
    if (failureKind(failure) !== 'unanswered') await startedOrders.remove(id);
    throw failure;
  }
}

/** What became of the payments for the lines that are to be ordered, also of those before a restart. */
export async function findOrderPayment(): Promise<FoundPayment | null> {
  const started = await startedOrders.of(CheckoutStore.store.itemIds);
  const doubtful = started.find(isInDoubt);
  if (doubtful) {
    if (await isPlaced(doubtful)) return { paymentId: null, outcome: 'captured' };
    throw new Error('Nobody knows yet.');
  }
  const found = await Promise.all(started.map(({ transactionId }) => (transactionId ? findPayment(transactionId) : null)));
  // Those that surely aren't paid tell nothing about the next attempt.
  found.forEach((payment, index) => payment?.outcome === 'refused' && void startedOrders.remove(started[index].id));
  const by = (outcome: FoundPayment['outcome']) => found.find((payment) => payment?.outcome === outcome);
  return by('captured') ?? by('open') ?? by('refused') ?? null;
}
