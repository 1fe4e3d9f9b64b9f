import { NotSent, Refused, Unanswered } from '../../services/failure';

/** The service's codes for a line that wasn't there. */
const notSent = [800101, 800102, 800200, 800210, 800221];

/** The Desk's: what it was asked for is wrong, or isn't there. */
const refused = [403, 404];

/** The service's errors by what is known of the request; see `services/failure`. */
function failureOf(error: unknown): unknown {
  const { code, message } = (error ?? {}) as { code?: number; message?: string };
  if (!code) return error;
  if (notSent.includes(code)) return new NotSent();
  return refused.includes(code) || (code >= 400_000 && code < 500_000) ? new Refused(message) : new Unanswered();
}

/** The same operations, whose failures the app understands. */
export function translated<Operations extends object>(operations: Operations): Operations {
  const entries = Object.entries(operations).map(([name, value]) => {
    if (typeof value !== 'function') return [name, value];
    const work = async (...args: unknown[]) => {
      try {
        return await value(...args);
      } catch (error) {
        throw failureOf(error);
      }
    };
    return [name, work];
  });
  return Object.fromEntries(entries) as Operations;
}
