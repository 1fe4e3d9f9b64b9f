// The Desk: every conversation with a team of agents is a ticket, which has a channel.
import { Refusal } from '../area';
import { isoNow, world } from '../world';
import { channelBy, channelFor, openChannel, post, type Speaker } from './channels';

export type Ticket = {
  id: number;
  title: string;
  /**
   * A ticket starts as INITIALIZED, becomes UNASSIGNED with its customer's first message and
   * ASSIGNED once an agent joins. Reopening a CLOSED one leads to ASSIGNED or UNASSIGNED, never
   * back to INITIALIZED.
   */
  status: 'INITIALIZED' | 'UNASSIGNED' | 'ASSIGNED' | 'CLOSED';
  status2: string;
  /** The team that answers. */
  group: string;
  customFields: Record<string, string>;
  agent: { name: string } | null;
  customer: string;
  channelUrl: string;
  createdAt: string;
  updatedAt: string;
  closeComment?: string;
  score?: number;
  comment?: string;
};

declare module '../world' {
  interface World {
    /** The oldest first. */
    tickets: Ticket[];
    /** Custom fields of the Desk's customers, by chat user. */
    customers: Record<string, Record<string, string>>;
    /** Outside its hours the Desk greets with a second message. */
    deskIsClosed: boolean;
  }
}

export const ENDED = 'Chat session has ended.';

/**
 * data is a JSON text, not an object, in the same shape as that of the seeded messages.
 */
const notice = (type: string, message: string) => ({ messageType: 'admin' as const, message, data: JSON.stringify({ type }) });

export type TicketDraft = { title: string; groupKey: string; customFields: Record<string, string> };

/**
 * The title is checked first, so a refused draft leaves neither a channel nor a ticket behind. The
 * greetings go through post alone, not noteMessage, which is why a new ticket stays INITIALIZED
 * until its customer writes.
 */
export function createTicket({ title, groupKey, customFields }: TicketDraft, customer: string): Ticket {
  if (!title.trim()) throw new Refusal('A ticket needs a title.');
  const channel = openChannel(title, [customer]);
  const at = isoNow();
  // The id follows from the number of tickets: after the four seeded ones comes 1005. It stays
  // unique only as long as no ticket is taken out of the list.
  const ticket: Ticket = {
    id: 1000 + world.tickets.length + 1,
    title,
    status: 'INITIALIZED',
    status2: 'PENDING',
    group: groupKey,
    customFields,
    agent: null,
    customer,
    channelUrl: channel.url,
    createdAt: at,
    updatedAt: at,
  };
  world.tickets.push(ticket);
  post(channel, null, notice('NOTIFICATION_WELCOME', 'Welcome to VeloraMD!'));
  if (world.deskIsClosed) post(channel, null, notice('NOTIFICATION_NOT_OPERATING_HOUR', 'We are away right now and will answer from 7 AM on.'));
  return ticket;
}

/**
 * With a customer given, somebody else's ticket is refused just like an unknown one. Agents'
 * requests come without a customer and so skip that comparison.
 */
export function ticketBy(channelUrl: string, customer?: string): Ticket {
  const ticket = world.tickets.find((one) => one.channelUrl === channelUrl);
  if (!ticket || (customer && ticket.customer !== customer)) throw new Refusal('Ticket not found.', 404);
  return ticket;
}

type Filter = { group?: string; customFields?: Record<string, string> };

/** A customer's tickets, the newest first. */
export const ticketsOf = (customer: string, { group, customFields = {} }: Filter): Ticket[] =>
  world.tickets
    .filter((ticket) => ticket.customer === customer && (!group || ticket.group === group))
    .filter((ticket) => Object.entries(customFields).every(([key, value]) => ticket.customFields[key] === value))
    .reverse();

/** What a customer hasn't read of the Desk's conversations. */
export const unreadBy = (userId: string): number =>
  world.tickets.filter(({ customer }) => customer === userId).reduce((sum, { channelUrl }) => sum + channelFor(channelBy(channelUrl), userId).unreadMessageCount, 0);

/**
 * A copy with the channel as this user sees it; the stored ticket gets no channel of its own.
 */
export const ticketFor = (ticket: Ticket, userId: string) => ({ ...ticket, channel: channelFor(channelBy(ticket.channelUrl), userId) });

/**
 * Changes the stored ticket in place and returns that same object. updatedAt is assigned last, so
 * it wins over one in the changes.
 */
function change(ticket: Ticket, changes: Partial<Ticket>): Ticket {
  return Object.assign(ticket, changes, { updatedAt: isoNow() });
}

/** Somebody has written: a new ticket now waits for an agent. */
export function noteMessage(channelUrl: string, by: Speaker): void {
  const ticket = world.tickets.find((one) => one.channelUrl === channelUrl);
  if (!ticket) return;
  // The empty change still counts: a message moves updatedAt even when the status stays.
  change(ticket, ticket.status === 'INITIALIZED' && by.userId === ticket.customer ? { status: 'UNASSIGNED' } : {});
}

export const join = (ticket: Ticket, name: string) => change(ticket, { status: 'ASSIGNED', status2: 'ACTIVE', agent: { name } });

export const closeTicket = (ticket: Ticket, closeComment = '') => change(ticket, { status: 'CLOSED', status2: 'CLOSED', closeComment });

/** The agent ends the chat, and says so. */
export function endChat(ticket: Ticket, agent: Speaker): Ticket {
  // Closed before the last line is posted, so whatever reads the ticket during the post finds it
  // CLOSED.
  closeTicket(ticket);
  post(channelBy(ticket.channelUrl), agent, { message: ENDED });
  return ticket;
}

export function reopenTicket(ticket: Ticket): Ticket {
  if (ticket.status !== 'CLOSED') throw new Refusal('This ticket is open.');
  // Closing keeps the agent, so Bea gets ticket 901 back as ASSIGNED and ACTIVE. A ticket closed
  // before anybody joined waits for an agent again.
  change(ticket, ticket.agent ? { status: 'ASSIGNED', status2: 'ACTIVE' } : { status: 'UNASSIGNED', status2: 'PENDING' });
  post(channelBy(ticket.channelUrl), null, notice('SYSTEM_MESSAGE_TICKET_REOPENED_BY_CUSTOMER', 'The conversation was reopened.'));
  return ticket;
}
