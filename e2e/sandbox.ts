import type { Message } from '../sandbox/outbox';
import type { Arrival, Rule } from '../sandbox/traffic';

type Fields = Record<string, unknown>;
type Request = Arrival & { n: number; at: number; variables?: Fields; body?: Fields };

/** What a journey reads and changes of the stand-in backend. */
export function sandboxAt(origin: string) {
  async function call<T>(method: string, path: string, body?: unknown): Promise<T> {
    const reply = await fetch(`${origin}/__sandbox/${path}`, {
      method,
      headers: { 'content-type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await reply.text();
    if (!reply.ok) throw new Error(`${method} ${path}: ${text}`);
    return text ? JSON.parse(text) : (undefined as T);
  }

  const requests = () => call<Request[]>('GET', 'requests');
  const outbox = () => call<Message[]>('GET', 'outbox');

  return {
    origin,
    reset: () => call('POST', 'reset'),
    world: <T = Record<string, unknown>>() => call<T>('GET', 'world'),
    change: (patch: object) => call('PATCH', 'world', patch),
    requests,
    /** The requests so far for one REST path or root field. */
    requestsOf: async (name: string) => (await requests()).filter((request) => request.name === name),
    outbox,
    /** The last code sent to a number or address. */
    async lastCode(to = ''): Promise<string> {
      // The app may still be asking for it.
      for (let tries = 0; tries < 50; tries += 1) {
        const last = (await outbox()).filter((message) => message.code && message.to.includes(to)).at(-1);
        if (last?.code) return last.code;
        await new Promise((resolve) => setTimeout(resolve, 100));
      }
      throw new Error(`No code was sent${to && ` to ${to}`}`);
    },
    rule: (rule: Rule | Rule[]) => call('POST', 'rules', rule),
    clearRules: () => call('DELETE', 'rules'),
    /** The tokens of a person who has signed in before. */
    startSession: (number: string) => call<{ access_token: string; refresh_token: string }>('POST', 'session', { number }),
    publish: (name: string, payload: unknown) => call('POST', 'publish', { name, payload }),
    clock: (now: number) => call('POST', 'clock', { now }),
  };
}

export type Sandbox = ReturnType<typeof sandboxAt>;
