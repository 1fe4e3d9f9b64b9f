// The stand-in backend: npx tsx sandbox/server.ts [--port 4000] [--web DIR]
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { parseArgs } from 'node:util';

import { people } from './auth/people';
import { escapeHtml, page } from './shell/pages';
import { Reply } from './area';
import { areas } from './areas';
import { answerGraphQL, serveSubscriptions } from './graphql';
import { printMessages } from './outbox';
import { answerRest, sendReply } from './rest';
import { socketsAt } from './sockets';
import { answerSwitch, reset } from './switches';
import { serveWeb } from './web';

type Options = {
  port?: number;
  /** A web build to serve beside the backend. */
  web?: string;
  /** Doesn't print what is sent to people. */
  quiet?: boolean;
};

const SWITCHES = '/__sandbox/';

/** Any page may call this server: it holds nothing but made-up data. */
function allowAnyOrigin(request: IncomingMessage, response: ServerResponse) {
  response.setHeader('access-control-allow-origin', '*');
  response.setHeader('access-control-allow-methods', 'GET, POST, PUT, PATCH, DELETE');
  response.setHeader('access-control-allow-headers', request.headers['access-control-request-headers'] ?? '*');
  response.setHeader('access-control-max-age', '86400');
}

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
      .join('\n')}</ul>`,
  );

async function answer(request: IncomingMessage, response: ServerResponse, web?: string) {
  const url = new URL(request.url ?? '/', 'http://sandbox');
  allowAnyOrigin(request, response);
  if (request.method === 'OPTIONS') return response.writeHead(204).end();
  if (url.pathname.startsWith(SWITCHES)) return answerSwitch(request, response, url.pathname.slice(SWITCHES.length));
  if (url.pathname === '/graphql') return answerGraphQL(request, response);
  if (await answerRest(request, response, url)) return;
  if (web && (request.method === 'GET' || request.method === 'HEAD')) return serveWeb(web, request, response, url);
  if (url.pathname === '/') return sendReply(response, new Reply(home()));
  sendReply(response, new Reply(`Nothing answers ${request.method} ${url.pathname}`, 'text/plain', 404));
}

export async function startSandbox({ port = 4000, web, quiet = false }: Options = {}) {
  printMessages(!quiet);
  reset();
  const server = createServer((request, response) => {
    answer(request, response, web).catch((error) => {
      console.error(error);
      response.destroy();
    });
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', (error: NodeJS.ErrnoException) =>
      reject(error.code === 'EADDRINUSE' ? new Error(`Port ${port} is in use. Choose another with --port, or stop what runs there.`) : error),
    );
    server.listen(port, resolve);
  });
  const stopSubscriptions = serveSubscriptions(server);
  const sockets = areas.flatMap((area) => Object.entries(area.sockets ?? {}).map(([path, serve]) => socketsAt(server, path).on('connection', serve)));
  const taken = (server.address() as AddressInfo).port;

  return {
    port: taken,
    async close() {
      await stopSubscriptions();
      for (const { clients } of sockets) for (const client of clients) client.terminate();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}

export function printPeople(): void {
  console.log('\n  Sign in as:\n');
  for (const { name, mobileNumber, mpin, special } of people) {
    console.log(`  ${mobileNumber}  ${(mpin ? `MPIN ${mpin}` : '').padEnd(9)}  ${name}: ${special}`);
  }
  console.log('\n  Any other number that starts with 9 registers as a new one. Codes appear here as they are sent.\n');
}

if (require.main === module) {
  const { values } = parseArgs({ options: { port: { type: 'string', default: '4000' }, web: { type: 'string' } } });
  startSandbox({ port: Number(values.port), web: values.web }).then(
    ({ port }) => {
      printPeople();
      console.log(`  Stand-in backend at http://localhost:${port}\n`);
    },
    (error) => {
      console.error(error.message);
      process.exit(1);
    },
  );
}
