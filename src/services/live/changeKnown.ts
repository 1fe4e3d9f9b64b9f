import type { OperationVariables, TypedDocumentNode } from '@apollo/client';

import { client } from '../client';
import { plainSelections } from '../plainSelections';

/**
 * Has every page that shows an answer follow what the backend has confirmed, also when it can't be asked again. Where
 * nothing is known yet, nothing changes. The cache keeps answers by what was asked: without shared fragments.
 */
export function changeKnown<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  change: (known: Data) => Data | null | undefined,
  variables?: Variables,
): void {
  const asked = plainSelections(query) as TypedDocumentNode<Data, OperationVariables>;
  client.cache.updateQuery({ query: asked, variables }, (known) => known && change(known as Data));
}
