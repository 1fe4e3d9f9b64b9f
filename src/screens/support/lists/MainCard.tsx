/*
 * Draws one row of a conversation list: title, last message, date of the latest activity and
 * number of unread messages. All of it is derived from the ticket, and a press hands that same
 * ticket back through next.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Avatar } from '../../../components/chat/AgentChatMessage';
import { Text } from '../../../components/Text';
import type { DeskTicket } from '../../../platform/chat/chat';
import { formatDate } from '../../../utils/dates';

const WELCOME = 'Hey there! Welcome to VeloraMD! What can we help you with today';

function lastWords({ channel }: DeskTicket): string {
  // A file is named as such whatever text it carries. The greeting stands in when there is no
  // channel, no last message or an empty text, which is why the last step uses || and not ??.
  const last = channel?.lastMessage;
  return last?.messageType === 'file' ? 'sent a file' : last?.message || WELCOME;
}

type Props = { ticket: DeskTicket; title: string; icon: number; next: (ticket: DeskTicket) => void };

/** A conversation in a list. */
export const MainCard = memo(function MainCard({ ticket, title, icon, next }: Props) {
  // A ticket without a channel counts as read. The comparisons with 0 below also keep a bare 0
  // from being rendered outside a Text, which React Native doesn't allow.
  const unread = ticket.channel?.unreadMessageCount ?? 0;
  return (
    <Press onPress={() => next(ticket)} feedback="light" style={styles.row}>
      <Avatar icon={icon} size={48} />
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" color={unread > 0 ? Colors.black : Colors.secondaryBlack} numberOfLines={2}>
          {title}
        </Text>
        <Text size="xs" color={Colors.secondaryBlack} numberOfLines={1}>
          {lastWords(ticket)}
        </Text>
      </View>
      <View style={styles.end}>
        <Text size="xs" color={Colors.secondaryBlack}>
          {formatDate(ticket.updatedAt, 'MMM DD')}
        </Text>
        {unread > 0 && (
          <View style={styles.count} role="img" aria-label={`${unread} unread`}>
            <Text font="Gilroy-Bold" size="2xs" color={Colors.white}>
              {unread}
            </Text>
          </View>
        )}
      </View>
    </Press>
  );
});

/**
 * With a radius of half its height, the badge is a circle at its least width of 20 and stretches
 * to a pill for longer numbers.
 */
const styles = StyleSheet.create({
  row: { height: 70, flexDirection: 'row', alignItems: 'center', gap: space(3), paddingHorizontal: space(4) },
  texts: { flex: 1 },
  end: { alignItems: 'flex-end', gap: space(1) },
  count: { minWidth: 20, height: 20, paddingHorizontal: 5, alignItems: 'center', justifyContent: 'center', borderRadius: 10, backgroundColor: Colors.red },
});
