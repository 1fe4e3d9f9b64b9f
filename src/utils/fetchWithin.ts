/** A minute, and one more for each megabyte of files: what never gets an answer has an end, too. */
export const patienceFor = (bytes = 0) => 60_000 * (1 + bytes / 1_000_000);

/**
 * Asks with patience for `ms` milliseconds until the answer is there as a whole: phones by themselves
 * would wait for ever, also for the rest of an answer that has begun.
 */
export async function fetchWithin(ms: number, address: RequestInfo | URL, { signal, ...options }: RequestInit = {}): Promise<Response> {
  const request = new AbortController();
  const abort = () => request.abort();
  const timer = setTimeout(abort, ms);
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
