/*
 * Walks through the sign-up in the browser as the made-up person LIZA, from the telephone number
 * to the review of what was entered. reachReview runs the other steps in the order in which the
 * screens come, since each one starts where the one before has ended. fillProfile leaves its form
 * filled in but not sent, so its caller presses Next.
 */
import type { Journey } from '../journey';
import { heading, press, typeCode } from '../steps';
import { askForCode } from './person';

type Steps = Pick<Journey, 'page' | 'open' | 'sandbox'>;

export const LIZA = {
  number: '9181234567',
  mpin: '4826',
  firstName: 'Liza',
  lastName: 'Navarro',
  nickName: 'Liz',
  email: 'liza.navarro@example.com',
};

/** From the first screen to the registration of a number that nobody has. */
export async function verifyNumber(steps: Steps) {
  await askForCode(steps, LIZA.number);
  // The code is fetched after the request for it, as it is the last one that the sandbox holds for
  // this number.
  await typeCode(steps, await steps.sandbox.lastCode(LIZA.number));
  await press(steps, 'Next');
}

export async function chooseMpin(steps: Pick<Steps, 'page'>, mpin = LIZA.mpin) {
  for (const title of ['Create your 4-digit MPIN', 'Confirm your 4-digit MPIN']) {
    // Waiting for each title keeps the second entry from being typed into the first screen.
    await heading(steps, title);
    await typeCode(steps, mpin);
    await press(steps, 'Next');
  }
}

/** Fills in what the registration asks for, with a birthday 30 years ago. */
export async function fillProfile(steps: Steps, email = LIZA.email) {
  const { page } = steps;
  await heading(steps, 'Personal Information');
  await page.getByLabel('First Name').fill(LIZA.firstName);
  await page.getByLabel('Last Name').fill(LIZA.lastName);
  await page.getByLabel('Nickname').fill(LIZA.nickName);
  await page.getByRole('button', { name: /^Birthday/ }).click();
  // The keys go to whatever has the focus, so the slider needs it first; three presses of ten
  // years each make the 30.
  await page.getByRole('slider', { name: 'Year' }).focus();
  for (let decades = 0; decades < 3; decades++) await page.keyboard.press('PageUp');
  await press(steps, 'Okay');
  await page.getByRole('button', { name: /^Sex/ }).click();
  await page.getByRole('radio', { name: 'Female' }).click();
  // Without exact, Email would match the label of the confirmation field, too.
  await page.getByLabel('Email', { exact: true }).fill(email);
  await page.getByLabel('Confirm email address').fill(email);
  await page.getByRole('checkbox', { name: /I agree to the/ }).click();
}

/** From the first screen to the last look at what was entered. */
export async function reachReview(steps: Steps) {
  await verifyNumber(steps);
  await chooseMpin(steps);
  await fillProfile(steps);
  await press(steps, 'Next');
  await heading(steps, 'Review your personal information');
}
