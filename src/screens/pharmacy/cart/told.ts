import { ref } from 'valtio';

import type { CartLine } from '../../../graphql/CartQueries';
import { userStore } from '../../../stores/userStore';

/** What a line is once the backend has heard of a change. */
export type News = Partial<Pick<CartLine, 'quantity' | 'consent'>> & { isLeaving?: boolean };

type Change = { id: string; news: News; since: number };

/** What all visits of the cart share: one may still be sending while the next begins. */
const shared = userStore(() => ({ changes: ref<Change[]>([]), turns: ref(new Map<string, Promise<boolean>>()) }));

let moment = 0;
export const now = (): number => (moment += 1);

/** Notes what the backend is being told. Until it has heard of it, and in answers asked for before that, its word is older. */
export function tell(ids: readonly string[], news: News) {
  const mine = ids.map((id) => ({ id, news, since: Infinity }));
  shared.changes.push(...mine);
  const setSince = (since: number) => mine.forEach((one) => (one.since = since));
  return { arrived: () => setSince(now()), failed: () => setSince(0) };
}

/** What an answer that was asked for at a moment doesn't know yet of a line. */
export function newsSince(asked: number, id: string): News {
  return Object.assign({}, ...shared.changes.filter((one) => one.id === id && one.since > asked).map(({ news }) => news)) as News;
}

/** Changes of a line reach the backend one after another, whichever visit they come from. */
export function inTurn(ids: readonly string[], work: () => Promise<boolean>): Promise<boolean> {
  const { turns } = shared;
  const turn = Promise.all(ids.map((id) => turns.get(id))).then(work);
  for (const id of ids) turns.set(id, turn);
  void turn.then(() => ids.forEach((id) => turns.get(id) === turn && turns.delete(id)));
  return turn;
}

/** Ends with all that travels now; tells whether there was anything. */
export async function settled(): Promise<boolean> {
  const turns = [...shared.turns.values()];
  await Promise.all(turns);
  return turns.length > 0;
}
