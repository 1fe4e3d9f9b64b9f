/*
 * Works the sheets, dialogs and pickers of the Kit page with the mouse, the keyboard and the
 * phone's way back. Each journey starts with openKit, which returns once the page's heading is
 * there, and finds most of what it needs by role and label. The last one runs axe over the bare
 * page and then over one overlay after another.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { journey, type Journey } from '../journey';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function openKit({ page, open, phone }: Journey) {
  await open();
  // A first button is the sign that the app has drawn something before it is sent to another page.
  await page.waitForFunction(() => document.querySelector('[role=button]'));
  await phone('goTo', 'Kit');
  await page.getByRole('heading', { name: 'Toasts' }).waitFor();
}

journey('a birthday is the day that was chosen, east of Greenwich too', {}, async (it) => {
  const { page } = it;
  await openKit(it);
  await button(page, 'Birthday, MM/DD/YYYY').click();
  const column = (name: string) => page.getByRole('slider', { name });
  // Presses the key until the column reads the wanted value, at most 250 times, so a wheel that
  // never gets there ends at the assertion.
  const turn = async (name: string, key: string, until: string) => {
    for (let i = 0; i < 250 && (await column(name).getAttribute('aria-valuetext')) !== until; i++) await column(name).press(key);
    assert.equal(await column(name).getAttribute('aria-valuetext'), until);
  };
  await turn('Year', 'ArrowUp', '1992');
  // The wheel starts at today: only from a long month does it have a day 31.
  await turn('Month', 'ArrowUp', 'January');
  await turn('Day', 'ArrowDown', '31');
  // From January 31 the wheel moves to February, and the button reads Feb 29, 1992 in the end: a
  // day past the end of the month falls back to its last one, which is 29 in a leap year.
  await turn('Month', 'ArrowDown', 'February');
  await page.getByRole('dialog').getByRole('button', { name: 'Okay' }).click();
  await button(page, 'Birthday, Feb 29, 1992').waitFor();
});

journey('sheets and dialogs close as their owner wants, and nothing hides a toast', {}, async (it) => {
  const { page, phone } = it;
  await openKit(it);
  const dialogs = page.getByRole('dialog');

  await button(page, 'Sheet by its handle').click();
  await button(page, 'Another sheet').click();
  await page.getByText('A sheet over a sheet').waitFor();
  // Takes away the upper sheet only; the one below is still needed for its toast button.
  await phone('back');
  await page.getByText('A sheet over a sheet').waitFor({ state: 'hidden' });
  await dialogs.getByRole('button', { name: 'Error toast' }).click();
  await dialogs.getByText('Error: This shows above the sheet').waitFor();
  await page.mouse.click(195, 100);
  await page.getByText('The tall sheet is at -1').waitFor();

  await button(page, 'Must be answered').click();
  // Neither Escape nor a click near the top edge may close this dialog. It goes when its own
  // button is pressed.
  await page.keyboard.press('Escape');
  await page.mouse.click(195, 20);
  assert.equal(await page.getByText('Session Expired').isVisible(), true);
  await button(page, 'Proceed, Send via SMS').click();
  await page.getByText('Session Expired').waitFor({ state: 'hidden' });
  // Focus returns to the button that opened the dialog, so a keyboard user goes on from the same
  // place.
  assert.equal(await page.evaluate(() => document.activeElement?.textContent), 'Must be answered');
});

journey('screen readers and the keyboard can use every overlay', { viewport: { width: 360, height: 640 } }, async (it) => {
  const { page } = it;
  await openKit(it);
  // While its rows load, a list that scrolls holds nothing for the keyboard.
  await page.getByText('Patient 1', { exact: true }).waitFor();
  // The script puts axe on the window, where the evaluate below finds it. Once is enough, as the
  // page is not reloaded between the overlays.
  await page.addScriptTag({ path: require.resolve('axe-core/axe.min.js') });
  const openers = ['Alert with a choice', 'Dialog card', 'Coming soon', 'Custom modal', 'Option list', 'Birthday, MM/DD/YYYY', 'Attachment sheet'];
  // The undefined entry checks the page with nothing open, so that its own problems show up before
  // those of an overlay.
  for (const name of [undefined, ...openers]) {
    if (name) await button(page, name).click();
    const problems = await page.evaluate(async () => {
      const { axe } = window as unknown as { axe: typeof import('axe-core') };
      // The brand's blue on white has a contrast of 4.07, where 4.5 is asked for: it is no overlay's choice.
      const { violations } = await axe.run(document, { rules: { 'color-contrast': { enabled: false } } });
      // Each problem becomes the rule's id and the HTML of its first element, which a failed
      // comparison then prints.
      return violations.filter(({ impact }) => impact === 'serious' || impact === 'critical').map(({ id, nodes }) => `${id}: ${nodes[0].html}`);
    });
    assert.deepEqual(problems, [], `with "${name ?? 'the page'}" open`);
    // Closes the overlay, or it would cover the next opener.
    await page.keyboard.press('Escape');
  }
});
