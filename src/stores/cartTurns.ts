import { ref } from 'valtio';

import { userStore } from './userStore';

const shared = userStore(() => ({
  /** The end of what was last begun, by line and by product. */
  turns: ref(new Map<string, Promise<unknown>>()),
  /** One for each answer that is awaited: what has had a turn since it was asked for. */
  touched: ref(new Set<Set<string>>()),
}));

/**
 * What is asked for a line or a product reaches the backend one after another, wherever it comes from. `ids`: of both.
 * Whoever signs out while it waits takes it back: nothing comes of it in the next person's cart.
 */
export function inTurn<Result>(ids: readonly string[], work: () => Promise<Result>): Promise<Result | undefined> {
  const { turns, touched } = shared;
  const before = ids.flatMap((id) => turns.get(id) ?? []);
  const turn = before.length ? Promise.all(before).then(() => (turns === shared.turns ? work() : undefined)) : work();
  const end = turn.catch(() => undefined);
  for (const id of ids) {
    turns.set(id, end);
    touched.forEach((one) => one.add(id));
  }
  void end.then(() => ids.forEach((id) => turns.get(id) === end && turns.delete(id)));
  return turn;
}

export const hasTurn = (id: string): boolean => shared.turns.has(id);

/** Once nothing has a turn. */
export async function atRest(): Promise<void> {
  const { turns } = shared;
  while (turns.size) await Promise.all(turns.values());
}

/** An answer, and the lines and products that it can't tell of: they had a turn while it was on its way. */
export async function besideTurns<Answer>(ask: () => Promise<Answer>): Promise<{ answer: Answer; touched: ReadonlySet<string> }> {
  const touched = new Set(shared.turns.keys());
  const all = shared.touched.add(touched);
  try {
    return { answer: await ask(), touched };
  } finally {
    all.delete(touched);
  }
}
