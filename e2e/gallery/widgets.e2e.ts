/*
 * Goes once through the widgets of the Kit page with clicks, keys and raw touch events, and checks
 * after each what it shows or tells assistive technology. The steps share one page, so each finds
 * it as the last one left it.
 */
import assert from 'node:assert/strict';

import { journey } from '../journey';

journey('widgets answer fingers, the mouse and the keyboard', {}, async ({ page, context, open, phone }) => {
  await open();
  await page.waitForFunction(() => document.querySelector('[role=button]'));
  await phone('goTo', 'Kit');

  // Two quick clicks must run the action once: the label goes from 0 to 1, not to 2.
  await page.getByRole('button', { name: 'Runs once a tap: 0' }).dblclick();
  await page.getByRole('button', { name: 'Runs once a tap: 1' }).waitFor();

  const code = page.getByLabel('Code', { exact: true });
  await code.click();
  // Typing 3 gives 123, so the click has to leave the caret behind the 12 that is there.
  await page.keyboard.type('3');
  assert.equal(await code.inputValue(), '123');

  const box = page.getByRole('checkbox', { name: 'Send me special offers' });
  // The box starts out checked: Space clears it, and a click on its text sets it again.
  await box.press('Space');
  assert.equal(await box.getAttribute('aria-checked'), 'false');
  await page.getByText('Send me special offers').click();
  assert.equal(await box.getAttribute('aria-checked'), 'true');

  await page.getByRole('button', { name: 'Sex, Select from the options' }).press('Enter');
  await page.getByRole('radio', { name: 'Female' }).click();
  await page.getByRole('button', { name: 'Sex, Female' }).waitFor();

  await page.getByRole('tab', { name: 'Failure' }).press('Space');
  await page.getByText('Network Error try again later').waitFor();
  await page.getByRole('tab', { name: 'Rows' }).click();
  const row = page.getByText('Patient 1', { exact: true });
  await row.scrollIntoViewIfNeeded();
  const { x, y } = (await row.boundingBox())!;
  // Touches go through the browser's debugging protocol, which Playwright offers for Chromium
  // only. A touchEnd carries no points.
  const finger = await context.newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', at?: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: at === undefined ? [] : [{ x: x + 10, y: at }] });
  await touch('touchStart', y);
  // Nine moves, from y to y + 160 by 20 each, make the drag that pulls the list down to refresh.
  for (let way = 0; way <= 160; way += 20) await touch('touchMove', y + way);
  await touch('touchEnd');
  await page.getByText('Refreshed 1 times').first().waitFor();
});
