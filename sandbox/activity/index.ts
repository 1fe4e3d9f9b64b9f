import { filter, map, pipe } from 'graphql-yoga';

import { type Area, type Context, Refusal } from '../area';
import { catchUp } from '../booking/course';
import { eventRecord } from '../booking/records';
import type { Consultation } from '../booking/world';
import { listen } from '../events';
import type { Order } from '../orders/index';
import { isDone, ownParts, partsOf } from '../orders/parts';
import { paged, type Paging } from '../paging';
import { dayInManila } from '../scalars';
import { now, world } from '../world';

const isOver = ({ status }: Consultation) => /cancelled|declined|completed|no_show/.test(status);

function activity(event: Consultation, origin: string) {
  const doctor = world.doctors[event.doctorId];
  const { roomUrl } = event.conferenceData;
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
        return paged(dateSort === 'desc' ? own.reverse() : own, paging, (event) => activity(event, origin));
      },
      pharmaOrderList(_, { limit = 10, page = 1, status }: Listed, context) {
        const all = ownParts(context);
        const wanted = status ? all.filter((order) => isDone(order) === (status === 'past_orders')) : all;
        return { docs: wanted.slice((page - 1) * limit, page * limit) };
      },
    },
    Subscription: {
      pharmaOrderUpdates: {
        subscribe(_, { customerId }: { customerId?: string }) {
          if (!customerId) throw new Refusal('Whose orders?');
          const isOwn = ({ number }: Order) => world.accounts[number]?.profile?.externalClientId === customerId;
          return pipe(listen<string>('medicineOrder'), map((id) => world.medicineOrders[id]), filter(isOwn), map((order) => partsOf(order)[0]));
        },
      },
    },
  },
  seed: () => ({}),
};
