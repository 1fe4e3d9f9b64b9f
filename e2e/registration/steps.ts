/*
 * Drives the registration pages one after another, from the phone number through the one-time code
 * and the MPIN to the filled profile. The functions have to be called in page order, since each
 * waits for or acts on the page that the one before opened. The profile is left unsent, so that a
 * caller can alter it before pressing Next. The defaults come from newUser, with which journeys
 * compare what the backend received.
 */
import type { Page } from 'playwright-core';

import type { Journey } from '../journey';

export const newUser = {
  number: '9181234567',
  pin: '4826',
  firstName: 'Liza',
  lastName: 'Navarro',
  nickName: 'Liz',
  email: 'liza.navarro@example.com',
};

/**
 * Without the exact name, "Next" would also match longer names that contain it.
 */
export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

export const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name }).waitFor();

/** Types a code into the cells on screen. */
export async function typeCode(page: Page, code: string) {
  // The keys go to the page and not to one input, so the focus may move from cell to cell while
  // the code is typed.
  await page.locator('input:visible').last().focus();
  await page.keyboard.type(code);
}

/** From the first start of the app to the registration of a number that nobody has. */
export async function verifyNumber({ open, page, sandbox }: Journey, number = newUser.number) {
  await open();
  await press(page, 'Get Started');
  await press(page, 'Enter your mobile number');
  await page.getByLabel('Mobile number').fill(number);
  await press(page, 'Next');
  await heading(page, 'Enter the 6-digit One-Time PIN (OTP)');
  // The code may be sent a little after the page shows: lastCode asks up to 50 times, 100 ms
  // apart, before it gives up.
  await typeCode(page, await sandbox.lastCode(number));
  await press(page, 'Next');
}

export async function chooseMpin(page: Page, pin = newUser.pin) {
  await heading(page, 'Create your 4-digit MPIN');
  await typeCode(page, pin);
  await press(page, 'Next');
  await heading(page, 'Confirm your 4-digit MPIN');
  await typeCode(page, pin);
  await press(page, 'Next');
}

/** Turns one column of the date wheel by a press on a row that shows, or by the keys. */
export async function pickBirthday(page: Page, year: number) {
  await page.getByRole('button', { name: /^Birthday/ }).click();
  const column = page.getByRole('slider', { name: 'Year' });
  // The slider tells the year it stands on, and the number of steps is reckoned from that.
  const now = Number(await column.getAttribute('aria-valuetext'));
  await column.focus();
  // Goes back by tens while ten or more years are left, then by ones: from 2025 to 1996 there are
  // 29, so two PageUp and nine ArrowUp. The key and the decrement test the same value of left and
  // have to stay in step. A year later than the one shown gets no key at all.
  for (let left = now - year; left > 0; left -= left >= 10 ? 10 : 1) {
    await page.keyboard.press(left >= 10 ? 'PageUp' : 'ArrowUp');
    await page.waitForTimeout(30);
  }
  await press(page, 'Okay');
}

export async function fillProfile(page: Page, changes: Partial<typeof newUser> = {}) {
  // A change wins over the default. The one email goes into both fields, so a caller who wants a
  // mismatch has to make it afterwards.
  const { firstName, lastName, nickName, email } = { ...newUser, ...changes };
  await heading(page, 'Personal Information');
  await page.getByLabel('First Name').fill(firstName);
  await page.getByLabel('Last Name').fill(lastName);
  await page.getByLabel('Nickname').fill(nickName);
  await pickBirthday(page, 1996);
  await page.getByText('Select from the options').click();
  await page.getByRole('radio', { name: 'Female' }).click();
  await page.getByLabel('Email', { exact: true }).fill(email);
  await page.getByLabel('Confirm email address').fill(email);
  // A click toggles the box, so this counts on an untouched form.
  await page.getByRole('checkbox', { name: /I agree to the/ }).click();
}
