import { storedDay } from '../utils/dates';

/** What a form sends of a person; the birthday as 00:00 UTC. */
type Values = { birthdate?: string } & Record<string, string | undefined>;

/** Whether the backend's record of a person has all these values. */
export const holds = (record: object | null | undefined, values: Values): boolean =>
  Object.entries(values).every(([field, value]) => {
    const kept = (record as Record<string, string | null> | undefined)?.[field] ?? '';
    return field === 'birthdate' ? storedDay(kept)?.toISOString() === value : kept === value;
  });

/** The record with which a form began, and the fields that it has sent since. Kept as long as the form is open. */
export type FormStart = { record: object; sent: Set<string> };

export const formStart = (record: object): FormStart => ({ record, sent: new Set() });

/**
 * What of a form's values must be sent: only what was changed, since another phone may have changed the rest; and
 * whatever an earlier press has sent, which may have arrived.
 */
export function changesOf<Given extends Values>({ record, sent }: FormStart, values: Given): Partial<Given> {
  const fields = Object.keys(values).filter((field) => sent.has(field) || !holds(record, { [field]: values[field] }));
  fields.forEach((field) => sent.add(field));
  return Object.fromEntries(fields.map((field) => [field, values[field]])) as Partial<Given>;
}
