/*
 * Offers two fixed choices through FormSelect and stores 'M' or 'F' in the form, never the label.
 * Its props take no rules, so whether an answer is required must be settled by the form's own
 * validation.
 */
import type { FieldPath, FieldValues, UseControllerProps } from 'react-hook-form';

import { FormSelect } from './FormSelect';

const sexes = [
  { value: 'M', label: 'Male' },
  { value: 'F', label: 'Female' },
] as const;

type Props<Values extends FieldValues, Output> = Pick<UseControllerProps<Values, FieldPath<Values>, Output>, 'control' | 'name'> & { ruled?: boolean };

/** Somebody's sex in a form, as the records have it. */
export const SexField = <Values extends FieldValues, Output>(field: Props<Values, Output>) => (
  <FormSelect {...field} label="Sex" placeholder="Select from the options" title="Select from the options" items={sexes} font="Gilroy-SemiBold" />
);
