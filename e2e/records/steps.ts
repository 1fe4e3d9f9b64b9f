/*
 * Fills a form by its labels, where a choice such as the sex is a button that opens radio options.
 */
import type { Phone } from '../phone';

/**
 * When several visible buttons share the name, the one latest in the document is pressed.
 */
export const choose = ({ page }: Pick<Phone, 'page'>, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last().click();

async function pick(steps: Pick<Phone, 'page'>, field: RegExp, option: string) {
  await choose(steps, field);
  // The exact name keeps an option from matching a longer one that contains it.
  await steps.page.getByRole('radio', { name: option, exact: true }).last().click();
}

/** Fills the form for a new dependent, born today. */
export async function fillIn(steps: Pick<Phone, 'page'>, firstName: string) {
  const { page } = steps;
  await page.getByLabel('First Name').fill(firstName);
  await page.getByLabel('Last Name').fill('santos');
  await page.getByLabel('Nickname').fill('Bea');
  await pick(steps, /^Sex/, 'Female');
  await pick(steps, /^Relationship/, 'Child');
  await choose(steps, /^Birthday/);
  await choose(steps, 'Okay');
}
