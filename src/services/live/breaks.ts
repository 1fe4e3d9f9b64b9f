type Listener = () => void;

const listeners = new Set<Listener>();
let count = 0;

/** Times in which the phone may have missed what the backend told: a lost connection, or the app in the background. */
export const breaks = {
  /** How many are over. */
  count: () => count,
  onOver(listener: Listener): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  over(): void {
    count++;
    listeners.forEach((listener) => listener());
  },
};

/** Has every open page ask the backend anew, where what it shows may have changed though no line broke. The same as a break, for all who count them. */
export const refreshPages = breaks.over;

/**
 * For what has to reach the backend some day: tries it whenever a break is over. What was still running by then went out
 * on the dead line, so once it has failed it is tried once more.
 */
export const tryAfterBreaks = (attempt: () => Promise<unknown>) =>
  breaks.onOver(() => void attempt().catch(attempt).catch((error) => console.warn(error)));
