/*
 * Shows a countdown while the MPIN is locked and nothing otherwise; useKeptLock holds the lock and
 * Timer counts.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Timer } from '../../../components/code/Timer';
import { Text } from '../../../components/Text';
import { useKeptLock } from './useKeptLock';

/** Says how long no MPIN is taken, after too many wrong ones. */
export function LockedNotice() {
  // Timer calls onTimeout at the end, which goes back to the hook that also supplies locked.
  const { locked, onTimeout } = useKeptLock();
  if (!locked) return null;
  return (
    <View role="alert" style={styles.notice}>
      <Text font="Gilroy-Bold" color={Colors.danger}>
        Locked!
      </Text>
      <Text color={Colors.danger}>
        You can retry again in: <Timer onTimeout={onTimeout} />
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ notice: { gap: 2 } });
