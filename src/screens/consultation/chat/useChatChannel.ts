import { useEffect, useState } from 'react';

import { createChatClient } from '../../../platform/chat';
import type { ChatChannel } from '../../../platform/chat/chat';
import { within } from '../../../services/failure';
import { roomVisits } from '../../../services/consultations/roomVisits';
import type { ChatRoom } from '../../../services/consultations/room';

/** Nobody looks at a blank room for longer. */
const PATIENCE = 15_000;

const HANDLER = 'consultation-line';

/** Connects as the patient, who may be a dependent: the account's own chat session is another one. */
export function useChatChannel({ eventId, userId, nickname, accessToken, channelUrl }: ChatRoom) {
  const [client] = useState(createChatClient);
  const [round, setRound] = useState(0);
  const [channel, setChannel] = useState<ChatChannel>();
  const [error, setError] = useState<unknown>();

  const [isCutOff, setCutOff] = useState(false);

  useEffect(() => {
    client.addConnectionHandler(HANDLER, { onReconnectStarted: () => setCutOff(true), onReconnectSucceeded: () => setCutOff(false) });
    return () => client.removeConnectionHandler(HANDLER);
  }, [client]);

  useEffect(() => {
    let isOpen = true;
    async function open() {
      const user = await client.connect(userId, accessToken);
      // The doctor reads this name. Without it the chat opens all the same.
      if (nickname && nickname !== user.nickname) client.connection().setNickname(nickname).catch(console.warn);
      return client.connection().getChannel(channelUrl);
    }
    within(PATIENCE, open()).then(
      (opened) => {
        if (!isOpen) return;
        roomVisits.add(eventId);
        setChannel(opened);
      },
      (failure) => isOpen && setError(failure),
    );
    return () => {
      isOpen = false;
      client.disconnect().catch(console.warn);
    };
  }, [client, eventId, userId, nickname, accessToken, channelUrl, round]);

  async function retry() {
    setError(undefined);
    setRound((last) => last + 1);
  }

  return { client, channel, error, isCutOff, retry };
}
