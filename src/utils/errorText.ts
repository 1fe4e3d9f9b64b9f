const NETWORK = 'Network Error try again later';
const UNKNOWN = 'Something went wrong. Please try again.';

/** What `fetch` says on phones and browsers when no answer came, or when the answer was a proxy's page. */
const noAnswer = /network request failed|failed to fetch|load failed|networkerror|network error|timed? ?out|aborted|^ECONN|unexpected (token|end)|json parse|not valid json/i;
/** Messages that only a programmer can use. */
const technical = /undefined|\[object |is not a function|cannot read|null is not|^[[{<]|\n\s+at |^\s*$|^[a-z]+(_[a-z]+)+$|go\.apollo\.dev/i;

type Failure = {
  message?: unknown;
  errorMessage?: unknown;
  name?: string;
  statusCode?: number;
  /** Apollo puts the backend's own messages here. */
  errors?: unknown;
  error?: unknown;
  cause?: unknown;
};

function readable(text: string): string | undefined {
  const message = text.replace(/^(\w*Error: )+/, '').trim();
  if (noAnswer.test(message)) return NETWORK;
  return technical.test(message) ? undefined : message;
}

function find(failure: unknown, depth = 0): string | undefined {
  if (typeof failure === 'string') return readable(failure);
  if (typeof failure !== 'object' || failure === null || depth > 3) return undefined;
  const { message, errorMessage, name, statusCode, errors, error, cause } = failure as Failure;
  if (statusCode !== undefined || name === 'AbortError') return NETWORK;
  const first = Array.isArray(errors) ? errors[0] : undefined;
  for (const part of [first, errorMessage, message, error, cause]) {
    const text = find(part, depth + 1);
    if (text) return text;
  }
  return undefined;
}

/** Any failure in words for a person: the backend's message where there is one, never code, JSON or a stack. */
export function errorText(failure: unknown): string {
  return find(failure) ?? UNKNOWN;
}
