/*
 * Draws one chat channel: its messages, a line while the other side types, and the composer.
 * Messages come from `useMessageCollection`, which also supplies sending, resending and loading
 * older ones; typing arrives separately through a channel handler. What the composer gives, text
 * or file, goes through `post`, while its typing state goes out through `tellTyping`. Failed sends
 * are left to the message itself to show.
 */
import { useCallback, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { doctor } from '../../../assets/images/images';
import { UploadOptionsModal } from '../../../components/attachments/UploadOptionsModal';
import { AgentChatMessage } from '../../../components/chat/AgentChatMessage';
import { Attachment } from '../../../components/chat/Attachment';
import { Bubble } from '../../../components/chat/Bubble';
import { ChatComposer } from '../../../components/chat/ChatComposer';
import { ChatLoading } from '../../../components/chat/ChatLoading';
import { ChatMessages, type ChatMessagesRef, type DrawMessage } from '../../../components/chat/ChatMessages';
import { HyperText } from '../../../components/chat/HyperText';
import { isMyMessage } from '../../../components/chat/messageList';
import { NoticeMessage } from '../../../components/chat/NoticeMessage';
import { OwnMessage } from '../../../components/chat/OwnMessage';
import { TypingAgent } from '../../../components/chat/TypingAgent';
import { useChannelHandler } from '../../../components/chat/useChannelHandler';
import { useMessageCollection } from '../../../components/chat/useMessageCollection';
import { ListFailure } from '../../../components/lists/ListFailure';
import { ListMessage } from '../../../components/lists/ListMessage';
import type { ChatClient } from '../../../platform/chat';
import type { ChatChannel, MessageDraft } from '../../../platform/chat/chat';
import { asUpload } from '../../../utils/fileUtils';

type Props = { client: ChatClient; channel: ChatChannel; userId: string; /** The channel is there no more. */ onGone: () => void };

export function Conversation({ client, channel, userId, onGone }: Props) {
  const { url } = channel;
  const { messages, loading, error, prev, reset, send, resend } = useMessageCollection(client, channel, userId, { onChannelDeleted: onGone });
  const [isTyping, setIsTyping] = useState(false);
  const list = useRef<ChatMessagesRef>(null);
  // The handler compares addresses, so typing in another channel of the same client doesn't show
  // here.
  useChannelHandler(client, `consultation-${url}`, { onTypingStatusUpdated: (at, typing) => at === url && setIsTyping(typing) });

  // Kept stable between renders: a change of `isTyping` doesn't hand the list a new drawing
  // function. Only another `userId` or `resend` does.
  const drawMessage = useCallback<DrawMessage>(
    (item) => {
      // Comes before the question of whose message it is: a notice belongs to neither side and
      // gets no bubble.
      if (item.messageType === 'admin') return <NoticeMessage>{item.message}</NoticeMessage>;
      const isOwn = isMyMessage(item, userId);
      const said = item.file ? (
        <Attachment file={item.file} isOwn={isOwn} label={item.file.name} />
      ) : (
        <Bubble isOwn={isOwn}>
          <HyperText copies>{item.message}</HyperText>
        </Bubble>
      );
      if (!isOwn) return <AgentChatMessage item={item} icon={doctor}>{said}</AgentChatMessage>;
      return (
        <OwnMessage item={item} resend={(again) => void resend(again).catch(() => undefined)}>
          {said}
        </OwnMessage>
      );
    },
    [userId, resend],
  );

  // What was not sent says so on its message.
  function post(draft: MessageDraft) {
    // Not awaited, so the list scrolls at once even if the send is slow. For the first message
    // there is no list yet, and the scroll is skipped.
    send(draft).catch(() => undefined);
    list.current?.scrollToOffset({ offset: 0, animated: true });
  }

  function tellTyping(typing: boolean) {
    // `client.connection` is called inside the chain, so if it throws without a connection, that
    // ends in the same `catch` as a failed call. A lost typing signal never disturbs the writing.
    const line = Promise.resolve().then(client.connection);
    line.then((connection) => (typing ? connection.startTyping(url) : connection.endTyping(url))).catch(() => undefined);
  }

  function content() {
    // Messages come first: once some are there, a later error or reload doesn't take them off the
    // screen. The failure and the spinner are for an empty list only.
    if (messages.length > 0) return <ChatMessages ref={list} messages={messages} drawMessage={drawMessage} onReachOldest={prev} />;
    if (error) return <ListFailure error={error} refresh={async () => reset()} />;
    return loading ? <ChatLoading /> : <ListMessage icon="chat" title="Your doctor reads what you write here." />;
  }

  // Trimming only decides whether to send: three spaces are dropped, but " hi " goes out with its
  // spaces.
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.fill}>
      <View style={styles.fill}>{content()}</View>
      {isTyping && <TypingAgent title="Your doctor is typing..." />}
      <ChatComposer
        onSend={(text) => text.trim() && post({ message: text })}
        onTyping={tellTyping}
        attachments={(sheet) => (
          <UploadOptionsModal
            {...sheet}
            onFileSelect={({ uri, name, mimeType, fileName }) => {
              // The sheet closes before the upload starts, so it doesn't stay open over the chat
              // meanwhile. The file takes `fileName` if there is one, else `name`.
              sheet.onClose();
              post({ file: asUpload({ uri, name: fileName ?? name, mimeType }), fileName });
            }}
          />
        )}
      />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
