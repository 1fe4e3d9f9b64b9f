/*
 * A table of the roads through signing in, registering and renewing an MPIN, written as data. A
 * step says what to do, which text shows that it has arrived and, where repeating all of it would
 * not fit, what to do again after a failure. Steps rely on the screen at which the one before them
 * arrived, and `before` prepares what a road takes for granted. The functions above the table are
 * shared by its steps and leave the waiting for the arrival to whoever walks the road.
 */
import type { Phone } from '../phone';
import type { Road } from '../road';
import { closeAlert, JOSE, MARIA, openWithSession, press, pressPad, typeCode } from '../steps';
import { answerQuestions, isMpin, profileOf } from './person';
import { chooseMpin, fillProfile, LIZA } from './steps';

/** Whoever meets a failure at a code asks for another one as soon as that is open, and tries the same one until then. */
const tryCodeAgain = async (phone: Phone) => {
  const resend = phone.page.getByRole('button', { name: 'Resend New Code' });
  // The button is open only when the countdown has ended. Until then the code in the field is
  // still the one to send, so pressing Next is enough.
  if (await resend.isEnabled()) {
    await resend.click();
    // The countdown shows that another code is on its way. Only then is the last code read, or the
    // old one would be typed again.
    await phone.page.getByText('New request in').waitFor();
    await phone.page.waitForTimeout(500);
    await enterCode(phone);
  } else await phone.page.getByRole('button', { name: 'Next' }).last().click();
};

async function enterCode(phone: Phone) {
  // Asked for without a number, the last code can be one sent by e-mail too, so the same step
  // serves both kinds.
  await typeCode(phone, await phone.sandbox.lastCode());
  await phone.page.getByRole('button', { name: 'Next' }).last().click();
}

/**
 * An alert left by a failed try would lie over the button. The first try comes through here as
 * well, when there is none to close.
 */
const next = async (phone: Phone) => {
  await closeAlert(phone);
  await phone.page.getByRole('button', { name: 'Next' }).last().click();
};

const submit = async (phone: Phone) => {
  await closeAlert(phone);
  await press(phone, 'Submit');
};

/**
 * Cleared first because a failed try may leave digits behind: after a leftover 12, the pad would
 * be full with 1212 before the MPIN was complete.
 */
const typeMpin = (mpin: string) => async (phone: Phone) => {
  await press(phone, 'Clear');
  await pressPad(phone, mpin);
};

const start = { go: (phone: Phone) => phone.open(), arrives: 'Get Started' };

/**
 * The number stays in its field after a failure, so trying again only sends it once more.
 */
const askForCode = (number: string) => ({
  go: async (phone: Phone) => {
    await press(phone, 'Get Started');
    await press(phone, 'Enter your mobile number');
    await phone.page.getByLabel('Mobile number').fill(number);
    await next(phone);
  },
  again: next,
  arrives: 'We have sent the OTP',
});

export const roads: Road[] = [
  {
    name: 'sign-in',
    steps: [
      start,
      askForCode(MARIA),
      { go: enterCode, again: tryCodeAgain, arrives: 'Never share your MPIN with anyone' },
      { go: typeMpin('1234'), arrives: 'Easier and faster login with biometrics' },
    ],
  },
  {
    name: 'registration',
    steps: [
      start,
      askForCode(LIZA.number),
      { go: enterCode, again: tryCodeAgain, arrives: 'Create your 4-digit MPIN' },
      { go: (phone) => chooseMpin(phone), arrives: 'Personal Information' },
      {
        // Filling in happens once. A second try relies on the form having kept its entries and
        // just presses Next.
        go: async (phone) => {
          await fillProfile(phone);
          await next(phone);
        },
        again: next,
        arrives: 'Review your personal information',
      },
      {
        go: submit,
        arrives: 'You are now registered to',
        correction: {
          // From the review back to the form, then two pages further to the MPIN. The way forward
          // types only the new MPIN, for the form still holds the rest with the new nickname.
          async go(phone) {
            await closeAlert(phone);
            await press(phone, 'Go back and edit');
            await phone.page.getByLabel('Nickname').fill('Liza');
            for (let pages = 0; pages < 2; pages += 1) await press(phone, 'Go back');
            await chooseMpin(phone, '9999');
            await next(phone);
            await submit(phone);
          },
          // Both changes are read from the backend and joined into one text. If the nickname had
          // arrived but the old MPIN had stayed, it would be "Liza false".
          stored: async (phone) => `${(await profileOf(phone, LIZA.number)).nickname} ${await isMpin(phone, LIZA.number, '9999')}`,
          is: 'Liza true',
        },
      },
      { go: (phone) => press(phone, 'Okay, got it!'), arrives: 'Easier and faster login with biometrics' },
    ],
  },
  {
    name: 'quick sign-in',
    before: openWithSession,
    steps: [
      { go: (phone) => phone.open(), arrives: 'Never share your MPIN with anyone' },
      { go: typeMpin('1234'), arrives: 'Easier and faster login with biometrics' },
    ],
  },
  {
    name: 'e-mail verification',
    // Goes through the pad and puts off the offer of biometrics, since the road begins at the
    // reminder behind them.
    before: async (phone) => {
      await openWithSession(phone, JOSE);
      await typeMpin('1234')(phone);
      await press(phone, 'Enable later');
    },
    steps: [
      { go: (phone) => press(phone, 'Verify your email address now'), arrives: 'Check your inbox' },
      { go: (phone) => press(phone, 'Okay'), arrives: 'We have sent the OTP to your email' },
      { go: enterCode, again: tryCodeAgain, arrives: 'Email Verified!' },
    ],
  },
  {
    name: 'forgotten MPIN',
    before: openWithSession,
    steps: [
      {
        go: (phone) => press(phone, 'Forgot MPIN?'),
        // The sheet may be open already without its choices, so it is closed before it is asked
        // for again.
        again: async (phone) => {
          await press(phone, 'Close');
          await press(phone, 'Forgot MPIN?');
        },
        arrives: 'Proceed, send via SMS',
      },
      { go: (phone) => press(phone, 'Proceed, send via SMS'), arrives: 'We have sent the OTP' },
      { go: enterCode, again: tryCodeAgain, arrives: 'When is your birthday?' },
      {
        go: (phone) => answerQuestions(phone, '1990-03-07', 'Santos'),
        // Both answers are still in place; only the last question is sent again.
        again: (phone) => phone.page.getByRole('button', { name: 'Continue' }).last().click(),
        arrives: 'Create your 4-digit MPIN',
      },
      {
        go: async (phone) => {
          await typeCode(phone, '5830');
          await next(phone);
          // Both entries are typed in the same way. Without this wait the second one could still
          // go into the first screen.
          await phone.page.getByText('Confirm your 4-digit MPIN').waitFor();
          await typeCode(phone, '5830');
          await next(phone);
        },
        again: next,
        arrives: 'MPIN Updated',
      },
      { go: (phone) => press(phone, 'Login using your new MPIN'), arrives: 'Never share your MPIN with anyone' },
      { go: typeMpin('5830'), arrives: 'Easier and faster login with biometrics' },
    ],
  },
];
