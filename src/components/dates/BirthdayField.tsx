import { type ComponentProps, useState } from 'react';

import { withLoading } from '../../utils/flow';
import { BottomModal } from '../overlays/BottomModal';
import { useLatest } from '../useLatest';
import { BirthDate } from './BirthDate';
import { DateFormSelector } from './DateFormSelector';

type Props<Answer> = Pick<ComponentProps<typeof BirthDate>, 'error' | 'pattern'> & {
  date?: Date;
  /** Where the wheel stands without a date; else today. */
  from?: Date;
  onPick: (date: Date) => void;
  /** Asks the backend about the day as soon as it is chosen. Without an answer the form asks again when it is sent. */
  check: (date: Date) => Promise<Answer>;
  onAnswer: (answer: Answer) => void;
};

/** A birthday with its date sheet, for whom the backend accepts one. */
export function BirthdayField<Answer>({ date, from, onPick, check, onAnswer, ...rest }: Props<Answer>) {
  const [open, setOpen] = useState(false);
  const begin = useLatest();

  async function choose(_field: 'birthdate', birthdate: Date) {
    setOpen(false);
    onPick(birthdate);
    const isLatest = begin();
    const answer = await withLoading(() => check(birthdate)).catch(() => null);
    if (answer !== null && isLatest()) onAnswer(answer);
  }

  return (
    <>
      <BirthDate {...rest} date={date} showDateModal={() => setOpen(true)} />
      <BottomModal show={open} setShow={setOpen} numberOfContents={4} content={<DateFormSelector selectOption={choose} selectedDate={date ?? from} />} />
    </>
  );
}
