import { useCallback, useEffect, useState } from 'react';

import { useLatest } from '../../../components/useLatest';
import { createChatClient } from '../../../platform/chat';
import type { ChatChannel } from '../../../platform/chat/chat';
import { Unanswered } from '../../../services/failure';
import { wait } from '../../../utils/wait';
import type { ChatRoom } from '../enterRoom';

/** Nobody looks at a blank room for longer. */
const PATIENCE = 15_000;

const tooLate = () =>
  wait(PATIENCE).then(() => {
    throw new Unanswered();
  });

/** Connects as the patient, who may be a dependent: the account's own chat session is another one. */
export function useChatChannel({ userId, accessToken, channelUrl }: ChatRoom) {
  const [client] = useState(createChatClient);
  const [channel, setChannel] = useState<ChatChannel>();
  const [error, setError] = useState<unknown>();
  const begin = useLatest();

  const open = useCallback(async () => {
    const isLatest = begin();
    const opening = client.connect(userId, accessToken).then(() => client.connection().getChannel(channelUrl));
    try {
      const opened = await Promise.race([opening, tooLate()]);
      if (isLatest()) setChannel(opened);
    } catch (failure) {
      if (isLatest()) setError(failure);
    }
  }, [begin, client, userId, accessToken, channelUrl]);

  useEffect(() => {
    void open();
    return () => void client.disconnect().catch(console.warn);
  }, [client, open]);

  function retry() {
    setError(undefined);
    return open();
  }

  return { client, channel, error, retry };
}
