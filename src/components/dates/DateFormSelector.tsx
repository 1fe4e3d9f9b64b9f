import { DateChoice } from './DateChoice';

type Props = {
  /** Takes the chosen day at 00:00 UTC. */
  selectOption: (field: 'birthdate', date: Date) => void;
  selectedDate?: Date | string | null;
};

/** The content of the birthday sheet. */
export const DateFormSelector = ({ selectOption, selectedDate }: Props) => (
  <DateChoice title="Select Date" from={selectedDate} onChoose={(date) => selectOption('birthdate', date)} />
);
