/*
 * Plays both sides of a support chat in a browser: the phone's page signs in, changes tabs, writes
 * and attaches files, while an agent answers from a second page of the same browser context. The
 * helpers keep no state of their own and work on the page they are given, so enter comes before
 * the rest, and agentAt yields the page that says needs.
 */
import type { Page } from 'playwright-core';

import type { Phone } from '../phone';
import { openWithSession, pressPad } from '../steps';

/** Signs somebody in who has answered the dashboard's questions before. */
export async function enter(phone: Phone, number?: string) {
  await openWithSession(phone, number);
  // Local storage belongs to the page's origin, so this waits for the page to be open, yet comes
  // before the PIN so that the answer already stands when the app unlocks.
  await phone.page.evaluate(() => localStorage.setItem('biometrics', 'DISABLED'));
  await pressPad(phone, '1234');
  await phone.page.getByRole('navigation').waitFor();
}

/** An agent in a second window, who looks at one conversation. */
export async function agentAt({ context, page }: Phone, ticket: string, agent = 'Bea'): Promise<Page> {
  const desk = await context.newPage();
  desk.setDefaultTimeout(10_000);
  await desk.goto(`${new URL(page.url()).origin}/desk?agent=${agent}`);
  // The newest stands first.
  await desk.getByRole('button', { name: ticket }).first().click();
  // Only with the title is it known whether somebody has joined.
  await desk.locator('#title').filter({ hasText: /./ }).waitFor();
  const join = desk.getByRole('button', { name: 'Join' });
  if (await join.isVisible()) await join.click();
  return desk;
}

export async function says(agent: Page, text: string) {
  await agent.getByLabel('Message', { exact: true }).fill(text);
  await agent.getByRole('button', { name: 'Send' }).click();
}

export async function write({ page }: Pick<Phone, 'page'>, text: string) {
  await page.getByPlaceholder('Type a message').fill(text);
  await page.getByRole('button', { name: 'Send', exact: true }).click();
}

export const tab = ({ page }: Pick<Phone, 'page'>, name: string) => page.getByRole('navigation').getByRole('button', { name });

export const pdf = { name: 'receipt.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4\n%%EOF') };

export async function attach({ page }: Pick<Phone, 'page'>, source: string, file: string | typeof pdf) {
  // The wait starts before the clicks, because the chooser's event fires during them and isn't
  // repeated for a late listener. It is awaited only afterwards: awaiting it here would block the
  // clicks that cause it.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Attach' }).click();
  await page.getByRole('button', { name: source }).click();
  await (await chooser).setFiles(file);
}
