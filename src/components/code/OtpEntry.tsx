import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { InputPIN, type InputPINRef } from './InputPIN';
import { Timer } from './Timer';
import { FieldError, Question } from '../layout/Question';
import { toastError } from '../overlays/toast';
import { Text } from '../Text';
import { OtpTimerStore } from '../../stores/OtpTimerStore';
import { errorText } from '../../utils/errorText';
import { withLoading } from '../../utils/flow';
import { useIsMounted } from '../useIsMounted';

type Props = {
  /** Where the code went: the sentence under the title. */
  sentTo: ReactNode;
  /** Checks the code and gives the way on, taken once the spinner is gone. Whatever it throws is a failed try. */
  verify: (code: string) => Promise<(() => void | Promise<void>) | void>;
  /** Sends another code. Whatever it throws shows as a toast. */
  resend: () => Promise<void>;
  /** Another way to get the code, for whom the first one fails. */
  otherWay?: { label: string; send: () => Promise<void> };
  onBack: () => void;
  /** Failed tries on one visit; without a number the server alone decides. */
  tries?: number;
  /** Called in place of a message when no try is left. */
  onLastFailure?: () => void;
  /** Words for a failed try in place of the failure's own. */
  failureText?: (triesLeft: number) => string;
};

/** Asks for the six digits of a one-time code, on every road that sends one. */
export function OtpEntry({ sentTo, verify, resend, otherWay, onBack, tries = Infinity, onLastFailure, failureText }: Props) {
  const input = useRef<InputPINRef>(null);
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const [failures, setFailures] = useState(0);
  const [busy, setBusy] = useState(false);
  const [waiting, setWaiting] = useState(true);
  const sending = useRef(false);
  const isMounted = useIsMounted();

  useEffect(() => OtpTimerStore.start(), []);

  function onChange(entry: string) {
    setCode(entry);
    setError('');
  }

  /** The spinner gives the focus back to the button as it closes; the digits want it after that. */
  const focusDigits = () => setTimeout(() => input.current?.focus());

  async function onNext() {
    setBusy(true);
    try {
      const goOn = await withLoading(() => verify(code));
      if (isMounted()) await goOn?.();
    } catch (failure) {
      if (!isMounted()) return;
      const left = tries - failures - 1;
      setFailures(failures + 1);
      if (left <= 0) return onLastFailure?.();
      setError(failureText?.(left) ?? errorText(failure));
      focusDigits();
    } finally {
      setBusy(false);
    }
  }

  async function sendAgain(send: () => Promise<void>) {
    if (sending.current) return;
    sending.current = true;
    try {
      await withLoading(send);
      OtpTimerStore.start();
      setWaiting(true);
      // The digits of the code before are of no more use.
      onChange('');
      focusDigits();
    } catch (failure) {
      toastError(failure);
    } finally {
      sending.current = false;
    }
  }

  return (
    <Question
      title="Enter the 6-digit One-Time PIN (OTP)"
      text={sentTo}
      onBack={onBack}
      button={{ title: 'Next', onPress: onNext, disabled: code.length !== 6, busy }}
    >
      <InputPIN ref={input} length={6} value={code} onChange={onChange} autoFocus oneTimeCode error={error !== ''} />
      <FieldError>{error}</FieldError>
      <View style={styles.resend}>
        <Text color={greys['gray.500']}>Didn&apos;t receive code?</Text>
        <Press disabled={waiting} onPress={() => sendAgain(resend)} hitSlop={space(2)}>
          <Text font="Gilroy-Bold" color={waiting ? Colors.unfocusedGray : Colors.primary}>
            Resend New Code
          </Text>
        </Press>
        {waiting && (
          <Text color={greys['gray.500']}>
            New request in <Timer onTimeout={() => setWaiting(false)} />
          </Text>
        )}
      </View>
      {otherWay && (
        <Text size="xs" color={greys['gray.500']} align="center">
          Having trouble with OTP?{' '}
          <Text font="Gilroy-Bold" size="xs" color={Colors.primary} role="link" onPress={() => sendAgain(otherWay.send)}>
            {otherWay.label}
          </Text>
        </Text>
      )}
    </Question>
  );
}

const styles = StyleSheet.create({
  resend: { alignItems: 'center', gap: space(1), marginVertical: space(2) },
});
