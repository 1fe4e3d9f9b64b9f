/**
 * Describes the plans on sale and builds the full records from short offers. An offer gives a
 * price and what a period brings; the builder fills in the tariffs, the periods, the status and
 * the ids that the rest of the plans area reads. Optional parts are left out of the record
 * altogether when the offer doesn't name them, so readers must allow for their absence.
 */
export type RecordStatus = {
  id: number;
  code: string;
  description: string;
  refunded: boolean;
  emrClosed: boolean;
  pending: boolean;
  deleted: boolean;
  success: boolean;
  failed: boolean;
};

type Tariff = { id: number; value: number; status: RecordStatus; createdAt: string };
/**
 * In a lock-in the length counts periods of this type: type MONTHLY with length 3 is three months.
 * In a recurring period, intervals says how many of them pass between two bills.
 */
type Period = { id: number; type: string; length?: number; price?: number; intervals?: number };

export type Plan = {
  id: number;
  name: string;
  tagline: string;
  description: string;
  preTerminationFee: number;
  retailOffer: boolean;
  dependents: number;
  recurringTariffs: Tariff;
  discountTariffs?: Tariff;
  recurringPeriod: Period;
  discountPeriod?: Period;
  lockInPeriod?: Period;
  /**
   * A count of 0 means no limit, not none.
   */
  benefits: { id: number; count: number; subscriptionPlanBenefit: { benefit: string } }[];
  vouchers: { id: number; count: number; subscriptionPlanVouchers: { description: string } }[];
  prerequisitePlans: number[];
  status: RecordStatus;
  createdAt: string;
};

const flags = { refunded: false, emrClosed: false, pending: false, deleted: false, success: true, failed: false };
/**
 * One object is shared by every plan, tariff and subscription that uses it, so changing a field in
 * place would change them all.
 */
export const ACTIVE: RecordStatus = { id: 1, code: 'ACTIVE', description: 'Active', ...flags };

type Offer = {
  id: number;
  name: string;
  tagline: string;
  price: number;
  /**
   * Without it the plan has neither a discount tariff nor a discount period. A price of 0 still
   * counts as given.
   */
  firstPrice?: number;
  period?: string;
  /**
   * Counted in the plan's own periods; 0 or nothing leaves the lock-in out.
   */
  lockIn?: number;
  fee?: number;
  dependents?: number;
  /** How many of each a period brings; 0 stands for no limit. */
  benefits: Record<string, number>;
  vouchers?: string[];
};

/**
 * Sentence first, then the points in brackets with asterisks between them, the same form as the
 * taglines; claimVoucher cuts a tagline at its first asterisk.
 */
const TERMS =
  'The plan renews by itself until you cancel it.*(Credits that are left at the end of a period are not carried over*Medicines and laboratory tests are paid apart)';

const createdAt = '2025-01-06T01:00:00.000Z';

/**
 * Defaults stand for the plainest offer: monthly, with no fee, dependents or vouchers.
 */
function plan({ id, name, tagline, price, firstPrice, period = 'MONTHLY', lockIn, fee = 0, dependents = 0, benefits, vouchers = [] }: Offer): Plan {
  // Ids of the records inside a plan follow from the plan's own.
  const inner = (index: number) => id * 100 + index;
  // For plan 1 the recurring tariff gets 101 and the discount tariff 103, while benefits count
  // from 110 and vouchers from 150. More than 40 benefits would run into the vouchers' ids.
  const tariff = (index: number, value: number) => ({ id: inner(index), value, status: ACTIVE, createdAt });
  return {
    id,
    name,
    tagline,
    description: TERMS,
    preTerminationFee: fee,
    retailOffer: true,
    dependents,
    recurringTariffs: tariff(1, price),
    recurringPeriod: { id: inner(2), type: period, intervals: 1, price },
    ...(firstPrice !== undefined && {
      discountTariffs: tariff(3, firstPrice),
      discountPeriod: { id: inner(4), type: period, length: 1, price: firstPrice, intervals: 1 },
    }),
    ...(lockIn && { lockInPeriod: { id: inner(5), type: period, length: lockIn, intervals: 1 } }),
    benefits: Object.entries(benefits).map(([benefit, count], index) => ({ id: inner(10 + index), count, subscriptionPlanBenefit: { benefit } })),
    vouchers: vouchers.map((description, index) => ({ id: inner(50 + index), count: 1, subscriptionPlanVouchers: { description } })),
    prerequisitePlans: [],
    status: ACTIVE,
    createdAt,
  };
}

/**
 * Builds new plan records at each call. The ids are fixed points: the voucher and the seeded
 * subscription both refer to plan 2.
 */
export const catalogue = (): Plan[] => [
  plan({
    id: 1,
    name: 'VeloraPlus',
    tagline: 'A doctor for the whole family, day and night.*(Unlimited chat with doctors*4 video consultations a month*10% off medicines)',
    price: 599,
    firstPrice: 299,
    lockIn: 6,
    fee: 500,
    dependents: 4,
    benefits: { 'Chat consultation': 0, 'Video consultation': 4, 'Voice call consultation': 4 },
    vouchers: ['Medicine voucher, 10% off'],
  }),
  plan({
    id: 2,
    name: 'Essential 399',
    tagline: 'Your own doctor in your pocket.*(Unlimited chat with doctors*2 video consultations a month)',
    price: 399,
    lockIn: 3,
    benefits: { 'Chat consultation': 0, 'Video consultation': 2 },
  }),
  plan({
    id: 3,
    name: 'Chat Weekly',
    tagline: 'Quick answers for a week at a time.*(Unlimited chat with doctors*No lock-in)',
    price: 79,
    period: 'WEEKLY',
    benefits: { 'Chat consultation': 0 },
  }),
  plan({
    id: 4,
    name: 'Senior Care',
    tagline: 'Regular check-ups from home for parents and grandparents.*(3 video consultations a month*A yearly laboratory package)',
    price: 899,
    firstPrice: 749,
    lockIn: 12,
    fee: 900,
    benefits: { 'Video consultation': 3, 'Voice call consultation': 3 },
    vouchers: ['Laboratory package a year'],
  }),
];
