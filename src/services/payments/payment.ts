import { proxy } from 'valtio';

import { hasPage, isCardSpent, isMethodChosen, PaymentStore, type PaymentMethod } from '../../stores/PaymentStore';
import { toAmount } from '../../utils/money';
import { logEventWithDefaultKey } from '../AnalyticsLogger';
import { failureKind, NotSent, Refused } from '../failure';
import { beforePaying, NOTHING_PAID } from './beforePaying';
import { type FoundPayment, outcomeOf, type Outcome } from './readPayment';
import { follow, mayStart, type PaymentEvent, type Stage } from './road';
import { unseenPayments } from './unseenPayments';

/** What the backend tells of a payment that has begun. */
export type StartedPayment = {
  paymentId?: string | null;
  /** What people who help know it by. */
  transactionId?: string | null;
  status?: string | null;
  isExpired?: boolean | null;
  /** Where the person pays; a card has no such page. */
  checkoutUrl?: string | null;
  /** In pesos, as a number or as text. */
  amount?: unknown;
};

/** Why a card can't pay: the gateway said so at once, or its bank after it had asked the owner. */
export type CardRefusal = { by: 'gateway' | 'bank'; reason: string };

export type PaymentOrder = {
  /** In pesos, by the last answered price. */
  amount: number;
  /** What is bought; a consultation when absent. */
  service?: 'consult' | 'pharmacy' | 'plan';
  eventId?: string;
  /** The card is needed even where nothing is due yet: it pays what comes later. */
  alwaysByCard?: boolean;
  /** What the agents call the page that says that it failed. */
  helpPage?: string;
  /** Has the backend begin the payment; the card and its proof are in `PaymentStore`. */
  start: (method: PaymentMethod) => Promise<StartedPayment>;
  /**
   * Looks for the order's latest payment: before each start, and when a start got no answer. Null: the backend knows
   * of none.
   */
  find: () => Promise<FoundPayment | null>;
  /**
   * Asks for the price anew, shows it in the checkout and gives it in pesos; nothing when it can't be read. Asked
   * before each payment, and after a start that was refused: nobody pays what they haven't seen.
   */
  askPrice?: () => Promise<number | undefined>;
  /** A page to pay on shows, also that of a payment whose start got no answer, or that another phone has begun. */
  onPage?: (payment: FoundPayment) => void;
  /** The backend has the money. Called once, as soon as the checkout is in front. */
  onPaid: () => void;
  /** It can't be paid any more, such as since a part of it was ordered elsewhere. Without it the person reads just that. */
  onGone?: () => void;
  /** Says why a plan's card can't pay. "stay": the checkout goes on as it was, without a page about the failure. */
  onCardRefused?: (refusal: CardRefusal) => 'stay' | void;
  /** "Try Again" on the page of a payment that failed, before it closes. Without it the checkout is where to try again. */
  onTryAgain?: () => void;
};

/** How a payment's page ended: its work is done, the person left it, or came back from the wallet, or the card can't pay. */
export type PageEnd = 'done' | 'left' | 'returned' | CardRefusal;

/** What the road needs of the app around it. */
type Surroundings = {
  /** Shows the page of the card's bank, or that of the wallet, for as long as the stage is "person". */
  showPage: (order: PaymentOrder, page: { transactionId?: string; checkoutUrl?: string }) => Promise<PageEnd>;
  read: (paymentId: string) => Promise<FoundPayment>;
  watch: (paymentId: string, tell: (outcome: Outcome) => void) => () => void;
  /** False: the person doesn't pay again. The signal says that there is nothing left to ask. */
  askWhetherToPayAgain: (earlier: FoundPayment, order: PaymentOrder, signal: AbortSignal) => Promise<boolean>;
  /** Says that the order costs something else than its checkout showed. */
  tellPrice: (now: number, before: number) => void;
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

/** To the centavo. */
const isSameAmount = (one: number, other: number) => Math.round(one * 100) === Math.round(other * 100);

/**
 * One order's way to its money. It never begins a second payment while the first can still go through, unless the
 * person wants it; and it calls nothing paid or failed that the backend hasn't. `road.ts` says where it can stand.
 */
export function createPayment({ showPage, read, watch, askWhetherToPayAgain, tellPrice, inFront, wait }: Surroundings) {
  const store = proxy<{
    stage: Stage;
    /** Of the payment that began last. */
    transactionId?: string;
    /** It failed since its time was over: the money may have moved all the same. */
    isExpired: boolean;
  }>({ stage: 'idle', isExpired: false });
  const send = (event: PaymentEvent) => void (store.stage = follow(store.stage, event));
  /** The order's payments so far. Unless it is paid, one of these tells nothing about the attempt after it. */
  const known = new Map<string, Outcome>();
  /** Those whose page was shown here. */
  const shown = new Set<string>();
  /** Whatever may still go through is watched, also beside a later attempt. */
  const watches = new Map<string, () => void>();
  /** The payment that the stage speaks of. */
  let current: string | null = null;
  /** A start without an answer, until it is surely known whether there is a payment. */
  let doubt: { /** By a clock that nobody sets. */ until: number } | undefined;
  let question: AbortController | undefined;
  /** The earlier payment beside which the person pays again, until that has begun. Null: a start without an answer. */
  let agreed: string | null | undefined;
  /** Ends the wait for what came of a start without an answer. */
  let stopWaiting = () => {};
  let isBusy = false;
  let isOver = false;

  function stopWatching() {
    for (const stop of watches.values()) stop();
    watches.clear();
  }

  function keepWatching(order: PaymentOrder, paymentId: string) {
    watches.get(paymentId)?.();
    const stop = watch(paymentId, (news) => {
      known.set(paymentId, news);
      if (news === 'refused') stop();
      // Another payment's failure says nothing about the present one.
      if (news === 'captured' || paymentId === current) settle(order, news, paymentId);
    });
    watches.set(paymentId, stop);
  }

  function settle(order: PaymentOrder, outcome: Outcome, paymentId: string | null = current) {
    if (isOver || outcome === 'open' || store.stage === 'paid') return;
    const isPaid = outcome === 'captured';
    const before = store.stage;
    store.isExpired = outcome === 'expired';
    send(isPaid ? 'captured' : 'refused');
    if (store.stage === before) return;
    if ((order.service ?? 'consult') === 'consult' && paymentId && shown.has(paymentId)) {
      if (isPaid) logEventWithDefaultKey('consult_successful_payment', 'landed on Payment Successful page');
      else logEventWithDefaultKey('failed_payconfirm_consult', 'landed on Failed Payment page');
    }
    if (!isPaid) return;
    stopWatching();
    stopWaiting();
    question?.abort();
    void goOn(order);
  }

  /** Another purchase may lie above this one: nothing that somebody does there is taken away. */
  async function goOn(order: PaymentOrder) {
    if (!(await inFront()) || isOver) return;
    order.onPaid();
    if (PaymentStore.store.isForOnce) PaymentStore.forgetCard();
  }

  /** Whoever goes back waits no longer. */
  const orLeft = <Known>(known: Promise<Known>): Promise<Known | 'left'> =>
    Promise.race([known, new Promise<'left'>((resolve) => (stopWaiting = () => resolve('left')))]);

  /** Each search takes the place of the one before, which may still wait for an answer about an earlier attempt. */
  let searches = 0;

  /**
   * The order can tell as well, and it alone where the payment has no id: asked until it does, or until there surely is
   * no payment. "never": nobody will know whether there is one.
   */
  async function findOut(order: PaymentOrder): Promise<'never' | void> {
    const search = (searches += 1);
    const waits = () => !isOver && search === searches && (store.stage === 'gateway' || store.stage === 'unknown');
    void wait(PATIENCE).then(() => waits() && send('lost'));
    for (let waited = PAUSE; waits(); waited += PAUSE) {
      await wait(PAUSE);
      const found = await order.find().catch(() => undefined);
      if (!waits() || found === undefined) continue;
      if (found?.outcome === 'captured') return waitFor(order, found);
      // What isn't paid, the payment itself says.
      if (current) continue;
      if (found?.outcome === 'gone' && order.onGone) {
        send('left');
        return order.onGone();
      }
      if (found && (found.paymentId ? !known.has(found.paymentId) : !found.unanswered)) return waitFor(order, found);
      if (waited < PATIENCE || found?.unanswered === 'still') continue;
      doubt = undefined;
      if (found?.paymentId === null) return 'never';
      settle(order, 'refused');
    }
  }

  /** Another phone may buy the same while a wallet's page waits here: then there is nothing left to pay on it. */
  async function lookBesidePage(order: PaymentOrder, paymentId: string) {
    const waits = () => !isOver && current === paymentId && store.stage === 'person';
    for (await wait(PAUSE); waits(); await wait(PAUSE)) {
      const found = await order.find().catch(() => undefined);
      if (!waits()) return;
      if (found?.outcome === 'captured') return settle(order, 'captured');
      if (found?.outcome !== 'gone' || !order.onGone) continue;
      send('left');
      return order.onGone();
    }
  }

  /** Follows a payment that has begun to its outcome, on its page where it has one. */
  async function waitFor(order: PaymentOrder, payment: FoundPayment) {
    if (isOver) return;
    const { paymentId, outcome, checkoutUrl } = payment;
    PaymentStore.setPaymentId(paymentId);
    current = paymentId;
    if (paymentId) {
      known.set(paymentId, outcome);
      doubt = undefined;
    }
    if (outcome !== 'open') return settle(order, outcome);
    if (!paymentId) {
      send('lost');
      return void findOut(order);
    }
    keepWatching(order, paymentId);
    if (checkoutUrl) {
      shown.add(paymentId);
      order.onPage?.(payment);
      send('page');
      void lookBesidePage(order, paymentId);
      const end = await showPage(order, { transactionId: store.transactionId, checkoutUrl });
      // It closes by itself once the outcome is known.
      if (store.stage !== 'person') return;
      if (end === 'left') return send('left');
    }
    send('accepted');
    void findOut(order);
  }

  /** A payment that can still go through, or has: of this checkout, or of one that was open before a restart. */
  async function findEarlierPayment(order: PaymentOrder): Promise<FoundPayment | undefined> {
    const latest = await order.find();
    if (latest?.outcome === 'gone') return latest;
    const isNews = latest && !known.has(latest.paymentId ?? '');
    const pending = [...known].filter(([id, outcome]) => (outcome === 'open' || outcome === 'expired') && id !== latest?.paymentId);
    const all = [...(latest ? [latest] : []), ...(await Promise.all(pending.map(([id]) => read(id))))];
    for (const { paymentId, outcome } of all) if (paymentId) known.set(paymentId, outcome);
    const by = (wanted: Outcome) => all.find(({ outcome }) => outcome === wanted);
    const unanswered = doubt && !isNews && performance.now() < doubt.until ? { paymentId: null, outcome: 'open' as const, unanswered: 'still' as const } : undefined;
    // Also one whose time is over: somebody may just have paid it, here before a restart or on another phone.
    return by('captured') ?? by('open') ?? unanswered ?? all.find(({ outcome, isLongOver }) => outcome === 'expired' && !isLongOver);
  }

  /** The same, once there is something to choose: as long as an earlier start may still be answered, nothing else begins. */
  async function waitForEarlier(order: PaymentOrder): Promise<FoundPayment | undefined | 'left'> {
    let earlier: FoundPayment | undefined | 'left' = await beforePaying(() => findEarlierPayment(order));
    while (earlier !== 'left' && earlier?.unanswered === 'still' && !isOver) {
      const before: FoundPayment = earlier;
      send('doubt');
      earlier = await orLeft(wait(PAUSE).then(() => findEarlierPayment(order)).catch(() => before));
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

  async function begin(order: PaymentOrder, method: PaymentMethod) {
    const { tokenId } = PaymentStore.store;
    // A plan's card can be charged again. Another checkout above this one has a card of its own.
    const spendCard = () => order.service !== 'plan' && void inFront().then((isHere) => isHere && PaymentStore.spendCard(tokenId));
    let payment: StartedPayment;
    try {
      payment = await order.start(method);
      spendCard();
    } catch (failure) {
      const kind = failureKind(failure);
      if (kind !== 'not sent') spendCard();
      if (kind === 'unanswered' && hasPage(method)) {
        // Nobody has seen its page: it can be shown, or begun again.
        const found = await order.find().catch(() => null);
        if (found?.outcome === 'captured' || (found?.paymentId && !known.has(found.paymentId))) return waitFor(order, found);
        send('left');
        throw new NotSent(`We got no answer. ${NOTHING_PAID}`);
      }
      if (kind === 'unanswered') {
        doubt = { until: performance.now() + PATIENCE };
        send('lost');
        if ((await orLeft(findOut(order))) !== 'never') return;
        send('left');
        return run(order);
      }
      // Some are refused because the order was paid meanwhile, such as from another phone.
      const found = kind === 'refused' ? await order.find().catch(() => null) : null;
      if (found?.outcome === 'captured') return settle(order, 'captured');
      // A card's proof is for one amount: where the price has moved meanwhile, that is what the person has to know.
      if (kind === 'refused' && (await hasOtherPrice(order).catch(() => false))) return send('left');
      send('refused');
      throw failure;
    }
    const { paymentId = null, transactionId, checkoutUrl } = payment;
    const amount = toAmount(payment.amount as string);
    const outcome = outcomeOf(payment);
    if (paymentId && checkoutUrl && outcome === 'open' && amount !== undefined && !isSameAmount(amount, order.amount)) {
      await unseenPayments.add(paymentId);
      send('left');
      void order.askPrice?.().catch(() => undefined);
      return tellPrice(amount, order.amount);
    }
    store.transactionId = transactionId ?? undefined;
    await waitFor(order, { paymentId, outcome, checkoutUrl });
  }

  async function mayPayAgain(order: PaymentOrder, earlier: FoundPayment): Promise<boolean> {
    if (earlier.paymentId) keepWatching(order, earlier.paymentId);
    question = new AbortController();
    return askWhetherToPayAgain(earlier, order, question.signal);
  }

  /** Has the card's bank confirm the owner. */
  async function confirmCard(order: PaymentOrder): Promise<boolean> {
    send('page');
    const end = await showPage(order, {});
    // The earlier payment may have gone through while the bank asked.
    if (isOver || store.stage !== 'person') return false;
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
    return !isOver && store.stage === 'started';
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
    if (earlier === 'left') return;
    if (earlier?.outcome === 'captured') return settle(order, 'captured');
    if (store.stage === 'earlier') send('left');
    if (earlier?.outcome === 'gone') {
      if (order.onGone) return order.onGone();
      throw new Refused('This can’t be paid any more.');
    }
    if ((await hasOtherPrice(order)) || isOver) return;
    const again = !earlier || earlier.paymentId === agreed || (await mayPayAgain(order, earlier));
    // Meanwhile the app may have locked itself, or the earlier payment gone through.
    if (isOver || !mayStart(store.stage)) return;
    // There is nothing to go on with.
    if (!again && (earlier.outcome === 'expired' || earlier.unanswered || earlier.change === 'more')) return;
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
      await run(order).finally(() => void (isBusy = false));
    },
    /** From a failure or a wait back to the order, where another way to pay can be chosen. The next payment asks first. */
    chooseAgain() {
      send('left');
      stopWaiting();
    },
    /** The checkout is there, also after its script was loaded anew. */
    attend: () => void (isOver = false),
    /** The checkout is gone: nobody waits any more. */
    stop() {
      isOver = true;
      question?.abort();
      stopWaiting();
      stopWatching();
    },
  };
}
