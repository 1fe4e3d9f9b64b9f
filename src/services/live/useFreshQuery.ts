import { type ErrorPolicy, NetworkStatus, type OperationVariables, type TypedDocumentNode, type WatchQueryFetchPolicy } from '@apollo/client';
import { skipToken, useQuery } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';

import { useInFront } from '../../components/useInFront';
import { wait } from '../../utils/wait';
import { failureKind } from '../failure';
import { breaks } from './breaks';

type Options<Variables> = {
  variables?: Variables;
  fetchPolicy?: Exclude<WatchQueryFetchPolicy, 'no-cache' | 'standby'>;
  errorPolicy?: ErrorPolicy;
  pollInterval?: number;
};

/**
 * `useQuery` for what must stay true while it shows. After a break it asks anew by itself, once its screen is in front.
 * What is known stays while it is asked for again, also when that fails; `error` tells why nothing is known.
 * Without options nothing is asked, and nothing known.
 */
export function useFreshQuery<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  options: Options<Variables> | undefined,
) {
  const request = useQuery(query, options ? (options as useQuery.Options<Data, Variables>) : skipToken);
  const { client, observable, networkStatus, refetch } = request;
  const [since, setSince] = useState(breaks.count);
  const inFront = useInFront();

  // After a failure some policies forget what the cache still has.
  const known = request.data ?? (request.error && client.readQuery({ query, variables: observable.variables })) ?? undefined;
  const data = options && (known as Data | undefined);

  /** Gives whether it was answered, or could be if it were asked once more. */
  const askAnew = useEffectEvent(async (): Promise<'answered' | 'later' | 'never'> => {
    if (!options) return 'never';
    // The same question from before the break may hang: nobody waits for its answer.
    const context = { queryDeduplication: false };
    const { data: answer, error } = await (request.loading
      ? observable.reobserve({ context })
      : client.query<unknown>({ query, variables: observable.variables, errorPolicy: options.errorPolicy, fetchPolicy: 'network-only', context })
    ).catch((failure) => ({ data: undefined, error: failure }));
    // The answer comes out of the cache in the next turn: until then the events still tell more.
    if (answer) return wait(0).then(() => 'answered');
    return failureKind(error) === 'refused' ? 'never' : 'later';
  });

  useEffect(() => {
    async function catchUp() {
      const now = breaks.count();
      // A phone that has just come back often fails at first.
      for (let pause = 1000; pause < 20_000 && (await inFront()) && breaks.count() === now; pause *= 2) {
        const outcome = await askAnew();
        if (outcome === 'answered') setSince((last) => Math.max(last, now));
        if (outcome !== 'later') return;
        await wait(pause);
      }
    }
    return breaks.onOver(() => void catchUp());
  }, [inFront]);

  return {
    data,
    /** The first answer is on its way. */
    loading: data ? networkStatus <= NetworkStatus.setVariables : request.loading,
    error: data ? undefined : request.error,
    refetch,
    /** The last break after which it was answered; see `useLiveValue`. */
    since,
  };
}
