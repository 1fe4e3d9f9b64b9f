import { PAYMENT_STATUS } from '../../graphql/PaymentQueries';
import { client } from '../client';
import { outcomeOf, type Outcome, readPayment } from './readPayment';

const PAUSE = 3000;

/**
 * Tells what becomes of a payment: asks every three seconds, and listens. Whoever tells first that it is paid is
 * right, and nothing comes after that. Gives the way to stop.
 */
export function watchPayment(paymentId: string, tell: (outcome: Outcome) => void): () => void {
  let over = false;
  function hear(outcome: Outcome) {
    if (over) return;
    if (outcome === 'captured') stop();
    tell(outcome);
  }
  const ask = () => readPayment(paymentId).then(({ outcome }) => hear(outcome), () => undefined);
  const timer = setInterval(ask, PAUSE);
  const events = client
    .subscribe({ query: PAYMENT_STATUS, variables: { paymentId }, fetchPolicy: 'no-cache' })
    .subscribe({ next: ({ data }) => data?.paymentStatus && hear(outcomeOf(data.paymentStatus)), error: () => undefined });
  function stop() {
    over = true;
    clearInterval(timer);
    events.unsubscribe();
  }
  void ask();
  return stop;
}
