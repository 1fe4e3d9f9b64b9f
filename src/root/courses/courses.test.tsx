import { array, assert, asyncProperty, constantFrom, nat, option, record } from 'fast-check';

import { client } from '../../services/client';
import { storage } from '../../platform/storage';
import * as payAgain from '../../services/payments/payAgainQuestion';
import * as payBeside from '../../services/payments/payBeside';
import { type Started, startedPurchases } from '../../services/purchases/startedPurchases';
import { unread } from '../../services/purchases/tell';
import { createBackend, lines, type Moving, type Payment, type Wish } from './backend';
import { createPhone, pass, type Question } from './phone';

// Random courses of somebody who wants one thing, over the app's own payments, purchases and requests. Four rules hold:
// nobody is charged twice unless they chose it in a question that said so; whoever follows the first answer pays for
// what they see; whoever goes on gets it; and Home says of nothing that they have that it wasn't bought. A failure tells
// its course, what was asked, and the seed.

jest.mock('../../services/client', () => ({ client: { subscribe: () => ({ subscribe: () => ({ unsubscribe: () => undefined }) }) } }));
jest.mock('../../platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('expo-crypto', () => ({
  CryptoDigestAlgorithm: {},
  randomUUID: jest.requireActual<typeof import('node:crypto')>('node:crypto').randomUUID,
  digestStringAsync: async (_: string, text: string) => text,
}));

/** The same courses each time, so that a failure is the latest change's. `COURSES=5000 npm test -- unit` looks for new ones. */
const search = process.env.COURSES ? { numRuns: Number(process.env.COURSES) } : { numRuns: 500, seed: 1 };

const SECOND = 1000;
const MINUTE = 60 * SECOND;

/** How a payment begins. `cardTakes`: so long until its money moves, whatever else happens. */
const ways = {
  GCash: { method: 'PH_GCASH', line: 'good', cardTakes: 0 },
  'GCash without an answer': { method: 'PH_GCASH', line: 'no answer', cardTakes: 0 },
  VISA: { method: 'CARD', line: 'good', cardTakes: 0 },
  'VISA that takes 4 minutes': { method: 'CARD', line: 'good', cardTakes: 4 * MINUTE },
  'VISA that takes 10 minutes': { method: 'CARD', line: 'good', cardTakes: 10 * MINUTE },
  'VISA that takes for ever': { method: 'CARD', line: 'good', cardTakes: Infinity },
  'VISA that is declined after 4 minutes': { method: 'CARD', line: 'good', cardTakes: 4 * MINUTE, isDeclined: true },
  'VISA without an answer': { method: 'CARD', line: 'no answer', cardTakes: MINUTE },
  'VISA that arrives late': { method: 'CARD', line: 'late', cardTakes: MINUTE },
  'VISA whose request hangs': { method: 'CARD', line: 'hangs', cardTakes: MINUTE },
  'VISA that never arrives': { method: 'CARD', line: 'cut', cardTakes: 0 },
} as const;

const pauses = { nothing: 0, '5 seconds': 5 * SECOND, 'a minute': MINUTE, '6 minutes': 6 * MINUTE } as const;

type Round = {
  /** Which part of the order is corrected first. */
  corrects: number | null;
  pays: keyof typeof ways;
  /** To whatever is asked. The first one is the advice. */
  answer: 'first' | 'second';
  /** Whether the backend speaks of cards’ payments meanwhile. */
  isTold: boolean;
  then: keyof typeof pauses | 'pays in the wallet' | 'restart' | 'comes back after 20 minutes';
};

// What stands here more often leads to more.
const round = record<Round>({
  corrects: option(nat(1), { freq: 2 }),
  pays: constantFrom('GCash', 'GCash', 'GCash', 'VISA that arrives late', 'VISA that arrives late', ...(Object.keys(ways) as (keyof typeof ways)[])),
  answer: constantFrom('first', 'second'),
  isTold: constantFrom(true, true, true, true, false),
  then: constantFrom('nothing', 'nothing', 'nothing', 'nothing', 'nothing', '5 seconds', 'a minute', '6 minutes', 'pays in the wallet', 'restart', 'comes back after 20 minutes'),
});

// What changes nothing is left out of a counterexample.
const courses = array(option(round, { freq: 20 }), { maxLength: 6 });

/** What is wanted, and what of it is corrected: there and back. */
const maria = { patient: 'Maria', reason: 'Cough' };
const reasons = [{ reason: 'Fever' }, { reason: 'Cough' }];
const patients = [{ patient: 'Lucas' }, { patient: 'Maria' }];
const times = [{ schedule: '2026-03-07T10:00:00+08:00' }, { schedule: '2026-03-07T09:00:00+08:00' }];
const [video, chat] = [{ service: 'on_demand_video_gp', roomCode: 'video' }, { service: 'on_demand_chat_gp', roomCode: 'chat' }];
const specialist = { service: 'on_demand_video_specialist', roomCode: undefined };
const counselor = { service: 'on_demand_chat_gp', roomCode: 'VELORA_CHAT_MH' };
const wishes: [string, Wish, Partial<Wish>[][]][] = [
  ['medicines', { address: 'home', line: lines[0] }, [[{ address: 'office' }, { address: 'home' }], [{ line: lines[1] }, { line: lines[0] }]]],
  ['a booked consultation', { ...maria, service: 'scheduled_video', schedule: '2026-03-07T09:00:00+08:00' }, [reasons, patients]],
  ['a consultation at a time that suits', { ...maria, service: 'scheduled_video', schedule: '2026-03-07T09:00:00+08:00' }, [reasons, times]],
  ['whoever is on duty', { ...maria, ...video }, [reasons, [chat, video]]],
  ['whoever can help', { ...maria, ...video }, [[specialist, video], [counselor, video]]],
];

/** Whether a question about a consultation says that another one costs again. */
const saysSo = ({ text }: Question) => /charge|is paid|have paid for/.test(text);

/** Whom it is for, so that a second one is asked about whatever paid for the first. */
function subjectOf({ order: { wish } }: Payment): string {
  if ('address' in wish) return wish.line;
  if (wish.roomCode === counselor.roomCode) return 'counselor';
  return wish.service.endsWith('_gp') ? 'on duty' : 'specialist';
}

/** A card’s money is always asked about, unless the backend never named its order; a wallet’s was the person’s own doing. */
const isAskedAbout = ({ method, hasNoAnswer, order }: Payment) => method === 'CARD' && !(hasNoAnswer && 'address' in order.wish);

const { askWhetherToPayAgain } = payAgain;
const { mayPayBeside } = payBeside;

async function follow(wish: Wish, corrections: Partial<Wish>[][], course: readonly (Round | null)[]): Promise<void> {
  jest.clearAllTimers();
  jest.clearAllMocks();
  await startedPurchases.change(() => []);
  await storage.remove('unseenPayments');
  let fault: string | undefined;
  const backend = createBackend((moving) => {
    // Of a start without an answer nobody knows after a minute whether it has come to anything.
    const unread = moving.filter((one) => !isAgreed(one) && !(one.hasNoAnswer && 'address' in wish && Date.now() - one.sentAt >= MINUTE));
    if (unread.length > 0) fault ??= `Another payment begins while ${unread.map(({ id = 'a request' }) => id).join(' and ')} moves, of which nobody has read`;
  });
  Object.assign(client, { query: backend.answer, mutate: backend.answer });
  const phone = createPhone(wish);
  // Nothing stays from the course before.
  phone.restart();
  const diary: string[] = [];
  const fail = (what: string) => {
    throw new Error([what, ...diary].join('\n'));
  };

  let isAdvised = true;
  /** Whoever wants it in the end doesn't say “Not now” for ever. */
  let isTheEnd = false;
  /** The person has read that these may still charge, and wanted another one all the same. */
  const agreed = new Set<string | undefined>();
  /** The same of all that was sent until then, and of all that got no answer. */
  const agreedUntil = { all: 0, unanswered: 0 };
  function isAgreed({ id, sentAt, hasNoAnswer }: Moving): boolean {
    return agreed.has(id) || sentAt <= (hasNoAnswer ? Math.max(agreedUntil.all, agreedUntil.unanswered) : agreedUntil.all);
  }
  const agree = (paymentId: string | null | undefined) => (paymentId ? void agreed.add(paymentId) : void (agreedUntil.unanswered = Date.now()));
  jest.spyOn(payAgain, 'askWhetherToPayAgain').mockImplementation(async (earlier, ...asked) => {
    const isAgain = await askWhetherToPayAgain(earlier, ...asked);
    if (isAgain && !isAdvised) agree(earlier.paymentId);
    return isAgain;
  });
  jest.spyOn(payBeside, 'mayPayBeside').mockImplementation(async (order, known, signal) => {
    const before = new Set(known);
    const isBoth = await mayPayBeside(order, known, signal);
    const named = (await startedPurchases.own()).filter(({ id }) => known.has(id) && !before.has(id));
    named.forEach(({ paymentId }) => agree(paymentId));
    return isBoth;
  });
  function choose(question: Question): string {
    if (isTheEnd && question.answers[0] === 'Not now') isAdvised = false;
    const answer = question.answers[isAdvised ? 0 : 1] ?? question.answers[0];
    diary.push(`    “${question.text}” ${question.answers.join(' / ')}: ${answer}`);
    // Where there are three, the second is for another consultation.
    if (!isAdvised && question.answers.length > 2 && saysSo(question)) agreedUntil.all = Date.now();
    return answer;
  }

  const parts = corrections.map((part) => [...part]);
  /** The page that can be paid in the wallet, also once it was left. Nobody does so who has begun to pay in another way since. */
  let page: string | undefined;

  async function go({ corrects, pays, answer, isTold, then }: Round) {
    // Whatever somebody does takes them a moment.
    await pass(SECOND);
    const part = parts[(corrects ?? 0) % parts.length];
    // Nobody gets past a question.
    const news = corrects === null || phone.isAsked() ? undefined : part[0];
    diary.push(`${news ? `corrects ${JSON.stringify(news)}, ` : ''}pays by ${pays}${isTold ? '' : ', of which nobody tells'}, then: ${then}`);
    if (news) {
      part.push(part.shift()!);
      // Whoever wants another service or time has given the page of the first one up.
      if ('service' in news || 'schedule' in news) page = undefined;
      await phone.correct(news);
    }

    const { method, ...how } = ways[pays];
    isAdvised = answer === 'first';
    Object.assign(backend.next, { isDeclined: false }, how, { refusesToTell: !isTold });
    await phone.pay(method, choose);
    if (phone.page() || phone.isWaiting()) page = phone.page();
    const sold = backend.payments.find(({ id }) => id === phone.page())?.order.wish;
    const isSeen = Object.entries(phone.shown()).every(([what, value]) => !sold || sold[what as keyof Wish] === value);
    if (isAdvised && !isSeen) fail(`The page is for ${JSON.stringify(sold)}, the checkout shows ${JSON.stringify(phone.shown())}`);

    if (then === 'restart') phone.restart();
    else if (then === 'comes back after 20 minutes') {
      phone.restart();
      await pass(20 * MINUTE);
    } else if (then !== 'pays in the wallet') await pass(pauses[then]);
    else if (page) {
      await pass(30 * SECOND);
      if (!phone.isOver()) backend.payInWallet(page);
    }
    if (fault) fail(fault);
    diary.push(`    ${backend.payments.map((one) => `${one.id} by ${one.method}${backend.isPaid(one) ? ': paid' : ''}`).join(', ')}`);
  }

  for (const next of course) if (next && !phone.isOver()) await go(next);
  diary.push('Then they go on until they have it:');
  isTheEnd = true;
  for (let minutes = 0; minutes < 6 && !phone.isOver(); minutes += 1) {
    await go({ corrects: null, pays: 'GCash', answer: minutes % 2 ? 'second' : 'first', isTold: true, then: 'pays in the wallet' });
    await pass(10 * SECOND + minutes * MINUTE);
  }
  if (!phone.isOver()) fail('Whoever goes on never gets it');
  phone.close();
  await pass(10 * MINUTE);
  // Of a start without an answer its consultation tells.
  const isOf = ({ paymentId, ...started }: Started) => ({ id, order }: Payment) => (paymentId ? id === paymentId : 'eventId' in started && order.id === started.eventId);
  const news = (await unread()).results.flatMap(({ result }) => (result.kind === 'declined' ? backend.payments.find(isOf(result.started))! : []));
  const wishOf = ({ order }: Payment) => JSON.stringify({ ...order.wish, reason: undefined });
  const isBought = (one: Payment) => backend.payments.some((other) => backend.isPaid(other) && !other.order.isCancelled && wishOf(other) === wishOf(one));
  if (news.some(isBought)) fail(`They have it, and Home says that nothing was bought, by ${news.map(({ id }) => id).join(' and ')}`);
  const charges = backend.payments.filter((one) => backend.isPaid(one) && !isAgreed(one));
  const isTwice = (one: Payment, index: number) => charges.slice(index + 1).some((later) => isAskedAbout(one) || subjectOf(one) === subjectOf(later));
  if (charges.some(isTwice)) fail(`Charged twice, by ${charges.map(({ id }) => id).join(' and ')}`);
}

beforeEach(() => jest.useFakeTimers({ now: Date.parse('2026-03-05T09:00:00+08:00') }));

test.each(wishes)(
  'somebody wants %s',
  (_, wish, corrections) => assert(asyncProperty(courses, (course) => follow(wish, corrections, course)), search),
  // A long search ends by itself.
  3_600_000,
);
