import { resetTo } from '../../../navigation/navigationRef';
import type { ChatChannel, DeskTicket } from '../../../platform/chat/chat';
import { bookViaChat, isServiceType, requestOf } from '../../../services/support/bookViaChat';

/** The way to a ticket's chat, above the list that it stands in. None for a team that has no chat here. */
export function chatOf(ticket: DeskTicket, channel: ChatChannel): (() => void) | undefined {
  const { team } = ticket.customFields;
  const params = { channel, type: ticket.status };
  const messages = { name: 'Dashboard', params: { screen: 'Messages' } } as const;
  if (team === 'help-support') return () => resetTo(messages, { name: 'HelpSupportChatBox', params });
  if (team === 'concierge') return () => resetTo('Dashboard', 'ConcierceScreen', { name: 'ConciergeChatBox', params });
  if (!isServiceType(team)) return undefined;
  const list = { name: 'Dashboard', params: { screen: 'Messages', params: { tag: bookViaChat[team].tag } } } as const;
  return () => resetTo(list, { name: 'BookViaChatBox', params: { channel, ...requestOf(ticket), isCreatingTicket: false } });
}
