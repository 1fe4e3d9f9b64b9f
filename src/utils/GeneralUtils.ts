import { linkAddress } from '../navigation/linkAddress';

/** Seconds within one hour as "mm:ss"; a negative count wraps. */
export function toMMSS(seconds: number): string {
  const rest = ((Math.trunc(seconds) % 3600) + 3600) % 3600;
  const twoDigits = (n: number) => String(n).padStart(2, '0');
  return `${twoDigits(Math.floor(rest / 60))}:${twoDigits(rest % 60)}`;
}

export function isNullOrEmpty(value: unknown): boolean {
  return value == null || (value as { length?: number }).length === 0;
}

/** What the chat service tells about a message. */
export type ChatPayload = {
  channel?: { channel_url?: string };
  recipient?: { id?: string };
  sender?: { id?: string; name?: string };
  message?: string;
};

/** The address of the chat that a push is about; empty when the push doesn't say which. */
export function generateSendbirdLink(payload?: ChatPayload | null): string {
  const [channel, recipient, sender] = [payload?.channel?.channel_url, payload?.recipient?.id, payload?.sender?.id];
  return channel && recipient && sender ? linkAddress('sendbird-desk', channel, recipient, sender) : '';
}
