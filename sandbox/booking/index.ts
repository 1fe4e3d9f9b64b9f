/*
 * Serves the booking part of the GraphQL API and its few plain HTTP routes. Resolvers look a
 * consultation up in world.consultations under the caller's number, pass it to the modules for
 * reserving, pricing or cancelling, and send it out through eventRecord. Live updates take a
 * separate path: the changed hook compares each status with the one before and publishes the ids
 * that differ, and the subscriptions filter that stream and read the current record. Importing
 * './order' is needed for its side effect, which makes consultations something that can be paid
 * for.
 */
import { randomUUID } from 'node:crypto';

import { filter, map, pipe } from 'graphql-yoga';

import { type Area, type Context, Refusal, Reply, route } from '../area';
import { listen, publish } from '../events';
import { pastConsultation } from '../records';
import { isoNow, world } from '../world';
import './order';
import { catchUp, countdown, timeToAnswer, timeToPay } from './course';
import { type Discounts, priceLines, priceRows, totalOf } from './prices';
import { patientVolume, proTips } from './proTips';
import { eventRecord, snapshot } from './records';
import { ratingTags, roomRoutes } from './rooms';
import { cancelConsultation, cancelReservation, cancelReservations, ownEvent, reserve } from './reserve';
import { verifyVoucher } from './vouchers';
import type { Consultation, Line } from './world';

/**
 * catchUp has to run before the lookup, so that the caller's checks on status and payment see its
 * effects. Somebody else's consultation gets the same 404 as an id that doesn't exist, because
 * ownEvent returns undefined for both.
 */
function knownEvent(id: string, context: Context): Consultation {
  catchUp();
  const event = ownEvent(id, context);
  if (!event) throw new Refusal('There is no such consultation.', 404);
  return event;
}

/**
 * Values stay positive here even for a discount: its `discount` flag is what tells the reader to
 * subtract. A 20% discount on 350 travels as "70.00" with discount true.
 */
const summaryLine = ({ type, value, ...line }: Line) => ({ ...line, type: type === 'PromoDiscount' ? 'promo' : type, unit: 'PHP', value: value.toFixed(2) });

type Asked = Discounts & { eventId: string; medicalCertificate: boolean; usageId?: number };

/** Also of an event that is paid already. The last question decides whether the plan pays. */
function orderSummary(_: unknown, { eventId, medicalCertificate, usageId, ...discounts }: Asked, context: Context) {
  const event = knownEvent(eventId, context);
  // Leaving out usageId clears an earlier choice of plan credit, and null becomes undefined
  // because pricing tests for undefined. Once paid, the event keeps the credit it was paid with.
  // priceLines may still drop the id if it is not the owner's current credit.
  if (!event.paid) event.usageId = usageId ?? undefined;
  const lines = priceLines(event, discounts, medicalCertificate);
  return { breakdown: lines.map(summaryLine), totalPayment: totalOf(lines).toFixed(2) };
}

/**
 * Only ids travel through the channel. The record is built when the message is handled, so a
 * subscriber gets the consultation as it stands then, not as it stood when the id was published.
 */
const follow = (wanted: string) =>
  pipe(
    listen<string>('consultation'),
    filter((id) => id === wanted),
    map((id) => eventRecord(world.consultations[id])),
  );

const ended = (status: string, wanted: string) => pipe(follow(wanted), filter((event) => event.status === status));

type Rated = { eventId: string; userId: string; rating: number; doctorId: string; tags?: string[]; notes?: string };

export const booking: Area = {
  folder: __dirname,
  resolvers: {
    Query: {
      getConsultationEventById(_, { eventId }: { eventId: string }, context) {
        catchUp();
        const event = ownEvent(eventId, context) ?? pastConsultation(eventId, context);
        return event ? eventRecord(event) : null;
      },
      transactionSnapshot(_, { transactionId }: { transactionId: string }, { caller }) {
        const event = Object.values(world.consultations).find((one) => one.owner === caller.number && one.transactionId === transactionId);
        return event?.paid ? snapshot(event, event.paid) : null;
      },
      onDemandConsultationGPPricesV2: (_, { service }: { service: string }, context) => priceRows(service, context),
      getOndemandWaitingTime: () => ({ waitingTime: 300 }),
      getConsultationProTip: (_, __, { origin }) => proTips(origin),
      getRatingTags: () => ratingTags,
      patientEnteredWaitingRoomEmailNotification: () => true,
      consultationOrderSummary: orderSummary,
      verifyVoucher,
    },
    Mutation: {
      reserveConsultationEvent: async (_, request, context) => eventRecord(await reserve(request, context)),
      cancelConsultationReservation: (_, { eventId }: { eventId: string }, context) => eventRecord(cancelReservation(eventId, context)),
      cancelConsultationReservations: (_, __, context) => cancelReservations(context).map(eventRecord),
      cancelConsultation: (_, request, context) => eventRecord(cancelConsultation(request, context)),
      updateConsultationEventData(_, { eventId, medCert }: { eventId: string; medCert?: boolean }, context) {
        const event = knownEvent(eventId, context);
        // `!= null` lets false through, so a certificate can be withdrawn again, while an omitted
        // value changes nothing. After the payment the request is ignored and the record comes
        // back as it was.
        if (!event.paid && medCert != null) event.data.medCert = medCert;
        return eventRecord(event);
      },
      addDoctorRating(_, { eventId, doctorId, userId, rating, tags = [], notes = '' }: Rated, context) {
        const event = knownEvent(eventId, context);
        // Both ids must match the consultation, so a rating can't be filed under another doctor or
        // another member of the family.
        if (event.doctorId !== doctorId || event.patientId !== userId) throw new Refusal('This consultation was with somebody else.');
        if (rating < 1 || rating > 5) throw new Refusal('A rating goes from 1 to 5.');
        const given = { _id: randomUUID(), eventId, doctorId, patientId: userId, rating, tags, notes, createdAt: isoNow(), updatedAt: isoNow() };
        world.ratings.push(given);
        return given;
      },
    },
    ConferenceData: {
      // A room lies on this server, a chat doesn't.
      roomUrl: ({ roomUrl }: Consultation['conferenceData'], _, { origin }) => (roomUrl?.startsWith('/') ? origin + roomUrl : roomUrl),
    },
    Subscription: {
      onDemandConsultationStatus: { subscribe: (_, { eventId }: { eventId: string }) => follow(eventId) },
      consultationEventDone: { subscribe: (_, { eventId }: { eventId: string }) => ended('completed', eventId) },
      consultationSessionEnded: { subscribe: (_, { eventId }: { eventId: string }) => pipe(ended('completed', eventId), map(() => true)) },
      consultationDoctorNoShow: { subscribe: (_, { eventId }: { eventId: string }) => pipe(ended('doctor_no_show', eventId), map((event) => ({ event }))) },
      onDemandPaymentTimer: { subscribe: (_, { eventId }: { eventId: string }) => countdown(eventId, timeToPay) },
      consultationOnDemandSpecialistTimer: { subscribe: (_, { eventId }: { eventId: string }) => countdown(eventId, timeToAnswer) },
    },
  },
  routes: [
    ...roomRoutes,
    route('GET /pro-tips/:day', undefined, ({ params }) => {
      const drawing = patientVolume(params.day);
      return drawing ? new Reply(drawing, 'image/svg+xml') : new Reply('No such picture', 'text/plain', 404);
    }),
  ],
  changed(before) {
    // A new consultation has no earlier status, so it counts as changed and is published as well.
    // Changes to other fields are not noticed here, which is why openRoom publishes for itself.
    for (const [id, { status }] of Object.entries(world.consultations)) if (before.consultations?.[id]?.status !== status) publish('consultation', id);
  },
  seed: () => ({
    consultations: {},
    ratings: [],
    booking: { doctorsAnswer: 'accept', answerAfter: 10, timeToAnswer: 180, timeToPay: 600 },
  }),
};
