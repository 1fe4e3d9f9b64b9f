import type { CartLine } from '../../graphql/CartQueries';
import { INITIALIZE_PAYMENT_MEDECINE_DELIVERY, type PricedOrder } from '../../graphql/pharmacyCheckoutQueries';
import type { FetchUserDataV2Query } from '../../graphql/pharmacyCheckoutQueries.generated';
import { heldLines, isOutOfStock } from '../../services/cartLines';
import { client } from '../../services/client';
import { NotSent, Refused, Unanswered } from '../../services/failure';
import { readOrderIds } from '../../services/orders/lookForOrder';
import { beforePaying } from '../../services/payments/beforePaying';
import type { StartedPayment } from '../../services/payments/paymentOrder';
import { digestOf, type Order, type StartedLine, startedPurchases } from '../../services/purchases/startedPurchases';
import { CheckoutStore, type OrderDocument } from '../../stores/CheckoutStore';
import { IdCardStore } from '../../stores/IdCardStore';
import { paysByBank, PaymentStore } from '../../stores/PaymentStore';
import { toAmount } from '../../utils/money';
import { destinationOf } from './destination';

export type Buyer = NonNullable<FetchUserDataV2Query['fetchUserDataV2']>;
/** An order as its checkout shows it. */
export type Shown = { priced: PricedOrder | undefined; buyer: Buyer | undefined };

const linesOf = ({ items }: PricedOrder): StartedLine[] =>
  (items ?? []).flatMap((group) => (group.items ?? []).map(({ _id, sku, quantity, consent }) => ({ id: _id, sku: sku?._id ?? '', quantity: quantity ?? 1, consent })));

/** Nothing: nobody knows. */
const readCart = () => heldLines().catch(() => undefined);

const missingIn = (lines: readonly CartLine[]) => CheckoutStore.store.itemIds.filter((id) => !lines.some(({ _id }) => _id === id));

/** The order's lines that are in the cart no longer: they were ordered or removed, here or on another phone. Nothing: nobody knows. */
export async function readMissing(): Promise<string[] | undefined> {
  const lines = await readCart();
  return lines && missingIn(lines);
}

/** What has changed in the cart while the order was looked at, or while the bank asked. A cart that can't be read holds nobody up. */
async function checkCart(): Promise<void> {
  const lines = await readCart();
  if (!lines) return;
  // Another phone may have ordered them. Once the start is sent, nobody can tell whose order it is.
  if (missingIn(lines).length) throw new Refused('Some items are not in your cart any more.');
  const soldOut = lines.filter((line) => CheckoutStore.store.itemIds.includes(line._id) && isOutOfStock(line));
  if (!soldOut.length) return;
  const names = soldOut.map(({ product }) => product?.name ?? 'Some of your order').join(' and ');
  // Nothing was sent: a card that was given for one payment is still good.
  throw new NotSent(`${names} ${soldOut.length > 1 ? 'are' : 'is'} out of stock. Nothing has been paid: please change your order in your cart.`);
}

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

/** What the order holds besides its lines. An ID or a code changes `digest` alone. */
async function digestsBesidesLines(priced: PricedOrder, buyer: Buyer): Promise<Pick<Order, 'digest' | 'goods'>> {
  const { payload, prescriptions, voucherCode } = CheckoutStore.store;
  const named = (documents: readonly OrderDocument[]) => documents.map(({ type, fileName }) => `${type} ${fileName}`).sort();
  const destination = destinationOf(priced.selectedAddress!, buyer);
  const records = [...payload.prescriptionId].sort();
  // The proof of an ID is among the documents, too.
  const prescribed = payload.documents.filter(({ id }) => prescriptions.some((one) => one.id === id));
  return {
    digest: await digestOf([destination, named(payload.documents), records, IdCardStore.store.selectedIdCard?._id, voucherCode]),
    goods: await digestOf([destination, named(prescribed), records]),
  };
}

/** The order as it is kept on the phone. */
export const orderOf = async ({ priced, buyer }: Shown): Promise<Order> => ({
  kind: 'medicines',
  lines: priced ? linesOf(priced) : CheckoutStore.store.itemIds.map((id) => ({ id, sku: '', quantity: 0 })),
  ...(priced?.selectedAddress && buyer ? await digestsBesidesLines(priced, buyer) : { digest: '' }),
});

export const hasSameAddress = ({ selectedAddress }: PricedOrder, { priced, buyer }: Shown): boolean =>
  !priced?.selectedAddress || !buyer || !selectedAddress || JSON.stringify(destinationOf(selectedAddress, buyer)) === JSON.stringify(destinationOf(priced.selectedAddress, buyer));

/** Has the backend begin the payment of the whole order. It is noted before: the answer may get lost, or the phone go off. */
export async function startOrder({ priced, buyer }: Shown, method: string): Promise<StartedPayment> {
  if (!priced?.selectedAddress || !buyer) throw new Refused('Please choose a delivery address.');
  await checkCart();
  const before = await beforePaying(readOrderIds);
  const purchase = { ...(await orderOf({ priced, buyer })), before, method, amount: toAmount(priced.amountToPay) ?? 0 };
  const variables = variablesFor(priced, buyer, method);
  async function start(id: string): Promise<StartedPayment> {
    const { data } = await client.mutate({ mutation: INITIALIZE_PAYMENT_MEDECINE_DELIVERY, variables });
    const { paymentInfo, errors } = data?.initializePaymentMedicineDelivery ?? {};
    if (!paymentInfo?.transactionId) throw new Refused(errors?.[0]?.message ?? 'Your order could not be started.');
    // With nothing due the backend's yes is all; only a card can be charged without a page.
    if (method === 'GRATIS') {
      await startedPurchases.note(id, { isPaid: true });
      return { ...paymentInfo, status: 'CAPTURED' };
    }
    return method !== 'CARD' && !paymentInfo.checkoutUrl ? { ...paymentInfo, status: 'FAILED' } : paymentInfo;
  }
  return startedPurchases.begin(purchase, start, async () => {
    const missing = await readMissing();
    // An earlier try of the same request has ordered them.
    if (missing?.length === CheckoutStore.store.itemIds.length) throw new Unanswered();
    return missing !== undefined;
  });
}
