import type { DocumentNode, FieldNode, OperationDefinitionNode } from 'graphql';

import { Refused, Unanswered } from '../../services/failure';
import { wait } from '../../utils/wait';

/** What is bought: a line of the cart for an address, or a consultation as its patient asks for it. */
export type Wish = { address: string; line: string } | { service: string; roomCode?: string; schedule?: string; patient: string; reason: string };

/** What becomes of a request to begin a payment. "hangs": for so long that the phone gives it up. "late": the backend gets it only after that. */
export type Line = 'good' | 'no answer' | 'hangs' | 'late' | 'cut';

/** Each start for medicines makes one; a consultation is one for all its payments. */
type Order = { id: string; wish: Wish; at: number; isCancelled?: boolean };

export type Payment = {
  id: string;
  order: Order;
  method: string;
  /** By the phone; the backend may get it later. */
  sentAt: number;
  at: number;
  /** When its money moves. A card's does so by itself, whatever becomes of the order. */
  paidAt: number;
  /** Its money never moves, which is known by then. */
  declinedAt?: number;
  hasNoAnswer: boolean;
};

export const cartLine = (id: string) => ({ _id: id, sku: { _id: 'sku' }, quantity: 1 });
/** The same medicine, put into the cart anew. */
export const lines = ['line', 'anew'];
export const priceOf = (wish: Wish): number => ('service' in wish && wish.service.includes('chat') ? 150 : 350);

const PAGE_LIFE = 15 * 60_000;
const LATE = 20_000;
const LONGEST = 50_000;

type Variables = Record<string, string> & { input: { eventId: string; addressId: string; itemIds: string[]; method: string } };

/** A card's payment whose money will move by itself, or a request for one that is on its way. */
export type Moving = Pick<Payment, 'sentAt' | 'hasNoAnswer'> & { id?: string };

/**
 * As much of the backend as somebody meets who pays. What holds at a moment follows from what was done when. `watch` hears
 * what moves whenever the phone sends the request for another payment.
 */
export function createBackend(watch: (moving: Moving[]) => void) {
  const orders: Order[] = [];
  const payments: Payment[] = [];

  const isPaid = ({ paidAt }: Payment) => paidAt <= Date.now();
  const isDeclined = ({ declinedAt = Infinity }: Payment) => declinedAt <= Date.now();
  const hasMoney = (order: Order) => payments.some((one) => one.order === order && isPaid(one));
  const isExpired = (payment: Payment) => !isPaid(payment) && Date.now() - payment.at > PAGE_LIFE;
  /** Nobody can pay on its page any more. */
  const isClosed = ({ order, method }: Payment) => method !== 'CARD' && (order.isCancelled === true || hasMoney(order));

  function add(wish: Wish): Order {
    orders.push({ id: `order ${orders.length + 1}`, wish, at: Date.now() });
    return orders[orders.length - 1];
  }

  const recordOf = (payment: Payment) => ({
    paymentId: payment.id,
    transactionId: payment.order.id,
    method: payment.method,
    amount: priceOf(payment.order.wish),
    status: isPaid(payment) ? 'CAPTURED' : isClosed(payment) || isDeclined(payment) ? 'FAILED' : 'PENDING',
    isExpired: isExpired(payment),
    checkoutUrl: payment.method === 'CARD' ? null : payment.id,
  });

  function consultationOf(order: Order) {
    const { id, wish, at } = order;
    const { service, roomCode, schedule, patient, reason } = wish as Extract<Wish, { service: string }>;
    const paid = service.startsWith('scheduled') ? 'pending' : 'patient_paid_ondemand';
    const createdAt = new Date(at).toISOString();
    return {
      _id: id, transactionId: id, service, createdAt, start: schedule ?? createdAt, startDate: schedule ?? createdAt,
      status: order.isCancelled ? 'patient_cancelled' : hasMoney(order) ? paid : 'reserved',
      requestBy: { id: patient }, requestTo: { id: 'doctor' }, data: { reason }, conferenceData: { meetingId: roomCode },
    };
  }

  const lineOf = ({ wish }: Order) => (wish as { line: string }).line;
  const orderBy = (id: string) => orders.find((order) => order.id === id)!;
  const consultations = () => orders.filter(({ wish, isCancelled }) => 'service' in wish && !isCancelled);
  const placed = () => orders.filter((order) => 'address' in order.wish && hasMoney(order));

  /** How the next payments begin. */
  const next = { line: 'good' as Line, cardTakes: 0, isDeclined: false, refusesToTell: false };
  type How = typeof next & Pick<Payment, 'sentAt'>;

  function begin(order: Order, method: string, { line, cardTakes, isDeclined: declines, sentAt }: How) {
    if (order.isCancelled || hasMoney(order)) return { paymentInfo: null, errors: [{ message: 'This can’t be paid any more.' }] };
    const endsAt = method === 'CARD' ? Date.now() + cardTakes : Infinity;
    const ends = declines ? { paidAt: Infinity, declinedAt: endsAt } : { paidAt: endsAt };
    const payment: Payment = { id: `payment ${payments.length + 1}`, order, method, sentAt, at: Date.now(), hasNoAnswer: line !== 'good', ...ends };
    payments.push(payment);
    return { paymentInfo: recordOf(payment), errors: null };
  }

  /** Requests that the backend hasn't got yet. */
  const late = new Set<Moving>();
  const moving = () => [...late, ...payments.filter((one) => one.method === 'CARD' && !isPaid(one) && !isDeclined(one))];

  /** By the names of what the app asks for. */
  const answers: Record<string, (variables: Variables, how: How) => unknown> = {
    fetchUserDataV2: () => ({ _id: 'maria' }),
    tokenizedPaymentCards: () => null,
    transaction: ({ transactionId }) => ({ paymentId: payments.findLast(({ order }) => order.id === transactionId)?.id }),
    paymentDetails({ paymentId }) {
      const payment = payments.find(({ id }) => id === paymentId)!;
      if (next.refusesToTell && payment.method === 'CARD') throw new Refused();
      return recordOf(payment);
    },

    reserveConsultationEvent: ({ serviceType: service, roomCode, schedule, userId: patient, reason }) => ({ _id: add({ service, roomCode, schedule, patient, reason }).id }),
    cancelConsultationReservation: ({ eventId }) => void (orderBy(eventId).isCancelled = true),
    getConsultationEventById: ({ eventId }) => consultationOf(orderBy(eventId)),
    getUserActivities: () => ({ todaysEvents: consultations().map(consultationOf) }),
    transactionSnapshot: ({ transactionId }) => (hasMoney(orderBy(transactionId)) ? {} : null),
    initializePaymentV2: ({ input }, how) => begin(orderBy(input.eventId), input.method, how),

    getCartV2: () => ({ docs: [{ items: lines.filter((line) => !placed().some((order) => lineOf(order) === line)).map(cartLine) }] }),
    pharmaOrderList: () => ({ docs: placed().map(({ id }) => ({ pharmacyDetails: { _id: id } })) }),
    pharmaOrderDetails: ({ orderId }) => ({ pharmacyDetails: { items: [cartLine(lineOf(orderBy(orderId)))] }, transactionDetails: { paymentReferenceId: orderId } }),
    pharmaCreateOrderDetails: ({ transactionId }) => (hasMoney(orderBy(transactionId)) ? { successfulOrdersData: [{ orderData: { items: [cartLine(lineOf(orderBy(transactionId)))] } }] } : null),
    initializePaymentMedicineDelivery({ input }, how) {
      const [line] = input.itemIds;
      if (placed().some((order) => lineOf(order) === line)) throw new Refused('These items are not in your cart any more.');
      return begin(add({ address: input.addressId, line }), input.method, how);
    },
  };

  return {
    next,
    payments,
    isPaid,
    async answer({ query, mutation, variables = {} }: { query?: DocumentNode; mutation?: DocumentNode; variables?: object }) {
      const { selectionSet } = (query ?? mutation)!.definitions[0] as OperationDefinitionNode;
      const name = (selectionSet.selections[0] as FieldNode).name.value;
      const how = { ...next, sentAt: Date.now() };
      const act = () => answers[name](variables as Variables, how);
      if (!name.startsWith('initialize')) return { data: { [name]: act() } };
      watch(moving());
      if (how.line === 'good') return { data: { [name]: act() } };
      if (how.line === 'no answer' || how.line === 'hangs') act();
      if (how.line === 'hangs') await wait(LONGEST);
      if (how.line === 'late') {
        const request = { sentAt: how.sentAt, hasNoAnswer: true };
        if ((variables as Variables).input.method === 'CARD') late.add(request);
        void wait(LATE).then(() => late.delete(request) && act()).catch(() => undefined);
      }
      throw new Unanswered();
    },
    /** On its page, or later in the wallet's own app. */
    payInWallet(id: string): void {
      const payment = payments.find((one) => one.id === id)!;
      if (!isClosed(payment) && !isExpired(payment)) payment.paidAt = Math.min(payment.paidAt, Date.now());
    },
  };
}
