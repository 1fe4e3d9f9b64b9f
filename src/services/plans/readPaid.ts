import type { HeldPlan } from '../../graphql/AccountQueries';
import { findPayment } from '../payments/readPayment';

/**
 * What was charged for a change of plans that another answer has told of: a plan may have come free of charge
 * meanwhile, or have been left on another phone. Nothing where nobody knows. `due`: the latest payment of a plan that has
 * ended may still be the one that bought it, for another amount.
 */
export async function readPaid({ recurringPaymentId }: Pick<HeldPlan, 'recurringPaymentId'>, due?: number): Promise<number | undefined> {
  const payment = recurringPaymentId ? await findPayment(recurringPaymentId).catch(() => null) : null;
  if (payment?.outcome !== 'captured') return undefined;
  return due !== undefined && payment.amount !== due ? undefined : payment.amount;
}
