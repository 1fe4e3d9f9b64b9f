/*
 * Answers a caller's questions about consultations and medicine orders, and streams order changes
 * to a subscriber. Both consultation queries run `catchUp` before they read the shared world, keep
 * the caller's own events and shape them with `activity`. Orders are read as parts, whose status
 * is worked out afresh on every read, so the subscription polls and compares.
 */
import { Repeater } from 'graphql-yoga';

import { type Area, type Context, Refusal } from '../area';
import { catchUp } from '../booking/course';
import { eventRecord } from '../booking/records';
import type { Consultation } from '../booking/world';
import type { Order } from '../orders/index';
import { isDone, ownParts, partsOf, statusOf } from '../orders/parts';
import { paged, type Paging } from '../paging';
import { dayInManila } from '../scalars';
import { now, world } from '../world';

/**
 * The pattern has no anchors, so a longer status that contains one of these words counts as over
 * too.
 */
const isOver = ({ status }: Consultation) => /cancelled|declined|completed|no_show/.test(status);

function activity(event: Consultation, origin: string) {
  const doctor = world.doctors[event.doctorId];
  const { roomUrl } = event.conferenceData;
  // A relative path is resolved against the origin, while an absolute URL stays as it is.
  const profilePicture = doctor?.signedUrl && new URL(doctor.signedUrl, origin).href;
  return {
    _id: event._id,
    service: event.service,
    status: event.status,
    startDate: event.start,
    endDate: event.end,
    roomUrl: roomUrl?.startsWith('/') ? origin + roomUrl : roomUrl,
    doctor: doctor ? { ...doctor, profilePicture } : { firstName: 'VeloraMD', lastName: 'doctor on duty' },
    specialization: [eventRecord(event).specialization],
  };
}

function activities(_: unknown, __: unknown, { caller, origin }: Context) {
  catchUp();
  // Start times are compared as text, which gives time order as long as they share one ISO form.
  const own = Object.values(world.consultations)
    .filter((event) => event.owner === caller.number && !isOver(event))
    .sort((one, other) => one.start.localeCompare(other.start));
  // An unfinished event of an earlier day still counts as today's. On 10 June in Manila, a start
  // of 2025-06-10T16:30Z is 00:30 on 11 June there, so it is upcoming.
  const isToday = ({ start }: Consultation) => dayInManila(Date.parse(start)) <= dayInManila(now());
  const list = (events: Consultation[]) => events.map((event) => activity(event, origin));
  const settled = own.filter(({ status }) => status !== 'pending');
  return {
    todaysEvents: list(settled.filter(isToday)),
    upcomingEvents: list(settled.filter((event) => !isToday(event))),
    pendingEvents: list(own.filter(({ status }) => status === 'pending')),
  };
}

/** A customer's orders, each whenever it has moved on: they go their way by the clock. */
const moves = (customerId: string) =>
  new Repeater<ReturnType<typeof partsOf>[number]>(async (push, stop) => {
    // An account without a profile has no client id, so its orders match no customer.
    const isOwn = ({ number, paidAt }: Order) => paidAt !== undefined && world.accounts[number]?.profile?.externalClientId === customerId;
    const read = () => Object.values(world.medicineOrders).filter(isOwn).flatMap(partsOf);
    // What stands at the start counts as told; a part that turns up later has no entry and is
    // pushed at once.
    const told = new Map(read().map((part) => [part.pharmacyDetails._id, statusOf(part)]));
    const timer = setInterval(() => {
      for (const part of read()) {
        const [id, status] = [part.pharmacyDetails._id, statusOf(part)];
        if (told.get(id) !== status) void push(part);
        told.set(id, status);
      }
    }, 500);
    // `stop` resolves when the subscriber leaves; without the cleanup after it the timer would
    // poll on.
    await stop;
    clearInterval(timer);
  });

type Listed = { limit?: number; page?: number; status?: 'ongoing_orders' | 'past_orders' };

export const activityLists: Area = {
  folder: __dirname,
  resolvers: {
    Query: {
      getUserActivities: activities,
      getUserConsultsEvents(_, { dateSort, ...paging }: Paging & { dateSort?: 'asc' | 'desc' }, { caller, origin }) {
        catchUp();
        const own = Object.values(world.consultations)
          .filter(({ owner }) => owner === caller.number)
          .sort((one, other) => one.start.localeCompare(other.start));
        // `reverse` works in place, which is fine here because `filter` made a new array.
        return paged(dateSort === 'desc' ? own.reverse() : own, paging, (event) => activity(event, origin));
      },
      pharmaOrderList(_, { limit = 10, page = 1, status }: Listed, context) {
        const all = ownParts(context);
        const wanted = status ? all.filter((order) => isDone(order) === (status === 'past_orders')) : all;
        // Pages count from 1: page 2 with limit 10 takes items 10 to 19, and a page past the end
        // is empty.
        return { docs: wanted.slice((page - 1) * limit, page * limit) };
      },
    },
    Subscription: {
      pharmaOrderUpdates: {
        subscribe(_, { customerId }: { customerId?: string }) {
          if (!customerId) throw new Refusal('Whose orders?');
          return moves(customerId);
        },
      },
    },
  },
  seed: () => ({}),
};
