import type { OperationVariables } from '@apollo/client';
import type { DocumentNode } from 'graphql';
import { useEffect, useState } from 'react';

import { FETCH_USER_DATA_V2 } from '../graphql/AccountQueries';
import { GET_ON_DEMAND_CONSULTATION_GP_PRICES } from '../graphql/ConsultationQueries';
import { client } from './client';

/** A page that opens later than this asks for itself. */
const LASTS = 10_000;

/** By question and variables: when it was asked. */
const asked = new Map<DocumentNode, Map<string, number>>();

const timesOf = (query: DocumentNode) => asked.get(query) ?? asked.set(query, new Map()).get(query)!;

function ask(query: DocumentNode, variables: OperationVariables = {}) {
  // Nobody may take an older answer for this one.
  if (client.readQuery({ query, variables })) return;
  timesOf(query).set(JSON.stringify(variables), Date.now());
  // The page that opens meanwhile shares it.
  client.query({ query, variables, fetchPolicy: 'network-only', context: { queryDeduplication: true } }).catch(() => undefined);
}

/** What Home shows first, asked while the MPIN's page still closes. */
export function askAheadForHome(): void {
  ask(FETCH_USER_DATA_V2);
  ask(GET_ON_DEMAND_CONSULTATION_GP_PRICES, { service: 'CONSULT_NOW' });
  ask(GET_ON_DEMAND_CONSULTATION_GP_PRICES, { service: 'FASTPASS' });
}

/** The fetch policy for a question that may be on its way already: its answer then serves the page, once. */
export function useAskedAhead(query: DocumentNode, variables: OperationVariables, usual: 'network-only' | 'cache-and-network') {
  const name = JSON.stringify(variables);
  const [isAsked] = useState(() => Date.now() - (timesOf(query).get(name) ?? 0) < LASTS);
  // Not before it shows: until then a page may be drawn more than once.
  useEffect(() => void timesOf(query).delete(name), [query, name]);
  return isAsked ? 'cache-first' : usual;
}
