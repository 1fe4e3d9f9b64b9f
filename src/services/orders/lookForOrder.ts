import { GET_ORDER_DETAILS } from '../../graphql/OrderDetails';
import { PharmaOrderList } from '../../graphql/OrderListQueries';
import { CREATE_ORDER_DETAILS, type CreatedOrders } from '../../graphql/pharmacyCheckoutQueries';
import { client } from '../client';
import { findPayment, type FoundPayment } from '../payments/readPayment';
import { type StartedLine, type StartedOf, type StartedOrder, startedPurchases } from '../purchases/startedPurchases';

/** An order goes over to the past ones while somebody looks for it. */
const lists = ['ongoing_orders', 'past_orders'] as const;

export async function readOrderIds(): Promise<string[]> {
  const ask = (status: (typeof lists)[number]) =>
    client.query({ query: PharmaOrderList, variables: { page: 1, limit: 100, status }, fetchPolicy: 'no-cache' });
  const answers = await Promise.all(lists.map(ask));
  return answers.flatMap(({ data }) => (data?.pharmaOrderList?.docs ?? []).flatMap(({ pharmacyDetails }) => pharmacyDetails?._id ?? []));
}

type Item = { sku?: { _id?: string }; quantity?: number };

export const isMadeOf = (items: unknown, lines: readonly StartedLine[]): boolean =>
  Array.isArray(items) &&
  items.length > 0 &&
  (items as Item[]).every(({ sku, quantity }) => lines.some((line) => line.sku === sku?._id && line.quantity === quantity));

/** The transaction of a new order that is made up only of these lines, or nothing. Two pharmacies make two orders of it. */
async function findPlaced({ lines, before }: StartedOrder): Promise<{ transactionId?: string } | undefined> {
  for (const orderId of (await readOrderIds()).filter((id) => !before.includes(id))) {
    const { data } = await client.query({ query: GET_ORDER_DETAILS, variables: { orderId }, fetchPolicy: 'no-cache' });
    const { pharmacyDetails, transactionDetails } = data?.pharmaOrderDetails ?? {};
    if (isMadeOf(pharmacyDetails?.items, lines)) return { transactionId: transactionDetails?.paymentReferenceId ?? undefined };
  }
  return undefined;
}

/** What the pharmacies made of an order; nothing as long as none has answered. */
async function readCreated(transactionId: string | undefined): Promise<CreatedOrders | undefined> {
  if (!transactionId) return undefined;
  const { data } = await client.query({ query: CREATE_ORDER_DETAILS, variables: { transactionId }, fetchPolicy: 'no-cache' });
  const created = data?.pharmaCreateOrderDetails;
  return created?.failedOrdersData?.length || created?.successfulOrdersData?.length ? created : undefined;
}

export type FoundOrder = {
  /** Its own; null: the backend knows of none. */
  payment: FoundPayment | null;
  /** Whether it is paid, by its own payment or by another: a bad line repeats requests, and there are other phones. */
  isPaid: boolean;
  transactionId?: string;
  created?: CreatedOrders;
};

/** What became of an order that was begun. */
export async function lookForOrder({ id, transactionId, ...started }: StartedOf<'medicines'>): Promise<FoundOrder> {
  const payment = transactionId ? await findPayment(transactionId) : null;
  if (started.isPaid || payment?.outcome === 'captured') {
    if (!started.isPaid) await startedPurchases.note(id, { isPaid: true });
    return { payment, isPaid: true, transactionId, created: await readCreated(transactionId) };
  }
  const placed = await findPlaced(started);
  return placed ? { payment, isPaid: true, ...placed, created: await readCreated(placed.transactionId) } : { payment, isPaid: false, transactionId };
}
