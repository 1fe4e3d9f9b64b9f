import { proxy } from 'valtio';

import { hasPage, isCardSpent, isMethodChosen, PaymentStore, type PaymentMethod } from '../../stores/PaymentStore';
import { toAmount } from '../../utils/money';
import { logEventWithDefaultKey } from '../AnalyticsLogger';
import { failureKind, NotSent, Refused } from '../failure';
import { beforePaying, NOTHING_PAID } from './beforePaying';
import { knownPayments, type Watch } from './knownPayments';
import type { PageEnd, PaymentOrder, StartedPayment } from './paymentOrder';
import { type FoundPayment, isUndecided, outcomeOf, type Outcome } from './readPayment';
import { follow, mayStart, type PaymentEvent, type Stage } from './road';
import { unseenPayments } from './unseenPayments';

/** What the road needs of the app around it. */
type Surroundings = {
  /** Shows the page of the card's bank, or that of the wallet, for as long as the stage is "person". */
  showPage: (order: PaymentOrder, page: { transactionId?: string; checkoutUrl?: string }) => Promise<PageEnd>;
  watch: Watch;
  /** False: the person doesn't pay again. The signal says that there is nothing left to ask. */
  askWhetherToPayAgain: (earlier: FoundPayment, order: PaymentOrder, signal: AbortSignal) => Promise<boolean>;
  /** False: the person doesn't pay while other money of theirs is on its way. `known`: what they have read of, and agreed to. */
  mayPayBeside: (order: PaymentOrder, known: Set<string>, signal: AbortSignal) => Promise<boolean>;
  /** Says that the order costs something else than its checkout showed. */
  tellPrice: (now: number, before: number) => void;
  /** Says to whoever has gone back to the order that its payment has failed since. */
  tellDeclined: (paymentId: string) => void;
  /** Waits until the checkout is what shows; false: it is gone. */
  inFront: () => Promise<boolean>;
  wait: (ms: number) => Promise<void>;
};

/** So long a payment may be on its way before the person reads that it is being confirmed. */
const PATIENCE = 30_000;
const PAUSE = 3000;

/** What the person has chosen to pay with. */
function methodFor({ amount, alwaysByCard }: PaymentOrder): PaymentMethod {
  if (amount <= 0 && !alwaysByCard) return 'GRATIS';
  const { paymentMethod } = PaymentStore.store;
  if (isCardSpent(PaymentStore.store)) throw new Error('Please enter the card again.');
  if (!paymentMethod || !isMethodChosen(PaymentStore.store)) throw new Error('Please choose a payment method.');
  return paymentMethod;
}

/** What waits for a press can be told that nobody does any more. */
function newAttempt() {
  const controller = new AbortController();
  const { signal } = controller;
  const left = new Promise<'left'>((resolve) => signal.addEventListener('abort', () => resolve('left')));
  return { signal, left, abort: () => controller.abort() };
}

/** To the centavo. */
const isSameAmount = (one: number, other: number) => Math.round(one * 100) === Math.round(other * 100);

/**
 * One order's way to its money. It never begins a second payment while the first can still go through, unless the
 * person wants it; and it calls nothing paid or failed that the backend hasn't. `road.ts` says where it can stand.
 */
export function createPayment({ showPage, watch, askWhetherToPayAgain, mayPayBeside, tellPrice, tellDeclined, inFront, wait }: Surroundings) {
  const store = proxy<{
    stage: Stage;
    /** Of the payment that began last. */
    transactionId?: string;
    /** It failed since its time was over: the money may have moved all the same. */
    isExpired: boolean;
    /** The payment that the page about a failure speaks of. */
    failed?: string | null;
  }>({ stage: 'idle', isExpired: false });
  const send = (event: PaymentEvent) => void (store.stage = follow(store.stage, event));
  const payments = knownPayments(watch);
  /**
   * The latest press on “Pay”. It is aborted once nobody waits for it any more: it is paid, the person has gone back, pressed
   * anew, or left the checkout. Whatever waits for it ends then; what was begun is watched until the checkout is gone.
   */
  let attempt = newAttempt();
  /** The payment that the stage speaks of. */
  let current: string | null = null;
  /**
   * A card's start without an answer, until it is surely known whether there is a payment. `order.find` may leave out such
   * a start of this checkout, so that a payment can be told from it: nothing else keeps the person from paying twice.
   */
  let doubt: { /** By a clock that nobody sets. */ until: number } | undefined;
  /** The earlier payment beside which the person pays again, until that has begun. Null: a start without an answer. */
  let agreed: string | null | undefined;
  /** Payments that may still go through, and beside which the person wants to pay all the same. */
  const known = new Set<string>();
  let isBusy = false;

  /** Ends the wait as soon as nobody waits any more. */
  const orLeft = <Answer>(answer: Promise<Answer>): Promise<Answer | 'left'> => Promise.race([answer, attempt.left]);

  // What is known of the money

  /** An earlier payment that goes through counts at any time; its failure says nothing about the present one. */
  const keepWatching = (order: PaymentOrder, paymentId: string) =>
    payments.watch(paymentId, (news) => (news === 'captured' || paymentId === current) && settle(order, news, paymentId));

  function settle(order: PaymentOrder, outcome: Outcome, paymentId = current) {
    if (isUndecided(outcome) || store.stage === 'paid') return;
    const isPaid = outcome === 'captured';
    const before = store.stage;
    store.isExpired = outcome === 'pageOver';
    send(isPaid ? 'captured' : 'refused');
    if (before === 'idle' && outcome === 'refused' && paymentId && !isBusy) tellDeclined(paymentId);
    if (store.stage === before) return;
    store.failed = paymentId;
    if ((order.service ?? 'consult') === 'consult' && paymentId && payments.wasShown(paymentId)) {
      if (isPaid) logEventWithDefaultKey('consult_successful_payment', 'landed on Payment Successful page');
      else logEventWithDefaultKey('failed_payconfirm_consult', 'landed on Failed Payment page');
    }
    if (!isPaid) return;
    payments.stopWatching();
    attempt.abort();
    void goOn(order);
  }

  /** Another purchase may lie above this one: nothing that somebody does there is taken away. */
  async function goOn(order: PaymentOrder) {
    if (!(await inFront())) return;
    order.onPaid();
    if (PaymentStore.store.isForOnce) PaymentStore.forgetCard();
  }

  /** Whether it is what this checkout has begun last, and got no answer about. A card's start brings no page. */
  const isNews = ({ paymentId, outcome }: FoundPayment) =>
    paymentId !== null && !payments.has(paymentId) && !(doubt && (outcome === 'page' || outcome === 'pageOver'));

  /**
   * The order can tell as well, and it alone where the payment has no id: asked until it does, or until there surely is no
   * payment. "never": nobody will know whether there is one.
   */
  async function askOrder(order: PaymentOrder): Promise<'never' | void> {
    const { signal } = attempt;
    const waits = () => !signal.aborted && (store.stage === 'person' || store.stage === 'gateway' || store.stage === 'unknown');
    for (let waited = PAUSE; ; waited += PAUSE) {
      await wait(PAUSE);
      if (!waits()) return;
      const found = await order.find().catch(() => undefined);
      if (!waits()) return;
      if (found === undefined) continue;
      if (found?.outcome === 'captured') return settle(order, 'captured');
      // Another phone may have bought the same: then there is nothing left to pay on the page that shows.
      if (found?.outcome === 'gone' && order.onGone && (!current || store.stage === 'person')) {
        send('left');
        return order.onGone();
      }
      // What isn't paid, the payment itself says.
      if (current) continue;
      if (found && (found.outcome === 'gone' || isNews(found))) return waitFor(order, found);
      if (waited < PATIENCE || found?.outcome === 'awaited') continue;
      doubt = undefined;
      if (found?.paymentId === null) return 'never';
      return settle(order, 'refused');
    }
  }

  /** Follows a payment that has begun to its outcome, on its page where it has one. */
  async function waitFor(order: PaymentOrder, payment: FoundPayment) {
    const { signal } = attempt;
    if (signal.aborted) return;
    const { paymentId, outcome, checkoutUrl } = payment;
    PaymentStore.setPaymentId(paymentId);
    current = paymentId;
    if (paymentId) {
      payments.note(paymentId);
      doubt = undefined;
      const isNoted = order.onFollowed?.(payment);
      // Whoever reads that it failed has read it of the noted one.
      if (outcome === 'refused') await isNoted;
    }
    if (!isUndecided(outcome)) return settle(order, outcome);
    if (!paymentId) {
      send('lost');
      return void askOrder(order);
    }
    keepWatching(order, paymentId);
    void askOrder(order);
    if (checkoutUrl) {
      payments.noteShown(paymentId);
      send('page');
      const end = await showPage(order, { transactionId: store.transactionId, checkoutUrl });
      // It closes by itself once the outcome is known.
      if (store.stage !== 'person') return;
      if (end === 'left') return send('left');
    }
    send('accepted');
    void wait(PATIENCE).then(() => !signal.aborted && store.stage === 'gateway' && send('lost'));
  }

  // Before anything begins

  /** What can still go through, or has, such as from before a restart. */
  async function findEarlier(order: PaymentOrder): Promise<FoundPayment | undefined> {
    const found = await order.find();
    if (found?.outcome === 'gone' || found?.outcome === 'captured') return found;
    const isOwn = doubt !== undefined && found !== null && isNews(found);
    if (isOwn) {
      doubt = undefined;
      order.onFollowed?.(found);
    }
    if (found?.paymentId) payments.note(found.paymentId);
    if (isOwn && isUndecided(found.outcome)) return { ...found, outcome: 'awaited' };
    if (doubt && performance.now() < doubt.until) return { paymentId: null, outcome: 'awaited' };
    return !found || found.outcome === 'refused' || found.isLongOver ? undefined : found;
  }

  /** A payment that can still go through, or has, once there is something to choose: as long as one is on its way, nothing else begins. */
  async function waitForEarlier(order: PaymentOrder): Promise<FoundPayment | undefined | 'left'> {
    let earlier: FoundPayment | undefined | 'left' = await beforePaying(() => findEarlier(order));
    if (earlier?.outcome === 'awaited' && earlier.paymentId && !attempt.signal.aborted) {
      // Whoever goes back to the order meanwhile hears of it there.
      current = earlier.paymentId;
      keepWatching(order, current);
    }
    while (earlier !== 'left' && earlier?.outcome === 'awaited' && !attempt.signal.aborted) {
      const before: FoundPayment = earlier;
      send('doubt');
      earlier = await orLeft(wait(PAUSE).then(() => findEarlier(order)).catch(() => before));
    }
    return earlier;
  }

  /** Whether the order costs something else by now. Whoever reads that may pay with another press. */
  async function hasOtherPrice(order: PaymentOrder): Promise<boolean> {
    if (!order.askPrice) return false;
    const now = await beforePaying(order.askPrice);
    if (now === undefined) throw new Error(`We couldn’t read the current price. ${NOTHING_PAID}`);
    if (isSameAmount(now, order.amount)) return false;
    tellPrice(now, order.amount);
    return true;
  }

  async function mayPayAgain(order: PaymentOrder, earlier: FoundPayment): Promise<boolean> {
    if (earlier.paymentId) keepWatching(order, earlier.paymentId);
    return askWhetherToPayAgain(earlier, order, attempt.signal);
  }

  /** Has the card's bank confirm the owner. */
  async function confirmCard(order: PaymentOrder): Promise<boolean> {
    send('page');
    const end = await showPage(order, {});
    // The earlier payment may have gone through while the bank asked.
    if (attempt.signal.aborted || store.stage !== 'person') return false;
    if (end === 'done') send('confirmed');
    else if (typeof end === 'string') send('left');
    else send(order.onCardRefused?.(end) === 'stay' ? 'left' : 'refused');
    return end === 'done';
  }

  /** While the bank asked, another phone may have changed the order. A change of plans looks by itself. */
  async function isAsShown(order: PaymentOrder): Promise<boolean> {
    if (order.alwaysByCard) return true;
    let isOther = true;
    try {
      isOther = await hasOtherPrice(order);
    } finally {
      if (isOther) send('left');
    }
    return !attempt.signal.aborted && store.stage === 'started';
  }

  // The payment itself

  async function begin(order: PaymentOrder, method: PaymentMethod) {
    const { tokenId } = PaymentStore.store;
    // A plan's card can be charged again. Another checkout above this one has a card of its own.
    const spendCard = () => order.service !== 'plan' && void inFront().then((isHere) => isHere && PaymentStore.spendCard(tokenId));
    let payment: StartedPayment;
    try {
      payment = await order.start(method);
      spendCard();
    } catch (failure) {
      if (failureKind(failure) !== 'not sent') spendCard();
      return afterFailedStart(order, method, failure);
    }
    const { paymentId = null, transactionId, checkoutUrl } = payment;
    const amount = toAmount(payment.amount as string);
    const outcome = outcomeOf(payment);
    if (paymentId && outcome === 'page' && amount !== undefined && !isSameAmount(amount, order.amount)) {
      await unseenPayments.add(paymentId);
      send('left');
      void order.askPrice?.().catch(() => undefined);
      return tellPrice(amount, order.amount);
    }
    store.transactionId = transactionId ?? undefined;
    await waitFor(order, { paymentId, outcome, checkoutUrl });
  }

  /** It may have begun a payment all the same. Raises why there is none. */
  async function afterFailedStart(order: PaymentOrder, method: PaymentMethod, failure: unknown) {
    const kind = failureKind(failure);
    if (kind === 'unanswered' && !hasPage(method)) {
      doubt = { until: performance.now() + PATIENCE };
      send('lost');
      if ((await orLeft(askOrder(order))) !== 'never') return;
      send('left');
      return run(order);
    }
    const found = kind === 'not sent' ? null : await order.find().catch(() => null);
    if (kind === 'unanswered') {
      // Nobody has seen its page: it can be shown, or begun again.
      if (found?.outcome === 'captured' || (found?.paymentId && !payments.has(found.paymentId))) return waitFor(order, found);
      send('left');
      throw new NotSent(`We got no answer. ${NOTHING_PAID}`);
    }
    // Some are refused because the order was paid meanwhile, such as from another phone.
    if (found?.outcome === 'captured') return settle(order, 'captured');
    // A card's proof is for one amount: where the price has moved meanwhile, that is what the person has to know.
    if (kind === 'refused' && (await hasOtherPrice(order).catch(() => false))) return send('left');
    send('refused');
    throw failure;
  }

  function setOut(isCard: boolean) {
    current = null;
    store.transactionId = undefined;
    store.isExpired = false;
    PaymentStore.setWebView(isCard);
    send('start');
  }

  async function run(order: PaymentOrder): Promise<void> {
    // What was begun before comes first: its card may be spent.
    const earlier = await waitForEarlier(order);
    if (earlier === 'left' || attempt.signal.aborted) return;
    if (earlier?.outcome === 'captured') return settle(order, 'captured');
    if (store.stage === 'earlier') send('left');
    if (earlier?.outcome === 'gone') {
      if (order.onGone) return order.onGone();
      throw new Refused('This can’t be paid any more.');
    }
    if ((await hasOtherPrice(order)) || attempt.signal.aborted) return;
    const again = !earlier || earlier.paymentId === agreed || (await mayPayAgain(order, earlier));
    // Meanwhile the app may have locked itself, or the earlier payment gone through.
    if (attempt.signal.aborted || !mayStart(store.stage)) return;
    // There is nothing to go on with.
    if (!again && (earlier.outcome !== 'page' || earlier.change === 'more')) return;
    if (again && earlier?.paymentId) known.add(earlier.paymentId);
    // Of this order nothing moves any more that hasn't been asked about.
    if (order.amount > 0 && !(await mayPayBeside(order, known, attempt.signal))) return;
    if (attempt.signal.aborted || !mayStart(store.stage)) return;
    if (!again) {
      setOut(false);
      return waitFor(order, earlier);
    }
    // The card may be spent: whoever enters it again isn't asked again.
    agreed = earlier?.paymentId;
    const method = methodFor(order);
    agreed = undefined;
    doubt = undefined;
    setOut(method === 'CARD');
    if (method !== 'CARD' || ((await confirmCard(order)) && (await isAsShown(order)))) await begin(order, method);
  }

  return {
    store,
    /** Raises why a payment could not begin. */
    async pay(order: PaymentOrder): Promise<void> {
      if (isBusy || !mayStart(store.stage)) return;
      isBusy = true;
      attempt.abort();
      attempt = newAttempt();
      await run(order).finally(() => void (isBusy = false));
    },
    /** From a failure or a wait back to the order, where another way to pay can be chosen. The next payment asks first. */
    chooseAgain() {
      send('left');
      attempt.abort();
    },
    /** The checkout is gone: nobody waits any more. */
    stop() {
      attempt.abort();
      payments.stopWatching();
    },
  };
}
