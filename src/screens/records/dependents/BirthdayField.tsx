/*
 * Joins a form's `birthdate` to a date picker in a bottom sheet and has each chosen day checked by
 * the backend. The refusal is held by the parent and comes back in as a prop, apart from the
 * form's own validation errors.
 */
import { useState } from 'react';
import { type Control, useController } from 'react-hook-form';

import { BirthDate } from '../../../components/dates/BirthDate';
import { DateFormSelector } from '../../../components/dates/DateFormSelector';
import { BottomModal } from '../../../components/overlays/BottomModal';
import { checkBirthdate } from '../../../services/birthdate';
import { withLoading } from '../../../utils/flow';
import type { DependentInput, DependentValues } from './dependentRules';

type Props = {
  control: Control<DependentInput, unknown, DependentValues>;
  /** The backend's no to the chosen day. */
  refusal: string | undefined;
  /**
   * Undefined takes the refusal away.
   */
  setRefusal: (refusal: string | undefined) => void;
};

/** A birthday that the backend checks as soon as it is chosen. */
export function BirthdayField({ control, refusal, setRefusal }: Props) {
  const { field, fieldState } = useController({ control, name: 'birthdate' });
  const [open, setOpen] = useState(false);

  async function choose(_field: 'birthdate', birthdate: Date) {
    setOpen(false);
    // The form takes the day before the check is made, so the choice stands even when no answer
    // comes.
    field.onChange(birthdate);
    // The old refusal was about the day before, so it goes before the new one is checked.
    setRefusal(undefined);
    // Without an answer "Save" asks again.
    const answer = await withLoading(() => checkBirthdate(birthdate, 'DEPENDENT')).catch(() => undefined);
    // A failed check gives undefined and shows nothing; only a clear no becomes a refusal.
    if (answer && !answer.isValid) setRefusal(answer.message || 'This field is required.');
  }

  // The backend's refusal is shown ahead of the form's own error when both are there.
  return (
    <>
      <BirthDate date={field.value} showDateModal={() => setOpen(true)} error={refusal ?? fieldState.error?.message} />
      <BottomModal show={open} setShow={setOpen} numberOfContents={4} content={<DateFormSelector selectOption={choose} selectedDate={field.value} />} />
    </>
  );
}
