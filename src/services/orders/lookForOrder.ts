import { GET_ORDER_DETAILS } from '../../graphql/OrderDetails';
import { PharmaOrderIds } from '../../graphql/OrderListQueries';
import { CREATE_ORDER_DETAILS, type CreatedOrders } from '../../graphql/pharmacyCheckoutQueries';
import { client } from '../client';
import { orNone } from '../failure';
import { findPayment, type FoundPayment } from '../payments/readPayment';
import type { StartedLine, StartedOf } from '../purchases/startedPurchases';
import { latestStep } from './orderStatus';

/** An order goes over to the past ones while somebody looks for it. */
const lists = ['ongoing_orders', 'past_orders'] as const;

export async function readOrderIds(): Promise<string[]> {
  const ask = (status: (typeof lists)[number]) =>
    client.query({ query: PharmaOrderIds, variables: { page: 1, limit: 100, status }, fetchPolicy: 'no-cache' });
  const answers = await Promise.all(lists.map(ask));
  return answers.flatMap(({ data }) => (data?.pharmaOrderList?.docs ?? []).flatMap(({ pharmacyDetails }) => pharmacyDetails?._id ?? []));
}

type Item = { sku?: { _id?: string | null } | null; quantity?: number | null };

/**
 * The lines that a transaction was for, those included that a pharmacy turned down. `items`: of an order of it, where
 * nothing else is known. Each item answers for one line, rather for one with its quantity: that may have changed since.
 */
export function linesIn(created: CreatedOrders | undefined, items: unknown, lines: readonly StartedLine[]): string[] {
  const taken = (created?.successfulOrdersData ?? []).flatMap(({ orderData }) => orderData?.items ?? []);
  const declined = (created?.failedOrdersData ?? []).flatMap((failed) => failed.items ?? []);
  const told = [...taken, ...declined];
  const left = [...(told.length === 0 && Array.isArray(items) ? items : told)] as Item[];
  const found = new Set<string>();
  for (const isExact of [true, false]) {
    for (const line of lines.filter(({ id }) => !found.has(id))) {
      const place = left.findIndex(({ sku, quantity }) => sku?._id === line.sku && (!isExact || quantity === line.quantity));
      if (place < 0) continue;
      left.splice(place, 1);
      found.add(line.id);
    }
  }
  return [...found];
}

/** What the pharmacies made of an order; nothing as long as none has answered. */
async function readCreated(transactionId: string | undefined): Promise<CreatedOrders | undefined> {
  if (!transactionId) return undefined;
  const { data } = await client.query({ query: CREATE_ORDER_DETAILS, variables: { transactionId }, fetchPolicy: 'no-cache' });
  const created = data?.pharmaCreateOrderDetails;
  return created?.failedOrdersData?.length || created?.successfulOrdersData?.length ? created : undefined;
}

const isWithdrawn = (timeline: Parameters<typeof latestStep>[0]): boolean => latestStep(timeline)?.status === 'withdraw';

/**
 * Whether the person has withdrawn each order of a transaction, on whichever phone. Only an order itself tells: the
 * transaction may show it as it was made. What a pharmacy turned down wasn't withdrawn.
 */
async function isAllWithdrawn(created: CreatedOrders | undefined): Promise<boolean> {
  const orders = created?.successfulOrdersData ?? [];
  if (orders.length === 0 || created?.failedOrdersData?.length) return false;
  for (const { orderData } of orders) {
    if (!orderData?._id) return false;
    const answer = await client.query({ query: GET_ORDER_DETAILS, variables: { orderId: orderData._id }, fetchPolicy: 'no-cache' }).catch(orNone);
    if (!isWithdrawn(answer?.data?.pharmaOrderDetails?.pharmacyDetails?.orderStatusTimeline)) return false;
  }
  return true;
}

/** A transaction that some of the lines were ordered with. */
export type PlacedOrder = {
  /** The transaction's; else that of its order, where the backend doesn't name one. */
  id: string;
  /** Their ids. */
  lines: readonly string[];
  transactionId?: string;
  created?: CreatedOrders;
  /** All of it, by the person. */
  isWithdrawn?: boolean;
};

/** New orders of these lines, whoever paid for them. Two pharmacies make two orders of one transaction. */
async function findPlaced({ lines, before }: StartedOf<'medicines'>): Promise<PlacedOrder[]> {
  const placed: PlacedOrder[] = [];
  for (const orderId of (await readOrderIds()).filter((id) => !before?.includes(id))) {
    const { data } = await client.query({ query: GET_ORDER_DETAILS, variables: { orderId }, fetchPolicy: 'no-cache' });
    const { pharmacyDetails, transactionDetails } = data?.pharmaOrderDetails ?? {};
    const transactionId = transactionDetails?.paymentReferenceId ?? undefined;
    const id = transactionId ?? orderId;
    if (before?.includes(id) || placed.some((one) => one.id === id)) continue;
    const created = await readCreated(transactionId);
    // Mostly this one stands, and no other has to be asked.
    const isGone = isWithdrawn(pharmacyDetails?.orderStatusTimeline) && (await isAllWithdrawn(created));
    placed.push({ id, lines: linesIn(created, pharmacyDetails?.items, lines), transactionId, created, isWithdrawn: isGone });
  }
  return placed;
}

/** What became of an order that was begun. `payment`: its own; null: the backend knows of none. */
export async function lookForOrder(started: StartedOf<'medicines'>): Promise<{ payment: FoundPayment | null; placed: readonly PlacedOrder[] }> {
  const { transactionId = '', lines } = started;
  const payment = transactionId ? await findPayment(transactionId) : null;
  if (!started.isPaid && payment?.outcome !== 'captured') return { payment, placed: await findPlaced(started) };
  const created = await readCreated(transactionId);
  return { payment, placed: [{ id: transactionId, lines: lines.map(({ id }) => id), transactionId, created, isWithdrawn: await isAllWithdrawn(created) }] };
}
