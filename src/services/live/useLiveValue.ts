import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useState } from 'react';

import { breaks } from './breaks';
import { useEvents } from './useEvents';

type Events<Event, Variables, Value> = {
  subscription: TypedDocumentNode<Event, Variables>;
  /** Absent: there is nothing to follow, and the answer stays. */
  variables: Variables | undefined;
  read: (event: Event) => Value;
  /** What `useFreshQuery` gives beside the answer. */
  since: number;
};

/**
 * The current value of what a query answered and a subscription keeps telling about. From its first event on, the
 * subscription is right: an answer that comes later may be older. Only one that was asked for after a break outdoes
 * the events from before it.
 */
export function useLiveValue<Event, Variables extends OperationVariables, Value>(
  answered: Value,
  { subscription, variables, read, since }: Events<Event, Variables, Value>,
): Value {
  const subject = JSON.stringify(variables);
  const [latest, setLatest] = useState<{ subject: string; after: number; value: Value }>();
  useEvents(subscription, variables, (event) => setLatest({ subject, after: breaks.count(), value: read(event) }));
  return latest && latest.subject === subject && latest.after >= since ? latest.value : answered;
}
