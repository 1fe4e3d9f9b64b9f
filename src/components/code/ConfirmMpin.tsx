import { useRef, useState } from 'react';

import { wait } from '../../utils/wait';
import { FieldError, Question } from '../layout/Question';
import { useAction } from '../useAction';
import { InputPIN, type InputPINRef } from './InputPIN';

type Props = {
  /** What the first step took. */
  expected: string;
  title?: string;
  text?: string;
  button?: string;
  /** Called at every press of the button, before the entries are compared. */
  onTry?: () => void;
  /** Called with an entry that matches; the button is busy until it ends. May give back the way on, like every action. */
  onConfirmed: (pin: string) => Promise<(() => void | Promise<void>) | void> | void;
  /** In place of a toast, when that fails. */
  onFailure?: (failure: unknown) => void;
  /** Called in place of a message when no try is left: back to the first step. */
  onLastMismatch?: () => void;
  /** How many entries may differ on one visit. */
  tries?: number;
  /** Says while typing whether the entries differ; the button then takes only one that matches. */
  judgeWhileTyping?: boolean;
  onBack?: () => void;
};

const DIFFERS = 'MPIN does not match. Please try again';

/** The second step of choosing an MPIN: the same four digits again. */
export function ConfirmMpin({
  expected,
  title = 'Confirm your 4-digit MPIN',
  text = 'Please re-enter your 4-digit MPIN.',
  button = 'Next',
  onTry,
  onConfirmed,
  onFailure,
  onLastMismatch,
  tries = 3,
  judgeWhileTyping = false,
  onBack,
}: Props) {
  const input = useRef<InputPINRef>(null);
  const [pin, setPin] = useState('');
  const [error, setError] = useState('');
  const [mismatches, setMismatches] = useState(0);

  function onChange(entry: string) {
    setPin(entry);
    setError(judgeWhileTyping && entry.length === 4 && entry !== expected ? DIFFERS : '');
  }

  function onMismatch() {
    const left = tries - mismatches - 1;
    setMismatches(mismatches + 1);
    if (left <= 0) return onLastMismatch?.();
    setError(left === 1 ? 'MPIN does not match. You have one last attempt.' : DIFFERS);
    input.current?.focus();
  }

  const { run: onNext, busy } = useAction(
    async () => {
      onTry?.();
      // Long enough to see that the press was taken.
      await wait(300);
      return pin === expected ? onConfirmed(pin) : onMismatch();
    },
    { spinner: false, onFailure },
  );

  return (
    <Question title={title} text={text} onBack={onBack} button={{ title: button, onPress: onNext, disabled: pin.length !== 4 || (judgeWhileTyping && error !== ''), busy }}>
      <InputPIN ref={input} length={4} value={pin} onChange={onChange} secure autoFocus error={error !== ''} />
      <FieldError>{error}</FieldError>
    </Question>
  );
}
