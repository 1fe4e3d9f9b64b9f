import type { LocalFile } from '../files/file';

export type ChatUser = { userId: string; nickname: string };

export type ChatMessage = {
  /** 0 until the service has stored the message. */
  messageId: number;
  /** What the phone that sent it calls it; empty for what others wrote. */
  reqId: string;
  messageType: 'user' | 'file' | 'admin';
  message: string;
  /** JSON text by which the Desk and the app mark a message. */
  data: string;
  createdAt: number;
  sendingStatus: 'pending' | 'failed' | 'canceled' | 'succeeded';
  /** The Desk's notices have none. */
  sender: ChatUser | null;
  file?: {
    /** To load it from; it may end with a key that changes. */
    url: string;
    /** The same file's address without such a key. */
    plainUrl: string;
    name: string;
    type: string;
  };
};

/** Plain data, so that a route can carry it. */
export type ChatChannel = {
  url: string;
  name: string;
  channelType: string;
  members: ChatUser[];
  unreadMessageCount: number;
  lastMessage: ChatMessage | null;
};

export type DeskTicket = {
  id: number;
  title: string;
  /** "INITIALIZED", "UNASSIGNED", "ASSIGNED", "CLOSED", and what the Desk may add. */
  status: string;
  status2?: string;
  agent: { name: string } | null;
  channelUrl: string;
  channel: ChatChannel | null;
  customFields: Record<string, string>;
  /** A time text or milliseconds. */
  updatedAt: string | number;
};

export type TicketDraft = {
  title: string;
  /** The customer's name at the Desk. */
  name: string;
  groupKey: string;
  customFields: Record<string, string>;
  priority: 'MEDIUM';
  relatedChannelUrls: string[];
  botKey: string;
};

type TicketFilter = { customFieldFilter: Record<string, string> };

export type ChannelHandler = {
  onMessageReceived?: (channel: ChatChannel, message: ChatMessage) => void;
  onChannelChanged?: (channel: ChatChannel) => void;
  onTypingStatusUpdated?: (channelUrl: string, isTyping: boolean) => void;
};

export type ConnectionHandler = {
  onReconnectStarted?: () => void;
  onReconnectSucceeded?: () => void;
};

export type CollectionHandler = {
  /** New, changed or read anew: each takes the place of the same message. */
  onMessages: (messages: ChatMessage[]) => void;
  onMessagesDeleted: (messageIds: number[], reqIds: string[]) => void;
  onChannelUpdated: (channel: ChatChannel) => void;
  onChannelDeleted: () => void;
  /** Too much was missed to fill in: the collection has to be opened anew. */
  onHugeGap: () => void;
};

export type CollectionOptions = {
  limit: number;
  /** What the phone keeps, and then what the service answers; both with what this phone could not send yet, or at all. */
  onCacheResult: (error: unknown, messages: ChatMessage[]) => void;
  onApiResult: (error: unknown, messages: ChatMessage[]) => void;
};

/** The newest messages of a channel: follows what happens there, and reaches further back when asked to. */
export type MessageCollection = {
  hasPrevious: () => boolean;
  loadPrevious: () => Promise<ChatMessage[]>;
  dispose: () => void;
};

/** `messageType` "admin" marks what the app writes in the person's name. */
export type MessageDraft = { message: string; data?: string; messageType?: 'admin' } | { file: LocalFile; fileName?: string };

/** Hears of each state that a message goes through, the first at once. */
type Report = (message: ChatMessage) => void;

/** What a chat service does for one connected user. */
export type ChatConnection = {
  user: ChatUser;
  disconnect: () => Promise<void>;
  registerPushToken: (token: string) => Promise<void>;
  /** To the phone of that token, or to all of the user's. */
  endPushes: (token?: string) => Promise<void>;
  /** What was kept on this phone. */
  forget: () => Promise<void>;
  /** What the others in a chat call the user. */
  setNickname: (nickname: string) => Promise<void>;

  getChannel: (url: string) => Promise<ChatChannel>;
  /** In the Desk's conversations: those of consultations stand in no list. */
  getTotalUnreadMessageCount: () => Promise<number>;
  openCollection: (url: string, options: CollectionOptions, handler: CollectionHandler) => Promise<MessageCollection>;
  /** Fails when the message was not sent; the report has told so, too. */
  sendMessage: (url: string, draft: MessageDraft, report: Report) => Promise<ChatMessage>;
  resendMessage: (url: string, message: ChatMessage, report: Report) => Promise<ChatMessage>;
  /** Delivered and read. */
  markAsRead: (url: string) => Promise<void>;
  startTyping: (url: string) => Promise<void>;
  endTyping: (url: string) => Promise<void>;

  /** Gives the Desk's sign-in, without which it does nothing else. */
  signInToDesk: (accessToken: string) => Promise<object>;
  createTicket: (draft: TicketDraft) => Promise<DeskTicket>;
  getTicket: (channelUrl: string) => Promise<DeskTicket>;
  /** One page of the user's tickets, open and closed. */
  getTickets: (offset: number, filter: TicketFilter) => Promise<DeskTicket[]>;
  closeTicket: (channelUrl: string, comment: string) => Promise<DeskTicket>;
  reopenTicket: (channelUrl: string) => Promise<DeskTicket>;
  setCustomerCustomFields: (fields: Record<string, string>) => Promise<void>;
};

export type ChatEvents = {
  channel: <Name extends keyof ChannelHandler>(name: Name, ...told: Parameters<NonNullable<ChannelHandler[Name]>>) => void;
  connection: (name: keyof ConnectionHandler) => void;
};

export type ConnectOptions = {
  userId: string;
  accessToken: string;
  /** Keeps messages on the phone, for one client of the app. */
  cached: boolean;
  events: ChatEvents;
};

/** A chat service: the real one, and the stand-in backend's. */
export type ChatService = { connect: (options: ConnectOptions) => Promise<ChatConnection> };
