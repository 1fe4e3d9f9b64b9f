/*
 * Lays out an incoming message: a face with the sending time under it on the left, and the content
 * given as children beside it. Only createdAt is read from the item, so something that is not a
 * full chat message can be drawn this way too.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { customerSupport } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import type { ChatMessage } from '../../platform/chat/chat';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { sentAt } from './sentAt';

type Props = { item: Pick<ChatMessage, 'createdAt'>; icon?: number; children: ReactNode };

/** Something that an agent or the Desk says. */
export function AgentChatMessage({ item, icon = customerSupport, children }: Props) {
  // Three quarters of the window, so 400 gives 300. The hook keeps it right when the window
  // changes size.
  const maxWidth = useWindowDimensions().width * 0.75;
  return (
    <View style={styles.row}>
      <View style={styles.side}>
        <Avatar icon={icon} label="customer image" />
        <Text size="xs" color={Colors.secondaryBlack} align="center">
          {sentAt(item.createdAt)}
        </Text>
      </View>
      <View style={[styles.content, { maxWidth }]}>{children}</View>
    </View>
  );
}

/**
 * A round face. The picture is 2 smaller than the circle to leave room for a border of 1 on each
 * side: at 40 it is 38, and the radius is 20.
 */
export function Avatar({ icon, size = 40, label }: { icon: number; size?: number; label?: string }) {
  return (
    <View style={[styles.avatar, { width: size, height: size, borderRadius: size / 2 }]}>
      <Picture source={icon} width={size - 2} height={size - 2} label={label} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space(2) },
  side: { width: 56, alignItems: 'center', gap: space(1) },
  avatar: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderWidth: 1, borderColor: '#E6EBF3', backgroundColor: '#F7F8FA' },
  content: { flexShrink: 1, alignItems: 'flex-start' },
});
