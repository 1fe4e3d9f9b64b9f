import { filter, map, pipe } from 'graphql-yoga';

import { type Area, type Context, Refusal } from '../area';
import { catchUp } from '../booking/course';
import { eventRecord } from '../booking/records';
import type { Consultation } from '../booking/world';
import { listen } from '../events';
import { createdOrders } from '../orders/created';
import type { Order } from '../orders/index';
import { dayInManila } from '../scalars';
import { now, world } from '../world';

declare module '../world' {
  interface World {
    /** When orders were withdrawn, in milliseconds, by their ids. */
    withdrawnOrders: Record<string, number>;
  }
}

const isOver = ({ status }: Consultation) => /cancelled|declined|completed|no_show/.test(status);

function activity(event: Consultation, origin: string) {
  const doctor = world.doctors[event.doctorId];
  const { roomUrl } = event.conferenceData;
  return {
    _id: event._id,
    service: event.service,
    status: event.status,
    startDate: event.start,
    endDate: event.end,
    roomUrl: roomUrl?.startsWith('/') ? origin + roomUrl : roomUrl,
    doctor: doctor ? { ...doctor, profilePicture: doctor.signedUrl } : { firstName: 'VeloraMD', lastName: 'doctor on duty' },
    specialization: [eventRecord(event).specialization],
  };
}

function activities(_: unknown, __: unknown, { caller, origin }: Context) {
  catchUp();
  const own = Object.values(world.consultations)
    .filter((event) => event.owner === caller.number && !isOver(event))
    .sort((one, other) => one.start.localeCompare(other.start));
  const isToday = ({ start }: Consultation) => dayInManila(Date.parse(start)) <= dayInManila(now());
  const list = (events: Consultation[]) => events.map((event) => activity(event, origin));
  const settled = own.filter(({ status }) => status !== 'pending');
  return {
    todaysEvents: list(settled.filter(isToday)),
    upcomingEvents: list(settled.filter((event) => !isToday(event))),
    pendingEvents: list(own.filter(({ status }) => status === 'pending')),
  };
}

/** How long after the payment an order reaches each step, in seconds. */
const steps = [
  { status: 'new', after: 0 },
  { status: 'in_progress', after: 30 },
  { status: 'in_transit', after: 120 },
  { status: 'completed', after: 1800 },
];

function perStore({ priced, transactionId }: Order, id: string) {
  const group = priced.items.find(({ store }) => id === `${transactionId}-${store._id}`);
  return group && { totalAmount: group.totalAmount, shoppersFee: group.shoppersFee, deliveryFee: group.deliveryFee, grandTotal: group.grandTotal, discounts: group.discount };
}

/** The pharmacies' parts of an order, each on its own way. */
function parts(order: Order) {
  const paidAt = order.paidAt ?? now();
  const wayOf = (id: string) => [...steps, ...(world.withdrawnOrders[id] ? [{ status: 'withdraw', after: (world.withdrawnOrders[id] - paidAt) / 1000 }] : [])];
  const timelineOf = (id: string) => wayOf(id)
    .filter(({ after }) => !world.withdrawnOrders[id] || paidAt + after * 1000 <= world.withdrawnOrders[id])
    .map(({ status, after }) => ({ status, createdAt: paidAt + after * 1000 }))
    .filter(({ createdAt }) => createdAt <= now())
    .reverse();
  return createdOrders(order).successfulOrdersData.map(({ orderData, transaction }) => ({
    pharmacyDetails: {
      _id: orderData._id,
      items: orderData.items,
      destinationInfo: order.destinationInfo,
      destinationAddress: order.destinationAddress,
      total: orderData.total,
      arrival: 'Within the day',
      orderStatusTimeline: timelineOf(orderData._id).map(({ status, createdAt }) => ({ status, createdAt: new Date(createdAt).toISOString() })),
      fulfillments: orderData.stores.map(({ store }) => ({
        store: { ...store, alias: store.name, partner: { alias: store.company.name, logo: { logoSignedUrl: store.company.logo.signedUrl } } },
        fulfilledTotal: orderData.total,
        fulfilledItems: orderData.items,
      })),
    },
    transactionDetails: {
      _id: transaction._id,
      paymentReferenceId: order.transactionId,
      createdAt: new Date(paidAt).toISOString(),
      data: { perStore: perStore(order, orderData._id) },
    },
    paymentDetails: { id: order.paymentId ?? 'free', method: world.payments[order.paymentId ?? '']?.method ?? 'GRATIS' },
  }));
}

const isDone = ({ pharmacyDetails }: ReturnType<typeof parts>[number]) => ['completed', 'withdraw'].includes(pharmacyDetails.orderStatusTimeline[0]?.status);

const ownParts = ({ caller }: Context) =>
  Object.values(world.medicineOrders)
    .filter(({ number, paidAt }) => number === caller.number && paidAt !== undefined)
    .reverse()
    .flatMap(parts);

const ownOrder = (id: string, context: Context) => ownParts(context).find(({ pharmacyDetails }) => pharmacyDetails._id === id);

type Listed = { limit?: number; page?: number; status?: 'ongoing_orders' | 'past_orders' };

export const activityLists: Area = {
  folder: __dirname,
  resolvers: {
    Query: {
      getUserActivities: activities,
      pharmaOrderDetails: (_, { orderId }: { orderId: string }, context) => ownOrder(orderId, context) ?? null,
      pharmaOrderList(_, { limit = 10, page = 1, status }: Listed, context) {
        const all = ownParts(context);
        const wanted = status ? all.filter((order) => isDone(order) === (status === 'past_orders')) : all;
        return { docs: wanted.slice((page - 1) * limit, page * limit) };
      },
    },
    Mutation: {
      pharmacyCancelOrder(_, { orderId }: { orderId: string }, context) {
        const order = ownOrder(orderId, context);
        if (order?.pharmacyDetails.orderStatusTimeline[0]?.status !== 'new') throw new Refusal('The pharmacy is already preparing your order.');
        world.withdrawnOrders[orderId] = now();
        return ownOrder(orderId, context);
      },
    },
    Subscription: {
      pharmaOrderUpdates: {
        subscribe(_, { customerId }: { customerId?: string }) {
          if (!customerId) throw new Refusal('Whose orders?');
          const isOwn = ({ number }: Order) => world.accounts[number]?.profile?.externalClientId === customerId;
          return pipe(listen<string>('medicineOrder'), map((id) => world.medicineOrders[id]), filter(isOwn), map((order) => parts(order)[0]));
        },
      },
    },
  },
  seed: () => ({ withdrawnOrders: {} }),
};
