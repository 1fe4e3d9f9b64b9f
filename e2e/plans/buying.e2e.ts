/*
 * Buys health plans through the app's own screens and compares the outcome with what the sandbox
 * backend has charged. Two things are sold here: plans from the list and the concierge's package,
 * and `checkouts` gives both one shape so that the journeys about lost answers run over each. A
 * payment goes from an open checkout through "Pay & confirm" to the page of the bank or wallet in
 * an iframe, and from there to a heading that tells how it ended. Rules, held answers and lost
 * answers have to be set before the press whose request they are meant for, and cleared before a
 * step that needs the true answer.
 */
import assert from 'node:assert/strict';

import { journey } from '../journey';
import { type Phone, secondPhone } from '../phone';
import { charges, heading, hold, loseAnswers, MARIA, openSignedIn, placeOf, press, typeCard } from '../steps';
import { choose, openPlanCheckout, openWithoutPlan, payThere } from './steps';

journey('a plan is bought with the first card at its first price, and is there under "Me"', {}, async (phone) => {
  const { page } = phone;
  await openPlanCheckout(phone);
  await page.getByText(/^Visa/).last().waitFor();
  await choose(phone, 'Pay & confirm');
  await payThere(phone);
  await heading(phone, 'Transaction success');
  // The whole list is compared, so a second charge fails here as much as a wrong amount does.
  assert.deepEqual(await charges(phone), [299]);
  await press(phone, 'View details');
  await page.getByText('Subscription Perks').waitFor();
  await phone.phone('goTo', 'Subscriptions');
  // The `s` flag lets the dot cross line breaks, should the button's name hold one between the
  // plan and "View more".
  await choose(phone, /VeloraPlus.*View more/s);
  await choose(phone, 'Subscribe now!');
  await heading(phone, 'You are already subscribed to this plan.');
});

/**
 * Only what `reprice` touches. The other fields of a plan stay untyped, but they go back with it.
 */
type Plans = { plans: { discountPeriod?: { price: number } }[] };

/** Changes what the first plan costs at first. */
async function reprice({ sandbox }: Phone, price: number) {
  // The list is read, changed in place and sent back whole, so the other plans return as they
  // came. Only the price of the first period changes: the ₱599.00 from the 2nd charge on stays.
  // The first plan must have a `discountPeriod`, or this throws.
  const { plans } = await sandbox.world<Plans>();
  plans[0].discountPeriod!.price = price;
  await sandbox.change({ plans });
}

journey('a plan that costs something else by now is paid only after its new price was told', {}, async (phone) => {
  const { page } = phone;
  await openPlanCheckout(phone);
  await page.getByText(/^Visa/).last().waitFor();
  // Comes after the checkout has loaded with ₱299. Repriced earlier, the checkout would open with
  // ₱349 and there would be nothing to tell. The first press then only brings the message, and the
  // second one pays: a single charge of 349.
  await reprice(phone, 349);
  await choose(phone, 'Pay & confirm');
  await page.getByText('It is ₱349.00 now, and ₱599.00 from the 2nd charge on.').waitFor();
  await press(phone, 'OK');
  await choose(phone, 'Pay & confirm');
  await payThere(phone);
  await heading(phone, 'Transaction success');
  assert.deepEqual(await charges(phone), [349]);
});

// Two changes fall into the time in which the bank's page is open: first the price drops, then
// another phone on the same account buys a plan. Both times the owner confirms at the bank, and
// both times nothing may be charged for this plan.
journey('a plan is not charged for when its price changed, or another phone bought one, while the bank asked', {}, async (phone) => {
  const { page } = phone;
  await openPlanCheckout(phone);
  await page.getByText(/^Visa/).last().waitFor();
  await choose(phone, 'Pay & confirm');
  // The bank's page shows that the payment has begun at the old price. A change before this point
  // would be told by the press itself, as in the journey above.
  await page.frameLocator('iframe').getByText('Confirm it is you').waitFor();
  // A lower one: the bank's word would hold for it.
  await reprice(phone, 249);
  await payThere(phone);
  await page.getByText('The price has changed. Nothing has been paid yet.').waitFor();
  await press(phone, 'OK');
  await press(phone, 'Try Again');
  // The checkout still goes by the old price, so this press only tells the new one. The next one
  // opens the bank's page again, for ₱249.
  await choose(phone, 'Pay & confirm');
  await page.getByText(/^It is ₱249\.00 now/).waitFor();
  await press(phone, 'OK');

  await choose(phone, 'Pay & confirm');
  await page.frameLocator('iframe').getByText('Confirm it is you').waitFor();
  const other = await secondPhone(phone);
  await openSignedIn(other);
  await other.phone('goTo', 'Subscriptions');
  await choose(other, /Senior Care.*View more/s);
  await choose(other, 'Subscribe now!');
  await choose(other, 'Okay');
  await other.page.getByText(/^Visa/).last().waitFor();
  await choose(other, 'Pay & confirm');
  await payThere(other);
  await heading(other, 'Transaction success');
  // The bank's page on the first phone has stayed open while the other phone bought its plan, so
  // this confirmation comes too late.
  await payThere(phone);
  await page.getByText('You already have a plan. Nothing has been paid for this one.').waitFor();
  // The 749 is what the other phone paid. Neither 299 nor 249 may stand beside it.
  assert.deepEqual(await charges(phone), [749]);
  await other.context.close();
});

journey('a first month that costs nothing still wants the card that pays the later ones', {}, async (phone) => {
  // Set before the app opens, so the checkout starts with a price of 0 and has no change to ask
  // about. The bank's page still has to be answered below.
  await reprice(phone, 0);
  await openPlanCheckout(phone);
  await phone.page.getByText(/^Visa/).last().waitFor();
  await choose(phone, 'Pay & confirm');
  await payThere(phone);
  await heading(phone, 'Transaction success');
});

journey('a new card pays for a plan only once its bank has confirmed the owner', {}, async (phone) => {
  const { page } = phone;
  await openPlanCheckout(phone);
  await choose(phone, 'Change payment');
  await choose(phone, /Credit\/Debit card/);
  await typeCard(phone, '4000000000002008');
  await choose(phone, 'Confirm');
  // The bank asks twice: here for the card to be added, and again after "Pay & confirm" for the
  // payment itself.
  await payThere(phone);
  await page.getByText('*2008').waitFor();
  await choose(phone, 'Pay & confirm');
  await payThere(phone);
  await heading(phone, 'Transaction success');
});

journey('the concierge’s plan is bought by wallet with a promo code that came to mind late, and opens the chat', {}, async (phone) => {
  const { page } = phone;
  await openWithoutPlan(phone);
  await phone.phone('goTo', 'ConciergeNav');
  await press(phone, 'Subscribe now!');
  await press(phone, 'Sign-up Now!');
  await choose(phone, /Select payment option/);
  await choose(phone, /^GCash/);
  await choose(phone, 'Pay & confirm');
  // Waits until the wallet has a payment of ₱200.00 open. Going back leaves it unpaid, and the
  // promo code then takes ₱20 off, so the next press finds a begun payment whose amount no longer
  // fits. "Pay again" starts one for ₱180.00, the only one that is charged.
  await page.frameLocator('iframe').getByText('₱200.00').waitFor();
  await phone.phone('back');
  await choose(phone, 'Apply promo code');
  await page.getByLabel('Promo code').fill('KALUSUGAN10');
  await press(phone, 'Apply');
  await page.getByText('₱180.00').last().waitFor();
  await choose(phone, 'Pay & confirm');
  await page.getByText('It is for ₱200.00, not for ₱180.00.').waitFor();
  await press(phone, 'Pay again');
  await payThere(phone);
  await heading(phone, 'Transaction Success');
  await page.getByText('₱180.00').waitFor();
  assert.deepEqual(await charges(phone), [180]);
  await press(phone, 'View details');
  await press(phone, 'Talk to concierge now');
  await heading(phone, /Concierge/);
});

// Signs in without emptying the plans first, so this person holds the package already. The failed
// check makes the app offer it for sale, and the refusal has to come later, at the payment. The
// browser logs the 502 as an error, which `expectErrors` lets pass.
journey('the concierge’s plan isn’t sold twice to a holder whose plan could not be checked', { expectErrors: /Failed to load resource/ }, async (phone) => {
  const { page, sandbox } = phone;
  await openSignedIn(phone);
  await sandbox.rule({ name: 'verifyActivePlan', status: 502 });
  await choose(phone, /concierge/i);
  await page.getByRole('button', { name: 'Subscribe now!' }).waitFor();
  // From here on the backend answers truly again; otherwise the checkout could not find out about
  // the plan either.
  await sandbox.clearRules();
  await press(phone, 'Subscribe now!');
  await press(phone, 'Sign-up Now!');
  await choose(phone, /Select payment option/);
  await choose(phone, /^VISA/);
  await choose(phone, 'Pay & confirm');
  await heading(phone, 'You are already subscribed to this plan.');
  await press(phone, 'Okay');
  await page.getByText('Expiry date:').waitFor();
  assert.deepEqual(await charges(phone), []);
});

journey('a voucher brings a plan once, for a time without a bill', { expectErrors: /Failed to load resource/ }, async (phone) => {
  const { page, sandbox } = phone;
  await openWithoutPlan(phone);
  await page.getByLabel('Voucher code').fill('wala');
  await press(phone, 'Claim');
  await page.getByText('Voucher code entered is not valid. Please try again.').waitFor();
  await page.getByLabel('Voucher code').fill('KALINGA30');
  const answerClaim = await hold(phone, 'claimSubscriptionVoucher');
  // Listens before the press, since `waitForRequest` only sees requests that are sent after it was
  // called. The order below matters too: the claim is out, then reading the plans is made to fail,
  // and only then does the claim get its answer. So the dialog has to appear on the word of the
  // claim alone.
  const sent = page.waitForRequest((request) => Boolean(request.postData()?.includes('claimSubscriptionVoucher')));
  await press(phone, 'Claim');
  await sent;
  await sandbox.rule({ name: 'subscriptionPlansCurrent', status: 502 });
  await answerClaim();
  await heading(phone, 'Your health plan is ready!');
  const field = page.getByLabel('Voucher code');
  // Measured while the dialog is still open, and again once it has left the page, so a shift
  // caused by closing it would show.
  const place = await placeOf(field);
  await press(phone, 'Okay');
  await page.getByRole('dialog', { name: 'Your health plan' }).waitFor({ state: 'detached' });
  // The page stays where it is.
  assert.deepEqual(await placeOf(field), place);
  // Home asks for it until it is answered.
  await sandbox.clearRules();
  await page.getByText('Essential 399', { exact: true }).filter({ visible: true }).waitFor();
  // The field still holds the code from before, so this claims the same voucher a second time.
  await press(phone, 'Claim');
  await page.getByText('Voucher has already been claimed.').waitFor();

  await phone.phone('goTo', 'Profile');
  await page.getByRole('button', { name: /^Essential 399 Valid until: / }).click();
  await page.getByText('You won’t be charged.').waitFor();

  // Nothing that is paid for it could change.
  const { plans } = await sandbox.world<{ plans: object[] }>();
  await phone.phone('goTo', 'SubscriptionsTypeInfo', { data: plans[2] });
  await press(phone, 'Subscribe now!');
  await page.getByText(/^Plans can’t be changed in the app yet/).waitFor();
  // `count()` doesn't wait. It proves something only because the notice above has already
  // appeared.
  assert.equal(await page.getByText(/payment will change/).count(), 0);
});

journey('a voucher whose claim got no answer has brought its plan all the same', { expectErrors: /Failed to load resource/ }, async (phone) => {
  const { page, sandbox } = phone;
  await openWithoutPlan(phone);
  // Only the first answer is lost. The backend has taken the claim by then, so the second press
  // meets a used code, and has to end with the plan rather than with "already been claimed" as in
  // the journey above.
  await loseAnswers(phone, 'claimSubscriptionVoucher', 1);
  await page.getByLabel('Voucher code').fill('KALINGA30');
  const sent = page.waitForRequest((request) => Boolean(request.postData()?.includes('claimSubscriptionVoucher')));
  await press(phone, 'Claim');
  await sent;
  // Nobody can tell as long as the plans can't be read either; the code is used by then.
  await sandbox.rule({ name: 'subscriptionPlansCurrent', status: 502 });
  await page.getByText(/^The connection was lost, so we can’t tell yet/).waitFor();
  await sandbox.clearRules();
  await press(phone, 'Claim');
  await heading(phone, 'Your health plan is here');
  await press(phone, 'Okay');
  await page.getByText('Essential 399', { exact: true }).filter({ visible: true }).waitFor();
});

/** Each opens the app anew. */
const checkouts = [
  {
    what: 'a package',
    request: 'initializeSubscriptionPayment(',
    price: 200,
    async open(phone: Phone) {
      await openWithoutPlan(phone);
      await phone.phone('goTo', 'ConciergeNav', { screen: 'ConciergeCheckout' });
      await choose(phone, /Select payment option/);
      await choose(phone, /^VISA/);
    },
  },
  {
    what: 'a plan',
    request: 'subscriptionPlanToSubscribe(',
    price: 299,
    async open(phone: Phone) {
      await openPlanCheckout(phone);
      await phone.page.getByText(/^Visa/).last().waitFor();
    },
  },
];

// Registers two journeys for each checkout. In the first the backend gets the payment and only the
// answer is lost; in the second the request is cut off before it arrives, so nothing has been
// charged.
for (const { what, request, price, open } of checkouts) {
  journey(`the payment for ${what} that got no answer is found, made once, and its receipt names no amount that nobody knows`, { expectErrors: /Failed to load resource/ }, async (phone) => {
    await open(phone);
    await loseAnswers(phone, request);
    await choose(phone, 'Pay & confirm');
    await payThere(phone);
    // No press lies between these two headings: the waiting page turns into the receipt by itself
    // once the payment is found. The second ignores case because the receipts are headed
    // "Transaction Success" and "Transaction success".
    await heading(phone, 'Your payment is being confirmed');
    await heading(phone, /Transaction success/i);
    // A package may as well have come from another phone: nobody knows what was paid for it.
    const amount = phone.page.getByText(/^₱\d/).filter({ visible: true });
    // For the package this expects `[[200], []]`, for the plan `[[299], ['₱299']]`. Comparing both
    // at once shows the charge and the receipt together when one of them is wrong.
    assert.deepEqual([await charges(phone), await amount.allTextContents()], [[price], request.startsWith('initialize') ? [] : [`₱${price}`]]);
  });

  journey(`the payment for ${what} that got no answer outlasts the app’s run: the next one asks first`, { expectErrors: /Failed to load resource/ }, async (phone) => {
    const { page } = phone;
    // Has to come before the app loads, so that its timers run on the clock that is moved forward
    // below.
    await page.clock.install();
    // The query text is in the body of the request, so the field name with its opening bracket
    // picks out the payment. Everything else goes through.
    await page.route('**/graphql', (route) => (route.request().postData()?.includes(request) ? route.abort() : route.continue()));
    await open(phone);
    await choose(phone, 'Pay & confirm');
    await payThere(phone);
    await heading(phone, 'Your payment is being confirmed');
    // Without this the payment of the second run would be cut off as well. Opening the app again
    // keeps the charges, which `open` doesn't reset.
    await page.unroute('**/graphql');
    await open(phone);
    await choose(phone, 'Pay & confirm');
    // For a minute the backend is asked what came of it. Then the press goes on by itself.
    await heading(phone, 'Your earlier payment is being confirmed');
    assert.deepEqual(await charges(phone), []);
    // Skips the minute of asking. After it the earlier payment counts as not made, so paying again
    // leads to exactly one charge.
    await page.clock.fastForward(60_000);
    await choose(phone, 'Pay again');
    await payThere(phone);
    await heading(phone, /Transaction success/i);
    assert.deepEqual(await charges(phone), [price]);
  });
}

journey('a package that another phone bought while the bank asked isn’t paid again', {}, async (phone) => {
  const { page, sandbox } = phone;
  await checkouts[0].open(phone);
  await choose(phone, 'Pay & confirm');
  await page.frameLocator('iframe').getByText('Confirm it is you').waitFor();
  // Stands in for the purchase on the other phone: the package now ends 30 × 24 × 3,600,000 ms
  // from now. It is written only once the bank's page is open, when the checkout has already let
  // the payment begin.
  await sandbox.change({ oneTimePlans: { [MARIA]: { CONCIERGE_PLAN_30: new Date(Date.now() + 30 * 24 * 3_600_000).toISOString() } } });
  await payThere(phone);
  await page.getByText('You already have this plan. Nothing has been paid this time.').waitFor();
  assert.deepEqual(await charges(phone), []);
});

journey('a package whose price changes while its checkout is open is paid at the price that shows', {}, async (phone) => {
  const { page, sandbox } = phone;
  // The first two price questions get ₱150, later ones the true ₱200. Set before the checkout
  // opens, because opening it may already use up the first answer.
  await sandbox.rule({ name: 'subscriptionOrderSummary', times: 2, answer: { totalPayment: '150', breakdown: [] } });
  await checkouts[0].open(phone);
  await choose(phone, /^VISA|^Visa/);
  await choose(phone, /^GCash/);
  // The price question before the payment still gives the old one: only the payment itself tells.
  await choose(phone, 'Pay & confirm');
  await page.getByText('It is ₱200.00 now, not ₱150.00. Nothing has been paid yet.').waitFor();
  await press(phone, 'OK');
  await page.getByText('₱200.00').last().waitFor();
  await choose(phone, 'Pay & confirm');
  await payThere(phone);
  await heading(phone, 'Transaction Success');
  assert.deepEqual(await charges(phone), [200]);
});

journey('a card that can’t pay for a plan loses neither what was typed nor what was chosen before', { expectErrors: /Failed to load resource/ }, async (phone) => {
  const { page } = phone;
  await openPlanCheckout(phone);
  await page.getByText(/^Visa/).last().waitFor();
  await choose(phone, 'Change payment');
  await choose(phone, /Credit\/Debit card/);
  await typeCard(phone, '4000000000005001');
  await choose(phone, 'Confirm');
  await heading(phone, 'Card adding failed');
  await press(phone, 'Okay');
  assert.equal(await page.getByLabel('Card number').inputValue(), '4000 0000 0000 5001');

  // A card that is only saved joins the list, where it can be picked.
  await page.getByLabel('Card number').fill('');
  await typeCard(phone, '5200000000007002');
  await page.getByRole('switch').click();
  await choose(phone, 'Confirm');
  await choose(phone, 'No');
  await heading(phone, 'Card Successfully added');
  await press(phone, 'Okay');
  await page.getByText('Card successfully added').waitFor();
  await page.getByRole('button', { name: /\*7002/ }).waitFor();
  await phone.phone('back');
  // The card that was chosen before is still the chosen one, although another was refused and a
  // third only saved.
  await page.getByText('*1000').waitFor();

  // Its bank says no on its page.
  await choose(phone, 'Change payment');
  await choose(phone, /\*7002/);
  await choose(phone, 'Pay & confirm');
  await payThere(phone);
  await page.getByText('Authentication Failed').waitFor();
  await press(phone, 'OK');
  await heading(phone, 'Payment failed');
  await press(phone, 'Try Again');
  await page.getByText('*7002').waitFor();
  await page.getByRole('button', { name: 'Pay & confirm' }).waitFor();
  assert.deepEqual(await charges(phone), []);
});

journey('whoever goes back and pays again for a plan that is theirs already gets its receipt', { expectErrors: /Failed to load resource/ }, async (phone) => {
  const { page } = phone;
  await checkouts[1].open(phone);
  await loseAnswers(phone, checkouts[1].request);
  // Nobody hears at first that it is bought.
  let isHeld = false;
  // Cuts off questions about the plans, but only once the payment has been sent: `||=` keeps
  // `isHeld` true from that request on, until it is reset below. `fallback()` hands other requests
  // to handlers that were set earlier, which `continue()` would skip.
  await page.route('**/graphql', (route) => {
    const asked = route.request().postData();
    isHeld ||= Boolean(asked?.includes(checkouts[1].request));
    return asked?.includes('subscriptionPlansCurrent(') && isHeld ? route.abort() : route.fallback();
  });
  await choose(phone, 'Pay & confirm');
  await payThere(phone);
  await heading(phone, 'Your payment is being confirmed');
  await press(phone, 'Back to the checkout');
  isHeld = false;
  // The plans can be read again, so this press finds the plan already held and goes straight to
  // its receipt. No bank page is answered here, and the one charge of 299 is the first one.
  await choose(phone, 'Pay & confirm');
  await heading(phone, 'Transaction success');
  assert.deepEqual(await charges(phone), [299]);
});
