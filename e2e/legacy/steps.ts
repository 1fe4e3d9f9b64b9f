import { answerQuestions, askForCode } from '../auth/person';
import type { Journey } from '../journey';
import { press, typeCode } from '../steps';

type Steps = Pick<Journey, 'page' | 'open' | 'sandbox'>;

/** The last of a name is the one on the screen in front. */
export const pressLast = ({ page }: Pick<Steps, 'page'>, name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();

/** From the first screen to the questions about the earlier account. */
export async function beginMigration(steps: Steps, number: string) {
  await askForCode(steps, number);
  await typeCode(steps, await steps.sandbox.lastCode(number));
  await press(steps, 'Next');
  await steps.page.getByText("Let's migrate your account").waitFor();
}

/** Answers both questions and agrees to the address that the account has. */
export async function reachSummary(steps: Steps, birthday: string, lastName: string) {
  await press(steps, 'Continue');
  await answerQuestions(steps, birthday, lastName);
  await confirmEmail(steps);
}

export async function confirmEmail(steps: Steps) {
  await steps.page.getByRole('heading', { name: 'Enter your email address' }).waitFor();
  await pressLast(steps, 'Continue');
  await steps.page.getByRole('heading', { name: 'We will migrate the following' }).waitFor();
}

/** Back from the confirmation to another choice. */
export async function createAnotherMpin(steps: Steps, mpin: string) {
  const { page } = steps;
  await pressLast(steps, 'Go back');
  await page.getByRole('heading', { name: 'Create your 4-digit Mobile PIN' }).waitFor();
  await page.locator('input:focus').waitFor({ state: 'attached' });
  for (let digits = 4; digits > 0; digits -= 1) await page.keyboard.press('Backspace');
  await createMpin(steps, mpin);
}

export async function createMpin(steps: Steps, mpin: string) {
  for (const title of ['Create your 4-digit Mobile PIN', 'Confirm your 4-digit MPIN']) {
    await steps.page.getByRole('heading', { name: title }).waitFor();
    await typeCode(steps, mpin);
    await pressLast(steps, 'Continue');
  }
}
