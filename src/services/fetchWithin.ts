/** Asks with patience for `ms` milliseconds, where given: phones by themselves would wait for an answer for ever. */
export async function fetchWithin(ms: number | undefined, address: RequestInfo | URL, { signal, ...options }: RequestInit = {}): Promise<Response> {
  const request = new AbortController();
  const abort = () => request.abort();
  const timer = ms === undefined ? undefined : setTimeout(abort, ms);
  signal?.addEventListener('abort', abort);
  if (signal?.aborted) abort();
  try {
    return await fetch(address, { ...options, signal: request.signal });
  } finally {
    clearTimeout(timer);
  }
}
