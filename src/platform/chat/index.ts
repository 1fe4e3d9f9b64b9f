import { NotSent } from '../../services/failure';
import { settings } from '../settings';
import type { ChannelHandler, ChatConnection, ChatEvents, ChatService, ChatUser, ConnectionHandler } from './chat';

export type ChatClient = {
  /** Gives the connected user. Whoever was connected before is not any more. */
  connect: (userId: string, accessToken: string) => Promise<ChatUser>;
  disconnect: () => Promise<void>;
  /** What the connected user can do; fails while nobody is connected. */
  connection: () => ChatConnection;
  /** A handler takes the place of the one that was added under the same id. */
  addChannelHandler: (id: string, handler: ChannelHandler) => void;
  removeChannelHandler: (id: string) => void;
  addConnectionHandler: (id: string, handler: ConnectionHandler) => void;
  removeConnectionHandler: (id: string) => void;
};

/** Loaded with the first connection: the start of the app waits for neither. */
async function loadService(): Promise<ChatService> {
  if (settings.SENDBIRD_APPID) return (await import('./service')).service;
  return (await import('./standIn')).standIn;
}

/** One person's way to the chat service. `cached` is for the one client that keeps messages on the phone. */
export function createChatClient({ cached = false } = {}): ChatClient {
  const channelHandlers = new Map<string, ChannelHandler>();
  const connectionHandlers = new Map<string, ConnectionHandler>();
  let current: ChatConnection | undefined;
  /** What an earlier connection brings after its end is for nobody. */
  let turn = 0;

  function eventsOf(mine: number): ChatEvents {
    return {
      channel(name, ...told) {
        if (mine === turn) channelHandlers.forEach((handler) => (handler[name] as ((...args: typeof told) => void) | undefined)?.(...told));
      },
      connection(name) {
        if (mine === turn) connectionHandlers.forEach((handler) => handler[name]?.());
      },
    };
  }

  async function disconnect() {
    turn++;
    const last = current;
    current = undefined;
    await last?.disconnect();
  }

  return {
    async connect(userId, accessToken) {
      disconnect().catch(console.warn);
      const mine = turn;
      const opened = await (await loadService()).connect({ userId, accessToken, cached, events: eventsOf(mine) });
      if (mine !== turn) {
        opened.disconnect().catch(console.warn);
        throw new NotSent();
      }
      current = opened;
      return opened.user;
    },
    disconnect,
    connection() {
      if (!current) throw new NotSent();
      return current;
    },
    addChannelHandler: (id, handler) => void channelHandlers.set(id, handler),
    removeChannelHandler: (id) => void channelHandlers.delete(id),
    addConnectionHandler: (id, handler) => void connectionHandlers.set(id, handler),
    removeConnectionHandler: (id) => void connectionHandlers.delete(id),
  };
}
