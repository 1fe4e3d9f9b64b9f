import { Keyboard } from 'react-native';

import { Colors } from '../../assets/colors';
import { formatDay, type DatePattern } from '../../utils/dates';
import { FieldButton } from '../inputs/FieldButton';

type Props = {
  date?: Date | string | null;
  showDateModal: () => void;
  /** What is wrong with the date; `true`: the server refused it, the person is too young. */
  error?: string | boolean;
  pattern?: DatePattern;
};

const TOO_YOUNG = 'Registration is restricted to users aged 18 or older.';

/** The birthday of a form: a press opens the date sheet. */
export function BirthDate({ date, showDateModal, error, pattern = 'MMM DD, YYYY' }: Props) {
  function open() {
    Keyboard.dismiss();
    showDateModal();
  }
  return (
    <FieldButton
      label="Birthday"
      value={formatDay(date, pattern)}
      placeholder="MM/DD/YYYY"
      icon="calendar"
      iconColor={Colors.primary}
      error={error === true ? TOO_YOUNG : error || undefined}
      onPress={open}
    />
  );
}
