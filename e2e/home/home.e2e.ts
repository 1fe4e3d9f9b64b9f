/*
 * Follows Home through its cards and tabs, with a backend that answers and with one that refuses
 * single requests. Journeys that need a failure or other data set it up before openSignedIn,
 * because Home reads as soon as it opens. Clearing the rules lets the same requests succeed later,
 * and after a reload the MPIN has to be entered again.
 */
import { expect } from '@playwright/test';

import { journey } from '../journey';
import { heading, MARIA, openSignedIn, press, pressPad } from '../steps';

journey('Home leads to a doctor for later, and to one right now', {}, async (steps) => {
  const { page, phone } = steps;
  await openSignedIn(steps);
  const reminders = page.getByRole('dialog', { name: 'Before you proceed here are some reminders' });

  await press(steps, 'Consultation Find a Doctor');
  await press(steps, 'Got it');
  await heading(steps, 'Schedule a specialist');
  await page.getByRole('navigation').waitFor();
  await phone('back');

  // Whoever puts the reminders away stays; the next card opens them for its own way on.
  await press(steps, 'Consultation Find a Doctor');
  await reminders.waitFor();
  await phone('back');
  await reminders.waitFor({ state: 'detached' });
  await page.getByRole('button', { name: /^Talk to a doctor now!/ }).click();
  await press(steps, 'Got it');
  await heading(steps, 'On demand consultation');
});

journey('what Home could not read holds up nothing else, and sells nothing', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone, sandbox } = steps;
  // Three reads fail by their status and the fourth by an error inside its answer, since a GraphQL
  // request can fail in both ways.
  await sandbox.rule({ name: 'onDemandConsultationGPPricesV2', status: 503 });
  await sandbox.rule({ name: 'pharmacyCategories', status: 503 });
  await sandbox.rule({ name: 'subscriptionPlanList', status: 503 });
  await sandbox.rule({ name: 'subscriptionPlansCurrent', answer: null, errors: [{ message: 'Try later' }] });
  await openSignedIn(steps);

  await press(steps, 'Chat Now');
  await page.getByText(/^Error: Network Error/).waitFor();
  // Without prices the card answers with an error, and no amount may stand anywhere on the page.
  expect(await page.getByText('₱').count()).toBe(0);
  await page.getByRole('button', { name: 'Try again' }).waitFor();
  // Cleared before the retry, or the categories would fail once more. The button brings back the
  // categories; the plan and the prices are looked at further down.
  await sandbox.clearRules();
  await press(steps, 'Try again');
  await page.getByRole('button', { name: /^Allergy/ }).click();
  await page.getByText('Cetikaya').first().waitFor();
  await phone('back');

  // Whoever is back reads their plan, what is sold and the prices without a press.
  await page.getByText('Essential 399').waitFor();
  await page.getByRole('button', { name: 'VeloraPlus', exact: true }).waitFor();
  // The digit after the sign must be 1 to 9, so a price of ₱0 would not pass.
  await page.getByRole('button', { name: /^Chat Now ₱[1-9]/ }).waitFor();
  await page.getByRole('button', { name: /^Consult Now ₱[1-9]/ }).click();
  await page.getByText('Who is this consultation for?').waitFor();

  // An empty list is an answer and not a failure: the same card now says that the service is not
  // available, where the failed read gave a network error.
  await sandbox.rule({ name: 'onDemandConsultationGPPricesV2', answer: [] });
  await page.reload();
  await pressPad(steps, '1234');
  await press(steps, 'Chat Now');
  await page.getByRole('alertdialog').getByText('Chat service not available').waitFor();
});

journey('what a tab could not read is there when somebody returns to it', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  // A locator is looked up anew at each use, so this one means the button on Home first and the
  // one under Messages later. The filter leaves out a tab that is hidden.
  const failure = page.getByRole('button', { name: 'Try again' }).filter({ visible: true });
  const turnTo = (tab: string) => page.getByRole('navigation').getByText(tab).click();
  await sandbox.rule([{ name: 'pharmacyCategories', status: 503 }, { name: 'sendBirdCredentials', status: 503 }]);
  await openSignedIn(steps);
  await failure.waitFor();
  await turnTo('Messages');
  await heading(steps, 'Messages');
  await failure.waitFor();
  // Nobody presses "Try again" from here on: turning to a tab has to be enough to read what it
  // lacks.
  await sandbox.clearRules();
  await turnTo('Home');
  await page.getByRole('button', { name: /^Allergy/ }).waitFor();
  await turnTo('Messages');
  await page.getByText(/^Customer support -/).first().waitFor();
});

journey('the pharmacy is left for Home, by its arrow and from the question for an address', {}, async (steps) => {
  const { page, sandbox } = steps;
  const { addresses } = await sandbox.world<{ addresses: Record<string, object[]> }>();
  // Takes the stored address and removes only its name, so everything else about it stays as it
  // was.
  await sandbox.change({ addresses: { [MARIA]: [{ ...addresses[MARIA][0], name: null }] } });
  await openSignedIn(steps);
  const categories = page.getByRole('heading', { name: 'Medicine Categories' });

  await press(steps, 'Pharmacy Buy Medicines');
  await categories.waitFor();
  // A place without a name is known by its address.
  await page.getByText(/^18 Kalayaan Avenue/).waitFor();
  await press(steps, 'Go back');
  await categories.waitFor({ state: 'detached' });

  // With no addresses at all, the pharmacy asks for one, and putting that off has to lead back to
  // Home.
  await sandbox.change({ addresses: { [MARIA]: null } });
  await page.reload();
  await pressPad(steps, '1234');
  await press(steps, 'Pharmacy Buy Medicines');
  await press(steps, "I'll do it later");
  await categories.waitFor({ state: 'detached' });
  // Pressing something on Home proves that it is there and can be used, beyond the pharmacy being
  // gone.
  await press(steps, 'Search for anything');
});

journey('what Home shows first is asked once, while the page of the MPIN closes', {}, async (steps) => {
  await openSignedIn(steps);
  // Once the price is drawn its request has been made, so the count below does not come too early.
  await steps.page.getByRole('button', { name: /Chat Now ₱[1-9]/ }).waitFor();
  const asked = await steps.sandbox.requestsOf('onDemandConsultationGPPricesV2');
  // Requests of this name carry the service in their variables, so only those for CONSULT_NOW are
  // counted. A second one would mean that Home had read its price twice.
  expect(asked.filter(({ variables }) => variables?.service === 'CONSULT_NOW')).toHaveLength(1);
});
