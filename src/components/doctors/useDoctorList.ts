import { useMemo } from 'react';

import { useEvents } from '../../services/live/useEvents';
import { useLiveValue } from '../../services/live/useLiveValue';
import { useWholeList } from '../../services/live/useWholeList';
import { GET_DOCTORS } from '../../graphql/DoctorQueries';
import { DOCTOR_SUBSCRIPTION, SUBSCRIBE_DOCTORS_SPECIALIZATION } from '../../graphql/DoctorSubscriptions';
import type { DoctorSummary } from '../../graphql/doctorRecords';

export type DoctorFilter = {
  specializationId?: string;
  institutionId?: string;
  /** The best rated. */
  top?: boolean;
  /** Only who is available now. */
  onDemand?: boolean;
};

type Named = Pick<DoctorSummary, 'firstName' | 'lastName'>;

export const nameOf = ({ firstName, lastName }: Named) => `${firstName ?? ''} ${lastName ?? ''}`;

// Phones compare many times faster with a collator of their own than by localeCompare.
const { compare } = new Intl.Collator();
export const byName = (one: Named, other: Named) => compare(nameOf(one), nameOf(other));

const nobody: readonly DoctorSummary[] = [];

/** The doctors of a filter by first name, kept current while they show. */
export function useDoctorList({ specializationId, institutionId, top, onDemand }: DoctorFilter, first = 5) {
  const place = { ...(specializationId && { specializationId }), ...(institutionId && { institutionId }) };
  const { docs = nobody, limit, since, hear, hearRows, ...request } = useWholeList(GET_DOCTORS, {
    variables: { ...place, ...(top && { top }), ...(onDemand && { onDemand }) },
    page: ({ getDoctors }) => getDoctors,
    first,
  });
  // The backend tells only about the doctors of a specialization.
  const followed = specializationId ? { ...place, specializationId, limit } : undefined;

  const told = useLiveValue(undefined, {
    since,
    subscription: DOCTOR_SUBSCRIPTION,
    variables: onDemand ? undefined : followed,
    read: ({ doctorsList }) => hearRows(doctorsList),
  });
  const current = told ?? docs;
  // These events don't tell who is available and has a price: only the query does.
  useEvents(DOCTOR_SUBSCRIPTION, onDemand ? followed : undefined, () => hear());
  useEvents(SUBSCRIBE_DOCTORS_SPECIALIZATION, onDemand && specializationId ? { specializationId } : undefined, ({ onDemandDoctors }) =>
    hear(onDemandDoctors?.totalDocs),
  );

  const doctors = useMemo(() => [...current].sort(byName), [current]);
  return { doctors, ...request };
}
