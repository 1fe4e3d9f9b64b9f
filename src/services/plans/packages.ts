import { ViewSubscriptionBundle } from '../../graphql/BundleQueries';
import { accountId } from '../accountId';
import { client } from '../client';
import { Unanswered } from '../failure';
import { type FoundPayment, readPayment } from '../payments/readPayment';
import type { StartedOf } from '../purchases/startedPurchases';

/** Until when the person holds a package, by the backend's own word. */
export async function readEnd(planId: string): Promise<string | undefined> {
  const variables = { userId: await accountId() };
  const { data } = await client.query({ query: ViewSubscriptionBundle, variables, fetchPolicy: 'network-only' });
  if (!data) throw new Unanswered();
  return data.viewSubscriptionBundle?.find(({ name }) => name === planId)?.expiryDate ?? undefined;
}

const time = (date: string | null | undefined) => Date.parse(date ?? '') || 0;

type FoundPackage = {
  /** Null: the backend knows of none. */
  payment: FoundPayment | null;
  /** The person holds the package for longer than before, also by another payment, such as one from another phone. */
  isThere: boolean;
};

export async function lookForPackage({ plan, before, paymentId }: StartedOf<'package'>): Promise<FoundPackage> {
  const [payment, end] = await Promise.all([paymentId ? readPayment(paymentId) : null, readEnd(plan)]);
  return { payment, isThere: time(end) > time(before) };
}
