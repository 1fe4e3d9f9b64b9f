import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { InputPIN, type InputPINRef } from './InputPIN';
import { Timer } from './Timer';
import { FieldError, Question } from '../layout/Question';
import { Text } from '../Text';
import { useAction } from '../useAction';
import { failureKind } from '../../services/failure';
import { LONGER } from '../../stores/LoadingStore';
import { OtpTimerStore } from '../../stores/OtpTimerStore';
import { errorText } from '../../utils/errorText';
import { lineSlop } from '../../utils/hitSlop';

/** Gives the moment from which the pause before the next code counts, unless that is now. */
type Send = () => Promise<number | void>;

type Props = {
  /** Where the code went: the sentence under the title. */
  sentTo: ReactNode;
  /** When the code was asked for, unless that was just now. */
  askedAt?: number;
  /** Checks the code and gives the way on, taken once the spinner is gone. Only a refusal is a failed try. */
  verify: (code: string) => Promise<(() => void | Promise<void>) | void>;
  /** Sends another code. Whatever it throws shows as a toast. */
  resend: Send;
  /** Another way to get the code, for whom the first one fails. */
  otherWay?: { label: string; send: Send };
  onBack: () => void;
  /** Failed tries on one visit; without a number the server alone decides. */
  tries?: number;
  /** Called in place of a message when no try is left. */
  onLastFailure?: () => void;
  /** What stands in place of the way to another code while the backend is asked. */
  checking?: string;
  /** Words for a failed try in place of the failure's own. */
  failureText?: (triesLeft: number) => string;
};

const PAUSE = 90;

function startPause(from = Date.now()) {
  OtpTimerStore.start(Math.max(0, PAUSE - Math.round((Date.now() - from) / 1000)));
}

/** Asks for the six digits of a one-time code, on every road that sends one. */
export function OtpEntry({ sentTo, askedAt, verify, resend, otherWay, onBack, tries = Infinity, onLastFailure, failureText, checking }: Props) {
  const input = useRef<InputPINRef>(null);
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const [wrong, setWrong] = useState(false);
  const [failures, setFailures] = useState(0);
  const [waiting, setWaiting] = useState(true);
  const startFirstPause = useEffectEvent(() => startPause(askedAt));
  useEffect(() => startFirstPause(), []);

  function onChange(entry: string) {
    setCode(entry);
    setError('');
    setWrong(false);
  }

  /** The spinner gives the focus back to the button as it closes; the digits want it after that. */
  const focusDigits = () => setTimeout(() => input.current?.focus());

  function onFailure(failure: unknown) {
    const kind = failureKind(failure);
    setError(errorText(failure));
    focusDigits();
    // The code may have been taken, and its answer lost: then only another one helps.
    if (kind === 'unanswered') setWaiting(false);
    if (kind !== 'refused') return;
    const left = tries - failures - 1;
    setFailures(failures + 1);
    setWrong(true);
    if (left <= 0) onLastFailure?.();
    else if (failureText) setError(failureText(left));
  }

  const next = useAction(
    () => {
      setError('');
      return verify(code);
    },
    { onFailure },
  );

  const sending = useAction(async (send: Send) => {
    const sentAt = await send();
    return () => {
      startPause(sentAt ?? undefined);
      setWaiting(true);
      // The digits of the code before are of no more use.
      onChange('');
      focusDigits();
    };
  });
  const isAsking = next.busy !== false || sending.busy !== false;

  return (
    <Question
      title="Enter the 6-digit One-Time PIN (OTP)"
      text={sentTo}
      onBack={onBack}
      button={{ title: 'Next', onPress: next.run, disabled: code.length !== 6, busy: next.busy }}
    >
      <InputPIN ref={input} length={6} value={code} onChange={onChange} autoFocus oneTimeCode error={wrong} />
      <FieldError>{error}</FieldError>
      <View style={styles.resend}>
        {checking && isAsking ? (
          <Text color={greys['gray.500']}>{checking}</Text>
        ) : (
          <>
            <Text color={greys['gray.500']}>Didn&apos;t receive code?</Text>
            <Press disabled={waiting} onPress={() => sending.run(resend)} hitSlop={lineSlop}>
              <Text font="Gilroy-Bold" color={waiting ? Colors.unfocusedGray : Colors.primary}>
                {sending.busy === 'long' ? LONGER : 'Resend New Code'}
              </Text>
            </Press>
            {waiting && (
              <Text color={greys['gray.500']}>
                New request in <Timer onTimeout={() => setWaiting(false)} />
              </Text>
            )}
          </>
        )}
      </View>
      {otherWay && (
        <Text size="xs" color={greys['gray.500']} align="center">
          Having trouble with OTP?{' '}
          <Text font="Gilroy-Bold" size="xs" color={Colors.primary} role="link" onPress={() => sending.run(otherWay.send)}>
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
