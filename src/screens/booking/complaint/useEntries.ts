import { useEffect, useState } from 'react';
import { ref } from 'valtio';

import type { Choice } from '../../../components/people/useFamily';
import type { LocalFile } from '../../../platform/files/file';
import { userStore } from '../../../stores/userStore';
import type { BookingParams } from '../routes';

type Entries = { patient: Choice; reason: string; files: LocalFile[]; wantsMedCert: boolean };

/** By the doctor. */
const kept = userStore<Record<string, Entries>>(() => ({}));

/** What is filled in for a consultation. Whoever goes back to choose another time finds it there again. */
export function useEntries({ doctorId, schedule }: BookingParams['ChiefComplaint']) {
  const keptFor = schedule ? doctorId : undefined;
  const [entries, setEntries] = useState<Entries>(() => (keptFor && kept[keptFor]) || { patient: {}, reason: '', files: [], wantsMedCert: false });
  useEffect(() => {
    if (keptFor) kept[keptFor] = ref(entries);
  }, [keptFor, entries]);
  return { ...entries, enter: (change: Partial<Entries>) => setEntries((now) => ({ ...now, ...change })) };
}

/** Keeps them as long as times are chosen for this doctor: whoever leaves that, or has paid, begins anew. */
export const useKeptEntries = (doctorId: string) => useEffect(() => () => void delete kept[doctorId], [doctorId]);
