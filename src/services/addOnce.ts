import { ADD_TO_CART } from '../graphql/CartQueries';
import type { AddToCartMutation } from '../graphql/CartQueries.generated';
import { session } from './auth/session';
import { inTurn } from '../stores/cartTurns';
import { insist } from '../utils/flow';
import { wait } from '../utils/wait';
import { heldLines, type ItemToAdd, needed } from './cartLines';
import { client } from './client';
import { failureKind, NotKnown, NotSent, within } from './failure';

/** The packs of one offer that the cart holds, by line. */
type Held = ReadonlyMap<string, number>;

/** What is known of an addition that somebody may try again: keep it for as long. */
export type Doubt = {
  /** What the cart held before it was sent, while nobody knows whether it arrived. */
  before?: Held;
  /** It has arrived, maybe after nobody waited for it any more. */
  added?: AddToCartMutation;
};

/** A request has a minute of its own; the rest is for finding out what became of it. */
const PATIENCE = 75_000;

async function readHeld(offerId: string): Promise<Held> {
  return new Map((await heldLines()).flatMap(({ _id, sku, quantity }) => (sku?._id === offerId ? [[_id, quantity ?? 1] as const] : [])));
}

/**
 * Puts an item into the cart. When the answer got lost, the cart tells whether it arrived: adding it again would buy it
 * twice. Raises `NotKnown` when that can't be found out in time.
 */
export async function addOnce(item: ItemToAdd, doubt: Doubt = {}): Promise<AddToCartMutation> {
  const offerId = item.sku._id;
  const owner = session.id;
  let isOver = false;
  /** Nobody adds anything for whoever has signed out. */
  function checkWanted() {
    if (isOver || owner !== session.id) throw new NotSent();
  }

  /** The line that is new since, or has grown. A connection that has just failed often fails once more. */
  async function find(before: Held) {
    const found = [...(await insist(() => readHeld(offerId)))].find(([id, packs]) => packs > (before.get(id) ?? 0));
    return found && { addToCart: { _id: found[0], quantity: found[1] } };
  }

  async function add(): Promise<AddToCartMutation> {
    if (doubt.before) doubt.added = await find(doubt.before);
    doubt.before = undefined;
    if (doubt.added) return doubt.added;
    // Without an answer it is added all the same.
    const before = await within(5000, readHeld(offerId)).catch(() => undefined);
    checkWanted();
    try {
      return needed((await client.mutate({ mutation: ADD_TO_CART, variables: { item } })).data);
    } catch (failure) {
      if (failureKind(failure) !== 'unanswered') throw failure;
      checkWanted();
      if (!before) throw new NotKnown();
      doubt.before = before;
      const found = await find(before).catch(() => {
        throw new NotKnown();
      });
      doubt.before = undefined;
      if (!found) throw failure;
      return found;
    }
  }

  const over = wait(PATIENCE).then(() => {
    isOver = true;
    throw new NotKnown();
  });
  // Only in its own turn can the cart tell: what still travelled for the product has arrived, and nothing else does meanwhile.
  const added = await Promise.race([inTurn([item.product._id], async () => (doubt.added = await add())), over]);
  if (!added) throw new NotSent();
  return added;
}
