/*
 * Picks how one message of a booking chat looks, by its sender, type and data. The checks run in
 * order: the welcome, messages of others, the user's own request, then the user's remaining
 * messages. For a welcome and a delivered request the visible text comes from the tables of texts,
 * not from the message itself.
 */
import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { AgentChatMessage } from '../../../components/chat/AgentChatMessage';
import { Attachment } from '../../../components/chat/Attachment';
import { Bubble } from '../../../components/chat/Bubble';
import { HyperText } from '../../../components/chat/HyperText';
import { isMyMessage } from '../../../components/chat/messageList';
import { OwnMessage } from '../../../components/chat/OwnMessage';
import { Text } from '../../../components/Text';
import type { ChatMessage } from '../../../platform/chat/chat';
import { requestTemplates, welcomeNotice } from './texts';

type Props = {
  item: ChatMessage;
  /** The service that is asked for. */
  service: string;
  userId: string;
  resend: (item: ChatMessage) => void;
};

/**
 * A file wins over text, so a message that has both shows only the file. A name of nothing but
 * spaces gets the label "File uploaded".
 */
function said({ file, message }: ChatMessage, isOwn: boolean) {
  if (file) return <Attachment file={file} isOwn={isOwn} label={file.name.trim() || 'File uploaded'} />;
  return (
    <Bubble isOwn={isOwn}>
      <HyperText copies>{message}</HyperText>
    </Bubble>
  );
}

/**
 * The blocks are fixed for a service and never reordered, so the index can serve as key.
 */
function Welcome({ service }: { service: string }) {
  return (
    <Bubble>
      {welcomeNotice(service).map((block, index) => (
        <Text key={index} font="Gilroy-Bold" color={Colors.secondaryBlack} style={{ marginTop: index > 0 ? space(1) : 0 }}>
          {block}
        </Text>
      ))}
    </Bubble>
  );
}

/** A message of the chats with the coordinators. */
export function requestMessage({ item, service, userId, resend }: Props) {
  const isOwn = isMyMessage(item, userId);
  // Stands before the check of the sender, so a welcome looks the same whoever sent it. The data
  // is searched as a string, not parsed, so malformed JSON can't throw here.
  if (item.messageType === 'admin' && item.data.includes('NOTIFICATION_WELCOME')) {
    return (
      <AgentChatMessage item={item}>
        <Welcome service={service} />
      </AgentChatMessage>
    );
  }
  if (!isOwn) return <AgentChatMessage item={item}>{said(item, false)}</AgentChatMessage>;
  // In either state the next branch is skipped, and the request ends in OwnMessage, which is given
  // resend.
  const isUnsent = item.sendingStatus === 'failed' || item.sendingStatus === 'canceled';
  // The request itself: the coordinators answer it with what they need to know. One that didn't reach them says so.
  if (item.data.includes('NOTIFICATION_SUBJECT') && !isUnsent) {
    // Drawn like an agent's message although the item is the user's own. "Nursing Care" as message
    // gives the nursing form; a service without a template gives an empty text.
    return (
      <AgentChatMessage item={item}>
        <Bubble>
          <HyperText copies>{requestTemplates[item.message] ?? ''}</HyperText>
        </Bubble>
      </AgentChatMessage>
    );
  }
  return (
    <OwnMessage item={item} resend={resend}>
      {said(item, true)}
    </OwnMessage>
  );
}
