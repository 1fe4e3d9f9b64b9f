// What journeys of several areas do.
import { isDeepStrictEqual } from 'node:util';

import type { Locator, Route } from 'playwright-core';

import type { Phone } from './phone';

export const MARIA = '9175550101';
export const JOSE = '9175550102';

type Page = Pick<Phone, 'page'>;

export const press = ({ page }: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

export const heading = ({ page }: Page, name: string | RegExp) => page.getByRole('heading', { name }).waitFor();

/** A few pictures later, however long a busy machine takes to draw them. */
export const drawn = ({ page }: Page) =>
  page.evaluate(async () => {
    for (let pictures = 0; pictures < 10; pictures += 1) await new Promise(requestAnimationFrame);
  });

/** A receipt takes neither press nor back key before somebody has read it: a second by the page's own time, which a busy machine holds up as well. */
export async function read({ page }: Page) {
  await drawn({ page });
  await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  await drawn({ page });
}

/** Presses and looks away at once: what shows then isn't read, however long the machine takes. */
export const pressUnseen = ({ page }: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).evaluate((button: HTMLElement) => {
    button.click();
    (window.phone.appState as (state: string) => void)('background');
  });

/** Turns the wheel until something moves: a list that has just appeared may miss the first turn. The other turns follow at once. */
export async function scroll({ page }: Page, by: number, turns = 1) {
  const position = () => page.evaluate(() => [...document.querySelectorAll('*')].reduce((sum, { scrollTop }) => sum + scrollTop, 0));
  const before = await position();
  await page.mouse.move(200, 500);
  do {
    await page.mouse.wheel(0, by);
    await drawn({ page });
  } while ((await position()) === before);
  for (let turn = 1; turn < turns; turn += 1) await page.mouse.wheel(0, by);
}

/** Where something stands, once it has come to rest. */
export async function placeOf(locator: Locator) {
  for (let before = null; ; await drawn({ page: locator.page() })) {
    const place = await locator.boundingBox();
    if (place && isDeepStrictEqual(place, before)) return place;
    before = place;
  }
}

/** The next request with this word in its address or body waits until the journey lets it go; its answer has been drawn then. */
export async function hold({ page }: Page, word: string) {
  let held: Route | undefined;
  await page.route('**/*', (route) => {
    if (held || !(route.request().url() + route.request().postData()).includes(word)) return route.fallback();
    held = route;
  });
  return async () => {
    while (!held) await page.waitForTimeout(50);
    await held.continue();
    await (await held.request().response())?.finished();
    await drawn({ page });
  };
}

/** A push arrives, and the phone shows it. */
export async function push({ phone, page }: Pick<Phone, 'page' | 'phone'>, message: object) {
  const shown = async () => ((await phone('notifications')) as unknown[]).length;
  const before = await shown();
  await phone('push', message);
  while ((await shown()) === before) await page.waitForTimeout(50);
}

/** Waits for a code's field to take the focus by itself and types into it. */
export async function typeCode({ page }: Page, digits: string) {
  await page.locator('input:focus').waitFor({ state: 'attached' });
  await page.keyboard.type(digits);
}

export async function pressPad(steps: Page, digits: string) {
  for (const digit of digits) await press(steps, digit);
}

/** Home has heard all that it tells by itself: it asks for the person's activities last. */
async function heard({ page }: Page) {
  const asked = await page.waitForRequest((request) => Boolean(request.postData()?.includes('getUserActivities')));
  await (await asked.response())?.finished();
}

/** Among the ways to pay: a card for this payment alone, which its bank will decline. */
export async function enterDeclinedCard(steps: Page) {
  await steps.page.getByRole('button', { name: 'Credit/Debit card' }).last().click();
  await typeCard(steps, '5200000000008000');
  await press(steps, 'Confirm');
  await press(steps, 'No');
}

/** From the MPIN pad to a Home that has told all that it has to tell. */
export async function openToldHome({ page }: Page) {
  await Promise.all([heard({ page }), pressPad({ page }, '1234')]);
  await read({ page });
}

/** Opens the app at the MPIN pad, on a phone that holds a session of the person already. */
export async function openWithSession({ page, open, sandbox }: Pick<Phone, 'page' | 'open' | 'sandbox'>, number = MARIA, stored: Record<string, string> = {}) {
  const { access_token, refresh_token } = await sandbox.startSession(number);
  const session = { access_token, refresh_token, mobile_number: JSON.stringify({ countryCode: '63', number }) };
  const secure = Object.fromEntries(Object.entries(session).map(([name, value]) => [`secure.${name}`, value]));
  const script = await page.addInitScript((values) => Object.assign(localStorage, values), { ...secure, ...stored });
  await open();
  await script.dispose();
  await page.getByText('Never share your MPIN with anyone').waitFor();
}

/** Opens the app at the dashboard, for a person who has signed in before and wants no biometrics. What a journey gives the backend from here on is no news to Home. */
export async function openSignedIn(steps: Pick<Phone, 'page' | 'open' | 'sandbox'>, number = MARIA, mpin = '1234') {
  await openWithSession(steps, number, { biometrics: 'DISABLED' });
  // All four keys in one go: this is no journey of its own.
  const signIn = steps.page.getByRole('button', { name: /^\d$/ }).evaluateAll((keys: HTMLElement[], digits) => {
    for (const digit of digits) keys.find(({ textContent }) => textContent === digit)?.click();
  }, mpin);
  await Promise.all([heard(steps), signIn, steps.page.getByRole('navigation').waitFor()]);
}

/** What people were charged so far, by the backend. */
export const charges = async ({ sandbox }: Pick<Phone, 'sandbox'>) => (await sandbox.world<{ charges: { amount: number }[] }>()).charges.map(({ amount }) => amount);

/** Cards' payments stay on their way until the journey lets them take the money. */
export async function holdCards({ sandbox }: Pick<Phone, 'sandbox'>) {
  await sandbox.change({ cardTakes: 3_600_000 });
  return () => sandbox.change({ cardTakes: 0 });
}

/** The wallet's own app has the money for the payment that began last, whatever has become of ours. */
export async function payInWallet({ sandbox }: Pick<Phone, 'sandbox'>) {
  const { payments } = await sandbox.world<{ payments: object }>();
  const { hostname, port } = new URL(sandbox.origin);
  await fetch(`http://${hostname}:${Number(port) + 1}/payment/callback/${Object.keys(payments).at(-1)}/pay`);
}

/** Requests that hold this word reach the backend, their answers never the app; the first `times` of them. */
export const loseAnswers = ({ page }: Page, word: string, times = Infinity) =>
  page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes(word) || times-- <= 0) return route.fallback();
    await route.fetch();
    return route.abort();
  });

/** Answers an alert, if one stands before the page: nothing behind it takes taps or words. */
export async function closeAlert({ page }: Page) {
  const answer = page.getByRole('alertdialog').getByRole('button');
  if (await answer.count()) await answer.last().click({ timeout: 3000 });
}

/** A finger on a control's place, whatever lies above it. */
export async function tapThrough({ page }: Page, control: Locator) {
  const { x, y, width, height } = (await control.boundingBox())!;
  await page.mouse.click(x + width / 2, y + height / 2);
}

/** Hurried taps on one place, the next after each pause, by the page's own time: a busy machine doesn't change what lies between them. */
export async function tapAgain(control: Locator, ...pauses: number[]) {
  await control.click({ trial: true });
  await control.evaluate(async (element, pauses) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    for (const pause of [0, ...pauses]) {
      if (pause > 0) await new Promise((resolve) => setTimeout(resolve, pause));
      document.elementFromPoint(x + width / 2, y + height / 2)?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    }
  }, pauses);
}

export async function typeCard({ page }: Page, number: string) {
  await page.getByLabel('Card number').click();
  // The focus moves on by itself.
  await page.keyboard.type(`${number}12${(new Date().getFullYear() + 1) % 100}123`);
}
