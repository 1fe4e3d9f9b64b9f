// How the app and the agents' desk talk to the chat service: requests and events over one socket each.
import type { IncomingMessage } from 'node:http';

import type { WebSocket } from 'ws';

import { Refusal } from '../area';
import { originOf } from '../origin';
import { arrive } from '../traffic';
import { world } from '../world';
import { channelBy, channelFor, type ChatFile, markRead, messagesBetween, post, type Speaker } from './channels';
import * as desk from './desk';
import { arrives, leaves, type Person, tell } from './people';

type Caller = Person & Speaker & { origin: string };
type Operation<Args> = (args: Args, caller: Caller) => unknown;
type At = { url: string };

/** Files are kept by their path: the address depends on who asks. */
const seen = <Sent>(sent: Sent, origin: string): Sent =>
  JSON.parse(JSON.stringify(sent), (_, value) => (typeof value === 'string' && value.startsWith('/files/') ? origin + value : value));

/**
 * Leaves out send, origin and isAgent, so that only a Speaker's two fields go into messages and
 * replies.
 */
const me = ({ userId, nickname }: Caller): Speaker => ({ userId, nickname });
/**
 * Tickets open their channels with the customer as sole member, so for an agent undefined goes in
 * place of the id.
 */
const memberOf = ({ url }: At, { isAgent, userId }: Caller) => channelBy(url, isAgent ? undefined : userId);
const ticketAt = ({ url }: At, { isAgent, userId }: Caller) => desk.ticketBy(url, isAgent ? undefined : userId);

const operations = {
  getChannel: (at: At, caller: Caller) => channelFor(memberOf(at, caller), caller.userId),
  getTotalUnread: (_: object, { userId }: Caller) => desk.unreadBy(userId),
  getMessages: ({ before = Infinity, after = 0, limit, ...at }: At & { before?: number; after?: number; limit: number }, caller: Caller) =>
    messagesBetween(memberOf(at, caller), after, before, limit),
  // url is split off, so the draft handed to post holds only the message's own parts. With a file,
  // the text may be empty.
  sendMessage({ url, ...draft }: At & { reqId: string; message: string; data?: string; file?: ChatFile }, caller: Caller) {
    const channel = memberOf({ url }, caller);
    if (!draft.message && !draft.file) throw new Refusal('A message needs a text.');
    const message = post(channel, me(caller), draft);
    // The Desk hears of it last, so a refused message neither moves a ticket out of INITIALIZED
    // nor touches its updatedAt.
    desk.noteMessage(url, caller);
    return message;
  },
  markRead: (at: At, caller: Caller) => markRead(memberOf(at, caller), caller.userId),
  // caller must be the very object that arrives put among the people: tell leaves the typist out
  // by identity, not by user id. The same user on a second socket does hear of it.
  typing: ({ url, isTyping }: At & { isTyping: boolean }, caller: Caller) =>
    tell(memberOf({ url }, caller), () => ({ event: 'typing', url, isTyping, name: caller.nickname }), caller),
  addPushToken({ token }: { token: string }, { userId }: Caller) {
    // A phone has one user at a time.
    for (const user of Object.values(world.chatUsers)) user.pushTokens = user.pushTokens.filter((one) => one !== token);
    // Added after the token was taken from everyone, this user included, so registering it twice
    // leaves one entry.
    world.chatUsers[userId].pushTokens.push(token);
  },
  /** One, or all of the user's. */
  removePushTokens({ token }: { token?: string }, { userId }: Caller) {
    const user = world.chatUsers[userId];
    // Without a token the condition is falsy for each entry, and all of them go.
    user.pushTokens = user.pushTokens.filter((one) => token && one !== token);
  },
  setNickname({ nickname }: { nickname: string }, caller: Caller) {
    // The caller's nickname signs later messages on this socket, the chat user's is read by the
    // next connection; both have to change.
    caller.nickname = nickname;
    world.chatUsers[caller.userId].nickname = nickname;
  },

  createTicket: (draft: desk.TicketDraft, { userId }: Caller) => desk.ticketFor(desk.createTicket(draft, userId), userId),
  getTicket: (at: At, caller: Caller) => desk.ticketFor(ticketAt(at, caller), caller.userId),
  getTickets: ({ offset, ...filter }: { offset: number; group?: string; customFields?: Record<string, string> }, { userId }: Caller) =>
    desk.ticketsOf(userId, filter).slice(offset, offset + 10).map((ticket) => desk.ticketFor(ticket, userId)),
  closeTicket: ({ comment, ...at }: At & { comment: string }, caller: Caller) =>
    desk.ticketFor(desk.closeTicket(ticketAt(at, caller), comment), caller.userId),
  reopenTicket: (at: At, caller: Caller) => desk.ticketFor(desk.reopenTicket(ticketAt(at, caller)), caller.userId),
  setCustomerFields: ({ fields }: { fields: Record<string, string> }, { userId }: Caller) => (world.customers[userId] = fields),
} satisfies Record<string, Operation<never>>;

const agentOperations = {
  // toReversed makes a copy; reversing in place would break the oldest-first order of the world's
  // tickets.
  allTickets: () => world.tickets.toReversed().map((ticket) => desk.ticketFor(ticket, '')),
  join: (at: At, caller: Caller) => desk.join(ticketAt(at, caller), caller.nickname),
  endChat: (at: At, caller: Caller) => desk.endChat(ticketAt(at, caller), me(caller)),
} satisfies Record<string, Operation<never>>;

type Request = { id: number; name: string; args: Record<string, unknown> };

/** Who is on the line: a user by the credentials that the backend handed out, an agent by name. */
function identify({ userId, accessToken, agent }: { userId?: string; accessToken?: string; agent?: string }): Speaker & { isAgent: boolean } {
  if (agent) return { userId: `agent-${agent.toLowerCase()}`, nickname: agent, isAgent: true };
  const user = world.chatUsers[userId ?? ''];
  if (!user || user.accessToken !== accessToken) throw new Refusal('The chat service does not know this user.', 401);
  return { userId: user.userId, nickname: user.nickname, isAgent: false };
}

/**
 * A socket must ask "connect" first, which sets caller and lets events flow. Each later request
 * runs the operation of its name as that caller, and closing takes the caller off the people
 * again. Replies and events share send, which completes file paths with this socket's origin.
 */
export function serveChat(socket: WebSocket, request: IncomingMessage): void {
  const origin = originOf(request);
  const send = (value: object) => socket.send(JSON.stringify(seen(value, origin)));
  let caller: Caller | undefined;

  function answer({ name, args }: Request): unknown {
    if (name === 'connect') {
      // Without this, a second connect would leave the former caller among the people, and a user
      // who connects again would get events twice.
      if (caller) leaves(caller);
      caller = { ...identify(args), origin, send };
      arrives(caller);
      return me(caller);
    }
    // For anybody but an agent the second spread adds nothing, so allTickets, join and endChat are
    // refused like unknown names.
    const known: Record<string, Operation<never>> = { ...operations, ...(caller?.isAgent && agentOperations) };
    if (!caller || !known[name]) throw new Refusal(`Nobody may ask "${name}" here.`, 401);
    return known[name](args as never, caller);
  }

  socket.on('message', async (text) => {
    const asked = JSON.parse(String(text)) as Request;
    // The request is logged and a rule's delay waited out before the work begins. Messages don't
    // queue behind one another: a delayed one may be answered after a later one, so the id ties
    // reply to request.
    const rule = await arrive({ kind: 'chat', name: asked.name, variables: asked.args, headers: request.headers });
    const reply = (sent: object) => {
      // A lost answer: what was asked for has happened all the same.
      if (rule?.drop) socket.terminate();
      else send({ id: asked.id, ...sent });
    };
    try {
      // Errors win over a status and a status over an answer; of several errors only the first
      // one's message is sent.
      if (rule?.errors) throw new Refusal(rule.errors[0].message);
      if (rule?.status) throw new Refusal(`The server answered ${rule.status}`, rule.status);
      // An operation that returns undefined is answered with null, as JSON would drop the result
      // key altogether.
      reply({ result: rule?.answer ?? answer(asked) ?? null });
    } catch (error) {
      // A Refusal is an expected no and keeps its status; anything else is logged and answered
      // with 500.
      if (!(error instanceof Refusal)) console.error(error);
      reply({ error: error instanceof Error ? error.message : String(error), status: error instanceof Refusal ? error.status : 500 });
    }
  });
  socket.on('close', () => caller && leaves(caller));
}
