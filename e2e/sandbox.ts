/** What a journey reads and changes of the stand-in backend. */
export type Request = { n: number; at: number; kind: string; name: string; variables?: Record<string, unknown>; body?: Record<string, unknown>; headers: Record<string, string> };
export type Message = { to: string; channel: 'sms' | 'email'; text: string; code?: string };
export type Rule = { name: string; times?: number; delayMs?: number; status?: number; errors?: object[]; answer?: unknown; drop?: boolean };
export type Person = { name: string; mobileNumber: string; mpin?: string; special: string };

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
    reset: () => call<{ people: Person[] }>('POST', 'reset'),
    world: <T = Record<string, unknown>>() => call<T>('GET', 'world'),
    change: (patch: object) => call('PATCH', 'world', patch),
    requests,
    /** The requests so far for one REST path or root field. */
    requestsOf: async (name: string) => (await requests()).filter((request) => request.name === name),
    outbox,
    /** The last code sent to a number or address. */
    async lastCode(to?: string): Promise<string> {
      const codes = (await outbox()).filter((message) => message.code && (!to || message.to.includes(to)));
      const last = codes.at(-1)?.code;
      if (!last) throw new Error(`No code was sent${to ? ` to ${to}` : ''}`);
      return last;
    },
    rule: (rule: Rule | Rule[]) => call('POST', 'rules', rule),
    clearRules: () => call('DELETE', 'rules'),
    publish: (name: string, payload: unknown) => call('POST', 'publish', { name, payload }),
    clock: (now: number) => call('POST', 'clock', { now }),
  };
}

export type Sandbox = ReturnType<typeof sandboxAt>;
