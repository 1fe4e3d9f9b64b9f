// The stand-in backend: npx tsx sandbox/server.ts [--port 4000] [--web DIR] [--world FILE]
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { parseArgs } from 'node:util';

import { people } from './auth/people';
import { escapeHtml, page } from './shell/pages';
import { Reply } from './area';
import { areas } from './areas';
import { answerGraphQL, serveSubscriptions } from './graphql';
import { printMessages } from './outbox';
import { testCards } from './payments/cards';
import { gatewayRoutes } from './payments/gateway';
import { answerRest, sendReply } from './rest';
import { socketsAt } from './sockets';
import { answerSwitch, reset } from './switches';
import { serveWeb } from './web';
import { now, world } from './world';

type Options = {
  port?: number;
  /** A web build to serve beside the backend. */
  web?: string;
  /** Doesn't print what is sent to people. */
  quiet?: boolean;
};

const SWITCHES = '/__sandbox/';

/** Any page may call this server: it holds nothing but made-up data. Phones count from its clock, not from their own. */
function greet(request: IncomingMessage, response: ServerResponse) {
  // Set by hand, this header takes the place of the one Node would fill from the computer's clock,
  // so a shifted now() reaches the phones.
  response.setHeader('date', new Date(now()).toUTCString());
  // Scripts on another origin can't read the Date header unless it is exposed.
  response.setHeader('access-control-expose-headers', 'date');
  response.setHeader('access-control-allow-origin', '*');
  response.setHeader('access-control-allow-methods', 'GET, POST, PUT, PATCH, DELETE');
  // Echoes the headers the browser asks about, because a bare "*" doesn't cover Authorization.
  response.setHeader('access-control-allow-headers', request.headers['access-control-request-headers'] ?? '*');
  response.setHeader('access-control-max-age', '86400');
}

/**
 * Built anew at each call from the lists of people and cards. Names and descriptions are escaped
 * here because page() inserts its body as it is.
 */
const home = () =>
  page(
    'VeloraMD sandbox',
    `<p>This is the stand-in backend for development and tests. Its people are made up. The codes sent to them appear on its
terminal and at <a href="/__sandbox/outbox">/__sandbox/outbox</a>. Who writes to our support is answered at <a href="/desk">the agents' desk</a>.</p>
<ul>${people
      .map(({ name, mobileNumber, mpin, special }) => {
        const title = [name, mobileNumber, mpin && `MPIN ${mpin}`].filter(Boolean).join(' · ');
        return `<li><b>${escapeHtml(title)}</b><br><small>${escapeHtml(special)}</small>`;
      })
      .join('\n')}</ul>
<h2>Test cards</h2>
<p>Any expiry date to come, any code of three digits.</p>
<ul>${testCards.map(({ number, text }) => `<li><b>${number.replace(/\d{4}(?=\d)/g, '$& ')}</b><br><small>${escapeHtml(text)}</small>`).join('\n')}</ul>`,
  );

/**
 * The order decides who answers: switches, GraphQL, REST routes, then the web build. With a web
 * build, GET and HEAD requests end there, so the home page shows just without one.
 */
async function answer(request: IncomingMessage, response: ServerResponse, web?: string) {
  // request.url holds just a path and query, and URL needs a base to parse it. The host is a
  // filler.
  const url = new URL(request.url ?? '/', 'http://sandbox');
  greet(request, response);
  // A browser's preflight wants the headers alone, so it ends before any route is tried.
  if (request.method === 'OPTIONS') return response.writeHead(204).end();
  if (url.pathname.startsWith(SWITCHES)) return answerSwitch(request, response, url.pathname.slice(SWITCHES.length));
  if (url.pathname === '/graphql') return answerGraphQL(request, response);
  if (await answerRest(request, response, url)) return;
  if (web && (request.method === 'GET' || request.method === 'HEAD')) return serveWeb(web, request, response, url);
  if (url.pathname === '/') return sendReply(response, new Reply(home()));
  sendReply(response, new Reply(`Nothing answers ${request.method} ${url.pathname}`, 'text/plain', 404));
}

/** The payment gateway: another company's server, as in life, so on an origin of its own. */
async function answerGateway(request: IncomingMessage, response: ServerResponse) {
  const url = new URL(request.url ?? '/', 'http://gateway');
  greet(request, response);
  if (request.method === 'OPTIONS') return response.writeHead(204).end();
  // The same REST answering as the backend's, but with the gateway's own routes.
  if (!(await answerRest(request, response, url, gatewayRoutes))) sendReply(response, new Reply('Nothing here', 'text/plain', 404));
}

/**
 * Turns the callback and the error event of listen() into one promise, so a taken port becomes a
 * rejection that open() can catch.
 */
function listen(server: Server, port: number): Promise<void> {
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, () => {
      // Once the server listens, a later error must not go to a promise that is already settled.
      server.off('error', reject);
      resolve();
    });
  });
}

const answering = (answer: (request: IncomingMessage, response: ServerResponse) => Promise<unknown>) =>
  createServer((request, response) => {
    // A failed answer may have sent its headers already, so no error page is tried. Cutting the
    // connection keeps the client from waiting, and the other requests go on.
    answer(request, response).catch((error) => {
      console.error(error);
      response.destroy();
    });
  });

/** The backend and, on the next port, the gateway. Where any port will do, two neighbours are looked for. */
async function open(port: number, web?: string): Promise<{ server: Server; gateway: Server; taken: number }> {
  const server = answering((request, response) => Promise.resolve(answer(request, response, web)));
  const gateway = answering(answerGateway);
  try {
    await listen(server, port);
    // With port 0 the system picks a free one, so the real number is known only now. If it is
    // 51234, the gateway gets 51235.
    const taken = (server.address() as AddressInfo).port;
    await listen(gateway, taken + 1);
    return { server, gateway, taken };
  } catch (error) {
    // If the gateway's port was the taken one, the backend is already listening and must let go of
    // its port before another try or the error.
    server.close();
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    // A new try gets another pick from the system. A fixed port would fail the same way again, so
    // it ends in a message instead.
    if (port === 0) return open(port, web);
    throw new Error(`Port ${port} or ${port + 1} is in use. Choose another with --port, or stop what runs there.`);
  }
}

/**
 * Starts everything and returns the port in use and a close() for whoever started it. The world is
 * reset before the ports open, so no request meets the state of an earlier run in the same
 * process.
 */
export async function startSandbox({ port = 4000, web, quiet = false }: Options = {}) {
  printMessages(!quiet);
  reset();
  const { server, gateway, taken } = await open(port, web);
  const stopSubscriptions = serveSubscriptions(server);
  // Each area may bring sockets by path. The servers are kept in a list so that close() can reach
  // their clients.
  const sockets = areas.flatMap((area) => Object.entries(area.sockets ?? {}).map(([path, serve]) => socketsAt(server, path).on('connection', serve)));

  return {
    port: taken,
    async close() {
      await stopSubscriptions();
      // closeAllConnections() leaves upgraded connections alone, so WebSockets are ended one by
      // one. Otherwise the wait for the server's close below could last as long as a client stays.
      for (const { clients } of sockets) for (const client of clients) client.terminate();
      for (const one of [server, gateway]) {
        one.closeAllConnections();
        await new Promise((resolve) => one.close(resolve));
      }
    },
  };
}

export function printPeople(): void {
  console.log('\n  Sign in as:\n');
  for (const { name, mobileNumber, mpin, special } of people) {
    // The padding keeps the names in one column, also for people without an MPIN.
    console.log(`  ${mobileNumber}  ${(mpin ? `MPIN ${mpin}` : '').padEnd(9)}  ${name}: ${special}`);
  }
  console.log('\n  Any other number that starts with 9 registers as a new one. Codes appear here as they are sent.\n');
}

/** What people did outlasts a restart, such as after a change of these files. */
function keepWorld(file: string): boolean {
  // Looked up before the exit handler can create the file, so the result tells whether there was
  // an earlier run.
  const isKept = existsSync(file);
  // Copies into the existing object, since other modules hold a reference to it. Top-level keys
  // that the file lacks keep their present values.
  if (isKept) Object.assign(world, JSON.parse(readFileSync(file, 'utf8')));
  // Exit handlers can't wait for asynchronous work, so the file is written synchronously.
  process.on('exit', () => writeFileSync(file, JSON.stringify(world)));
  // A signal's default ending skips the exit event. Calling process.exit() lets the world be
  // written first.
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit());
  return isKept;
}

// Runs from the command line alone; importing startSandbox, as a test would, starts nothing.
if (require.main === module) {
  const { values } = parseArgs({ options: { port: { type: 'string', default: '4000' }, web: { type: 'string' }, world: { type: 'string' } } });
  startSandbox({ port: Number(values.port), web: values.web }).then(
    ({ port }) => {
      // The kept world is loaded after the start because startSandbox() resets the world first.
      // When one was found, the list of people isn't printed again.
      if (values.world && keepWorld(values.world)) return console.log('  The stand-in backend runs anew.');
      printPeople();
      console.log(`  Stand-in backend at http://localhost:${port}\n`);
    },
    (error) => {
      console.error(error.message);
      process.exit(1);
    },
  );
}
