import { memo, type ReactElement, type Ref } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { space } from '../../assets/tokens';
import type { ChatMessage } from '../../platform/chat/chat';
import { rowKey } from './messageList';

export type DrawMessage = (item: ChatMessage, isOldest: boolean) => ReactElement | null;

export type ChatMessagesRef = FlatList<ChatMessage>;

type Props = {
  ref?: Ref<ChatMessagesRef>;
  /** The newest first: it stands at the bottom. */
  messages: ChatMessage[];
  /** Keep it the same between drawings: each row is drawn again when it changes. */
  drawMessage: DrawMessage;
  /** The oldest message is near: more may follow. */
  onReachOldest?: () => void;
};

const Row = memo(function Row({ item, isOldest, drawMessage }: { item: ChatMessage; isOldest: boolean; drawMessage: DrawMessage }) {
  const message = drawMessage(item, isOldest);
  return message && <View style={styles.row}>{message}</View>;
});

/** A conversation. It holds on to its foot: what comes above or below moves nothing that is being read. */
export function ChatMessages({ ref, messages, drawMessage, onReachOldest }: Props) {
  return (
    <FlatList
      ref={ref}
      inverted
      role="log"
      aria-label="Messages"
      data={messages}
      keyExtractor={rowKey}
      renderItem={({ item, index }) => <Row item={item} isOldest={index === messages.length - 1} drawMessage={drawMessage} />}
      onEndReached={onReachOldest}
      onEndReachedThreshold={1}
      maintainVisibleContentPosition={KEEP_PLACE}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      removeClippedSubviews
      initialNumToRender={15}
      windowSize={11}
      contentContainerStyle={styles.content}
    />
  );
}

/** Who reads further up stays there when something new comes; who is at the foot sees it. */
const KEEP_PLACE = { minIndexForVisible: 0, autoscrollToTopThreshold: 80 };

const styles = StyleSheet.create({
  content: { paddingVertical: space(2) },
  row: { paddingHorizontal: space(4), paddingVertical: space(2) },
});
