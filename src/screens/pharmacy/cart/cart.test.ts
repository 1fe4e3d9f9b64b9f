/*
 * Runs the shared cart against a small backend kept in memory, with the client's query and mutate
 * replaced and the clock under the tests' control. Questions are answered from `held`; changes go
 * through answerChange(), which logs them in `heard`, lets `fate` spoil one, and otherwise alters
 * `held`. A test opens the cart, presses something, moves the clock and compares what is shown
 * with what is held. The cart is one object for the whole module, so signIn() empties the stores
 * before a test, and leaving plus a long wait lets timers and waiting changes run out after it.
 */
import { ADD_TO_CART, GET_CART_V2, REMOVE_TO_CART, UPDATE_CART_ITEM } from '../../../graphql/CartQueries';
import { showAlert } from '../../../platform/alert';
import { CartStore } from '../../../services/CartStore';
import { client } from '../../../services/client';
import { Refused } from '../../../services/failure';
import { breaks } from '../../../services/live/breaks';
import { LocationStore } from '../../../stores/LocationStore';
import { emptyUserStores } from '../../../stores/userStore';
import { wait } from '../../../utils/wait';
import { cart } from './cart';
import { handOff } from './handOff';

jest.mock('../../../platform/alert');
// These are bare mocks; beforeEach says what they do. cart.ts puts its questions through this same
// object.
jest.mock('../../../services/client', () => ({ client: { query: jest.fn(), mutate: jest.fn() } }));

/** What the backend holds, and what it has heard. */
let held: Record<string, number>;
let consents: Record<string, string>;
let heard: string[];
/** What becomes of the next change: refused; done, but the answer is lost; lost on the way there. */
let fate: 'refused' | 'answer lost' | 'request lost' | undefined;

/**
 * Line, sku and product share one id, so turnsOf() gives the same key twice, and an addition of
 * the product tea waits behind changes of the line tea.
 */
const line = (_id: string) => ({ _id, quantity: held[_id], remarks: [], consent: consents[_id] ?? 'remove-item', sku: { _id, skuPrice: 10.1 }, product: { _id } });

/**
 * An empty cart answers with no group at all, not with a group that has no items. There is no next
 * page, so a removal sets off no extra reading to fill up the pages.
 */
function answerQuery({ query }: { query: unknown }) {
  if (query !== GET_CART_V2) throw new Error('Unexpected question');
  const items = Object.keys(held).map(line);
  return { data: { getCartV2: { docs: items.length ? [{ store: { _id: 'vlr' }, items }] : [], totalDocs: 1, hasNextPage: false } } };
}

type Change = { mutation: unknown; variables: { itemId: string; itemIds: string[]; item: { quantity: number; consent?: string; product?: { _id: string } } } };

/**
 * An instruction carries a quantity too and reads like a step, so 'tea 4' may be either. Several
 * ids in a removal are joined by commas.
 */
function wordsOf({ mutation, variables: { itemId, itemIds, item } }: Change) {
  if (mutation === REMOVE_TO_CART) return `remove ${itemIds}`;
  return mutation === ADD_TO_CART ? `add ${item.product?._id}` : `${itemId} ${item.quantity}`;
}

function answerChange(change: Change) {
  const { mutation, variables } = change;
  const { itemId, itemIds, item } = variables;
  const now = fate;
  // Cleared before anything can throw, so one fate spoils one change and the next try goes
  // through.
  fate = undefined;
  // Logged before the outcome is known: a request that gets lost counts as heard as well, and
  // stands here twice once it is sent again.
  heard.push(wordsOf(change));
  // 'answer lost' gets through here: the change is made first and the error is thrown below.
  if (now !== 'refused' && now !== 'request lost') {
    if (mutation === REMOVE_TO_CART) itemIds.forEach((id) => delete held[id]);
    else if (mutation === UPDATE_CART_ITEM) {
      // Without this a quantity that arrives after a removal would write the item back into
      // `held`.
      if (!(itemId in held)) throw new Refused('This item is not in your cart any more.');
      held[itemId] = item.quantity;
      // A plain step carries no consent and must leave the earlier one as it is.
      consents[itemId] = item.consent ?? consents[itemId];
    } else if (item.product) held[item.product._id] = (held[item.product._id] ?? 0) + item.quantity;
  }
  // Refused says that nothing was changed. A plain Error leaves that open, so the cart has to find
  // out by reading.
  if (now) throw now === 'refused' ? new Refused(now) : new Error(now);
  return { data: {} };
}

const partner = { _id: 'vlr', alias: 'VLR', name: 'VLR', logo: { key: 'logo' } };
const tea = { _id: 'tea', images: [{ key: 'tea' }], categories: [{ _id: 'drinks' }], skus: [{ _id: 'tea', partner, storesWhereAvailable: [partner] }] };
/**
 * Adds one piece: with tea at 1 the backend ends at 2.
 */
const addTea = () => CartStore.addProduct(tea as never);

/**
 * Does nothing at first, so that open() can call it before there has been a visit.
 */
let leave = () => {};

/** The cart comes to the front, after it has gone if it was there. */
async function open() {
  // Going out sends what still rests in its pause and takes away the listener for ended breaks.
  // Without it a second visit would listen twice.
  leave();
  leave = cart.enter();
  await pass(0);
}

/** What the person sees in the cart. */
const shown = () =>
  Object.fromEntries(cart.store.groups.flatMap(({ items }) => items.flatMap((one) => (one.isLeaving ? [] : [[one._id, one.quantity]]))));

/** The next answer comes only when it is called for, and tells what was true when it was asked for. */
function holdReading() {
  let answer = () => {};
  // Catches the very next question, whoever asks it, so it has to be set up right before the
  // reading it is meant for.
  jest.mocked(client.query).mockImplementationOnce((options) => {
    const asked = answerQuery(options as never);
    return new Promise((resolve) => (answer = () => resolve(asked as never)));
  });
  // `answer` is looked up at this call, not before; as long as nothing has been asked it is still
  // the empty function.
  return () => act(answer);
}

/** The next change reaches the backend only when it is called for. */
function holdChange() {
  let arrive = () => {};
  // answerChange() runs on arrival, so `fate` and `held` count as they are then, and a test may
  // set them while the change travels. The inner promise turns what it throws into a rejection.
  jest.mocked(client.mutate).mockImplementationOnce(
    (options) => new Promise((resolve, reject) => (arrive = () => void Promise.resolve().then(() => answerChange(options as never)).then(resolve as never, reject))),
  );
  return () => act(arrive);
}

const act = async (work: () => void) => {
  work();
  await pass(0);
};

/**
 * The async form lets promises settle between timers. An answer may start a new timer that falls
 * due within the same span.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

function signIn() {
  emptyUserStores();
  // ask() puts no question while longitude or latitude is null, and the cart would stay unread.
  LocationStore.setDefaultLocation({ longitude: 121, latitude: 14, fullAddress: 'Home' });
  [held, consents, heard, fate] = [{ tea: 1, salt: 2 }, {}, [], undefined];
}

beforeEach(() => {
  jest.useFakeTimers();
  // This forgets the calls but keeps the implementations, so those are given anew below.
  jest.clearAllMocks();
  jest.mocked(client.query).mockImplementation(async (options) => answerQuery(options as never) as never);
  jest.mocked(client.mutate).mockImplementation(async (options) => answerChange(options as never) as never);
  signIn();
});
afterEach(async () => {
  leave();
  // Pauses and turns are kept in modules and outlive a test. They come to their end here, while
  // the clock is still the fake one.
  await pass(200_000);
  jest.useRealTimers();
});

it('shows each step at once and tells the backend the last one', async () => {
  await open();
  // The 4 is pressed at 900 ms and starts the pause anew, so it is due at 1900. The checks come at
  // 1200 and 2200, one on each side of it.
  for (const quantity of [2, 3, '', 4]) {
    cart.setQuantity('tea', quantity);
    await pass(300);
  }
  expect(shown()).toEqual({ tea: 4, salt: 2 });
  await pass(1000);
  expect(heard).toEqual(['tea 4']);
});

// The rows give the fate, the quantity tea ends with and the number of alerts. With a lost answer
// 5 is right, since the backend had made the change; in the other two it still holds 1.
it.each([
  ['a refusal brings the old value back', 'refused', 1, 1],
  ['of an answer that got lost nobody hears: the change was made', 'answer lost', 5, 0],
  ['a request that got lost has changed nothing', 'request lost', 1, 1],
] as const)('%s', async (_, what, left, alerts) => {
  await open();
  fate = what;
  cart.setQuantity('tea', 5);
  await pass(1000);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
  expect(shown()).toEqual({ tea: left, salt: 2 });
  expect(held).toEqual(shown());
});

/** As many readings as look for a change that got no answer. */
function failReadings() {
  for (let reads = 0; reads < 3; reads++) jest.mocked(client.query).mockRejectedValueOnce(new Error('Network request failed'));
}

// The lost request and the three failed looks leave the line without a known held value. Once a
// reading succeeds, ask() ends with settle(), which sends a line whose quantity differs from what
// is known to be held.
it('a change of which nobody could tell whether it arrived is sent again once the cart can be read', async () => {
  await open();
  fate = 'request lost';
  failReadings();
  cart.setQuantity('tea', 5);
  await pass(10_000);
  expect(heard).toEqual(['tea 5', 'tea 5']);
  expect(shown()).toEqual({ tea: 5, salt: 2 });
});

it('what was pressed while a change fails is still wanted', async () => {
  await open();
  fate = 'refused';
  // Presses 3 while the 5 is on its way. When the 5 is refused, send() puts the old value back
  // only if the line still shows 5, so the 3 stays and goes out after its own pause.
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
  await open();
  // Opening reloads the cart, which unticks all lines, so ticks are set afterwards.
  cart.tick(true, ({ _id }) => _id === 'tea');
  cart.setQuantity('tea', 7);
  // The clock doesn't move after the 7 is pressed, so it is the handing over that sends it and not
  // the pause.
  expect(await handOff()).toBe(true);
  expect([heard, held.tea]).toEqual([['tea 7'], 7]);
  fate = 'refused';
  cart.setQuantity('tea', 8);
  expect(await handOff()).toBe(false);
});

it('a line that could not be removed is there again', async () => {
  await open();
  fate = 'refused';
  expect(await cart.remove(['tea'])).toBe(false);
  expect(shown()).toEqual({ tea: 1, salt: 2 });
  // The refusal was used up by the first try, so this one is made.
  expect(await cart.remove(['tea'])).toBe(true);
  expect(shown()).toEqual({ salt: 2 });
});

it('what is changed while the cart is read stays, whatever the answer says', async () => {
  held = { tea: 1, salt: 2, soap: 3 };
  await open();
  const ticked = () => cart.store.groups.flatMap(({ items }) => items.flatMap(({ _id, isTicked }) => (isTicked ? _id : [])));
  cart.tick(true);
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
  // The 5 is still in its pause when the old answer (tea 1, salt 2, soap 3) comes in, and is sent
  // in the last second of the test.
  cart.setQuantity('salt', 5);
  await answer();
  expect(shown()).toEqual({ tea: 2, salt: 5 });
  expect(ticked()).toEqual(['tea']);
  expect(cart.store.groups[0].items.find(({ _id }) => _id === 'salt')?.consent).toBe('cancel-order');
  await pass(1000);
  expect(held).toEqual({ tea: 2, salt: 5 });
});

it.each([
  ['arrives', undefined, { tea: 5, salt: 2 }],
  ['is refused', 'refused', { tea: 2, salt: 2 }],
] as const)('the next visit knows what the last one still sends, and sends its own after it: it %s', async (_, end, left) => {
  await open();
  const arrive = holdChange();
  cart.setQuantity('tea', 4);
  // Leaving sends the 4 without waiting for its pause. It is held on the way, so the reading of
  // the new visit still says 1 and must not replace it.
  await open();
  expect(shown()).toEqual({ tea: 4, salt: 2 });
  if (!end) cart.setQuantity('tea', 5);
  await pass(1000);
  expect(heard).toEqual([]);
  // A value that neither visit has seen. After a refusal the cart has to show this 2, not the 1 it
  // once read or the 4 that was pressed.
  held.tea = 2;
  fate = end;
  await arrive();
  await pass(1000);
  expect(shown()).toEqual(left);
  expect(held).toEqual(left);
});

// Salt goes from 2 to 3 and back to 2. The last wish equals what the page believes is held, so
// send() must also ask hasTurn(); otherwise it would say nothing and the travelling 3 would
// remain.
it.each([
  ['arrives', undefined],
  ['is refused', 'refused'],
  ['arrives without an answer', 'answer lost'],
  ['arrives, and neither its answer nor a reading comes through', 'nothing comes back'],
] as const)('who takes back a step while it travels is heard, also when the cart is read meanwhile: the step %s', async (_, end) => {
  await open();
  const answer = holdReading();
  void cart.reload();
  const arrive = holdChange();
  cart.setQuantity('salt', 3);
  // The 3 leaves at 1000 ms and is taken back at 1400, so the second sending is due at 2400, while
  // the first still travels.
  await pass(1400);
  cart.setQuantity('salt', 2);
  await answer();
  expect(shown().salt).toBe(2);
  await pass(1000);
  // 'nothing comes back' is no fate of its own: it is a lost answer together with failed readings.
  fate = end === 'nothing comes back' ? 'answer lost' : end;
  if (end === 'nothing comes back') failReadings();
  await arrive();
  await pass(10_000);
  expect([shown().salt, held.salt]).toEqual([2, 2]);
});

it('after a change and the reading behind it have failed, another try makes up for both, and ticks stay', async () => {
  await open();
  cart.tick(true);
  fate = 'request lost';
  failReadings();
  // The three failures above are spent on looking for the change. This fourth one hits the cart's
  // own reading, which sets the error.
  jest.mocked(client.query).mockRejectedValueOnce(new Error('Network request failed'));
  cart.setQuantity('tea', 5);
  await pass(10_000);
  expect(cart.store.error).toBeTruthy();
  // Unlike reload(), this doesn't untick anything.
  await cart.tryAgain();
  await pass(0);
  expect([cart.store.error, shown(), held]).toEqual([undefined, { tea: 5, salt: 2 }, { tea: 5, salt: 2 }]);
  expect(cart.store.groups[0].items.every(({ isTicked }) => isTicked)).toBe(true);
});

it('what is put back while its removal travels is there in the end', async () => {
  await open();
  const arrive = holdChange();
  void cart.remove(['tea']);
  await pass(0);
  // Not awaited, since it can't end before the removal arrives. If it overtook the removal, tea
  // would go from 1 to 2 and then be gone.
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
  await open();
  const arrive = holdChange();
  cart.setQuantity('tea', 2);
  await pass(1000);
  // The step gets its answer.
  jest.mocked(client.mutate).mockImplementationOnce(async (options) => {
    // Set only when the addition starts; set earlier, the step before it would use it up. The step
    // makes 2 of 1, so 2 means that the addition was not made and 3 that it was.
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
  await open();
  const arrive = holdChange();
  void cart.remove(['tea']);
  await pass(0);
  const added = addTea();
  // The removal is still on its way after this, yet the addition has given its Error. It must not
  // be made later, when its turn would come.
  await pass(75_000);
  expect(await added).toBeInstanceOf(Error);
  await arrive();
  expect(heard).toEqual(['remove tea']);
});

it('an instruction takes no old quantity along, though the cart was read anew before its turn', async () => {
  await open();
  const arrive = holdChange();
  cart.setQuantity('tea', 3);
  await pass(1000);
  void cart.setConsent('tea', 'cancel-order');
  // Sets off the reading that enter() has tied to the end of a break. The 3 is still travelling,
  // so the instruction has to look up the quantity in its own turn and not take the 1 read here.
  breaks.over();
  await pass(0);
  cart.setQuantity('tea', 4);
  await pass(1000);
  await arrive();
  expect([held, shown()]).toEqual([{ tea: 4, salt: 2 }, { tea: 4, salt: 2 }]);
});

it('what is added waits for no reading of the cart, only for what was sent, and a checkout for a moment', async () => {
  await open();
  const arrive = holdChange();
  cart.setQuantity('tea', 3);
  await pass(1000);
  // Nobody keeps the way to answer, so this reading never ends.
  holdReading();
  void cart.reload();
  await pass(0);
  cart.tick(true);
  const handed = handOff();
  void addTea();
  await pass(0);
  expect(heard).toEqual([]);
  await arrive();
  expect(heard).toEqual(['tea 3', 'add tea']);
  // catchUp() gives up on the reading after these five seconds.
  await pass(5000);
  expect(await handed).toBe(true);
});

it('a checkout doesn’t open with other quantities than the person has read', async () => {
  await open();
  // Must come before the reload, because a held answer is fixed when it is asked for.
  held.tea = 5;
  const answer = holdReading();
  void cart.reload();
  cart.tick(true);
  const handed = handOff();
  await answer();
  expect([await handed, shown().tea]).toEqual([false, 5]);
});

it('what still waits when its owner signs out comes to nothing', async () => {
  await open();
  const arrive = holdChange();
  cart.setQuantity('tea', 3);
  await pass(1000);
  void addTea();
  void cart.setConsent('tea', 'cancel-order');
  void cart.remove(['tea']);
  // This also starts a new `heard`. The 3 was sent before, so it still arrives and is logged
  // there, but tea is no longer held and it is refused.
  signIn();
  held = { salt: 2 };
  await open();
  await arrive();
  await pass(100_000);
  expect(heard).toEqual(['tea 3']);
});

it.each([
  ['another phone has raised', (): void => void (held.tea = 4), { tea: 4, salt: 2 }],
  ['was added to on its page', (): void => void addTea(), { tea: 2, salt: 2 }],
] as const)('an instruction leaves a quantity alone that %s', async (_, raise, left) => {
  await open();
  holdReading();
  void cart.reload();
  raise();
  // The page still shows 1, as its reading gets no answer. Sending that along would undo the 4 or
  // the 2, so the quantity comes from a fresh look at the backend.
  await cart.setConsent('tea', 'cancel-order');
  await pass(0);
  expect([held, shown()]).toEqual([left, left]);
});

it('an older answer that comes last changes nothing', async () => {
  await open();
  const answer = holdReading();
  void cart.reload();
  held.tea = 4;
  await open();
  // This question has a lower number than the one already shown, so ask() drops its answer with
  // tea 1.
  await answer();
  expect(shown()).toEqual({ tea: 4, salt: 2 });
});

it('what another page has added shows while a change still travels', async () => {
  await open();
  holdChange();
  cart.setQuantity('tea', 3);
  await pass(1000);
  held.soap = 1;
  // The reading doesn't wait for the travelling 3: soap comes from the answer, tea stays as it is
  // here.
  await cart.reload();
  expect(shown()).toEqual({ tea: 3, salt: 2, soap: 1 });
});

it.each(['this visit', 'the last one'])('a quantity of %s that is refused while the cart is handed over stops it', async (whose) => {
  await open();
  const arrive = holdChange();
  cart.setQuantity('tea', 3);
  await pass(1000);
  if (whose === 'the last one') await open();
  cart.tick(true);
  const handed = handOff();
  fate = 'refused';
  await arrive();
  expect(await handed).toBe(false);
  expect(showAlert).toHaveBeenCalled();
  expect(await handOff()).toBe(true);
});

/** Numbers from 0 to 1 that look random and are the same in each run. */
function diceOf(seed: number) {
  let state = seed;
  return () => {
    // Math.imul multiplies in 32 bits. The sum may go beyond them, but the next ^ cuts it back.
    state = Math.imul(state ^ (state >>> 15), 0x2c1b3c6d) + 0x6d2b79f5;
    // The shift by 0 makes the number unsigned, so the result can be 0 but stays below 1, and 2 *
    // dice() rounded down is 0 or 1.
    return ((state ^ (state >>> 13)) >>> 0) / 2 ** 32;
  };
}

it.each([
  ['slow', 0],
  ['slow and loses every fifth answer or request', 0.2],
])('whatever hurried people do on a line that is %s, in the end the cart shows what the backend holds', async (_, losses) => {
  for (let seed = 1; seed <= 100; seed++) {
    const dice = diceOf(seed);
    let isGood = false;
    const travel = (work: (options: never) => object) => async (options: unknown) => {
      // Asked once on the way there and once on the way back. With 0.2 each has a chance of 0.1,
      // together 0.19.
      const isLost = () => !isGood && dice() < losses / 2;
      await wait(isGood ? 0 : 3000 * dice());
      if (isLost()) throw new Error('Network request failed');
      // The work is done after the first wait and its answer travels up to three seconds more, so
      // answers can overtake each other and be old when they come.
      const answer = await Promise.resolve(structuredClone(work(options as never))).finally(() => wait(isGood ? 0 : 3000 * dice()));
      if (isLost()) throw new Error('Network request failed');
      return answer as never;
    };
    jest.mocked(client.query).mockImplementation(travel(answerQuery));
    jest.mocked(client.mutate).mockImplementation(travel(answerChange));
    signIn();
    /** What was pressed last, unless something else has changed it. */
    let wanted: Record<string, number> | undefined = { ...held };
    await open();
    // A reading takes at most three seconds each way.
    await pass(6000);

    for (let steps = 3 + 6 * dice(); steps > 0; steps--) {
      // Picks one of the first two lines. If there is none at that place, `id` is undefined and
      // the step becomes a leave and return.
      const [id, quantity] = Object.entries(shown())[Math.floor(2 * dice())] ?? [];
      const what = dice();
      if (what < 0.45 && id) {
        cart.setQuantity(id, quantity + 1);
        if (wanted) wanted[id] = quantity + 1;
      } else if (what < 0.55 && id) {
        void cart.remove([id]);
        if (wanted) delete wanted[id];
      } else if (what < 0.7 && id) void cart.setConsent(id, dice() < 0.5 ? 'cancel-order' : 'remove-item').catch(() => undefined);
      else {
        leave();
        await pass(2000 * dice());
        // What another page adds, or another phone.
        if (dice() < 0.4) {
          // From here on nobody can say what the numbers should be, so this run only compares the
          // cart with the backend.
          wanted = undefined;
          if (dice() < 0.5) void addTea();
          else if (held.salt) held.salt += 5;
        }
        if (dice() < 0.5) cart.begin();
        await open();
      }
      // Short waits stay within the pause of a second, long ones let changes go out and cross.
      await pass((dice() < 0.5 ? 400 : 4000) * dice());
      // Nothing that was pressed jumps back, not even for a moment.
      if (wanted && !losses) expect({ seed, shown: shown() }).toEqual({ seed, shown: wanted });
    }

    await pass(90_000);
    isGood = true;
    // The clock has to move along with the try, because even a wait of 0 is a timer that would not
    // fire by itself.
    if (cart.store.error) await Promise.all([cart.tryAgain(), pass(10_000)]);
    const lines = cart.store.groups.flatMap(({ items }) => items.filter(({ isLeaving }) => !isLeaving));
    // The seed stands on both sides only so that a failure names the run to repeat.
    expect({ seed, lines: lines.map((one) => [one._id, one.quantity, one.consent]) }).toEqual({ seed, lines: Object.keys(held).map(line).map((one) => [one._id, one.quantity, one.consent]) });
    if (wanted && !losses) expect({ seed, held }).toEqual({ seed, held: wanted });
  }
});
