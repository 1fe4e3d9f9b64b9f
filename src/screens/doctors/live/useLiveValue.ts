import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { skipToken, useSubscription } from '@apollo/client/react';
import { useState } from 'react';

type Events<Event, Variables, Value> = {
  subscription: TypedDocumentNode<Event, Variables>;
  /** Absent: there is nothing to follow, and the answer stays. */
  variables: Variables | undefined;
  read: (event: Event) => Value;
};

/**
 * The current value of what a query answered and a subscription keeps telling about. From its first event on, the
 * subscription is right: an answer that comes later may be older.
 */
export function useLiveValue<Event, Variables extends OperationVariables, Value>(
  answered: Value,
  { subscription, variables, read }: Events<Event, Variables, Value>,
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

  return latest && latest.subject === subject ? latest.value : answered;
}
