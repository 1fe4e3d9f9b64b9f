/*
 * Opens a collection of one channel's messages over a line of requests. It hands over the unsent
 * messages first and asks for the newest page without waiting, so the caller has its collection
 * before that page arrives. Messages that come in pass through note, which widens the range of
 * times that later requests start from.
 */
import type { ChatChannel, ChatMessage, CollectionHandler, CollectionOptions, MessageCollection } from './chat';
import type { Line } from './line';

/** What an open collection hears of its channel. */
export type Collected = {
  url: string;
  add: (message: ChatMessage) => void;
  follow: (channel: ChatChannel) => void;
  /** After a break: fetches what was missed. */
  catchUp: () => void;
};

/** More missed messages than this are not filled in. */
const GAP = 100;

type Given = {
  url: string;
  options: CollectionOptions;
  handler: CollectionHandler;
  line: Line;
  unsent: () => ChatMessage[];
  collections: Set<Collected>;
};

export async function openCollection({ url, options, handler, line, unsent, collections }: Given): Promise<MessageCollection> {
  const { limit, onCacheResult, onApiResult } = options;
  // Math.min and Math.max leave these as they are when a page is empty; messages at 5 and 9 make
  // them 5 and 9.
  let [oldest, newest] = [Infinity, 0];
  let hasPrevious = false;

  const ask = (range: { before?: number; after?: number; limit: number }) => line.ask<ChatMessage[]>('getMessages', { url, ...range });

  function note(messages: ChatMessage[]): ChatMessage[] {
    const times = messages.map(({ createdAt }) => createdAt);
    oldest = Math.min(oldest, ...times);
    newest = Math.max(newest, ...times);
    return messages;
  }

  async function start() {
    try {
      const messages = await ask({ limit });
      // A full page may have more behind it: with a limit of 30, 30 messages give true and 29 give
      // false.
      hasPrevious = messages.length === limit;
      onApiResult(null, [...note(messages), ...unsent()]);
    } catch (failure) {
      onApiResult(failure, []);
    }
  }

  const collected: Collected = {
    url,
    add: (message) => handler.onMessages(note([message])),
    follow: handler.onChannelUpdated,
    async catchUp() {
      // Nothing has been noted yet, as after a failed first request, so there is no time to ask
      // from.
      if (newest === 0) return start();
      const missed = await ask({ after: newest, limit: GAP }).catch(() => []);
      // A full 100 may hide more, so none of them is noted and newest stays where it was.
      if (missed.length === GAP) handler.onHugeGap();
      else if (missed.length > 0) handler.onMessages(note(missed));
    },
  };
  collections.add(collected);

  onCacheResult(null, unsent());
  void start();

  return {
    hasPrevious: () => hasPrevious,
    async loadPrevious() {
      const page = await ask({ before: oldest, limit });
      hasPrevious = page.length === limit;
      return note(page);
    },
    dispose: () => void collections.delete(collected),
  };
}
