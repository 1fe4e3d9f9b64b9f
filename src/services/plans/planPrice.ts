import type { SubscriptionPlan } from '../../graphql/AccountQueries';
import { getStringValInParenThesis, numberFormat, separateText, subscriptionRecurringType } from '../../utils/CommonUtils';
import { type Money, toAmount } from '../../utils/money';

type Period = { type?: string | null; length?: number | null; intervals?: number | null } | null | undefined;
type Priced = { recurringTariffs?: { value?: Money } | null; discountPeriod?: { price?: Money } | null };

/** "MONTHLY" and "BI_WEEKLY" as they stand in a sentence. */
const typeInWords = (period: Period) => (period?.type ?? '').toLowerCase().replace(/[^a-z0-9]+/g, ' ').trim();

/** A plan's prices in pesos, as the backend gives them. Whoever buys it pays `price` first. */
export function planPrice({ recurringTariffs, discountPeriod }: Priced) {
  const recurring = toAmount(recurringTariffs?.value);
  const first = toAmount(discountPeriod?.price);
  // Whoever begins cheaper must know what comes after.
  const isDiscounted = first !== undefined && recurring !== undefined && first !== recurring;
  return { recurring, isDiscounted, price: isDiscounted ? first : recurring };
}

/** A percentage without decimals where it is whole, else with two. */
export const checkNumber = (value: number) => (value % 1 === 0 ? String(value) : value.toFixed(2));

/** By how many per cent the first period is cheaper. */
export function discountPercent(plan: Priced): string {
  const { recurring = 0, price = 0 } = planPrice(plan);
  return checkNumber(((recurring - price) / recurring) * 100);
}

/** What one bill covers: "month", "3 months". */
export const billingPeriod = (period: Period) => String(subscriptionRecurringType(typeInWords(period), period?.intervals ?? 0));

/** The same beside a price; without one no period either. */
export const pricedPeriod = (plan: Priced & Pick<SubscriptionPlan, 'recurringPeriod'>): string =>
  planPrice(plan).price === undefined ? '' : billingPeriod(plan.recurringPeriod);

/** How often a bill comes: "monthly", "yearly". */
export function cadence(period: Period): string {
  const type = typeInWords(period);
  return type === 'monthly' && (period?.intervals ?? 0) >= 12 ? 'yearly' : type;
}

export function discountBanner(plan: Priced & Pick<SubscriptionPlan, 'recurringPeriod'>): string {
  const first = typeInWords(plan.recurringPeriod);
  return `Enjoy ${discountPercent(plan)}% off${first && ` on your 1st ${first}`} 🎉`;
}

/** For how long one is bound, and what leaving earlier costs at least: what was used beyond what was paid may come on top. */
export function lockInNotice({ lockInPeriod, preTerminationFee }: Pick<SubscriptionPlan, 'lockInPeriod' | 'preTerminationFee'>): string | undefined {
  const length = lockInPeriod?.length ?? 0;
  const words = subscriptionRecurringType(typeInWords(lockInPeriod), length);
  const lockIn = lockInPeriod && `${length === 1 ? `1 ${words}` : words} lock-in period`;
  const parts = [lockIn, preTerminationFee ? `pre-termination fee from ₱${numberFormat(preTerminationFee)}` : undefined].filter(Boolean);
  return parts.length > 0 ? `${parts.join(' and ')} applies` : undefined;
}

/** The period behind a price, "/month", where the backend names one. */
export const per = (period: string, slash = '/') => period && slash + period;

/** A plan's text: what it says first, then its bullets. */
export const leadText = (text?: string | null) => (text ? separateText(text, '*') : '');
export const bullets = getStringValInParenThesis;

type Benefit = { id: number; count?: number | null; subscriptionPlanBenefit?: { benefit?: string } };
type Named = { description?: string };
/** The catalogue and a held plan name a voucher's own record apart. */
type Voucher = { id: number; count?: number | null; planVouchers?: Named; subscriptionPlanVouchers?: Named };

const list = <Entry>(value: unknown) => (Array.isArray(value) ? (value as Entry[]) : []);

export const benefitsOf = ({ benefits }: Pick<SubscriptionPlan, 'benefits'>) =>
  list<Benefit>(benefits).map(({ id, count, subscriptionPlanBenefit }) => ({ id, count: count ?? 0, name: subscriptionPlanBenefit?.benefit ?? '' }));

export const vouchersOf = ({ vouchers }: Pick<SubscriptionPlan, 'vouchers'>) =>
  list<Voucher>(vouchers).map(({ id, count, planVouchers, subscriptionPlanVouchers }) => {
    const name = (planVouchers ?? subscriptionPlanVouchers)?.description ?? '';
    return { id, name, title: `${count ?? 0} ${name}`.trim() };
  });

/** The plan for one person has colours of its own. */
export const isEssential = (plan: { name?: string | null } | null | undefined) => /essential 399/i.test(plan?.name ?? '');
