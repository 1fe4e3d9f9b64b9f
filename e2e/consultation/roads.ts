/*
 * Lays out two consultations as data, one by video and one by chat. In each, `before` signs in,
 * books and stops at the receipt; `steps` then pairs an action in `go` with the text in `arrives`
 * that it should bring about. Several actions start by pressing away an error, so they can be run
 * again after a failed request. They share the open page and the sandbox, whose booking settings
 * are changed before the booking is made.
 */
import type { Phone } from '../phone';
import type { Road } from '../road';
import { choose, consultNow, describe, payBy } from '../booking/steps';
import { openSignedIn, press } from '../steps';

/** Whoever reads that something failed presses what is there for it. */
async function tryAgain({ page }: Phone) {
  // The order matters: an "OK" may close an alert and leave a "Try again" below it, which the
  // second round then presses. `isVisible` answers at once instead of waiting, so without an error
  // this does nothing.
  for (const name of ['OK', 'Try again']) {
    const button = page.getByRole('button', { name, exact: true }).last();
    if (await button.isVisible()) await button.click();
  }
}

/** The receipt, with the payment's sheet put away. */
async function atReceipt({ page }: Phone) {
  await page.getByRole('heading', { name: 'Transaction Success' }).waitFor();
  await page.keyboard.press('Escape');
}

/**
 * Can be repeated: once the waiting room is open the button is gone, and the click is skipped
 * instead of waiting for it.
 */
async function proceed(phone: Phone) {
  await tryAgain(phone);
  const button = phone.page.getByRole('button', { name: 'Proceed to waiting room' });
  if (await button.isVisible()) await button.click();
}

/** Nothing tells whether a rating has arrived, and the same one again says nothing new. */
const mayRepeat = ['AddDoctorRating'];

/**
 * The room is a page of its own inside an iframe, which locators of the outer page don't reach
 * into.
 */
const inRoom = async ({ page }: Phone, name: string) => page.frameLocator('iframe').getByRole('button', { name }).click();

const rate = [
  { go: (phone: Phone) => press(phone, 'Write Feedback'), arrives: 'How was your consultation?' },
  {
    async go(phone: Phone) {
      await tryAgain(phone);
      await phone.page.getByRole('radio', { name: 'Good' }).click();
      await press(phone, 'Submit');
    },
    arrives: 'Thank you for your feedback',
  },
];

export const roads: Road[] = [
  {
    name: 'whoever is on duty, by video',
    mayRepeat,
    async before(phone) {
      await openSignedIn(phone);
      await phone.sandbox.change({ booking: { answerAfter: 1 } });
      await phone.phone('goTo', 'OnDemand');
      await choose(phone, /^Consult Now/);
      await choose(phone, /^Video call a doctor/);
      await describe(phone);
      await phone.page.getByText('No payment needed').waitFor();
      await press(phone, 'Confirm');
      await atReceipt(phone);
    },
    steps: [
      { go: proceed, arrives: 'Video call' },
      {
        async go(phone) {
          await tryAgain(phone);
          await inRoom(phone, 'The doctor joins');
          await inRoom(phone, 'The doctor ends the consultation');
        },
        arrives: 'Consultation Success',
      },
      ...rate,
    ],
  },
  {
    name: 'a specialist, by chat',
    async before(phone) {
      await openSignedIn(phone);
      await phone.sandbox.change({ booking: { answerAfter: 2 } });
      await consultNow(phone, /^Chat now/);
      await press(phone, 'Got it');
      await payBy(phone, /^GCash/);
      await atReceipt(phone);
    },
    steps: [
      { go: proceed, arrives: 'Hello, I have read' },
      {
        // The box is filled and sent here, while `again` holds the bare `tryAgain`, which presses
        // a retry button but doesn't write the message a second time.
        async go(phone) {
          await tryAgain(phone);
          await phone.page.getByRole('textbox').last().fill('39 degrees now');
          await press(phone, 'Send');
        },
        again: tryAgain,
        arrives: '39 degrees now',
      },
      {
        async go({ sandbox }) {
          // The booking was made through the pages, so its id isn't known here. The first key of
          // the record is taken, which presumes that this road's consultation comes first in it.
          const { consultations } = await sandbox.world<{ consultations: Record<string, { _id: string }> }>();
          await sandbox.change({ consultations: { [Object.keys(consultations)[0]]: { status: 'completed' } } });
        },
        arrives: 'Consultation Success',
      },
    ],
  },
];
