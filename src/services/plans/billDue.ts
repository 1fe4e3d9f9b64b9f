import { type DatePattern, formatDate } from '../../utils/dates';

/** A plan that was cancelled stays in the backend's list. */
export const isRunning = ({ status }: { status?: { description?: string | null } | null }): boolean => status?.description !== 'Cancelled';

/** A plan that no card paid for: it brings nothing until one does. */
export const isSuspended = ({ status }: { status?: { description?: string | null } | null }): boolean => status?.description === 'Suspended';

type Dated = { nextDate?: string | null };

/** The avatar's rule: the day of the next bill has passed. */
export const isNextDatePast = ({ nextDate }: Dated): boolean => Boolean(nextDate) && Date.parse(nextDate ?? '') < Date.now();

/** Home's rule: only a plan that ends can be late. */
export const isLate = ({ expiry, nextDate }: Dated & { expiry?: string | null }): boolean => Boolean(expiry) && isNextDatePast({ nextDate });

/** The rule of the plans' own cards: the paid time is over. */
export const isBillDue = ({ expiry }: { expiry?: string | null }): boolean => Boolean(expiry) && Date.parse(expiry ?? '') <= Date.now();

/** Without a next bill nothing is charged, and the plan ends with its time. What is late doesn't renew in the past. */
export function expiresText(plan: Dated & { expiry?: string | null }, pattern: DatePattern): string | undefined {
  if (!plan.expiry) return undefined;
  const renews = isBillDue(plan) ? 'Due since' : 'Renews';
  return `${plan.nextDate ? renews : 'Valid until'}: ${formatDate(plan.expiry, pattern)}`;
}
