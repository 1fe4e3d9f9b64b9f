/*
 * Checks how long unsent text lives in the support screens. Both journeys sign in, type without
 * sending, lock and unlock the app through the sandbox's maintenance switch, and expect the text
 * back. Each then ends the draft in its own way, by sending it or by closing the page, and expects
 * an empty field.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { pressPad } from '../steps';
import { enter, tab } from './desk';

/**
 * Waits for the maintenance notice before lifting it again: two changes in a row could pass
 * unnoticed by the page, and nothing would have been locked. Ends with the PIN typed, not with the
 * app open, so callers wait for the navigation themselves.
 */
async function lockAndUnlock(steps: Journey) {
  const { page, sandbox } = steps;
  await sandbox.change({ appStatus: { maintenance: true } });
  await page.getByText("We're currently").waitFor();
  await sandbox.change({ appStatus: { maintenance: false } });
  await page.getByText('Never share your MPIN with anyone').waitFor();
  await pressPad(steps, '1234');
}

journey('a message half typed is there again after the app was locked', {}, async (steps) => {
  const { page } = steps;
  await enter(steps);
  await tab(steps, 'Messages').click();
  const open = () => page.getByRole('button', { name: 'Customer support - Carlo' }).click();
  await open();
  await page.getByPlaceholder('Type a message').fill('My order number is');
  await lockAndUnlock(steps);
  await tab(steps, 'Messages').click();
  await open();
  // Both conditions must hold for one element, the text box that bears the draft; unlike
  // inputValue, which reads once, this waits until it does.
  await page.getByRole('textbox', { name: 'Type a message' }).and(page.getByText('My order number is')).waitFor();
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await page.getByRole('log').getByText('My order number is').waitFor();
  await page.getByRole('button', { name: 'Go back' }).click();
  await open();
  assert.equal(await page.getByPlaceholder('Type a message').inputValue(), '');
});

journey('so is the subject of a new conversation, until its page is left', {}, async (steps) => {
  const { page, phone } = steps;
  const subject = page.getByRole('textbox', { name: 'How can we help?' });
  const open = async () => {
    await phone('goTo', 'SupportKit');
    await page.getByRole('button', { name: 'Get Help' }).click();
  };
  await enter(steps);
  await open();
  await subject.fill('My order came');
  await lockAndUnlock(steps);
  await tab(steps, 'Messages').waitFor();
  await open();
  assert.equal(await subject.inputValue(), 'My order came');
  await page.getByRole('button', { name: 'Close' }).click();
  await open();
  assert.equal(await subject.inputValue(), '');
});
