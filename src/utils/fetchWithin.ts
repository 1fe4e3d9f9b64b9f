/**
 * Asks with patience for `ms` milliseconds, where given, until the answer is there as a whole: phones by themselves
 * would wait for ever, also for the rest of an answer that has begun.
 */
export async function fetchWithin(ms: number | undefined, address: RequestInfo | URL, { signal, ...options }: RequestInit = {}): Promise<Response> {
  const request = new AbortController();
  const abort = () => request.abort();
  const timer = ms === undefined ? undefined : setTimeout(abort, ms);
  signal?.addEventListener('abort', abort);
  if (signal?.aborted) abort();
  try {
    const reply = await fetch(address, { ...options, signal: request.signal });
    await reply.clone().arrayBuffer();
    return reply;
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', abort);
  }
}
