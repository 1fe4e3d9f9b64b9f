import { userStore } from '../stores/userStore';
import { storedDay } from '../utils/dates';
import { failureKind } from './failure';

/** What a form sends of a person; the birthday as 00:00 UTC. */
type Values = { birthdate?: string } & Record<string, string | undefined>;

/** Whether the backend's record of a person has all these values. */
export const holds = (record: object | null | undefined, values: Values): boolean =>
  Object.entries(values).every(([field, value]) => {
    const kept = (record as Record<string, string | null> | undefined)?.[field] ?? '';
    return field === 'birthdate' ? storedDay(kept)?.toISOString() === value : kept === value;
  });

/**
 * Changes without a known answer: their fields, by the record's id. They outlive their forms: the next one may begin
 * with the record as it was before. It sends them whatever they say, until a save of the record is confirmed.
 */
const inDoubt = userStore<{ fields: Record<string, string[]> }>(() => ({ fields: {} }));

/** Whether a form had better read the record again before it begins. */
export const isInDoubt = (id: string) => id in inDoubt.fields;

/** The record with which a form began, and the fields that were sent since. Kept as long as the form is open. */
export type FormStart = { id: string; record: object; sent: Set<string> };

export const formStart = (id: string, record: object): FormStart => ({ id, record, sent: new Set(inDoubt.fields[id]) });

/**
 * What of a form's values must be sent: only what was changed, since another phone may have changed the rest; and
 * whatever an earlier press has sent, which may have arrived. To be sent by way of `settling`.
 */
export function changesOf<Given extends Values>({ record, sent }: FormStart, values: Given): Partial<Given> {
  const fields = Object.keys(values).filter((field) => sent.has(field) || !holds(record, { [field]: values[field] }));
  fields.forEach((field) => sent.add(field));
  return Object.fromEntries(fields.map((field) => [field, values[field]])) as Partial<Given>;
}

/** Saves a form's changes, and remembers them where the answer gets lost. */
export async function settling<Result>({ id, sent }: FormStart, save: () => Promise<Result>): Promise<Result> {
  try {
    const result = await save();
    delete inDoubt.fields[id];
    return result;
  } catch (failure) {
    if (failureKind(failure) === 'unanswered') inDoubt.fields[id] = [...sent];
    throw failure;
  }
}
