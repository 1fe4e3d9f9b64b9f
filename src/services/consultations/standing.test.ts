/*
 * Runs the standing and payment lookups against a mocked backend client. The first table pairs a
 * consultation status with a payment status and checks both what `standingOf` says and which
 * payment `findConsultationPayment` picks. The second lets the backend refuse, either from the
 * first query on or only after the event was read.
 */
import { client } from '../client';
import { Refused } from '../failure';
import { findConsultationPayment, standingOf } from './standing';

jest.mock('../client', () => ({ client: { query: jest.fn(), mutate: jest.fn() } }));

const query = jest.mocked(client.query);

const open = { paymentId: 'p', outcome: 'page' };
const captured = { paymentId: 'p', outcome: 'captured' };
const refused = { paymentId: 'p', outcome: 'refused' };
/**
 * Without an id, since a telling status or a snapshot settles it before a payment is looked up.
 */
const told = { paymentId: null, outcome: 'captured' };
const never = { paymentId: null, outcome: 'gone' };

test.each([
  ['reserved', null, 'unpaid', null],
  ['reserved', 'PENDING', 'unpaid', open],
  ['reserved', 'FAILED', 'unpaid', refused],
  ['reserved', 'FREE', 'paid', told],
  ['pending', null, 'paid', told],
  ['session_ended', null, 'paid', told],
  // Specialists accept before they are paid, too.
  ['doctor_accepted_ondemand', null, 'unpaid', null],
  ['doctor_accepted_ondemand', 'CAPTURED', 'paid', captured],
  ['system_cancelled', 'FAILED', 'over', never],
  // Nobody pays there any more.
  ['doctor_declined', 'PENDING', 'over', never],
  ['system_cancelled', 'CAPTURED', 'over', captured],
  // Words that the app doesn't know.
  ['expired', null, 'unpaid', null],
  ['payment_declined', 'FAILED', 'unpaid', refused],
  ['awaiting_payment', 'CAPTURED', 'paid', captured],
  [null, 'FREE', 'paid', told],
])('a consultation that is %s, its payment %s: %s', async (status, payment, standing, found) => {
  const event = { _id: 'e', status, transactionId: 't' };
  // Every query gets this same object and takes its own field from it. With "FREE" there is a
  // snapshot but no transaction, so `paymentOf` stops at the snapshot.
  const answers = {
    getConsultationEventById: event,
    transactionSnapshot: payment === 'FREE' ? { _id: 's' } : null,
    transaction: payment && payment !== 'FREE' ? { paymentId: 'p' } : null,
    paymentDetails: { status: payment, method: 'PH_GCASH' },
  };
  query.mockResolvedValue({ data: answers } as never);
  expect(await standingOf(event)).toBe(standing);
  // Null means that no payment was begun yet; the fallback turns it into the table's null.
  const { paymentId, outcome } = (await findConsultationPayment('e')) ?? {};
  expect(outcome ? { paymentId, outcome } : null).toEqual(found);
});

test.each([
  ['payment', null],
  ['event', 'Not allowed'],
])('a backend that won’t speak of the %s', async (what, end) => {
  const event = { data: { getConsultationEventById: { status: 'reserved', transactionId: 't' } } };
  query.mockRejectedValue(new Refused('Not allowed'));
  // The queued answer serves the first query, the event; the later ones meet the refusal.
  if (what === 'payment') query.mockResolvedValueOnce(event as never);
  const found = findConsultationPayment('e');
  await (end ? expect(found).rejects.toThrow(end) : expect(found).resolves.toBeNull());
});
