import { ref } from 'valtio';

import type { CartLine } from '../graphql/CartQueries';
import { userStore } from './userStore';

/** What a line is once the backend has heard of a change. */
export type News = Partial<Pick<CartLine, 'quantity' | 'consent'>> & { isLeaving?: boolean };

type Change = { id: string; news: News; since: number };

/** What all visits of the cart share: one may still be sending while the next begins. */
const shared = userStore(() => ({ changes: ref<Change[]>([]), turns: ref(new Map<string, Promise<unknown>>()) }));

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

/** What is asked for a line or a product reaches the backend one after another, wherever it comes from. `ids`: of both. */
export function inTurn<Result>(ids: readonly string[], work: () => Promise<Result>): Promise<Result> {
  const { turns } = shared;
  const before = ids.flatMap((id) => turns.get(id) ?? []);
  const turn = before.length ? Promise.all(before).then(work) : work();
  const end = turn.catch(() => undefined);
  for (const id of ids) turns.set(id, end);
  void end.then(() => ids.forEach((id) => turns.get(id) === end && turns.delete(id)));
  return turn;
}

/** Does some work after each thing that travels now, at once: what comes next for the same line finds it begun, and doesn't wait for it. */
export function follow(work: () => unknown): void {
  for (const turn of new Set(shared.turns.values())) void turn.then(work);
}
