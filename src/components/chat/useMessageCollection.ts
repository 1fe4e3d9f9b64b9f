import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';

import type { ChatClient } from '../../platform/chat';
import type { ChatChannel, ChatMessage, MessageCollection, MessageDraft } from '../../platform/chat/chat';
import { failureKind } from '../../services/failure';
import { breaks } from '../../services/live/breaks';
import { drop, merge, type MessageMap, replace, sorted } from './messageList';

type Options = {
  /** How many messages a page has. */
  limit?: number;
  onChannelDeleted?: () => void;
  /** The messages could not be read. */
  onError?: (failure: unknown) => void;
};

/** A line that has just broken is mostly back by then. */
const PAUSE = 1000;

type State = { messages: MessageMap; loading: boolean; error?: unknown };

/**
 * The messages of a channel, the newest first. It begins with the newest page, follows what happens, and marks the
 * channel as read as messages come. What a person sends is there at once.
 */
export function useMessageCollection(client: ChatClient, channel: ChatChannel, userId: string, { limit = 100, onChannelDeleted, onError }: Options = {}) {
  const { url } = channel;
  const [round, setRound] = useState(0);
  const [activeChannel, setActiveChannel] = useState(channel);
  const [state, setState] = useState<State>({ messages: new Map(), loading: true });
  const collection = useRef<MessageCollection>(undefined);
  const paging = useRef(false);
  const triedAgain = useRef(false);

  const add = useCallback(
    (messages: readonly ChatMessage[]) => setState((last) => ({ ...last, messages: merge(last.messages, messages) })),
    [],
  );
  const reopen = useCallback(() => {
    setState(({ messages }) => ({ messages, loading: true }));
    setRound((last) => last + 1);
  }, []);

  const fail = useEffectEvent((error: unknown) => {
    setState((last) => ({ ...last, loading: false, error }));
    onError?.(error);
  });
  const tellDeleted = useEffectEvent(() => onChannelDeleted?.());

  useEffect(() => {
    if (!userId) return undefined;
    let isOpen = true;
    const whileOpen =
      <Args extends unknown[]>(work: (...args: Args) => void) =>
      (...args: Args) =>
        void (isOpen && work(...args));
    let again: ReturnType<typeof setTimeout> | undefined;
    const miss = whileOpen((failure: unknown) => {
      const givesUp = triedAgain.current || failureKind(failure) === 'refused';
      triedAgain.current = !givesUp;
      if (givesUp) fail(failure);
      else again = setTimeout(reopen, PAUSE);
    });
    const mark = () => void client.connection().markAsRead(url).catch(() => undefined);

    async function open() {
      const opened = await client.connection().openCollection(
        url,
        {
          limit,
          onCacheResult: whileOpen((failure, kept) => !failure && add(kept)),
          onApiResult: whileOpen((failure, messages) => {
            if (failure) return miss(failure);
            clearTimeout(again);
            triedAgain.current = false;
            mark();
            setState((last) => ({ messages: replace(last.messages, messages), loading: false }));
          }),
        },
        {
          onMessages: whileOpen((messages) => {
            mark();
            add(messages);
          }),
          onMessagesDeleted: whileOpen((ids, reqIds) => setState((last) => ({ ...last, messages: drop(last.messages, [...ids, ...reqIds]) }))),
          onChannelUpdated: whileOpen(setActiveChannel),
          onChannelDeleted: whileOpen(tellDeleted),
          onHugeGap: whileOpen(reopen),
        },
      );
      if (isOpen) collection.current = opened;
      else opened.dispose();
    }

    open().catch(miss);
    return () => {
      isOpen = false;
      clearTimeout(again);
      collection.current?.dispose();
      collection.current = undefined;
    };
  }, [client, url, userId, limit, round, add, reopen]);

  useEffect(() => (state.error ? breaks.onOver(reopen) : undefined), [state.error, reopen]);

  async function prev() {
    const current = collection.current;
    if (!current?.hasPrevious() || paging.current) return;
    paging.current = true;
    try {
      const older = await current.loadPrevious();
      if (collection.current === current) add(older);
    } catch {
      // The next reach for the oldest message asks again.
    } finally {
      paging.current = false;
    }
  }

  const report = useCallback((message: ChatMessage) => add([message]), [add]);
  const send = useCallback(async (draft: MessageDraft) => client.connection().sendMessage(url, draft, report), [client, url, report]);
  const resend = useCallback(async (message: ChatMessage) => client.connection().resendMessage(url, message, report), [client, url, report]);

  return {
    messages: useMemo(() => sorted(state.messages), [state.messages]),
    loading: state.loading,
    /** Why there is nothing to show. */
    error: state.error,
    activeChannel: activeChannel.url === url ? activeChannel : channel,
    /** Begins anew with the newest page. What was never sent stays. */
    reset: reopen,
    prev,
    /** Both fail when the message was not sent; the list shows it all the same. */
    send,
    resend,
  };
}
