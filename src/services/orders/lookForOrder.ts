import { GET_ORDER_DETAILS } from '../../graphql/OrderDetails';
import { PharmaOrderIds } from '../../graphql/OrderListQueries';
import { CREATE_ORDER_DETAILS, type CreatedOrders } from '../../graphql/pharmacyCheckoutQueries';
import { client } from '../client';
import { findPayment, type FoundPayment } from '../payments/readPayment';
import type { StartedLine, StartedOf } from '../purchases/startedPurchases';

/** An order goes over to the past ones while somebody looks for it. */
const lists = ['ongoing_orders', 'past_orders'] as const;

export async function readOrderIds(): Promise<string[]> {
  const ask = (status: (typeof lists)[number]) =>
    client.query({ query: PharmaOrderIds, variables: { page: 1, limit: 100, status }, fetchPolicy: 'no-cache' });
  const answers = await Promise.all(lists.map(ask));
  return answers.flatMap(({ data }) => (data?.pharmaOrderList?.docs ?? []).flatMap(({ pharmacyDetails }) => pharmacyDetails?._id ?? []));
}

type Item = { sku?: { _id?: string | null } | null; quantity?: number | null };

/** The lines that a transaction was for, those included that a pharmacy turned down. `items`: of an order of it, where nothing else is known. */
export function linesIn(created: CreatedOrders | undefined, items: unknown, lines: readonly StartedLine[]): string[] {
  const taken = (created?.successfulOrdersData ?? []).flatMap(({ orderData }) => orderData?.items ?? []);
  const declined = (created?.failedOrdersData ?? []).flatMap((failed) => failed.items ?? []);
  const all = [...taken, ...declined, ...(Array.isArray(items) ? items : [])] as Item[];
  return lines.filter((line) => all.some(({ sku, quantity }) => sku?._id === line.sku && quantity === line.quantity)).map(({ id }) => id);
}

/** What the pharmacies made of an order; nothing as long as none has answered. */
async function readCreated(transactionId: string | undefined): Promise<CreatedOrders | undefined> {
  if (!transactionId) return undefined;
  const { data } = await client.query({ query: CREATE_ORDER_DETAILS, variables: { transactionId }, fetchPolicy: 'no-cache' });
  const created = data?.pharmaCreateOrderDetails;
  return created?.failedOrdersData?.length || created?.successfulOrdersData?.length ? created : undefined;
}

/** A transaction that some of the lines were ordered with. */
export type PlacedOrder = {
  /** Their ids. */
  lines: readonly string[];
  transactionId?: string;
  created?: CreatedOrders;
};

/** New orders of these lines, whoever paid for them. Two pharmacies make two orders of one transaction. */
async function findPlaced({ lines, before }: StartedOf<'medicines'>): Promise<PlacedOrder[]> {
  const placed: PlacedOrder[] = [];
  for (const orderId of (await readOrderIds()).filter((id) => !before?.includes(id))) {
    const { data } = await client.query({ query: GET_ORDER_DETAILS, variables: { orderId }, fetchPolicy: 'no-cache' });
    const { pharmacyDetails, transactionDetails } = data?.pharmaOrderDetails ?? {};
    const transactionId = transactionDetails?.paymentReferenceId ?? undefined;
    if (transactionId && placed.some((one) => one.transactionId === transactionId)) continue;
    const created = await readCreated(transactionId);
    placed.push({ lines: linesIn(created, pharmacyDetails?.items, lines), transactionId, created });
  }
  return placed;
}

/** What became of an order that was begun. `payment`: its own; null: the backend knows of none. */
export async function lookForOrder(started: StartedOf<'medicines'>): Promise<{ payment: FoundPayment | null; placed: readonly PlacedOrder[] }> {
  const { transactionId, lines } = started;
  const payment = transactionId ? await findPayment(transactionId) : null;
  if (!started.isPaid && payment?.outcome !== 'captured') return { payment, placed: await findPlaced(started) };
  return { payment, placed: [{ lines: lines.map(({ id }) => id), transactionId, created: await readCreated(transactionId) }] };
}
