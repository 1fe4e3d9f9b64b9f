import { useMemo } from 'react';

import { GET_DOCTORS } from '../graphql/DoctorQueries';
import { DOCTOR_SUBSCRIPTION } from '../graphql/DoctorSubscriptions';
import type { DoctorSummary } from '../graphql/records';
import { useLiveValue } from '../../../services/live/useLiveValue';
import { useWholeList } from '../../../services/live/useWholeList';

export type DoctorFilter = {
  specializationId?: string;
  institutionId?: string;
  /** The best rated. */
  top?: boolean;
  /** Only who is available now. */
  onDemand?: boolean;
};

export const nameOf = ({ firstName, lastName }: Pick<DoctorSummary, 'firstName' | 'lastName'>) => `${firstName ?? ''} ${lastName ?? ''}`;

// Phones compare many times faster with a collator of their own than by localeCompare.
const { compare } = new Intl.Collator();
const byName = (one: DoctorSummary, other: DoctorSummary) => compare(nameOf(one), nameOf(other));

/** The doctors of a filter by first name, kept current while they show. */
export function useDoctorList({ specializationId, institutionId, top, onDemand }: DoctorFilter, first?: number) {
  const place = { ...(specializationId && { specializationId }), ...(institutionId && { institutionId }) };
  const { docs, limit, since, ...request } = useWholeList({
    query: GET_DOCTORS,
    variables: { ...place, ...(top && { top }), ...(onDemand && { onDemand }) },
    page: ({ getDoctors }) => getDoctors,
    first,
    fetchPolicy: onDemand ? 'network-only' : 'cache-and-network',
  });
  const current = useLiveValue(docs, {
    since,
    subscription: DOCTOR_SUBSCRIPTION,
    // The backend tells only about the doctors of a specialization.
    variables: specializationId ? { ...place, specializationId, limit } : undefined,
    read: ({ doctorsList }) => doctorsList?.docs ?? [],
  });
  const doctors = useMemo(() => [...current].sort(byName), [current]);
  return { doctors, ...request };
}
