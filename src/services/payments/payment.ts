import { proxy } from 'valtio';

import { PaymentStore, type PaymentMethod } from '../../stores/PaymentStore';
import { failureKind } from '../failure';
import { type FoundPayment, outcomeOf, type Outcome } from './readPayment';
import { follow, mayStart, type PaymentEvent, type Stage } from './road';

/** What the backend tells of a payment that has begun. */
export type StartedPayment = {
  paymentId?: string | null;
  status?: string | null;
  isExpired?: boolean | null;
  /** Where the person pays; a card has no such page. */
  checkoutUrl?: string | null;
};

export type PaymentOrder = {
  /** In pesos, by the last answered price. */
  amount: number;
  service?: 'consult' | 'pharmacy';
  eventId?: string;
  /** Has the backend begin the payment; the card and its proof are in `PaymentStore`. */
  start: (method: PaymentMethod) => Promise<StartedPayment>;
  /** Looks for a payment whose beginning got no answer. Null: the backend knows of none. */
  find: () => Promise<FoundPayment | null>;
  /** The backend has the money. Called once. */
  onPaid: () => void;
};

/** What the road needs of the app around it. */
type Surroundings = {
  /** Shows the payment's page until it has an outcome. */
  showPage: (order: PaymentOrder) => Promise<'done' | 'left'>;
  read: (paymentId: string) => Promise<Outcome>;
  watch: (paymentId: string, tell: (outcome: Outcome) => void) => () => void;
  askWhetherToPayAgain: () => Promise<boolean>;
  wait: (ms: number) => Promise<void>;
};

/** So long a payment may be on its way before the person reads that it is being confirmed. */
const PATIENCE = 30_000;
const PAUSE = 3000;

/**
 * One order's way to its money. It never begins a second payment while the first can still go through, unless the
 * person wants it; and it calls nothing paid or failed that the backend hasn't. `road.ts` says where it can stand.
 */
export function createPayment({ showPage, read, watch, askWhetherToPayAgain, wait }: Surroundings) {
  const store = proxy<{ stage: Stage }>({ stage: 'idle' });
  const send = (event: PaymentEvent) => void (store.stage = follow(store.stage, event));
  /** The last payment that can still go through. */
  let open: string | null = null;
  let isBusy = false;
  let isOver = false;
  let stopWatching = () => {};

  function settle(order: PaymentOrder, outcome: Outcome) {
    if (isOver || outcome === 'open' || store.stage === 'paid') return;
    stopWatching();
    open = null;
    send(outcome);
    if (outcome === 'refused') return;
    if (PaymentStore.store.isForOnce) PaymentStore.forgetCard();
    order.onPaid();
  }

  function watchFor(order: PaymentOrder, paymentId: string) {
    open = paymentId;
    stopWatching = watch(paymentId, (outcome) => settle(order, outcome));
  }

  /** Without a payment's id only the order can tell: asked until it does, or until there surely is no payment. */
  async function findOut(order: PaymentOrder) {
    for (let waited = PAUSE; !isOver && store.stage === 'unknown'; waited += PAUSE) {
      await wait(PAUSE);
      const found = await order.find().catch(() => undefined);
      if (found) settle(order, found.outcome);
      else if (found === null && waited >= PATIENCE) settle(order, 'refused');
    }
  }

  async function begin(order: PaymentOrder, method: PaymentMethod) {
    let payment: StartedPayment;
    try {
      payment = await order.start(method);
    } catch (failure) {
      const isLost = failureKind(failure) === 'unanswered';
      send(isLost ? 'lost' : 'refused');
      if (!isLost) throw failure;
      return void findOut(order);
    }
    const outcome = outcomeOf(payment);
    if (outcome !== 'open' || !payment.paymentId) return settle(order, outcome);
    watchFor(order, payment.paymentId);
    if (!payment.checkoutUrl) {
      send('accepted');
      return void wait(PATIENCE).then(() => store.stage === 'gateway' && send('lost'));
    }
    PaymentStore.setPaymentId(payment.paymentId);
    PaymentStore.setCheckoutUrl(payment.checkoutUrl);
    send('page');
    if ((await showPage(order)) === 'left') send('left');
  }

  /** Whether an earlier payment stands in the way. */
  async function isInTheWay(order: PaymentOrder, paymentId: string): Promise<boolean> {
    const earlier = await read(paymentId);
    if (earlier === 'captured') settle(order, earlier);
    return earlier === 'captured' || (earlier === 'open' && !(await askWhetherToPayAgain()));
  }

  async function run(order: PaymentOrder) {
    if (open && (await isInTheWay(order, open))) return;
    stopWatching();
    const method = order.amount > 0 ? PaymentStore.store.paymentMethod : 'GRATIS';
    if (!method) throw new Error('Please choose a payment method.');
    const isCard = method === 'CARD' || method === 'DIRECT_DEBIT';
    PaymentStore.setWebView(isCard);
    send('start');
    if (isCard) {
      send('page');
      if ((await showPage(order)) === 'left') return send('left');
      send('confirmed');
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
    /** The checkout is gone: nobody waits any more. */
    stop() {
      isOver = true;
      stopWatching();
    },
  };
}
