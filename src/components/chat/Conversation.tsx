/*
 * Puts a channel's messages, the typing notice and the composer on one screen.
 * useMessageCollection supplies the messages and the ways to send them, drawMessage turns each
 * into a row, and both text and files from the composer go through post. Typing runs both ways:
 * the channel handler sets isTyping for the other side, and tellTyping reports what the person
 * does here.
 */
import { useCallback, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { UploadOptionsModal } from '../attachments/UploadOptionsModal';
import { AgentChatMessage } from './AgentChatMessage';
import { Attachment } from './Attachment';
import { Bubble } from './Bubble';
import { ChatComposer } from './ChatComposer';
import { ChatLoading } from './ChatLoading';
import { ChatMessages, type ChatMessagesRef, type DrawMessage } from './ChatMessages';
import { HyperText } from './HyperText';
import { isMyMessage } from './messageList';
import { NoticeMessage } from './NoticeMessage';
import { OwnMessage } from './OwnMessage';
import { TypingAgent } from './TypingAgent';
import { useChannelHandler } from './useChannelHandler';
import { useMessageCollection } from './useMessageCollection';
import { ListFailure } from '../lists/ListFailure';
import { ListMessage } from '../lists/ListMessage';
import type { ChatClient } from '../../platform/chat';
import type { ChatChannel, MessageDraft } from '../../platform/chat/chat';
import { asUpload } from '../../utils/fileUtils';

type Props = {
  client: ChatClient;
  channel: ChatChannel;
  /**
   * Decides which messages count as the person's own, and so on which side they are drawn.
   */
  userId: string;
  /** The face of whoever answers. */
  icon: number;
  /** Shows while they write. */
  typing: string;
  /** Stands where no message is yet. */
  whenEmpty?: string;
  /** The channel is there no more. */
  onGone?: () => void;
};

/** A doctor needs the photo as the camera took it. */
const unchecked = [] as const;

/** A chat with one other person. */
export function Conversation({ client, channel, userId, icon, typing, whenEmpty, onGone }: Props) {
  const { url } = channel;
  const { messages, loading, error, prev, reset, send, resend } = useMessageCollection(client, channel, userId, { onChannelDeleted: onGone });
  const [isTyping, setIsTyping] = useState(false);
  const list = useRef<ChatMessagesRef>(null);
  // The handler is told the url with each event; the comparison keeps typing in another channel
  // from showing here.
  useChannelHandler(client, `consultation-${url}`, { onTypingStatusUpdated: (at, typing) => at === url && setIsTyping(typing) });

  // Rows are memoised on this function, so it may change only with the user, the icon or resend.
  // Made anew on each render, it would redraw all mounted rows whenever isTyping flips.
  const drawMessage = useCallback<DrawMessage>(
    (item) => {
      // Handled before the question of whose message it is: a notice gets neither a side nor a
      // bubble.
      if (item.messageType === 'admin') return <NoticeMessage>{item.message}</NoticeMessage>;
      const isOwn = isMyMessage(item, userId);
      const said = item.file ? (
        <Attachment file={item.file} isOwn={isOwn} label={item.file.name} canKeep />
      ) : (
        <Bubble isOwn={isOwn}>
          <HyperText copies>{item.message}</HyperText>
        </Bubble>
      );
      if (!isOwn) return <AgentChatMessage item={item} icon={icon}>{said}</AgentChatMessage>;
      return (
        <OwnMessage item={item} resend={(again) => void resend(again).catch(() => undefined)}>
          {said}
        </OwnMessage>
      );
    },
    [userId, icon, resend],
  );

  // What was not sent says so on its message.
  function post(draft: MessageDraft) {
    // The catch only keeps the rejection from going unhandled.
    send(draft).catch(() => undefined);
    // The list is inverted, so offset 0 is its foot, where the newest message stands. While the
    // conversation is empty no list is mounted, hence the optional call.
    list.current?.scrollToOffset({ offset: 0, animated: true });
  }

  // Starting from a resolved promise turns even a synchronous throw in client.connection into a
  // rejection. The catch drops it, since a lost typing signal must not disturb the writing.
  function tellTyping(typing: boolean) {
    const line = Promise.resolve().then(client.connection);
    line.then((connection) => (typing ? connection.startTyping(url) : connection.endTyping(url))).catch(() => undefined);
  }

  // The order matters: messages come first, so a failure while older ones load doesn't take away
  // what is being read. Only an empty conversation shows the failure, then the spinner, then
  // whenEmpty, if there is one.
  function content() {
    if (messages.length > 0) return <ChatMessages ref={list} messages={messages} drawMessage={drawMessage} onReachOldest={prev} />;
    if (error) return <ListFailure error={error} refresh={async () => reset()} />;
    return loading ? <ChatLoading /> : whenEmpty && <ListMessage icon="chat" title={whenEmpty} />;
  }

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.fill}>
      <View style={styles.fill}>{content()}</View>
      {isTyping && <TypingAgent title={typing} />}
      <ChatComposer
        channelUrl={url}
        onSend={(text) => text.trim() && post({ message: text })}
        onTyping={tellTyping}
        attachments={(sheet) => (
          <UploadOptionsModal
            {...sheet}
            checked={unchecked}
            videos
            onFileSelect={({ uri, name, mimeType, fileName }) => {
              // The sheet closes before the file is posted, so the person is back at the
              // conversation while it is sent.
              sheet.onClose();
              // The upload takes name when the picker gives no fileName; the draft's own fileName
              // then stays undefined.
              post({ file: asUpload({ uri, name: fileName ?? name, mimeType }), fileName });
            }}
          />
        )}
      />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
