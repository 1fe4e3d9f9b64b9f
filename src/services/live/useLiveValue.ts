import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { skipToken, useSubscription } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';

import { breaks } from './breaks';

type Events<Event, Variables, Value> = {
  subscription: TypedDocumentNode<Event, Variables>;
  /** Absent: there is nothing to follow, and the answer stays. */
  variables: Variables | undefined;
  read: (event: Event) => Value;
  /** Asks the query anew: after a break nobody knows which events were missed. */
  refetch: () => Promise<unknown>;
};

/**
 * The current value of what a query answered and a subscription keeps telling about. From its first event on, the
 * subscription is right: an answer that comes later may be older. After a break the query is asked anew, and what
 * was told before the break counts no more.
 */
export function useLiveValue<Event, Variables extends OperationVariables, Value>(
  answered: Value,
  { subscription, variables, read, refetch }: Events<Event, Variables, Value>,
): Value {
  const subject = JSON.stringify(variables);
  const [latest, setLatest] = useState<{ subject: string; value: Value }>();

  useSubscription(
    subscription,
    variables
      ? ({
          variables,
          // Nobody else reads the events: writing a long list into the cache would hold up the screen.
          fetchPolicy: 'no-cache',
          ignoreResults: true,
          onData: ({ data: { data } }) => data && setLatest({ subject, value: read(data as Event) }),
        } as useSubscription.Options<Event, Variables>)
      : skipToken,
  );

  const askAnew = useEffectEvent(async () => {
    if (!variables) return;
    const before = latest;
    await refetch();
    setLatest((now) => (now === before ? undefined : now));
  });
  // A question that fails leaves what is known; the next break asks again.
  useEffect(() => breaks.onOver(() => void askAnew().catch(() => undefined)), []);

  return latest && latest.subject === subject ? latest.value : answered;
}
