import {
  orderStatusCancelled, orderStatusDeclined, orderStatusDelivered, orderStatusFailed, orderStatusNoRider, orderStatusOnTheWay, orderStatusProcessing,
  orderStatusSubmitted, orderStatusWithdraw,
} from '../../assets/images/images';
import type { ListedOrder } from '../../graphql/OrderListQueries';
import { getLatestDate } from '../../utils/CommonUtils';

export type OrderRow = { status: string; orderId: string; pharmacy?: string };

type Step = { status: string | null; createdAt: string | null };

/** Where an order stands: its latest step, wherever the backend lists it. A step without a date hides no order. */
export const latestStep = <One extends Step>(timeline: readonly One[] | null | undefined) =>
  getLatestDate<One>((timeline ?? []).filter(({ createdAt }) => createdAt), 'createdAt') ?? timeline?.[0];

/** An order by where it stands now. One without any status is none yet. */
export function mapOrders({ pharmacyDetails }: ListedOrder): OrderRow[] {
  const { _id: orderId, orderStatusTimeline, fulfillments } = pharmacyDetails ?? {};
  const status = latestStep(orderStatusTimeline)?.status;
  if (!orderId || !status) return [];
  const [first] = (Array.isArray(fulfillments) ? fulfillments : []) as { store?: { alias?: string } }[];
  return [{ status, orderId, pharmacy: first?.store?.alias }];
}

/** The rows after an event: a new order stands on top, a known one moves on in its place. */
export function withNews(rows: OrderRow[], told: OrderRow): OrderRow[] {
  const isKnown = rows.some(({ orderId }) => orderId === told.orderId);
  if (!isKnown || told.status === 'new') return [told, ...rows.filter(({ orderId }) => orderId !== told.orderId)];
  return rows.map((row) => (row.orderId === told.orderId ? { ...row, status: told.status } : row));
}

type Look = { title: string; line: string; picture: number; step: number | 'done' | 'abort' };

/** What an order's status means to the person who waits for it. */
export const orderLooks: Partial<Record<string, Look>> = {
  new: { title: 'Order Submitted', line: 'Your order has been submitted to pharmacy', picture: orderStatusSubmitted, step: 0 },
  in_progress: { title: 'Order Processing', line: 'The pharmacy is now preparing your order', picture: orderStatusProcessing, step: 1 },
  in_transit: { title: 'Order is on the way', line: 'Your rider is delivering your order', picture: orderStatusOnTheWay, step: 2 },
  completed: { title: 'Order Delivered', line: 'Your order has been delivered', picture: orderStatusDelivered, step: 'done' },
  declined: { title: 'Order Declined', line: 'No pharmacy can process your order', picture: orderStatusDeclined, step: 'abort' },
  failed: { title: 'Order Failed', line: 'Error occured while processing your order', picture: orderStatusFailed, step: 'abort' },
  cancelled: { title: 'Order Cancelled', line: 'Pharmacy cancelled your order', picture: orderStatusCancelled, step: 'abort' },
  booking_failed: { title: 'No rider found at the moment', line: 'We will rebook your order once we found a rider', picture: orderStatusNoRider, step: 2 },
  withdraw: { title: 'Order Withdrawn', line: 'You have cancelled your order', picture: orderStatusWithdraw, step: 'abort' },
};
