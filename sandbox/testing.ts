/*
 * Runs one server for a test file and gives its tests the means to talk to it. Hooks start it
 * once, reset it before each test and close it at the end. ask, turn and signIn all go through
 * call, so they work only while the server is up.
 */
import { after, before, beforeEach } from 'node:test';

import { startSandbox } from './server';

// Answers differ from test to test; each test names the shape that it reads.
type Answer<Body> = { status: number; body: Body };

/** A stand-in backend for the tests of one file, with a fresh world for each test. */
export function sandbox() {
  let server: Awaited<ReturnType<typeof startSandbox>>;
  // A function, as server is set only when the before hook has run.
  const origin = () => `http://localhost:${server.port}`;

  async function call<Body = Record<string, never>>(name: string, body?: unknown, headers: Record<string, string> = {}): Promise<Answer<Body>> {
    const [method, path] = name.split(' ');
    const reply = await fetch(origin() + path, {
      method,
      headers: { 'content-type': 'application/json', ...headers },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    return { status: reply.status, body: (await reply.json()) as Body };
  }

  type Result<Data> = { data?: Data | null; errors?: { message: string; extensions?: { code?: string } }[] };

  const ask = async <Data = Record<string, never>>(query: string, variables: object = {}, token?: string) =>
    (await call<Result<Data>>('POST /graphql', { query, variables }, token ? { authorization: `Bearer ${token}` } : {})).body;

  // Only the first space is replaced: "POST rules" becomes "POST /__sandbox/rules". The answer
  // must be JSON, since call parses it.
  const turn = async <Body>(name: string, body?: unknown) => (await call<Body>(name.replace(' ', ' /__sandbox/'), body)).body;

  async function lastCode(): Promise<string> {
    const sent = await turn<{ code: string }[]>('GET outbox');
    return sent[sent.length - 1].code;
  }

  /** Signs a person of the seed in by SMS. */
  async function signIn(number: string) {
    const mobileNumber = { countryCode: '63', number };
    await call('POST /auth/otp', { mobileNumber });
    // The first request must be over before the outbox is read, as its newest entry is taken for
    // the code.
    const { body } = await call<{ registration: { status: string; token: Tokens } }>('POST /auth/otp/verify', { mobileNumber, otp: await lastCode() });
    return body.registration.token;
  }

  before(async () => {
    // Port 0 lets the system pick a free one, so test files can run side by side.
    server = await startSandbox({ port: 0, quiet: true });
  });
  beforeEach(() => turn('POST reset'));
  after(() => server.close());

  // later counts from the machine's clock, not the sandbox's, so calls don't add up: later(1000)
  // twice is still about one second ahead.
  return { origin, call, ask, turn, lastCode, signIn, later: (ms: number) => turn('POST clock', { now: Date.now() + ms }) };
}

export type Tokens = { access_token: string; refresh_token: string };
