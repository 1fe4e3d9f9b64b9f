import { type ShortProfile, UserSendbirdTickets } from '../../graphql/SupportQueries';
import type { ChatChannel, DeskTicket } from '../../platform/chat/chat';
import { fullName } from '../../utils/names';
import { client } from '../client';
import { actOnce, NotSent } from '../failure';
import { SendbirdStore } from './SendbirdStore';

/** The teams of agents. */
export type SupportTeam = 'help-support' | 'concierge' | 'diagnostics' | 'physical-therapy' | 'nursing-care';

export type ServiceTag = 'diagnostics' | 'homecare';

type TicketRequest = {
  subject: string;
  team: SupportTeam;
  profile: ShortProfile;
  /** Where the person asked for help, in words that the agents know. */
  pageLabel?: string;
  transactionNumber?: string;
  tag?: ServiceTag;
};

/**
 * One wish to write, however often it is tried: no second ticket is made where only the answer got lost. Another
 * subject is another ticket.
 */
export type TicketAttempt = { open: boolean; at?: string; subject?: string };

function customer({ firstName, lastName, emailAddress, mobileNumber }: ShortProfile) {
  return {
    'customer-name': fullName(firstName, lastName),
    'email-address': emailAddress ?? '',
    'mobile-number': mobileNumber?.number ?? '',
  };
}

function customFields({ team, profile, pageLabel, transactionNumber, tag }: TicketRequest, at: string): Record<string, string> {
  return {
    'patient-id': SendbirdStore.store.userId,
    ...customer(profile),
    'transaction-date': at,
    ...(transactionNumber !== undefined && { 'transaction-number': transactionNumber }),
    team,
    ...(tag && { tag }),
    ...(pageLabel && { [team === 'concierge' ? 'concierge-click-page' : 'get-help-click-page']: pageLabel }),
  };
}

const connection = () => SendbirdStore.store.sendbird.connection();

export const getTicketByChannel = async (channelUrl: string): Promise<DeskTicket> => connection().getTicket(channelUrl);

/** Makes a ticket and gives it with its channel. */
export async function createChatTicket(request: TicketRequest, attempt: TicketAttempt): Promise<{ channel: ChatChannel; ticket: DeskTicket }> {
  if (!SendbirdStore.store.token) throw new NotSent();
  const isRepeated = attempt.open && attempt.subject === request.subject;
  const at = (isRepeated && attempt.at) || new Date().toISOString();
  Object.assign(attempt, { open: isRepeated, at, subject: request.subject });
  const { userId } = SendbirdStore.store;
  const draft = {
    title: request.subject,
    name: userId,
    groupKey: request.team,
    customFields: customFields(request, at),
    priority: 'MEDIUM' as const,
    relatedChannelUrls: [],
    botKey: '',
  };
  const ticket = await actOnce(
    attempt,
    () => connection().createTicket(draft),
    async () => {
      const tickets = await connection().getTickets(0, { customFieldFilter: { 'transaction-date': at } });
      // A Desk that ignores the filter lists older conversations.
      return tickets.find(({ customFields }) => customFields['transaction-date'] === at);
    },
  );
  // Agents see who writes; the conversation doesn't wait for it.
  connection()
    .setCustomerCustomFields({ ...customer(request.profile), 'patient-id': request.profile._id })
    .catch((error) => console.warn('The Desk was not told about its customer', error));
  try {
    return { channel: ticket.channel ?? (await connection().getChannel(ticket.channelUrl)), ticket };
  } catch (failure) {
    // The ticket is there: the next try finds it.
    attempt.open = true;
    throw failure;
  }
}

type Listed = { results?: { channelUrl?: string | null }[] } | null | undefined;

export const TICKETS_A_PAGE = 10;

/** One page of the user's tickets of a team, the newest first. One that can't be looked up is left out. */
export async function getListTickets(offset: number, { team }: { team: SupportTeam }): Promise<DeskTicket[]> {
  const variables = { sendbirdId: SendbirdStore.store.userId, group: team, limit: TICKETS_A_PAGE, offset, order: '-created_at' };
  const { data } = await client.query({ query: UserSendbirdTickets, variables, fetchPolicy: 'network-only' });
  const results = (data?.sendbirdGetTicket as Listed)?.results;
  const urls = (Array.isArray(results) ? results : []).flatMap(({ channelUrl }) => channelUrl || []);
  const found = await Promise.allSettled(urls.map(getTicketByChannel));
  const tickets = found.flatMap((one) => (one.status === 'fulfilled' ? one.value : []));
  const failed = found.find((one) => one.status === 'rejected');
  // Where none can be looked up, the Desk is out of reach: that is no empty list.
  if (failed && tickets.length === 0) throw failed.reason;
  return tickets;
}

/** One page of the user's requests for a kind of service. */
export const getListBookViaChatTickets = async (offset: number, { tag }: { tag: ServiceTag }): Promise<DeskTicket[]> =>
  connection().getTickets(offset, { customFieldFilter: { tag } });
