import { useState } from 'react';

import { Question } from '../layout/Question';
import { InputPIN } from './InputPIN';

type Props = {
  title?: string;
  text?: string;
  button?: string;
  /** An earlier entry to start from; it must be touched before it can be sent on. */
  initial?: string;
  autoFocus?: boolean;
  onNext: (pin: string) => void;
  onBack?: () => void;
};

/** The first of the two steps in which a person chooses a new MPIN. `ConfirmMpin` is the second. */
export function CreateMpin({
  title = 'Create your 4-digit MPIN',
  text = 'Remember your 4-digit MPIN, this will serve as your login code to enter the app',
  button = 'Next',
  initial = '',
  autoFocus = true,
  onNext,
  onBack,
}: Props) {
  const [pin, setPin] = useState(initial);
  const [touched, setTouched] = useState(false);

  function onChange(entry: string) {
    setPin(entry);
    setTouched(true);
  }

  return (
    <Question
      title={title}
      text={text}
      onBack={onBack}
      button={{ title: button, onPress: () => onNext(pin), disabled: !touched || pin.length !== 4 }}
    >
      <InputPIN length={4} value={pin} onChange={onChange} secure autoFocus={autoFocus} />
    </Question>
  );
}
