import { useState } from 'react';

import { isInDoubt } from '../services/personChanges';

/**
 * The record with which a form begins, once there is one: after a change without an answer it has to be read anew. Then it
 * stays, whatever becomes of later answers. `asking`: an answer is on its way.
 */
export function useFormRecord<Record>(id: string | undefined, known: Record | undefined, asking: boolean): Record | undefined {
  const [record, setRecord] = useState<Record>();
  if (id !== undefined && known && !record && !(asking && isInDoubt(id))) setRecord(known);
  return record;
}
