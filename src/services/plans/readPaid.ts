import type { HeldPlan } from '../../graphql/AccountQueries';
import { findPayment } from '../payments/readPayment';
import type { Started } from '../purchases/startedPurchases';

/**
 * What was charged for a change of plans that another answer has told of: a plan may have come free of charge
 * meanwhile, or have been left on another phone. Nothing where nobody knows.
 */
export async function readPaid({ recurringPaymentId }: Pick<HeldPlan, 'recurringPaymentId'>, started?: Pick<Started, 'kind' | 'amount'>): Promise<number | undefined> {
  const payment = recurringPaymentId ? await findPayment(recurringPaymentId).catch(() => null) : null;
  if (payment?.outcome !== 'captured') return undefined;
  // The latest payment of a plan that has ended may still be the one that bought it.
  return started?.kind === 'leave' && payment.amount !== started.amount ? undefined : payment.amount;
}
