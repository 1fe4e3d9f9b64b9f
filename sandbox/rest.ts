/*
 * Answers the sandbox's REST requests. answerRest finds the route by path and method, reads the
 * body, and shows the request to arrive, whose rule may drop it or answer in the route's place.
 * Otherwise the body is checked against the route's schema, if it has one, and the route answers.
 * All of this runs inside answerWith, so that errors on the way become answers too.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { Readable } from 'node:stream';
import type { ReadableStream } from 'node:stream/web';

import { Refusal, Reply, type Route } from './area';
import { areas } from './areas';
import { fileRoute } from './files';
import { originOf } from './origin';
import { arrive } from './traffic';

const LONGEST_BODY = 1_000_000;

export async function readJson(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of request) {
    length += chunk.length;
    // Counted in bytes while reading, so a long body is refused at the chunk that passes the limit
    // and isn't collected whole.
    if (length > LONGEST_BODY) throw new Refusal('The request is too long.', 413);
    chunks.push(chunk);
  }
  // No body is not an error here, whereas JSON.parse would throw on empty text.
  if (length === 0) return undefined;
  try {
    // Joined before decoding, as a character of several bytes may be split between two chunks.
    return JSON.parse(Buffer.concat(chunks).toString('utf8'));
  } catch {
    throw new Refusal('The body is not JSON.');
  }
}

/** The fields of a form, files among them, or else JSON. */
async function readBody(request: IncomingMessage): Promise<unknown> {
  const type = request.headers['content-type'] ?? '';
  if (!type.startsWith('multipart/form-data')) return readJson(request);
  const body = Readable.toWeb(request) as ReadableStream<Uint8Array>;
  // The header goes along because it names the boundary between the fields. Of fields with the
  // same name the last one stays.
  return Object.fromEntries(await new Response(body as BodyInit, { headers: { 'content-type': type } }).formData());
}

export function sendReply(response: ServerResponse, answer: unknown, status = 200): void {
  // A dropped request comes by here after its connection was destroyed, and nothing may be written
  // then.
  if (response.destroyed) return;
  const { body, type, status: own } =
    answer instanceof Reply ? answer : { body: JSON.stringify(answer ?? null), type: 'application/json; charset=utf-8', status };
  response.writeHead(own, { 'content-type': type, 'cache-control': 'no-store' }).end(body);
}

/** Runs the work and sends its answer. A refusal is an ordinary answer with its code in the body, as the app reads it. */
export async function answerWith(response: ServerResponse, work: () => unknown): Promise<void> {
  try {
    sendReply(response, await work());
  } catch (error) {
    if (error instanceof Refusal) {
      // The HTTP status stays 200: a body that is too long is answered with 200 and code 413. Only
      // unexpected errors are sent as 500.
      return sendReply(response, { success: false, code: error.status, message: error.message, errorMessage: error.message });
    }
    console.error(error);
    sendReply(response, { success: false, code: 500, message: 'Something went wrong in the sandbox; see its terminal.' }, 500);
  }
}

function match(pattern: string, path: string): Record<string, string> | undefined {
  const [wanted, given] = [pattern.split('/'), path.split('/')];
  // A parameter stands for exactly one segment, so /records/:id doesn't match /records/files/x.
  // Values stay encoded as they were in the path.
  if (wanted.length !== given.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, part] of wanted.entries()) {
    if (part.startsWith(':')) params[part.slice(1)] = given[index];
    else if (part !== given[index]) return undefined;
  }
  return params;
}

/**
 * The first match wins, so fileRoute goes before the routes of the areas.
 */
const backendRoutes: Route[] = [fileRoute, ...areas.flatMap((area) => area.routes ?? [])];

/** Answers a REST request; false when there is no such route. */
export async function answerRest(request: IncomingMessage, response: ServerResponse, url: URL, routes = backendRoutes): Promise<boolean> {
  // Takes one slash off the end, but leaves the path / alone.
  const path = url.pathname.replace(/(.)\/$/, '$1');
  const found = routes
    .map((route) => ({ route, params: match(route.path, path) }))
    .find(({ route, params }) => params && route.method === request.method);
  if (!found) return false;

  const { route, params = {} } = found;
  await answerWith(response, async () => {
    // Read before arrive is asked, since the rule may depend on the body.
    const sent = await readBody(request);
    const query = Object.fromEntries(url.searchParams);
    const rule = await arrive({ kind: route.method, name: path, body: sent, query, headers: request.headers });
    if (rule?.drop) return response.destroy();
    // A rule with none of these three lets the request go on to its route. An answer of its own
    // goes before the failure made up from errors or status.
    if (rule && (rule.answer !== undefined || rule.errors || rule.status)) {
      const message = rule.errors?.[0].message ?? `The server answered ${rule.status}`;
      const answer = rule.answer ?? { success: false, code: rule.status, message };
      return new Reply(JSON.stringify(answer), 'application/json', rule.status);
    }

    const checked = route.body?.safeParse(sent);
    if (checked?.error) throw new Refusal(checked.error.issues.map(({ path: at, message }) => `${at.join('.')}: ${message}`).join('; '));
    // The route gets the body as the schema returned it, not as it was sent; without a schema it
    // gets undefined.
    return route.answer({ body: checked?.data as never, params, query: url.searchParams, headers: request.headers, origin: originOf(request) });
  });
  return true;
}
