import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { linkResultFailed } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { InputPIN } from '../../../components/code/InputPIN';
import { Timer } from '../../../components/code/Timer';
import { showToast, ThemedBoxToast } from '../../../components/overlays/toast';
import { Text } from '../../../components/Text';
import { enterApp } from '../../../navigation/followLink';
import { resetTo } from '../../../navigation/navigationRef';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { askAheadForHome } from '../../../services/askedAhead';
import { AuthService } from '../../../services/AuthService';
import type { MpinReply } from '../../../services/auth/mpin';
import { mpinAccepted } from '../../../services/auth/userEvents';
import { LONGER } from '../../../stores/LoadingStore';
import { RefreshTokenExpiredStore } from '../../../stores/openStores';
import { closeThen } from '../../../utils/flow';
import { Pad, pressed } from '../../../components/code/Pad';
import { useAction } from '../../../components/useAction';
import { MpinNotSetModal } from './MpinNotSetModal';
import { useLockOut } from '../../../components/code/useLockOut';
import { renewSession, useSessionCheck } from './useSessionCheck';

type Props = {
  /** Called once the MPIN is accepted, in place of entering the app. */
  onSuccess?: () => void;
  /** Called once a lock-out's countdown has started. */
  onLocked?: () => void;
};

/** Asks for the MPIN and has the backend judge it: it alone counts the tries and locks. */
export function PinPad({ onSuccess, onLocked }: Props) {
  const [entry, setEntry] = useState('');
  const [message, setMessage] = useState('');
  const { locked, lockUntil, onTimeout } = useLockOut();
  const [mpinNotSet, setMpinNotSet] = useState(false);
  /** No answer came: the digits stay, and the next one begins anew. */
  const [unanswered, setUnanswered] = useState(false);
  const onPadPress = useCallback(
    (char: string) => {
      setEntry((before) => pressed(unanswered && char !== 'del' ? '' : before, char));
      setUnanswered(false);
    },
    [unanswered],
  );
  const navigation = useNavigation();
  useSessionCheck();

  function lock({ unlocksAt, message: reason = '' }: MpinReply) {
    // Without a time to count down to, the pad stays open and the backend goes on refusing.
    if (!unlocksAt) return setMessage(reason);
    lockUntil(unlocksAt);
    onLocked?.();
  }

  function refuse(answer: MpinReply) {
    const { errorMessage, loginErrorCode, retries } = answer;
    setEntry('');
    if (errorMessage === 'User has not completed setup.') return setMpinNotSet(true);
    switch (loginErrorCode) {
      case 'NOT_REGISTERED':
        return setMessage('Mobile number not registered.');
      case 'PIN_EXPIRED':
        setMessage('PIN Expired.');
        return RefreshTokenExpiredStore.open();
      case 'TEMPORARY_LOCKED':
        return lock(answer);
      case 'INCORRECT':
        return setMessage(`MPIN does not match. ${retries === 1 ? 'You have one last attempt.' : 'Please try again.'}`);
      default:
        throw new Error('Unknown answer to an MPIN');
    }
  }

  async function check(pin: string) {
    // What was said of the last one says nothing about this one.
    setMessage('');
    const answer = await AuthService.loginWithPIN(await AuthService.getMobileNumber(), pin);
    if (!answer.success) return () => refuse(answer);
    mpinAccepted();
    logEventWithDefaultKey('login_success', 'login success');
    const renewal = renewSession();
    if (!onSuccess) askAheadForHome();
    if (!(await AuthService.getRefreshToken())) return () => resetTo('LoginMain');
    // Whoever has gone on to another page meanwhile proves themselves anew when they come back.
    if (!navigation.isFocused()) return () => setEntry('');
    return async () => {
      // Nobody waits for the renewal: on a slow line the app opens half a second earlier.
      await (onSuccess ? closeThen(350, onSuccess) : closeThen(150, enterApp));
      (await renewal)?.();
    };
  }

  function onFailure() {
    setUnanswered(true);
    showToast(<ThemedBoxToast message="Network Error try again later" icon={linkResultFailed} />, { closeOthers: true });
  }

  const { run, busy } = useAction(check, { onFailure });
  const send = useEffectEvent(run);
  useEffect(() => {
    if (entry.length === 4) void send(entry);
  }, [entry]);

  return (
    <View style={styles.content}>
      <InputPIN length={4} value={entry} secure noKeyboard error={message !== '' && entry === ''} />
      <View style={styles.message} role="alert">
        {locked && (
          <Text font="Gilroy-Bold" size="lg" color={Colors.danger} align="center">
            Locked
          </Text>
        )}
        <Text color={Colors.danger} align="center">
          {locked ? 'You can retry again in: ' : busy === 'long' ? LONGER : message}
          {locked && <Timer onTimeout={onTimeout} />}
        </Text>
      </View>
      <Pad onPadPress={onPadPress} disabled={locked || busy === 'long'} />
      <MpinNotSetModal open={mpinNotSet} onClose={() => setMpinNotSet(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: space(2), alignSelf: 'stretch' },
  message: { minHeight: 44, justifyContent: 'center' },
});
