/*
 * Prices single benefits that are bought outside a plan and lists them as add-ons.
 */
import { ACTIVE } from './catalogue';

/** What each benefit costs outside a plan, in pesos. */
export const retail: Record<string, number> = {
  'Chat consultation': 199,
  'Video consultation': 499,
  'Voice call consultation': 399,
};

/**
 * Ids follow the order of the prices: chat is 1, video 2. A price added before the others would
 * renumber them.
 */
export const skus = () =>
  Object.entries(retail).map(([benefit, value], index) => ({
    id: index + 1,
    benefit,
    description: `One ${benefit.toLowerCase()}`,
    price: { value, operator_tariff: 'One-time credit' },
    tags: ['add-on'],
    publish: true,
    status: ACTIVE,
    plan_inclusions: [],
  }));
