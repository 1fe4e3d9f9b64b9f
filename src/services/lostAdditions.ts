import { ref } from 'valtio';

import { userStore } from '../stores/userStore';

/** What a form has sent to be added, while nobody knows what came of it. `_id` is known once it was found. */
export type Lost<Sent> = { sent?: Sent; _id?: string };

/**
 * Additions whose answers got lost. They outlive their forms: whoever leaves one and adds the same again makes no
 * twin. What a form sends after its own lost try corrects that, whatever was changed.
 */
export function lostAdditions<Sent>(isSame: (earlier: Sent, next: Sent) => boolean) {
  const store = userStore<{ all: Lost<Sent>[] }>(() => ({ all: [] }));
  const drop = (lost: Lost<Sent>) => void (store.all = store.all.filter((one) => one !== lost));

  function remember(lost: Lost<Sent>, sent: Sent): void {
    drop(lost);
    lost.sent = sent;
    store.all.push(ref(lost));
  }
  return {
    remember,
    /** Before a form adds something: what another one has left of the same is this one's own from now on. */
    takeOver(lost: Lost<Sent>, next: Sent): void {
      if (lost.sent || lost._id) return;
      const left = store.all.find(({ sent }) => sent && isSame(sent as Sent, next));
      if (!left) return;
      drop(left);
      lost._id = left._id;
      remember(lost, left.sent as Sent);
    },
    /** Once it is known what came of it. */
    settle(lost: Lost<Sent>): void {
      drop(lost);
      lost.sent = lost._id = undefined;
    },
  };
}
