/*
 * Lays out a ticket's conversation: the header, the messages, the typing sign and, at the foot,
 * either the composer or the offer to reopen. The state lives in the chat object that the caller
 * got from useDeskChat, and nothing is copied here, so a change of status there swaps the foot on
 * the next render. Texts and files from the composer both pass through post, which hands them to
 * the chat's send. DeskFeedback is mounted along with the screen, so the rating can open over the
 * conversation.
 */
import { useRef, type ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { BaseScreen } from '../../../components/BaseScreen';
import { UploadOptionsModal } from '../../../components/attachments/UploadOptionsModal';
import type { FileSourceOptions } from '../../../components/attachments/useFileSources';
import { ChatComposer } from '../../../components/chat/ChatComposer';
import { ChatLoading } from '../../../components/chat/ChatLoading';
import { ChatMessages, type ChatMessagesRef, type DrawMessage } from '../../../components/chat/ChatMessages';
import { TypingAgent } from '../../../components/chat/TypingAgent';
import { ListFailure } from '../../../components/lists/ListFailure';
import type { MessageDraft } from '../../../platform/chat/chat';
import type { PickedFile } from '../../../platform/pickers/picked';
import { asUpload } from '../../../utils/fileUtils';
import { DeskFeedback } from '../feedback/DeskFeedback';
import { ChatBoxHeader } from './ChatBoxHeader';
import { DisableChatFooter } from './DisableChatFooter';
import type { useDeskChat } from './useDeskChat';

type Props = {
  chat: ReturnType<typeof useDeskChat>;
  title: string;
  icon: number;
  drawMessage: DrawMessage;
  /** Says that an agent writes, and tells them that the person does; without it neither is told. */
  typing?: string;
  /** False: there is nothing to answer yet. */
  canWrite?: boolean;
  /** Before each message that goes out. */
  onSend?: () => void;
  /**
   * Runs when the sending of a file is rejected; a text that fails makes no call here.
   */
  onFileFailed?: () => void;
  /** What else the attachment sheet does. */
  photos?: Pick<FileSourceOptions, 'camera' | 'crop' | 'fit'>;
  /** Takes the blanks around a text off. */
  trims?: boolean;
};

const limited = ['upload_photos'] as const;

/** The conversation about a ticket, with whichever team. */
export function DeskChat({ chat, title, icon, drawMessage, typing, canWrite = true, onSend, onFileFailed, photos, trims }: Props) {
  const { activeChannel, messages, error, status, setStatus, isTyping, tellTyping, send, prev, reset } = chat;
  const list = useRef<ChatMessagesRef>(null);

  // The send is started first and awaited last, so onSend and the scroll happen at once instead of
  // waiting for the answer. A rejection still reaches the caller, which has to catch it. The list
  // is mounted only while there are messages, hence the optional call on its ref.
  async function post(draft: MessageDraft) {
    const sending = send(draft);
    onSend?.();
    list.current?.scrollToOffset({ offset: 0, animated: true });
    await sending;
  }

  // With trims, a text of three blanks shrinks to nothing and is not sent; without it the same
  // blanks go out as they are. The rejection is swallowed here, since nobody awaits the result.
  const postText = (text: string) => {
    const message = trims ? text.trim() : text;
    if (message) post({ message }).catch(() => undefined);
  };

  // The picker's fileName wins over name for the upload, yet the draft gets fileName as it came,
  // which may be undefined.
  const postFile = ({ uri, name, mimeType, fileName }: PickedFile) =>
    post({ file: asUpload({ uri, name: fileName ?? name, mimeType }), fileName }).catch(() => onFileFailed?.());

  // The order matters: messages that are already there stay on screen even when an error is set,
  // and the failure with its retry takes the place of an empty list only.
  function content(): ReactNode {
    if (messages.length > 0) return <ChatMessages ref={list} messages={messages} drawMessage={drawMessage} onReachOldest={prev} />;
    if (error) return <ListFailure error={error} refresh={async () => reset()} />;
    return <ChatLoading />;
  }

  // The two foots exclude each other. A status that is still undefined counts as not closed and
  // shows the composer; with canWrite false neither is drawn.
  return (
    <BaseScreen>
      <DeskFeedback />
      <ChatBoxHeader title={title} icon={icon} status={status} />
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <View style={styles.fill}>{content()}</View>
        {typing && isTyping && <TypingAgent title={typing} />}
        {canWrite && status === 'CLOSED' && <DisableChatFooter channelUrl={activeChannel.url} setTicketInfo={(ticket) => setStatus(ticket.status)} />}
        {canWrite && status !== 'CLOSED' && (
          <ChatComposer
            channelUrl={activeChannel.url}
            onSend={postText}
            onTyping={typing ? tellTyping : undefined}
            attachments={(sheet) => (
              <UploadOptionsModal
                {...sheet}
                {...photos}
                checked={limited}
                tooLarge="Image size must be smaller than 5mb! as graphql need"
                onFileSelect={(file) => {
                  // The sheet closes before the upload starts, so the person is back in the
                  // conversation while it runs.
                  sheet.onClose();
                  void postFile(file);
                }}
              />
            )}
          />
        )}
      </KeyboardAvoidingView>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
