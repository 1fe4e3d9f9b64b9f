/*
 * Gives hook tests an Apollo client whose link sends nothing, but records each operation as a
 * request that the test answers or fails by hand. Queries pass through plainSelections and
 * wholeLists first, so the records show what would leave the app. Each call makes its own client,
 * cache and list of requests.
 */
import { ApolloClient, ApolloLink, DocumentTransform, InMemoryCache, Observable } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import type { ReactNode } from 'react';

import { plainSelections } from '../plainSelections';
import { wholeLists } from './wholeLists';

type Request = { field: string; variables: Record<string, unknown>; answer: (value: unknown) => void; fail: () => void; ended: boolean };

/** A backend that answers when the test says so. */
export function testBackend() {
  const requests: Request[] = [];
  const link = new ApolloLink(
    ({ query, variables }) =>
      new Observable<ApolloLink.Result>((observer) => {
        const [operation] = query.definitions;
        const [selection] = 'selectionSet' in operation ? operation.selectionSet.selections : [];
        // The first field names the request, and is also the key under which its answer is
        // returned.
        const field = selection.kind === 'Field' ? selection.name.value : '';
        const live = 'operation' in operation && operation.operation === 'subscription';
        const request: Request = {
          field,
          variables,
          ended: false,
          answer(value) {
            observer.next({ data: { [field]: value } });
            // A query ends with its answer; a subscription stays open for further events.
            if (!live) observer.complete();
          },
          fail: () => observer.error(new Error('No connection')),
        };
        requests.push(request);
        // Runs when the request completes, fails or is dropped by the client.
        return () => void (request.ended = true);
      }),
  );
  const client = new ApolloClient({ link: wholeLists.concat(link), documentTransform: new DocumentTransform(plainSelections), cache: new InMemoryCache() });
  const wrapper = ({ children }: { children: ReactNode }) => <ApolloProvider client={client}>{children}</ApolloProvider>;
  const of = (field: string) => requests.filter((request) => request.field === field);
  return { wrapper, of, last: (field: string) => of(field).at(-1)! };
}
