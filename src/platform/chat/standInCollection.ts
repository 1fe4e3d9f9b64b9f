import type { ChatChannel, ChatMessage, CollectionHandler, CollectionOptions, MessageCollection } from './chat';
import type { Line } from './line';

/** What an open collection hears of its channel. */
export type Collected = {
  url: string;
  add: (message: ChatMessage) => void;
  drop: (messageId: number) => void;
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
  const { limit, startingPoint, onCacheResult, onApiResult } = options;
  let [oldest, newest] = [startingPoint, startingPoint];
  let [hasPrevious, hasNext] = [false, false];
  let hasStarted = false;

  const ask = (range: { before: number } | { from: number }, most = limit) => line.ask<ChatMessage[]>('getMessages', { url, limit: most, ...range });

  function note(messages: ChatMessage[]): ChatMessage[] {
    const times = messages.map(({ createdAt }) => createdAt);
    oldest = Math.min(oldest, ...times);
    newest = Math.max(newest, ...times);
    return messages;
  }

  async function start() {
    try {
      const [before, after] = await Promise.all([ask({ before: startingPoint }), ask({ from: startingPoint })]);
      hasPrevious = before.length === limit;
      hasNext = after.length === limit;
      hasStarted = true;
      onApiResult(null, note([...before, ...after]));
    } catch (failure) {
      onApiResult(failure, []);
    }
  }

  const collected: Collected = {
    url,
    add: (message) => !hasNext && handler.onMessages(note([message])),
    drop: (messageId) => handler.onMessagesDeleted([messageId], []),
    follow: handler.onChannelUpdated,
    async catchUp() {
      if (!hasStarted) return start();
      const missed = await ask({ from: newest + 1 }, GAP).catch(() => []);
      if (missed.length === GAP) handler.onHugeGap();
      else if (missed.length > 0) handler.onMessages(note(missed));
    },
  };
  collections.add(collected);

  // Nothing is kept on the phone here but what was not sent.
  onCacheResult(null, []);
  void start();

  return {
    unsent,
    hasPrevious: () => hasPrevious,
    hasNext: () => hasNext,
    async loadPrevious() {
      const page = await ask({ before: oldest });
      hasPrevious = page.length === limit;
      return note(page);
    },
    async loadNext() {
      const page = await ask({ from: newest + 1 });
      hasNext = page.length === limit;
      return note(page);
    },
    dispose: () => void collections.delete(collected),
  };
}
