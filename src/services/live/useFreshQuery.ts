import {
  type ApolloClient, type ErrorPolicy, NetworkStatus, type ObservableQuery, type OperationVariables, type TypedDocumentNode,
  type WatchQueryFetchPolicy,
} from '@apollo/client';
import { skipToken, useQuery } from '@apollo/client/react';
import { useCallback, useEffect, useRef, useState } from 'react';

import { useInFront } from '../../navigation/useInFront';
import { InactivityStatusEnum, InactivityStore } from '../../stores/InactivityStore';
import { wait } from '../../utils/wait';
import { failureKind } from '../failure';
import { breaks } from './breaks';

type Options<Variables> = {
  variables?: Variables;
  fetchPolicy?: Exclude<WatchQueryFetchPolicy, 'standby'>;
  errorPolicy?: ErrorPolicy;
  pollInterval?: number;
  context?: Record<string, unknown>;
};

/** Asks anew without a sign of it on the screen; only the answer shows. */
async function askUnseen(client: ApolloClient, observable: ObservableQuery): Promise<'answered' | 'failed' | 'refused'> {
  const { query, errorPolicy, fetchPolicy, context: given } = observable.options;
  if (fetchPolicy === 'standby') return 'refused';
  // The same question from before may hang: nobody waits for its answer.
  const context = { ...given, queryDeduplication: false };
  const asked = () => {
    if (observable.getCurrentResult().networkStatus <= NetworkStatus.setVariables) return observable.reobserve({ context });
    if (fetchPolicy === 'no-cache') return observable.refetch();
    return client.query({ query, variables: observable.variables, errorPolicy, fetchPolicy: 'network-only', context });
  };
  const { data, error } = await asked().catch((failure) => ({ data: undefined, error: failure }));
  if (!data) return failureKind(error) === 'refused' ? 'refused' : 'failed';
  // The answer reaches the screen out of the cache, in the next turn.
  await wait(0);
  return 'answered';
}

const MOST_OFTEN = 1000;

/** Nobody looks at a locked app until its "Login". */
const isLocked = () => InactivityStore.store.status === InactivityStatusEnum.TIMEOUT;

/**
 * `useQuery` for what must stay true while it shows. After a break it asks anew by itself, once its screen is in front.
 * What is known stays while it is asked for again, also when that fails; `error` tells why nothing is known.
 * Without options nothing is asked, and nothing known.
 */
export function useFreshQuery<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  options: Options<Variables> | undefined,
) {
  const request = useQuery(query as TypedDocumentNode<Data>, options ? { ...options, skipPollAttempt: isLocked } : skipToken);
  const { client, networkStatus, refetch } = request;
  const observable = request.observable as ObservableQuery;
  const [since, setSince] = useState(breaks.count);
  const inFront = useInFront();

  // While it asks again by itself, what the last question failed with still holds.
  const isPolling = networkStatus === NetworkStatus.poll;
  const [failure, setFailure] = useState(request.error);
  if (!isPolling && failure !== request.error) setFailure(request.error);
  const error = isPolling ? failure : request.error;

  // After a failure some policies forget what the cache still has. One that asks only the backend trusts no older answer.
  const subject = JSON.stringify(observable.variables);
  const [answered, setAnswered] = useState<string>();
  if (request.data && answered !== subject) setAnswered(subject);
  const mayRemember = error && (options?.fetchPolicy !== 'network-only' || answered === subject);
  const remembered = mayRemember ? client.readQuery({ query, variables: observable.variables as Variables }) : undefined;
  const data = options && ((request.data ?? remembered ?? undefined) as Data | undefined);

  const ask = useCallback(async () => {
    const about = JSON.stringify(observable.variables);
    const outcome = await askUnseen(client, observable);
    // An answer that the cache held already changes nothing there: nobody else tells this page of it.
    if (outcome === 'answered') setAnswered(about);
    return outcome;
  }, [client, observable]);

  useEffect(() => {
    async function catchUp() {
      const now = breaks.count();
      // A phone that has just come back often fails at first.
      for (let pause = 1000; pause < 20_000 && (await inFront()) && breaks.count() === now; pause *= 2) {
        const outcome = await ask();
        if (outcome === 'answered') setSince((last) => Math.max(last, now));
        if (outcome !== 'failed') return;
        await wait(pause);
      }
    }
    return breaks.onOver(() => void catchUp());
  }, [ask, inFront]);

  const news = useRef({ due: false, asking: false }).current;
  const askAgain = useCallback(async () => {
    news.due = true;
    if (news.asking) return;
    news.asking = true;
    for (let pause = MOST_OFTEN; news.due && pause < 20_000 && (await inFront()); ) {
      news.due = false;
      const [outcome] = await Promise.all([ask(), wait(pause)]);
      // What was told has still to be read.
      news.due ||= outcome === 'failed';
      pause = outcome === 'failed' ? 2 * pause : MOST_OFTEN;
    }
    news.asking = false;
  }, [ask, inFront, news]);

  return {
    data,
    /** The first answer is on its way. */
    loading: data ? networkStatus <= NetworkStatus.setVariables : request.loading && !(isPolling && error),
    /** Any answer is on its way, the first or another. */
    asking: request.loading,
    error: data ? undefined : error,
    /** Also beside an answer that is there in part, with the error policy "all". */
    partError: error,
    refetch,
    /** Asks once more; only an answer shows. */
    askUnseen: ask,
    /** For events that tell only that something has changed: asks once a second at most, and the last event counts. */
    askAgain,
    /** The last break after which it was answered; see `useLiveValue`. */
    since,
  };
}
