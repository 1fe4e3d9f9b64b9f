import { proxy } from 'valtio';

import { PaymentStore, type PaymentMethod } from '../../stores/PaymentStore';
import { toAmount } from '../../utils/money';
import { failureKind, Refused } from '../failure';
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
  /** The backend has the money. Called once. */
  onPaid: () => void;
  /** "Try Again" on the page of a payment that failed, before it closes. Without it the checkout is where to try again. */
  onTryAgain?: () => void;
};

/** What the road needs of the app around it. */
type Surroundings = {
  /** Shows the payment's page until it has an outcome. */
  showPage: (order: PaymentOrder, transactionId: string | undefined) => Promise<'done' | 'left'>;
  read: (paymentId: string) => Promise<FoundPayment>;
  watch: (paymentId: string, tell: (outcome: Outcome) => void) => () => void;
  /** False: the person goes on with the earlier payment. */
  askWhetherToPayAgain: (earlier: FoundPayment, amount: number) => Promise<boolean>;
  /** Says that the order costs something else than its checkout showed. */
  tellPrice: (now: number, before: number) => void;
  wait: (ms: number) => Promise<void>;
};

/** So long a payment may be on its way before the person reads that it is being confirmed. */
const PATIENCE = 30_000;
const PAUSE = 3000;

/** To the centavo. */
const isSame = (one: number, other: number) => Math.round(one * 100) === Math.round(other * 100);

/**
 * One order's way to its money. It never begins a second payment while the first can still go through, unless the
 * person wants it; and it calls nothing paid or failed that the backend hasn't. `road.ts` says where it can stand.
 */
export function createPayment({ showPage, read, watch, askWhetherToPayAgain, tellPrice, wait }: Surroundings) {
  const store = proxy<{ stage: Stage; /** Of the payment that began last. */ transactionId?: string }>({ stage: 'idle' });
  const send = (event: PaymentEvent) => void (store.stage = follow(store.stage, event));
  /** The order's payments so far. Unless it is paid, one of these tells nothing about the attempt after it. */
  const known = new Map<string, Outcome>();
  /** Whatever may still go through is watched, also beside a later attempt. */
  const watches = new Map<string, () => void>();
  /** The payment that the stage speaks of. */
  let current: string | null = null;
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
      if (news === 'captured' || paymentId === current) settle(order, news);
    });
    watches.set(paymentId, stop);
  }

  function settle(order: PaymentOrder, outcome: Outcome) {
    if (isOver || outcome === 'open' || store.stage === 'paid') return;
    if (outcome === 'captured') stopWatching();
    send(outcome);
    if (outcome === 'refused') return;
    order.onPaid();
    if (PaymentStore.store.isForOnce) PaymentStore.forgetCard();
  }

  /** Each search takes the place of the one before, which may still wait for an answer about an earlier attempt. */
  let searches = 0;

  /**
   * The order can tell as well, and it alone where the payment has no id: asked until it does, or until there surely is
   * no payment.
   */
  async function findOut(order: PaymentOrder) {
    const search = (searches += 1);
    const waits = () => !isOver && search === searches && (store.stage === 'gateway' || store.stage === 'unknown');
    for (let waited = PAUSE; waits(); waited += PAUSE) {
      await wait(PAUSE);
      const found = await order.find().catch(() => undefined);
      if (!waits() || found === undefined) continue;
      if (found?.outcome === 'captured') return waitFor(order, found);
      // What isn't paid, the payment itself says.
      if (current) continue;
      if (found && !known.has(found.paymentId ?? '')) return waitFor(order, found);
      if (waited >= PATIENCE) settle(order, 'refused');
    }
  }

  /** Follows a payment that has begun to its outcome, on its page where it has one. */
  async function waitFor(order: PaymentOrder, { paymentId, outcome, checkoutUrl }: FoundPayment) {
    PaymentStore.setPaymentId(paymentId);
    current = paymentId;
    if (paymentId) known.set(paymentId, outcome);
    if (outcome !== 'open') return settle(order, outcome);
    if (!paymentId) {
      send('lost');
      return void findOut(order);
    }
    keepWatching(order, paymentId);
    if (!checkoutUrl) {
      send('accepted');
      void findOut(order);
      return void wait(PATIENCE).then(() => store.stage === 'gateway' && send('lost'));
    }
    PaymentStore.setCheckoutUrl(checkoutUrl);
    send('page');
    if ((await showPage(order, store.transactionId)) === 'left') send('left');
  }

  /** A payment that can still go through, or has: of this checkout, or of one that was open before a restart. */
  async function findEarlier(order: PaymentOrder): Promise<FoundPayment | undefined> {
    const latest = await order.find();
    if (latest?.outcome === 'refused' && !latest.paymentId) throw new Refused('This can’t be paid any more.');
    const open = [...known].filter(([id, outcome]) => outcome === 'open' && id !== latest?.paymentId);
    const all = [...(latest ? [latest] : []), ...(await Promise.all(open.map(([id]) => read(id))))];
    for (const { paymentId, outcome } of all) if (paymentId) known.set(paymentId, outcome);
    return all.find(({ outcome }) => outcome === 'captured') ?? all.find(({ outcome }) => outcome === 'open');
  }

  /** Whether the order costs something else by now. Whoever reads that may pay with another press. */
  async function hasOtherPrice(order: PaymentOrder): Promise<boolean> {
    if (!order.askPrice) return false;
    const now = await order.askPrice();
    if (now === undefined) throw new Error('We couldn’t read the current price.');
    if (isSame(now, order.amount)) return false;
    tellPrice(now, order.amount);
    return true;
  }

  const priceAgain = (order: PaymentOrder) => void order.askPrice?.().catch(() => undefined);

  async function begin(order: PaymentOrder, method: PaymentMethod) {
    let payment: StartedPayment;
    try {
      payment = await order.start(method);
    } catch (failure) {
      const kind = failureKind(failure);
      if (kind === 'unanswered') {
        send('lost');
        return void findOut(order);
      }
      // Some are refused because the order was paid meanwhile, such as from another phone.
      const found = kind === 'refused' ? await order.find().catch(() => null) : null;
      if (found?.outcome === 'captured') return settle(order, 'captured');
      send('refused');
      if (kind === 'refused') priceAgain(order);
      throw failure;
    }
    const { paymentId = null, transactionId, checkoutUrl } = payment;
    const amount = toAmount(payment.amount as string);
    const outcome = outcomeOf(payment);
    if (paymentId && checkoutUrl && outcome === 'open' && amount !== undefined && !isSame(amount, order.amount)) {
      await unseenPayments.add(paymentId);
      send('left');
      priceAgain(order);
      return tellPrice(amount, order.amount);
    }
    store.transactionId = transactionId ?? undefined;
    await waitFor(order, { paymentId, outcome, checkoutUrl });
  }

  async function run(order: PaymentOrder) {
    const method = order.amount > 0 || order.alwaysByCard ? PaymentStore.store.paymentMethod : 'GRATIS';
    if (!method) throw new Error('Please choose a payment method.');
    const earlier = await findEarlier(order);
    if (earlier?.outcome === 'captured') return settle(order, 'captured');
    if (await hasOtherPrice(order)) return;
    if (earlier?.paymentId) keepWatching(order, earlier.paymentId);
    const again = !earlier || (await askWhetherToPayAgain(earlier, order.amount));
    // Meanwhile the app may have locked itself, or the earlier payment gone through.
    if (isOver || !mayStart(store.stage)) return;
    current = null;
    store.transactionId = undefined;
    const isCard = again && method === 'CARD';
    PaymentStore.setWebView(isCard);
    send('start');
    if (!again) return waitFor(order, earlier);
    if (isCard) {
      send('page');
      if ((await showPage(order, undefined)) === 'left') return send('left');
      send('confirmed');
      // The earlier payment may have gone through while the bank asked.
      if (isOver || store.stage !== 'started') return;
    }
    await begin(order, method);
  }

  return {
    store,
    /** Raises why a payment could not begin. */
    async pay(order: PaymentOrder): Promise<void> {
      if (isBusy || !mayStart(store.stage)) return;
      isBusy = true;
      await run(order).finally(() => void (isBusy = false));
    },
    /** From a failure back to the order, where another way to pay can be chosen. */
    chooseAgain: () => send('left'),
    /** The checkout is gone: nobody waits any more. */
    stop() {
      isOver = true;
      stopWatching();
    },
  };
}
