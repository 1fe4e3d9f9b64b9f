import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { skipToken, useSubscription } from '@apollo/client/react';

/** Hands on what a subscription tells. Without variables nothing is followed. */
export function useEvents<Event, Variables extends OperationVariables>(
  subscription: TypedDocumentNode<Event, Variables>,
  variables: Variables | undefined,
  onEvent: (event: Event) => void,
): void {
  useSubscription(
    subscription,
    variables
      ? ({
          variables,
          // Nobody else reads the events: writing a long list into the cache would hold up the screen.
          fetchPolicy: 'no-cache',
          ignoreResults: true,
          onData: ({ data: { data } }) => data && onEvent(data as Event),
        } as useSubscription.Options<Event, Variables>)
      : skipToken,
  );
}
