/*
 * Tests carts made by createCart() against a backend kept in memory, on a fake clock. open() makes
 * a new cart for each visit and reads it, so two of them can be alive at once and have to agree
 * through what lies outside them. Questions are answered from `held`; changes pass through
 * answerChange(), which logs them in `heard`, may be spoiled by `fate`, and otherwise alters
 * `held`. The hold functions keep one answer or change on its way until a test lets it through,
 * which fixes the order in which things meet.
 */
import { ADD_TO_CART, GET_CART_V2, REMOVE_TO_CART, UPDATE_CART_ITEM } from '../../../graphql/CartQueries';
import { showAlert } from '../../../platform/alert';
import { PHARMACY_PRODUCT } from '../../../graphql/ProductQueries';
import { client } from '../../../services/client';
import { Refused } from '../../../services/failure';
import { LocationStore } from '../../../stores/LocationStore';
import { emptyUserStores } from '../../../stores/userStore';
import { addOnce } from '../parts/addOnce';
import { createCart } from './createCart';
import { handOff } from './handOff';

jest.mock('../../../platform/alert');
// Without behaviour of their own; beforeEach gives both their answers.
jest.mock('../../../services/client', () => ({ client: { query: jest.fn(), mutate: jest.fn() } }));

/** What the backend holds, and what it has heard. */
let held: Record<string, number>;
let heard: string[];
/** What becomes of the next change: refused; done, but the answer is lost; lost on the way there. */
let fate: 'refused' | 'answer lost' | 'request lost' | undefined;

/**
 * The instruction is the same whatever was sent, because this backend keeps quantities only. What
 * an instruction does to a quantity is what can be seen here.
 */
const line = (_id: string) => ({ _id, quantity: held[_id], remarks: [], consent: 'remove-item', sku: { _id, skuPrice: 10.1 }, product: { _id } });

function answerQuery({ query, variables }: { query: unknown; variables: { productId: string } }) {
  // The second kind of question asks about one product: whether it is in the cart and, if so, its
  // line with the quantity. With tea at 1 that is true and a line of 1, and for a product that
  // isn't held it is false and null.
  if (query === PHARMACY_PRODUCT) {
    const isHeld = variables.productId in held;
    // The sku written last replaces the one from line(), so this answer names the company in place
    // of id and price.
    return { data: { pharmacyProduct: { isInCart: { value: isHeld, data: isHeld ? { ...line(variables.productId), sku: { company: partner } } : null } } } };
  }
  if (query !== GET_CART_V2) throw new Error('Unexpected question');
  const items = Object.keys(held).map(line);
  return { data: { getCartV2: { docs: items.length ? [{ store: { _id: 'vlr' }, items }] : [], totalDocs: 1, hasNextPage: false } } };
}

/**
 * One shape for three mutations: a removal brings itemIds, an update itemId and item, an addition
 * an item with its product.
 */
type Change = { mutation: unknown; variables: { itemId: string; itemIds: string[]; item: { quantity: number; product?: { _id: string } } } };

/**
 * An instruction is told apart from a step by nothing here: both read as id and quantity.
 */
function wordsOf({ mutation, variables: { itemId, itemIds, item } }: Change) {
  if (mutation === REMOVE_TO_CART) return `remove ${itemIds}`;
  return mutation === ADD_TO_CART ? `add ${item.product?._id}` : `${itemId} ${item.quantity}`;
}

function answerChange(change: Change) {
  const { mutation, variables } = change;
  const { itemId, itemIds, item } = variables;
  const now = fate;
  // Spent by this change even if it throws below, so that a repeated one succeeds.
  fate = undefined;
  heard.push(wordsOf(change));
  // Two fates leave `held` alone. A lost answer does not: the change is made and then the error
  // hides it.
  if (now !== 'refused' && now !== 'request lost') {
    if (mutation === REMOVE_TO_CART) itemIds.forEach((id) => delete held[id]);
    else if (mutation === UPDATE_CART_ITEM) held[itemId] = item.quantity;
    else if (item.product) held[item.product._id] = (held[item.product._id] ?? 0) + item.quantity;
  }
  // The class of the error is all the caller learns: Refused for a clear no, a plain Error when
  // the change may or may not have been made.
  if (now) throw now === 'refused' ? new Refused(now) : new Error(now);
  return { data: {} };
}

const partner = { _id: 'vlr', alias: 'VLR', name: 'VLR', logo: { key: 'logo' } };
const tea = { _id: 'tea', images: [{ key: 'tea' }], categories: [{ _id: 'drinks' }], skus: [{ _id: 'tea', partner, storesWhereAvailable: [partner] }] };
/**
 * Puts in one piece, on top of what is held.
 */
const addTea = () => addOnce(tea as never);

async function open() {
  const cart = createCart();
  // Awaited without moving the clock, so a reading held back before open() would keep the test
  // here for good.
  await cart.reload();
  // Bound to the cart of this call, so with two visits each has its own view. Lines being removed
  // are left out, and a cart without groups shows as empty.
  const shown = () =>
    Object.fromEntries((cart.store.groups ?? []).flatMap(({ items }) => items.flatMap((one) => (one.isLeaving ? [] : [[one._id, one.quantity]]))));
  return { cart, shown };
}

/** The next answer comes only when it is called for, and tells what was true when it was asked for. */
function holdReading() {
  let answer = () => {};
  // Serves one question, the next that is asked by anyone; later ones get the usual answer.
  jest.mocked(client.query).mockImplementationOnce((options) => {
    const asked = answerQuery(options as never);
    return new Promise((resolve) => (answer = () => resolve(asked as never)));
  });
  return () => act(answer);
}

/** The next change reaches the backend only when it is called for. */
function holdChange() {
  let arrive = () => {};
  // The change is worked out on arrival and not on sending, so a `fate` set in between still
  // applies to it.
  jest.mocked(client.mutate).mockImplementationOnce(
    (options) => new Promise((resolve, reject) => (arrive = () => void Promise.resolve().then(() => answerChange(options as never)).then(resolve as never, reject))),
  );
  // Calling this before a change was sent does nothing, as `arrive` is still empty then.
  return () => act(arrive);
}

const act = async (work: () => void) => {
  // The work only resolves promises; what hangs on them runs during the wait of 0 that follows.
  work();
  await pass(0);
};

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(client.query).mockImplementation(async (options) => answerQuery(options as never) as never);
  jest.mocked(client.mutate).mockImplementation(async (options) => answerChange(options as never) as never);
  // Stores of the person go first, so that no test starts with what an earlier one left in them.
  emptyUserStores();
  LocationStore.setDefaultLocation({ longitude: 121, latitude: 14, fullAddress: 'Home' });
  [held, heard, fate] = [{ tea: 1, salt: 2 }, [], undefined];
});
afterEach(() => jest.useRealTimers());

it('shows each step at once and tells the backend the last one', async () => {
  const { cart, shown } = await open();
  // Presses follow each other after 300 ms, too soon for the backend to hear of them. After the
  // last one a further second is enough for a single message.
  for (const quantity of [2, 3, '', 4]) {
    cart.setQuantity('tea', quantity);
    await pass(300);
  }
  expect(shown()).toEqual({ tea: 4, salt: 2 });
  await pass(1000);
  expect(heard).toEqual(['tea 4']);
});

// Columns are the fate, what tea ends with, and how many alerts are shown. Only the lost answer
// leaves 5 and stays silent, because the backend really has the 5.
it.each([
  ['a refusal brings the old value back', 'refused', 1, 1],
  ['of an answer that got lost nobody hears: the change was made', 'answer lost', 5, 0],
  ['a request that got lost has changed nothing', 'request lost', 1, 1],
] as const)('%s', async (_, what, left, alerts) => {
  const { cart, shown } = await open();
  fate = what;
  cart.setQuantity('tea', 5);
  await pass(1000);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
  expect(shown()).toEqual({ tea: left, salt: 2 });
  expect(held).toEqual(shown());
});

it('a change that nobody could be told about is told before the cart is read again', async () => {
  const { cart, shown } = await open();
  fate = 'request lost';
  // The next two questions fail, so it stays unknown whether the 5 arrived.
  for (let reads = 0; reads < 2; reads++) jest.mocked(client.query).mockRejectedValueOnce(new Error('Network request failed'));
  cart.setQuantity('tea', 5);
  await pass(1000);
  // The clock stands still here, so the second 'tea 5' comes from the reload and not from a pause.
  // If the reading went first, it would bring back the 1.
  await cart.reload();
  expect(heard).toEqual(['tea 5', 'tea 5']);
  expect(shown()).toEqual({ tea: 5, salt: 2 });
});

it('what was pressed while a change fails is still wanted', async () => {
  const { cart, shown } = await open();
  fate = 'refused';
  // The 3 is pressed before the refusal of the 5 is known. The refusal must not put back the 1
  // over it, and the 3 is sent a second later.
  jest.mocked(client.mutate).mockImplementationOnce(async (options) => {
    cart.setQuantity('tea', 3);
    return answerChange(options as never) as never;
  });
  cart.setQuantity('tea', 5);
  await pass(1000);
  expect(shown()).toEqual({ tea: 3, salt: 2 });
  await pass(1000);
  expect(held.tea).toBe(3);
});

it('hands over what the backend holds, and nothing after a refusal', async () => {
  const { cart } = await open();
  cart.tick(true, ({ _id }) => _id === 'tea');
  cart.setQuantity('tea', 7);
  // No time passes after the 7 is pressed, so handing over has to send it without the pause.
  expect(await handOff(cart)).toBe(true);
  expect([heard, held.tea]).toEqual([['tea 7'], 7]);
  fate = 'refused';
  cart.setQuantity('tea', 8);
  expect(await handOff(cart)).toBe(false);
});

it('a line that could not be removed is there again', async () => {
  const { cart, shown } = await open();
  fate = 'refused';
  await cart.remove(['tea']);
  expect(shown()).toEqual({ tea: 1, salt: 2 });
  await cart.remove(['tea']);
  expect(shown()).toEqual({ salt: 2 });
  // Exactly two alerts: one for the refusal, whatever its title, and one for the success. This
  // counts on the calls being forgotten before each test.
  expect(jest.mocked(showAlert).mock.calls.map(([{ title }]) => title)).toEqual([expect.any(String), 'Remove success']);
});

it('what is changed while the cart is read stays, whatever the answer says', async () => {
  held = { tea: 1, salt: 2, soap: 3 };
  const { cart, shown } = await open();
  const ticked = () => cart.store.groups?.flatMap(({ items }) => items.flatMap(({ _id, isTicked }) => (isTicked ? _id : [])));
  cart.tick(true);
  // The answer is fixed at the reload below as tea 1, salt 2, soap 3, so each thing done after it
  // contradicts the answer.
  const answer = holdReading();
  void cart.reload();
  await pass(0);
  // Coming back to the cart begins anew at once, not with the answer.
  expect(ticked()).toEqual([]);
  cart.tick(true, ({ _id }) => _id === 'tea');
  cart.setQuantity('tea', 2);
  void cart.setConsent('salt', 'cancel-order');
  void cart.remove(['soap']);
  await pass(1000);
  // Pressed after the wait, so it has not been sent when the answer arrives and goes out in the
  // last second.
  cart.setQuantity('salt', 5);
  await answer();
  expect(shown()).toEqual({ tea: 2, salt: 5 });
  expect(ticked()).toEqual(['tea']);
  expect(cart.store.groups?.[0].items.find(({ _id }) => _id === 'salt')?.consent).toBe('cancel-order');
  await pass(1000);
  expect(held).toEqual({ tea: 2, salt: 5 });
});

it.each([
  ['arrives', undefined, { tea: 5, salt: 2 }],
  ['is refused', 'refused', { tea: 2, salt: 2 }],
] as const)('the next visit knows what the last one still sends, and sends its own after it: it %s', async (_, end, left) => {
  const { cart } = await open();
  const arrive = holdChange();
  cart.setQuantity('tea', 4);
  // Sends the 4 at once, but it stays on its way, so the backend still says 1 when the next cart
  // reads.
  void cart.settle();
  await pass(0);
  const next = await open();
  expect(next.shown()).toEqual({ tea: 4, salt: 2 });
  // Its turn comes after the 4 of the first cart, which is why nothing is heard a second later.
  if (!end) next.cart.setQuantity('tea', 5);
  await pass(1000);
  expect(heard).toEqual([]);
  // Neither cart knows this value, so showing 2 after the refusal proves that it was read and not
  // remembered.
  held.tea = 2;
  fate = end;
  await arrive();
  await pass(1000);
  expect(next.shown()).toEqual(left);
  expect(held).toEqual(left);
});

// Going back to 2 looks like no change against the 2 that was read, yet a 3 is under way. If the
// second wish were dropped as needless, the backend would be left with 3.
it.each([
  ['arrives', undefined],
  ['is refused', 'refused'],
  ['arrives without an answer', 'answer lost'],
  ['arrives, and neither its answer nor a reading comes through', 'nothing comes back'],
] as const)('who takes back a step while it travels is heard, also when the cart is read meanwhile: the step %s', async (_, end) => {
  const { cart, shown } = await open();
  const answer = holdReading();
  void cart.reload();
  const arrive = holdChange();
  cart.setQuantity('salt', 3);
  await pass(1400);
  cart.setQuantity('salt', 2);
  await answer();
  expect(shown().salt).toBe(2);
  await pass(1000);
  // The last case is made of a lost answer and, below, two questions that fail.
  fate = end === 'nothing comes back' ? 'answer lost' : end;
  if (end === 'nothing comes back') for (let reads = 0; reads < 2; reads++) jest.mocked(client.query).mockRejectedValueOnce(new Error('Network request failed'));
  await arrive();
  await pass(1000);
  expect([shown().salt, held.salt]).toEqual([2, 2]);
});

it('after a change and the reading behind it have failed, another try makes up for both, and ticks stay', async () => {
  const { cart, shown } = await open();
  cart.tick(true);
  fate = 'request lost';
  // Spent by the next two questions, so the error is still there when the second has passed.
  for (let reads = 0; reads < 2; reads++) jest.mocked(client.query).mockRejectedValueOnce(new Error('Network request failed'));
  cart.setQuantity('tea', 5);
  await pass(1000);
  expect(cart.store.error).toBeTruthy();
  // Brings the quantity to the backend as well as the reading, without a new press and without
  // unticking.
  await cart.tryAgain();
  expect([cart.store.error, shown(), held]).toEqual([undefined, { tea: 5, salt: 2 }, { tea: 5, salt: 2 }]);
  expect(cart.store.groups?.[0].items.every(({ isTicked }) => isTicked)).toBe(true);
});

it('what is put back while its removal travels is there in the end', async () => {
  const { cart } = await open();
  const arrive = holdChange();
  void cart.remove(['tea']);
  await pass(0);
  // Awaiting it here would hang, since it waits for the removal. In the right order tea goes from
  // 1 to nothing to 1; the other way round it would be missing at the end.
  const added = addTea();
  await pass(5000);
  await arrive();
  expect(await added).not.toBeInstanceOf(Error);
  expect([heard, held]).toEqual([['remove tea', 'add tea'], { tea: 1, salt: 2 }]);
});

it.each([
  ['was not made', 'request lost', { tea: 2, salt: 2 }],
  ['was made', 'answer lost', { tea: 3, salt: 2 }],
] as const)('an addition without an answer is told from a step that travelled before it: it %s', async (_, end, left) => {
  const { cart } = await open();
  const arrive = holdChange();
  cart.setQuantity('tea', 2);
  await pass(1000);
  // The step gets its answer.
  jest.mocked(client.mutate).mockImplementationOnce(async (options) => {
    // Chosen when the addition is sent, because the step before it takes whatever `fate` holds on
    // arrival. Compared with the 1 from before the step, a held 2 would wrongly look like an
    // addition that was made.
    fate = end;
    return answerChange(options as never) as never;
  });
  const added = addTea();
  await pass(1000);
  await arrive();
  expect([heard, held]).toEqual([['tea 2', 'add tea'], left]);
  expect((await added) instanceof Error).toBe(end === 'request lost');
});

it('nobody waits much longer than a minute for an addition; after that it is not made any more', async () => {
  const { cart } = await open();
  const arrive = holdChange();
  void cart.remove(['tea']);
  await pass(0);
  const added = addTea();
  // The result is there although the removal has not arrived yet. Were the addition still made
  // afterwards, the person would have been told of a failure that was none.
  await pass(75_000);
  expect(await added).toBeInstanceOf(Error);
  await arrive();
  expect(heard).toEqual(['remove tea']);
});

it('an instruction takes no old quantity along, though the cart was read anew before its turn', async () => {
  const { cart, shown } = await open();
  const arrive = holdChange();
  cart.setQuantity('tea', 3);
  await pass(1000);
  void cart.setConsent('tea', 'cancel-order');
  // Ends while the 3 still travels, so what it reads is the old 1. An instruction that took this
  // along would undo the 3.
  await cart.readAgain();
  cart.setQuantity('tea', 4);
  await pass(1000);
  await arrive();
  expect([held, shown()]).toEqual([{ tea: 4, salt: 2 }, { tea: 4, salt: 2 }]);
});

it('what is added or checked out waits for no reading of the cart, only for what was sent', async () => {
  const { cart } = await open();
  const arrive = holdChange();
  cart.setQuantity('tea', 3);
  await pass(1000);
  // Its answer is never released, so whatever waited for this reading would not get on.
  holdReading();
  void cart.reload();
  await pass(0);
  cart.tick(true);
  const handed = handOff(cart);
  void addTea();
  await pass(0);
  expect(heard).toEqual([]);
  await arrive();
  expect(heard).toEqual(['tea 3', 'add tea']);
  // The clock has not moved since the reload, so no time limit has helped: the checkout waited for
  // the 3 alone.
  expect(await handed).toBe(true);
});

it('what the next visit asks for takes no quantity along that the last one was refused, though its reading gets no answer', async () => {
  const { cart } = await open();
  const arrive = holdChange();
  cart.setQuantity('tea', 3);
  await pass(1000);
  const next = await open();
  // Has to wait for the 3 of the other cart and may only then settle on a quantity.
  void next.cart.setConsent('tea', 'cancel-order');
  // The last visit finds out by itself.
  jest.mocked(client.query).mockImplementationOnce(async (options) => answerQuery(options as never) as never).mockImplementation(() => new Promise(() => {}));
  // Taken by the 3, so the instruction behind it goes through.
  fate = 'refused';
  await arrive();
  expect(next.shown()).toEqual({ tea: 1, salt: 2 });
  // The second entry is the instruction: it carries the 1 that is really held, not the refused 3.
  expect(heard).toEqual(['tea 3', 'tea 1']);
});

it('what another page has added shows while a change still travels', async () => {
  const { cart, shown } = await open();
  holdChange();
  cart.setQuantity('tea', 3);
  await pass(1000);
  held.soap = 1;
  // Comes back while the 3 is still held on its way, so a reading doesn't stand in line behind
  // changes.
  await cart.reload();
  expect(shown()).toEqual({ tea: 3, salt: 2, soap: 1 });
});

it.each(['this visit', 'the last one'])('a quantity of %s that is refused while the cart is handed over stops it', async (whose) => {
  const { cart } = await open();
  const arrive = holdChange();
  cart.setQuantity('tea', 3);
  await pass(1000);
  // The second case hands over from a new cart, which has not sent the 3 itself but must still
  // stop when it is refused.
  const now = whose === 'this visit' ? cart : (await open()).cart;
  now.tick(true);
  const handed = handOff(now);
  fate = 'refused';
  await arrive();
  expect(await handed).toBe(false);
  expect(showAlert).toHaveBeenCalled();
  // With the refused 3 out of the way nothing is left to send, and the ticks are still there.
  expect(await handOff(now)).toBe(true);
});
