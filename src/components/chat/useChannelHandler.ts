import { useEffect, useEffectEvent } from 'react';

import type { ChatClient } from '../../platform/chat';
import type { ChannelHandler, ConnectionHandler } from '../../platform/chat/chat';

/** Hears of the user's channels for as long as the screen is there, in place of whoever used the same id before. */
export function useChannelHandler(client: ChatClient, id: string, handler: ChannelHandler): void {
  const tell = useEffectEvent(<Name extends keyof ChannelHandler>(name: Name, ...told: Parameters<NonNullable<ChannelHandler[Name]>>) =>
    (handler[name] as ((...args: typeof told) => void) | undefined)?.(...told),
  );
  useEffect(() => {
    client.addChannelHandler(id, {
      onMessageReceived: (...told) => tell('onMessageReceived', ...told),
      onChannelChanged: (...told) => tell('onChannelChanged', ...told),
      onTypingStatusUpdated: (...told) => tell('onTypingStatusUpdated', ...told),
    });
    return () => client.removeChannelHandler(id);
  }, [client, id]);
}

/** The same for the connection. */
export function useConnectionHandler(client: ChatClient, id: string, handler: ConnectionHandler): void {
  const tell = useEffectEvent((name: keyof ConnectionHandler) => handler[name]?.());
  useEffect(() => {
    client.addConnectionHandler(id, { onReconnectSucceeded: () => tell('onReconnectSucceeded') });
    return () => client.removeConnectionHandler(id);
  }, [client, id]);
}
