import { Keyboard } from 'react-native';

import { formatDay } from '../../utils/dates';
import { FieldButton } from '../inputs/FieldButton';

type Props = {
  date?: Date | string | null;
  showDateModal: () => void;
  /** The server refused the date: the person is too young. */
  error?: boolean;
};

/** The birthday of a form: a press opens the date sheet. */
export function BirthDate({ date, showDateModal, error = false }: Props) {
  function open() {
    Keyboard.dismiss();
    showDateModal();
  }
  return (
    <FieldButton
      label="Birthday"
      value={formatDay(date, 'MMM DD, YYYY')}
      placeholder="MM/DD/YYYY"
      icon="calendar"
      error={error ? 'Registration is restricted to users aged 18 or older.' : undefined}
      onPress={open}
    />
  );
}
