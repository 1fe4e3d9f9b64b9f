/*
 * Works out, from plain values, what it costs to leave a plan early, and lists single benefits as
 * add-ons. The moment is handed in as a number and nothing is stored, so the same input gives the
 * same fee.
 */
import { Refusal } from '../area';
import type { Plan } from './catalogue';
import { ACTIVE } from './catalogue';

/** What each benefit costs outside a plan, in pesos. */
const retail: Record<string, number> = {
  'Chat consultation': 199,
  'Video consultation': 499,
  'Voice call consultation': 399,
};

export const skus = () =>
  Object.entries(retail).map(([benefit, price], index) => ({
    id: index + 1,
    benefit,
    description: `One ${benefit.toLowerCase()}`,
    price,
    tags: ['add-on'],
    publish: true,
    status: ACTIVE,
    plan_inclusions: [],
  }));

type Holding = { activateDate: string; consumed?: Record<string, number> };

const MONTH = 30 * 24 * 3_600_000;

/** What leaving a plan before its time costs: its fee, and what was used beyond what was paid. */
export function preTerminationFee(subscription: Holding | undefined, plan: Plan | undefined, now: number) {
  if (!subscription || !plan) throw new Refusal('There is no such subscription.', 404);
  // Each name used needs a retail price; a missing one would turn the sum into NaN.
  const usagesBreakdown = Object.entries(subscription.consumed ?? {}).map(([skuName, consumedCount]) => ({
    subscriptionPlanName: plan.name,
    skuName,
    skuRetailPrice: retail[skuName],
    consumedCount,
  }));
  const used = usagesBreakdown.reduce((sum, { skuRetailPrice, consumedCount }) => sum + skuRetailPrice * consumedCount, 0);
  // A begun stretch of 30 days counts as a whole one: 43 days at 399 a month make 2 × 399 = 798.
  const paid = plan.recurringTariffs.value * Math.ceil((now - Date.parse(subscription.activateDate)) / MONTH);
  // Use is charged beyond what was paid: at 399 paid and 998 used, 599 is added to the plan's fee;
  // with less used than paid, the fee stands alone.
  return {
    totalRetailPriceOfConsumedEntitlements: used,
    totalPaidToDate: paid,
    preterminationFee: plan.preTerminationFee + Math.max(0, used - paid),
    usagesBreakdown,
  };
}
