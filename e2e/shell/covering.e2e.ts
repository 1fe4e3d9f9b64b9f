/*
 * Opens links over a page and checks that what lay beneath is back once the linked page is closed:
 * first an offer, then a sheet with text in it. followLink both opens and closes, so the line
 * after it sees the state on the way back.
 */
import assert from 'node:assert/strict';

import { journey } from '../journey';
import { openWithSession, pressPad } from '../steps';

journey('a link covers what was open on a screen, and it is there again on the way back', {}, async (steps) => {
  const { page, phone } = steps;
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const followLink = async () => {
    await phone('openLink', 'vlrplus://order/7');
    await button('Close').click();
  };
  await openWithSession(steps);
  await phone('openLink', 'vlrplus://order/42');
  // The link was given before the PIN, so its page has to open once the pad is passed.
  await pressPad(steps, '1234');
  // The offer waits until the page that the person came for is left.
  await button('Close').click();
  await button('Enable later').waitFor();
  await followLink();
  await button('Enable later').click();

  await phone('goTo', 'Kit');
  await button('Sheet by its handle').click();
  const note = page.getByLabel('Note', { exact: true });
  await note.fill('Half a sentence');
  await followLink();
  assert.equal(await note.inputValue(), 'Half a sentence');

  await button('Dialog route').click();
  await page.getByText('A route over the sheet').waitFor();
  assert(await note.isVisible());
  await phone('back');
  await page.getByText('A route over the sheet').waitFor({ state: 'detached' });
  // Each step back takes off one layer: the first the dialog route, this one the sheet under it.
  await phone('back');
  await note.waitFor({ state: 'hidden' });
});
