// What Maria has written about before, so that her lists aren't empty. Nobody else has ever opened a chat.
import { now, type World } from '../world';
import type { Channel, Message, Speaker } from './channels';
import { ENDED, type Ticket } from './desk';

const HOUR = 3_600_000;

const maria: Speaker = { userId: 'user-maria', nickname: 'Maria' };

type Line = [by: 'Maria' | 'Desk' | 'agent', text: string];

/**
 * The age is in hours before the world's clock, not a date. Left out, the optional parts mean no
 * tag, no agent, still open and everything read.
 */
type Talk = { id: number; title: string; group: string; tag?: string; agent?: string; closed?: boolean; hoursAgo: number; unread?: number; lines: Line[] };

const talks: Talk[] = [
  {
    id: 901, title: 'Refund for a missing item', group: 'help-support', agent: 'Bea', closed: true, hoursAgo: 75,
    lines: [
      ['Desk', 'Welcome to VeloraMD!'],
      ['Maria', 'Refund for a missing item'],
      ['agent', 'Good morning, Maria. I am sorry about that. Which item was missing from your order?'],
      ['Maria', 'The vitamin C, one box. Everything else was there.'],
      ['agent', 'Thank you. The amount goes back to your card within three banking days.'],
      ['Maria', 'That was quick, thanks!'],
      ['agent', ENDED],
    ],
  },
  {
    id: 902, title: 'My voucher does not work', group: 'help-support', agent: 'Carlo', hoursAgo: 2, unread: 1,
    lines: [
      ['Desk', 'Welcome to VeloraMD!'],
      ['Maria', 'My voucher does not work'],
      ['agent', 'Hi Maria, I am looking into it. Could you tell me the code?'],
      ['Maria', 'HEALTHY50'],
      ['agent', 'It works from an order of ₱1,000 on. You can read the terms at https://veloramd.example/vouchers'],
    ],
  },
  {
    id: 903, title: 'A check-up for my mother', group: 'concierge', agent: 'Lea', hoursAgo: 20,
    lines: [
      ['Desk', 'Welcome to VeloraMD!'],
      ['Maria', 'A check-up for my mother'],
      ['agent', 'Gladly! Would she rather go to a clinic, or should a nurse come to her?'],
      ['Maria', 'A nurse at home would be best.'],
    ],
  },
  {
    id: 904, title: 'Diagnostics', group: 'diagnostics', tag: 'diagnostics', agent: 'Nina', hoursAgo: 170,
    lines: [
      ['Desk', 'Welcome to VeloraMD!'],
      ['Maria', 'Diagnostics'],
      ['agent', 'Your home service is booked for Tuesday, 7 AM. Please do not eat after midnight.'],
    ],
  },
];

/**
 * Looked up by a message's whole text, whoever wrote it. Maria's line "Diagnostics" in talk 904 is
 * therefore marked, while her other opening lines get an empty data.
 */
const marks: Record<string, string> = {
  'Welcome to VeloraMD!': 'NOTIFICATION_WELCOME',
  Diagnostics: 'NOTIFICATION_SUBJECT',
};

/**
 * Ids count from 1 and the lines lie 90 seconds apart. In talk 902, with five lines and hoursAgo
 * 2, the first was written 7.5 minutes before the two-hour mark and the last 1.5 minutes before
 * it.
 */
function messages({ lines, agent, hoursAgo }: Talk): Message[] {
  // An agent who connects under this name gets the same lowercased id, so Bea's old lines and her
  // new ones share the sender agent-bea.
  const sender = { Maria: maria, Desk: null, agent: { userId: `agent-${agent?.toLowerCase()}`, nickname: agent ?? '' } };
  return lines.map(([by, message], index) => ({
    messageId: index + 1,
    reqId: '',
    messageType: by === 'Desk' ? 'admin' : 'user',
    message,
    data: marks[message] ? JSON.stringify({ type: marks[message] }) : '',
    createdAt: now() - hoursAgo * HOUR - (lines.length - index) * 90_000,
    sendingStatus: 'succeeded',
    sender: sender[by],
  }));
}

function channel(talk: Talk): Channel {
  const { id, title, unread = 0, lines } = talk;
  // The read mark counts lines, and since ids start at 1 it equals the id of the last line read: 5
  // - 1 = 4 in talk 902.
  return { url: `chat_${id}`, name: title, members: [maria.userId], read: { [maria.userId]: lines.length - unread }, messages: messages(talk) };
}

function ticket({ id, title, group, tag, agent, closed, hoursAgo }: Talk): Ticket {
  const at = new Date(now() - hoursAgo * HOUR).toISOString();
  // The tag key is added only when the talk has one; an undefined value would still leave a key
  // behind.
  return {
    id,
    title,
    status: closed ? 'CLOSED' : 'ASSIGNED',
    status2: closed ? 'CLOSED' : 'ACTIVE',
    group,
    customFields: { 'patient-id': maria.userId, 'customer-name': 'Maria Santos', team: group, ...(tag && { tag }) },
    agent: agent ? { name: agent } : null,
    customer: maria.userId,
    channelUrl: `chat_${id}`,
    createdAt: at,
    updatedAt: at,
  };
}

/**
 * Built anew on each call, so the times follow the clock as it then stands. Sorting the equally
 * long ISO texts puts the tickets oldest first, which ticketsOf relies on when it reverses them:
 * 904, 901, 903, 902.
 */
export const conversations = (): Partial<World> => ({
  chatUsers: { [maria.userId]: { ...maria, accessToken: 'chat-token-maria', pushTokens: [] } },
  channels: Object.fromEntries(talks.map((talk) => [`chat_${talk.id}`, channel(talk)])),
  tickets: talks.map(ticket).sort((one, other) => one.createdAt.localeCompare(other.createdAt)),
});
