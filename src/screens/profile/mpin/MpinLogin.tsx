import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Pad, pressed } from '../../../components/code/Pad';
import { Timer } from '../../../components/code/Timer';
import { useMotion } from '../../../components/motion';
import { toastError } from '../../../components/overlays/toast';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { AuthService } from '../../../services/AuthService';
import { lastLock } from '../../../services/auth/lastLock';
import { LONGER } from '../../../stores/LoadingStore';
import { useKeptLock } from './useKeptLock';

type Props = {
  /** Called with the right MPIN; gives back the way on. */
  onAccepted: () => Promise<() => void>;
  /** The right MPIN starts something: until that is over, nobody leaves the page. */
  saves: boolean;
  /** Called at the third wrong MPIN of a visit. */
  onLocked: () => void;
};

const TRIES = 3;
/** Where the backend names no time. */
const LOCK = 300_000;

/** Asks for the current MPIN. The backend's lock holds here too; where it names no end, three wrong entries close the pad for a while. */
export function MpinLogin({ onAccepted, saves, onLocked }: Props) {
  const [entry, setEntry] = useState('');
  const [failures, setFailures] = useState(0);
  /** What the backend says of a lock whose end it doesn't name. */
  const [reason, setReason] = useState('');
  const { locked, lockUntil, onTimeout } = useKeptLock();

  /** Without an answer the digits go, so that they can be typed again. */
  function onFailure(failure: unknown) {
    setEntry('');
    toastError(failure);
  }

  async function tryEntry(pin: string) {
    const { number } = await AuthService.getMobileNumber();
    const answer = await AuthService.loginWithPIN({ countryCode: '63', number }, pin);
    if (answer.success) {
      const goOn = await onAccepted();
      return () => {
        setEntry('');
        goOn();
      };
    }
    const isLocked = answer.loginErrorCode === 'TEMPORARY_LOCKED';
    const isLast = failures + 1 >= TRIES;
    const end = answer.unlocksAt ?? (isLast ? Date.now() + LOCK : 0);
    if (end) await lastLock.keep(end);
    return () => {
      setEntry('');
      if (end) lockUntil(end);
      setReason(isLocked && !end ? (answer.message ?? '') : '');
      if (isLast) {
        // This page may stay below the one that opens: whoever comes back finds the pad closed, and then three new tries.
        setFailures(0);
        onLocked();
      } else if (!isLocked) {
        // A locked account says nothing about the digits.
        setFailures(failures + 1);
      }
    };
  }
  const shake = useMotion(failures > 0 ? 'shake' : undefined);
  const { run, busy } = useAction(tryEntry, { spinner: 'veil', saves, onFailure });
  const check = useEffectEvent(run);
  useEffect(() => {
    if (entry.length === 4) void check(entry);
  }, [entry]);

  function message() {
    if (locked) return 'Locked!';
    if (busy === 'long') return LONGER;
    if (reason || failures === 0) return reason;
    return `MPIN does not match. ${failures === 1 ? 'Please try again' : 'You have one last try'}`;
  }

  return (
    <View style={styles.content}>
      <Text font="Gilroy-Bold" size="2xl" align="center">
        Enter MPIN
      </Text>
      <Text color={Colors.secondaryBlack} align="center">
        Please enter your current MPIN to continue
      </Text>
      {/* Begins anew with each wrong MPIN. */}
      <Animated.View key={failures} role="img" aria-label={`${entry.length} of 4 digits`} style={[styles.marks, shake]}>
        {[0, 1, 2, 3].map((n) => (
          <Circle key={n} isActive={entry.length > n} isBordered={entry.length === 4} />
        ))}
      </Animated.View>
      <View role="alert" style={styles.message}>
        <Text font={message() === 'Locked!' ? 'Gilroy-Bold' : 'Gilroy-Medium'} color={busy === 'long' ? Colors.secondaryBlack : Colors.danger} align="center">
          {message()}
        </Text>
        {locked && (
          <Text color={Colors.danger} align="center">
            You can retry again in: <Timer onTimeout={onTimeout} />
          </Text>
        )}
      </View>
      <Pad onPadPress={(char) => setEntry((before) => pressed(before, char))} disabled={locked || busy !== false} />
    </View>
  );
}

/** A dash that fills with its digit; all turn into dots when the entry is complete. */
function Circle({ isActive, isBordered = true }: { isActive: boolean; isBordered?: boolean }) {
  if (isBordered) return <View style={styles.dot} />;
  return <View style={[styles.dash, { backgroundColor: isActive ? Colors.secondaryBlack : Colors.lighterGray }]} />;
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: space(2) },
  marks: { flexDirection: 'row', alignItems: 'center', gap: space(4), height: 40, marginTop: space(2) },
  dot: { width: 15, height: 15, marginHorizontal: 1.5, borderRadius: 8, backgroundColor: Colors.secondaryBlack },
  dash: { width: 18, height: 3, borderRadius: 2 },
  message: { minHeight: 44 },
});
