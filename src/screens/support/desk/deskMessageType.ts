import type { ChatMessage } from '../../../platform/chat/chat';

/** How the Desk marks its messages, and the app the first one of a request. */
type DeskMessageType =
  | 'SYSTEM_MESSAGE_TICKET_REOPENED_BY_CUSTOMER'
  | 'SYSTEM_MESSAGE_TICKET_REOPENED_BY_AGENT'
  | 'NOTIFICATION_ASSIGNMENT_DELAY'
  | 'NOTIFICATION_IDLE_TO_CLOSE_REMINDER'
  | 'NOTIFICATION_PROACTIVE_CHAT'
  | 'NOTIFICATION_WELCOME'
  | 'NOTIFICATION_NOT_OPERATING_HOUR'
  | 'NOTIFICATION_MANUAL_CLOSED'
  | 'NOTIFICATION_AUTO_CLOSED'
  | 'NOTIFICATION_SUBJECT';

export function deskMessageType({ data }: ChatMessage): DeskMessageType | undefined {
  try {
    return JSON.parse(data)?.type;
  } catch {
    return undefined;
  }
}
