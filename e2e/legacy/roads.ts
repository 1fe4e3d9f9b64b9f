/*
 * Describes the migration as tables of steps for three cases: a new account, one that is here
 * already, and going on without the earlier one. A step pairs an action with the text that shows
 * its arrival and, where needed, another action for a repeat, or a correction with the value that
 * must then be stored. The helpers return functions, so nothing touches a phone until a step is
 * run. `move` builds on `lookUp`, which the third road uses too, with a name that fits nobody.
 */
import { answerBirthday, answerLastName, isMpin, profileOf } from '../auth/person';
import type { Phone } from '../phone';
import type { Road } from '../road';
import { closeAlert } from '../steps';
import { beginMigration, createAnotherMpin, createMpin, pressLast } from './steps';

/**
 * Serves both as a first go and as a repeat after a failure, when an alert may still lie over the
 * button.
 */
const press = (name: string) => async (phone: Phone) => {
  await closeAlert(phone);
  await pressLast(phone, name);
};

/** The way here is gone by the sign-in's own roads. */
const verified = (number: string) => (phone: Phone) => beginMigration(phone, number);

/** Both questions; `end` shows what the backend makes of the answers. */
const lookUp = (birthday: string, lastName: string, end: string) => [
  { go: press('Continue'), arrives: 'When is your birthday?' },
  { go: (phone: Phone) => answerBirthday(phone, birthday), again: press('Continue'), arrives: 'What is your last name?' },
  { go: (phone: Phone) => answerLastName(phone, lastName), again: press('Continue'), arrives: end },
];

async function confirm(phone: Phone) {
  await phone.page.getByRole('checkbox', { name: /I agree to the/ }).click();
  await pressLast(phone, 'Confirm');
}

/** Whoever reads that the migration failed goes back and confirms again. */
async function confirmAgain(phone: Phone) {
  // isVisible answers at once, without waiting: from the failure screen this goes back first, on
  // the summary it is skipped. The box is left alone, since another click would untick it.
  const tryAgain = phone.page.getByRole('button', { name: 'Try again' }).filter({ visible: true });
  if (await tryAgain.isVisible()) await tryAgain.click();
  await pressLast(phone, 'Confirm');
}

async function correctNickname(phone: Phone) {
  const tryAgain = phone.page.getByRole('button', { name: 'Try again' }).filter({ visible: true });
  if (await tryAgain.isVisible()) await tryAgain.click();
  await pressLast(phone, 'Edit profile information');
  await phone.page.getByLabel('Nickname').fill('Neo');
  await pressLast(phone, 'Next');
  await pressLast(phone, 'Confirm');
}

async function continueSubscription(phone: Phone) {
  const keep = phone.page.getByRole('button', { name: 'Continue this subscription' });
  // The step before may end on either screen. If the MPIN is asked for already, this button isn't
  // there and nothing needs doing.
  if (await keep.isVisible()) await keep.click();
}

const move = (number: string, birthday: string, lastName: string) => [
  ...lookUp(birthday, lastName, 'We require you to enter your email address'),
  { go: press('Continue'), arrives: 'We will migrate the following' },
  {
    go: confirm,
    again: confirmAgain,
    arrives: 'Your account is now ready!',
    correction: { go: correctNickname, stored: async (phone: Phone) => (await profileOf(phone, number)).nickname, is: 'Neo' },
  },
  { go: press('Create new MPIN'), arrives: 'Create your 4-digit Mobile PIN' },
  {
    // The first choice and its correction differ, so isMpin can hold for 1357 only once 2468 has
    // been replaced.
    go: (phone: Phone) => createMpin(phone, '2468'),
    again: press('Continue'),
    arrives: 'Activities',
    correction: { go: (phone: Phone) => closeAlert(phone).then(() => createAnotherMpin(phone, '1357')), stored: (phone: Phone) => isMpin(phone, number, '1357'), is: true },
  },
];

export const roads: Road[] = [
  { name: 'a new account', before: verified('9175550105'), steps: move('9175550105', '1975-05-12', 'Bautista') },
  {
    name: 'an account that is here',
    before: verified('9175550107'),
    steps: move('9175550107', '1988-08-30', 'Aquino'),
    // Into the same account, with the same words.
    mayRepeat: ['MigrationUpdateUserProfile'],
  },
  {
    name: 'without the earlier account',
    before: verified('9175550108'),
    steps: [
      ...lookUp('1969-02-01', 'Nobody', 'We cannot find your account'),
      // Where the operator doesn't answer, nothing is asked.
      { go: press('Create a new account'), arrives: /Active subscription via Orbina|Create your 4-digit MPIN/ },
      { go: continueSubscription, arrives: 'Create your 4-digit MPIN' },
    ],
  },
];
