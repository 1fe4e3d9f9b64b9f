import assert from 'node:assert/strict';

import type { Journey } from '../journey';

export const MARIA = '9175550101';
export const JOSE = '9175550102';

type Steps = Pick<Journey, 'page' | 'open' | 'sandbox'>;

/** Waits for a code's field to take the focus by itself and types into it. */
export async function typeCode({ page }: Pick<Journey, 'page'>, digits: string) {
  await page.locator('input:focus').waitFor({ state: 'attached' });
  await page.keyboard.type(digits);
}

export async function pressPad({ page }: Pick<Journey, 'page'>, digits: string) {
  for (const digit of digits) await page.getByRole('button', { name: digit, exact: true }).click();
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

/** Opens the app on a phone that holds a session of the person already. */
export async function openWithSession({ page, open, sandbox }: Steps, number = MARIA) {
  await open();
  const post = (path: string, body: object) =>
    page.evaluate(
      async ([to, json]) => (await fetch(to, { method: 'POST', headers: { 'content-type': 'application/json' }, body: json })).json(),
      [path, JSON.stringify(body)] as const,
    );
  const mobileNumber = { countryCode: '63', number };
  await post('/auth/otp', { mobileNumber });
  const { registration } = await post('/auth/otp/verify', { mobileNumber, otp: await sandbox.lastCode(number) });
  await page.evaluate(
    ([{ access_token, refresh_token }, stored]) => {
      localStorage.setItem('secure.access_token', access_token);
      localStorage.setItem('secure.refresh_token', refresh_token);
      localStorage.setItem('secure.mobile_number', stored);
    },
    [registration.token, JSON.stringify(mobileNumber)] as const,
  );
  await open();
  await page.getByText('Never share your MPIN with anyone').waitFor();
}

/** Turns the wheel's columns by the arrow keys, one after the other has come to rest. */
async function chooseBirthday({ page }: Pick<Journey, 'page'>, date: string) {
  const [year, month, day] = date.split('-').map(Number);
  for (const [label, row] of [['Year', year - 1900], ['Month', month - 1], ['Day', day - 1]] as const) {
    const column = page.getByRole('slider', { name: label });
    const away = async () => row - Number(await column.getAttribute('aria-valuenow'));
    await column.focus();
    for (let left = await away(); left !== 0; left = await away()) {
      for (let n = 0; n < Math.abs(left); n++) await page.keyboard.press(left < 0 ? 'ArrowUp' : 'ArrowDown');
      await page.waitForTimeout(600);
    }
  }
}

export async function answerQuestions(steps: Pick<Journey, 'page'>, birthday: string, lastName: string) {
  const { page } = steps;
  await page.getByText('When is your birthday?').waitFor();
  await chooseBirthday(steps, birthday);
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('textbox', { name: 'Last name' }).fill(lastName);
  await page.getByRole('button', { name: 'Continue' }).last().click();
}

/** Nothing secret that was typed may stand where others can read it. Tokens are random: digits in them mean nothing. */
export async function assertNoTrace({ page, phone }: Pick<Journey, 'page' | 'phone'>, logs: string[], ...secrets: string[]) {
  const storage = await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }, window.history.state]));
  const places = {
    address: page.url().replace(/:\d+/, ''),
    storage: storage.replace(/eyJ[\w.-]+/g, ''),
    events: JSON.stringify(await phone('events')),
    log: logs.join('\n'),
  };
  for (const [place, text] of Object.entries(places)) {
    for (const secret of secrets) assert(!text.includes(secret), `"${secret}" stands in the ${place}: ${text}`);
  }
}
