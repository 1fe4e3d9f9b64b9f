/** @jest-environment node */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { WebSocket, WebSocketServer } from 'ws';

import { Refused } from '../../services/failure';
import { service } from './service';

// The service's own client, on a phone, against the least of a server that it takes for the real one.

let mockTellApp: (state: string) => void;
jest.mock('@react-native-async-storage/async-storage', () => ({}));
// Jest lifts mocks above the imports and lets their factories use outside variables only when the
// name begins with `mock`. The listener is caught here so that the test can play the phone's app
// state itself.
jest.mock('../appState', () => ({ appState: { onChange: (tell: typeof mockTellApp) => ((mockTellApp = tell), () => undefined) } }));
jest.mock('../connection', () => ({ connection: { watch: () => () => undefined } }));
jest.mock('../device', () => ({ device: { system: 'android' } }));
jest.mock('../files', () => ({}));
jest.mock('../settings', () => ({ settings: { SENDBIRD_APPID: 'app' } }));

const user = { user_id: 'maria', nickname: 'Maria' };
const channel = { channel_url: 'help', name: 'Help', unread_message_count: 2, members: [user] };
const ticket = { id: 7, channelUrl: 'help', status: 'CLOSED' };

/**
 * The first match wins, so the refusal for `mark_as_delivered` has to stand above the general
 * answers at the end. That refusal must not make `markAsRead` fail.
 */
function answer(path: string): [status: number, body: object] {
  if (path.includes('mark_as_delivered')) return [400, { error: true, code: 400108, message: 'Not in your plan.' }];
  if (path.includes('/customers/auth/')) return [200, { token: 'desk' }];
  if (path.includes('/tickets/')) return [200, { results: path.includes('channelUrl=help') ? [ticket] : [] }];
  if (path.includes('my_group_channels')) return [200, { channels: [channel], next: '' }];
  return [200, path.includes('/group_channels/') ? channel : {}];
}

const http = createServer();
const sockets = new WebSocketServer({ server: http });
const read: string[] = [];

beforeAll(async () => {
  // Port 0 lets the system pick a free one; `Socket` reads it from the server, which therefore has
  // to listen before anything connects.
  await new Promise<void>((done) => void http.listen(0, done));
  sockets.on('connection', (socket) => {
    // A frame is four letters of command followed by JSON. The login goes out as soon as a socket
    // opens, without looking at who is there.
    socket.send(`LOGI${JSON.stringify({ ...user, key: 'key', ping_interval: 15, pong_timeout: 5, reconnect: {} })}\n`);
    socket.on('message', (data) => {
      const [command, body] = [String(data).slice(0, 4), JSON.parse(String(data).slice(4))];
      // Only `READ` gets a reply, with the reader and the time added to what came in; other
      // commands are ignored.
      if (command !== 'READ') return;
      read.push(body.channel_url);
      socket.send(`READ${JSON.stringify({ ...body, user, ts: Date.now() })}\n`);
    });
  });
  // Takes no notice of the address that the client asks for and goes to the local server instead.
  class Socket extends WebSocket {
    constructor() {
      super(`ws://localhost:${(http.address() as AddressInfo).port}`);
    }
  }
  async function fetch(address: string) {
    const [status, body] = answer(String(address));
    return new Response(JSON.stringify(body), { status });
  }
  Object.assign(globalThis, { WebSocket: Socket, fetch });
  Object.defineProperty(globalThis, 'navigator', { value: { product: 'ReactNative' }, configurable: true });
});

afterAll(() => void http.close());

/**
 * Looks every 20 ms and has no limit of its own; if the condition doesn't come true, Jest's time
 * limit ends the test.
 */
const until = async (isSo: () => boolean) => {
  while (!isSo()) await new Promise((goOn) => setTimeout(goOn, 20));
};

test('a chat is read, a missing ticket is refused, and whoever leaves the app counts as away', async () => {
  const heard: string[] = [];
  const events = { channel: () => undefined, connection: (name: string) => void heard.push(name) };
  const connection = await service.connect({ userId: 'maria', accessToken: 'token', cached: false, events });
  await connection.signInToDesk('token');

  await connection.markAsRead('help');
  expect(read).toEqual(['help']);
  await expect(connection.getTicket('help')).resolves.toMatchObject({ id: 7, status2: 'CLOSED' });
  // For any other channel the server gives an empty list with status 200, so the refusal comes
  // from how the client takes that, by way of `translated`.
  await expect(connection.getTicket('elsewhere')).rejects.toBeInstanceOf(Refused);

  // Waits until the server has no socket left before the app comes back; otherwise the
  // reconnection could be looked for while the old line is still open.
  mockTellApp('background');
  await until(() => sockets.clients.size === 0);
  mockTellApp('active');
  await until(() => heard.includes('onReconnectSucceeded'));
  await connection.disconnect();
});
