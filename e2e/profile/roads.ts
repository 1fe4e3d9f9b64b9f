/*
 * Describes trips through a signed-in member's profile as data: a new name, e-mail address or
 * MPIN, the consents, and signing out. A road signs in through before and then lists its steps,
 * where go acts, arrives is the text to be seen afterwards, and again, where given, is what to do
 * on a repeat. A correction enters a second value, and its stored and is tell what must be kept in
 * the end. Each step starts from the page the one before it reached, so their order matters.
 */
import { answerQuestions, isMpin, profileOf } from '../auth/person';
import type { Phone } from '../phone';
import type { Road } from '../road';
import { closeAlert, MARIA, openSignedIn, press, pressPad, typeCode } from '../steps';

const goTo = (route: string) => ({ phone }: Phone) => phone('goTo', route);

/** Answers an alert, asks again where a page offers it, or taps. */
const tap = (name: string) => async (phone: Phone) => {
  const { page } = phone;
  await closeAlert(phone);
  const again = page.getByRole('button', { name: 'Try again' }).filter({ visible: true });
  // count() does not wait, so what is visible at this moment decides. Where "Try again" shows, the
  // named button is not pressed in this call.
  if (await again.count()) return again.last().click({ timeout: 3000 });
  return page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click({ timeout: 3000 });
};

const typeMpin = async (phone: Phone) => {
  // Digits left over from an earlier attempt would otherwise count towards the four.
  await press(phone, 'Clear');
  await pressPad(phone, '1234');
};

/** A code whose answer got lost may be used up. */
async function askForAnotherCode(phone: Phone) {
  const resend = phone.page.getByRole('button', { name: 'Resend New Code' });
  // While no new code can be asked for, the one already typed is sent once more.
  if (!(await resend.isEnabled())) return tap('Next')(phone);
  await resend.click();
  await phone.page.getByText('New request in').waitFor();
  await phone.page.waitForTimeout(500);
  await typeCode(phone, await phone.sandbox.lastCode(MARIA));
  return tap('Next')(phone);
}

async function saveName(phone: Phone, name: string) {
  // tap closes an alert too, but only after the field is filled, and the field has to be reachable
  // before that.
  await closeAlert(phone);
  await phone.page.getByLabel('First Name').fill(name);
  await tap('Save')(phone);
}

async function saveAddress(phone: Phone, address: string) {
  await closeAlert(phone);
  await phone.page.getByRole('textbox', { name: 'Email address' }).fill(address);
  await tap('Continue')(phone);
}

async function chooseMpin(phone: Phone, mpin: string) {
  await typeCode(phone, mpin);
  await tap('Next')(phone);
  // Both pages take four digits. Without this wait the second entry could still land on the first
  // page.
  await phone.page.getByText('Confirm your 4-digit MPIN').waitFor();
  await typeCode(phone, mpin);
  await tap('Next')(phone);
}

const details = { go: goTo('ProfileDetails'), again: tap('Edit'), arrives: 'Account Information' };

export const roads: Road[] = [
  {
    name: 'a new name',
    before: (phone) => openSignedIn(phone),
    steps: [
      { go: goTo('Profile'), again: tap('My Profile'), arrives: 'Maria Santos' },
      { go: tap('My Profile'), arrives: 'Maria Lopez Santos' },
      { go: tap('Edit'), arrives: 'Edit profile details' },
      {
        // The pattern in arrives takes both "Rosa Lopez Santos" and "Rose Lopez Santos", as the
        // page may show the first value or the corrected one. What is stored must be exactly
        // "Rose".
        go: (phone) => saveName(phone, 'Rosa'),
        again: tap('Save'),
        arrives: /^Ro(sa|se) Lopez Santos/,
        correction: { go: (phone) => saveName(phone, 'Rose'), stored: async (phone) => (await profileOf(phone, MARIA)).firstName, is: 'Rose' },
      },
    ],
  },
  {
    name: 'another e-mail address',
    before: (phone) => openSignedIn(phone),
    steps: [
      details,
      { go: tap('Update Email Address'), arrives: 'Enter MPIN' },
      { go: typeMpin, arrives: 'Enter your email address' },
      {
        go: (phone) => saveAddress(phone, 'maria@example.org'),
        arrives: /^maria@example\.(org|net)/,
        correction: {
          go: (phone) => saveAddress(phone, 'maria@example.net'),
          stored: async (phone) => (await profileOf(phone, MARIA)).emailAddress,
          is: 'maria@example.net',
        },
      },
    ],
  },
  {
    name: 'a new MPIN',
    before: (phone) => openSignedIn(phone),
    steps: [
      details,
      { go: tap('Update MPIN'), arrives: 'ending in' },
      {
        async go(phone) {
          await typeCode(phone, await phone.sandbox.lastCode(MARIA));
          await tap('Next')(phone);
        },
        again: askForAnotherCode,
        arrives: 'When is your birthday?',
      },
      { go: (phone) => answerQuestions(phone, '1990-03-07', 'Santos'), again: tap('Continue'), arrives: 'Create your 4-digit MPIN' },
      {
        go: (phone) => chooseMpin(phone, '5830'),
        again: tap('Next'),
        arrives: 'MPIN updated',
        correction: {
          async go(phone) {
            await tap('Go back')(phone);
            await phone.page.getByText('Create your 4-digit MPIN').waitFor();
            // Key presses go to whatever has the focus, so an input must have it before anything
            // is erased. It need only be attached, not visible.
            await phone.page.locator('input:focus').waitFor({ state: 'attached' });
            // Runs for digits 4, 3, 2 and 1: one Backspace for each digit of the first MPIN.
            for (let digits = 4; digits > 0; digits -= 1) await phone.page.keyboard.press('Backspace');
            await chooseMpin(phone, '6920');
          },
          stored: (phone) => isMpin(phone, MARIA, '6920'),
          is: true,
        },
      },
    ],
  },
  {
    name: 'consents',
    before: (phone) => openSignedIn(phone),
    steps: [
      { go: goTo('Consent'), again: tap('Save'), arrives: 'Send me special offers' },
      {
        async go(phone) {
          // This click toggles the box, so it belongs to go alone. The repeat presses just Save,
          // since a second click would take the choice back.
          await phone.page.getByRole('checkbox').first().click();
          await tap('Save')(phone);
        },
        again: tap('Save'),
        arrives: 'Consent updated!',
      },
    ],
  },
  {
    name: 'signing out',
    before: (phone) => openSignedIn(phone),
    steps: [
      { go: goTo('Profile'), again: tap('My Profile'), arrives: 'Maria Santos' },
      { go: tap('Log out'), arrives: 'Are you sure you want to logout' },
      { go: tap('Log out'), arrives: 'Enter your mobile number' },
    ],
  },
];
