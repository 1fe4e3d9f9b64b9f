import type { ComponentType } from 'react';

import { AgentChatMessage } from '../../../components/chat/AgentChatMessage';
import { Attachment } from '../../../components/chat/Attachment';
import { Bubble } from '../../../components/chat/Bubble';
import { HyperText } from '../../../components/chat/HyperText';
import { NoticeMessage } from '../../../components/chat/NoticeMessage';
import { OwnMessage } from '../../../components/chat/OwnMessage';
import { isMyMessage } from '../../../components/chat/messageList';
import type { ChatMessage } from '../../../platform/chat/chat';
import { deskMessageType } from './deskMessageType';

/** Said between the messages. */
const notices = new Set([
  'SYSTEM_MESSAGE_TICKET_REOPENED_BY_CUSTOMER',
  'SYSTEM_MESSAGE_TICKET_REOPENED_BY_AGENT',
  'NOTIFICATION_ASSIGNMENT_DELAY',
  'NOTIFICATION_IDLE_TO_CLOSE_REMINDER',
]);
/** Said as an agent would. Every other mark is between the app and the Desk. */
const spoken = new Set(['NOTIFICATION_WELCOME', 'NOTIFICATION_NOT_OPERATING_HOUR', 'NOTIFICATION_MANUAL_CLOSED', 'NOTIFICATION_AUTO_CLOSED']);

type Props = {
  item: ChatMessage;
  isOldest: boolean;
  userId: string;
  resend: (item: ChatMessage) => void;
  /** The team's face. */
  icon: number;
  /** What the team greets with, in place of the Desk's own words. */
  Welcome: ComponentType;
};

/** A message of the chats with our own teams; null for one that isn't shown. */
export function deskMessage({ item, isOldest, userId, resend, icon, Welcome }: Props) {
  const type = deskMessageType(item);
  const isOwn = item.messageType !== 'admin' && isMyMessage(item, userId);
  const said = item.file ? (
    <Attachment file={item.file} isOwn={isOwn} label="file Uploaded" />
  ) : (
    <Bubble isOwn={isOwn}>
      <HyperText>{item.message}</HyperText>
    </Bubble>
  );

  if (type && notices.has(type)) return isOwn ? null : <NoticeMessage>{item.message}</NoticeMessage>;
  if (type === 'NOTIFICATION_PROACTIVE_CHAT') {
    return (
      <>
        {isOldest && (
          <AgentChatMessage item={item} icon={icon}>
            <Welcome />
          </AgentChatMessage>
        )}
        <AgentChatMessage item={item} icon={icon}>
          {said}
        </AgentChatMessage>
      </>
    );
  }
  if (type && !spoken.has(type)) return null;
  if (isOwn) {
    return (
      <OwnMessage item={item} resend={resend}>
        {said}
      </OwnMessage>
    );
  }
  const greets = type === 'NOTIFICATION_WELCOME' || isOldest;
  return (
    <AgentChatMessage item={item} icon={icon}>
      {greets && !item.file ? <Welcome /> : said}
    </AgentChatMessage>
  );
}
