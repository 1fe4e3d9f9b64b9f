/*
 * Lays out walks through booking, paying and cancelling as data. A road brings the phone to a
 * starting place with before, then takes its steps in order: go acts, arrives names what the
 * screen shows afterwards, and again is another way to act where a notice may stand in between.
 * The payment roads also carry purchase, which opens a checkout and gives the charges beside what
 * the consultations record as paid. A step starts from the screen that the one before it left, so
 * their order matters.
 */
import type { Phone } from '../phone';
import { fillIn } from '../records/steps';
import type { Road } from '../road';
import { charges, drawn, openSignedIn, press } from '../steps';
import { askForNow, choose, chooseMethod, chooseNextTime, consultations, consultNow, describe, DOCTOR, openDoctor, payBy, REASON } from './steps';

/** The last of a name is the one on the screen in front. */
const pressLast = (name: string) => (phone: Phone) => phone.page.getByRole('button', { name, exact: true }).last().click();

/** Whoever reads that something failed presses what is there for it. */
async function closeNotice({ page }: Phone) {
  // isVisible answers at once and doesn't wait, so a phone without a notice passes through
  // untouched. The second name is looked up after the first click, so two notices in a row can
  // both be closed.
  for (const name of ['OK', 'Got it']) {
    const button = page.getByRole('button', { name, exact: true }).last();
    if (await button.isVisible()) await button.click();
  }
}

const tryAgain = async (phone: Phone) => {
  // The notice goes first because it can lie over the button. If neither is there, nothing is
  // pressed and nothing fails.
  await closeNotice(phone);
  const again = phone.page.getByRole('button', { name: /Try again$/ }).last();
  if (await again.isVisible()) await again.click();
};

async function takeNextTime(phone: Phone) {
  await choose(phone, /^Next free time/);
  await pressLast('Continue')(phone);
}

const fillReason = { go: (phone: Phone) => phone.page.getByLabel('Reason for consultation').fill(REASON), arrives: 'Consultation Details' };

const reserve = {
  go: pressLast('Continue'),
  // Trying again may already have led on, and then no Continue is left to press. That failed click
  // is swallowed, so arrives alone tells whether the step worked.
  again: async (phone: Phone) => {
    await tryAgain(phone);
    await pressLast('Continue')(phone).catch(() => undefined);
  },
  arrives: 'Amount to pay',
};

/** Somebody who wants to pay presses whatever the screen offers for it. */
async function pay(phone: Phone) {
  // An absent text counts as hidden, so a first attempt passes at once. A payment that was already
  // sent gets up to 45 seconds to be confirmed before anything is pressed again.
  await phone.page.getByText(/being confirmed/).waitFor({ state: 'hidden', timeout: 45_000 });
  await drawn(phone);
  // The order follows the screens: close a notice, retry what failed, confirm the checkout, then
  // answer the question that this may raise. Names are matched with their case, so both spellings
  // of "Try again" are listed.
  for (const name of ['OK', 'Try Again', 'Try again', 'Pay & Confirm', 'Go on with it']) {
    const button = phone.page.getByRole('button', { name, exact: true }).last();
    // One that stays busy waits for an answer to the question above it.
    if (await button.isVisible()) await button.click({ timeout: 3000 }).catch(() => undefined);
  }
  // Unlike the clicks above, this one isn't caught: if the page with Pay never opens, the step
  // fails here.
  await phone.page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click();
}

async function openCheckout(phone: Phone, method: RegExp) {
  await consultNow(phone);
  await press(phone, 'Got it');
  await chooseMethod(phone, method);
}

/** For one consultation, which is sold once whatever happens to the app. Those that nobody has paid for cost nothing. */
const payment = (name: string, method: RegExp): Road => ({
  name,
  // Signing in belongs to before alone; open below expects a phone that is already signed in.
  before: (phone) => openSignedIn(phone).then(() => openCheckout(phone, method)),
  steps: [{ go: pay, arrives: /^(Transaction Success|Your consultation is waiting for you)$/ }],
  purchase: {
    open: (phone) => openCheckout(phone, method),
    // An unpaid consultation drops out, since flatMap spreads its empty list into nothing: one
    // paid with 720 and one unpaid give [720]. An amount of 0 stays in, as ?? replaces only null
    // and undefined.
    holds: async (phone) => ({ charges: await charges(phone), paid: (await consultations(phone)).flatMap(({ paid }) => paid?.amount ?? []) }),
  },
});

export const roads: Road[] = [
  {
    name: 'a specialist later',
    before: openSignedIn,
    steps: [
      { go: openDoctor, again: tryAgain, arrives: 'Book a consultation' },
      { go: (phone) => press(phone, 'Book a consultation'), arrives: 'How do you want to consult?' },
      { go: (phone) => choose(phone, /^Video (consultation|Later)/), arrives: 'Please select from the available date and time' },
      { go: takeNextTime, again: (phone) => tryAgain(phone).then(() => takeNextTime(phone)), arrives: 'Who is this consultation for?' },
      fillReason,
      reserve,
    ],
  },
  {
    name: 'a specialist now, for a child',
    before: async (phone) => {
      await openSignedIn(phone);
      // The doctor has to be on demand before the first step opens the profile, which is expected
      // to say "Available now".
      await phone.sandbox.change({ doctors: { [DOCTOR]: { isOnDemand: true } } });
    },
    steps: [
      { go: openDoctor, again: tryAgain, arrives: 'Available now' },
      {
        go: (phone) => askForNow(phone),
        again: (phone) => tryAgain(phone).then(() => askForNow(phone)),
        arrives: 'Who is this consultation for?',
      },
      { go: (phone) => choose(phone, /Change$/), again: tryAgain, arrives: 'Lucas Santos' },
      { go: (phone) => choose(phone, /Lucas Santos/), arrives: 'Dependent' },
      { go: (phone) => phone.page.getByRole('switch', { name: 'With Medical certificate' }).click(), arrives: '₱890.00' },
      fillReason,
      reserve,
    ],
  },
  {
    name: 'another time for a child who is added on the way',
    before: async (phone) => {
      await openSignedIn(phone);
      await openDoctor(phone);
      await chooseNextTime(phone);
    },
    steps: [
      { go: (phone) => choose(phone, /Change$/), again: tryAgain, arrives: 'Add new dependent' },
      { go: (phone) => press(phone, 'Add new dependent').then(() => fillIn(phone, 'Beatriz')), again: closeNotice, arrives: 'Add dependent profile' },
      { go: pressLast('Save'), again: (phone) => closeNotice(phone).then(() => pressLast('Save')(phone)), arrives: 'Beatriz Santos' },
      fillReason,
      { go: ({ phone }) => phone('back'), arrives: 'Please select from the available date and time' },
      { go: pressLast('Continue'), arrives: 'Beatriz Santos' },
      reserve,
      // In the checkout.
      { go: closeNotice, arrives: 'Beatriz Santos' },
    ],
  },
  {
    name: 'whoever is on duty',
    before: openSignedIn,
    steps: [
      { go: ({ phone }) => phone('goTo', 'OnDemand'), again: tryAgain, arrives: 'The Doctor is in' },
      { go: (phone) => choose(phone, /^Consult Now/), again: tryAgain, arrives: 'Video call a doctor' },
      { go: (phone) => choose(phone, /^Video call a doctor/), arrives: 'Who is this consultation for?' },
      fillReason,
      reserve,
    ],
  },
  payment('the payment, by card', /^VISA/),
  payment('the payment, by wallet', /^GCash/),
  {
    name: 'a booking is cancelled',
    async before(phone) {
      await openSignedIn(phone);
      await phone.sandbox.change({ booking: { answerAfter: 1 } });
      await openDoctor(phone);
      await chooseNextTime(phone);
      await describe(phone);
      await payBy(phone, /^GCash/);
      await phone.page.getByText('Your booking has been confirmed!').waitFor();
      // Escape closes the confirmation, so that the first step can reach Cancel Schedule.
      await phone.page.keyboard.press('Escape');
    },
    steps: [
      { go: (phone) => press(phone, 'Cancel Schedule'), arrives: 'An emergency came up' },
      {
        async go(phone) {
          await closeNotice(phone);
          await phone.page.getByRole('radio', { name: 'An emergency came up' }).click();
          // The page behind has a button of the same name, the one pressed in the step before, so
          // the search stays inside the dialog.
          await phone.page.getByRole('dialog').getByRole('button', { name: 'Cancel Schedule' }).click();
        },
        arrives: 'Booking Cancelled',
      },
    ],
  },
];
