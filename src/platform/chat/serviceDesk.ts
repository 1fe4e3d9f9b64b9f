/*
 * Offers the Desk's tickets as promises on top of a chat client that is already connected. The
 * library answers through callbacks, which `asked` turns into promises under a time limit, and
 * `toTicket` copies its live tickets into plain records. Sign-ins share `lastSignIn` across all
 * clients and run one after the other. Closing and reopening work on a ticket object, so the
 * ticket is fetched by its channel's address first.
 */
import type { DeviceOsPlatform } from '@sendbird/chat';
import type { SendbirdGroupChat } from '@sendbird/chat/groupChannel';
import SendbirdDesk, { Ticket } from 'sendbird-desk';

import { within } from '../../services/failure';
import { patienceFor } from '../../utils/fetchWithin';
import type { ChatConnection, DeskTicket } from './chat';
import { toChannel } from './serviceRecords';

type DeskOperations = Pick<
  ChatConnection,
  'signInToDesk' | 'createTicket' | 'getTicket' | 'getTickets' | 'closeTicket' | 'reopenTicket' | 'setCustomerCustomFields'
>;

/** The Desk has one sign-in for the whole app: the next one waits for the last, or an old answer would undo it. */
let lastSignIn: Promise<unknown> = Promise.resolve();

type Told<Result> = (result: Result | null, error: Error | null) => void;

/**
 * A null result without an error is a failure too. An `undefined` result is passed on as an
 * answer.
 */
const asked = <Result>(ask: (tell: Told<Result>) => void) =>
  within(
    patienceFor(),
    new Promise<Result>((resolve, reject) => ask((result, error) => (result === null || error ? reject(error ?? new Error('No answer')) : resolve(result)))),
  );

/**
 * Copies field by field, so later changes to the library's ticket don't reach the app. Agent and
 * channel may be missing.
 */
function toTicket(ticket: Ticket): DeskTicket {
  const { id, title, status, agent, channelUrl, channel, customFields, updatedAt } = ticket;
  return {
    id,
    title,
    status,
    // Its client may know only one of the two.
    status2: (ticket as { status2?: string }).status2 ?? status,
    agent: agent && { name: agent.name },
    channelUrl,
    channel: channel ? toChannel(channel) : null,
    customFields: customFields as Record<string, string>,
    updatedAt,
  };
}

/**
 * With `cached` the library may answer with a ticket that it already holds; otherwise it asks
 * again.
 */
const ticketAt = (url: string, cached = false) => asked<Ticket>((tell) => Ticket.getByChannelUrl(url, cached, tell as never));

export function deskOf(chat: SendbirdGroupChat, userId: string, platform: DeviceOsPlatform): DeskOperations {
  // The three steps build on each other: the library needs the chat client before it can
  // authenticate, and the count is asked for only to find out whether that worked.
  async function signIn(accessToken: string) {
    SendbirdDesk.init(chat, platform);
    // The public call tells neither success nor failure.
    await SendbirdDesk._authenticate({ userId, accessToken, cb: () => undefined });
    // A refused sign-in looks like another; only what needs it shows the difference.
    await asked((tell) => Ticket.getOpenCount(tell));
    return { userId };
  }

  return {
    signInToDesk(accessToken) {
      const mine = lastSignIn.then(() => signIn(accessToken));
      // The queue swallows the failure, or one refused sign-in would fail every later one. The
      // caller still gets it through `mine`.
      lastSignIn = mine.catch(() => undefined);
      return mine;
    },
    createTicket: async ({ title, name, groupKey, customFields, priority, relatedChannelUrls, botKey }) =>
      toTicket(
        await asked<Ticket>((tell) =>
          Ticket.create(title, name, groupKey, customFields, priority, relatedChannelUrls, botKey, tell as never),
        ),
      ),
    getTicket: async (url) => toTicket(await ticketAt(url)),
    getTickets: async (offset, filter) =>
      (await asked<Ticket[]>((tell) => Ticket.getAllTickets(offset, filter, tell as never))).map(toTicket),
    async closeTicket(url, comment) {
      // An older copy will do here: it only serves to make the call, and the record returned comes
      // from the answer to `close`.
      const ticket = await ticketAt(url, true);
      return toTicket(await asked<Ticket>((tell) => ticket.close(comment, tell as never)));
    },
    async reopenTicket(url) {
      const ticket = await ticketAt(url);
      return toTicket(await asked<Ticket>((tell) => ticket.reopen(tell as never)));
    },
    async setCustomerCustomFields(fields) {
      await asked((tell) => SendbirdDesk.setCustomerCustomFields(fields, tell));
    },
  };
}
