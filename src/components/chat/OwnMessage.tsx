/*
 * Lays out one of the user's own messages at the right edge, with a line below it that depends on
 * `sendingStatus`. While the message is pending, a spinner stands beside its time; once it is
 * stored, the time stands alone. A failed or canceled one shows a line to tap instead, which hands
 * the whole item back to `resend`.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import type { ChatMessage } from '../../platform/chat/chat';
import { lineSlop } from '../../utils/hitSlop';
import { Press } from '../buttons/Press';
import { Text } from '../Text';
import { sentAt } from './sentAt';

type Props = { item: ChatMessage; resend: (item: ChatMessage) => void; children: ReactNode };

/** What the person wrote, and what became of it. */
export function OwnMessage({ item, resend, children }: Props) {
  // Three quarters of the window, 300 on one that is 400 wide. The hook renders anew when the
  // window changes, so the limit follows a rotation.
  const maxWidth = useWindowDimensions().width * 0.75;
  const { sendingStatus, createdAt } = item;
  return (
    <View style={styles.row}>
      <View style={{ maxWidth }}>{children}</View>
      {sendingStatus === 'failed' || sendingStatus === 'canceled' ? (
        <Press onPress={() => resend(item)} hitSlop={lineSlop} feedback="dim">
          <Text size="xs" color={Colors.redStatus}>
            Not sent. Tap to send again
          </Text>
        </Press>
      ) : (
        <View style={styles.state}>
          {sendingStatus === 'pending' && <ActivityIndicator size={10} color={Colors.primary} aria-label="Sending" />}
          <Text size="xs" color={Colors.secondaryBlack}>
            {sentAt(createdAt)}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-end', gap: space(1) },
  state: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
});
