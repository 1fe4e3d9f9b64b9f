/*
 * Helpers that take a page through the questions of a sign-in and look at what the backend and the
 * page keep of it. The page helpers wait for a control, fill it in and press on, so they have to
 * be called in the order of the screens: askForCode ends at the code's entry, and the birthday is
 * answered before the last name. The backend helpers go around the page to the sandbox.
 */
import assert from 'node:assert/strict';

import type { Journey } from '../journey';

type Steps = Pick<Journey, 'page' | 'open' | 'sandbox'>;

type Accounts = { accounts: Record<string, { profile: { firstName: string; nickname: string; emailAddress: string } }> };

/** Who somebody is by the backend. */
export const profileOf = async ({ sandbox }: Pick<Journey, 'sandbox'>, number: string) => (await sandbox.world<Accounts>()).accounts[number].profile;

/** Whether it is the account's MPIN. A wrong one counts as a try. */
export async function isMpin({ sandbox }: Pick<Journey, 'sandbox'>, number: string, pin: string): Promise<boolean> {
  // Sent from the test's own process, so neither the page's routes nor its stored session take
  // part.
  const body = JSON.stringify({ mobileNumber: { countryCode: '63', number }, pin });
  const reply = await fetch(`${sandbox.origin}/auth/login`, { method: 'POST', headers: { 'content-type': 'application/json' }, body });
  return (await reply.json()).success;
}

/** From the first screen to the code's entry. */
export async function askForCode({ page, open }: Steps, number: string) {
  await open();
  await page.getByRole('button', { name: 'Get Started' }).click();
  await page.getByRole('button', { name: 'Enter your mobile number' }).click();
  await page.getByLabel('Mobile number').fill(number);
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByText('We have sent the OTP to your mobile number ending in').waitFor();
}

/** Turns the wheel's columns by the arrow keys, one after the other has come to rest. */
async function chooseBirthday({ page }: Pick<Journey, 'page'>, date: string) {
  const [year, month, day] = date.split('-').map(Number);
  // Rows count from zero, the years from 1900: 1990-03-07 gives the rows 90, 2 and 6.
  for (const [label, row] of [['Year', year - 1900], ['Month', month - 1], ['Day', day - 1]] as const) {
    const column = page.getByRole('slider', { name: label });
    const away = async () => row - Number(await column.getAttribute('aria-valuenow'));
    await column.focus();
    // The distance is measured anew after each round, so presses that the wheel swallowed are made
    // up for. From row 95 to row 90 it is -5, which makes five presses of ArrowUp; a column that
    // is right already gets none.
    for (let left = await away(); left !== 0; left = await away()) {
      for (let n = 0; n < Math.abs(left); n++) await page.keyboard.press(left < 0 ? 'ArrowUp' : 'ArrowDown');
      await page.waitForTimeout(600);
    }
  }
}

export async function answerBirthday(steps: Pick<Journey, 'page'>, birthday: string) {
  await steps.page.getByText('When is your birthday?').waitFor();
  await chooseBirthday(steps, birthday);
  await steps.page.getByRole('button', { name: 'Continue' }).click();
}

export async function answerLastName({ page }: Pick<Journey, 'page'>, lastName: string) {
  await page.getByRole('textbox', { name: 'Last name' }).fill(lastName);
  await page.getByRole('button', { name: 'Continue' }).last().click();
}

export async function answerQuestions(steps: Pick<Journey, 'page'>, birthday: string, lastName: string) {
  await answerBirthday(steps, birthday);
  await answerLastName(steps, lastName);
}

/** Nothing secret that was typed may stand where others can read it. Tokens are random: digits in them mean nothing. */
export async function assertNoTrace({ page, phone }: Pick<Journey, 'page' | 'phone'>, logs: string[], ...secrets: string[]) {
  const storage = await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }, window.history.state]));
  // The port is cut from the address because its digits could contain a short secret by chance:
  // 1234 stands in localhost:12345.
  const places = {
    address: page.url().replace(/:\d+/, ''),
    storage: storage.replace(/eyJ[\w.-]+/g, ''),
    events: JSON.stringify(await phone('events')),
    log: logs.join('\n'),
  };
  for (const [place, text] of Object.entries(places)) {
    // A plain search for the text, so an empty secret would be found everywhere and fail.
    for (const secret of secrets) assert(!text.includes(secret), `"${secret}" stands in the ${place}: ${text}`);
  }
}
