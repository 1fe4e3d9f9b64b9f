import type { RouteFacts, StackScreen } from '../../navigation/createStack';
import type { ChatChannel } from '../../platform/chat/chat';

type TeamChatParams<Channel = ChatChannel> = {
  channel: Channel;
  /** What the person wrote to open the conversation: its first message. */
  subject?: string;
  /** The ticket's status when it was opened. */
  type?: string;
};

export type SupportParams = {
  ChatSubject: {
    /** May give the way on. A failure shows, and leaves the text as it was typed. */
    onSubmit: (subject: string) => Promise<() => void>;
  };
  HelpSupportChatBox: TeamChatParams;
  /** A link from outside knows no more of the channel than its address. */
  ConciergeChatBox: TeamChatParams<ChatChannel | string>;
  BookViaChatBox: {
    channel: ChatChannel;
    title: string;
    /** The service that is asked for. */
    subject: string;
    isCreatingTicket: boolean;
  };
  BookViaChatCheckout: { url: string };
  ConcierceScreen: undefined;
  /** `channel`: the address of the chat that a push or a link is about. */
  SendbirdDesk: { channel: string; userId?: string; agentId?: string };
  ChatSupport: undefined;
  ChatBox: { channel: ChatChannel; userId: string; accessToken?: string };
};

const chat = ({ channel }: { channel: ChatChannel | string }) => (typeof channel === 'string' ? channel : channel.url);
const chatFacts: RouteFacts = { chat };

export const supportRoutes: Record<keyof SupportParams, StackScreen> = {
  ChatSubject: { getComponent: () => (require('./subject/ChatSubject') as typeof import('./subject/ChatSubject')).ChatSubject },
  HelpSupportChatBox: {
    getComponent: () => (require('./desk/HelpSupportChatBox') as typeof import('./desk/HelpSupportChatBox')).HelpSupportChatBox,
    options: chatFacts,
  },
  ConciergeChatBox: {
    getComponent: () => (require('./desk/ConciergeChatBox') as typeof import('./desk/ConciergeChatBox')).ConciergeChatBox,
    options: chatFacts,
  },
  BookViaChatBox: {
    getComponent: () => (require('./bookViaChat/BookViaChatBox') as typeof import('./bookViaChat/BookViaChatBox')).BookViaChatBox,
    options: chatFacts,
  },
  BookViaChatCheckout: {
    getComponent: () => (require('./browser/BookViaChatCheckout') as typeof import('./browser/BookViaChatCheckout')).BookViaChatCheckout,
    options: { undisturbed: true },
  },
  ConcierceScreen: { getComponent: () => (require('./lists/ConcierceScreen') as typeof import('./lists/ConcierceScreen')).ConcierceScreen },
  ChatSupport: { getComponent: () => (require('./unlinked/ChatSupport') as typeof import('./unlinked/ChatSupport')).ChatSupport },
  ChatBox: { getComponent: () => (require('./unlinked/ChatBox') as typeof import('./unlinked/ChatBox')).ChatBox, options: chatFacts },
  SendbirdDesk: { getComponent: () => (require('./landing/SendbirdDesk') as typeof import('./landing/SendbirdDesk')).SendbirdDesk },
};
