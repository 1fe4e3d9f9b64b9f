/*
 * Puts the plans, cards and clock of one signed-in person into a wanted state, works the screens,
 * and compares what they say with what the sandbox recorded. `outcome` gives the status of the
 * first plan and the list of charges, so one assertion shows both that a plan ended and that
 * nothing was charged twice. Screens left behind can stay in the page, hence `last()` and the
 * filters on visible elements. A count doesn't wait, so each one follows a wait for something on
 * the screen it judges.
 */
import assert from 'node:assert/strict';

import { choose, describe } from '../booking/steps';
import { journey } from '../journey';
import type { Phone } from '../phone';
import { heading, loseAnswers, MARIA, openSignedIn, push, read } from '../steps';
import { ESSENTIAL, hasAccount, holdPlans, leave, openPlan, outcome, payFee, press, VELORA_PLUS } from './steps';

/**
 * Shared by several journeys and tested against each console error. It must stay without the g
 * flag, with which test() would go on from the last match and could miss later messages.
 */
const lost = { expectErrors: /Failed to load resource/ };

journey('a consultation takes one credit of the plan', {}, async (phone) => {
  const { page } = phone;
  await openSignedIn(phone);
  await openPlan(phone);
  await page.getByText('2 /2').waitFor();
  await phone.phone('goTo', 'OnDemand');
  await choose(phone, /^Consult Now ₱/);
  await choose(phone, /^Video call a doctor/);
  await describe(phone);
  await press(phone, 'Confirm');
  await heading(phone, 'Transaction Success');
  await openPlan(phone);
  await page.getByText('1 /2').waitFor();
});

journey('a plan without a fee ends after one question, also when the answer got lost', lost, async (phone) => {
  const { page } = phone;
  await openSignedIn(phone);
  await openPlan(phone);
  await loseAnswers(phone, 'subscriptionPlanToCancel');
  await press(phone, 'More');
  await press(phone, 'Unsubscribe');
  await page.getByText(/^Essential 399 ends today with all that it includes\. It would have been valid until/).waitFor();
  await press(phone, 'Yes, unsubscribe me');
  await heading(phone, 'Unsubscribed successfully');
  assert.deepEqual(await outcome(phone), ['Cancelled', []]);
  await read(phone);
  await phone.phone('back');
  await page.getByRole('navigation').waitFor();
  await phone.phone('goTo', 'Profile');
  // The profile has to be there first: on a screen that is still empty, the button below would
  // count as detached too.
  await page.getByText('Maria Santos').waitFor();
  await page.getByRole('button', { name: /Renews/ }).waitFor({ state: 'detached' });
});

journey('a plan that another phone has ended meanwhile isn’t left again', {}, async (phone) => {
  const { page, sandbox } = phone;
  await holdPlans(phone, VELORA_PLUS);
  await openPlan(phone);
  const { subscriptions } = await sandbox.world<{ subscriptions: Record<string, { status: object }[]> }>();
  const [held] = subscriptions[MARIA];
  const ended = { ...held, status: { ...held.status, id: 3, code: 'CANCELLED', description: 'Cancelled' }, unsubscribeDate: new Date().toISOString() };
  // Only the backend changes; the open screen still shows a running plan. Unsubscribe must find
  // this out and go to the end page without the question that `leave` would answer.
  await sandbox.change({ subscriptions: { [MARIA]: [ended] } });
  await press(phone, 'More');
  await press(phone, 'Unsubscribe');
  await heading(phone, 'Unsubscribed successfully');
  assert.equal(await page.getByText(/^₱/).filter({ visible: true }).count(), 0);
});

journey('a plan in its lock-in period ends once its fee is paid, and only once', lost, async (phone) => {
  const { page } = phone;
  await holdPlans(phone, VELORA_PLUS);
  await openPlan(phone);
  await leave(phone);
  await page.getByText('₱500.00').waitFor();
  // Set after `leave`, so the loss falls on what follows the payment. A repeat that charged again
  // would show below as [500, 500].
  await loseAnswers(phone, 'subscriptionPlanToCancel');
  await payFee(phone);
  await heading(phone, 'Unsubscribed successfully');
  await page.getByText('₱500', { exact: true }).last().waitFor();
  assert.deepEqual(await outcome(phone), ['Cancelled', [500]]);
});

journey('a suspended plan says so, sells no second one, and goes on once a card pays', {}, async (phone) => {
  const { page, sandbox } = phone;
  const { cards, plans } = await sandbox.world<{ cards: object; plans: object[] }>();
  await sandbox.change({ cards: { [MARIA]: [] } });
  // The cards are gone before the clock moves 25 days on, so the renewal falls due with nothing to
  // pay it and the plan is suspended.
  await sandbox.clock(Date.now() + 25 * 24 * 3_600_000);
  await openSignedIn(phone);
  await phone.phone('goTo', 'SubscriptionsTypeInfo', { data: plans[2] });
  await press(phone, 'Subscribe now!');
  await heading(phone, 'Subscription suspended');
  await press(phone, 'Check my subscription');
  await page.getByText('please add a card that can pay for it').waitFor();
  assert.equal(await page.getByText(/automatically renew|Subscription Perks/).filter({ visible: true }).count(), 0);
  await press(phone, 'Go to my cards');
  // The cards read at the start come back while their screen is open. The plan then goes on for
  // one charge of 399.
  await sandbox.change({ cards });
  await phone.phone('back');
  await page.getByText('Subscription Perks').filter({ visible: true }).waitFor();
  assert.deepEqual(await outcome(phone), ['Active', [399]]);
});

/**
 * Paths only; tapNotice puts the scheme before them. A name that isn't a key here fails type
 * checking.
 */
const notices = {
  failed: 'notif-unsuccessful-subscription-payment/5001/tok',
  suspended: 'notif-suspended-subscription-payment/5001',
  renewed: 'notifauto-renewal/5001',
};

async function tapNotice(steps: Phone, name: keyof typeof notices) {
  await push(steps, { data: { title: 'Your plan', body: 'See how it stands', link: `vlrplus://${notices[name]}` } });
  await steps.phone('tap');
}

journey('the notice of a late bill leads to the cards and to the plan, until a card has paid', lost, async (phone) => {
  const { page, sandbox } = phone;
  const { cards, subscriptions } = await sandbox.world<{ cards: object; subscriptions: Record<string, object[]> }>();
  const yesterday = new Date(Date.now() - 24 * 3_600_000).toISOString();
  // Due since yesterday and without a card: the bill is late, but the plan isn't suspended yet.
  await sandbox.change({ cards: { [MARIA]: [] }, subscriptions: { [MARIA]: [{ ...subscriptions[MARIA][0], expiry: yesterday, nextDate: yesterday }] } });
  await openSignedIn(phone);
  await tapNotice(phone, 'failed');
  await heading(phone, 'Subscription payment unsuccessful');
  await page.getByText('Essential 399').last().waitFor();
  await press(phone, 'View details');
  await page.getByText(/^Your plan has been due since/).waitFor();
  await press(phone, 'Go to my cards');
  await sandbox.change({ cards });
  // Two days on and with a card again, the late bill can be collected before the phone returns to
  // the plan.
  await sandbox.clock(Date.now() + 2 * 24 * 3_600_000);
  await phone.phone('back');
  await page.getByText(/^Your plan will automatically renew/).waitFor();

  // Old notices don't say any more what isn't so, nor what nobody knows.
  for (const notice of ['failed', 'suspended'] as const) {
    await phone.phone('goTo', 'Dashboard');
    // Holds through repeated requests until it is cleared. While the state is unknown, neither the
    // failed nor the suspended wording may show, whatever the notice said.
    await sandbox.rule({ name: 'subscriptionPlansCurrent', status: 502 });
    await tapNotice(phone, notice);
    await page.getByText('Network Error try again later').waitFor();
    assert.equal(await page.getByText(/has been suspended|Payment failed/).filter({ visible: true }).count(), 0);
    await sandbox.clearRules();
    await press(phone, 'Try again');
    await page.getByText(/^Your plan will automatically renew/).waitFor();
  }
  await tapNotice(phone, 'renewed');
  await heading(phone, 'Inclusions have been replenished!');
  await page.getByText('Essential 399').last().waitFor();
});

journey('the notice of a plan that has ended since names the day of its end, and no amount that nobody knows', {}, async (phone) => {
  const { page, sandbox } = phone;
  const { subscriptions } = await sandbox.world<{ subscriptions: Record<string, { status: object }[]> }>();
  const [held] = subscriptions[MARIA];
  // 04:00 UTC is noon eight hours ahead, the time awaited below. The stored end decides what is
  // shown, not the day on which the notice is tapped.
  const ended = { ...held, status: { ...held.status, id: 3, code: 'CANCELLED', description: 'Cancelled' }, unsubscribeDate: '2026-03-02T04:00:00.000Z' };
  await sandbox.change({ subscriptions: { [MARIA]: [ended] } });
  await openSignedIn(phone);
  await tapNotice(phone, 'suspended');
  await heading(phone, 'Unsubscribed successfully');
  await page.getByText('Monday, March 2, 2026 12:00 PM').waitFor();
  assert.equal(await page.getByText(/^₱/).filter({ visible: true }).count(), 0);
});

journey('an account is deleted after all its plans, also when the answer got lost, and never while they can’t be checked', lost, async (phone) => {
  const { page, sandbox } = phone;
  // With two plans, ending the first isn't enough: the deletion has to stop and ask for the
  // second.
  await holdPlans(phone, ESSENTIAL, ESSENTIAL);
  await phone.phone('goTo', 'DeleteProfileDetails');
  await sandbox.rule({ name: 'subscriptionPlansCurrent', status: 502 });
  await press(phone, 'Delete account');
  await page.getByText('Your plan could not be checked').waitFor();
  await sandbox.clearRules();
  await press(phone, 'Try again');
  await press(phone, 'Yes, unsubscribe me');
  await press(phone, 'Continue');
  await page.getByText('It has to end as well before your account is deleted.').waitFor();
  await press(phone, 'OK');
  await press(phone, 'Delete account');
  await press(phone, 'Yes, unsubscribe me');
  await press(phone, 'Continue');
  await page.getByRole('checkbox', { name: 'Duplicate account.' }).click();
  // This answer arrives but says no, once. The account must outlive it, with the plan already
  // cancelled and nothing charged.
  await sandbox.rule({ name: '/auth/deletion', times: 1, answer: { success: false } });
  await press(phone, 'Submit and Delete');
  await page.getByText('Failed to delete account').waitFor();
  await press(phone, 'OK');
  assert.deepEqual([await outcome(phone), await hasAccount(phone)], [['Cancelled', []], true]);
  // The deletion is carried out and its answer dropped, at each attempt, so the app has to find
  // out by other means that the account is gone.
  await page.route('**/auth/deletion', async (route) => {
    await route.fetch();
    return route.abort();
  });
  await press(phone, 'Submit and Delete');
  await page.getByText('Account deleted').waitFor();
  await page.getByRole('button', { name: 'Enter your mobile number' }).waitFor();
  assert.equal(await hasAccount(phone), false);
  // A key that is gone reads as undefined this way, where getItem would give null.
  assert.equal(await page.evaluate(() => localStorage['secure.refresh_token']), undefined);
});
