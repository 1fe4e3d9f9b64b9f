/*
 * Ties the chat and the Desk to the backend: credentials and tickets over GraphQL, the desk's page
 * and file uploads over HTTP, the chat itself over a socket. A user gets an access token here and
 * then presents it on that socket; both sides look it up in the world's chatUsers. The seed lays
 * the example conversations over an empty state.
 */
import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { z } from 'zod';

import { type Area, Refusal, Reply, route } from '../area';
import { keepFile } from '../files';
import { ownPerson } from '../records/dependents';
import { world } from '../world';
import { conversations } from './conversations';
import { ticketsOf } from './desk';
import { serveChat } from './line';

/**
 * Gives undefined as long as the person has no chat user.
 */
function credentials(userId: string) {
  const user = world.chatUsers[userId];
  return user && { access_token: user.accessToken, user_id: user.userId, nickname: user.nickname };
}

type Listed = { sendbirdId: string; group?: string; limit?: number; offset?: number };

export const support: Area = {
  folder: __dirname,
  resolvers: {
    Query: {
      sendBirdCredentials: (_, { userId }: { userId: string }, context) => credentials(ownPerson(userId, context)._id),
      sendbirdGetTicket(_, { sendbirdId, group, limit = 10, offset = 0 }: Listed, context) {
        const found = ticketsOf(ownPerson(sendbirdId, context)._id, { group }).slice(offset, offset + limit);
        return { results: found.map(({ channelUrl }) => ({ channelUrl })) };
      },
    },
    Mutation: {
      createSendBirdCredentials(_, { userId }: { userId: string }, context) {
        const { nickname } = ownPerson(userId, context);
        // A repeated call keeps the user who is there; a new token would shut out an app that
        // still holds the old one.
        world.chatUsers[userId] ??= { userId, nickname, accessToken: randomUUID(), pushTokens: [] };
        return credentials(userId);
      },
      sendbirdUpdateTicket(_, { ticketId, score, comment }: { ticketId: number; score: number; comment: string }, { caller: { user } }) {
        const ticket = world.tickets.find(({ id, customer }) => id === ticketId && customer === user._id);
        if (!ticket) throw new Refusal('Ticket not found.', 404);
        // Assigned directly, so rating a ticket leaves its updatedAt alone.
        Object.assign(ticket, { score, comment });
        return { id: ticketId };
      },
    },
  },
  routes: [
    route('GET /desk', undefined, () => new Reply(readFileSync(join(__dirname, 'desk.html'), 'utf8'))),
    route('POST /chat/files', z.object({ file: z.instanceof(File) }), async ({ body: { file } }) => {
      const url = await keepFile(file);
      return { url, plainUrl: url, name: file.name, type: file.type };
    }),
  ],
  sockets: { '/chat': serveChat },
  // Spread last, so the conversations replace the empty chatUsers, channels and tickets while the
  // other defaults stay.
  seed: () => ({ chatUsers: {}, channels: {}, chatPushes: [], tickets: [], customers: {}, deskIsClosed: false, ...conversations() }),
};
