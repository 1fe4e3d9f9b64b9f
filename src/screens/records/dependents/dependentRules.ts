/*
 * Holds the rules a dependent's form is checked by, and turns a stored person into the form's
 * starting values.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { z } from 'zod';

import { storedDay } from '../../../utils/dates';
import { plainText } from '../../../utils/plainText';
import type { DependentDetails } from './useDependent';

const REQUIRED = 'This field is required.';
/**
 * The overwrite runs before any check added later, so in `required` a text that plainText reduces
 * to nothing is refused as empty.
 */
const name = z.string().overwrite(plainText);
const required = name.min(1, REQUIRED);

/**
 * These values must match the schema's enum below: one added only here could be picked but would
 * not pass.
 */
export const relationships = [
  { value: 'PARENT', label: 'Parent' },
  { value: 'SPOUSE', label: 'Spouse' },
  { value: 'CHILD', label: 'Child' },
  { value: 'SIBLING', label: 'Sibling' },
  { value: 'OTHERS', label: 'Others' },
] as const;

const dependentSchema = z.object({
  firstName: required,
  middleName: name,
  lastName: required,
  nickname: required,
  suffix: name,
  birthdate: z.date(REQUIRED),
  sex: z.enum(['M', 'F'], REQUIRED),
  relationship: z.enum(['PARENT', 'SPOUSE', 'CHILD', 'SIBLING', 'OTHERS'], REQUIRED),
});

export type DependentValues = z.output<typeof dependentSchema>;
type Picked = 'birthdate' | 'sex' | 'relationship';
/** What is picked is absent at first. */
export type DependentInput = Omit<DependentValues, Picked> & Partial<Pick<DependentValues, Picked>>;

/**
 * The cast lets the form start with the picked fields absent, while values that pass the check are
 * typed as having them all.
 */
export const dependentResolver = zodResolver(dependentSchema as z.ZodType<DependentValues, DependentInput>);

/** The form's values for a person, or for nobody yet. */
export const valuesOf = (dependent?: DependentDetails): DependentInput => ({
  firstName: dependent?.firstName ?? '',
  middleName: dependent?.middleName ?? '',
  lastName: dependent?.lastName ?? '',
  nickname: dependent?.nickname ?? '',
  suffix: dependent?.suffix ?? '',
  birthdate: storedDay(dependent?.birthdate),
  sex: dependent?.sex ?? undefined,
  relationship: dependent?.relationship ?? undefined,
});
