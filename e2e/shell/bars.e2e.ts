/*
 * Gives the page insets of 24 pixels at the top and 48 at the bottom through the browser's
 * debugging protocol, then checks on several pages that a named button lies wholly between them.
 * The insets are set before the app opens, so it is laid out with them from the start.
 */
import assert from 'node:assert/strict';

import { journey } from '../journey';
import { openSignedIn } from '../steps';

const TOP = 24;
const BUTTONS = 48;

journey('nothing to press lies under a phone’s own bars', { viewport: { width: 360, height: 640 } }, async (steps) => {
  const { page, context, phone, open } = steps;
  const insets = { top: TOP, topMax: TOP, bottom: BUTTONS, bottomMax: BUTTONS };
  await (await context.newCDPSession(page)).send('Emulation.setSafeAreaInsetsOverride', { insets });

  async function isClear(name: string) {
    const button = page.getByRole('button', { name, exact: true }).last();
    await button.waitFor();
    // boundingBox() gives null for what is not visible, so the wait has to come first.
    const { y, height } = (await button.boundingBox())!;
    // The free band runs from 24 to 592: a button 48 high fits at 544 and fails at 545.
    assert(y >= TOP && y + height <= 640 - BUTTONS, `${name}: from ${y} to ${y + height}`);
  }

  await open();
  await isClear('Get Started');
  for (const [route, name] of [['LoginMain', 'Enter your mobile number'], ['BetaClose', 'Update now!']]) {
    await phone('goTo', route);
    await isClear(name);
  }
  await openSignedIn(steps);
  await isClear('Home');
  await phone('goTo', 'Kit');
  await page.getByRole('button', { name: 'Custom modal' }).click();
  await isClear('Close');
});
