/*
 * Checks that hurried taps do not act on whatever comes up under the finger. A table lists pages
 * with the way to open each one, and a loop taps their main button twice at several pauses and
 * expects no charge in the backend. Two more journeys cover the first moments of an opened dialog
 * and the end of a call. The table's open functions run again in each round, so they have to work
 * from wherever the round before ended.
 */
import assert from 'node:assert/strict';

import { openDoctor } from '../booking/steps';
import { inCall, ON_DUTY, openPaid } from '../consultation/steps';
import { journey } from '../journey';
import type { Phone } from '../phone';
import { charges, MARIA, openSignedIn, tapAgain, typeCard } from '../steps';

/**
 * A string has to match the whole name, while exact does nothing for a regular expression. Of
 * several visible matches the last in the document is taken.
 */
const find = ({ page }: Phone, name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const tap = (phone: Phone, name: string | RegExp) => find(phone, name).click();

async function complain(phone: Phone) {
  await openDoctor(phone);
  await tap(phone, 'Book a consultation');
  await tap(phone, /^Video (consultation|Later)/);
  await tap(phone, /^Next free time/);
  await tap(phone, 'Continue');
  await phone.page.getByLabel('Reason for consultation').fill('Fever since last night.');
}

async function openCart(phone: Phone) {
  const now = new Date().toISOString();
  const line = { id: 'own', offerId: 'paracetamol-tablet-500mg-10.vlr', quantity: 2, centavos: 2525, consent: 'remove-item', branchId: 'vlr-quezon-city', createdAt: now, updatedAt: now };
  // The cart is written straight into the backend, so that no round has to shop for its item
  // first.
  await phone.sandbox.change({ carts: { [MARIA]: [line] } });
  await phone.phone('goTo', 'Cart');
  await phone.page.getByRole('checkbox', { name: /Quezon City/ }).click();
}

async function chooseCard(phone: Phone) {
  await tap(phone, 'Select payment option');
  await tap(phone, /^VISA/);
}

/** The address is asked about once, and the card stays chosen. */
async function firstOrder(phone: Phone) {
  await openCart(phone);
  await tap(phone, 'Proceed to Checkout');
  await tap(phone, 'Address is Updated');
  await chooseCard(phone);
}

async function openPackage(phone: Phone) {
  await phone.phone('goTo', 'ConciergeNav', { screen: 'ConciergeCheckout' });
  await chooseCard(phone);
}

/** Pages whose main button stands where the checkout has its own. */
const pages: { button: string; open: (phone: Phone) => Promise<unknown>; before?: (phone: Phone) => Promise<unknown> }[] = [
  { button: 'Continue', open: complain },
  {
    button: 'Subscribe now!',
    async open(phone) {
      // A first price is asked about before the checkout.
      const { plans } = await phone.sandbox.world<{ plans: object[] }>();
      // JSON leaves out a field that is undefined, so the plans are sent without a discountPeriod.
      await phone.sandbox.change({ plans: plans.map((plan) => ({ ...plan, discountPeriod: undefined })) });
      await phone.phone('goTo', 'Subscriptions');
      await tap(phone, /VeloraPlus.*View more/s);
    },
  },
  { button: 'Proceed to Checkout', before: firstOrder, open: openCart },
  {
    button: 'Apply',
    async open(phone) {
      await openPackage(phone);
      await tap(phone, 'Apply promo code');
      await phone.page.getByRole('textbox').last().fill('KALUSUGAN10');
    },
  },
  {
    button: 'Select ID',
    async open(phone) {
      await openPackage(phone);
      await tap(phone, 'Add ID');
      await tap(phone, /My PWD ID/);
    },
  },
  {
    button: 'Confirm',
    // Stops with the card typed but not confirmed, because that tap is the one under test.
    async open(phone) {
      await openPackage(phone);
      await tap(phone, 'Change payment');
      await tap(phone, /Credit\/Debit card/);
      await typeCard(phone, '4111111111111111');
    },
  },
  {
    button: 'Confirm Location',
    before: firstOrder,
    async open(phone) {
      await openCart(phone);
      // firstOrder has already answered the question about the address, so this leads directly to
      // the checkout, where the address can be pressed.
      await tap(phone, 'Proceed to Checkout');
      await tap(phone, /^(Home|Makati City)/);
      await phone.page.getByText('Search for a new location').click();
      await phone.page.getByRole('textbox').last().fill('Makati');
      await phone.page.getByText('Makati City', { exact: true }).filter({ visible: true }).first().click();
    },
  },
];

// Each row becomes a journey of its own, so a page that fails does not stop the others from being
// tried.
for (const { button, before, open } of pages) {
  journey(`two taps on "${button}" pay nothing`, {}, async (phone) => {
    // Its bank asks nobody: a press on the checkout's button is money.
    await phone.sandbox.change({ subscriptions: { [MARIA]: [] }, oneTimePlans: { [MARIA]: null }, cardTokens: { 'tok-maria-1': { number: '4111111111111111' } } });
    await openSignedIn(phone);
    // Runs once for the journey, whereas open runs again for each pause.
    await before?.(phone);
    for (const pause of [100, 400, 1000]) {
      await open(phone);
      await tapAgain(find(phone, button), pause);
      // The checkout is in front, and by now its button would pay.
      await find(phone, /^(Pay & )?confirm$/i).click({ trial: true });
      // The trial click waits until the button could be pressed but does not press it, so a charge
      // found here would come from the double taps.
      assert.equal((await charges(phone)).length, 0, `${pause} ms apart`);
    }
  });
}

/** Opens something and taps one of its buttons, again and again from its first moment on. */
const tapAtOnce = (phone: Phone, opener: string, name: string) =>
  find(phone, opener).evaluate(async (element: HTMLElement, name) => {
    // This runs inside the page, where no round trip to the test slows the taps. Waiting for a
    // frame gives about one tap for each picture.
    const next = () => new Promise((resolve) => requestAnimationFrame(resolve));
    // The button is looked up anew each time, since drawing the dialog again may have replaced the
    // element.
    const button = () => [...document.querySelectorAll('dialog [role=button], dialog button')].find(({ textContent }) => textContent?.includes(name));
    // On a busy machine the next picture may come late.
    const isThere = new Promise<number>((resolve) => {
      // The observer has to watch before the opener is clicked, or a dialog that comes at once
      // would be missed. Only its first call sets the time, as a promise settles once.
      new MutationObserver(() => button() && resolve(performance.now())).observe(document.body, { childList: true, subtree: true });
    });
    element.click();
    const opened = await isThere;
    // The 300 ms count from the moment the button was there and not from the click, so a slow
    // opening uses none of them up. At 60 pictures a second that makes about 18 taps.
    while (performance.now() - opened < 300) {
      // The place is measured for each tap because the dialog may still be moving. Had a tap
      // removed the button, this line would throw and the journey would fail.
      const { x, y, width, height } = button()!.getBoundingClientRect();
      // The click goes to whatever lies on top at the button's centre, as a finger's would, even
      // if something covers the button.
      document.elementFromPoint(x + width / 2, y + height / 2)?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
      await next();
    }
  }, name);

journey('a tap within 0.3 s accepts no service and picks no row', {}, async (phone) => {
  await openSignedIn(phone);
  await tapAtOnce(phone, 'Nursing Care', 'Continue');
  // What had been accepted would be gone.
  await tap(phone, 'Continue');
  await phone.page.getByRole('heading', { name: 'Nursing Care #' }).waitFor();
  await phone.phone('goTo', 'DoctorInformation', { _id: 'dermatology-1' });
  await tapAtOnce(phone, 'Book a consultation', 'Video');
  // The row can still be pressed, so none of the early taps has picked it and closed the choice.
  await tap(phone, /^Video/);
});

journey('two taps on "End call" leave the way back into the room', {}, async (phone) => {
  await openSignedIn(phone);
  await openPaid(phone, 'call', ON_DUTY, { status: 'started', conferenceData: { meetingId: 'REGULAR_VROOM', roomUrl: '/rooms/call#https://', chatUrl: null } });
  for (const pause of [100, 300]) {
    // Each round begins inside the room; the second gets there by the button that ended the first.
    await inCall(phone);
    await tapAgain(find(phone, 'End call'), pause);
    await tap(phone, 'Go back to consultation rooms');
  }
  // The loop proves the return only at the start of the next round, so the last return is checked
  // here.
  await inCall(phone);
});
