import { useCallback, useEffect, useState } from 'react';
import { useSnapshot } from 'valtio';

import { useOnReturn } from '../../../components/useOnReturn';
import { breaks } from '../../../services/live/breaks';
import { openChatSession } from '../../../services/support/sendbirdCreds';
import { SendbirdStore } from '../../../services/support/SendbirdStore';

/** Brings the chat session up for a page of conversations, again after a lost connection and on each return. */
export function useChatSession() {
  const { token } = useSnapshot(SendbirdStore.store);
  const [state, setState] = useState<{ isKnown: boolean; error?: unknown }>({ isKnown: false });

  const open = useCallback(
    () =>
      openChatSession().then(
        () => setState({ isKnown: true }),
        // What is known stays, also when it can't be asked again.
        (error) => setState((last) => (last.isKnown ? last : { isKnown: false, error })),
      ),
    [],
  );
  useEffect(() => {
    void open();
    return breaks.onOver(() => void open());
  }, [open]);
  useOnReturn(() => void open());

  return {
    isUp: token !== null,
    /** The person has no chats at all. */
    hasNone: token === null && state.isKnown,
    error: token === null ? state.error : undefined,
    open,
  };
}

export type ChatSession = ReturnType<typeof useChatSession>;
