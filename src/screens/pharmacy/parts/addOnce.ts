import { GET_CART_V2 } from '../../../graphql/CartQueries';
import { PHARMACY_PRODUCT } from '../../../graphql/ProductQueries';
import type { ProductToAdd } from '../../../services/cartLines';
import { client } from '../../../services/client';
import { failureKind, NotSent, Unanswered } from '../../../services/failure';
import { inTurn } from '../../../stores/cartNews';
import { CartStore } from '../../../stores/CartStore';
import { LocationStore } from '../../../stores/LocationStore';
import { insist } from '../../../utils/flow';
import { lineInCart } from '../../../utils/lineInCart';
import { wait } from '../../../utils/wait';

const UNKNOWN = 'We couldn’t find out whether the item is in your cart. Please look there before you add it again.';

async function readLine(productId: string) {
  const { longitude, latitude } = LocationStore.store.DefaultLocation;
  if (longitude === null || latitude === null) return undefined;
  const { data } = await client.query({ query: PHARMACY_PRODUCT, variables: { productId, longitude, latitude }, fetchPolicy: 'no-cache' });
  if (!data?.pharmacyProduct) throw new Unanswered();
  return { line: lineInCart(data.pharmacyProduct) };
}

/** Whether a line has left the cart; no when that can't be found out. */
export async function hasLeftCart(lineId: string): Promise<boolean> {
  const { longitude, latitude } = LocationStore.store.DefaultLocation;
  if (longitude === null || latitude === null) return false;
  const read = async () => {
    const { data } = await client.query({ query: GET_CART_V2, variables: { limit: 100, longitude, latitude }, fetchPolicy: 'no-cache' });
    if (!data?.getCartV2?.docs) throw new Unanswered();
    return data.getCartV2.docs.flatMap(({ items }) => items ?? []);
  };
  return insist(read).then((lines) => !lines.some(({ _id }) => _id === lineId), () => false);
}

/** A request has a minute of its own; the rest is for finding out what became of it. */
export const patience = (): Promise<undefined> => wait(75_000).then(() => undefined);

/**
 * Puts a product into the cart. Gives its line, or why it couldn't. When the answer got lost, the product itself tells
 * whether it arrived: adding it again would buy it twice. `over`: the end of all waiting.
 */
export async function addOnce(product: ProductToAdd, over = patience()): Promise<{ _id?: string } | Error> {
  let isWanted = true;
  void over.then(() => (isWanted = false));
  // Only in its own turn can the product tell: what still travelled for it has arrived, and nothing else does meanwhile.
  const adding = inTurn([product._id], async () => {
    const read = () => readLine(product._id);
    // Without an answer it is added all the same.
    const before = await Promise.race([read(), wait(5000).then(() => undefined)]).catch(() => undefined);
    if (!isWanted) return new NotSent();
    const added = await CartStore.addProduct(product);
    if (!(added instanceof Error)) return added.addToCart ?? {};
    if (failureKind(added) !== 'unanswered') return added;

    // A connection that has just failed often fails once more.
    const now = await Promise.race([insist(read), over]).catch(() => undefined);
    if (!before || !now) return new Error(UNKNOWN);
    // A line that was on its way out has made room for a new one.
    if (now.line && (now.line._id !== before.line?._id || (now.line.quantity ?? 0) > (before.line?.quantity ?? 0))) return now.line;
    // The product tells of one line only: of another pharmacy's it may say nothing.
    const isOther = before.line && before.line.sku?.company?._id !== product.skus?.[0]?.partner?._id;
    return isOther ? new Error(UNKNOWN) : added;
  });
  return (await Promise.race([adding, over])) ?? new Error(UNKNOWN);
}
